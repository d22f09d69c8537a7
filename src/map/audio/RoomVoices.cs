namespace Velundra.Map;

/// <summary>What Zumi says to a gift box that opens, and to a new piece of furniture.</summary>
public sealed class VoiceManager_Reward : Component
{
    public float rewardBoxVoiceChancePercent = 100;
    public List<SoundClip> rewardBoxVoices = [];
    public float objectUnlockVoiceChancePercent = 100;
    public List<SoundClip> objectUnlockVoices = [];

    private AudioSource voiceAudioSource = null!;
    private AudioClipShuffler boxes = null!;
    private AudioClipShuffler unlocks = null!;

    [NotInScene]
    public static VoiceManager_Reward? Instance
    {
        get => field.Exists() ? field : null;
        private set;
    }

    public bool IsPlaying => voiceAudioSource.IsPlaying;

    public void StopVoice() => voiceAudioSource.Stop();

    public void PlayRewardBoxVoice() => Play(boxes, rewardBoxVoiceChancePercent);

    public void PlayObjectUnlockVoice() => Play(unlocks, objectUnlockVoiceChancePercent);

    protected override void OnCreate()
    {
        Instance = this;
        voiceAudioSource = Get<AudioSource>() ?? Object.Add<AudioSource>();
        (boxes, unlocks) = (new AudioClipShuffler(rewardBoxVoices), new AudioClipShuffler(objectUnlockVoices));
    }

    private void Play(AudioClipShuffler clips, float chance)
    {
        if (!IsPlaying && chance > 0 && (chance >= 100 || chance >= Chance.Range(0, 100f)))
        {
            voiceAudioSource.Play(clips.GetNextClip());
        }
    }
}

/// <summary>Now and then Zumi has something to say in a room, but never while its gift is open.</summary>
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
    private AudioClipShuffler clips = null!;
    private float rewardPanelClosedTime = float.NegativeInfinity;
    private bool wasRewardPanelOpen;

    public void StopVoice() => source.Stop();

    protected override void OnCreate()
    {
        source = Get<AudioSource>() ?? Object.Add<AudioSource>();
        clips = new AudioClipShuffler(objectiveInteriorVoices);
    }

    protected override void OnStart() => Run(Wonder());

    protected override void OnFrame()
    {
        var isOpen = rewardPanel is { IsActive: true };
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
            yield return Wait.Seconds(Chance.Range(Math.Min(minDelayBetweenAttempts, maxDelayBetweenAttempts), Math.Max(minDelayBetweenAttempts, maxDelayBetweenAttempts)));
            var isCalm = !source.IsPlaying && !wasRewardPanelOpen && Clock.Now - rewardPanelClosedTime >= delayAfterRewardPanelClosed
                && !(blockWhileRewardVoiceIsPlaying && VoiceManager_Reward.Instance is { IsPlaying: true });
            if (isCalm && playChancePercent > 0 && playChancePercent >= Chance.Range(0, 100f))
            {
                source.Play(clips.GetNextClip());
            }
        }
    }
}
