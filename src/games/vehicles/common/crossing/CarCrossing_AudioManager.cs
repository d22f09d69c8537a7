namespace Velundra.Games.Vehicles.Common;

/// <summary>All that is heard at a crossing, by name: groups of lines that take turns, and effects.</summary>
public sealed class CarCrossing_AudioManager : Component
{
    private const float Patience = 3;

    public AudioSource narratorAudioSource = null!;
    public AudioSource sfxAudioSource = null!;

    public List<SoundClip> startupNarration = [];
    public List<SoundClip> mistakeVoice = [];
    public List<SoundClip> columnFullVoice = [];
    public List<SoundClip> applauseVoices = [];
    public List<SoundClip> stepCompleteVoice = [];
    public List<SoundClip> successVoice = [];
    public List<SoundClip> gameCompleteVoice = [];

    public SoundClip? carEnter;
    public SoundClip? blockCollision1;
    public SoundClip? blockCollision2;
    public SoundClip? blockCollision3;
    public SoundClip? columnDone;
    public SoundClip? blockDrop;
    public SoundClip? blockPickUp;
    public SoundClip? spawnIntro;
    public SoundClip? starReward;
    public SoundClip? carMoving;

    /// <summary>Of two lines for the same moment, one; nobody is interrupted for it, and not every mistake is worth a word.</summary>
    public void PlayVoiceLine(string group)
    {
        var lines = Lines(group);
        if (lines.Count > 0 && (group != "MistakeVoices" || Chance.OneIn(2)))
        {
            narratorAudioSource.Remark(lines);
        }
    }

    /// <summary>It waits for its turn, but not long: then something else has happened.</summary>
    public void SayVoiceLine(string group) => PlayClip(Deck.Draw(Lines(group)));

    public void PlayClip(SoundClip? clip) => narratorAudioSource.SayWithin(Patience, clip);

    /// <summary>Many cars that come down at once make one sound.</summary>
    public void PlaySFX(string name)
    {
        if (!sfxAudioSource.IsPlaying || !name.Contains("Collision", StringComparison.Ordinal))
        {
            sfxAudioSource.PlayOneShot(Effect(name));
        }
    }

    private List<SoundClip> Lines(string group) => group switch
    {
        "StartupNarration" => startupNarration,
        "MistakeVoices" => mistakeVoice,
        "ColumnFullVoices" => columnFullVoice,
        "ApplauseVoices" => applauseVoices,
        "StepCompleteVoices" => stepCompleteVoice,
        "SuccessVoices" => successVoice,
        "GameCompleteVoices" => gameCompleteVoice,
        _ => [],
    };

    private SoundClip? Effect(string name) => name switch
    {
        "CarEnter" => carEnter,
        "Collision1" => blockCollision1,
        "Collision2" => blockCollision2,
        "Collision3" => blockCollision3,
        "ColumnDone" => columnDone,
        "Drop" => blockDrop,
        "PickUp" => blockPickUp,
        "Spawn" => spawnIntro,
        "Reward" => starReward,
        "CarMove" => carMoving,
        _ => null,
    };
}
