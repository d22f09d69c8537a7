namespace Velundra.Games.Daily.Dentist;

/// <summary>A paper crane that sails over the chair and comes round again. A touch lets it swoop.</summary>
public sealed class PaperCrane : Component
{
    private const float Edge = 12.5f;

    public float speed = 0.8f;
    public float height = 3.6f;

    private float swoop;

    /// <summary>Glad cranes fly loops.</summary>
    public void Swoop() => swoop = 1;

    protected override void OnPress(Touch touch)
    {
        Swoop();
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/page"));
        GameSounds.Narrator.Remark(Content.Sound("dentist/crane"));
    }

    protected override void OnFrame()
    {
        swoop = Math.Max(0, swoop - Clock.Delta / 1.4f);
        var loop = MathF.Sin(swoop * MathF.PI * 2);
        var x = Position.X + speed * (1 + 2 * swoop) * Clock.Delta;
        Position = new Vector2(x > Edge ? -Edge : x, height + 0.22f * (float)Math.Sin(Clock.Now * 0.9f + height * 5) - loop * 0.9f);
        Object.Angle = 5 * (float)Math.Sin(Clock.Now * 0.9f + height * 5 + 1.4f) + loop * 24;
    }
}
