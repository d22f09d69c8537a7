namespace Velundra.Engine;

/// <summary>The soft violet shadow at the foot of whatever stands; it shrinks and pales as the figure leaves the ground.</summary>
internal static class Shadow
{
    private static readonly SKImage Soft = Make();

    /// <param name="foot">Half its width, in units.</param>
    /// <param name="rise">How high the figure is, in units of its drawing.</param>
    public static void Draw(Painter painter, Puppet puppet, float foot, float rise)
    {
        var near = 1 - Math.Clamp(rise / 1000, -0.1f, 0.7f);
        var (width, depth) = (foot * near, foot * 0.185f * near);
        var low = foot * 0.03f;
        var place = new SKRect(width * -0.94f, -depth + low, width * 1.06f, depth + low);
        painter.SetTint(new Color(1, 1, 1, puppet.Alpha * 0.3f * near));
        painter.Canvas.DrawImage(Soft, place, painter.Sampling(Soft, place), painter.Paint);
        painter.ClearTint();
    }

    private static SKImage Make()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        var color = SKColor.Parse("#3B2A5E");
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(32, 32), 32, [color, color.WithAlpha(200), color.WithAlpha(60), color.WithAlpha(0)], [0, 0.45f, 0.75f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
