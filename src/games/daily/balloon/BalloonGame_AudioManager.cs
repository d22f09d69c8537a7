namespace Velundra.Games.Daily.Balloon;

/// <summary>Who speaks when in the minute at the pump, its sounds, and its music, which rises with the balloons.</summary>
public sealed class BalloonGame_AudioManager : Component
{
    /// <summary>So late nobody begins a song; and a little later nobody begins anything, so that the end needn't cut in.</summary>
    private const float NoSong = 13, NoWord = 5;

    /// <summary>Explains; everything else is Zumi's.</summary>
    public AudioSource narratorAudioSource = null!;

    public AudioSource zumiAudioSource = null!;
    public AudioSource sfxAudioSource = null!;
    public AudioSource backMusicAudioSource = null!;
    public ButtonManager buttonManager = null!;

    public SoundClip[] tutorialVoice = [];
    public SoundClip[] entranceVoice = [];
    public SoundClip[] pumpVoice = [];
    public SoundClip[] singVoice = [];
    public SoundClip[] gameOverVoice = [];

    /// <summary>For no balloon, one, two and so on; the last for all that are more.</summary>
    public SoundClip[] RecordVoice = [];

    public SoundClip? balloonMoveUp;
    public SoundClip? balloonStateChange;
    public SoundClip? reward;
    public SoundClip? pump;
    public SoundClip? btnClick;
    public SoundClip? gameOver;
    public SoundClip? _10SecRemaining;
    public SoundClip? _3SecRemaining;
    public SoundClip? startMusic;
    public SoundClip? loopMusic;
    public SoundClip? endMusic;

    private SoundClip? lastVoiceClip;

    public bool IsSpeaking => Sounds.Said is not null;

    public void PlayVoiceLine(string line)
    {
        var cutsIn = line is "Entrance" or "GameOver";
        var lateness = line switch { "Sing" => NoSong, "Pump" => NoWord, _ => 0 };
        var isEnough = line is "Sing" or "Pump" && Speech.IsEnough;
        if ((IsSpeaking && !cutsIn) || isEnough || buttonManager.countDown < lateness || Pick(line) is not { } clip)
        {
            return;
        }
        StopClip();
        (line == "Tutorial" ? narratorAudioSource : zumiAudioSource).Play(clip);
        if (line == "Entrance")
        {
            // The child needn't wait for his last word.
            buttonManager.StartGame();
        }
    }

    /// <summary>Now, if nobody speaks and there is time for it; otherwise not at all.</summary>
    public void PlayClip(SoundClip? clip, float delay = 0)
    {
        if (!IsSpeaking && clip is not null && buttonManager.countDown > NoWord)
        {
            CallLater(() => zumiAudioSource.Play(clip), delay);
        }
    }

    public void StopClip()
    {
        narratorAudioSource.Stop();
        zumiAudioSource.Stop();
    }

    public void PlaySFX(string sfxName)
    {
        var clip = sfxName switch
        {
            "MoveUp" => balloonMoveUp,
            "StateChange" => balloonStateChange,
            "Reward" => reward,
            "Pump" => pump,
            "BtnClick" => btnClick,
            "GameOver" => gameOver,
            "10Sec" => _10SecRemaining,
            "3Sec" => _3SecRemaining,
            _ => null,
        };
        if (sfxName is "10Sec" or "3Sec")
        {
            // Beside all that is heard from here already, such as the applause for a balloon.
            (sfxAudioSource.Clip, sfxAudioSource.Loop) = (clip, true);
            sfxAudioSource.Play();
        }
        sfxAudioSource.PlayOneShot(clip);
    }

    public void SetStartMusic() => PlayMusic(startMusic, loops: true);

    public void SetLoopMusic() => PlayMusic(loopMusic, loops: true);

    public void SetEndMusic() => PlayMusic(endMusic, loops: false);

    /// <summary>A tone higher with every balloon, up to a point.</summary>
    public void Raise(int balloons) => backMusicAudioSource.Pitch = MathF.Pow(2, Math.Min(balloons, 4) / 12f);

    protected override void OnFrame()
    {
        if (buttonManager.gameOver && sfxAudioSource.Loop)
        {
            // Only the ticking ends, not the bell.
            (sfxAudioSource.Clip, sfxAudioSource.Loop) = (null, false);
        }
    }

    private void PlayMusic(SoundClip? clip, bool loops)
    {
        Raise(0);
        if (clip is not null && (backMusicAudioSource.Clip != clip || !backMusicAudioSource.IsPlaying))
        {
            backMusicAudioSource.Loop = loops;
            backMusicAudioSource.Play(clip);
        }
    }

    private SoundClip? Pick(string line)
    {
        var clips = line switch
        {
            "Tutorial" => tutorialVoice,
            "Entrance" => entranceVoice,
            "Pump" => pumpVoice,
            "Sing" => singVoice,
            "GameOver" => gameOverVoice,
            "Record" => RecordVoice,
            _ => [],
        };
        if (clips.Length == 0)
        {
            return null;
        }
        if (line == "Record")
        {
            return clips[Math.Min(buttonManager.balloonCount, clips.Length - 1)];
        }
        if (line == "Entrance" && buttonManager.firstRound)
        {
            return clips[0];
        }
        var others = clips.Where(clip => clip != lastVoiceClip).ToList();
        return lastVoiceClip = Chance.Pick(others.Count > 0 ? others : [.. clips]);
    }
}
