namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>The napkin wipes the drops until the car squeaks.</summary>
public sealed class NapkinController : CarTool
{
    public float reach = 1.15f;
    public float wiping = 9;
    public ParticleSystem gleam = null!;
    public SoundClip? squeak;

    private double heardAt;

    protected override Vector2? ToDo => Car.waterDropSprites.Count == 0 ? null
        : Car.waterDropSprites.MaxBy(drop => Vector2.Distance(drop.Position, Position))!.Position;

    protected override bool HasDone => Car.waterDropSprites.Count == 0;

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (Vector2.Distance(from, to) < 0.01f)
        {
            return;
        }
        foreach (var drop in Car.waterDropSprites.Where(drop => Vector2.Distance(drop.Position, Position) < reach).ToList())
        {
            Succeed();
            drop.Alpha -= FrameConsistentSmoothnes.Smoothness(wiping);
            drop.Object.LocalScale = new Vector2(0.4f + 0.6f * drop.Alpha);
            if (drop.Alpha <= 0.1f)
            {
                Car.waterDropSprites.Remove(drop);
                gleam.Position = drop.Position;
                gleam.Play();
                drop.Object.Destroy();
                if (Clock.Now > heardAt)
                {
                    heardAt = Clock.Now + 0.12f;
                    Sounds.PlayAt(squeak, Position, 0.7f, 1.4f - 0.05f * Car.waterDropSprites.Count);
                }
            }
        }
    }

    protected override void OnLateFrame() =>
        Object.Angle += (Math.Clamp(-Velocity.X * 2, -20, 20) - Object.Angle) * FrameConsistentSmoothnes.Smoothness(10);
}
