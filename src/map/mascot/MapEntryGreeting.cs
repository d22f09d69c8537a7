namespace Velundra.Map;

/// <summary>The mascot waves to the child when the town opens; then it can be led, and the way is shown.</summary>
public sealed class MapEntryGreeting : Component
{
    /// <summary>Longer than any welcome.</summary>
    private const float Longest = 15;

    public Map_PlayerController? playerController;
    public PlayerAnimatorController? playerAnimatorController;
    public string mapSceneName = "Map";
    public string hiStateName = "Hi";
    public float hiDelay = 0.3f;
    public float delayAfterVoice = 0.2f;

    private Routine? greetingRoutine;

    public bool IsGreetingCompleted { get; private set; }

    public event Action? OnGreetingCompleted;

    public void CompleteGreeting()
    {
        if (!IsGreetingCompleted)
        {
            IsGreetingCompleted = true;
            OnGreetingCompleted?.Invoke();
        }
    }

    protected override void OnCreate()
    {
        playerController ??= Get<Map_PlayerController>();
        playerAnimatorController ??= Object.GetBelow<PlayerAnimatorController>().FirstOrDefault();
    }

    protected override void OnEnable() => CameraController_Map.OnZoomToPlayerStarted += Greet;

    protected override void OnDisable()
    {
        CameraController_Map.OnZoomToPlayerStarted -= Greet;
        Stop(greetingRoutine);
    }

    protected override void OnStart()
    {
        if (Scenes.Active.Name != mapSceneName)
        {
            CompleteGreeting();
        }
        else if (greetingRoutine is null)
        {
            playerController?.DisableMovement();
        }
    }

    /// <summary>Where the child wants to go already.</summary>
    private static Vector2? Asked =>
        Touches.First is { } touch && !Touches.IsOverInterface(touch.Id) && Camera.Main.Get<CameraController_Map>() is not { IsDirected: true } ? touch.World : null;

    private void Greet()
    {
        if (Scenes.Active.Name == mapSceneName)
        {
            Stop(greetingRoutine);
            IsGreetingCompleted = false;
            greetingRoutine = Run(Wave());
        }
    }

    private IEnumerator<Wait> Wave()
    {
        playerController?.DisableMovement();
        Vector2? asked = null;
        yield return Wait.Seconds(hiDelay);
        playerAnimatorController?.SetAnimationLocked(true);
        playerAnimatorController?.PlayHi(hiStateName);
        yield return Wait.Frame;
        // Whoever wants to go doesn't wait for the end of the welcome.
        yield return Wait.Until(() => VoiceManager_Map.Instance is not { IsPlaying: true } || (asked = Asked) is not null, Longest, "the end of the welcome");
        yield return Wait.Seconds(asked is null ? delayAfterVoice : 0);
        playerAnimatorController?.SetAnimationLocked(false);
        playerController?.EnableMovement();
        CompleteGreeting();
        if (asked is { } place)
        {
            playerController?.WalkTo(place);
        }
    }
}

/// <summary>Puts the mascot back where it left the town, and tells the house there not to swallow it again.</summary>
public sealed class MapPlayerReturnRestorer : Component
{
    public bool clearAfterRestore = true;

    /// <summary>Before anybody starts: the camera looks at once for where he is.</summary>
    protected override void OnCreate()
    {
        if (MapPlayerReturnState.Instance is { HasReturnState: true } back)
        {
            Position = back.ReturnPosition;
        }
    }

    protected override void OnStart()
    {
        if (MapPlayerReturnState.Instance is not { HasReturnState: true } back)
        {
            return;
        }
        foreach (var house in Find.All<StructureTargetClickHandler>())
        {
            if (back.ReturnLocationId.Length > 0 && house.LocationId == back.ReturnLocationId)
            {
                house.MarkReturnedFromFlow();
            }
        }
        if (clearAfterRestore)
        {
            // The camera looks at it in this frame as well.
            Run(Clear(back));
        }
    }

    private static IEnumerator<Wait> Clear(MapPlayerReturnState back)
    {
        yield return Wait.Frame;
        back.Clear();
    }
}
