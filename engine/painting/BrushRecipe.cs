using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// The character of a tool: which marks it leaves at each place of a stroke. All measures are shares of the brush's
/// radius, along the way and across it:
/// <code>new BrushRecipe(spacing: 0.28f, leave: brush => brush.Mark(width: 2.4f, height: 1.35f, strength: 0.08f))</code>
/// </summary>
/// <param name="spacing">From one place to the next.</param>
/// <param name="leave">Lays the marks of one place.</param>
/// <param name="fastSpacing">How much wider apart the places of a fast stroke are.</param>
/// <param name="cover">What the marks of one place cover, in squares of the radius: where a finger jumps, dear ones lie wider apart.</param>
/// <param name="restsAt">Times a second that a resting finger goes on.</param>
public sealed class BrushRecipe(float spacing, Action<BrushRecipe> leave, float fastSpacing = 0, float cover = 4, float restsAt = 0)
{
    /// <summary>Pixels that one step of a stroke may cover in all.</summary>
    private const float MostPixels = 900_000;

    /// <summary>A step of so many pixels is made in haste.</summary>
    private const float Fast = 40;

    private readonly List<PaintMark> marks = [];
    private Vector2 at, along;
    private float radius, angle, pitch;

    public float RestsAt => restsAt;

    /// <summary>A touch, or the first place of a stroke.</summary>
    public bool IsDab { get; private set; }

    /// <summary>How fast the finger is, from 0 to 1.</summary>
    public float Haste { get; private set; }

    /// <summary>How far the present step has come, from 0 to 1.</summary>
    public float Part { get; private set; }

    /// <summary>
    /// How strong marks must be that lie over each other all along a stroke and together cover so much, however far apart
    /// they lie in haste.
    /// </summary>
    /// <param name="cover">From 0 to 1.</param>
    /// <param name="width">How wide each mark is along the way, in radii.</param>
    public float Evenly(float cover, float width) => 1 - MathF.Pow(1 - cover, Math.Min(1, pitch / width));

    /// <summary>One print of the tip.</summary>
    /// <param name="width">Along the way, in radii.</param>
    /// <param name="height">Across it; without one it is as wide.</param>
    /// <param name="forth">How far before the place, in radii.</param>
    /// <param name="aside">How far to the left of the way.</param>
    /// <param name="turn">Degrees against the way.</param>
    public void Mark(float width, float height = 0, float strength = 1, float forth = 0, float aside = 0, float turn = 0)
    {
        var place = at + (along * forth + new Vector2(-along.Y, along.X) * aside) * radius;
        marks.Add(new PaintMark(place, new Vector2(width, height > 0 ? height : width) * radius, angle + turn, strength));
    }

    /// <summary>Somewhere within so many radii, everywhere alike.</summary>
    public void Scatter(float reach, float width, float strength = 1)
    {
        var (way, far) = (Chance.Range(0, MathF.Tau), reach * MathF.Sqrt(Chance.Range(0f, 1f)));
        Mark(width, strength: strength, forth: far * MathF.Cos(way), aside: far * MathF.Sin(way));
    }

    /// <summary>The marks of a bend. Its first place is left to the step before, whose last mark may lie behind.</summary>
    internal ReadOnlySpan<PaintMark> Along(in PaintBend bend, float size, PaintPace? pace)
    {
        marks.Clear();
        radius = size / 2;
        IsDab = bend.Length < 0.01f;
        Haste = Math.Min(1, bend.Length / (pace?.Frames ?? 1) / Fast);
        var most = Math.Max(8, MostPixels / (cover * radius * radius));
        var step = Math.Max(Math.Max(0.5f, radius * (spacing + fastSpacing * Haste)), bend.Length / most);
        pitch = IsDab ? spacing : (pace is null ? bend.Evened(step) : step) / radius;
        foreach (var t in bend.Each(step, pace))
        {
            (Part, at, along) = (t, bend.At(t), bend.WayAt(t));
            angle = MathF.Atan2(along.Y, along.X) * 180 / MathF.PI;
            leave(this);
        }
        return CollectionsMarshal.AsSpan(marks);
    }
}
