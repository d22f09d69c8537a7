using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>A flat tyre: it lies broad under its rim, and each stroke of air lifts it. When the pump comes near it docks.</summary>
public sealed class PuncturedTire : Component
{
    /// <summary>So much lower is a wheel without air, and so much broader, as shares of its size.</summary>
    private const float Sunk = 0.34f, Broad = 0.16f;

    public Pump pump = null!;

    /// <summary>Where the pump docks.</summary>
    public SceneObject pumpingPos = null!;
    public float initiatePumpingDistance = 1.7f;

    /// <summary>How soon it follows the air.</summary>
    public float tireStiffness = 7;
    public SpriteRenderer ring = null!;

    private Car car = null!;
    private PuppetJoint joint = null!;
    private float shown;

    /// <summary>From 0, empty, to 1.5, full.</summary>
    [NotInScene]
    public float air { get; private set; }

    [NotInScene]
    public bool isDone { get; private set; }

    /// <summary>Without air its middle is so much nearer to the ground.</summary>
    public float Drop => Radius * Sunk * (1 - shown / Full);

    public float Radius { get; private set; }

    private static float Full => 1.5f;

    /// <summary>Becomes the car's back wheel, 0, or its front one.</summary>
    public void Sit(Car on, int number)
    {
        car = on;
        var part = number == 0 ? "wheel-back" : "wheel-front";
        joint = car.Need<Puppet>().Joint(part);
        Position = car.PlaceOf(part);
        Radius = Position.Y - car.Position.Y;
        Object.SetParent(car.Object);
        pumpingPos.Position = new Vector2(Position.X + 1.15f, car.Position.Y + 0.75f);
        ring.Object.LocalScale = new Vector2(Radius * 0.62f * Screen.PixelsPerUnit / 60);
        ring.Alpha = 0;
    }

    public void Wear(Picture rim)
    {
        ring.Picture = rim;
        ring.FadeTo(1, 0.4f);
        Object.Hop(0.3f);
    }

    public void TakeOff() => ring.FadeTo(0, 0.25f);

    /// <returns>Whether it is full now.</returns>
    public bool Fill(float strength)
    {
        air = Math.Clamp(air + strength, 0, Full);
        return isDone = air >= Full - 0.001f;
    }

    /// <summary>It still needs air, and the pump is near, on whichever side.</summary>
    public bool Wants(Vector2 place) =>
        !isDone && Vector2.Distance(new Vector2(Position.X + Math.Abs(place.X - Position.X), place.Y), pumpingPos.Position) <= initiatePumpingDistance;

    protected override void OnFrame()
    {
        shown += (air - shown) * Math.Clamp(tireStiffness * Clock.Delta, 0, 1);
        var empty = 1 - shown / Full;
        joint.MoreSize = new Vector2(1 + Broad * empty, 1 - Sunk * empty);
        ring.Object.Angle = -joint.Turn + car.Object.Angle;
        if (!pump.isPumping && pump.IsReady && Wants(pump.Position))
        {
            pump.Dock(this);
        }
    }
}
