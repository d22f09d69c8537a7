namespace Velundra.Map;

public enum VoicePriority
{
    None,
    Ambient,
    Proximity,
    Guidance,
    Reward,
    Interaction,
}

public enum GuidanceContext
{
    Default,

    /// <summary>The child has picked the house itself.</summary>
    ManualOverride,

    /// <summary>A game is just over.</summary>
    PostTaskReturn,
}

/// <summary>The spoken name of a house.</summary>
public sealed class LocationVoiceEntry
{
    public string locationId = "";
    public SoundClip? locationNameClip;
}

/// <summary>How Zumi sends the child to a house: by a beginning that the house's name follows, or in general words.</summary>
public sealed class GuidanceVoiceConfig
{
    public float namedLocationChancePercent = 50;
    public List<SoundClip> prefixClips = [];
    public List<SoundClip> genericClips = [];
}

/// <summary>
/// All that Zumi says in the town goes through one mouth: what matters is not cut off by what doesn't, trifles don't pile
/// up, and nothing comes twice before everything of its kind has come.
/// </summary>
public sealed class VoiceManager_Map : Component
{
    private const float Breath = 0.05f;

    /// <summary>Before a beginning is quite over the name follows: into a pause somebody else would speak.</summary>
    private const float Link = 0.04f;

    /// <summary>What was said so often already comes this much more seldom each time.</summary>
    private const float Growth = 0.3f;

    public AudioSource voiceSource = null!;

    public List<SoundClip> welcomeVoices = [];
    public List<SoundClip> idlePoems = [];
    public List<SoundClip> movingPoems = [];
    public float poemCooldownSeconds = 15;
    public List<SoundClip> navigationPanelOpenVoices = [];
    public List<GuidanceVoiceConfig> defaultGuidance = [];
    public List<GuidanceVoiceConfig> overrideGuidance = [];
    public List<GuidanceVoiceConfig> postTaskGuidance = [];
    public List<LocationVoiceEntry> locationVoices = [];

    public float flowerVoiceChancePercent = 100;
    public float flowerVoiceCooldownSeconds = 5;
    public List<SoundClip> flowerVoices = [];
    public float fruitClickVoiceChancePercent = 100;
    public float fruitClickVoiceCooldownSeconds = 4;
    public List<SoundClip> fruitClickVoices = [];
    public float fruitProximityVoiceChancePercent = 100;
    public float fruitProximityVoiceCooldownSeconds = 10;
    public List<SoundClip> fruitProximityVoices = [];
    public float objectiveClickVoiceChancePercent = 100;
    public float objectiveClickVoiceCooldownSeconds = 3;
    public List<SoundClip> objectiveClickVoices = [];
    public float heartGainVoiceChancePercent = 100;
    public float heartGainVoiceCooldownSeconds = 5;
    public List<SoundClip> heartGainVoices = [];
    public float waterMovementVoiceChancePercent = 30;
    public float waterMovementVoiceCooldownSeconds = 6;
    public List<SoundClip> waterMovementVoices = [];
    public float rewardVoiceChancePercent = 100;
    public float rewardVoiceCooldownSeconds;
    public List<SoundClip> rewardVoices = [];
    public List<SoundClip> nonTaskEntryPrefixClips = [];

    /// <summary>Somebody in the street has a task for the child.</summary>
    public List<SoundClip> helpVoices = [];

    private readonly Dictionary<List<SoundClip>, (double Time, int Count)> said = [];
    private Routine? chainedVoiceRoutine;

    /// <summary>Said as soon as nobody speaks; what is newer takes its place.</summary>
    private (VoicePriority Priority, SoundClip?[] Clips)? next;
    private VoicePriority currentPriority;
    private double lastPoemTime = -999;

    [NotInScene]
    public static VoiceManager_Map? Instance { get => Only<VoiceManager_Map>.Here; private set => Only<VoiceManager_Map>.Here = value; }

    public bool IsPlaying
    {
        get
        {
            var isPlaying = voiceSource.IsPlaying || chainedVoiceRoutine is { IsDone: false };
            currentPriority = isPlaying ? currentPriority : VoicePriority.None;
            return isPlaying;
        }
    }

