using NVorbis;

namespace Velundra.Engine;

/// <summary>A clip's samples read one after another as pairs of left and right, whatever the clip's own channels are.</summary>
internal abstract class SampleReader(int rate)
{
    public int Rate { get; } = rate;

    /// <summary>Fills the pairs as far as the clip goes and returns how many there were; 0 is the end.</summary>
    public abstract int Read(Span<float> pairs);

    public abstract void Seek(long frame);

    protected static void Spread(ReadOnlySpan<float> samples, int channels, Span<float> pairs)
    {
        for (int from = 0, to = 0; from < samples.Length; from += channels, to += 2)
        {
            pairs[to] = samples[from];
            pairs[to + 1] = samples[channels == 1 ? from : from + 1];
        }
    }
}

/// <summary>A whole decoded clip: samples of its channels in turn, as fine as any loudspeaker plays them.</summary>
internal sealed record Pcm(short[] Samples, int Channels, int Rate)
{
    private const int Piece = 4096;

    public static Pcm Of(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var rounded = new short[samples.Length];
        Round(samples, rounded);
        return new Pcm(rounded, channels, rate);
    }

    public static Pcm Decode(Stream ogg, long frames)
    {
        using var reader = new VorbisReader(ogg, closeOnDispose: true);
        var samples = new short[frames * reader.Channels];
        var piece = new float[Piece * reader.Channels];
        var count = 0;
        while (count < samples.Length && reader.ReadSamples(piece.AsSpan(0, Math.Min(piece.Length, samples.Length - count))) is > 0 and var got)
        {
            Round(piece.AsSpan(0, got), samples.AsSpan(count));
            count += got;
        }
        return new Pcm(samples, reader.Channels, reader.SampleRate);
    }

    private static void Round(ReadOnlySpan<float> samples, Span<short> rounded)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            rounded[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        }
    }
}

internal sealed class PcmReader(Pcm pcm) : SampleReader(pcm.Rate)
{
    private int next;

    public override int Read(Span<float> pairs)
    {
        var count = Math.Min(pairs.Length / 2 * pcm.Channels, pcm.Samples.Length - next);
        for (var (from, to) = (next, 0); from < next + count; from += pcm.Channels, to += 2)
        {
            pairs[to] = pcm.Samples[from] * (1f / short.MaxValue);
            pairs[to + 1] = pcm.Samples[pcm.Channels == 1 ? from : from + 1] * (1f / short.MaxValue);
        }
        next += count;
        return count / pcm.Channels;
    }

    public override void Seek(long frame) => next = (int)Math.Clamp(frame * pcm.Channels, 0, pcm.Samples.Length);
}

