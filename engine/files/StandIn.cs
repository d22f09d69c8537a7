namespace Velundra.Engine;

/// <summary>What a child sees where a picture is missing: a soft round pebble that disturbs no scene.</summary>
internal static class StandIn
{
    private const int Size = 256;

    public static SKImage Image { get; } = Draw();

    private static SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(Size * 0.36f, Size * 0.3f), Size * 0.75f, [new SKColor(0xFF, 0xF4, 0xE2), new SKColor(0xE3, 0xC9, 0xA8)], null, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        surface.Canvas.Clear();
        surface.Canvas.DrawRoundRect(Size * 0.1f, Size * 0.1f, Size * 0.8f, Size * 0.8f, Size * 0.32f, Size * 0.32f, paint);
        return surface.Snapshot();
    }
}
