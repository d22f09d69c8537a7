namespace Velundra.Spare;

/// <summary>
/// Mouths and eyes that an animation swaps by scaling them are either wholly there or not at all: nobody sees a half
/// grown mouth.
/// </summary>
[InBundles]
public sealed class SmartMohoScaleFixer : Component
{
    public string[] nameFilters = ["mouth", "eye"];
    public float changeThreshold = 0.005f;
    public float snapToZero = 0.01f;
    public float snapToOne = 0.99f;
    public int framesRequired = 2;

    private readonly List<Part> parts = [];

    public void CollectParts()
    {
        parts.Clear();
        Collect(Object);
        Log.Info($"{Object.Path} has {parts.Count} parts that are swapped");
    }

    public bool MatchesFilter(string name) =>
        Array.Exists(nameFilters, filter => name.Contains(filter, StringComparison.OrdinalIgnoreCase));

    protected override void OnCreate() => CollectParts();

    protected override void OnLateFrame()
    {
        foreach (var part in parts)
        {
            if (part.Object.Exists())
            {
                Fix(part);
            }
        }
    }

    private void Collect(SceneObject above)
    {
        foreach (var child in above.Children)
        {
            if (MatchesFilter(child.Name))
            {
                parts.Add(new Part(child) { LastScale = Vector2.Abs(child.LocalScale) });
            }
            Collect(child);
        }
    }

    private void Fix(Part part)
    {
        var scale = Vector2.Abs(part.Object.LocalScale);
        if (scale.X < snapToZero && scale.Y < snapToZero)
        {
            part.Switch(false);
            part.LastScale = Vector2.Zero;
            return;
        }
        if (scale.X > snapToOne && scale.Y > snapToOne)
        {
            part.Switch(true);
            part.LastScale = Vector2.One;
            return;
        }
        var change = scale - part.LastScale;
        var shrinks = change.X < -changeThreshold && change.Y < -changeThreshold;
        var grows = change.X > changeThreshold && change.Y > changeThreshold;
        part.Steady = shrinks || grows ? part.Steady + 1 : 0;
        if (part.Steady >= framesRequired)
        {
            part.Switch(grows);
        }
        if (part.IsFull)
        {
            part.Object.LocalScale = Vector2.One;
        }
        part.LastScale = scale;
    }

    private sealed class Part(SceneObject thing)
    {
        public SceneObject Object => thing;

        public Vector2 LastScale { get; set; }

        /// <summary>Frames in a row in which it grew, or shrank.</summary>
        public int Steady { get; set; }

        public bool IsFull { get; private set; }

        public void Switch(bool on)
        {
            thing.ActiveSelf = IsFull = on;
            thing.LocalScale = on ? Vector2.One : Vector2.Zero;
            Steady = 0;
        }
    }
}
