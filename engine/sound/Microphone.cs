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
