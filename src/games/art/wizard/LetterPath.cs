namespace Velundra.Games.Art.Wizard;

/// <summary>
/// A letter to be traced, around its object's place: its strokes as one writes them, and the things that are shown with it.
/// <code>&lt;LetterPath letter="ب" from="1" /&gt;</code>
/// </summary>
public sealed class LetterPath : Component
{
    private const float Same = 0.005f;

    /// <summary>A dot is written as a small ring, so that there is something to lead along.</summary>
    private const float DotRadius = 0.2f;
    private const int DotCorners = 12;

    private Letter? known;

    public string letter = "ب";

    /// <summary>The play in which it comes first.</summary>
    public int from = 1;

    /// <summary>The square in which it stands.</summary>
    public float size = 5;

    public float dotSpacing = 0.3f;

    public char LetterChar => letter[0];

    public Letter Letter => known is { } same && same.Sign == LetterChar ? same : known = Alphabet.Letter(LetterChar);

    public int StickerCount => Letter.Things.Count;

    /// <summary>What the card of this number shows; the last one also for all that follow.</summary>
    public Word? GetStickerData(int index) => StickerCount == 0 ? null : Letter.Things[Math.Clamp(index, 0, StickerCount - 1)];

    /// <summary>Each stroke as a line of many points, around [0, 0].</summary>
    /// <param name="customSpacing">How far apart, or nothing for the letter's own.</param>
    public List<(bool IsDot, Vector2[] Points)> GenerateStrokePathPoints(float customSpacing = 0)
    {
        var spacing = customSpacing > 0.001f ? customSpacing : Math.Max(0.01f, dotSpacing);
        var strokes = new List<(bool, Vector2[])>();
        foreach (var stroke in Letter.Strokes())
        {
            var keys = stroke.Places.ConvertAll(place => (place - new Vector2(0.5f)) * size);
            if (stroke.IsDot && keys.Count > 0)
            {
                keys = Ring(keys.Aggregate((a, b) => a + b) / keys.Count);
            }
            var way = new List<Vector2>();
            if (keys.Count == 2)
            {
                GenerateStraightLine(way, keys[0], keys[1], spacing);
            }
            else if (keys.Count > 2)
            {
                GenerateSmoothPath(way, keys, spacing);
            }
            if (way.Count > 1)
            {
                strokes.Add((stroke.IsDot, [.. way]));
            }
        }
        return strokes;
    }

    public static void GenerateStraightLine(List<Vector2> way, Vector2 start, Vector2 end, float spacing)
    {
        var steps = Steps(start, end, spacing);
        for (var i = 0; i <= steps; i++)
        {
            AddPointClean(way, Vector2.Lerp(start, end, (float)i / steps));
        }
    }

    /// <summary>Through all places; the first and the last are left and reached straight.</summary>
    public static void GenerateSmoothPath(List<Vector2> way, List<Vector2> keys, float spacing)
    {
        for (var k = 0; k + 1 < keys.Count; k++)
        {
            var (before, from, to, after) = (keys[Math.Max(0, k - 1)], keys[k], keys[k + 1], keys[Math.Min(keys.Count - 1, k + 2)]);
            var steps = Steps(from, to, spacing);
            for (var i = 0; i <= steps; i++)
            {
                AddPointClean(way, GetSmoothSegment(before, from, to, after, (float)i / steps));
            }
        }
    }

    private static Vector2 GetSmoothSegment(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t)
    {
        var (t2, t3) = (t * t, t * t * t);
        var (leaving, arriving) = ((to - before) / 2, (after - from) / 2);
        return (2 * t3 - 3 * t2 + 1) * from + (t3 - 2 * t2 + t) * leaving + (3 * t2 - 2 * t3) * to + (t3 - t2) * arriving;
    }

    private static int Steps(Vector2 from, Vector2 to, float spacing) => Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / spacing));

    private static void AddPointClean(List<Vector2> way, Vector2 point)
    {
        if (way.Count == 0 || Vector2.Distance(way[^1], point) > Same)
        {
            way.Add(point);
        }
    }

    private static List<Vector2> Ring(Vector2 middle) =>
    [
        .. Enumerable.Range(0, DotCorners + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / DotCorners);
            return middle + DotRadius * new Vector2(sin, cos);
        }),
    ];
}
