namespace Velundra.Engine;

/// <summary>
/// Where the processor draws, a camera that roams costs every pixel anew in every frame, and scaling a picture is most of
/// that. So its pictures are kept in the size and colour in which the window shows them, made on worker threads.
/// </summary>
internal static class FittedPictures
{
    // A picture reaches into the pixels at its edges.
    private const float Rounding = 0.01f;

    private static readonly Dictionary<Key, Task<SKImage>> Known = [];
    private static readonly SKSamplingOptions Fine = new(SKCubicResampler.Mitchell);
    private static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static float lastScale;
    private static float madeFor;

    /// <summary>Whether they are drawn now: the camera roams and does not zoom.</summary>
    public static bool AreUsed { get; private set; }

    /// <summary>Called before each picture of the window.</summary>
    public static void Follow(bool isOnCard, Matrix3x2 view, List<Renderer> renderers)
    {
        var scale = view.M11;
        AreUsed = Camera.Main.Roams && Pictures.AreShown && !isOnCard && scale == lastScale;
        lastScale = scale;
        if (AreUsed && madeFor != scale)
        {
            Drop();
            madeFor = scale;
            foreach (var renderer in renderers)
            {
                if (renderer is SpriteRenderer { Visible: true, Picture: { } picture } sprite)
                {
                    var shown = Painter.ToSkia(Painter.PlaceOf(sprite, view)).MapRect(SpriteRenderer.Area(picture, sprite.Pivot));
                    _ = Of(picture, shown, sprite.Tint);
                }
            }
            // The pictures in their own size are hardly needed any more.
            Task.WhenAll(Known.Values).ContinueWith(_ => SKGraphics.PurgeResourceCache(), TaskScheduler.Default);
        }
    }

    /// <summary>Another scene: none of them is seen again soon.</summary>
    public static void Drop()
    {
        foreach (var made in Known.Values)
        {
            if (made.IsCompletedSuccessfully)
            {
                made.Result.Dispose();
            }
        }
        Known.Clear();
        madeFor = 0;
    }

    /// <param name="picture">Whose copy it is.</param>
    /// <param name="shown">Where it shows in the window.</param>
    /// <param name="tint">Its alpha counts when it is drawn.</param>
    /// <param name="isSteady">It keeps this size, so that a copy is worth making.</param>
    /// <returns>Null until it is made.</returns>
    public static SKImage? Of(Picture picture, SKRect shown, Color tint, bool isSteady = true)
    {
        var size = new SKSizeI((int)MathF.Ceiling(shown.Width - Rounding), (int)MathF.Ceiling(shown.Height - Rounding));
        if (size.Width < 1 || size.Height < 1)
        {
            return null;
        }
        var key = new Key(picture, size, (SKColor)tint.WithAlpha(1));
        if (!Known.TryGetValue(key, out var made))
        {
            if (!isSteady)
            {
                return null;
            }
            Known[key] = made = Task.Run(() => Make(key));
        }
        return made.IsCompletedSuccessfully ? made.Result : null;
    }

    private static SKImage Make(in Key key)
    {
        var image = key.Picture.Image;
        var info = new SKImageInfo(key.Size.Width, key.Size.Height, Sheet.Format, image.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
        using var tint = key.Tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(key.Tint, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = tint };
        var sampling = key.Size.Width * 2 < image.Width ? Shrunk : Fine;
        surface.Canvas.DrawImage(image, SKRect.Create(key.Size.Width, key.Size.Height), sampling, paint);
        return surface.Snapshot();
    }

    private readonly record struct Key(Picture Picture, SKSizeI Size, SKColor Tint);
}
