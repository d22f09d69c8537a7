namespace Velundra.Engine;

/// <summary>
/// Plays sounds for its object: one clip that can loop, pause and seek, and any number of one-shots beside it. All fall
/// silent when the object is switched off or destroyed; what must outlive it goes through <see cref="Sounds.PlayAt(SoundClip?, float)"/>.
/// Wait for the end with <c>Wait.Until(() => !source.IsPlaying)</c>.
/// </summary>
[InBundles]
public sealed class AudioSource : Component
{
    private const float SecondsToArrive = 1.5f;

    private readonly List<Voice> shots = [];
    private SoundClip? clip;
    private Voice? main;
    private float startAt;
    private bool hasStarted;
    private float fadeTo;
    private float fadeSpeed;
    private float arrival = 1; // a tune that begins in its middle comes up softly
    private EchoFilter? echo;
    private DistortionFilter? distortion;

    public SoundGroup Group { get; set; }

    /// <summary>What it plays is what the scene is about, and is heard as long as the family wants to hear anything.</summary>
    public bool IsSubject { get; set; }

    public bool PlayOnStart { get; set; }

    /// <summary>A new clip stops the old one and waits for <see cref="Play"/>; none is silence.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (value == clip)
            {
                return;
            }
            StopMain();
            clip = value;
            clip?.Prepare();
        }
    }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            if (main is not null)
            {
                main.Loop = value;
            }
        }
    }

    /// <summary>1 is the clip's own pitch and speed, 2 an octave higher and twice as fast.</summary>
    public float Pitch { get; set => Change(ref field, value); } = 1;

    public float Volume
    {
        get;
        set
        {
            fadeSpeed = 0;
            Change(ref field, Math.Clamp(value, 0, 1));
        }
    } = 1;

    /// <summary>Silent, while the time of all sounds runs on.</summary>
    public bool Muted { get; set { field = value; Tell(); } }

    /// <summary>True while the clip or a one-shot sounds; false while paused.</summary>
    public bool IsPlaying
    {
        get
        {
            var sounds = IsHeard(main);
            foreach (var shot in shots)
            {
                sounds |= IsHeard(shot);
            }
            return sounds;
        }
    }

    /// <summary>Seconds into the clip. Set before <see cref="Play"/>, it is where the clip begins.</summary>
    [NotInScene]
    public float Time
    {
        get => main is { IsOver: false } ? (float)main.Position : startAt;
        set
        {
            if (main is { IsOver: false })
            {
                main.Seek(value);
            }
            else
            {
                startAt = Math.Max(0, value);
            }
        }
    }

    /// <summary>From 0 to 1, how loud the voice is now, also when muted: a mouth can move with it.</summary>
    public float Loudness
    {
        get
        {
            var loudest = LoudnessOf(main);
            foreach (var shot in shots)
            {
                loudest = Math.Max(loudest, LoudnessOf(shot));
            }
            return loudest;
        }
    }

    /// <summary>From the beginning, or on from where it was paused.</summary>
    public void Play()
    {
        if (!CanPlay)
        {
            return;
        }
        if (main is { IsOver: false, Paused: true })
        {
            Resume();
            return;
        }
        StopMain(keepStart: true);
        SetPaused(false);
        if (clip is null)
        {
            return;
        }
        var group = GroupOf(clip, Loop);
        var isTune = group == SoundGroup.Music && Loop && startAt == 0;
        if (isTune && Tunes.TakeOver(clip) is { } same)
        {
            main = same;
            Tell();
            return;
        }
        main = new Voice(clip, group) { Loop = Loop, IsSubject = IsSubject };
        var from = isTune ? Tunes.PlaceIn(clip) : startAt;
        arrival = isTune && from > 0 ? 0 : 1;
        if (from > 0)
        {
            main.Seek(from);
            startAt = 0;
        }
        Tell();
        Sounds.Start(main);
    }

    public void Play(SoundClip? other)
    {
        Stop();
        Clip = other;
        Play();
    }

    /// <summary>A short sound beside whatever this source plays, or beside what waits there.</summary>
    public void PlayOneShot(SoundClip? other, float volume = 1)
    {
        if (other is null || !CanPlay)
        {
            return;
        }
        shots.RemoveAll(static shot => shot.IsOver);
        var voice = new Voice(other, GroupOf(other, loops: false)) { OwnVolume = Math.Clamp(volume, 0, 1), IsSubject = IsSubject };
        shots.Add(voice);
        Tell();
        Sounds.Start(voice);
    }

    /// <summary>Ends the clip and all one-shots.</summary>
    public void Stop()
    {
        StopMain();
        foreach (var shot in shots)
        {
            shot.Stopped = true;
        }
        shots.Clear();
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    /// <summary>Changes the volume evenly; setting it in between ends the fade.</summary>
    public void FadeTo(float volume, float seconds)
    {
        if (seconds <= 0)
        {
            Volume = volume;
            return;
        }
        fadeTo = Math.Clamp(volume, 0, 1);
        fadeSpeed = Math.Abs(fadeTo - Volume) / seconds;
    }

    protected internal override void OnEnable()
    {
        if (hasStarted && PlayOnStart)
        {
            Play();
        }
    }

    protected internal override void OnStart()
    {
        hasStarted = true;
        if (PlayOnStart && main is null)
        {
            Play();
        }
    }

    protected internal override void OnFrame()
    {
        if (arrival < 1)
        {
            arrival = Math.Min(1, arrival + (Clock.UnscaledDelta / SecondsToArrive));
            Tell();
        }
        if (fadeSpeed > 0)
        {
            var speed = fadeSpeed;
            var step = speed * Clock.UnscaledDelta;
            Volume += Math.Clamp(fadeTo - Volume, -step, step);
            fadeSpeed = Volume == fadeTo ? 0 : speed;
        }
    }

    protected internal override void OnDisable()
    {
        if (main is { Group: SoundGroup.Music, IsOver: false, Paused: false })
        {
            // The music of a scene that goes sinks under that of the next.
            main.FadesAway = true;
            main = null;
        }
        Stop();
    }

    protected internal override void OnDestroy() => Stop();

    /// <summary>Music is heard from it, not voices or effects.</summary>
    public bool PlaysTune => main is { Group: SoundGroup.Music, IsOver: false };

    private bool CanPlay => Enabled && Object.Exists() && Object.IsActive;

    private static bool IsHeard(Voice? voice) => voice is { IsOver: false, Paused: false };

    private static float LoudnessOf(Voice? voice) => voice is { IsOver: false, Paused: false } ? voice.Clip.LoudnessAt((float)voice.Position) : 0;

    private SoundGroup GroupOf(SoundClip sound, bool loops)
    {
        if (Group != SoundGroup.Auto)
        {
            return Group;
        }
        if (sound.Group != SoundGroup.Auto)
        {
            return sound.Group;
        }
        return Object.Tag == "Music" || (loops && sound.Length > 8) ? SoundGroup.Music : SoundGroup.Effects;
    }

    private void StopMain(bool keepStart = false)
    {
        if (main is not null)
        {
            main.Stopped = true;
            main = null;
        }
        if (!keepStart)
        {
            startAt = 0;
        }
    }

    private void SetPaused(bool paused)
    {
        if (main is not null)
        {
            main.Paused = paused;
        }
        foreach (var shot in shots)
        {
            shot.Paused = paused;
        }
    }

    private void Change(ref float field, float value)
    {
        field = value;
        Tell();
    }

    /// <summary>A filter on the same object was put on, changed or switched off.</summary>
    internal void FilterChanged(Component filter)
    {
        echo = filter as EchoFilter ?? echo;
        distortion = filter as DistortionFilter ?? distortion;
        Tell();
    }

    private void Tell()
    {
        Tell(main);
        foreach (var shot in shots)
        {
            Tell(shot);
        }
    }

    private void Tell(Voice? voice)
    {
        if (voice is not null)
        {
            voice.Volume = Muted ? 0 : Volume * voice.OwnVolume * (voice == main ? arrival : 1);
            voice.Pitch = Math.Clamp(Pitch * voice.OwnPitch, 0, 4);
            (voice.EchoDelay, voice.EchoDecay) = echo is { IsOn: true } ? (echo.Delay, echo.Decay) : (0, 0);
            voice.Distortion = distortion is { IsOn: true } ? distortion.Level : 0;
        }
    }
}
