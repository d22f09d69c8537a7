namespace Velundra.Games.Cooking.Jelly;

/// <summary>Rings that run outwards where something falls into the jelly, one after the other.</summary>
public sealed class Ripples : Renderer
{
    /// <summary>How wide they grow.</summary>
    public float radius = 1;

    public int count = 2;

    /// <summary>From one ring to the next.</summary>
    public float interval = 0.2f;

    /// <summary>That one ring lasts.</summary>
    public float seconds = 0.9f;

    private float time;

    public override void Draw(Painter painter)
    {
        for (var i = 0; i < count; i++)
        {
            var age = (time - i * interval) / seconds;
            if (age is <= 0 or >= 1)
            {
                continue;
            }
            var paint = painter.Filled(new Color(1, 1, 1, 0.7f * (1 - age)));
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = 0.07f * (1.2f - age);
            painter.Canvas.DrawCircle(0, 0, radius * (0.15f + 0.85f * Ease.OutQuad.At(age)), paint);
            paint.Style = SKPaintStyle.Fill;
        }
    }

    protected override void OnEnable() => time = 0;

    protected override void OnFrame() => time += Clock.Delta;
}
