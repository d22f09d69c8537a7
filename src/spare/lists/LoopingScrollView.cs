namespace Velundra.Spare;

/// <summary>Things a panel's width apart that never end: what has left on one side comes in on the other.</summary>
public sealed class LoopingScrollView : Component
{
    public Element? contentPanel;
    public List<Element> items = [];

    protected override void OnFrame()
    {
        if (!contentPanel.Exists())
        {
            return;
        }
        var (width, count) = (contentPanel.Width, items.Count);
        foreach (var item in items)
        {
            var x = item.AnchoredPosition.X;
            var way = x < -width ? width * count : x > width * (count - 1) ? -width * count : 0;
            if (way != 0)
            {
                item.AnchoredPosition += new Vector2(way, 0);
            }
        }
    }
}
