using System.Globalization;

namespace Velundra.Games.Art.Drawing;

/// <param name="uv">Its middle, as a share of the sheet's width and height from the lower left.</param>
/// <param name="sizeUV">Its width and height, as shares of the sheet's height.</param>
public sealed record PlacedLabelData(GpuDrawingCanvas canvas, Picture texture, Vector2 uv, Vector2 sizeUV, SceneObject labelObject);

/// <summary>
/// The stickers on all sheets. They lie over the paint, and the sponge takes them off whole. Where one reaches beyond its
/// sheet, it is cut off there. They are there again the next time, as the paint is.
/// </summary>
public sealed class PlacedLabelManager : Component
{
    private const string Key = "DrawingBoard_Stickers_";

    public SoundClip? sound;
    public SoundClip? soundOff;

    /// <summary>Lies in front of the sheet and behind its lines.</summary>
    public int order = 2;

    private readonly List<PlacedLabelData> labels = [];
    private Picture? white;

    public IReadOnlyList<PlacedLabelData> Labels => labels;

    public bool IsOn(GpuDrawingCanvas canvas) => labels.Exists(label => label.canvas == canvas);

    public void PlaceLabel(GpuDrawingCanvas canvas, Picture texture, Vector2 uv, Vector2 sizeUV)
    {
        var label = CreateWorldLabelObject(canvas, texture, Vector2.Clamp(uv, Vector2.Zero, Vector2.One), sizeUV);
        var size = label.labelObject.LocalScale;
        label.labelObject.ScaleTo(size, 0.35f).From(size * 1.5f).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(sound);
        Save(canvas);
        canvas.Remember(() => TakeOff(labels.FindLastIndex(other => other with { labelObject = label.labelObject } == label)));
    }

    /// <summary>The uppermost one there goes.</summary>
    public bool TryEraseLabel(GpuDrawingCanvas canvas, Vector2 world)
    {
        var at = canvas.Surface.ToPixels(world) / canvas.Surface.Size;
        var wide = canvas.Surface.Size.Y / canvas.Surface.Size.X;
        var found = labels.FindLastIndex(label => label.canvas == canvas
            && Math.Abs(label.uv.X - at.X) < label.sizeUV.X * wide * 0.42f && Math.Abs(label.uv.Y - at.Y) < label.sizeUV.Y * 0.42f);
        if (found < 0)
        {
            return false;
        }
        var gone = labels[found];
        TakeOff(found);
        canvas.Remember(() =>
        {
            CreateWorldLabelObject(canvas, gone.texture, gone.uv, gone.sizeUV);
            Save(canvas);
        });
        return true;
    }

    /// <summary>Those that stuck on this sheet the last time.</summary>
    public void Restore(GpuDrawingCanvas canvas)
    {
        foreach (var (picture, uv, sizeUV) in KeptOn(canvas.Surface.Keep))
        {
            CreateWorldLabelObject(canvas, picture, uv, sizeUV);
        }
    }

    /// <summary>Onto the small picture of a sheet.</summary>
    public static void Print(PaintingPrint print, string keep)
    {
        foreach (var (picture, uv, sizeUV) in KeptOn(keep))
        {
            print.Add(picture, uv * print.Sheet, sizeUV * print.Sheet.Y);
        }
    }

    /// <summary>For a new sheet in the place of an old one.</summary>
    public static void Forget(string keep) => Store.Delete(Key + keep);

    private static IEnumerable<(Picture Picture, Vector2 Uv, Vector2 SizeUV)> KeptOn(string keep)
    {
        foreach (var entry in Store.Text(Key + keep).Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(' ') is [var picture, var x, var y, var wide, var high] && Content.HasPicture(picture)
                && Number(x) is { } left && Number(y) is { } up && Number(wide) is { } width && Number(high) is { } height)
            {
                yield return (Content.Picture(picture), new Vector2(left, up), new Vector2(width, height));
            }
        }

        static float? Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : null;
    }

    private void TakeOff(int label)
    {
        var (canvas, gone) = (labels[label].canvas, labels[label].labelObject);
        gone.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => gone.Destroy());
        labels.RemoveAt(label);
        GameSounds.Effects?.PlayOneShot(soundOff);
        Save(canvas);
    }

    private PlacedLabelData CreateWorldLabelObject(GpuDrawingCanvas canvas, Picture texture, Vector2 uv, Vector2 sizeUV)
    {
        var (sheet, size) = (canvas.Surface.Size, sizeUV * canvas.Surface.Size.Y);
        var sticker = new SceneObject("Placed_Label", canvas.Object)
        {
            LocalPosition = (uv - new Vector2(0.5f)) * sheet / Screen.PixelsPerUnit,
            LocalScale = size / new Vector2(texture.Width, texture.Height),
        };
        var image = sticker.Add<SpriteRenderer>();
        (image.Picture, image.Order) = (texture, order);
        var (low, high) = (uv * sheet - size / 2, uv * sheet + size / 2);
        if (low.X < 0 || low.Y < 0 || high.X > sheet.X || high.Y > sheet.Y)
        {
            EnsureCanvasStencilMask(canvas);
            image.Masking = Masking.Inside;
        }
        var label = new PlacedLabelData(canvas, texture, uv, sizeUV, sticker);
        labels.Add(label);
        return label;
    }

    /// <summary>Nothing of it is seen; stickers end where it does.</summary>
    private void EnsureCanvasStencilMask(GpuDrawingCanvas canvas)
    {
        if (canvas.Object.Child("Edge") is null)
        {
            using var pixels = new SKBitmap(16, 16);
            pixels.Erase(SKColors.White);
            white ??= Content.MakePicture(pixels, "white");
            new SceneObject("Edge", canvas.Object) { LocalScale = canvas.Surface.Size / 16 }.Add<SpriteMask>().Picture = white;
        }
    }

    private void Save(GpuDrawingCanvas canvas)
    {
        Store.Set(
            Key + canvas.Surface.Keep,
            string.Join('|', labels.Where(label => label.canvas == canvas).Select(label => string.Create(
                CultureInfo.InvariantCulture, $"{label.texture.Name} {label.uv.X:G5} {label.uv.Y:G5} {label.sizeUV.X:G4} {label.sizeUV.Y:G4}"))));
        canvas.Surface.Hold();
        canvas.Get<FamilyCopy>()?.Renew();
    }
}
