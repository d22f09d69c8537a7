namespace Velundra.Engine;

/// <summary>One step of a stroke: it leaves and arrives in the direction of its middle.</summary>
internal readonly struct PaintBend
{
    private const int Parts = 12;

    private readonly Vector2 from, middle;
    private readonly float[] lengths;

    public PaintBend(Vector2 from, Vector2 middle, Vector2 to)
    {
        (this.from, this.middle, To) = (from, middle, to);
        lengths = new float[Parts + 1];
        var last = from;
        for (var i = 1; i <= Parts; i++)
        {
            var next = At((float)i / Parts);
            lengths[i] = lengths[i - 1] + Vector2.Distance(last, next);
            last = next;
        }
    }

    public Vector2 To { get; }

    public float Length => lengths[Parts];

    public Vector2 At(float t) => (1 - t) * (1 - t) * from + 2 * t * (1 - t) * middle + t * t * To;

    public Vector2 WayAt(float t)
    {
        var way = (1 - t) * (middle - from) + t * (To - middle);
        return way.Length() < 0.001f ? Vector2.UnitX : Vector2.Normalize(way);
    }

    /// <summary>The same step, or a little less, so that the last of them ends with the bend.</summary>
    public float Evened(float step) => Length / MathF.Max(1, MathF.Ceiling(Length / step));

    /// <summary>Places as far apart on the paper as they should be, whatever the steps are in which the finger was seen.</summary>
    /// <param name="step">From one to the next.</param>
    /// <param name="pace">Knows how far behind the last one lies, and learns it anew. Without one, this bend stands alone and ends with a place.</param>
    public IEnumerable<float> Each(float step, PaintPace? pace)
    {
        if (Length < 0.01f)
        {
            yield return 1;
            yield break;
        }
        step = pace is null ? Evened(step) : step;
        var next = pace?.Ahead ?? step;
        for (var part = 1; part <= Parts; part++)
        {
            for (; next <= lengths[part] && (pace is not null || next < Length - step / 2); next += step)
            {
                yield return (part - 1 + (next - lengths[part - 1]) / (lengths[part] - lengths[part - 1])) / Parts;
            }
        }
        if (pace is null)
        {
            yield return 1;
        }
        else
        {
            pace.Ahead = next - Length;
        }
    }
}

/// <summary>What one step of a stroke leaves to the next, so that no step shows in the line.</summary>
internal sealed class PaintPace
{
    /// <summary>Pixels to the next mark; none at the beginning.</summary>
    public float? Ahead { get; set; }

    /// <summary>So many frames the last step took: some pointers tell their place 25 times a second.</summary>
    public float Frames { get; set; } = 1;
}
