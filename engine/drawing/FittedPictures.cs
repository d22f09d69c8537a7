namespace Velundra.Engine;

/// <summary>
/// Where the processor draws, a camera that roams costs every pixel anew in every frame, and scaling a picture is most of
/// that. So such a scene keeps copies of its pictures in the size and colour in which the window shows them. They are made
/// on worker threads, while the scene before is still seen.
/// </summary>
internal sealed class FittedPictures : IDisposable
{
    // A picture reaches into the pixels at its edges.
    private const float Rounding = 0.01f;

    /// <summary>From so much farther away the copies would flicker, and from so much nearer they would look blurred.</summary>
    private const float Farthest = 0.55f, Nearest = 1.05f;
    private const float Same = 0.001f;

    /// <summary>Pixels of a copy: a speck that is blown up to a whole sky would take all memory.</summary>
    private const float Most = 12e6f;

    private const int SteadyFrames = 12, LongFrames = 300;

    /// <summary>There can be hundreds: somebody has to be left for what is drawn at once.</summary>
    private static readonly TaskFactory Workers =
        new(new ConcurrentExclusiveSchedulerPair(Aside.Tasks.Scheduler!, Math.Max(1, Environment.ProcessorCount - 2)).ConcurrentScheduler);

    private readonly Dictionary<Key, Task<FittedCopy?>> copies = [];
    private readonly CancellationTokenSource over = new();

    /// <summary>Nobody wants them any more, though some are still being made.</summary>
    private readonly List<(Picture Picture, Task<FittedCopy?> Copy)> leaving = [];

    /// <summary>White copies that are shown as they are, or in a light that still changes. All others only serve to make coloured ones.</summary>
    private readonly HashSet<Key> plain = [];

    /// <summary>Window pixels in a unit of the world for which the copies are made.</summary>
    private readonly float fineness;
    private readonly StillShapes shapes;
    private FittedPictures? next;
    private (float Fineness, int Frames) steady;
    private long tidied = Clock.Frame;
    private bool hasWhites;

    public FittedPictures(float fineness) => (this.fineness, shapes) = (fineness, new StillShapes(fineness));

    /// <summary>Those of the scene that is drawn, if it has any.</summary>
    public static FittedPictures? Shown { get; private set; }

    private static FittedPictures Of(List<Renderer> renderers, float fineness)
    {
        var fitted = new FittedPictures(fineness);
        foreach (var renderer in renderers)
        {
            if (renderer is SpriteRenderer { Visible: true } sprite)
            {
                fitted.Prepare(sprite);
            }
        }
        return fitted;
    }

    public bool AreReady => copies.Values.All(copy => copy.IsCompleted);

    public int Count => copies.Count;

    /// <summary>Of which there are copies.</summary>
    public HashSet<Picture> Originals => [.. copies.Keys.Select(key => key.Picture)];

    /// <summary>It will be shown; its scene needn't be open yet.</summary>
    public void Prepare(SpriteRenderer sprite) => Find(sprite, mayMake: true, isSeen: false, out _);

    /// <summary>Called before each picture of the window.</summary>
    public static void Follow(bool isOnCard, Matrix3x2 view, List<Renderer> renderers)
    {
        Shown = null;
        if (!Camera.Main.Roams || !Pictures.AreShown || isOnCard)
        {
            return;
        }
        var scene = Scenes.Active;
        scene.Fitted ??= Of(renderers, view.M11);
        scene.Fitted = scene.Fitted.FollowZoom(view.M11, renderers);
        if (Clock.Frame - scene.Fitted.tidied >= LongFrames)
        {
            scene.Fitted.Tidy(renderers);
        }
        else if (scene.Fitted is { hasWhites: true, AreReady: true })
        {
            scene.Fitted.DropWhites();
        }
        Shown = scene.Fitted;
    }

    public void Dispose()
    {
        next?.Dispose();
        shapes.Dispose();
        // Hundreds may not have begun.
        over.Cancel();
        // Those still being made are made from one another.
        Task<FittedCopy?>[] all = [.. copies.Values];
        Task.WhenAll(all.Concat(leaving.Select(static one => one.Copy))).ContinueWith(
            _ =>
            {
                Array.ForEach(all, copy => (copy.IsCompletedSuccessfully ? copy.Result : null)?.Dispose());
                SystemMemory.ReturnGaps();
            },
            TaskScheduler.Default);
        copies.Clear();
    }

    /// <summary>Null where there is none, or not yet.</summary>
    public FittedCopy? CopyInOwnSize(Picture picture) => ReadyCopy(new Key(picture, new SKSizeI(picture.Width, picture.Height), SKColors.White));

