namespace Velundra.Games.Art.Colouring;

/// <summary>A page on the road: it goes along with the finger that draws the road, and opens under one that taps.</summary>
public sealed class PageItem : Component
{
    public SmallPainting image = null!;

    /// <summary>For a page on which nothing is drawn yet.</summary>
    public SceneObject? blank;

    private ScrollListManager list = null!;

    public void Show(ArtData page, string keep)
    {
        image.keep = keep;
        image.lines = page.artSprite;
        image.Object.ActiveSelf = true;
        if (page.artSprite is { } lines && !image.IsThere)
        {
            image.Show(lines);
        }
        blank.Switch(page.artSprite is null && !image.IsThere);
    }

    protected override void OnStart() => list = Object.GetAbove<ScrollListManager>()!;

    protected override void OnPress(Touch touch) => list.Hold();

    protected override void OnDrag(Touch touch) => list.Draw(touch.Delta.X / Screen.PixelsPerUnit);

    protected override void OnClick(Touch touch)
    {
        if (!list.WasDrawn)
        {
            list.LoadGame(Object.SiblingIndex);
        }
    }
}
