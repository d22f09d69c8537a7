namespace Velundra.Engine;

/// <summary>
/// A sound to be played by an <see cref="AudioSource"/>. Its length is known at once; its samples are decoded on a
/// worker thread when first needed (ask for them early with <see cref="Prepare"/>), long ones piece by piece.
/// </summary>
public sealed class SoundClip
{
    private const float LongestInMemory = 8;
    private const float LongestSpeechInMemory = 60; // a page of a book, in which a finger looks for a place
    private const int EnvelopeRate = 50;

    private readonly Func<Stream>? open;
    private readonly Lock decoding = new();
    private OggHeader? header;
    private volatile Pcm? pcm;
    private volatile float[]? envelope;
    private int envelopeAsked;

    private SoundClip(string name, Func<Stream>? open)
    {
        Name = name;
        this.open = open;
    }

    public string Name { get; }

    /// <summary>Seconds at normal pitch.</summary>
    public float Length => Header.Rate == 0 ? 0 : (float)((double)Header.Frames / Header.Rate);

    /// <summary>What the file says it is, or what was set here; Auto when nobody knows.</summary>
    public SoundGroup Group
    {
        get => field == SoundGroup.Auto ? Header.Group : field;
        set;
    }

    /// <summary>The share by which its pitch may differ, so that a touch heard a hundred times doesn't become a noise.</summary>
    internal float Variety => Header.Variety;

    internal int Key => Header.Key;

    private OggHeader Header => header ??= ReadHeader();

    private bool IsLong => Length > (Group == SoundGroup.Voice ? LongestSpeechInMemory : LongestInMemory);

    public static SoundClip FromFile(string name, string path) => new(name, () => File.OpenRead(path));

    /// <summary>A clip out of a downloaded archive, for example. The stream must know its length and be able to seek.</summary>
    public static SoundClip FromOgg(string name, Func<Stream> open) => new(name, open);

    /// <summary>A clip made at run time, such as a recording: samples from -1 to 1, the channels in turn.</summary>
    public static SoundClip FromSamples(string name, float[] samples, int channels, int rate) =>
        new(name, null) { pcm = Pcm.Of(samples, channels, rate), header = new OggHeader(channels, rate, samples.Length / channels, SoundGroup.Auto) };

    /// <summary>Decodes the clip in the background, so that its first touch answers at once. Does nothing without a sound device.</summary>
    public void Prepare()
    {
        if (Mixer.IsOpen && pcm is null && Length > 0 && !IsLong)
        {
            ThreadPool.UnsafeQueueUserWorkItem(static clip => clip.Decode(), this, preferLocal: false);
        }
    }

    /// <summary>How loud the clip is at a moment, from 0 to 1 of its own loudest: enough for a mouth to move with it.</summary>
    public float LoudnessAt(float seconds)
    {
        var at = (int)(seconds * EnvelopeRate);
        return Envelope() is { } values && at >= 0 && at < values.Length ? values[at] : 0;
    }

    /// <summary>A reader at the clip's beginning, at once or null when that would take a while.</summary>
    internal SampleReader? ReaderNow()
    {
        var decoded = pcm;
        if (decoded is null)
        {
            return null;
        }
        if (open is not null)
        {
            DecodedClips.Used(this);
        }
        return new PcmReader(decoded);
    }

    /// <summary>Called on a worker. Null for a clip that can't be read.</summary>
    internal SampleReader? OpenReader()
    {
        if (ReaderNow() is { } ready)
        {
            return ready;
        }
        if (!IsLong)
        {
            return Decode() is { } decoded ? new PcmReader(decoded) : null;
        }
        try
        {
            return OggReader.Open(open!(), waits: !Mixer.IsWanted);
        }
        catch (Exception fault) // A downloaded file can be broken in any way, and on a worker every fault would end the program.
        {
            Mixer.Report($"The sound {Name} can't be read: {fault.Message}");
            return null;
        }
    }

    /// <summary>Frees the samples; whoever plays them still holds them.</summary>
    internal void Forget() => pcm = null;

