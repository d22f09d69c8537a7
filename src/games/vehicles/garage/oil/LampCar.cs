using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>Waits for its own breakfast and has a headlight: a touch switches it on.</summary>
public sealed class LampCar : Component
{
    public SceneObject car = null!;

    [NotInScene]
    public bool IsLit { get; private set; }

    protected override void OnPress(Touch touch)
    {
        car.Need<Car>().Honk();
        IsLit = true;
    }
}
