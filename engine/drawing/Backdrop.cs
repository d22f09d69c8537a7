namespace Velundra.Engine;

/// <summary>
/// What stands still behind everything else is drawn once and then shown as one picture: on simple machines a rich
/// background would cost more than all that moves.
/// </summary>
internal sealed class Backdrop
{
    // Frames that the background must have been at rest.
    private const int Rest = 12;

    private readonly List<Look> looks = [];
    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Src };
    private (Matrix3x2 View, SKRect Window, Color Ground) place;
    private SKSurface? surface;
    private int still;
    private int covered;
    private int rested;

    /// <summary>Shows what it has; returns how many of the renderers are thereby drawn.</summary>
    public int Draw(SKCanvas canvas, Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> renderers, SKRect window, Color ground)
    {
        if (place != (view, window, ground))
        {
            place = (view, window, ground);
            looks.Clear();
        }
        var calm = Compare(renderers);
        rested = calm == still ? rested + 1 : 0;
        still = calm;
        if (still < covered)
        {
            covered = 0;
        }
        if (rested == Rest && still > covered)
        {
            Take(canvas, painter, renderers[..still]);
        }
        if (covered > 0)
        {
            canvas.Save();
            canvas.ResetMatrix();
            surface!.Draw(canvas, 0, 0, paint);
            canvas.Restore();
        }
        return covered;
    }

    /// <summary>Gives its picture back, before the window that it belongs to goes.</summary>
    public void Drop()
    {
        surface?.Dispose();
        surface = null;
        covered = 0;
        looks.Clear();
    }

    private void Take(SKCanvas canvas, Painter painter, ReadOnlySpan<Renderer> renderers)
    {
        var (view, window, ground) = place;
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != new SKSizeI((int)window.Width, (int)window.Height))
        {
            surface?.Dispose();
            var format = new SKImageInfo((int)window.Width, (int)window.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            surface = canvas.Context is { } context
                ? SKSurface.Create(context, budgeted: true, format)
                : SKSurface.Create(format);
        }
        if (surface is not null)
        {
            surface.Canvas.Clear(ground);
            painter.Draw(surface.Canvas, view, renderers, window);
            covered = renderers.Length;
        }
    }

    /// <summary>How many renderers, from the back, are sprites that look just as in the last frame.</summary>
    private int Compare(ReadOnlySpan<Renderer> renderers)
    {
        var same = 0;
        var isSame = true;
        for (var i = 0; i < renderers.Length; i++)
        {
            if (renderers[i] is not SpriteRenderer { Masking: Masking.None, Place.Clipping: null } sprite)
            {
                looks.RemoveRange(Math.Min(i, looks.Count), Math.Max(0, looks.Count - i));
                break;
            }
            var look = new Look(sprite);
            isSame &= i < looks.Count && looks[i] == look;
            same += isSame ? 1 : 0;
            if (i < looks.Count)
            {
                looks[i] = look;
            }
            else
            {
                looks.Add(look);
            }
        }
        return same;
    }

    private readonly record struct Look(
        SpriteRenderer Sprite, SKImage? Image, Matrix3x2 World, Color Tint, float Alpha, Vector2 Pivot, bool FlipX, bool FlipY)
    {
        // Asking for the picture also says that it is still in use.
        public Look(SpriteRenderer sprite)
            : this(
                sprite,
                sprite.Visible ? sprite.Picture?.Image : null,
                sprite.Object.World,
                sprite.Tint,
                sprite.Place.Fading?.TotalAlpha ?? 1,
                sprite.Pivot,
                sprite.FlipX,
                sprite.FlipY)
        {
        }
    }
}
