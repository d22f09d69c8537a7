namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>A paw print that a child finds by a touch.</summary>
public sealed class Print : Component
{
    [NotInScene]
    public bool IsFound { get; private set; }

    protected override void OnPress(Touch touch)
    {
        IsFound = true;
        Object.Hop(0.2f);
    }
}
