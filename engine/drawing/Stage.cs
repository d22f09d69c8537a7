using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Draws anew only where something has changed: on simple machines every pixel counts. What stands still behind
/// everything else is kept, so that little things can move in front of a rich background.
/// </summary>
internal sealed class Stage
{
    // Pictures after which something counts as standing still; what is new and does not move at once does so sooner.
    private const int Rest = 12;
    private const int FirstRest = 2;

    /// <summary>Seconds in which a scene that has gone fades from sight.</summary>
    private const float Farewell = 0.35f;

    private readonly Stale stale = new();
    private readonly List<Renderer> touched = [];
    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Src };
    private (SKSizeI Window, SKRectI Area, Color Ground, Picture? Surround, bool OnCard) setting;
    private SKSurface? backdrop;
    private (SKImage Picture, float Since)? gone;

    // The present picture, where the window does not keep it or shows more than that.
    private SKSurface? picture;
    private bool isDrawn;

    // How many renderers, from the back, the backdrop shows.
    private int covered;
    private int drawn;

    /// <summary>The next picture is drawn whole. What is kept goes, before the window that it belongs to.</summary>
    public void Drop()
    {
        picture?.Dispose();
        backdrop?.Dispose();
        (picture, backdrop, covered, isDrawn) = (null, null, 0, false);
        DropGone();
    }

    /// <summary>Another scene is there: what was seen last fades over it, so that nothing ever changes at a blow.</summary>
    public void ChangeScene(SKCanvas canvas, bool holdsPicture)
    {
        if (picture is not null && !holdsPicture)
        {
            picture.Canvas.ResetMatrix();
            DrawGone(picture.Canvas);
        }
        var last = isDrawn ? (holdsPicture ? canvas.Surface : picture)?.Snapshot() : null;
        Drop();
        gone = last is null ? null : (last, Clock.UnscaledNow);
    }

    /// <summary>It has left the scene.</summary>
    public void Forget(Renderer renderer)
    {
        stale.Add(renderer.Trace.Area);
        (renderer.Trace, renderer.Rank) = (default, 0);
    }

    /// <param name="area">The part of the window that shows the scene.</param>
    public void Draw(SKCanvas canvas, Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> renderers, SKSizeI window, SKRectI area, Color ground, bool holdsPicture)
    {
        var calm = Compare(renderers, view, area);
        if (Prepare(canvas, window, area, ground, holdsPicture) && area.Size != window && Surround.Shown is null)
        {
            using var sheet = Surface(canvas, window);
            sheet.Canvas.DrawColor(ground);
            painter.Draw(sheet.Canvas, view, renderers[..Beyond.CountFar(renderers)], area);
            Beyond.Draw(picture?.Canvas ?? canvas, sheet, area);
        }
        PaintBackdrop(canvas, painter, view, renderers[..calm]);
        foreach (var part in stale.Areas)
        {
            DrawPart(picture?.Canvas ?? canvas, painter, view, renderers[covered..], part);
        }
        stale.Clear();
        canvas.ResetMatrix();
        if (picture is not null)
        {
            picture.Draw(canvas, 0, 0, paint);
            DrawGone(canvas);
            if (holdsPicture && gone is null)
            {
                picture.Dispose();
                picture = null;
            }
        }
    }

    private void DrawGone(SKCanvas canvas)
    {
        if (gone is not { } last)
        {
            return;
        }
        var left = 1 - (Clock.UnscaledNow - last.Since) / Farewell;
        if (left is <= 0 or > 1)
        {
            DropGone();
            return;
        }
        using var veil = new SKPaint { ColorF = new SKColorF(1, 1, 1, left * left * (3 - 2 * left)) };
        canvas.DrawImage(last.Picture, 0, 0, SKSamplingOptions.Default, veil);
    }

    private void DropGone()
    {
        gone?.Picture.Dispose();
        gone = null;
    }

    /// <summary>What comes to rest is painted over what already was; only when something there has moved it begins anew.</summary>
    private void PaintBackdrop(SKCanvas canvas, Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> calm)
    {
        covered = covered > calm.Length ? 0 : covered;
        if (covered < calm.Length)
        {
            backdrop ??= Surface(canvas, setting.Window);
            DrawPart(backdrop.Canvas, painter, view, calm[covered..], setting.Area);
            covered = calm.Length;
        }
    }

    private void DrawPart(SKCanvas canvas, Painter painter, Matrix3x2 view, ReadOnlySpan<Renderer> renderers, SKRectI part)
    {
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        if (covered == 0)
        {
            canvas.DrawColor(setting.Ground);
        }
        else if (canvas != backdrop!.Canvas)
        {
            backdrop.Draw(canvas, 0, 0, paint);
        }
        touched.Clear();
        foreach (var renderer in renderers)
        {
            if (renderer.Trace.Area.IntersectsWith(part))
            {
                touched.Add(renderer);
            }
        }
        painter.Draw(canvas, view, CollectionsMarshal.AsSpan(touched), part);
        canvas.Restore();
    }

    /// <summary>Whether everything is drawn anew.</summary>
    private bool Prepare(SKCanvas canvas, SKSizeI window, SKRectI area, Color ground, bool holdsPicture)
    {
        var wanted = (window, area, ground, Surround.Shown, canvas.Context is not null);
        if (isDrawn && setting == wanted)
        {
            return false;
        }
        if (isDrawn)
        {
            Drop();
        }
        (setting, isDrawn) = (wanted, true);
        picture = holdsPicture && gone is null ? null : Surface(canvas, window);
        Surround.Draw(picture?.Canvas ?? canvas, window, area);
        stale.Clear();
        stale.Add(area);
        return true;
    }

    private static SKSurface Surface(SKCanvas canvas, SKSizeI window)
    {
        var format = new SKImageInfo(window.Width, window.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        return canvas.Context is { } context ? SKSurface.Create(context, budgeted: true, format) : SKSurface.Create(format);
    }

    /// <summary>Finds what has changed. Returns how many renderers, from the back, have been at rest for some time.</summary>
    private int Compare(ReadOnlySpan<Renderer> renderers, Matrix3x2 view, SKRect area)
    {
        drawn++;
        var (calm, highest, clip, alpha) = (0, 0, area, 1f);
        TreePlace above = default;
        for (var i = 0; i < renderers.Length; i++)
        {
            var renderer = renderers[i];
            var place = renderer.Place;
            if (place.Clipping != above.Clipping)
            {
                clip = place.Clipping?.Area(view) ?? area;
                clip = clip.IntersectsWith(area) ? SKRect.Intersect(clip, area) : SKRect.Empty;
            }
            if (place.Fading != above.Fading)
            {
                alpha = place.Fading?.TotalAlpha ?? 1;
            }
            above = place;
            var (before, rank) = (renderer.Trace, renderer.Rank);
            var now = Trace.Of(renderer, view, clip, alpha);
            // What has come to lie behind something that it was in front of is drawn anew as well.
            var isSame = now == before && (now.Look is not null || now.Area.IsEmpty) && (rank == 0 || rank > highest);
            if (!isSame)
            {
                renderer.Spoil(stale, before, now);
                renderer.ChangedAt = rank == 0 ? drawn - Rest + FirstRest : drawn;
            }
            highest = Math.Max(highest, rank);
            calm += calm == i && rank == i + 1 && drawn - renderer.ChangedAt >= Rest ? 1 : 0;
            (renderer.Trace, renderer.Rank) = (now, i + 1);
        }
        return calm;
    }
}
