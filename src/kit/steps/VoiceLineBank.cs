namespace Velundra.Kit;

/// <summary>A name that a game asks for, and the clips that answer it, each time another.</summary>
public sealed class VoiceLine
{
    public string name = "";
    public List<SoundClip> clips = [];
}

/// <summary>The same for effects.</summary>
public sealed class SFX
{
    public string name = "";
    public List<SoundClip> clips = [];
}

/// <summary>All that is said and heard in a step game, by name. It decides what may interrupt what.</summary>
public abstract class VoiceLineBank : Component
{
    /// <summary>Plays after which a child knows what to do, and how long it is given to begin by itself.</summary>
    private const int PlaysToLearn = 2;
    private const float TimeToBegin = 3;

    public AudioSource? narratorAudioSource;
    public AudioSource? sfxAudioSource;
    public List<VoiceLine> voiceLines = [];
    public List<SFX> sfx = [];

    private readonly Dictionary<string, VoiceLine> voiceLookup = [];
    private readonly Dictionary<string, SFX> sfxLookup = [];

    [NotInScene]
    public static VoiceLineBank? Instance { get; private set; }

    /// <summary>Somebody does, whoever it is: a reminder is not cut short either.</summary>
    public bool IsSpeaking => Sounds.Said is not null;

    public bool IsSaying(string line) => Sounds.Said is { } clip && voiceLookup.GetValueOrDefault(line)?.clips.Contains(clip) == true;

    public void PlayVoiceLine(string line)
    {
        if (!MaySpeak(line) || voiceLookup.GetValueOrDefault(line) is not { clips.Count: > 0 } known)
        {
            return;
        }
        var clip = Deck.Draw(known.clips)!;
        narratorAudioSource?.PlayOneShot(clip);
        Spoken(clip);
    }

    /// <summary>
    /// Says what there is to do as soon as nobody speaks, unless the child has done it by then. Who has done it in two plays hears
    /// it only when it doesn't begin by itself.
    /// </summary>
    /// <param name="line">What is said.</param>
    /// <param name="isDone">Whether it is pointless by then.</param>
    /// <param name="since">The play that has brought it into the game.</param>
    public void Ask(string line, Func<bool> isDone, int since = 1) => Run(AskInTurn(line, isDone, isKnown: Plays.Number >= since + PlaysToLearn));

    /// <summary>One of the clips of this name.</summary>
    public SoundClip? Clip(string line) => voiceLookup.GetValueOrDefault(line) is { } known ? Deck.Draw(known.clips) : null;

    /// <summary>This is to be done now: whoever asks Zumi hears it at once.</summary>
    public void Expect(string line)
    {
        if (voiceLookup.GetValueOrDefault(line) is { clips: [var clip, ..] })
        {
            Find.First<Reminder>()?.Expect(clip);
        }
    }

    public void PlaySFX(string name)
    {
        if (sfxLookup.GetValueOrDefault(name) is { clips.Count: > 0 } known)
        {
            sfxAudioSource?.PlayOneShot(Chance.Pick(known.clips));
        }
    }

    /// <summary>Says a single clip after a while, also over a running line.</summary>
    public void PlayClip(SoundClip? clip, float delay) => CallLater(() => narratorAudioSource?.PlayOneShot(clip), delay);

    public void StopClip() => narratorAudioSource?.Stop();

    protected virtual bool MaySpeak(string line) => !IsSpeaking;

    protected virtual void Spoken(SoundClip clip)
    {
    }

    protected override void OnCreate()
    {
        Instance = this;
        foreach (var line in voiceLines)
        {
            voiceLookup[line.name] = line;
        }
        foreach (var effect in sfx)
        {
            sfxLookup[effect.name] = effect;
        }
    }

    protected override void OnDestroy() => Instance = Instance == this ? null : Instance;

    private IEnumerator<Wait> AskInTurn(string line, Func<bool> isDone, bool isKnown)
    {
        Expect(line);
        if (isKnown)
        {
            for (var still = 0f; still < TimeToBegin && !isDone(); still = Touches.AreAtRest && !IsSpeaking ? still + Clock.Delta : 0)
            {
                yield return Wait.Frame;
            }
        }
        yield return Wait.Until(() => !IsSpeaking, 10, "the narrator");
        if (!isDone())
        {
            PlayVoiceLine(line);
        }
    }
}
