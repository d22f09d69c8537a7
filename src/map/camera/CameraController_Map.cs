namespace Velundra.Map;

/// <summary>
/// Looks at the town: once in a run of the app it pans over it and comes down to the mascot, then it follows. Others can
/// point it at a house, or have it show everything.
/// </summary>
public sealed class CameraController_Map : Component
{
    /// <summary>Covers the controls meanwhile.</summary>
    public SceneObject? Spam;
    public float smoothSpeed = 5;
    public Vector2 offset = new(0, 1);

    /// <summary>What can't be touched meanwhile.</summary>
    public Button? Show_map;
    public bool playIntroSequence = true;
    public SceneObject? introStartPoint;
    public SceneObject? introEndPoint;
    public float introPanDuration = 4;
    public float startCameraSize = 8;
    public float gameplayCameraSize = 5;
    public float zoomToPlayerDuration = 2.5f;

    /// <summary>The hints how to walk and where to go.</summary>
    public Animator? T_anim;

    /// <summary>The corners of the painted town: nobody sees beyond.</summary>
    public Vector2 from = new(-19.44f, -11.57f);
    public Vector2 to = new(19.44f, 16.2f);

    /// <summary>Lies around the town, and is seen only from above in a high window.</summary>
    public SceneObject? country;

    /// <summary>From above, in a narrow window: so much that every house is in sight.</summary>
    public float leastOverviewSize = 9;

    /// <summary>So far the country goes below the town. Above is sky enough.</summary>
    public float countryBelow = 8.3f;

    /// <summary>From a house's foot to the upper edge of its button in the view from above.</summary>
    public float houseHeight = 4.4f;

    /// <summary>In an upright window the town is looked at from nearer, else everybody in it would be tiny.</summary>
    private const float Nearer = 0.75f;

    /// <summary>Seconds for a child who can't wait.</summary>
    private const float Quick = 1.2f;

    private SceneObject? target;
    private SceneObject? followTarget;
    private Camera mapCamera = null!;
    private Sequence? introSequence;
    private Tween? overviewMoveTween;
    private Tween? overviewSizeTween;
    private bool isOverviewActive;
    private bool isComingDown;

    /// <summary>The camera has reached the mascot, or begins to come down to it.</summary>
    public static event Action? OnZoomToPlayerStarted;

    public Camera MapCamera => mapCamera;

    public float GameplayCameraSize => Fitting(gameplayCameraSize);

    /// <summary>It shows something that was not the child's idea.</summary>
    public bool IsDirected => IsIntroPlaying || isOverviewActive || followTarget != target;

    private bool IsIntroPlaying => introSequence is { IsDone: false };

    /// <summary>Half of the height to see here instead of in a wide window; nothing beyond the painted town shows.</summary>
    public float Fitting(float size)
    {
        var higher = mapCamera.HalfHeightSeen / mapCamera.HalfHeight;
        return Math.Min(higher > 1 ? Math.Max(Nearer, 1 / higher) * size : size, (to.Y - from.Y) / 2 / higher);
    }

    public void FocusOn(SceneObject? newTarget) => followTarget = newTarget ?? followTarget;

    public void FollowPlayer()
    {
        target ??= Find.Tagged("Player");
        followTarget = target;
        isOverviewActive = false;
        country.Switch(false);
    }

    public void EnterOverviewMode(SceneObject? overviewCenter, float size, float duration, Ease ease)
    {
        isOverviewActive = true;
        country.Switch(true);
        introSequence?.Stop();
        var (wide, high) = (mapCamera.HalfWidth / mapCamera.HalfHeight, mapCamera.HalfHeightSeen / mapCamera.HalfHeight);
        // Nothing beyond the painted town shows, as long as all houses do.
        size = Math.Min(Math.Clamp((to.Y - from.Y) / 2 / high, Math.Min(leastOverviewSize, size), size), (to.X - from.X) / 2 / wide);
        var place = overviewCenter?.Position ?? Position;
        var highest = TaskGuidanceManager.Targets.Select(house => house.Position.Y + houseHeight).DefaultIfEmpty(place.Y).Max();
        place = Within(place with { Y = Math.Max(place.Y, highest - size * high) }, size);
        Glide(place with { Y = Math.Max(place.Y, from.Y - countryBelow + size * high) }, size, duration, ease);
    }

    public void ExitOverviewMode(float duration, Ease ease)
    {
        Glide(Within(Followed, GameplayCameraSize), GameplayCameraSize, duration, ease);
        overviewMoveTween!.Then(FollowPlayer);
    }

