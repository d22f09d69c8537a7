namespace Velundra.Engine;

/// <summary>The clock of everything that sounds. It runs on game time, so that a voice ends at the same frame with and without a sound device.</summary>
public static class Sounds
{
    /// <summary>Volume that fading music loses in a second.</summary>
    private const float FadeSpeed = 0.7f;

    /// <summary>Seconds after which talk is forgotten by two thirds.</summary>
    private const float Memory = 12;

    /// <summary>How much one touch tells of a child: one into somebody's words more than one in silence, which may be chance.</summary>
    private const float Telling = 0.3f, Silent = 0.1f;

    private static readonly List<Voice> playing = [];

    /// <summary>Plays a clip to its end whatever becomes of the object that asked for it. A place to the left is heard from the left.</summary>
    /// <param name="clip">None is silence.</param>
    /// <param name="place">In the world.</param>
    /// <param name="volume">From 0 to 1.</param>
    /// <param name="pitch">1 is its own.</param>
    /// <param name="isSubject">The child is to listen to this very sound: see <see cref="AudioSource.IsSubject"/>.</param>
    public static void PlayAt(SoundClip? clip, Vector2 place, float volume = 1, float pitch = 1, bool isSubject = false)
    {
        if (clip is null)
        {
            return;
        }
        // Half a screen away the far ear still hears most of it: small children wear one ear of a headphone.
        var pan = Math.Clamp((place.X - Camera.Main.Position.X) / (4 * Camera.Main.HalfWidth), -0.25f, 0.25f);
        var voice = new Voice(clip, clip.Group) { Volume = volume, Pan = pan, IsSubject = isSubject };
        voice.Pitch = Math.Clamp(pitch * voice.OwnPitch, 0.05f, 4);
        Start(voice);
    }

    public static void PlayAt(SoundClip? clip, float volume = 1) => PlayAt(clip, Camera.Main.Position, volume);

    /// <summary>The line that somebody is saying now. Nobody starts a mere remark over it.</summary>
    public static SoundClip? Said
    {
        get
        {
            foreach (var voice in playing)
            {
                if (voice is { Group: SoundGroup.Voice, IsOver: false, Paused: false })
                {
                    return voice.Clip;
                }
            }
            return null;
        }
    }

    /// <summary>How much of the last moments somebody spoke, from 0 to 1.</summary>
    public static float Talk { get; private set; }

    /// <summary>Seconds since somebody last spoke.</summary>
    public static float Silence { get; private set; }

    /// <summary>From 0 to 1, how much the last touches came while somebody spoke. Who listens waits for the end.</summary>
    public static float Haste { get; private set; }

    /// <summary>How loud the loudest of some clips is now, whoever plays it: from 0, also when muted, to 1.</summary>
    public static float Loudness(Func<SoundClip, bool> of)
    {
        var loudest = 0f;
        foreach (var voice in playing)
        {
            if (!voice.IsOver && !voice.Paused && of(voice.Clip))
            {
                loudest = Math.Max(loudest, voice.Clip.LoudnessAt((float)voice.Position));
            }
        }
        return loudest;
    }

    /// <summary>Moves all sounds on by a frame of unscaled game time: a game that stops its own time still has music and answering buttons.</summary>
    internal static void Advance(float seconds)
    {
        Mixer.Tick();
        var isQuiet = Said is null;
        Talk += ((isQuiet ? 0 : 1) - Talk) * Math.Min(1, seconds / Memory);
        Silence = isQuiet ? Silence + seconds : 0;
        var kept = 0;
        for (var i = 0; i < playing.Count; i++)
        {
            var voice = playing[i];
            if (!voice.IsOver)
            {
                voice.Advance(seconds);
                if (voice.FadesAway)
                {
                    voice.Volume = Math.Max(0, voice.Volume - seconds * FadeSpeed);
                    voice.Stopped |= voice.Volume <= 0;
                }
            }
            if (!voice.IsOver)
            {
                Mixer.Take(voice);
                playing[kept++] = voice;
            }
            else
            {
                Tunes.Left(voice);
            }
        }
        playing.RemoveRange(kept, playing.Count - kept);
    }

    /// <summary>A finger has come down, and nothing has answered it yet.</summary>
    internal static void Touched() => Haste += Said is null ? -Haste * Silent : (1 - Haste) * Telling;

    internal static Voice? Find(Predicate<Voice> isWanted) => playing.Find(isWanted);

    internal static void Start(Voice voice)
    {
        if (voice.Group == SoundGroup.Voice)
        {
            LetSpeak();
        }
        Tunes.Key = voice.Group == SoundGroup.Music ? voice.Clip.Key : Tunes.Key;
        playing.Add(voice);
        Mixer.Take(voice);
    }

    /// <summary>Nobody talks into anybody's words, nor into a film: small children understand neither. The newest is the one that counts.</summary>
    internal static void LetSpeak()
    {
        foreach (var other in playing)
        {
            other.Stopped |= other.Group == SoundGroup.Voice;
        }
    }

    /// <summary>Silence, for the end of a game session.</summary>
    internal static void StopAll()
    {
        foreach (var voice in playing)
        {
            voice.Stopped = true;
        }
        playing.Clear();
        Talk = Silence = Haste = 0;
        Tunes.Begin();
        Voice.Varieties.Begin();
    }
}
