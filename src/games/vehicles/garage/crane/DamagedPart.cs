namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>A damaged part: torn off, it belongs into the snapping bin. Dropped beside it, it goes back to its car.</summary>
public sealed class DamagedPart : LoosePart
{
    public CarRepairWorkshopMnagaer crwms = null!;
    public SnappingBin desstinationPos = null!;

    /// <summary>So near the bin it is snapped.</summary>
    public float destinationTrigger = 1.9f;

    private readonly SmallHand hand = new();

    private bool IsNear => Vector2.Distance(Position, desstinationPos.Mouth) < destinationTrigger;

    protected override void TearOff()
    {
    }

    protected override void LetGo(bool byItself)
    {
        desstinationPos.IsOpen = false;
        byItself |= !IsNear && hand.GetsThere();
        if (byItself || IsNear)
        {
            Object.ScaleTo(Object.LocalScale * 0.7f, 0.4f);
            Object.JumpTo(desstinationPos.Mouth, byItself ? 2 : 0.5f, byItself ? 0.5f : 0.3f).Then(() =>
            {
                Object.ActiveSelf = false;
                desstinationPos.Snap();
                crwms.CountRemoved(this);
            });
            return;
        }
        crwms.Beside();
        Object.MoveTo(Car.PlaceOf(Part), 0.35f).Ease(Ease.InOutSine).Then(HangAgain);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsOff && IsHeld)
        {
            desstinationPos.IsOpen = IsNear;
        }
    }
}
