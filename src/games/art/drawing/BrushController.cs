/*
 * Holds the one tool state that drawing surfaces read: the current brush, colour, eraser size and
 * sticker. The Set methods change it, and the Restore methods bring back what was remembered. A
 * drawing tool goes through Take, which also remembers it as lastBrush, while bucket, eraser and
 * sticker leave lastBrush alone so that RestoreLastBrush can return to it. BrushOf turns a tool
 * type plus this state into a PaintBrush scaled to the height of the surface. OnCreate must have
 * run before an eraser is built or restored, since it gives the eraser its first size.
 */
namespace Velundra.Games.Art.Drawing;

public enum BrushType
{
    Pencil,
    Marker,
    Spray,
    Pen,

    /// <summary>Broad and wet.</summary>
    LargePaintBrush,
    Eraser,

    /// <summary>The bucket.</summary>
    Fill,

    /// <summary>Stickers.</summary>
    Label,
    PaintBrush,
    Chalk,
}

/// <summary>A sticker that the child can take.</summary>
public sealed class LabelData
{
    public string labelName = "";
    public Picture texture = null!;
    public float widthMultiplier = 1;
    public float heightMultiplier = 1;
}

/// <summary>What the child has in its hand: a tool, a colour, a sponge of some size, a sticker. All boards share it.</summary>
public sealed class BrushController : Component
{
    /// <summary>Sizes are pixels of a sheet of this height.</summary>
    public int referenceTextureSize = 512;

    /// <summary>
    /// BrushOf doubles these sizes, so 26 comes out as 52 on a sheet as high as
    /// referenceTextureSize.
    /// </summary>
    public int PaintBrush = 26;
    public int Pencil = 12;
    public int Marker = 24;
    public int Spray = 28;
    public int Pen = 14;
    public int Chalk = 20;
    public int largePaintBrushSize = 40;
    public int eraserSmallSize = 20;
    public int eraserMediumSize = 40;
    public int eraserLargeSize = 70;

    public Picture? pencilTexture;
    public Picture? markerTexture;
    public Picture? chalkTexture;
    public Picture? paintBrushTexture;

    public ToolButtonColorUpdater? colorUpdater;
    public List<LabelData> labels = [];

    private int lastEraserSize;
    private LabelData? lastLabelData;

    /// <summary>
    /// Setting this directly leaves lastBrush as it was; only Take changes both.
    /// </summary>
    public BrushType currentBrush { get; set; } = BrushType.Pencil;

    /// <summary>The last one that draws; bucket, sponge and stickers are only put in between.</summary>
    [NotInScene]
    public BrushType lastBrush { get; private set; } = BrushType.Pencil;

    /// <summary>
    /// Setting this directly does not tell colorUpdater; SetColor does both.
    /// </summary>
    public Color currentColor { get; set; } = new(0, 0, 0);

    [NotInScene]
    public int currentEraserSize { get; private set; }

    [NotInScene]
    public LabelData? currentLabelData { get; private set; }

    public bool IsEraser => currentBrush == BrushType.Eraser;

    public bool IsFill => currentBrush == BrushType.Fill;

    public bool IsLabel => currentBrush == BrushType.Label;

    public void SetBrushPencil() => Take(BrushType.Pencil);

    public void SetBrushMarker() => Take(BrushType.Marker);

    public void SetBrushSpray() => Take(BrushType.Spray);

    public void SetBrushPen() => Take(BrushType.Pen);

    public void SetBrushPaintBrush() => Take(BrushType.PaintBrush);

    public void SetBrushLargePaintBrush() => Take(BrushType.LargePaintBrush);

    public void SetBrushChalk() => Take(BrushType.Chalk);

    public void SetBrushFill() => currentBrush = BrushType.Fill;

    public void SetEraserSmall() => TakeEraser(eraserSmallSize);

    public void SetEraserMedium() => TakeEraser(eraserMediumSize);

    public void SetEraserLarge() => TakeEraser(eraserLargeSize);

    public void SetSelectedLabel(Picture texture)
    {
        // A texture that is not in labels still works: it gets an entry with an empty name and
        // multipliers of 1.
        currentLabelData = lastLabelData = labels.Find(label => label.texture == texture) ?? new LabelData { texture = texture };
        currentBrush = BrushType.Label;
    }

    public void SetColor(Color newColor)
    {
        currentColor = newColor;
        colorUpdater?.UpdateToolColors(newColor);
    }

    public void RestoreLastBrush() => currentBrush = lastBrush;

    public void RestoreLastEraser() => TakeEraser(lastEraserSize);

    /// <summary>
    /// Until a sticker has been chosen, this switches to the sticker tool while currentLabelData
    /// stays null.
    /// </summary>
    public void RestoreLastLabel()
    {
        currentBrush = BrushType.Label;
        currentLabelData = lastLabelData ?? currentLabelData;
    }

    /// <summary>Gives a tool into the fingers of a sheet, or of any other surface that shows what it does.</summary>
    /// <param name="height">How high the surface is, in its pixels.</param>
    public PaintBrush BrushOf(BrushType type, float height)
    {
        // The size grows with the surface: a pencil of 12 on a height of 1024 gives 2 * 1024 * 12
        // / 512 = 48. Math.Max keeps a reference size of zero from dividing by zero.
        var brush = new PaintBrush(2 * height * PixelSize(type) / Math.Max(1, referenceTextureSize), currentColor);
        // Pen, bucket and sticker fall to the last case and keep the plain brush, with only size
        // and colour set.
        return type switch
        {
            BrushType.Pencil => brush with { Recipe = Brushes.Pencil, Tip = pencilTexture },
            BrushType.Marker => brush with { Recipe = Brushes.Marker, Tip = markerTexture },
            BrushType.Spray => brush with { Recipe = Brushes.Spray },
            BrushType.LargePaintBrush => brush with { Recipe = Brushes.Wet, Tip = paintBrushTexture },
            BrushType.PaintBrush => brush with { Recipe = Brushes.Brush, Tip = paintBrushTexture },
            BrushType.Chalk => brush with { Recipe = Brushes.Chalk, Tip = chalkTexture },
            BrushType.Eraser => brush with { Erases = true },
            _ => brush,
        };
    }

    /// <summary>
    /// Without this both sizes would be 0, and an eraser from BrushOf would have no width.
    /// </summary>
    protected override void OnCreate() => currentEraserSize = lastEraserSize = eraserMediumSize;

    /// <summary>
    /// Pushes the starting colour to colorUpdater, which otherwise hears of a colour only when
    /// SetColor is called.
    /// </summary>
    protected override void OnStart() => SetColor(currentColor);

    /// <summary>
    /// Bucket and sticker have no size of their own and share the pencil's through the last case.
    /// </summary>
    private int PixelSize(BrushType type) => type switch
    {
        BrushType.Marker => Marker,
        BrushType.Spray => Spray,
        BrushType.Pen => Pen,
        BrushType.LargePaintBrush => largePaintBrushSize,
        BrushType.Eraser => currentEraserSize,
        BrushType.PaintBrush => PaintBrush,
        BrushType.Chalk => Chalk,
        _ => Pencil,
    };

    private void Take(BrushType type) => currentBrush = lastBrush = type;

    private void TakeEraser(int size) => (currentBrush, currentEraserSize, lastEraserSize) = (BrushType.Eraser, size, size);
}
