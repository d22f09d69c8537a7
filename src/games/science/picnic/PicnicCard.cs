namespace Velundra.Games.Science.Picnic;

/// <summary>A thing that could come along; a tap puts it on the meadow.</summary>
public sealed class PicnicCard : Component
{
    /// <summary>How large a thing may be on its card, in units.</summary>
    private const float Room = 1.45f;

    public SpriteRenderer thing = null!;

    private string item = "";

    public void Show(string item, string prefix)
    {
        this.item = Object.Name = item;
        var picture = Content.Picture($"picnic/{prefix}{item}");
        thing.Picture = picture;
        thing.Object.LocalScale = new Vector2(Room * Screen.PixelsPerUnit / Math.Max(picture.Width, picture.Height));
    }

    protected override void OnPress(Touch touch) => Object.Hop(0.08f);

    /// <summary>"Take one!": who carries it off means it as well.</summary>
    protected override void OnRelease(Touch touch)
    {
        if (touch.Phase == TouchPhase.Ended)
        {
            Find.First<PicnicCustomizer>()?.SelectItem(item);
        }
    }
}
