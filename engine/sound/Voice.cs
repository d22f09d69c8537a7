namespace Velundra.Engine;

public enum SoundGroup
{
    /// <summary>Found out from the clip and the source: speech, a long loop, or an effect.</summary>
    Auto,
    Music,
    Effects,
    Voice,

    /// <summary>A film has its own words and music; no switch for either takes it away.</summary>
    Film,
}

/// <summary>
/// One sounding clip. The game owns it and moves its clock; the mixer reads it on its own thread and follows. Every
/// field may change at any moment, and an old value seen once more is never heard.
/// </summary>
internal sealed class Voice(SoundClip clip, SoundGroup group)
{
    private double position;
    private volatile int seeks;
    private volatile float volume = 1, pitch = 1, pan;

    public SoundClip Clip { get; } = clip;
    public SoundGroup Group { get; } = group;

    public float Volume { get => volume; set => volume = Sound(value, volume); }
    public float Pitch { get => pitch; set => pitch = Sound(value, pitch); }
    public float Pan { get => pan; set => pan = Sound(value, pan); }
    public volatile bool Loop;
    public volatile bool Paused;

    /// <summary>Seconds until it is heard again, and how much of it then; nothing where that is 0.</summary>
    public volatile float EchoDelay;
    public volatile float EchoDecay;

    /// <summary>From 0, clean, to almost 1.</summary>
    public volatile float Distortion;

    /// <summary>Cut short by the game: fades at once.</summary>
    public volatile bool Stopped;

    /// <summary>Nobody owns it any more; it becomes quieter until it is over.</summary>
    public bool FadesAway;

    /// <summary>Over by the game's clock; the device may finish what little it has left.</summary>
    public volatile bool Ended;

    /// <summary>Set before the mixer gets the voice.</summary>
    public SampleReader? Reader;

    /// <summary>The opening of the device for which the voice was handed over.</summary>
    public int Opening;

    /// <summary>
    /// Its own pitch beside that of its source: a touch that is heard again and again is never quite the same, and an
    /// effect with notes keeps to the key of the music.
    /// </summary>
    public float OwnPitch { get; } = clip.Group != SoundGroup.Effects ? 1 : clip.Variety > 0 ? 1 + (clip.Variety * Varieties.Next()) : MathF.Pow(2, Tunes.Key / 12f);

    /// <summary>What the scene is about, such as the page of a book: no switch for its group takes it away, only all of them together.</summary>
    public bool IsSubject { get; init; }

    /// <summary>A one-shot's own volume, below its source's.</summary>
    public float OwnVolume { get; init; } = 1;

    public bool IsOver => Ended || Stopped;

    /// <summary>Seconds into the clip by the game's clock.</summary>
    public double Position => Volatile.Read(ref position);

    public int Seeks => seeks;

    public void Seek(double seconds)
    {
        Volatile.Write(ref position, Math.Clamp(seconds, 0, Clip.Length));
        seeks++;
    }

    /// <summary>
    /// A game may divide nothing by nothing. In the mix that would silence all others for good, and as a pitch end the whole program:
    /// what was heard before stays.
    /// </summary>
    private static float Sound(float value, float before) => float.IsNaN(value) ? before : value;

    /// <summary>Neighbours lie far apart. No chance is needed for that, which would also change the luck of a game.</summary>
    internal static class Varieties
    {
        private static readonly float[] all = [0, 0.8f, -0.6f, 0.4f, -1, 1, -0.3f, 0.6f, -0.8f, 0.2f];
        private static int last;

        public static void Begin() => last = 0;

        public static float Next() => all[last = (last + 1) % all.Length];
    }

    public void Advance(float seconds)
    {
        if (Paused)
        {
            return;
        }
        var next = position + (seconds * Pitch);
        if (next >= Clip.Length)
        {
            if (!Loop || Clip.Length <= 0)
            {
                Ended = true;
                return;
            }
            next %= Clip.Length;
        }
        Volatile.Write(ref position, next);
    }
}