    public bool CanPlayVoice(VoicePriority priority, bool forcePlay) => forcePlay || !IsPlaying || currentPriority < priority;

    public void StopVoice()
    {
        Stop(chainedVoiceRoutine);
        (chainedVoiceRoutine, next) = (null, null);
        voiceSource.Stop();
        currentPriority = VoicePriority.None;
    }

    /// <summary>The way doesn't matter any more. All else he says to its end.</summary>
    public void StopGuidance()
    {
        next = next is { Priority: VoicePriority.Guidance } ? null : next;
        if (currentPriority == VoicePriority.Guidance)
        {
            StopVoice();
        }
    }

    public void PlayWelcomeVoice() => PlaySingleClip(Deck.Draw(welcomeVoices), VoicePriority.Guidance);

    public void PlayNavigationPanelOpenVoice() => PlaySingleClip(Deck.Draw(navigationPanelOpenVoices), VoicePriority.Guidance);

    public void PlayHelpVoice() => PlaySingleClip(Deck.Draw(helpVoices), VoicePriority.Guidance);

    public void PlayIdlePoem() => PlayPoem(idlePoems);

    public void PlayMovingPoem() => PlayPoem(movingPoems);

    public void PlayFlowerVoice() =>
        Remark(flowerVoices, flowerVoiceChancePercent, flowerVoiceCooldownSeconds, VoicePriority.Interaction, VoicePriority.Interaction);

    public void PlayFruitClickVoice() =>
        Remark(fruitClickVoices, fruitClickVoiceChancePercent, fruitClickVoiceCooldownSeconds, VoicePriority.Interaction, VoicePriority.Interaction);

    public void PlayFruitProximityVoice() =>
        Remark(fruitProximityVoices, fruitProximityVoiceChancePercent, fruitProximityVoiceCooldownSeconds, VoicePriority.Proximity, VoicePriority.Ambient);

    /// <summary>Whoever comes singing to a door, or talks of a tree beside it, needn't say as well that he is there.</summary>
    public void PlayObjectiveClickVoice()
    {
        if (!IsPlaying || currentPriority > VoicePriority.Proximity)
        {
            Remark(objectiveClickVoices, objectiveClickVoiceChancePercent, objectiveClickVoiceCooldownSeconds, VoicePriority.Interaction, VoicePriority.Interaction);
        }
    }

    public void PlayHeartGainVoice()
    {
        if (RewardFlowManager.Instance is not { IsRewardActive: true })
        {
            Remark(heartGainVoices, heartGainVoiceChancePercent, heartGainVoiceCooldownSeconds, VoicePriority.Interaction, VoicePriority.Ambient);
        }
    }

    public void PlayWaterMovementVoice() =>
        Remark(waterMovementVoices, waterMovementVoiceChancePercent, waterMovementVoiceCooldownSeconds, VoicePriority.Ambient, VoicePriority.None);

    public void PlayRewardVoice(bool forcePlay) =>
        Remark(rewardVoices, rewardVoiceChancePercent, rewardVoiceCooldownSeconds, VoicePriority.Reward, forcePlay ? (VoicePriority)int.MaxValue : VoicePriority.Reward);

    public void PlayGuidanceVoice(string locationId, GuidanceContext context = GuidanceContext.Default)
    {
        var configs = context switch
        {
            GuidanceContext.PostTaskReturn => postTaskGuidance,
            GuidanceContext.ManualOverride => overrideGuidance,
            _ => defaultGuidance,
        };
        if (configs.Count == 0)
        {
            return;
        }
        var config = configs[0];
        var name = NameOf(locationId);
        var isNamed = context != GuidanceContext.Default || Chance.Range(0, 100f) < config.namedLocationChancePercent;
        SoundClip?[] line = isNamed && name is not null ? [Deck.Draw(config.prefixClips), name] : [Deck.Draw(config.genericClips) ?? name];
        // Whoever greets finishes first. Only the child's own choice is answered at once.
        Say(VoicePriority.Guidance, waits: context != GuidanceContext.ManualOverride, line);
    }

