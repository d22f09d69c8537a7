namespace Velundra.Kit;

/// <summary>
/// Goes with someone: softly, with a look ahead to where they are going, and never beyond its bounds.
/// <code>&lt;Object name="Following"&gt;&lt;FollowCamera target="Look" offset="0 1" ahead="0.4" /&gt;&lt;/Object&gt;</code>
/// It moves the main camera, or that on its own object. Of a body, follow what shows it (<see cref="Glide"/>): the body itself moves in steps.
/// </summary>
[InBundles]
public sealed class FollowCamera : Component
{
    /// <summary>So long the way ahead takes to turn round with them.</summary>
    private const float Turning = 0.6f;

    /// <summary>A leap like this isn't travelled, it is cut.</summary>
    private const float Cut = 40;

    public SceneObject? target;

    /// <summary>From the one followed to the middle of the view.</summary>
    public Vector2 offset;

    /// <summary>It looks to where they will be in so many seconds, sideways.</summary>
    public float ahead;

    /// <summary>Seconds it takes to catch up, sideways and upwards; 0 sticks to them.</summary>
    public Vector2 softness = new(0.25f, 0.4f);

    /// <summary>The corners of the world that may be seen; without them it has no end.</summary>
    public Vector2 from = new(float.NegativeInfinity);
    public Vector2 to = new(float.PositiveInfinity);

    private Camera view = null!;
    private Vector2 before;
    private float speed;

    /// <summary>Looks there at once, as at the beginning.</summary>
    public void Cover()
    {
        if (target.Exists())
        {
            (before, speed) = (target.Position, 0);
            view.Position = Within(before + offset);
        }
    }

    protected override void OnStart()
    {
        view = Get<Camera>() ?? Camera.Main;
        Cover();
    }

    protected override void OnLateFrame()
    {
        if (!target.Exists() || Clock.Delta <= 0)
        {
            return;
        }
        var now = target.Position;
        var way = now - before;
        before = now;
        if (way.LengthSquared() > Cut * Cut)
        {
            Cover();
            return;
        }
        speed += (way.X / Clock.Delta - speed) * Share(Turning);
        // What it lags behind at this speed is made good.
        var wanted = Within(now + offset + new Vector2(speed * (ahead + softness.X), 0));
        var left = wanted - view.Position;
        // It arrives: as long as it moves, everything is drawn anew.
        view.Position += left.LengthSquared() < 0.000004f ? left : left * new Vector2(Share(softness.X), Share(softness.Y));
    }

    private static float Share(float seconds) => seconds <= 0 ? 1 : 1 - MathF.Exp(-Clock.Delta / seconds);

    private Vector2 Within(Vector2 place)
    {
        var reach = new Vector2(view.HalfWidth, view.HalfHeightSeen);
        return new Vector2(Within(place.X, from.X + reach.X, to.X - reach.X), Within(place.Y, from.Y + reach.Y, to.Y - reach.Y));
    }

    /// <summary>A world smaller than the view stands in its middle.</summary>
    internal static float Within(float place, float low, float high) => low > high ? (low + high) / 2 : Math.Clamp(place, low, high);
}
