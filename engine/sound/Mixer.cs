using System.Collections.Concurrent;
using System.Diagnostics;

namespace Velundra.Engine;

/// <summary>
/// The loudspeaker side of the sounds: levels, and the device behind them. Without <see cref="Open"/>, as in tests,
/// every sound runs its time in silence.
/// </summary>
[InBundles]
public static class Mixer
{
    private static readonly ConcurrentQueue<string> reports = new();
    private static readonly MixDown mix = new();
    private static SoundDevice? device;
    private static bool isRecorded;

    /// <summary>From 0 to 1, over all groups; what is a subject stays as it is.</summary>
    public static float Master { get => mix.Master; set => mix.Master = Math.Clamp(value, 0, 1); }

    public static bool MusicOn { get => mix.MusicOn; set => mix.MusicOn = value; }
    public static bool EffectsOn { get => mix.EffectsOn; set => mix.EffectsOn = value; }
    public static bool VoiceOn { get => mix.VoiceOn; set => mix.VoiceOn = value; }

    /// <summary>True while a sound device is playing.</summary>
    public static bool IsOpen => device is { IsPlaying: true };

    /// <summary>Somebody watches, even where there is no device to hear.</summary>
    internal static bool IsWanted => device is not null;

    /// <summary>Call once the window stands. Returns at once; a worker finds the device, now or when one is plugged in.</summary>
    public static void Open() => device ??= new SoundDevice(mix);

    public static void Close()
    {
        device?.Stop();
        device = null;
    }

    /// <summary>From now on the sound goes nowhere but to <see cref="Render"/>, as fast as the game runs.</summary>
    internal static void Record(bool on = true)
    {
        isRecorded = on;
        mix.Clear();
    }

    /// <summary>The next <see cref="MixDown.Block"/> pairs of a sound that is recorded.</summary>
    internal static void Render(Span<float> pairs) => mix.Render(pairs);

    /// <summary>Hands a voice to the device when there is one that doesn't have it yet.</summary>
    internal static void Take(Voice voice)
    {
        if (isRecorded)
        {
            if (voice.Opening == 0 && (voice.Reader = voice.Clip.OpenReader()) is not null)
            {
                mix.Begin(voice);
            }
            voice.Opening = 1;
            return;
        }
        if (device is not { IsPlaying: true, Opening: var opening } || voice.Opening == opening)
        {
            return;
        }
        voice.Opening = opening;
        if (voice.Clip.ReaderNow() is { } reader)
        {
            voice.Reader = reader;
            mix.Begin(voice);
            return;
        }
        ThreadPool.UnsafeQueueUserWorkItem(
            static voice =>
            {
                voice.Reader = voice.Clip.OpenReader();
                if (voice.Reader is not null)
                {
                    mix.Begin(voice);
                }
            },
            voice,
            preferLocal: false);
    }

    /// <summary>Once a frame, on the game's thread.</summary>
    internal static void Tick()
    {
        mix.LastTick = Stopwatch.GetTimestamp();
        while (reports.TryDequeue(out var report))
        {
            Log.Warn(report);
        }
    }

    /// <summary>Keeps a line for the log, which only the game's thread writes.</summary>
    internal static void Report(string line) => reports.Enqueue(line);
}
