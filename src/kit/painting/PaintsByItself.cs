namespace Velundra.Kit;

/// <summary>Shows how a board is painted on, on a clear surface in front of it, until somebody does it.</summary>
[InBundles]
public sealed class PaintsByItself : Component
{
    private static readonly Color[] Colors = [new(0.94f, 0.27f, 0.29f), new(1, 0.73f, 0.17f), new(0.38f, 0.73f, 0.29f), new(0.27f, 0.47f, 0.93f), new(0.56f, 0.41f, 0.89f)];

    public float size = 44;

    private PaintSurface surface = null!;
    private float time;
    private Vector2 last;

    protected override void OnStart()
    {
        surface = Need<PaintSurface>();
        last = At(0);
    }

    protected override void OnFrame()
    {
        if (Touches.First is { } touch && surface.Has(surface.ToPixels(touch.World)))
        {
            Object.Destroy();
            return;
        }
        time += Clock.Delta;
        var now = At(time);
        surface.Stroke(last, now, new PaintBrush(size, Colors[(int)(time / 2.4f) % Colors.Length]));
        last = now;
    }

    private Vector2 At(float seconds) =>
        surface.Size * (new Vector2(0.5f) + new Vector2(0.42f * MathF.Sin(seconds * 1.1f), 0.38f * MathF.Sin(seconds * 1.73f)));
}
