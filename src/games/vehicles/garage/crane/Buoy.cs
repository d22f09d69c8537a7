namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>Floats: the waves lift it and lean it a little.</summary>
public sealed class Buoy : Component
{
    public LiquidSimulator sea = null!;

    /// <summary>How much of a wave it follows.</summary>
    public float lightness = 1;

    private float height;

    protected override void OnStart() => height = Position.Y;

    protected override void OnFrame()
    {
        var (here, there) = (sea.HeightAt(Position.X), sea.HeightAt(Position.X + 0.6f));
        Position = Position with { Y = height + here * lightness };
        Object.Angle = (there - here) * 40 * lightness;
    }
}
