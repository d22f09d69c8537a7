namespace Velundra.Games.Vehicles.Garage;

/// <summary>Where a part is missing: a dark place in its shape, which takes just that one.</summary>
public sealed class PartGap : Component
{
    private BrokenCar car = null!;

    [NotInScene]
    public string Part { get; private set; } = "";

    /// <param name="on">The car.</param>
    /// <param name="part">What it lacks.</param>
    /// <param name="takes">What fits here, if that isn't called like the part.</param>
    public void Open(BrokenCar on, string part, string takes = "")
    {
        (car, Part) = (on, part);
        Need<SpriteRenderer>().Picture = on.Look(part);
        Object.LocalScale = new Vector2(on.Size * (on.IsFigure(part) ? 1 : BrokenCar.Added));
        Need<DropPlace>().takes = [takes == "" ? part : takes];
    }

    protected override void OnLateFrame()
    {
        Position = car.PlaceOf(Part);
        Object.Angle = car.body.Angle;
    }
}
