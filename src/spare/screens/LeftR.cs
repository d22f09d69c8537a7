namespace Velundra.Spare;

/// <summary>
/// A panel with a wide strip that glides to and fro once the child has touched it. While it is open, everything else
/// sounds softer and the map stands still.
/// </summary>
public sealed class LeftR : Component
{
    private const float SoftVolume = 0.5f;

    public Element rectTransform = null!;

    /// <summary>Where the strip turns round.</summary>
    public float x1 = -5768.985f;
    public float x2 = 5768.98f;

    /// <summary>Design pixels a second.</summary>
    public float speed = 100;

    /// <summary>Seconds after a touch until it glides on.</summary>
    public float resumeDelay = 2;
    public ScrollView? scrollRect;

    /// <summary>What the close button closes.</summary>
    public SceneObject? delet;
    public AudioSource? bSound;
    public AudioSource? soundofGhofl;

    /// <summary>Hidden while the panel is open.</summary>
    public SceneObject? sealoop;

    private readonly Dictionary<AudioSource, float> originalVolumes = [];
    private bool isUserInteracting;
    private float interactionTimer;
    private bool spamClick;

    [NotInScene]
    public bool isOnEnableActive { get; private set; }

    /// <summary>Closes the panel.</summary>
    public void deletobject()
    {
        if (spamClick || delet is null)
        {
            return;
        }
        spamClick = true;
        delet.Get<Animator>()?.Trigger("Exit");
        CallLater(Hide, 0.5f);
    }

    protected override void OnEnable()
    {
        isOnEnableActive = true;
        spamClick = false;
        foreach (var source in Find.All<AudioSource>())
        {
            originalVolumes.TryAdd(source, source.Volume);
            // Softer only: what is soft by itself is not raised.
            source.Volume = Math.Min(source.Volume, SoftVolume);
        }
        sealoop.Switch(false);
        bSound?.Play();
        soundofGhofl?.Play();
        HoldMap(true);
    }

    protected override void OnDisable()
    {
        isOnEnableActive = false;
        CancelCalls();
        foreach (var (source, volume) in originalVolumes)
        {
            if (source.Exists())
            {
                source.Volume = volume;
            }
        }
        sealoop.Switch(true);
        HoldMap(false);
    }

    protected override void OnPress(Touch touch)
    {
        interactionTimer = 0;
        isUserInteracting = true;
        scrollRect?.Velocity = Vector2.Zero;
        StopAll();
    }

    protected override void OnRelease(Touch touch) => interactionTimer = 0;

    protected override void OnFrame()
    {
        if (!isUserInteracting)
        {
            return;
        }
        interactionTimer += Clock.Delta;
        if (interactionTimer > resumeDelay)
        {
            isUserInteracting = false;
            interactionTimer = 0;
            Run(Pan());
        }
    }

    private void Hide()
    {
        // It may lie outside of what it closes, and has to close it again another time.
        spamClick = false;
        delet.Switch(false);
    }

    private static void HoldMap(bool held)
    {
        if (Scenes.Active.Name == "Map" && Find.First<SmoothCameraDrag4k>() is { } drag)
        {
            drag.Enabled = !held;
        }
    }

    private IEnumerator<Wait> Pan()
    {
        for (var goal = x1; ; goal = goal == x1 ? x2 : x1)
        {
            while (rectTransform.AnchoredPosition.X != goal)
            {
                var place = rectTransform.AnchoredPosition;
                var step = speed * Clock.Delta;
                place.X = Math.Abs(goal - place.X) <= Math.Max(step, 0.1f) ? goal : place.X + MathF.Sign(goal - place.X) * step;
                rectTransform.AnchoredPosition = place;
                yield return Wait.Frame;
            }
            // Two ends in one place would never let a frame pass.
            yield return Wait.Frame;
        }
    }
}
