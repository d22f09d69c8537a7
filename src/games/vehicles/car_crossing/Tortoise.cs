namespace Velundra.Games.Vehicles.CarCrossing;

/// <summary>A giant tortoise with a bridge on her back. She has slept under the fog.</summary>
public sealed class Tortoise : Component
{
    /// <summary>Units a second: fast, for a tortoise.</summary>
    private const float Pace = 3.6f;

    /// <summary>Where her head is when she looks up.</summary>
    private static readonly Vector2 Raised = new(4.9f, -0.75f);

    public SpriteRenderer head = null!;
    public Picture? awake;

    public void WakeUp()
    {
        head.Picture = awake;
        head.Object.MoveLocalTo(Raised, 0.6f).Ease(Ease.OutBack);
        head.Object.TurnTo(0, 0.6f).Ease(Ease.OutBack).Then(() => head.Object.TurnBy(-6, 0.5f).BackAndForth(6).Ease(Ease.InOutSine));
    }

    public void WalkTo(float x) => Run(Walk(x));

    protected override void OnClick(Touch touch) => head.Object.Hop();

    private IEnumerator<Wait> Walk(float x)
    {
        var ground = Position.Y;
        for (var time = 0f; Position.X < x; time += Clock.Delta)
        {
            Position = new Vector2(Math.Min(x, Position.X + Pace * Clock.Delta), ground + 0.07f * MathF.Abs(MathF.Sin(time * 7)));
            Object.Angle = 1.6f * MathF.Sin(time * 7);
            yield return Wait.Frame;
        }
        Object.Angle = 0;
    }
}
