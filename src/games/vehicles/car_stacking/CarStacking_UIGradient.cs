namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The sky: one colour flows into another from the bottom to the top of its element.</summary>
public sealed class CarStacking_UIGradient : Graphic
{
    private SKShader? shader;
    private (Color Top, Color Bottom, SKRect Rect) shaded;

    public Color TopColor { get; set; } = new(1, 1, 1);

    public Color BottomColor { get; set; } = new(0, 0, 0);

    public void UpdateColors(Color top, Color bottom) => (TopColor, BottomColor) = (top, bottom);

    public override void Draw(Painter painter)
    {
        var wanted = (Times(TopColor), Times(BottomColor), Element.Rect);
        if (shader is null || wanted != shaded)
        {
            shaded = wanted;
            shader?.Dispose();
            // Its rectangle's "Top" is the lower edge, for y goes up.
            shader = SKShader.CreateLinearGradient(
                new SKPoint(0, shaded.Rect.Bottom),
                new SKPoint(0, shaded.Rect.Top),
                [shaded.Top, shaded.Bottom],
                SKColorSpace.CreateSrgb(),
                null,
                SKShaderTileMode.Clamp);
        }
        var paint = painter.Filled(new Color(1, 1, 1));
        paint.Shader = shader;
        painter.Canvas.DrawRect(shaded.Rect, paint);
        paint.Shader = null;
    }

    protected override void OnDestroy() => shader?.Dispose();

    private Color Times(Color color) =>
        new(color.Red * Color.Red, color.Green * Color.Green, color.Blue * Color.Blue, color.Alpha * Color.Alpha);
}
