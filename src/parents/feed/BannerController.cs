namespace Velundra.Parents.Feed;

/// <summary>
/// On the banner: a swipe brings the next one, a tap does what it promises. Once a few different ones were looked at, the
/// makers hear of it.
/// </summary>
public sealed class BannerController : Component, IDragChooser, IDragMoved, IDragEnded
{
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

    /// <summary>Up and down moves the page.</summary>
    bool IDragChooser.WantsDrag(PointerEvent pointer) => Math.Abs(pointer.Position.X - pointer.PressPosition.X) >= Math.Abs(pointer.Position.Y - pointer.PressPosition.Y);

    void IDragMoved.OnDragMoved(PointerEvent pointer)
    {
        if (nexted || Math.Abs(pointer.Delta.X) < nextDelta)
        {
            return;
        }
        nexted = true;
        // Else the banner that came would open at once.
        pointer.CancelClick();
        if (pointer.Delta.X > 0)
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
