namespace Velundra.Spare;

/// <summary>Makes an element as high as its text has lines, so that a list around it knows how far it goes.</summary>
public sealed class TextScroll : Component
{
    public Element? textRect;
    public Label? txt;
    public float lineHeight = 10;

    private Vector2 initialSizeDelta;

    protected override void OnStart() => initialSizeDelta = textRect.Exists() ? textRect.SizeDelta : default;

    protected override void OnFrame()
    {
        if (textRect.Exists() && txt.Exists())
        {
            textRect.SizeDelta = new Vector2(initialSizeDelta.X, lineHeight * txt.LineCount);
        }
    }
}
