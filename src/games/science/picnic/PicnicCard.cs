namespace Velundra.Games.Science.Picnic;

/// <summary>A thing that could come along; whoever takes it puts it on the meadow.</summary>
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

    public void Take() => Find.First<PicnicCustomizer>()?.SelectItem(item);
}
