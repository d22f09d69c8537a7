namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>A new part that floats on the water in a ring. Its place is where the old one was; elsewhere it giggles off.</summary>
public sealed class FunctioningPart : SparePart
{
    private static readonly Vector2 Above = new(0, 0.5f);

    public CarRepairWorkshopMnagaer crwms = null!;

    private SceneObject ring = null!;

    public void Float(SceneObject on)
    {
        ring = on;
        Position = on.Position + Above;
    }

    protected override void Fitted() => crwms.CountFixed(this);

    protected override void BeRefused(DropPlace place) => crwms.Astray();

    /// <summary>A new horn wants to be tried.</summary>
    protected override void OnPress(Touch touch)
    {
        if (IsAtHome)
        {
            crwms.TryHorn();
        }
        else
        {
            base.OnPress(touch);
        }
    }

    protected override void Stay()
    {
        if (Car.IsFigure(Part))
        {
            base.Stay();
        }
        else
        {
            Need<SpriteRenderer>().Order = 9;
        }
    }

    protected override void OnFrame()
    {
        if (IsAtHome)
        {
            return;
        }
        // It rides on the waves, unless somebody has it.
        var rests = !IsHeld && Vector2.Distance(Position, StartPosition) < 0.001f;
        StartPosition = ring.Position + Above;
        if (rests)
        {
            Position = StartPosition;
        }
    }
}
