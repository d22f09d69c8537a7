namespace Velundra.Games.Cooking.Common;

/// <summary>
/// Packet, jug or spoon: it waits beside the bowl until a finger brings it over it, or a tap calls it there. Over the bowl it
/// works, in the hand as well as let go. Called by a finger in the bowl, whose <see cref="Handle"/> means it, it comes to that finger.
/// </summary>
public sealed class KitchenTool : Component
{
    /// <summary>From the bowl's middle so far, it works.</summary>
    private const float Near = 4.3f;

    /// <summary>Units of a finger's way that stir as much as a second.</summary>
    private const float Stroke = 6;

    /// <summary>How fast it comes when it is called, as a share of its way in a second.</summary>
    private const float Coming = 14;

    /// <summary>Where it waits and where it works, seen from the bowl's middle.</summary>
    public Vector2 waits = new(5.4f, -0.3f);
    public Vector2 works;

    public SceneObject bowl = null!;

    private readonly Grip grip = new() { MaySlip = true };
    private readonly SmallHand hand = new();
    private bool isWanted;
    private bool isCalled;
    private Vector2 before;
    private float turns;

    public bool IsHeld => grip.IsHeld;

    /// <summary>It is over the bowl.</summary>
    public bool IsAtWork => (IsHeld || isWanted) && Vector2.Distance(Position, bowl.Position) < Near;

    public void Come()
    {
        Object.ActiveSelf = true;
        Position = bowl.Position + waits + new Vector2(0, 9);
        Object.MoveTo(bowl.Position + waits, 0.5f).Ease(Ease.OutBack);
    }

    /// <summary>How much a spoon has stirred in this frame, in seconds: as fast as the child does; let go, it goes round alone.</summary>
    public float Stir()
    {
        var way = Vector2.Distance(Position, before);
        before = Position;
        if (!IsAtWork)
        {
            return 0;
        }
        if (IsHeld)
        {
            return Math.Clamp(way / Stroke, 0.3f * Clock.Delta, 4 * Clock.Delta);
        }
        turns += Clock.Delta / 0.8f;
        Object.StopTweens();
        // Its bowl goes round in the pot; its handle reaches up out of the picture's middle.
        var (sin, cos) = MathF.SinCos(-turns * 2 * MathF.PI);
        Position += (bowl.Position + new Vector2(1.5f * cos, 1.7f + 1.3f * sin) - Position) * Math.Min(1, 9 * Clock.Delta);
        return Clock.Delta;
    }

    public void Leave()
    {
        Enabled = false;
        grip.LetGo();
        Object.StopTweens();
        Object.TurnTo(0, 0.4f);
        Object.MoveTo(Position + new Vector2(3, 10), 0.6f).Ease(Ease.InCubic).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnPress(Touch touch)
    {
        var calls = !Need<Collider>().Contains(touch.World) && Vector2.Distance(touch.World, bowl.Position) < Near;
        if (grip.Take(touch, calls ? touch.World + works : Position))
        {
            isCalled = calls;
            Object.StopTweens();
            GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pick"));
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            Position = isCalled ? Vector2.Lerp(Position, place, Math.Min(1, Coming * Clock.Delta)) : place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        var isAtWork = IsAtWork;
        if (grip.Release(touch, out var isTap))
        {
            isWanted = isAtWork || isTap || hand.GetsThere();
            Object.MoveTo(bowl.Position + (isWanted ? works : waits), 0.35f).Ease(Ease.OutCubic);
        }
    }
}