    /// <summary>The child touches the town from above.</summary>
    public void Hurry()
    {
        zoomToPlayerDuration = Math.Min(zoomToPlayerDuration, Quick);
        ComeDown();
    }

    /// <summary>From above to the mascot.</summary>
    public void ComeDown()
    {
        if (isComingDown)
        {
            return;
        }
        isComingDown = true;
        introSequence?.Stop();
        OnZoomToPlayerStarted?.Invoke();
        introSequence = Tweens.Sequence(this)
            .Append(Object.MoveTo(Within(Followed, GameplayCameraSize), zoomToPlayerDuration).Ease(Ease.OutCubic))
            .Join(mapCamera.SizeTo(GameplayCameraSize, zoomToPlayerDuration).Ease(Ease.InOutSine));
        introSequence.Then(() => Run(EndIntro()));
    }

    protected override void OnCreate()
    {
        mapCamera = Need<Camera>();
        mapCamera.Size = ShouldPlayIntro ? Fitting(startCameraSize) : GameplayCameraSize;
    }

    protected override void OnStart()
    {
        FollowPlayer();
        if (target is null)
        {
            Log.Warn($"{Object.Name}: Player object not found.");
        }
        if (ShouldPlayIntro)
        {
            MapPlayerReturnState.Instance?.IsTownKnown = true;
            PlayIntro();
            return;
        }
        SnapToPlayer();
        OnZoomToPlayerStarted?.Invoke();
    }

    protected override void OnLateFrame()
    {
        if (IsIntroPlaying || isOverviewActive || followTarget is null)
        {
            return;
        }
        var share = Math.Clamp(smoothSpeed * Clock.Delta, 0, 1);
        Position = Within(Vector2.Lerp(Position, Followed, share), mapCamera.HalfHeight);
    }

    protected override void OnDestroy()
    {
        introSequence?.Stop();
        overviewMoveTween?.Stop();
        overviewSizeTween?.Stop();
    }

    /// <summary>Once in a run, and never for who comes back.</summary>
    private bool ShouldPlayIntro =>
        playIntroSequence && MapPlayerReturnState.Instance is not ({ HasReturnState: true } or { IsTownKnown: true });

    private Vector2 Followed => (followTarget.Exists() ? followTarget.Position : Position - offset) + offset;

    private void SnapToPlayer()
    {
        mapCamera.Size = GameplayCameraSize;
        Position = Within(Followed, mapCamera.Size);
    }

    private void PlayIntro()
    {
        Spam.Switch(true);
        Show_map?.Interactable = false;
        VoiceManager_Map.Instance?.PlayWelcomeVoice();
        Position = Within(introStartPoint?.Position ?? Position, mapCamera.Size);
        var end = Within(introEndPoint?.Position ?? Position, mapCamera.Size);
        introSequence = Tweens.Sequence(this).Append(Object.MoveTo(end, introPanDuration).Ease(Ease.InOutSine));
        introSequence.Then(ComeDown);
    }

    private IEnumerator<Wait> EndIntro()
    {
        yield return Wait.RealSeconds(zoomToPlayerDuration > Quick ? 0.5f : 0);
        Show_map?.Interactable = true;
        Spam.Switch(false);
        if (Find.First<TappingHand>() is null)
        {
            T_anim?.Trigger("Hide");
        }
    }

    private void Glide(Vector2 place, float size, float duration, Ease ease)
    {
        overviewMoveTween?.Stop();
        overviewSizeTween?.Stop();
        overviewMoveTween = Object.MoveTo(place, duration).Ease(ease).InRealTime();
        overviewSizeTween = mapCamera.SizeTo(size, duration).Ease(ease).InRealTime();
    }

    private Vector2 Within(Vector2 place, float halfHeight)
    {
        var reach = new Vector2(mapCamera.HalfWidth, mapCamera.HalfHeightSeen) * (halfHeight / mapCamera.HalfHeight);
        var (low, high) = (from + reach, to - reach);
        var middle = (from + to) / 2;
        return new Vector2(
            low.X > high.X ? middle.X : Math.Clamp(place.X, low.X, high.X),
            low.Y > high.Y ? middle.Y : Math.Clamp(place.Y, low.Y, high.Y));
    }
}

/// <summary>What stands lower in the town is nearer and covers what stands higher.</summary>
public sealed class IsometricCameraSort : Component
{
    public SceneObject things = null!;

    protected override void OnEnable()
    {
        if (things.Get<GroundOrder>() is null)
        {
            things.Add<GroundOrder>();
        }
    }
}
