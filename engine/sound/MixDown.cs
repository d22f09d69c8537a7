using System.Collections.Concurrent;
using System.Diagnostics;

namespace Velundra.Engine;

/// <summary>Sums all voices into one stereo stream, without garbage: groups, music that steps back while someone speaks, and a soft ceiling.</summary>
internal sealed class MixDown
{
    public const int Rate = 48000;

    /// <summary>Pairs mixed in one go, about 5 ms.</summary>
    public const int Block = 256;

    private const int MostChannels = 64;
    private const float DuckedMusic = 0.35f;
    private const float Ceiling = 0.89f;

    private readonly ConcurrentQueue<Voice> begun = new();
    private readonly Channel[] channels = new Channel[MostChannels];
    private float duck = 1;
    private float limit = 1;

    public volatile float Master = 1;
    public volatile bool MusicOn = true;
    public volatile bool EffectsOn = true;
    public volatile bool VoiceOn = true;

    private long lastTick = Stopwatch.GetTimestamp();

    /// <summary>When the game last ran a frame. Sound belongs to the game: where that stands still, speech must not run ahead.</summary>
    public long LastTick { set => Volatile.Write(ref lastTick, value); }

    public void Begin(Voice voice) => begun.Enqueue(voice);

    /// <summary>A newly opened device starts empty; the game hands its voices over again.</summary>
    public void Clear()
    {
        begun.Clear();
        foreach (var channel in channels)
        {
            channel?.Free();
        }
    }

    /// <summary>Writes the next <see cref="Block"/> pairs.</summary>
    public void Render(Span<float> pairs)
    {
        TakeBegun();
        pairs.Clear();
        var stood = Stopwatch.GetElapsedTime(Volatile.Read(ref lastTick)).TotalSeconds;
        var speaking = false;
        foreach (var channel in channels)
        {
            if (channel?.Voice is { } voice)
            {
                speaking |= voice is { Group: SoundGroup.Voice, IsOver: false, Paused: false, Volume: > 0 };
                // A tune plays on over a slow scene change; words wait for the picture.
                channel.Render(pairs, Level(voice.Group), held: stood > (voice.Loop ? 2 : 0.3));
            }
        }
        // Down in a fifth of a second, back in a full one.
        duck = speaking && VoiceOn ? Math.Max(DuckedMusic, duck - 0.018f) : Math.Min(1, duck + 0.0035f);
        Limit(pairs);
    }

    private float Level(SoundGroup group) => group switch
    {
        SoundGroup.Music => MusicOn ? duck * Master : 0,
        SoundGroup.Voice => VoiceOn ? Master : 0,
        _ => EffectsOn ? Master : 0,
    };

    private void TakeBegun()
    {
        while (begun.TryDequeue(out var voice))
        {
            var free = -1;
            for (var i = 0; i < channels.Length; i++)
            {
                if (channels[i]?.Voice == voice)
                {
                    free = -1;
                    break;
                }
                if (free < 0 && channels[i]?.Voice is null)
                {
                    free = i;
                }
            }
            if (free >= 0)
            {
                (channels[free] ??= new Channel()).Start(voice, Level(voice.Group));
            }
        }
    }

    // The loudness of the whole steps back within the block and returns slowly; the bend above the ceiling catches what is left.
    private void Limit(Span<float> pairs)
    {
        var peak = 0f;
        foreach (var sample in pairs)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }
        var target = Math.Min(peak > Ceiling ? Ceiling / peak : 1, limit + 0.01f);
        var step = (target - limit) / (pairs.Length / 2);
        for (var i = 0; i < pairs.Length; i += 2)
        {
            limit += step;
            pairs[i] = Bend(pairs[i] * limit);
            pairs[i + 1] = Bend(pairs[i + 1] * limit);
        }
        limit = target;
    }

    private static float Bend(float sample)
    {
        var over = Math.Abs(sample) - Ceiling;
        return over <= 0 ? sample : MathF.CopySign(Ceiling + ((1 - Ceiling) * over / (over + 1 - Ceiling)), sample);
    }
}
