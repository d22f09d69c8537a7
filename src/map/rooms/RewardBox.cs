namespace Velundra.Map;

/// <summary>What a gift box tells while it moves.</summary>
public sealed class RewardBoxAnimationEvents : Component
{
    public RewardPanelManager? manager;
    public SoundClip? GiftOpen;
    public float Volume = 1;

    public void OnShowAnimFinished() => manager?.OnShowAnimFinished();

    public void OnCloseAnimFinished() => manager?.OnCloseAnimFinished();

    public void PlaySFX() => AudioManager_Map.Instance?.PlayOneShot(GiftOpen, Volume, 0.95f, 1.05f);

    public void PlayVoice() => VoiceManager_Reward.Instance?.PlayRewardBoxVoice();
}

/// <summary>A gift that does something when it is touched.</summary>
public sealed class RewardItem : Component
{
    public Action? onClickAction;
    public bool isClickable;

    public void Setup(Action callback) => onClickAction = callback;

    public void SetClickable(bool clickable) => isClickable = clickable;

    protected override void OnClick(Touch touch)
    {
        if (isClickable)
        {
            onClickAction?.Invoke();
        }
    }
}
