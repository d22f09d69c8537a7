namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// A car in a stack. A finger draws it out wherever it lies, what lay on it drops, and it comes down on top of the stack where
/// it is let go. A tap lifts it, and a tap on a stack sends it there; a second tap on itself shows where it belongs.
/// </summary>
public sealed partial class CarCrossing_Block : Component
{
    /// <summary>So far from its place it has left it.</summary>
    private const float Out = 0.45f;

    /// <summary>What lay on it notices after a moment.</summary>
    private const float Notices = 0.2f;

    private const int InHand = 50;
    public SceneObject ghostPrefab = null!;

    /// <summary>Shines when its stack is done.</summary>
    public SpriteRenderer shine = null!;

    /// <summary>On some days they wear each other's hats.</summary>
    public SpriteRenderer? hat;

    [NotInScene]
    public CarCrossing_BlockType type = null!;

    [NotInScene]
    public CarCrossing_GridManager grid = null!;

    [NotInScene]
    public CarCrossing_Slot? currentSlot;

    private readonly Grip grip = new();
    private SceneObject? ghostInstance;
    private CarCrossing_Slot originalSlot = null!;
    private Tween? way;
    private Routine? fall;
    public bool isBeingDragged => grip.IsHeld;

    [NotInScene]
    public bool isFalling { get; private set; }

    /// <summary>Lands there at once, for all who look for room.</summary>
    public void SnapToSlot(CarCrossing_Slot slot, float seconds = 0.1f)
    {
        SetCurrentSlot(slot);
        way?.Stop();
        way = Object.MoveTo(slot.Position, seconds);
    }

    /// <summary>When nothing is below it any more it comes down. The lower place is its own at once: nobody else lands there.</summary>
    public void TryFall()
    {
        if (currentSlot is not { } slot || isBeingDragged || grid.RestBelow(slot) is not { } target || target == slot)
        {
            return;
        }
        PutDown();
        SetCurrentSlot(target);
        Stop(fall);
        fall = Run(Fall(target, isFalling ? 0 : Notices));
    }

    /// <summary>In a bow to the top of another stack; wait for it with <c>yield return</c>.</summary>
    public Routine GoTo(CarCrossing_Slot slot)
    {
        originalSlot = currentSlot!;
        Leave();
        Need<SortingGroup>().Order = InHand;
        return fall = Run(Fly(slot));
    }

    public void Honk() => Sounds.PlayAt(Content.Sound($"cars/{type.who}-horn"), Position, 0.7f);

    /// <summary>It has found its like, and stays.</summary>
    public void Settle()
    {
        grip.LetGo();
        PutDown();
        hat?.Object.Destroy();
        Destroy();
    }

    protected override void OnPress(Touch touch)
    {
        // A hand that only lies on a car makes way for the next.
        Find.All<CarCrossing_Block>().FirstOrDefault(block => block.grip.Finger is { } hand && Touches.IsAtRest(hand.Id))?.ComeDown();
        if (!grid.IsFree || currentSlot is null || grid.IsBusy(currentSlot.col) || !grip.Take(touch, Position))
        {
            Object.Hop(0.06f);
            return;
        }
        originalSlot = currentSlot;
        Stop(waiting);
        way?.Stop();
        Need<SortingGroup>().Order = InHand;
        Object.LocalScale = new Vector2(1.08f);
        ghostInstance = ghostPrefab.Copy(null, Position);
        ghostInstance.ActiveSelf = false;
        grid.audioManager.PlaySFX("PickUp");
        if (grid.areTurned)
        {
            Honk();
        }
        else
        {
            // Whoever is asked for is asked for by name.
            grid.audioManager.narratorAudioSource.Remark(Content.Sound($"cars/{type.who}"));
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Drag(touch, out var place))
        {
            return;
        }
        if (!grip.HasMoved(touch) && currentSlot is not null)
        {
            return;
        }
        if (Lifted is { } lifted)
        {
            // The child has changed its mind.
            lifted.SitDown();
        }
        Position = place;
        var away = Vector2.Abs(place - originalSlot.Position);
        if (currentSlot is not null && Math.Max(away.X, away.Y) > Out)
        {
            Leave();
        }
        var landing = currentSlot is null ? grid.FindNearestSlot(place) : null;
        ghostInstance.Switch(landing is not null);
        if (landing is not null)
        {
            ghostInstance!.Position = landing.Position;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap && currentSlot is not null)
        {
            LetGo();
            BeTapped();
            return;
        }
        ComeDown();
    }

    protected override void OnDisable() => LetGo();

    private void LetGo()
    {
        grip.LetGo();
        ghostInstance?.Destroy();
        ghostInstance = null;
        Object.LocalScale = Vector2.One;
    }

    /// <summary>Out of the hand: onto the stack below it, or back to where it came from.</summary>
    private void ComeDown()
    {
        LetGo();
        if (currentSlot is not null)
        {
            SitDown();
            return;
        }
        if (grid.FindNearestSlot(Position) is { } slot)
        {
            Land(slot);
            return;
        }
        grid.ShowFull(Position);
        Land(grid.TopNear(originalSlot.col));
    }

    private void SetCurrentSlot(CarCrossing_Slot slot)
    {
        if (currentSlot?.currentBlock == this)
        {
            currentSlot.currentBlock = null;
        }
        (currentSlot, slot.currentBlock) = (slot, this);
    }

    /// <summary>Its place is free, and whatever lay on it drops.</summary>
    private void Leave()
    {
        var from = currentSlot!;
        (currentSlot, from.currentBlock) = (null, null);
        grid.TriggerColumnGravity(from.col);
    }

    private void Land(CarCrossing_Slot slot)
    {
        SnapToSlot(slot, 0.12f);
        PutDown();
        Object.PunchScale(new Vector2(0.1f, -0.12f), 0.4f, 2).After(0.1f);
        grid.TakeMove(this, originalSlot.col);
    }

    private IEnumerator<Wait> Fall(CarCrossing_Slot target, float notices)
    {
        isFalling = true;
        yield return Wait.Seconds(notices);
        way?.Stop();
        way = Object.MoveTo(target.Position, Math.Abs(Position.Y - target.Position.Y) * 0.05f + 0.12f);
        yield return way;
        isFalling = false;
        grid.CheckAllColumnsAfterMove(target);
    }

    private IEnumerator<Wait> Fly(CarCrossing_Slot slot)
    {
        // Whoever else looks for room finds this place taken.
        SetCurrentSlot(slot);
        isFalling = true;
        way?.Stop();
        way = Object.JumpTo(slot.Position, 0.9f, 0.4f).Ease(Ease.InOutSine);
        yield return way;
        isFalling = false;
        Land(slot);
    }

    /// <summary>Back in its place, as if nothing had been.</summary>
    private void SitDown()
    {
        PutDown();
        if (currentSlot is not null)
        {
            SnapToSlot(currentSlot);
        }
    }

    private void PutDown()
    {
        isUp = false;
        Stop(waiting);
        Object.LocalScale = Vector2.One;
        Need<SortingGroup>().Order = currentSlot?.row ?? 0;
    }
}