    /// <summary>Where anything shows of the picture from which this one was drawn last, from 0 to 1; null for all of it.</summary>
    public SKRect? InkOf(SpriteRenderer sprite) => sprite.Fitted.Picture == sprite.Picture ? ReadyCopy(sprite.Fitted)?.Ink : null;

    /// <summary>Draws something made of triangles from its tiles.</summary>
    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool DrawShape(Painter painter, Renderer renderer) => shapes.Draw(painter, renderer);

    /// <summary>Draws a picture from its copy.</summary>
    /// <param name="isExact">It was laid on whole pixels.</param>
    /// <returns>False where it has to be drawn in the usual way.</returns>
    public bool Draw(Painter painter, SpriteRenderer sprite, out bool isExact)
    {
        isExact = false;
        var matrix = painter.Canvas.TotalMatrix;
        if (matrix.SkewX != 0 || matrix.SkewY != 0 || matrix.ScaleX == 0 || matrix.ScaleY == 0
            || Find(sprite, mayMake: sprite.KeepsSize(), isSeen: true, out var tint) is not { } copy)
        {
            return false;
        }
        var area = SpriteRenderer.Area(sprite.Picture!, sprite.Pivot);
        // Its middle may lie beside its place, around which it is turned over.
        area = sprite.FlipX ? new SKRect(-area.Right, area.Top, -area.Left, area.Bottom) : area;
        var shown = matrix.MapRect(sprite.FlipY ? new SKRect(area.Left, -area.Bottom, area.Right, -area.Top) : area);
        var (isMirrored, isOnItsHead) = (sprite.FlipX != matrix.ScaleX < 0, sprite.FlipY != matrix.ScaleY > 0);
        var (canvas, paint) = (painter.Canvas, painter.Paint);
        canvas.Save();
        canvas.ResetMatrix();
        painter.SetTint(((Color)tint).WithAlpha(sprite.Tint.Alpha));
        paint.IsAntialias = false;
        var size = sprite.Fitted.Size;
        isExact = MathF.Ceiling(shown.Width - Rounding) == size.Width && MathF.Ceiling(shown.Height - Rounding) == size.Height;
        if (isExact)
        {
            shown = SKRect.Create(MathF.Round(shown.Left), MathF.Round(shown.Top), size.Width, size.Height);
        }
        if (isMirrored || isOnItsHead)
        {
            canvas.Scale(isMirrored ? -1 : 1, isOnItsHead ? -1 : 1, shown.MidX, shown.MidY);
        }
        if (isExact)
        {
            copy.Draw(canvas, shown, paint);
        }
        else
        {
            copy.DrawZoomed(painter, sprite.Print, shown);
        }
        paint.IsAntialias = true;
        painter.ClearTint();
        canvas.Restore();
        return true;
    }

    /// <summary>While the camera zooms, the copies are drawn larger or smaller; where it stays, there are soon others.</summary>
    private FittedPictures FollowZoom(float now, List<Renderer> renderers)
    {
        steady = steady.Fineness == now ? (now, steady.Frames + 1) : (now, 0);
        var zoom = now / fineness;
        if (Math.Abs(zoom - 1) < Same)
        {
            next?.Dispose();
            next = null;
            return this;
        }
        if (steady.Frames == (zoom is > Farthest and < Nearest ? LongFrames : SteadyFrames))
        {
            next?.Dispose();
            next = Of(renderers, now);
        }
        if (next is not { AreReady: true })
        {
            return this;
        }
        var found = next;
        next = null;
        Dispose();
        return found;
    }

    /// <param name="sprite">Whose picture it is.</param>
    /// <param name="mayMake">It keeps its size, so that a copy is worth making.</param>
    /// <param name="isSeen">It is being drawn.</param>
    /// <param name="tint">The colour that the copy still lacks.</param>
    private FittedCopy? Find(SpriteRenderer sprite, bool mayMake, bool isSeen, out SKColor tint)
    {
        tint = SKColors.White;
        if (sprite.Picture is not { } picture)
        {
            return null;
        }
        var (width, height) = SizeOf(sprite, picture);
        var world = sprite.Object.World;
        if (world.M12 != 0 || world.M21 != 0 || width <= Rounding || height <= Rounding || width * height > Most
            || (!(isSeen && sprite.HasMoved) && width * height > FittedCopy.Vast && !FittedCopy.IsLong(width, picture.Width) && !FittedCopy.IsLong(height, picture.Height)))
        {
            return null;
        }
        var key = KeyOf(sprite, picture);
        var white = key with { Tint = SKColors.White };
        if (sprite.Fitted.Tint != key.Tint && sprite.Fitted.Tint != SKColors.White)
        {
            Drop(sprite.Fitted);
        }
        if (!copies.ContainsKey(key))
        {
            if (mayMake && sprite.KeepsLight() && key != white)
            {
                Add(key);
            }
            else if (mayMake)
            {
                // A sunrise would leave a copy of everything for each of its colours.
                Add(white);
                plain.Add(white);
            }
            else
            {
                // While it swells or shrinks, the last copy will do, as long as it looks as sharp.
                key = sprite.Fitted with { Tint = key.Tint };
                white = key with { Tint = SKColors.White };
                if (width / key.Size.Width is not (> Farthest and < Nearest))
                {
                    return null;
                }
            }
        }
        if (key.Picture != picture)
        {
            return null;
        }
        sprite.Fitted = key;
        if (ReadyCopy(key) is { } copy)
        {
            if (key != white && !plain.Contains(white))
            {
                Drop(white);
            }
            return copy;
        }
        // The light has just changed.
        tint = key.Tint;
        return ReadyCopy(white);
    }

