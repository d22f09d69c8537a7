namespace Velundra.Engine;

/// <summary>
/// Lets every finger paint on the <see cref="PaintSurface"/> of the same object, each its own stroke. Fast strokes come
/// out round. Where the object has a collider, things that lie over it keep their touches, as the interface always does.
/// </summary>
[InBundles]
public sealed class FingerPaint : Component
{
    /// <summary>Seconds without a new place after which a finger rests; a slow pointer tells it 25 times a second.</summary>
    private const float Rest = 0.09f;

    private readonly Dictionary<long, Stroke> strokes = [];
    private PaintSurface surface = null!;
    private bool hasForm;

    /// <summary>Something was painted that is no whole step yet.</summary>
    private bool isUnfinished;

    /// <summary>In pixels of the surface.</summary>
    public float Size { get; set; } = 40;

    public Color Color { get; set; } = new(0.94f, 0.27f, 0.29f);

    public float Softness { get; set; }

    public float Strength { get; set; } = 1;

    /// <summary>The form of its tip, if it isn't round.</summary>
    public Picture? Tip { get; set; }

    /// <summary>The character of a tool; without one, the brush paints evenly.</summary>
    [NotInScene]
    public BrushRecipe? Recipe { get; set; }

    public bool Erases { get; set; }

    /// <summary>A touch fills what lies around it, up to another colour or a line.</summary>
    public bool Fills { get; set; }

    /// <summary>How different a colour may be and still be filled, from 0 to 1: then only lines hold.</summary>
    public float Tolerance { get; set; } = 0.07f;

    /// <summary>A touch prints this, wholly on the surface, and nothing else.</summary>
    public Picture? Sticker { get; set; }

    /// <summary>How large, beside the picture's own size.</summary>
    public float StickerScale { get; set; } = 1;

    /// <summary>Each stroke stays within the lines between which it began.</summary>
    public bool StaysWithinLines { get; set; }

    /// <summary>A finger on a line means the nearest area beside it, up to so many pixels away.</summary>
    public int BesideLines { get; set; }

    /// <summary>A finger paints somewhere now; a hand that only rests there doesn't.</summary>
    public bool IsPainting => strokes.Keys.Any(finger => !Touches.IsAtRest(finger));

    /// <summary>All that a tool is, at once.</summary>
    [NotInScene]
    public PaintBrush Brush
    {
        get => new(Size, Color) { Softness = Softness, Strength = Strength, Tip = Tip, Recipe = Recipe, Erases = Erases };
        set => (Size, Color, Softness, Strength, Tip, Recipe, Erases) = (value.Size, value.Color, value.Softness, value.Strength, value.Tip, value.Recipe, value.Erases);
    }

    /// <summary>No finger paints any more, or an area is filled.</summary>
    public event Action? Painted;

    protected internal override void OnCreate()
    {
        surface = Need<PaintSurface>();
        hasForm = Get<Collider>() is not null;
    }

    protected internal override void OnPress(Touch touch) => Begin(touch);

    protected internal override void OnFrame()
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                if (!hasForm)
                {
                    Begin(touch);
                }
            }
            else if (strokes.TryGetValue(touch.Id, out var stroke))
            {
                if (!Touches.IsAtRest(touch.Id))
                {
                    GoOn(touch, stroke);
                }
                if (touch.IsOver)
                {
                    strokes.Remove(touch.Id);
                }
            }
        }
        if (isUnfinished && !IsPainting)
        {
            End();
        }
    }

    protected internal override void OnDisable() => strokes.Clear();

    private void Begin(Touch touch)
    {
        var at = surface.ToPixels(touch.World);
        if (!surface.Has(at) || Touches.IsOverInterface(touch.Id))
        {
            return;
        }
        if (Sticker is { } sticker)
        {
            var half = new Vector2(sticker.Width, sticker.Height) * StickerScale / 2;
            surface.Stamp(sticker, Vector2.Clamp(at, half, Vector2.Max(half, surface.Size - half)), half * 2);
            End();
            return;
        }
        var meant = surface.BesideLine(at, BesideLines);
        if (Fills)
        {
            if (surface.Fill(meant, Color, Tolerance))
            {
                End();
            }
            return;
        }
        var area = StaysWithinLines ? surface.AreaAround(meant, 1) : null;
        if (StaysWithinLines && area is null)
        {
            return;
        }
        surface.Dab(at, Brush with { Within = area });
        strokes[touch.Id] = new Stroke(at, at, area, 0, 0, new PaintPace());
        isUnfinished = true;
    }

    /// <summary>From the middle of the last two places to that of the next two, bent by the place between them.</summary>
    private void GoOn(Touch touch, Stroke stroke)
    {
        var at = surface.ToPixels(touch.World);
        var still = at == stroke.Last ? stroke.Still + Clock.Delta : 0;
        var to = touch.IsOver || still >= Rest ? at : still > 0 ? stroke.Drawn : (stroke.Last + at) / 2;
        if (to != stroke.Drawn)
        {
            stroke.Pace.Frames = Math.Max(1, (stroke.Still + Clock.Delta) * 60);
            surface.Stroke(stroke.Drawn, stroke.Last, to, Brush with { Within = stroke.Area }, stroke.Pace);
        }
        var rests = Recipe is { RestsAt: > 0 } && still >= Rest ? stroke.Rests + Recipe.RestsAt * Clock.Delta : 0;
        for (; rests >= 1; rests--)
        {
            surface.Dab(at, Brush with { Within = stroke.Area });
        }
        strokes[touch.Id] = new Stroke(at, to, stroke.Area, rests, still, stroke.Pace);
        isUnfinished = true;
    }

    private void End()
    {
        isUnfinished = false;
        surface.EndStep();
        Painted?.Invoke();
    }

    /// <param name="Last">Where the finger was.</param>
    /// <param name="Drawn">How far the stroke is drawn.</param>
    /// <param name="Rests">Dabs that the resting finger owes.</param>
    /// <param name="Still">Seconds since it was elsewhere.</param>
    private readonly record struct Stroke(Vector2 Last, Vector2 Drawn, PaintArea? Area, float Rests, float Still, PaintPace Pace);
}
