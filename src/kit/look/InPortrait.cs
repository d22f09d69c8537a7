namespace Velundra.Kit;

/// <summary>Where something stands instead, and how large, when the view is upright.</summary>
[InBundles]
public sealed class InPortrait : Component
{
    public Vector2 place;
    public float size = 1;

    /// <summary>Its width and height instead, if it is an element.</summary>
    public Vector2 area;

    protected override void OnCreate()
    {
        if (Screen.Height <= Screen.Width)
        {
            return;
        }
        Object.LocalScale *= size;
        if (Get<Element>() is { } element)
        {
            element.AnchoredPosition = place;
            if (area != Vector2.Zero)
            {
                element.Size = area;
            }
        }
        else
        {
            LocalPosition = place;
        }
    }
}
