namespace Velundra.Games.Vehicles.Wagon;

/// <summary>Hops home from the bus; its umbrella dances behind it.</summary>
public sealed class Walker : Component
{
    private const float Pace = 3.2f;

    public SpriteRenderer figure = null!;
    public SpriteRenderer umbrella = null!;

    /// <summary>So far behind it the umbrella is still on its way.</summary>
    [NotInScene]
    public float Behind { get; set; }

    private float goal;
    private int way;
    private float time;

    /// <param name="who">Who gets off.</param>
    /// <param name="side">1 to the right.</param>
    /// <param name="far">So far it goes, and dances there.</param>
    public void Begin(Item who, int side, float far)
    {
        (figure.Picture, umbrella.Picture, way, goal) = (who.picture, who.umbrella, side, Position.X + side * far);
        Sounds.PlayAt(Content.Sound("wagon/open"), Position);
        umbrella.Object.LocalScale = Vector2.Zero;
        umbrella.Object.ScaleTo(0.8f, 0.4f).After(0.5f).Ease(Ease.OutBack);
    }

    protected override void OnFrame()
    {
        time += Clock.Delta;
        if ((goal - Position.X) * way > 0)
        {
            Position += new Vector2(way * Pace * Clock.Delta, 0);
        }
        figure.Object.LocalPosition = new Vector2(0, 0.32f * MathF.Abs(MathF.Sin(time * 6)));
        umbrella.Object.LocalPosition = new Vector2(-way * (0.3f + Behind), 1.25f + 0.3f * MathF.Abs(MathF.Sin(time * 6 - 0.9f)));
        umbrella.Object.LocalAngle = 16 * MathF.Sin(time * 3);
    }

    protected override void OnPress(Touch touch) => Object.Hop();
}
