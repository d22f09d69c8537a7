namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>Sticks in the car until it is pulled far enough.</summary>
public sealed class Nail : Component
{
    /// <summary>What the pliers take it by.</summary>
    public SceneObject head = null!;
}
