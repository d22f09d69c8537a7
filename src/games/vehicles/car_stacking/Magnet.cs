namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The crane's magnet: brings a car, holds it, however it is turned, and flies up when it lets go.</summary>
public sealed class Magnet : Component
{
    /// <summary>From the magnet's middle to the car's highest point.</summary>
    public float reach = 0.38f;

    private SceneObject? car;
    private Tween? leaving;

    public void Take(SceneObject newCar)
    {
        leaving?.Stop();
        car = newCar;
    }

    public void LetGo()
    {
        car = null;
        leaving = Object.MoveBy(new Vector2(0, 18), 1.3f).Ease(Ease.InQuad);
    }

    protected override void OnLateFrame()
    {
        if (car.Exists())
        {
            Position = new Vector2(car.Position.X, car.Need<Collider>().Bounds.Max.Y + reach);
        }
    }
}
