using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>Turns a scroll view into upright pages, one at a time. It lies on the scroll view's own object.</summary>
public sealed class SnapPageSwitcher : Component, IDragChooser, IDragBegun, IDragEnded, IWheelTurned, IWheelChooser
{
    private const float WheelRest = 0.25f;

    public ScrollView? scrollRect;

    /// <summary>Its children are the pages.</summary>
    public Element? content;

    public float snapSpeed = 10;

    /// <summary>A drag over more than this share of the whole way turns the page.</summary>
    public float snapThreshold = 0.2f;

    public int currentPage;

    /// <summary>Shown on the first page: there is more below.</summary>
    public SceneObject? arrowkeyDown;

    /// <summary>Shown on the last page: this is the end, it goes up again.</summary>
    public SceneObject? arrowkeyUp;

    private readonly List<float> pagePositions = [];
    private bool isDragging;
    private float dragStartPos;
    private double lastWheel = float.MinValue;

    public bool WantsDrag(PointerEvent pointer) => scrollRect.Exists() && scrollRect.WantsDrag(pointer);

    public void OnDragBegun(PointerEvent pointer)
    {
        if (scrollRect.Exists())
        {
            isDragging = true;
            dragStartPos = scrollRect.VerticalPosition;
        }
    }

    public void OnDragEnded(PointerEvent pointer)
    {
        if (!isDragging || !scrollRect.Exists())
        {
            return;
        }
        isDragging = false;
        if (pagePositions.Count == 0)
        {
            return;
        }
        // Where the flick would carry it; a finger that rests has no speed.
        var way = Math.Max(1, content!.Height - (scrollRect.Viewport ?? scrollRect.Need<Element>()).Height);
        var place = scrollRect.VerticalPosition - scrollRect.WayAhead.Y / way;
        var turned = place - dragStartPos;
        if (Math.Abs(turned) <= snapThreshold + 0.0001f)
        {
            currentPage = FindClosestPage(place);
        }
        else if (turned < 0)
        {
            currentPage = Math.Min(currentPage + 1, pagePositions.Count - 1);
        }
        else
        {
            currentPage = Math.Max(currentPage - 1, 0);
        }
        UpdateArrowButtons();
    }

    public bool WantsWheel(PointerEvent pointer) => scrollRect.Exists() && scrollRect.WantsWheel(pointer);

    public void OnWheelTurned(PointerEvent pointer)
    {
        // One turn of the wheel brings several steps.
        if (pointer.Wheel.Y != 0 && Clock.UnscaledNow - lastWheel > WheelRest)
        {
            lastWheel = Clock.UnscaledNow;
            GoToPage(currentPage - Math.Sign(pointer.Wheel.Y));
        }
    }

    public void SetupPages()
    {
        pagePositions.Clear();
        var count = content.Exists() ? content.Object.Children.Count : 0;
        for (var i = 0; count > 1 && i < count; i++)
        {
            pagePositions.Add(1 - i / (count - 1f));
        }
    }

    /// <summary>A page that there isn't changes nothing.</summary>
    public void GoToPage(int index)
    {
        if (index >= 0 && index < pagePositions.Count)
        {
            currentPage = index;
            UpdateArrowButtons();
        }
    }

    public int FindClosestPage(float pos)
    {
        var closest = 0;
        for (var i = 1; i < pagePositions.Count; i++)
        {
            if (Math.Abs(pagePositions[i] - pos) < Math.Abs(pagePositions[closest] - pos))
            {
                closest = i;
            }
        }
        return closest;
    }

    public void UpdateArrowButtons()
    {
        arrowkeyDown.Switch(currentPage == 0);
        arrowkeyUp.Switch(pagePositions.Count > 0 && currentPage == pagePositions.Count - 1);
    }

    protected override void OnStart()
    {
        SetupPages();
        UpdateArrowButtons();
    }

    protected override void OnDisable() => isDragging = false;

    protected override void OnFrame()
    {
        UpdateArrowButtons();
        if (isDragging || !scrollRect.Exists() || currentPage >= pagePositions.Count)
        {
            return;
        }
        // The page pulls it from here on; the list's own glide would carry it past.
        scrollRect.Velocity = Vector2.Zero;
        var (place, goal) = (scrollRect.VerticalPosition, pagePositions[currentPage]);
        if (place != goal)
        {
            scrollRect.VerticalPosition = Gliding.Towards(place, goal, snapSpeed);
        }
    }
}
