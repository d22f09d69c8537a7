namespace Velundra.Games.Cooking.Salad;

/// <summary>A butterfly: it comes from outside, flies about its place, and goes on when somebody touches it.</summary>
public sealed class Flutter : Component
{
    private const float Pace = 1.4f;

    /// <summary>Its own part of the way, so that no two fly alike.</summary>
    public float phase;
    public Vector2 wide = new(1.1f, 0.5f);

    private Vector2 middle;
    private Vector2 size;

    protected override void OnStart()
    {
        (middle, size) = (Position, Object.LocalScale);
        Position = middle + new Vector2(middle.X < 0 ? -9 : 9, 6);
    }

    protected override void OnPress(Touch touch) => middle += new Vector2(Chance.Range(-1.6f, 1.6f), Chance.Range(-0.4f, 1f));

    protected override void OnFrame()
    {
        var time = Clock.Now * Pace + phase;
        var goal = middle + wide * new Vector2((float)Math.Sin(time), (float)Math.Sin(2 * time + phase));
        Position += (goal - Position) * Math.Min(1, 2.2f * Clock.Delta);
        Object.LocalScale = size * new Vector2(0.35f + 0.65f * MathF.Abs((float)Math.Sin(Clock.Now * 11 + phase)), 1);
        Object.LocalAngle = 18 * (float)Math.Cos(time);
    }
}
