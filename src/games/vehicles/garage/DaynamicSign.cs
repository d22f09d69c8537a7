namespace Velundra.Games.Vehicles.Garage;

/// <summary>A board that hangs on a chain. The chain's upper end is let down or drawn up, the rest swings after it. A touch sets it dancing.</summary>
public sealed class DaynamicSign : Component
{
    /// <summary>From the upper end, which is held, down to the board.</summary>
    public Body[] rigid = [];

    /// <summary>So hard a touch pushes, in all directions.</summary>
    public float tabForce = 3;
    public ParticleSystem? tabParticle;

    private Vector2 held;
    private Vector2 shown;

    /// <summary>How far from its rest it hangs, or will soon.</summary>
    [NotInScene]
    public Vector2 modifyPos { get; set; }

    protected override void OnStart() => held = rigid[0].Position;

    protected override void OnStep()
    {
        shown += (modifyPos - shown) * Math.Clamp(3.5f * Clock.FixedDelta, 0, 1);
        rigid[0].MoveTo(held + shown);
    }

    protected override void OnPress(Touch touch)
    {
        tabParticle?.Position = touch.World;
        tabParticle?.Play();
        foreach (var body in rigid)
        {
            body.AddImpulse(new Vector2(Chance.Range(-1f, 1f), Chance.Range(-0.4f, 0.4f)) * tabForce);
        }
    }
}
