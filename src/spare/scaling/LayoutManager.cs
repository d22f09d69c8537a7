namespace Velundra.Spare;

/// <summary>Chooses how a canvas fits by the shape of the screen, once.</summary>
[InBundles]
public sealed class LayoutManager : Component
{
    public CanvasScaler? canvasScaler;
    public Vector2 referenceResolution = new(1080, 1920);
    public float minMatch = 0.2f;
    public float maxMatch = 0.9f;
    public float smallPhoneAspect = 0.45f;
    public float tabletAspect = 0.85f;

    public void ApplySmartScaling()
    {
        canvasScaler ??= Get<CanvasScaler>();
        if (canvasScaler is not null)
        {
            canvasScaler.ReferenceResolution = referenceResolution;
            canvasScaler.Match = MatchFor(Screen.Width / Screen.Height);
        }
    }

    public float MatchFor(float aspect)
    {
        var share = smallPhoneAspect == tabletAspect
            ? 0
            : Math.Clamp((aspect - smallPhoneAspect) / (tabletAspect - smallPhoneAspect), 0, 1);
        return minMatch + share * (maxMatch - minMatch);
    }

    protected override void OnStart() => ApplySmartScaling();
}
