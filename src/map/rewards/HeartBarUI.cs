namespace Velundra.Map;

/// <summary>Shows how happy the town is. When the bar is full a box comes up; opened, the bar begins anew.</summary>
public sealed class HeartBarUI : Component
{
    public float maxHappiness = 200;

    /// <summary>The filling, moved sideways inside of a mask.</summary>
    public Element fillRectTransform = null!;
    public ParticleSystem? fillParticles;
    public SceneObject? heartIcon;
    public SoundClip? heartGainSfx;
    public float sfxVolume = 1;

    /// <summary>The box.</summary>
    public SceneObject rewardPanel = null!;
    public Animator boxAnimator = null!;
    public string openTriggerName = "Open";
    public string showStateName = "Show";

    /// <summary>Shows who waits that the box wants a touch.</summary>
    public SceneObject? openHand;

    /// <summary>What the box pours out.</summary>
    public RewardStarSpawner? boxStars;
    public Element panelRect = null!;
    public Group panelCanvasGroup = null!;
    public Vector2 shownAnchoredPosition;
    public Vector2 hiddenAnchoredPosition = new(0, 250);
    public float showDuration = 0.35f;
    public float hideDuration = 0.3f;
    public float animationDuration = 0.3f;

    private readonly Patience patience = new(4);
    private Tween? slide;
    private Tween? filling;
    private float lastHappinessValue;
    private bool isWaitingForPlayerInput;
    private bool isRewardActive;

    public bool IsVisible { get; private set; }

    /// <summary>The bar is full: a box comes, or is there. The way to the next house waits for it.</summary>
    public bool HasBox => isRewardActive;

    /// <summary>Zumi is on his way into a house or to somebody, games are on offer, or the town is being left: the box would be hidden or torn away.</summary>
    private static bool IsElsewhere =>
        CategorizedGameSuggestionManager.IsOpen || Find.First<Map_PlayerController>() is { IsMovementEnabled: false }
        || Scenes.IsOpening || TownFlow.Instance is { IsLeaving: true };

    private Group BoxGroup => rewardPanel.Need<Group>();

    public Tween ShowPanel()
    {
        slide?.Stop();
        IsVisible = true;
        panelCanvasGroup.FadeTo(1, showDuration * 0.75f);
        return slide = panelRect.MoveTo(shownAnchoredPosition, showDuration).Ease(Ease.OutBack);
    }

    public Tween? HidePanel()
    {
        if (isRewardActive)
        {
            return null;
        }
        slide?.Stop();
        return slide = panelRect.MoveTo(hiddenAnchoredPosition, hideDuration).Ease(Ease.InBack).Then(() => IsVisible = false);
    }

    /// <summary>The child opens the box.</summary>
    public void OnRewardBoxTapped()
    {
        if (isWaitingForPlayerInput)
        {
            isWaitingForPlayerInput = false;
            Run(OpenBox());
        }
    }

    /// <summary>Whoever has looked at the town from above meanwhile is back.</summary>
    protected override void OnEnable() => AwaitBox();

    protected override void OnStart()
    {
        lastHappinessValue = PlayerDataManager.Instance?.ShownHappiness ?? 0;
        fillRectTransform.AnchoredPosition = PlaceOf(lastHappinessValue);
        PlayerDataManager.Instance?.OnHappinessChanged += AnimateBar;
        panelRect.AnchoredPosition = hiddenAnchoredPosition;
        rewardPanel.ActiveSelf = false;
        if (lastHappinessValue >= PlayerDataManager.MaxHappiness)
        {
            // The app was closed before the box could be opened.
            AnimateBar(lastHappinessValue);
        }
    }

    protected override void OnFrame()
    {
        if (!isWaitingForPlayerInput || CategorizedGameSuggestionManager.IsOpen)
        {
            return;
        }
        if (Touches.First is { Phase: TouchPhase.Began })
        {
            OnRewardBoxTapped();
        }
        else if (patience.IsOver())
        {
            openHand.Switch(true);
            VoiceManager_Reward.Instance?.PlayRewardBoxVoice();
        }
    }

    protected override void OnDestroy() => PlayerDataManager.Instance?.OnHappinessChanged -= AnimateBar;

    private Vector2 PlaceOf(float happiness) =>
        new(-(1 - Math.Clamp(happiness / PlayerDataManager.MaxHappiness, 0, 1)) * fillRectTransform.Width, 0);

    private void AnimateBar(float happiness)
    {
        if (isRewardActive)
        {
            // Full until its box is open.
            return;
        }
        if (happiness >= PlayerDataManager.MaxHappiness)
        {
            isRewardActive = true;
            AwaitBox();
        }
        if (happiness > lastHappinessValue)
        {
            fillParticles?.Play();
            VoiceManager_Map.Instance?.PlayHeartGainVoice();
            AudioManager_Map.Instance?.PlayOneShot(heartGainSfx, sfxVolume, 0.95f, 1.05f);
            heartIcon?.Hop(0.15f);
        }
        filling?.Stop();
        filling = fillRectTransform.MoveTo(PlaceOf(happiness), animationDuration).Ease(Ease.OutQuad).Then(() => fillParticles?.Stop());
        lastHappinessValue = happiness;
    }

    private void AwaitBox()
    {
        if (isRewardActive && Object.IsActive)
        {
            Run(ShowBox());
        }
    }

    private IEnumerator<Wait> ShowBox()
    {
        // The hearts that are still on their way arrive first.
        yield return Wait.Seconds(1.2f);
        yield return Wait.Until(() => RewardFlowManager.Instance is not { IsRewardActive: true }, 12, "the end of the task's reward");
        do
        {
            yield return Wait.Until(() => !IsElsewhere);
            // Zumi has something to say to the box, and ends what he is saying first.
            yield return Speech.Silence();
        }
        while (IsElsewhere);
        TaskGuidanceManager.Instance?.SetRewardBlocking(true);
        Find.First<Map_PlayerController>()?.DisableMovement();
        rewardPanel.ActiveSelf = true;
        BoxGroup.Alpha = 0;
        boxAnimator.Play(showStateName, 0, 0);
        yield return BoxGroup.FadeTo(1, 0.5f);
        yield return Wait.Until(() => boxAnimator.State.Name != showStateName, 2, "the box");
        VoiceManager_Reward.Instance?.PlayRewardBoxVoice();
        isWaitingForPlayerInput = true;
    }

    private IEnumerator<Wait> OpenBox()
    {
        openHand.Switch(false);
        boxAnimator.Trigger(openTriggerName);
        // The child's from now on, whether it waits for them or not. And then the next box has to be earned anew.
        PlayerDataManager.Instance?.BookReward(boxStars?.starCount ?? 0, 0);
        PlayerDataManager.Instance?.ResetHappiness();
        yield return Wait.Seconds(0.5f);
        boxStars?.SpawnRewardStars();
        yield return Wait.RealSeconds(2.7f);
        yield return BoxGroup.FadeTo(0, 0.5f);
        rewardPanel.ActiveSelf = false;
        isRewardActive = false;
        lastHappinessValue = PlayerDataManager.Instance?.ShownHappiness ?? 0;
        filling = fillRectTransform.MoveTo(PlaceOf(lastHappinessValue), 0.6f).Ease(Ease.InOutQuad).Then(() => HidePanel());
        Find.First<Map_PlayerController>()?.EnableMovement();
        TaskGuidanceManager.Instance?.SetRewardBlocking(false);
    }
}
