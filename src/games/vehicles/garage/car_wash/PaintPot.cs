namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>One of the <see cref="PaintPots"/>.</summary>
public sealed class PaintPot : Offered
{
    public SpriteRenderer paint = null!;
}
