namespace Velundra.Games.Science.OceanAnimals;

/// <summary>Wherever a finger or Zumi goes through the water, plankton wakes and glows behind them for a while.</summary>
public sealed class Light : Component
{
    /// <summary>Seconds for which the water remembers a finger.</summary>
    private const float Afterglow = 1.2f;

    public ParticleSystem finger = null!;
    public ParticleSystem swimmer = null!;
    public UnderwaterPlayerMovement zumi = null!;

    private Vector2 last;
    private float since = Afterglow;

    /// <summary>Whether it is light there.</summary>
    public static bool IsNear(Vector2 place, float reach) =>
        Only<Light>.Here is { } here && (Vector2.Distance(here.zumi.Position, place) < reach || (here.since < Afterglow && Vector2.Distance(here.last, place) < reach));

    protected override void OnCreate() => Only<Light>.Here = this;

    protected override void OnFrame()
    {
        since += Clock.Delta;
        finger.Emits = false;
        if (Touches.First is { IsOver: false } touch && !Touches.IsOverInterface(touch.Id))
        {
            (last, since, finger.Emits) = (touch.World, 0, true);
            finger.Object.Position = last;
        }
        swimmer.Emits = zumi.Speed > 0.8f;
        swimmer.Object.Position = zumi.Position;
    }
}
