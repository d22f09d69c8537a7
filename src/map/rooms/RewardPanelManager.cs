/*
 * Decides at the start whether this visit brings a gift, and leads it from the closed box to the
 * piece in the room. PrepareGift fills the slot, the end of the box's first animation allows a
 * touch, OpenBox starts the second, and its end runs Finish, which stores the reward and then lets
 * Unlock show it. The flags keep this order, so an animation event that comes twice or too early
 * has no effect. A reward id ties the thing in the box to its piece of furniture.
 */
namespace Velundra.Map;

/// <summary>Which piece of the room a reward is.</summary>
public sealed class EnvironmentObjectMapping
{
    public int rewardId;
    public SceneObject? environmentObject;
}

/// <summary>On what comes out of a gift box: which furniture it is.</summary>
public sealed class RewardItemInfo : Component
{
    public int rewardId;
}

/// <summary>
/// The gift of a room. Who has earned it opens a box, finds a piece that was still missing, and sees it take its place; who
/// has everything finds a star.
/// </summary>
public sealed class RewardPanelManager : Component
{
    private const string Sparkle = "ItemSparkleSoftYellow";
    private const string Locked = "New State";

    /// <summary>In which the gift lies.</summary>
    public SceneObject slot = null!;
    public SceneObject panel = null!;
    public Group panelCanvasGroup = null!;
    public Animator? boxAnimator;
    public string continueTriggerName = "Open";
    public List<SceneObject> allRewardPrefabs = [];
    public SceneObject? starRewardPrefab;
    public List<EnvironmentObjectMapping> environmentObjects = [];
    public string unlockAnimationStateName = "Unlock";
    public string completedStateName = "UnlockedIdle";
    public Camera? targetCamera;
    public float cameraFocusDuration = 1.2f;
    public Ease cameraFocusEase = Ease.OutCubic;
    public RewardCameraDrag? rewardCameraDrag;
    public SoundClip? SFXunluck;
    public float Volume = 1;

    /// <summary>
    /// Stays empty when the gift is a star; Finish then has no piece to unlock or show.
    /// </summary>
    private readonly List<int> selectedRewardIds = [];
    private readonly List<ParticleSystem> spawnedStarParticles = [];
    private bool isFallbackStarReward;
    /// <summary>
    /// True from the beginning, so IsGiving already holds before OnStart has decided.
    /// </summary>
    private bool rewardClaimAllowed = true;
    private bool hasShowAnimationFinished;
    private bool isClosingSequenceRunning;

    /// <summary>The box is there, and nothing happens until the child opens it.</summary>
    public bool IsWaitingForPlayerInput { get; private set; }

    /// <summary>The box that a touch would open now.</summary>
    public SceneObject? ClosedBox => IsWaitingForPlayerInput ? boxAnimator?.Object : null;

    /// <summary>From the box's coming until its piece stands in the room.</summary>
    public bool IsGiving => rewardClaimAllowed;

    private static string Room => Scenes.Active.Name;

    private RewardCameraDrag? Drag => rewardCameraDrag.Exists() ? rewardCameraDrag : RewardCameraDrag.Instance;

    /// <summary>The box has come.</summary>
    public void OnShowAnimFinished()
    {
        // Counts once: a repeated event must not make a box that was already opened wait for a
        // touch again.
        if (!hasShowAnimationFinished)
        {
            hasShowAnimationFinished = true;
            IsWaitingForPlayerInput = true;
        }
    }

    /// <summary>The gift is out of its box.</summary>
    public void OnCloseAnimFinished()
    {
        // Set by OpenBox and taken back before Finish runs, so a second event can't give the
        // reward twice.
        if (isClosingSequenceRunning)
        {
            isClosingSequenceRunning = false;
            Run(Finish());
        }
    }

    /// <summary>The button that leads back.</summary>
    public void BackMap()
    {
        if (TownFlow.Instance is { } flow)
        {
            flow.ReturnToMap();
        }
        else
        {
            Scenes.Load("Map");
        }
    }

