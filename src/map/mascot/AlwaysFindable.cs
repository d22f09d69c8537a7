namespace Velundra.Map;

/// <summary>The mascot is never lost behind a tree, a house or somebody: what hides its face becomes see-through until it has passed.</summary>
public sealed class AlwaysFindable : Component
{
    private const float Interval = 0.2f;

    /// <summary>Lower things hide nobody.</summary>
    private const float LowestHiding = 1;

    /// <summary>Half of the largest house, and the mascot itself.</summary>
    private const float Near = 5;

    /// <summary>Forehead and cheeks, from where it stands: who sees these has found it.</summary>
    private static readonly Vector2[] Face = [new(0, 1.45f), new(-0.3f, 1.2f), new(0.3f, 1.2f)];

    /// <summary>Everything that stands in the town.</summary>
    public SceneObject things = null!;

    /// <summary>How much is left of what hides it.</summary>
    public float alpha = 0.45f;
    public float fadeTime = 0.3f;

    private List<(SceneObject Thing, Vector2 Middle, Vector2 Size)>? tall;
    private readonly List<SceneObject> hiding = [];

    /// <summary>What hides the mascot, and what did a moment ago.</summary>
    private readonly List<Group> seenThrough = [];

    protected override void OnStart() => CallEvery(FindHiding, Interval, Interval);

    protected override void OnFrame()
    {
        for (var i = seenThrough.Count - 1; i >= 0; i--)
        {
            var group = seenThrough[i];
            var step = Clock.Delta * (1 - alpha) / fadeTime;
            group.Alpha = hiding.Contains(group.Object) ? Math.Max(alpha, group.Alpha - step) : Math.Min(1, group.Alpha + step);
            if (group.Alpha == 1)
            {
                seenThrough.RemoveAt(i);
            }
        }
    }

    /// <summary>Each with its middle, seen from where it stands.</summary>
    private List<(SceneObject Thing, Vector2 Middle, Vector2 Size)> FindTall()
    {
        var found = new List<(SceneObject Thing, Vector2 Middle, Vector2 Size)>();
        foreach (var thing in things.Children)
        {
            if (thing == Object)
            {
                continue;
            }
            if (thing.Get<Person>() is not null)
            {
                found.Add((thing, new Vector2(0, 1.1f), new Vector2(1, 2.3f)));
            }
            else if (thing.GetBelow<SpriteRenderer>().FirstOrDefault() is { Picture: { } picture } shown && picture.Height > LowestHiding * Screen.PixelsPerUnit)
            {
                var size = new Vector2(picture.Width, picture.Height) / Screen.PixelsPerUnit;
                found.Add((thing, shown.Position - thing.Position + size * (new Vector2(0.5f) - shown.Pivot), size));
            }
        }
        return found;
    }

    /// <summary>Two trees can hide it together where neither would alone.</summary>
    private void FindHiding()
    {
        hiding.Clear();
        var hidden = 0;
        tall ??= FindTall();
        foreach (var (thing, middle, size) in tall)
        {
            if (!thing.Exists())
            {
                continue;
            }
            var way = Position - thing.Position;
            if (way.Y is > 0 and < Near && MathF.Abs(way.X) < Near && Covered(way - middle, size) is > 0 and var parts)
            {
                hidden |= parts;
                hiding.Add(thing);
            }
        }
        if (BitOperations.PopCount((uint)hidden) * 2 <= Face.Length)
        {
            hiding.Clear();
        }
        foreach (var thing in hiding)
        {
            var group = thing.Get<Group>() ?? thing.Add<Group>();
            if (!seenThrough.Contains(group))
            {
                seenThrough.Add(group);
            }
        }
    }

    /// <summary>Which parts of the face lie under something, a bit for each. Its corners are air.</summary>
    private static int Covered(Vector2 fromMiddle, Vector2 size)
    {
        var covered = 0;
        for (var i = 0; i < Face.Length; i++)
        {
            if (((fromMiddle + Face[i]) / (size * 0.44f)).LengthSquared() < 1)
            {
                covered |= 1 << i;
            }
        }
        return covered;
    }
}
