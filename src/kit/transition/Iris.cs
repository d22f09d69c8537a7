namespace Velundra.Kit;

/// <summary>A cover over the whole screen with a round hole.</summary>
public sealed class Iris : Graphic
{
    // At a scale of 3.5 the hole is wider than the screen, wherever its middle lies.
    private const float RadiusPerHeight = 0.6f;

    /// <summary>The size of the hole; 0 closes it.</summary>
    public float MaskScale { get; set; } = 3.5f;

    /// <summary>The middle of the hole in shares of the cover, from its lower left.</summary>
    public Vector2 MaskCenter { get; set; } = new(0.5f);

    public override Color Color { get; set; } = SKColor.Parse("#3B2A5E");

    /// <summary>A soft ring that makes the hole look deep.</summary>
    public Color Rim { get; set; } = SKColor.Parse("#9069E3");

    public float RimWidth { get; set; } = 26;

    protected override int? Look => HashCode.Combine(Element.Rect, MaskScale, MaskCenter, Color, Rim, RimWidth);

    public override void Draw(Painter painter)
    {
        var rect = Element.Rect;
        var middle = new SKPoint(rect.Left + rect.Width * MaskCenter.X, rect.Top + rect.Height * MaskCenter.Y);
        var radius = Math.Max(0, MaskScale) * RadiusPerHeight * rect.Height;
        var canvas = painter.Canvas;
        using var hole = new SKPathBuilder();
        hole.AddCircle(middle.X, middle.Y, radius);
        using var path = hole.Detach();
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Difference, antialias: true);
        canvas.DrawRect(rect, painter.Filled(Color));
        // The ring closes with the hole.
        canvas.DrawCircle(middle, radius + Math.Min(RimWidth, radius * 0.3f), painter.Filled(Rim));
        canvas.Restore();
    }
}
