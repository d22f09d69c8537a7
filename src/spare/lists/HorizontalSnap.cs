using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>Brings the nearest card of a sideways row to the window's middle; for rows that don't glide on by themselves.</summary>
public sealed class HorizontalSnap : Component
{
    public ScrollView? scrollRect;
    public Element? content;
    public float snapSpeed = 10;

    private SceneObject[] items = [];

    protected override void OnStart() => items = content.Exists() ? [.. content.Object.Children] : [];

    protected override void OnFrame()
    {
        // What the finger holds stays under it.
        if (items is [] || !scrollRect.Exists() || !content.Exists() || scrollRect.Inertia || scrollRect.IsDragged)
        {
            return;
        }
        var place = content.LocalPosition;
        var nearest = float.MaxValue;
        foreach (var item in items)
        {
            if (item.Exists() && Math.Abs(item.LocalPosition.X + place.X) < Math.Abs(nearest + place.X))
            {
                nearest = item.LocalPosition.X;
            }
        }
        if (nearest < float.MaxValue && place.X != -nearest)
        {
            content.LocalPosition = place with { X = Gliding.Towards(place.X, -nearest, snapSpeed) };
        }
    }
}
