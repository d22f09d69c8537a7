namespace Velundra.Parents.Feed;

/// <summary>
/// On the banner: a swipe brings the next one, a tap does what it promises. Once a few different ones were looked at, the
/// makers hear of it.
/// </summary>
public sealed class BannerController : Component, IDragChooser, IDragMoved, IDragEnded
{
    /// <summary>A slow finger turns the page, too, when it has gone so many times as far.</summary>
    private const float Slow = 5;

    public GetHomeContents ghcs = null!;

    /// <summary>How far the finger goes in one picture of the screen to turn the page.</summary>
    public float nextDelta = 10;
    public int requiredUniqueBanners = 3;
    public float viewDelaySeconds = 1;
    public string viewEventName = "PP_View_Banner";

    private readonly HashSet<int> viewedBanners = [];
    private Routine? viewTimer;
    private bool nexted;
    private bool eventSent;

    /// <summary>To which side a finger turns the page: above 0 to the right, and 0 for not yet.</summary>
    /// <param name="pointer">The finger.</param>
    /// <param name="quick">How far it goes in one picture of the screen to turn it at once.</param>
    internal static float TurnOf(PointerEvent pointer, float quick)
    {
        var way = pointer.Position.X - pointer.PressPosition.X;
        return Math.Abs(pointer.Delta.X) >= quick ? pointer.Delta.X : Math.Abs(way) >= Slow * quick ? way : 0;
    }

    /// <summary>Up and down moves the page.</summary>
    bool IDragChooser.WantsDrag(PointerEvent pointer) => Math.Abs(pointer.Position.X - pointer.PressPosition.X) >= Math.Abs(pointer.Position.Y - pointer.PressPosition.Y);

    void IDragMoved.OnDragMoved(PointerEvent pointer)
    {
        var turn = TurnOf(pointer, nextDelta);
        if (nexted || turn == 0)
        {
            return;
        }
        nexted = true;
        // Else the banner that came would open at once.
        pointer.CancelClick();
        if (turn > 0)
        {
            ghcs.NextBanner();
        }
        else
        {
            ghcs.PrevBanner();
        }
        WatchView();
    }

    void IDragEnded.OnDragEnded(PointerEvent pointer) => nexted = false;

    protected override void OnEnable() => WatchView();

    protected override void OnClick(Touch touch) => ghcs.LoadScene();

    private void WatchView()
    {
        Stop(viewTimer);
        viewTimer = Run(View());
    }

    private IEnumerator<Wait> View()
    {
        yield return Wait.Seconds(viewDelaySeconds);
        if (!eventSent && ghcs.currentBannerIndex >= 0 && viewedBanners.Add(ghcs.currentBannerIndex) && viewedBanners.Count == requiredUniqueBanners)
        {
            eventSent = true;
            DesignEvents.Send(viewEventName);
        }
    }
}
