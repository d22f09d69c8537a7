namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>The spray paints scratches over in the car's own colour. It stands beside the finger, and its paint flies there.</summary>
public sealed class ColorSprayController : CarTool
{
    /// <summary>From the nozzle the paint flies so far.</summary>
    private const float Flight = 1.35f;

    private static readonly Vector2 Nozzle = new(-0.3f, 0.95f);

    public float colorDistanceToColoerize = 1.25f;
    public float colorizeSpeed = 5;
    public ParticleSystem sprayParticles = null!;
    public ParticleSystem gleam = null!;
    public SoundClip? hiss;

    /// <summary>In the order of the cars.</summary>
    public Color[] carColor = [];

    private double heardAt;

    protected override Vector2? ToDo => Nearest?.Position;

    protected override bool HasDone => Car.generatedCarDamages.Count == 0;

    private Vector2 Painted => Position + Nozzle - new Vector2(Flight, 0);

    private SpriteRenderer? Nearest => Car.generatedCarDamages.MinBy(scratch => Vector2.Distance(scratch.Position, Painted));

    protected override Vector2 Aim(Vector2 place) => place - Nozzle + new Vector2(Flight, 0);

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (Nearest is not { } scratch)
        {
            return;
        }
        sprayParticles.Position = Position + Nozzle;
        sprayParticles.Colors = [carColor[gms.selectedCar!.selectedCar]];
        sprayParticles.Emit(2);
        if (Clock.Now > heardAt)
        {
            heardAt = Clock.Now + 0.22f;
            Sounds.PlayAt(hiss, Position, 0.5f);
        }
        if (Vector2.Distance(Painted, scratch.Position) > colorDistanceToColoerize * Longer)
        {
            return;
        }
        Succeed();
        scratch.Alpha -= scratch.Alpha * FrameConsistentSmoothnes.Smoothness(colorizeSpeed);
        if (scratch.Alpha < 0.2f)
        {
            Hit();
            Car.generatedCarDamages.Remove(scratch);
            gleam.Position = scratch.Position;
            gleam.Play();
            Sounds.PlayAt(Content.Sound("effects/count"), Position, 0.8f, 1.3f - 0.15f * Car.generatedCarDamages.Count);
            scratch.Object.Destroy();
            tms.Again();
        }
    }

    protected override void Finish() => tms.Complete();
}
