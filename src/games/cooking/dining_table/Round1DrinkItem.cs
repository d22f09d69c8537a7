namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// A jug: over the glass it tips and pours, in the child's hand as well as by itself after a tap. When the glass is full it
/// goes back to its cart.
/// </summary>
public sealed class Round1DrinkItem : ServedItem
{
    /// <summary>How near the glass it pours in the hand.</summary>
    private const float Near = 1.7f;
    private const float TipTime = 0.3f;

    public float pourRotationZ = 72;

    /// <summary>From its middle, while its spout looks left.</summary>
    public Vector2 pourPoint = new(-0.69f, 0.75f);

    /// <summary>Sounds while it pours.</summary>
    public SoundClip? pouring;

    private Vector2 cartPlace;
    private bool isPouring;
    private bool isEmptied;

    private Round1ManagerMizGhaza Round => (Round1ManagerMizGhaza)Manager;

    private Vector2 PourPlace => Round.PourPlace(IsFromLeft);

    protected override void OnStart()
    {
        base.OnStart();
        cartPlace = Position;
        if (IsFromLeft)
        {
            Object.Child("Look")!.LocalScale = new Vector2(-1, 1);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        base.OnDrag(touch);
        if (IsHeld && Vector2.Distance(Position, PourPlace) < Near)
        {
            // The hand needs no exact aim.
            Position = Vector2.Lerp(Position, PourPlace, 0.7f);
        }
    }

    protected override void OnFrame()
    {
        var isOver = !isEmptied && (IsAtHome || IsHeld) && Vector2.Distance(Position, PourPlace) < (IsAtHome ? 0.2f : Near) && Round.Select(this);
        if (isOver != isPouring)
        {
            Tip(isOver);
        }
        if (isPouring)
        {
            Flow();
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        Round.Select(this);
        Object.MoveTo(PourPlace, 0.25f).Ease(Ease.OutCubic);
    }

    private void Tip(bool pours)
    {
        isPouring = pours;
        Object.TurnTo(pours ? (IsFromLeft ? -1 : 1) * pourRotationZ : 0, TipTime).Ease(Ease.InOutSine);
        if (pours)
        {
            Round.Water.StartFilling(color);
            Round.stream.Colors = [color];
            Round.stream.Object.ActiveSelf = true;
            GameSounds.Trail?.Play(pouring);
        }
        else
        {
            Round.Water.StopFilling();
            Round.stream.Object.ActiveSelf = false;
            GameSounds.Trail?.Clip = null;
        }
    }

    /// <summary>From the spout down into the glass, in the bow in which water falls.</summary>
    private void Flow()
    {
        var water = Round.Water;
        var from = Object.ToWorld(pourPoint * new Vector2(IsFromLeft ? -1 : 1, 1));
        var to = water.Surface;
        var stream = Round.stream;
        stream.Clear();
        for (var i = 0; i <= 8; i++)
        {
            var part = i / 8f;
            stream.Add(new Vector2(from.X + (to.X - from.X) * MathF.Sqrt(part), from.Y + (to.Y - from.Y) * part * part));
        }
        if (water.IsFull)
        {
            Leave();
        }
    }

    private void Leave()
    {
        isEmptied = true;
        Round.Served();
        Tip(false);
        Enabled = false;
        Object.MoveTo(cartPlace, 0.5f).Ease(Ease.InOutSine).Then(() => Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => Object.Destroy()));
    }
}
