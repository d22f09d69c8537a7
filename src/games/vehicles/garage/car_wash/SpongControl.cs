namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>The sponge: dirt melts where it was, and foam swells. It is soft and gives way to every stroke.</summary>
public sealed class SpongControl : CarTool
{
    /// <summary>The rest goes by itself.</summary>
    private const float Enough = 0.9f;

    /// <summary>How wide it scrubs, in pixels of the dirt.</summary>
    public float width = 190;

    /// <summary>How fast it leans into a stroke, and comes back.</summary>
    public float spongeSoftness = 14;
    public float spongeReturnSoftness = 9;

    /// <summary>So far it goes between two splashes.</summary>
    public float velocityInterval = 0.9f;

    public ParticleSystem cleaningMiscParticles = null!;
    public SoundClip[] rubbing = [];

    private float gathered;

    protected override Vector2? ToDo => Car.DirtAwayFrom(Position);

    protected override bool HasDone => Car.cleanPrograss >= 0.99f;

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (!Car.Scrub(from, to, width))
        {
            return;
        }
        Succeed();
        gathered += Vector2.Distance(from, to);
        if (gathered > velocityInterval)
        {
            gathered = 0;
            cleaningMiscParticles.Position = Position;
            cleaningMiscParticles.Play();
            Sounds.PlayAt(Deck.Draw(rubbing), Position, 0.7f, Chance.Range(0.9f, 1.15f));
        }
        if (Car.cleanPrograss > Enough)
        {
            Car.WashAway();
        }
    }

    protected override void OnLateFrame()
    {
        var speed = Velocity.Length();
        var (lean, rate) = speed < 0.8f ? (0, spongeReturnSoftness) : (Math.Clamp(-Velocity.X * 2.2f, -24, 24), spongeSoftness);
        Object.Angle += (lean - Object.Angle) * FrameConsistentSmoothnes.Smoothness(rate);
        Object.LocalScale = new Vector2(1 + Math.Min(speed, 20) * 0.006f, 1 - Math.Min(speed, 20) * 0.009f);
    }
}