    private FittedCopy? ReadyCopy(Key key) => copies.TryGetValue(key, out var copy) && copy.IsCompletedSuccessfully ? copy.Result : null;

    private (float Width, float Height) SizeOf(SpriteRenderer sprite, Picture picture)
    {
        var (world, area) = (sprite.Object.World, SpriteRenderer.Area(picture, sprite.Pivot));
        return (area.Width * Math.Abs(world.M11) * fineness, area.Height * Math.Abs(world.M22) * fineness);
    }

    private Key KeyOf(SpriteRenderer sprite, Picture picture)
    {
        var (width, height) = SizeOf(sprite, picture);
        return new Key(picture, new SKSizeI((int)MathF.Ceiling(width - Rounding), (int)MathF.Ceiling(height - Rounding)), (SKColor)sprite.Tint.WithAlpha(1));
    }

    /// <summary>On an endless road everybody who comes by leaves copies behind.</summary>
    private void Tidy(List<Renderer> renderers)
    {
        tidied = Clock.Frame;
        HashSet<(Picture, SKSizeI)> needed = [];
        plain.Clear();
        foreach (var renderer in renderers)
        {
            // Who is turned is drawn without any.
            if (renderer is SpriteRenderer { Picture: { } picture, Object.World: { M12: 0, M21: 0, M11: > 0, M22: > 0 } } sprite)
            {
                needed.Add((picture, KeyOf(sprite, picture).Size));
                needed.Add((sprite.Fitted.Picture, sprite.Fitted.Size));
                if (sprite.Fitted.Tint == SKColors.White || !copies.ContainsKey(sprite.Fitted))
                {
                    plain.Add(sprite.Fitted with { Tint = SKColors.White });
                }
            }
        }
        foreach (var key in copies.Keys.Where(key => !needed.Contains((key.Picture, key.Size))).ToArray())
        {
            Drop(key);
        }
        DropWhites();
        Pictures.LetGoCopied();
    }

    /// <summary>Those that only served to make coloured ones.</summary>
    private void DropWhites()
    {
        var spare = copies.Keys.Where(key => key.Tint != SKColors.White).Select(key => key with { Tint = SKColors.White })
            .Where(white => copies.ContainsKey(white) && !plain.Contains(white)).ToArray();
        Array.ForEach(spare, Drop);
        hasWhites = false;
        if (spare.Length > 0)
        {
            SystemMemory.ReturnGapsSoon();
        }
    }

    private void Drop(Key key)
    {
        if (copies.Remove(key, out var copy))
        {
            leaving.RemoveAll(static one => one.Copy.IsCompleted);
            leaving.Add((key.Picture, copy));
            // Others may still be made from it, even if nobody wants them any more.
            Task.WhenAll(copies.Where(other => other.Key.Picture == key.Picture).Select(other => other.Value).Concat(leaving.Where(one => one.Picture == key.Picture).Select(one => one.Copy)))
                .ContinueWith(_ => (copy.IsCompletedSuccessfully ? copy.Result : null)?.Dispose(), TaskScheduler.Default);
        }
    }

    private Task<FittedCopy?> Add(Key key)
    {
        if (!copies.TryGetValue(key, out var copy))
        {
            hasWhites |= key.Tint != SKColors.White;
            copies[key] = copy = key.Tint == SKColors.White
                ? Workers.StartNew(() => FittedCopy.Make(key.Picture, key.Size), over.Token)
                : Add(key with { Tint = SKColors.White }).ContinueWith(white => white.Result?.Tinted(key.Tint), over.Token, TaskContinuationOptions.None, Workers.Scheduler!);
        }
        return copy;
    }

    internal readonly record struct Key(Picture Picture, SKSizeI Size, SKColor Tint);
}
