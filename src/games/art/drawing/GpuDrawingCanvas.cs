namespace Velundra.Games.Art.Drawing;

/// <summary>
/// The paper of one board: what is painted on it, the lines of its drawing, which hold the bucket's paint, and how it hangs
/// small on the string. It is there again the next time.
/// </summary>
public sealed class GpuDrawingCanvas : Component
{
    /// <summary>The lines to paint between; a blank sheet has none.</summary>
    public Picture? outlineTexture;

    /// <summary>The share of the sheet that has colour when it counts as painted.</summary>
    public float enough = 0.05f;

    private readonly List<Color> colors = [];

    [NotInScene]
    public PaintSurface Surface { get; private set; } = null!;

    [NotInScene]
    public FingerPaint Fingers { get; private set; } = null!;

    /// <summary>A finger has come down on the paper.</summary>
    public event Action<Touch>? Pressed;

    /// <summary>Of this visit.</summary>
    [NotInScene]
    public int Strokes { get; private set; }

    /// <summary>Those used in this visit, the newest last.</summary>
    public IReadOnlyList<Color> Colors => colors;

    /// <summary>Hardly painted, it will fly low. Looks here and there.</summary>
    public bool IsPainted
    {
        get
        {
            const int Across = 40, Down = 24;
            var coloured = 0;
            for (var i = 0; i < Across * Down; i++)
            {
                var color = Surface.ColorAt(Surface.Size * new Vector2((i % Across + 0.5f) / Across, (i / Across + 0.5f) / Down));
                coloured += color.Red + color.Green + color.Blue < 2.9f ? 1 : 0;
            }
            return coloured > enough * Across * Down;
        }
    }

    protected override void OnCreate()
    {
        (Surface, Fingers) = (Need<PaintSurface>(), Need<FingerPaint>());
        Fingers.Painted += () =>
        {
            Strokes++;
            if (!Fingers.Erases)
            {
                colors.Remove(Fingers.Color);
                colors.Add(Fingers.Color);
            }
        };
    }

    protected override void OnPress(Touch touch) => Pressed?.Invoke(touch);

    protected override void OnEnable() => Find.First<Art_ScreenShot>()?.drawingCanvas = this;
}
