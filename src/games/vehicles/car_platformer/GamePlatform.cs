namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>A slab of salt: the car comes up through it and lands on it.</summary>
public sealed class GamePlatform : Component
{
    public SceneObject playerCar = null!;

    /// <summary>Above its own place the car's must be.</summary>
    public float cololliderSensorOffset = 0.2f;

    /// <summary>From the car's middle to where its round front begins.</summary>
    public float front = 0.6f;

    private Collider collider = null!;

    /// <summary>Where something stands on it.</summary>
    public float Top => collider.Bounds.Max.Y;

    protected override void OnCreate() => collider = Need<Collider>();

    /// <summary>Where another one floats already, it isn't needed.</summary>
    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<GamePlatform>() is not null && other.Position.X < Position.X)
        {
            Object.Destroy();
        }
    }

    // Before each step, so that nobody lands in it, and nobody hangs at its edge.
    protected override void OnStep() => collider.IsTrigger =
        playerCar.Position.Y < Position.Y + cololliderSensorOffset || playerCar.Position.X + front < collider.Bounds.Min.X;
}
