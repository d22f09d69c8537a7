/*
 * Passes the gift box's animation events on: the two finished events move the manager's sequence
 * forward, the other two make sound, and a missing manager is passed over.
 */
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
