namespace Velundra.Kit;

/// <summary>A colour or a tool beside a board: who taps it paints with it from now on. The one in use stands out.</summary>
[InBundles]
public sealed class PaintPot : Component
{
    private static readonly Vector2 Chosen = new(1.2f);

    public FingerPaint paint = null!;

    public Color color = new(1, 1, 1, 0);

    /// <summary>Brush, bucket or sponge; a pot with a colour leaves the tool as it is.</summary>
    public PaintTool tool;

    private bool IsInUse => color.Alpha > 0
        ? color == paint.Color && !paint.Erases
        : tool == (paint.Erases ? PaintTool.Sponge : paint.Fills ? PaintTool.Bucket : PaintTool.Brush);

    protected override void OnClick(Touch touch)
    {
        if (color.Alpha > 0)
        {
            (paint.Color, paint.Erases) = (color, false);
            return;
        }
        (paint.Fills, paint.Erases) = (tool == PaintTool.Bucket, tool == PaintTool.Sponge);
    }

    protected override void OnFrame() =>
        Object.LocalScale = Vector2.Lerp(Object.LocalScale, IsInUse ? Chosen : Vector2.One, Math.Min(1, Clock.Delta * 14));
}

public enum PaintTool
{
    Brush,
    Bucket,
    Sponge,
}
