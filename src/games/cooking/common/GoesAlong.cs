namespace Velundra.Games.Cooking.Common;

/// <summary>
/// What a touch chooses may also be carried off: it goes along with the finger, and home when it is let go. A button has
/// <see cref="CarriedOff"/> for that.
/// </summary>
public sealed class GoesAlong : Component
{
    private const int InHand = 60;

    /// <summary>What of it goes along; without it, all of it.</summary>
    public SceneObject? thing;

    private readonly Grip grip = new();
    private SortingGroup group = null!;
    private Vector2 home;
    private int order;
    private bool isAway;

    private SceneObject Moved => thing ?? Object;

    protected override void OnStart()
    {
        group = Moved.Get<SortingGroup>() ?? (SortingGroup)Moved.Add(new SortingGroup { Order = Moved.Need<SpriteRenderer>().Order });
        (home, order) = (Moved.LocalPosition, group.Order);
    }

    protected override void OnPress(Touch touch) => grip.Take(touch, Moved.Position);

    protected override void OnDrag(Touch touch)
    {
        if (grip.HasMoved(touch) && grip.Drag(touch, out var place))
        {
            Moved.StopTweens();
            (Moved.Position, group.Order, isAway) = (place, InHand, true);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out _) && isAway)
        {
            Moved.MoveLocalTo(home, 0.25f).Ease(Ease.OutCubic).Then(ComeHome);
        }
    }

    /// <summary>Something else has come of it where it was let go.</summary>
    protected override void OnDisable()
    {
        if (isAway)
        {
            ComeHome();
        }
    }

    private void ComeHome() => (Moved.LocalPosition, group.Order, isAway) = (home, order, false);
}
