namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>A pool of mud in the road, which remembers whether the car has been in it.</summary>
public sealed class MudPool : Component
{
    public bool IsTouched { get; private set; }

    protected override void OnContactEnter(Collider other) => IsTouched |= other.Object.Get<PlatformerCar>() is not null;
}
