/*
 * Leads one request for help from its appearance to the offer of games. DynamicChallengeSpawner
 * fills in the task and zone after copying the object. A tap or a contact both end in
 * TryStartSideTask, which runs a single sequence: the camera closes in, the mascot walks up and is
 * happy, control and camera are given back, and SideTaskManager takes the task over. Until then
 * isProcessing marks the sequence as running, which blocks a second start, silences the call for
 * help and tells OnDestroy to release the camera.
 */
namespace Velundra.Map;

/// <summary>Somebody who needs help: tapped, or met on the way, the mascot goes there and is glad to do it, and games are offered.</summary>
public sealed class SideTaskInteractable : Component, IInteractable
{
    /// <summary>Longer than any way through what is seen of the town.</summary>
    private const float LongestWalk = 8;

    private static readonly Vector2 Middle = new(0, 0.8f);

    public string triggerParameterName = "Trigger";
    public string happyStateName = "Happy";
    public bool zoomCameraOnInteract = true;
    public float zoomedOrthographicSize = 4.4f;
    public float standDistanceFromCenter = 0.85f;
    public float zoomDuration = 0.5f;
    public SoundClip? triggersfx;
    public SoundClip? spawnsfx;
    /// <summary>
    /// Limits both sounds and also the call for help, as all of them ask IsNear.
    /// </summary>
    public float sfxAudibleDistance = 5;

    private Tween? zoom;
    private bool isProcessing;
    private double came;

    [NotInScene]
    public SideTaskDefinition? sideTaskData { get; set; }

    [NotInScene]
    public SpawnZone? sourceZone { get; set; }

    /// <summary>Zumi hears whoever asks there.</summary>
    public bool IsNear => Find.Tagged("Player") is { } player && Vector2.Distance(player.Position, Position) <= sfxAudibleDistance;

    public bool TryInteract()
    {
        TryStartSideTask();
        // True even when no task could start, so the answer says nothing about whether the
        // sequence runs.
        return true;
    }

    public void TryStartSideTask()
    {
        // The walk itself can bring about a contact, and taps may repeat, so isProcessing must be
        // checked here, where both ways in meet. Once the task is handed over, the manager's
        // IsInSideTaskFlow keeps this closed instead.
        if (!isProcessing && sideTaskData is not null && SideTaskManager.Instance is { IsInSideTaskFlow: false } && !CategorizedGameSuggestionManager.IsOpen)
        {
            Run(PlayHappyThenStartTask());
        }
    }

    /// <summary>Called by the animation when it appears.</summary>
    public void playspawnSFX() => PlayNear(spawnsfx);

    public void playtriggerSFX() => PlayNear(triggersfx);

    protected override void OnStart()
    {
        came = Clock.Now;
        playspawnSFX();
        Run(CallForHelp());
    }

    protected override void OnContactEnter(Collider other)
    {
        // Whoever is on the way to somewhere else only passes by.
        if (other.Object.Tag == "Player" && other.Object.Get<Map_PlayerController>()?.IsLedTo(Position + Middle, came) == true)
        {
            TryStartSideTask();
        }
    }

    protected override void OnDestroy()
    {
        // The tween and the camera's focus reach beyond this object, so a sequence cut short has
        // to let go of them here.
        zoom?.Stop();
        if (isProcessing)
        {
            Camera.Main.Get<CameraController_Map>()?.FollowPlayer();
        }
    }

    /// <summary>Zumi tells of it as soon as he is near and nobody speaks.</summary>
    private IEnumerator<Wait> CallForHelp()
    {
        yield return Wait.Until(() => IsNear && Sounds.Said is null && !CategorizedGameSuggestionManager.IsOpen);
        // Asked again because the wait may have lasted until somebody had already started the
        // sequence.
        if (!isProcessing)
        {
            Object.GetBelow<Person>().FirstOrDefault()?.Wave();
            VoiceManager_Map.Instance?.PlayHelpVoice();
        }
    }

    private void PlayNear(SoundClip? clip)
    {
        if (IsNear)
        {
            AudioManager_Map.Instance?.PlayOneShot(clip, 1, 0.95f, 1.05f);
        }
    }

    private IEnumerator<Wait> PlayHappyThenStartTask()
    {
        isProcessing = true;
        Object.GetBelow<Person>().FirstOrDefault()?.Feel(Feeling.Glad);
        playtriggerSFX();
        var camera = Camera.Main.Get<CameraController_Map>();
        if (zoomCameraOnInteract)
        {
            camera?.FocusOn(Object);
            zoom = Camera.Main.SizeTo(camera?.Fitting(zoomedOrthographicSize) ?? zoomedOrthographicSize, zoomDuration).Ease(Ease.OutCubic);
        }
        // If the player or either component is missing, walk and cheer are skipped, but the task
        // still starts below.
        if (Find.Tagged("Player") is { } player && player.Get<Map_PlayerController>() is { } legs && player.Get<PlayerAnimatorController>() is { } body)
        {
            legs.DisableMovement();
            body.SetAnimationLocked(true);
            // Waits for the whole walk, so that the happy animation starts only when the mascot
            // has stopped. Movement stays disabled and the animation locked until that animation's
            // length has passed.
            yield return Run(MovePlayerNearInteractable(player, legs, body));
            var length = body.PlayHappy(happyStateName);
            VoiceManager_Map.Instance?.PlayObjectiveClickVoice();
            yield return Wait.Seconds(length);
            body.SetAnimationLocked(false);
            legs.EnableMovement();
        }
        camera?.FollowPlayer();
        zoom = Camera.Main.SizeTo(camera?.GameplayCameraSize ?? Camera.Main.HalfHeight, zoomDuration).Ease(Ease.OutCubic);
        // Cleared before the handover: StartSideTask sets the active task itself, or only warns if
        // another is running.
        isProcessing = false;
        SideTaskManager.Instance?.StartSideTask(sideTaskData);
    }

    private IEnumerator<Wait> MovePlayerNearInteractable(SceneObject player, Map_PlayerController legs, PlayerAnimatorController body)
    {
        var (feet, way) = (player.Need<TownBody>(), new TownWay());
        // Ends within 0.85 of the target, after 8 seconds, or when no direction is left. In each
        // case the caller goes on from wherever the mascot stands, so a blocked way can't hold up
        // the task.
        for (var end = Clock.Now + LongestWalk; Clock.Now < end && Vector2.Distance(player.Position, Position) > standDistanceFromCenter;)
        {
            var direction = way.Direction(player.Position, Position);
            if (direction == Vector2.Zero)
            {
                break;
            }
            // The controller, which is frozen, stops the body in every frame: so the steps are made here.
            var step = direction * legs.moveSpeed;
            // TownGround.Step slides along what is solid; without a TownGround the mascot goes
            // straight. The step is a speed per second, hence Clock.Delta here, while the
            // animation below gets the speed itself.
            player.Position = TownGround.Instance?.Step(player.Position, step * Clock.Delta) ?? player.Position + step * Clock.Delta;
            body.ForceUpdateAnimation(step);
            yield return Wait.Frame;
        }
        // Both are set to zero after every way out of the loop, so that neither body nor animation
        // keeps the last step's motion.
        feet.Velocity = Vector2.Zero;
        body.ForceUpdateAnimation(Vector2.Zero);
    }
}