    private OggHeader ReadHeader()
    {
        try
        {
            using var file = open!();
            return OggHeader.Read(file);
        }
        catch (Exception fault)
        {
            Log.Error($"The sound {Name} can't be played: {fault.Message}");
            return default;
        }
    }

    private Pcm? Decode()
    {
        lock (decoding)
        {
            if (pcm is { } ready)
            {
                return ready;
            }
            try
            {
                var decoded = Pcm.Decode(open!(), Header.Frames);
                envelope ??= Measure(new PcmReader(decoded));
                pcm = decoded;
                DecodedClips.Add(this, decoded.Samples.Length * sizeof(short));
                return decoded;
            }
            catch (Exception fault) // As above.
            {
                Mixer.Report($"The sound {Name} can't be read: {fault.Message}");
                return null;
            }
        }
    }

    private float[]? Envelope()
    {
        if (envelope is { } known || Length == 0)
        {
            return envelope;
        }
        if (!Mixer.IsWanted && !Pictures.AreShown)
        {
            // Nobody watches who would notice a pause, and a test sees the mouth move from the first frame.
            MeasureAll();
        }
        else if (Interlocked.Exchange(ref envelopeAsked, 1) == 0)
        {
            ThreadPool.UnsafeQueueUserWorkItem(static clip => clip.MeasureAll(), this, preferLocal: false);
        }
        return envelope;
    }

    private void MeasureAll()
    {
        if (OpenReader() is { } reader)
        {
            envelope ??= Measure(reader);
        }
        else
        {
            envelope = [];
        }
    }

    private float[] Measure(SampleReader reader)
    {
        var values = new float[(int)(Length * EnvelopeRate) + 1];
        var pairs = new float[reader.Rate / EnvelopeRate * 2];
        var loudest = 0.01f; // Below that is noise, not a voice.
        for (var i = 0; i < values.Length; i++)
        {
            var filled = 0;
            while (filled < pairs.Length && reader.Read(pairs.AsSpan(filled)) is > 0 and var frames)
            {
                filled += frames * 2;
            }
            var sum = 0f;
            foreach (var sample in pairs.AsSpan(0, filled))
            {
                sum += sample * sample;
            }
            values[i] = filled == 0 ? 0 : MathF.Sqrt(sum / filled);
            loudest = Math.Max(loudest, values[i]);
        }
        for (var i = 0; i < values.Length; i++)
        {
            values[i] /= loudest;
        }
        return values;
    }
}

/// <summary>Keeps the samples of the clips played last and frees the others, however many games a child opens.</summary>
internal static class DecodedClips
{
    private const long MostBytes = 12 << 20;

    /// <summary>The one used last stands last.</summary>
    private static readonly List<(SoundClip Clip, int Bytes, int Scene)> clips = [];
    private static long bytes;

    public static void Add(SoundClip clip, int size)
    {
        lock (clips)
        {
            clips.Add((clip, size, Pictures.Scene));
            bytes += size;
            while (bytes > MostBytes && clips.Count > 1)
            {
                Forget(0);
            }
        }
    }

    public static void Used(SoundClip clip)
    {
        lock (clips)
        {
            for (var i = clips.Count - 1; i >= 0; i--)
            {
                if (clips[i].Clip == clip)
                {
                    var entry = clips[i] with { Scene = Pictures.Scene };
                    clips.RemoveAt(i);
                    clips.Add(entry);
                    return;
                }
            }
        }
    }

    /// <summary>What neither this scene nor the one before has needed may be long in coming again.</summary>
    public static void ForgetPast()
    {
        lock (clips)
        {
            for (var i = clips.Count - 1; i >= 0; i--)
            {
                if (clips[i].Scene < Pictures.Scene - 1)
                {
                    Forget(i);
                }
            }
        }
    }

    private static void Forget(int index)
    {
        clips[index].Clip.Forget();
        bytes -= clips[index].Bytes;
        clips.RemoveAt(index);
    }
}
