namespace Velundra.Engine;

/// <summary>Keeps its element inside the part of the screen that no camera hole or system bar covers.</summary>
[InBundles]
public sealed class SafeArea : Component
{
    /// <summary>In shares of the view, origin at the lower left. A desktop window shows all of it.</summary>
    public static SKRect Shares { get; set; } = new(0, 0, 1, 1);

    protected internal override void OnCreate()
    {
        var element = Need<Element>();
        element.AnchorMin = new Vector2(Shares.Left, Shares.Top);
        element.AnchorMax = new Vector2(Shares.Right, Shares.Bottom);
        element.OffsetMin = element.OffsetMax = Vector2.Zero;
    }
}
