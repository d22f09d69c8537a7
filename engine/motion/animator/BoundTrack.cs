/*
 * Turns the keys of one track into samples of its value and gives the sample for any time. The
 * constructor parses the texts first, because the slopes are worked out from the samples. At then
 * finds the keys around the time and blends them, by Flow's cubic curve or by the ease of the
 * later key. Keys must be in order of time, as At stops at the first one that lies after the time
 * asked for.
 */
namespace Velundra.Engine;

/// <summary>A track whose object and value are known.</summary>
internal sealed class BoundTrack
{
    private readonly AnimationKey[] keys;
    private readonly Sample[] samples;
    private readonly Vector4[] slopes;

    /// <exception cref="FormatException">A key can't be read as this value.</exception>
    public BoundTrack(AnimationTrack track, AnimatedValue value, float length, bool loops)
    {
        Value = value;
        keys = track.Keys;
        samples = [.. keys.Select(key => value.Parse(key.Text))];
        slopes = new Vector4[keys.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            slopes[i] = SlopeAt(i, length, loops);
        }
    }

    public AnimatedValue Value { get; }

    public Sample At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
        {
            next++;
        }
        // The first sample holds before its key and the last one after it. A Thing can't be
        // blended, so the earlier sample stays until the next key's time is reached.
        if (next == 0 || next == keys.Length || samples[next].Thing is not null)
        {
            return samples[Math.Max(0, next - 1)];
        }
        var (from, to) = (keys[next - 1].Time, keys[next].Time);
        // Never divides by zero: the loop passes all keys up to time, so to is later than from.
        // Two keys at the same time make a jump.
        var t = (time - from) / (to - from);
        return keys[next].Flows
            ? Flow(next, t, to - from)
            : Sample.Between(samples[next - 1], samples[next], keys[next].Ease.At(t));
    }

    /// <summary>A soft curve through the keys that never swings past them.</summary>
    private Sample Flow(int next, float t, float span)
    {
        var (a, b) = (samples[next - 1].Numbers, samples[next].Numbers);
        var (square, cube) = (t * t, t * t * t);
        return new Sample(
            a * (2 * cube - 3 * square + 1)
            + slopes[next - 1] * (span * (cube - 2 * square + t))
            + b * (3 * square - 2 * cube)
            + slopes[next] * (span * (cube - square)));
    }

    private Vector4 SlopeAt(int i, float length, bool loops)
    {
        var last = keys.Length - 1;
        // A loop with keys at its start and end has both at the same moment, so their slopes are
        // taken across the seam.
        var joins = loops && last > 1 && keys[0].Time == 0 && keys[last].Time >= length;
        if ((i == 0 || i == last) && !joins)
        {
            return Vector4.Zero;
        }
        // The end key's twin is skipped: with keys at 0, 1 and 2 and a length of 2, both ends take
        // key 1 as the neighbour across the seam.
        var (before, after) = (i == 0 ? last - 1 : i - 1, i == last ? 1 : i + 1);
        var spanBefore = i == 0 ? length - keys[before].Time : keys[i].Time - keys[before].Time;
        var spanAfter = i == last ? keys[after].Time : keys[after].Time - keys[i].Time;
        if (spanBefore <= 0 || spanAfter <= 0)
        {
            return Vector4.Zero;
        }
        var rise = (samples[i].Numbers - samples[before].Numbers) / spanBefore;
        var fall = (samples[after].Numbers - samples[i].Numbers) / spanAfter;
        // Each number gets the harmonic mean of both rises: 1 and 3 give 1.5, while 2 and -1 give
        // 0.
        return new Vector4(Slope(rise.X, fall.X), Slope(rise.Y, fall.Y), Slope(rise.Z, fall.Z), Slope(rise.W, fall.W));
    }

    /// <summary>Level on a summit; between, no steeper than either side allows.</summary>
    private static float Slope(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
