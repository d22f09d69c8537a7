/*
 * Lets Zumi speak by chance: at once when a gift or a piece of furniture calls for it, and now and
 * then on its own in a room. The first component plays on request and publishes IsPlaying through
 * Instance. The second runs an endless routine that waits, checks whether the moment suits, and
 * rolls for a remark, while its OnFrame notes when the gift panel closes.
 */
namespace Velundra.Map;

/// <summary>What Zumi says to a gift box that opens, and to a new piece of furniture.</summary>
public sealed class VoiceManager_Reward : Component
{
    public float rewardBoxVoiceChancePercent = 100;
    public List<SoundClip> rewardBoxVoices = [];
    public float objectUnlockVoiceChancePercent = 100;
    public List<SoundClip> objectUnlockVoices = [];

    private AudioSource voiceAudioSource = null!;

    [NotInScene]
    public static VoiceManager_Reward? Instance { get => Only<VoiceManager_Reward>.Here; private set => Only<VoiceManager_Reward>.Here = value; }

    public bool IsPlaying => voiceAudioSource.IsPlaying;

    public void StopVoice() => voiceAudioSource.Stop();

    public void PlayRewardBoxVoice() => Play(rewardBoxVoices, rewardBoxVoiceChancePercent);

    public void PlayObjectUnlockVoice() => Play(objectUnlockVoices, objectUnlockVoiceChancePercent);

    protected override void OnCreate()
    {
        Instance = this;
        voiceAudioSource = Get<AudioSource>() ?? Object.Add<AudioSource>();
    }

    private void Play(List<SoundClip> clips, float chance)
    {
        // A voice that is still speaking is not interrupted; the new request is dropped. At 100
        // the roll is skipped, and 0 is ruled out beforehand because a roll of 0 would pass it.
        if (!IsPlaying && chance > 0 && (chance >= 100 || chance >= Chance.Range(0, 100f)))
        {
            voiceAudioSource.Play(Deck.Draw(clips));
        }
    }
}

/// <summary>
/// Now and then Zumi has something to say in a room, but never while its gift is open, nor where there is nothing yet to play with.
/// </summary>
public sealed class VoiceManager_ObjectiveInterior : Component
{
    public List<SoundClip> objectiveInteriorVoices = [];
    public float playChancePercent = 25;
    public float minDelayBetweenAttempts = 15;
    public float maxDelayBetweenAttempts = 30;
    public float initialDelay = 3;
    public SceneObject? rewardPanel;
    public bool blockWhileRewardVoiceIsPlaying = true;
    public float delayAfterRewardPanelClosed = 1.5f;

    private AudioSource source = null!;
    /// <summary>
    /// Minus infinity means no panel has closed yet, so the delay does not hold back the first
    /// remark.
    /// </summary>
    private double rewardPanelClosedTime = float.NegativeInfinity;
    private bool wasRewardPanelOpen;

    public void StopVoice() => source.Stop();

    protected override void OnCreate() => source = Get<AudioSource>() ?? Object.Add<AudioSource>();

    protected override void OnStart() => Run(Wonder());

    protected override void OnFrame()
    {
        var isOpen = rewardPanel is { IsActive: true };
        // True just in the frame where the panel goes from open to closed. A close at second 10
        // keeps Zumi quiet until 11.5.
        if (wasRewardPanelOpen && !isOpen)
        {
            rewardPanelClosedTime = Clock.Now;
        }
        wasRewardPanelOpen = isOpen;
    }

    private IEnumerator<Wait> Wonder()
    {
        yield return Wait.Seconds(initialDelay);
        while (true)
        {
            // Sorting the two delays lets them be entered in either order.
            yield return Wait.Seconds(Chance.Range(Math.Min(minDelayBetweenAttempts, maxDelayBetweenAttempts), Math.Max(minDelayBetweenAttempts, maxDelayBetweenAttempts)));
            // Whoever tells what a finger has just touched finishes first.
            yield return Speech.Silence();
            // Judged after both waits, since a panel may have opened meanwhile. A failed check or
            // roll costs this turn, and the next comes after a new delay.
            var isCalm = !wasRewardPanelOpen && Clock.Now - rewardPanelClosedTime >= delayAfterRewardPanelClosed
                && Find.All<EnvironmentInteractable>().Any(item => item.IsUnlocked)
                && !(blockWhileRewardVoiceIsPlaying && VoiceManager_Reward.Instance is { IsPlaying: true });
            if (isCalm && playChancePercent > 0 && playChancePercent >= Chance.Range(0, 100f))
            {
                source.Remark(objectiveInteriorVoices);
            }
        }
    }
}
