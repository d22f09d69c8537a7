namespace Velundra.Kit;

/// <summary>A cover over the whole screen with a round hole.</summary>
[InBundles]
public sealed class Iris : Graphic
{
    /// <summary>The hole reaches the window's farthest corner, wherever its middle lies: every moment of a movement is seen.</summary>
    internal const float Open = 3.5f;

    /// <summary>The size of the hole, from 0, where it is closed, to 3.5.</summary>
    public float MaskScale { get; set => Change(ref field, value); } = Open;

    /// <summary>The middle of the hole in shares of the cover, from its lower left.</summary>
    public Vector2 MaskCenter { get; set => Change(ref field, value); } = new(0.5f);

    public override Color Color { get; set => Change(ref field, value); } = SKColor.Parse("#3B2A5E");

    /// <summary>A soft ring that makes the hole look deep.</summary>
    public Color Rim { get; set => Change(ref field, value); } = SKColor.Parse("#9069E3");

    public float RimWidth { get; set => Change(ref field, value); } = 26;

    protected override SKRect? Bounds => Around(Element.Rect);

    protected override bool CoversAll => true;

    private float Radius => Math.Max(0, MaskScale) / Open * (Farthest.Length() + RimWidth);

    private Vector2 Farthest
    {
        get
        {
            var (camera, rect) = (Camera.Main, Element.Rect);
            var outside = camera.Outside;
            var unit = rect.Height / (2 * camera.HalfHeight);
            return new Vector2(
                Math.Max(MaskCenter.X, 1 - MaskCenter.X) * rect.Width + outside.Aside * unit,
                Math.Max(MaskCenter.Y * rect.Height + outside.Below * unit, (1 - MaskCenter.Y) * rect.Height + outside.Above * unit));
        }
    }

    protected override int? Look => Changes;

    public override void Draw(Painter painter)
    {
        var rect = Element.Rect;
        var middle = new SKPoint(rect.Left + rect.Width * MaskCenter.X, rect.Top + rect.Height * MaskCenter.Y);
        var radius = Radius;
        var canvas = painter.Canvas;
        using var hole = new SKPathBuilder();
        hole.AddCircle(middle.X, middle.Y, radius);
        using var path = hole.Detach();
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Difference, antialias: true);
        canvas.DrawRect(Bounds!.Value, painter.Filled(Color));
        // The ring closes with the hole.
        canvas.DrawCircle(middle, radius + Math.Min(RimWidth, radius * 0.3f), painter.Filled(Rim));
        canvas.Restore();
    }
}
