namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// Zumi at the wheel: his face looks out of the open window, and his ears out of the roof. He is a child object of the car
/// and drawn behind it. What is below the window doesn't show.
/// </summary>
public sealed class Driver : Component
{
    /// <summary>From his soles to his eyes, and to where the door hides him, as shares of his height.</summary>
    private const float Eyes = 0.63f;
    private const float Hidden = 0.4f;

    /// <summary>As high as he jumps when he gets out.</summary>
    private const float Hop = 1.2f;

    private Puppet car = null!;
    private Puppet zumi = null!;

    /// <summary>He climbs out and hops to a place beside the car; wait for it.</summary>
    /// <param name="place">Where his feet come to stand.</param>
    public Tween GetOut(Vector2 place)
    {
        Enabled = false;
        Object.SetParent(null);
        // What the door has hidden shows again.
        Position -= new Vector2(0, zumi.Sunk * Object.Scale.Y);
        (zumi.Sunk, zumi.HasShadow, zumi.Order) = (0, true, car.Order + 1);
        Object.Angle = 0;
        return Object.JumpTo(place, Hop, 0.7f);
    }

    protected override void OnCreate()
    {
        car = Object.Parent!.GetAbove<Puppet>()!;
        zumi = Need<Puppet>();
        zumi.HasShadow = false;
    }

    protected override void OnLateFrame()
    {
        var height = zumi.Height / Screen.PixelsPerUnit * Object.Scale.Y;
        var face = car.PlaceOf("rider");
        var above = car.PlaceOn("rider", new Vector2(0, -100)) - car.PlaceOn("rider", Vector2.Zero);
        zumi.Sunk = Hidden * zumi.Height / Screen.PixelsPerUnit;
        Position = face - Vector2.Normalize(above) * (height * (Eyes - Hidden));
        Object.Angle = MathF.Atan2(-above.X, above.Y) * 180 / MathF.PI;
    }
}
