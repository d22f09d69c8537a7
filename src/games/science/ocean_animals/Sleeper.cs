namespace Velundra.Games.Science.OceanAnimals;

/// <summary>
/// Somebody in the reef who sleeps: no light wakes it, and whoever only passes leaves it in peace. Who swims at it wakes it with
/// a start, and off it is.
/// </summary>
public sealed class Sleeper : Component
{
    /// <summary>Seconds in which he has to push and shove; a finger that slides over it means nothing.</summary>
    private const float Shoved = 0.35f;

    /// <summary>Out of the picture.</summary>
    private static readonly Vector2 Away = new(16, 3);

    public ParticleSystem? dreams;

    private float shoved;

    [NotInScene]
    public bool IsAsleep { get; private set; } = true;

    protected override void OnContactStay(Collider other)
    {
        if (!IsAsleep || other.Object.Get<UnderwaterPlayerMovement>() is not { IsMovementLocked: false } zumi)
        {
            return;
        }
        shoved = zumi.SwimsTo(Position) ? shoved + Clock.FixedDelta : 0;
        if (shoved > Shoved)
        {
            WakeUp();
            zumi.game.Wake(Need<SeaAnimal>().Kind);
        }
    }

    private void WakeUp()
    {
        IsAsleep = false;
        dreams?.Stop();
        var animal = Need<SeaAnimal>();
        animal.IsLed = animal.IsAwake = true;
        animal.Startle();
        Object.MoveBy(Away * new Vector2(Position.X < 0 ? -1 : 1, 1), 2.2f).Ease(Ease.InQuad).Then(() => Object.Destroy());
    }
}
