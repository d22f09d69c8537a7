namespace Velundra.Kit;

/// <summary>
/// An element at the lower edge that is pressed all the time, such as a pedal. Where the view roams and the window is higher than
/// it, there is room below the game: it goes down there, and hides nothing of it.
/// </summary>
[InBundles]
public sealed class BelowGame : Component
{
    /// <summary>So much of it stays within the view: what lies outside waits unseen.</summary>
    private const float Within = 24;

    private Element element = null!;
    private float home;

    protected override void OnCreate()
    {
        element = Need<Element>();
        home = element.AnchoredPosition.Y;
    }

    // The window may be turned or pulled at any time.
    protected override void OnFrame()
    {
        var camera = Camera.Main;
        var room = (camera.HalfHeightSeen / camera.HalfHeight - 1) * Screen.Height / 2;
        var place = home - Math.Min(room, home + element.Size.Y / 2 - Within);
        if (Math.Abs(place - element.AnchoredPosition.Y) > 0.5f)
        {
            element.AnchoredPosition = element.AnchoredPosition with { Y = place };
        }
    }
}
