namespace Velundra.Spare;

/// <summary>
/// A sideways row without an end. Copies of its cards stand before and behind it; where they begin to fill the window,
/// the row jumps by its own length, and nobody can tell. Viewport and content have their pivots at the left.
/// </summary>
public sealed class InfiniteHorizontalScroll : Component
{
    public ScrollView? scrollRect;
    public Element? viewportTransform;
    public Element? contentPanelTransform;
    public Row? HLG;
    public Element[] ItemList = [];

    private float length;

    protected override void OnStart()
    {
        if (!scrollRect.Exists() || !viewportTransform.Exists() || !contentPanelTransform.Exists() || !HLG.Exists() || ItemList is [])
        {
            return;
        }
        // The row never comes to an end that could hold it back.
        scrollRect.Overscroll = Overscroll.Free;
        var step = ItemList[0].Width + HLG.Spacing;
        var copies = (int)MathF.Ceiling(viewportTransform.Width / step);
        var row = contentPanelTransform.Object;
        for (var i = 0; i < copies; i++)
        {
            ItemList[i % ItemList.Length].Object.Copy(row);
        }
        for (var i = 0; i < copies; i++)
        {
            ItemList[^(1 + i % ItemList.Length)].Object.Copy(row).SiblingIndex = 0;
        }
        length = ItemList.Length * step;
        MoveTo(-copies * step);
    }

    protected override void OnFrame()
    {
        if (length <= 0 || !contentPanelTransform.Exists())
        {
            return;
        }
        var x = contentPanelTransform.LocalPosition.X;
        if (x > 0)
        {
            MoveTo(x - length);
        }
        else if (x < -length)
        {
            MoveTo(x + length);
        }
    }

    private void MoveTo(float x) => scrollRect!.Shift(new Vector2(x - contentPanelTransform!.LocalPosition.X, 0));
}
