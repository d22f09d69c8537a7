namespace Velundra.Games.Art.Drawing;

/// <summary>A sticker in its strip.</summary>
public sealed class LabelButton : Component
{
    public BrushController brushController = null!;
    public Picture labelSprite = null!;

    public void SelectLabel() => brushController.SetSelectedLabel(labelSprite);
}