    /// <summary>Lets the view glide sideways to a place of the room.</summary>
    public Tween? FocusCameraOnObject(Vector2 place)
    {
        if ((targetCamera.Exists() ? targetCamera : Camera.Main) is not { } camera)
        {
            return null;
        }
        var drag = Drag;
        // The drag's late frame would pull the camera towards its own target all through the
        // glide, so it rests until the glide is over.
        drag?.Enabled = false;
        camera.Object.StopTweens();
        // Clamped like a drag, so a piece near the wall doesn't show what lies beyond the room.
        // Without a drag component the piece's own x is used.
        var x = drag?.ClampCameraPosition(new Vector2(place.X, camera.Position.Y)).X ?? place.X;
        return camera.Object.MoveXTo(x, cameraFocusDuration).Ease(cameraFocusEase).Then(() =>
        {
            // Before the drag wakes up: its target is still the place from before the glide, and
            // the view would slide back there.
            drag?.SnapTargetToCurrentPosition();
            drag?.Enabled = true;
        });
    }

    protected override void OnStart()
    {
        foreach (var (id, thing) in Furniture())
        {
            thing.ActiveSelf = true;
            AnimatorOf(thing)?.Play(IsUnlocked(id) ? completedStateName : Locked);
        }
        // A waiting gift is enough by itself. Without one, the visit must not be a direct reward
        // visit and the room must not be on cooldown. Where neither TownFlow nor TaskManager
        // exists, the second half holds and the box comes.
        rewardClaimAllowed = TaskManager.Instance?.HasGift(Room) == true
            || TownFlow.Instance is not { WasDirectRewardVisit: true } && TaskManager.Instance?.IsRewardGiftOnCooldown(Room) != true;
        if (rewardClaimAllowed)
        {
            PrepareGift();
        }
        else
        {
            HidePanel();
        }
    }

    protected override void OnFrame()
    {
        // Asks for a touch that begins now; a finger that was resting on the screen before the box
        // was ready doesn't open it.
        if (rewardClaimAllowed && IsWaitingForPlayerInput && !isClosingSequenceRunning && Touches.First is { Phase: TouchPhase.Began })
        {
            OpenBox();
        }
    }

    private static bool IsUnlocked(int id) => PlayerDataManager.Instance?.IsRewardUnlocked(id) == true;

    private static Animator? AnimatorOf(SceneObject thing) => thing.Get<EnvironmentInteractable>()?.animator ?? thing.Get<Animator>();

    private IEnumerable<(int Id, SceneObject Thing)> Furniture() =>
        environmentObjects.Where(mapping => mapping.environmentObject.Exists()).Select(mapping => (mapping.rewardId, mapping.environmentObject!));

    private void PrepareGift()
    {
        foreach (var left in slot.Children)
        {
            left.Destroy();
        }
        panel.ActiveSelf = true;
        (panelCanvasGroup.Alpha, panelCanvasGroup.CatchesTouches, panelCanvasGroup.Interactable) = (0, false, false);
        // Without player data nothing counts as missing, which leads to the star. Prefabs without
        // a RewardItemInfo are passed over, as they have no id to unlock.
        var missing = PlayerDataManager.Instance is null
            ? []
            : allRewardPrefabs.FindAll(gift => gift.Get<RewardItemInfo>() is { } info && !IsUnlocked(info.rewardId));
        isFallbackStarReward = missing.Count == 0;
        // With 401 and 405 still locked, one of the two is picked; with none locked, it is the
        // star. If no star is set either, the panel and this object are switched off.
        if ((isFallbackStarReward ? starRewardPrefab : Chance.Pick(missing)) is not { } template)
        {
            Log.Error($"{Room} has no gift left and no star");
            HidePanel();
            Object.ActiveSelf = false;
            return;
        }
        var gift = template.Copy(slot);
        gift.Get<Element>()?.AnchoredPosition = Vector2.Zero;
        if (!isFallbackStarReward)
        {
            selectedRewardIds.Add(gift.Need<RewardItemInfo>().rewardId);
        }
        else if (SparkleOf(gift) is { } sparkle)
        {
            // Kept still while the box is closed; OpenBox plays it.
            sparkle.Stop();
            sparkle.Clear();
            spawnedStarParticles.Add(sparkle);
        }
        // The panel fades in for half a second but catches touches from the start, so nothing
        // behind it reacts in the meantime.
        panelCanvasGroup.FadeTo(1, 0.5f);
        (panelCanvasGroup.CatchesTouches, panelCanvasGroup.Interactable) = (true, true);
        boxAnimator?.Play("Show", 0);
    }

