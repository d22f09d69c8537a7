namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>What a car can be covered with.</summary>
public enum Dirt
{
    Mud,
    Jam,
    Leaves,
    Ink,
}
