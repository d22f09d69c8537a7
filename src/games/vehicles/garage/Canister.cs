namespace Velundra.Games.Vehicles.Garage;

/// <summary>Oil for a car, in a barrel or a can. Brought above the car, wherever, it goes to the hole for it.</summary>
public abstract class Canister : Carried
{
    protected abstract BrokenCar Car { get; }

    protected override DropPlace? PlaceUnder() => base.PlaceUnder()
        ?? (Car.IsBelow(Position) ? Find.All<DropPlace>().FirstOrDefault(place => place.IsOpen && place.Object.GetAbove<BrokenCar>() == Car) : null);
}
