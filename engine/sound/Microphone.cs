using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>
/// Listens to the computer's microphone and keeps what it hears as a clip. It is open only between <see cref="Listen"/>
/// and <see cref="Finish"/>, and while the window is there; switched off, or when the scene goes, it closes.
/// </summary>
public sealed class Microphone : Component
{
    public const int Rate = 44100;

    /// <summary>One that was there and is gone is looked for so often: the system's sound may be about to begin anew.</summary>
    private const int MostLooks = 10;

    private float[] heard = [];
    private int count;
    private MicrophoneLine? line;
    private Task<MicrophoneLine>? opening;
    private bool hasToldMissing;
    private int looks;

    /// <summary>For tests and shots: the signal that stands in for a real one, by its time.</summary>
    internal static Func<double, float>? Made { get; set; }

    public bool IsListening { get; private set; }

    /// <summary>There is none, or the system keeps it from us. Known soon after the first <see cref="Listen"/>.</summary>
    public bool IsMissing { get; private set; }

    /// <summary>How loud it is just now, from 0 to 1.</summary>
    public float Loudness { get; private set; }

    /// <summary>Seconds heard so far.</summary>
    public float Length => (float)count / Rate;

    /// <summary>Begins anew, for at most so many seconds.</summary>
    public void Listen(float seconds)
    {
        Close();
        heard = new float[(int)(seconds * Rate)];
        (count, looks, IsListening, IsMissing) = (0, MostLooks, true, false);
        Open();
        IsMissing = Made is null && opening is null;
    }

    /// <summary>Closes the microphone. Null where nothing was heard.</summary>
    /// <param name="from">Seconds at the beginning that don't count.</param>
    public SoundClip? Finish(float from = 0)
    {
        Take();
        Close();
        var first = (int)(from * Rate);
        return count <= first ? null : SoundClip.FromSamples("microphone", heard[first..count], 1, Rate);
    }

    protected internal override void OnFrame()
    {
        if (IsListening)
        {
            Take();
        }
    }

    /// <summary>Nobody reads what it would hear behind a window that is put away, and hours of it would fill the memory.</summary>
    protected internal override void OnPause(bool paused)
    {
        if (IsListening)
        {
            HangUp();
            if (!paused)
            {
                Open();
            }
        }
    }

    protected internal override void OnDisable() => Close();

    // Only a real window has a real microphone.
    private void Open() => opening = Made is null && Mixer.IsWanted ? Task.Run(MicrophoneLine.Open) : null;

    private void Take()
    {
        if (opening is { IsCompleted: true })
        {
            line = opening.Result;
            opening = null;
            looks = line.IsOpen ? 0 : looks;
            IsMissing = !line.IsOpen && looks == MostLooks;
            if (IsMissing && !hasToldMissing)
            {
                Log.Warn($"No microphone: {line.Problem}");
            }
            hasToldMissing = IsMissing;
        }
        if (line is { IsOpen: false } && looks < MostLooks)
        {
            looks++;
            Loudness = 0;
            line = null;
            opening = OpenAgain();
        }
        var before = count;
        if (Made is { } made)
        {
            for (var last = Math.Min(heard.Length, count + (int)(Rate * Clock.UnscaledDelta)); IsListening && count < last; count++)
            {
                heard[count] = made((double)count / Rate);
            }
        }
        else if (line is not null)
        {
            count += line.Read(heard.AsSpan(count));
        }
        if (count > before)
        {
            var loudest = 0f;
            foreach (var sample in heard.AsSpan(before, count - before))
            {
                loudest = Math.Max(loudest, Math.Abs(sample));
            }
            Loudness = Math.Max(Math.Min(loudest, 1), Loudness * 0.85f);
        }
    }

    private static async Task<MicrophoneLine> OpenAgain()
    {
        await Task.Delay(TimeSpan.FromSeconds(0.5)).ConfigureAwait(false);
        return MicrophoneLine.Open();
    }

    private void Close()
    {
        IsListening = false;
        HangUp();
    }

    private void HangUp()
    {
        Loudness = 0;
        if (line is { IsOpen: true } open)
        {
            // The system's sound may be busy, and nobody waits for that.
            Task.Run(open.Close);
        }
        line = null;
        // One that is still being opened closes as soon as it is.
        opening?.ContinueWith(static opened => opened.Result.Close(), TaskScheduler.Default);
        opening = null;
    }
}

/// <summary>The window library's side of a microphone.</summary>
internal sealed unsafe class MicrophoneLine
{
    private SDL_AudioStream* stream;

    private MicrophoneLine(SDL_AudioStream* stream, string? problem)
    {
        this.stream = stream;
        Problem = problem;
    }

    /// <summary>Why it never was open.</summary>
    public string? Problem { get; }

    /// <summary>False also after the system's sound has ended.</summary>
    public bool IsOpen => stream != null;

    public static MicrophoneLine Open()
    {
        lock (SystemSounds.Door)
        {
            if (!SystemSounds.Enter())
            {
                return new MicrophoneLine(null, SDL_GetError());
            }
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = Microphone.Rate };
            var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
            if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            {
                var line = new MicrophoneLine(stream, null);
                SystemSounds.Microphones.Add(line);
                return line;
            }
            var problem = SDL_GetError() ?? "it does not answer";
            SDL_DestroyAudioStream(stream);
            SystemSounds.Leave();
            return new MicrophoneLine(null, problem);
        }
    }

    /// <summary>What came since the last time, as far as there is room. Returns how many samples.</summary>
    public int Read(Span<float> room)
    {
        // What has come waits while somebody is at the door.
        if (room.IsEmpty || !SystemSounds.Door.TryEnter())
        {
            return 0;
        }
        try
        {
            fixed (float* samples = room)
            {
                return stream == null ? 0 : Math.Max(0, SDL_GetAudioStreamData(stream, (nint)samples, room.Length * sizeof(float))) / sizeof(float);
            }
        }
        finally
        {
            SystemSounds.Door.Exit();
        }
    }

    public void Close()
    {
        lock (SystemSounds.Door)
        {
            if (stream != null)
            {
                SDL_DestroyAudioStream(stream);
                stream = null;
                SystemSounds.Microphones.Remove(this);
                SystemSounds.Leave();
            }
        }
    }
}
