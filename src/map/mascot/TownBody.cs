namespace Velundra.Map;

/// <summary>Somebody's body on the ground: goes as its velocity says, and what is solid stops it.</summary>
public sealed class TownBody : Component
{
    /// <summary>Units a second.</summary>
    [NotInScene]
    public Vector2 Velocity { get; set; }

    protected override void OnFrame()
    {
        if (Velocity != Vector2.Zero)
        {
            var step = Velocity * Clock.Delta;
            Position = TownGround.Instance?.Step(Position, step) ?? Position + step;
        }
    }
}

/// <summary>Leads somebody to a place around whatever is in the way.</summary>
internal sealed class TownWay
{
    private const float Near = 0.12f;

    /// <summary>A finger that moves changes the goal all the time; so far it may be off before another way is looked for.</summary>
    private const float Slack = 0.25f;

    private List<Vector2> way = [];
    private Vector2 goal = new(float.NaN);
    private int next;

    /// <summary>Where the way ends, which is not always the goal.</summary>
    public Vector2 End => way.Count > 0 ? way[^1] : goal;

    public void Forget() => goal = new Vector2(float.NaN);

    /// <summary>The direction to take from here; zero when one is there.</summary>
    public Vector2 Direction(Vector2 from, Vector2 to)
    {
        if (!(Vector2.Distance(goal, to) < Slack))
        {
            goal = to;
            next = 0;
            way = TownGround.Instance?.WayTo(from, to) ?? [to];
        }
        while (next < way.Count && Vector2.Distance(from, way[next]) < Near)
        {
            next++;
        }
        return next < way.Count ? Vector2.Normalize(way[next] - from) : Vector2.Zero;
    }
}