    /// <summary>Says what a house is.</summary>
    public void PlayNonTaskLocationEntryVoice(string locationId)
    {
        if (NameOf(locationId) is { } name && Deck.Draw(nonTaskEntryPrefixClips) is { } prefix)
        {
            Say(VoicePriority.Interaction, waits: true, prefix, name);
        }
    }

    protected override void OnCreate() => Instance = this;

    private SoundClip? NameOf(string locationId) =>
        locationVoices.Find(entry => entry.locationId.Trim().Equals(locationId.Trim(), StringComparison.OrdinalIgnoreCase))?.locationNameClip;

    private void PlayPoem(List<SoundClip> poems)
    {
        if (Clock.Now - lastPoemTime >= poemCooldownSeconds && !IsPlaying && Sounds.Said is null)
        {
            lastPoemTime = Clock.Now;
            PlaySingleClip(Deck.Draw(poems), VoicePriority.Ambient);
        }
    }

    /// <param name="clips">Its group.</param>
    /// <param name="chance">In percent.</param>
    /// <param name="cooldown">Seconds from one of the group to the next.</param>
    /// <param name="priority">How much it matters.</param>
    /// <param name="blockedBy">A voice that matters so much or more is not interrupted; none is.</param>
    private void Remark(List<SoundClip> clips, float chance, float cooldown, VoicePriority priority, VoicePriority blockedBy)
    {
        var (time, count) = said.GetValueOrDefault(clips, (-999, 0));
        if (Clock.Now - time < cooldown * (1 + Growth * count)
            || (IsPlaying ? currentPriority >= blockedBy : Sounds.Said is not null && blockedBy <= VoicePriority.Interaction)
            || Chance.Range(0, 100f) >= Math.Clamp(chance, 0, 100)
            || Deck.Draw(clips) is not { } clip)
        {
            return;
        }
        said[clips] = (Clock.Now, count + 1);
        PlaySingleClip(clip, priority);
    }

    private void PlaySingleClip(SoundClip? clip, VoicePriority priority)
    {
        if (clip is not null)
        {
            // The way that he was about to tell is told afterwards.
            var later = next;
            StopVoice();
            currentPriority = priority;
            voiceSource.Play(clip);
            if (later is { } line)
            {
                Say(line.Priority, waits: true, line.Clips);
            }
        }
    }

    /// <param name="priority">How much it matters.</param>
    /// <param name="waits">Until nobody speaks any more; else it takes the place of what Zumi says now.</param>
    /// <param name="clips">One after the other.</param>
    private void Say(VoicePriority priority, bool waits, params SoundClip?[] clips)
    {
        if (!waits)
        {
            StopVoice();
        }
        next = (priority, clips);
        if (chainedVoiceRoutine is not { IsDone: false })
        {
            chainedVoiceRoutine = Run(SayAll(waits));
        }
    }

    private IEnumerator<Wait> SayAll(bool waits)
    {
        for (; next is not null; waits = true)
        {
            if (waits)
            {
                yield return Speech.Silence();
            }
            if (next is not { } line)
            {
                break;
            }
            (next, currentPriority) = (null, line.Priority);
            foreach (var clip in line.Clips)
            {
                voiceSource.Play(clip);
                var end = (clip?.Length ?? 0) - (clip == line.Clips[^1] ? 0 : Link);
                yield return Wait.Until(() => !voiceSource.IsPlaying || voiceSource.Time >= end);
            }
            yield return Wait.Seconds(Breath);
            currentPriority = VoicePriority.None;
        }
    }
}

/// <summary>Every clip once, in any order, before one comes again; and never the same twice in a row.</summary>
internal sealed class AudioClipShuffler(List<SoundClip> clips)
{
    private readonly List<SoundClip> pass = [];
    private int next;
    private SoundClip? last;

    public SoundClip? GetNextClip()
    {
        if (next >= pass.Count)
        {
            pass.Clear();
            pass.AddRange(clips);
            Chance.Shuffle(pass);
            if (pass.Count > 1 && pass[0] == last)
            {
                var other = Chance.Range(1, pass.Count);
                (pass[0], pass[other]) = (pass[other], pass[0]);
            }
            next = 0;
        }
        return last = next < pass.Count ? pass[next++] : null;
    }
}
