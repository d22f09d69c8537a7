namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>
/// The road before us, as wide as the view and up to its middle, where it bends down behind a hill. It has two surfaces; the other
/// one comes from the horizon.
/// </summary>
public sealed class RoadPerspectiveQuiz : RoadView
{
    /// <summary>From here on it bends down, and so far, in units.</summary>
    private const float SlopeStart = 0.55f, SlopeStrength = 2.5f;

    /// <summary>Shares of the view's width.</summary>
    public float bottomWidthPercent = 0.8f;
    public float topWidthPercent = 0.3f;
    public int spriteRepeatCount = 3;
    public int segmentsPerSprite = 4;

    /// <summary>Seconds after which it changes by itself; 0: only when it is asked to.</summary>
    public float changeInterval = 5;
    public float transitionDuration = 1.5f;
    public Picture? normalRoadSprite;
    public Picture? dirtRoadSprite;

    /// <summary>How much of the width each surface takes.</summary>
    public float normalRoadScale = 0.95f;
    public float dirtRoadScale = 1;

    private Picture? target;
    private float changeTimer;
    private float transitionTimer;

    /// <summary>The new surface is all there.</summary>
    public event Action? Changed;

    public bool isTransitioning => target is not null;

    public bool IsDirt => roadSprite == dirtRoadSprite;

    protected override int Bands => Math.Max(spriteRepeatCount, 1) * Math.Max(segmentsPerSprite, 1);

    private static float ViewWidth => 1920 / Screen.PixelsPerUnit;

    public bool TransitionToNormalRoad() => StartTransition(normalRoadSprite);

    public bool TransitionToDirtRoad() => StartTransition(dirtRoadSprite);

    /// <returns>No without a picture, or while another one is coming.</returns>
    public bool StartTransition(Picture? newSprite)
    {
        if (newSprite is null || isTransitioning)
        {
            return false;
        }
        (target, transitionTimer) = (newSprite, 0);
        return true;
    }

    protected override float WidthAt(float t) => (bottomWidthPercent + Math.Clamp(t, 0, 1) * (topWidthPercent - bottomWidthPercent)) * ViewWidth;

    protected override float HeightAt(float t)
    {
        var bend = Math.Clamp((t - SlopeStart) / (1 - SlopeStart), 0, 1);
        return -Camera.Main.HalfHeight * (1 - Math.Clamp(t, 0, 1)) - SlopeStrength * bend * bend;
    }

    protected override float PictureAt(float t) => Scrolled + t * spriteRepeatCount;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (target is null)
        {
            Draw(scale: new Vector2(ScaleOf(roadSprite), 1));
            changeTimer += Clock.Delta;
            if (changeInterval > 0 && changeTimer >= changeInterval)
            {
                changeTimer = 0;
                StartTransition(IsDirt ? normalRoadSprite : dirtRoadSprite);
            }
            return;
        }
        transitionTimer += Clock.Delta;
        var part = Math.Clamp(transitionTimer / Math.Max(transitionDuration, 0.01f), 0, 1);
        if (part < 1)
        {
            Draw(1 - part, target, new Vector2(ScaleOf(roadSprite), ScaleOf(target)));
            return;
        }
        (roadSprite, target) = (target, null);
        Draw(scale: new Vector2(ScaleOf(roadSprite), 1));
        Changed?.Invoke();
    }

    private float ScaleOf(Picture? surface) => surface == dirtRoadSprite ? dirtRoadScale : surface == normalRoadSprite ? normalRoadScale : 1;
}
