namespace Velundra.Spare;

/// <summary>Things grow and appear together, each in its own time.</summary>
public sealed class ScaleUp : Component
{
    public List<ScaleOpacityData> scaleOpacityList = [];

    private float elapsedTime;

    protected override void OnStart()
    {
        foreach (var entry in scaleOpacityList)
        {
            if (!entry.targetObject.Exists())
            {
                continue;
            }
            if (entry.targetObject.Get<Element>() is { } element)
            {
                element.Pivot = new Vector2(0.5f);
                element.AnchoredPosition = Vector2.Zero;
            }
            Show(entry, 0);
        }
    }

    protected override void OnFrame()
    {
        elapsedTime += Clock.Delta;
        foreach (var entry in scaleOpacityList)
        {
            if (entry.targetObject.Exists())
            {
                Show(entry, entry.duration > 0 ? Math.Min(1, elapsedTime / entry.duration) : 1);
            }
        }
    }

    private static void Show(ScaleOpacityData entry, float share)
    {
        entry.targetObject!.LocalScale = Vector2.Lerp(entry.startScale, entry.endScale, share);
        entry.targetObject.Get<ImageView>()?.Alpha = share;
    }

    public sealed class ScaleOpacityData
    {
        public SceneObject? targetObject;
        public float duration;
        public Vector2 startScale;
        public Vector2 endScale = Vector2.One;
    }
}