    private static ParticleSystem? SparkleOf(SceneObject gift)
    {
        // Looks at inactive ones too, since OpenBox switches the sparkle on itself. The one with
        // the known name goes first, otherwise whichever is found first.
        var all = gift.GetBelow<ParticleSystem>(inactive: true).ToList();
        return all.Find(particles => particles.Object.Name == Sparkle) ?? all.FirstOrDefault();
    }

    private void OpenBox()
    {
        var owned = Store.Text("UnlockedRewards");
        // Counts what was owned before this gift: "401,405" gives 2. The blank case is asked first
        // because splitting an empty text still yields one part.
        PostHogClient.Track("on_map_gift_clicked", ("items_collected", string.IsNullOrWhiteSpace(owned) ? 0 : owned.Split(',').Length));
        IsWaitingForPlayerInput = false;
        // Has to be set before the trigger and before the direct call below, as
        // OnCloseAnimFinished ignores whatever comes without it.
        isClosingSequenceRunning = true;
        HandTutorial.Here?.GetObject(null, null);
        VoiceManager_Reward.Instance?.PlayRewardBoxVoice();
        if (boxAnimator is null)
        {
            // No animator means no event at the end, so the sequence goes on from here at once.
            OnCloseAnimFinished();
            return;
        }
        boxAnimator.Trigger(continueTriggerName);
        foreach (var sparkle in spawnedStarParticles)
        {
            sparkle.Object.ActiveSelf = true;
            sparkle.Play();
        }
    }

    private IEnumerator<Wait> Finish()
    {
        // The child's from now on, whatever happens to the window. First it is given: who is cut off between the two still has it.
        if (isFallbackStarReward)
        {
            Store.Set(ReturnProtocol.Coins, Store.Int(ReturnProtocol.Coins) + 1);
        }
        selectedRewardIds.ForEach(id => PlayerDataManager.Instance?.UnlockReward(id));
        // The cooldown starts when the gift is given, not when the box appears: leaving without
        // opening it doesn't start one.
        TaskManager.Instance?.StartRewardGiftCooldown(Room);
        yield return Wait.Seconds(1);
        yield return panelCanvasGroup.FadeTo(0, 0.5f);
        // Nothing that can't be seen lies over the room.
        HidePanel();
        for (var i = 0; i < selectedRewardIds.Count; i++)
        {
            var id = selectedRewardIds[i];
            // An id without a piece in this room yields an empty pair whose Thing is null. It is
            // skipped here, though its reward is already stored.
            if (Furniture().FirstOrDefault(known => known.Id == id).Thing is { } thing)
            {
                // Hands each wait of Unlock on to this routine, so the pieces arrive one after the
                // other.
                foreach (var wait in Unlock(thing, i == selectedRewardIds.Count - 1))
                {
                    yield return wait;
                }
            }
        }
        Object.ActiveSelf = false;
    }

    private IEnumerable<Wait> Unlock(SceneObject thing, bool isLast)
    {
        thing.ActiveSelf = true;
        yield return Wait.On(FocusCameraOnObject(thing.Position));
        if (AnimatorOf(thing) is not { } animator)
        {
            // The piece is active and the view has gone there, but without an animator there is no
            // arrival to play or to wait for.
            yield break;
        }
        animator.Play(unlockAnimationStateName, 0);
        AudioManager_Map.Instance?.PlayOneShot(SFXunluck, Volume, 0.95f, 1.05f);
        VoiceManager_Reward.Instance?.PlayObjectUnlockVoice();
        Find.First<RoomHost>()?.Admire(isNew: true);
        // Right after Play the animator may still report its former state; the wait below would
        // take that for the end and stop immediately.
        yield return Wait.Frame;
        yield return Wait.Until(() => animator.State.Name != unlockAnimationStateName || animator.State.Progress >= 1, 6, $"the arrival of {thing.Name}");
        // A pause between two pieces; after the last there is nothing to wait for.
        if (!isLast)
        {
            yield return Wait.Seconds(0.8f);
        }
    }

    private void HidePanel()
    {
        (panelCanvasGroup.Alpha, panelCanvasGroup.CatchesTouches, panelCanvasGroup.Interactable) = (0, false, false);
        panel.ActiveSelf = false;
    }
}
