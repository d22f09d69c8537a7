using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Tunnel;

/// <summary>A tapped car honks into the tunnel; a finger that goes on pushes the truck.</summary>
public sealed class EchoHorn : Component
{
    public SceneObject car = null!;
    public HornTunnel tunnel = null!;

    private Vector2 start;

    protected override void OnPress(Touch touch) => start = touch.Screen;

    protected override void OnRelease(Touch touch)
    {
        if (touch.Phase == TouchPhase.Ended && Vector2.Distance(start, touch.Screen) < 40)
        {
            tunnel.Honk(car.Need<Car>());
        }
    }
}
