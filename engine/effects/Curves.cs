/*
 * Blends linearly between neighbouring values of an array; both overloads let Find turn the part
 * into an index and a remainder.
 */
namespace Velundra.Engine;

/// <summary>Values spread evenly over a life or a length: "0 1 1 0" grows, stays and shrinks.</summary>
internal static class Curves
{
    public static float At(float[] values, float part)
    {
        if (values.Length == 0)
        {
            return 1;
        }
        var (index, rest) = Find(values.Length, part);
        // At part 1, or with a single value, there is no next one to blend with.
        return index + 1 < values.Length ? float.Lerp(values[index], values[index + 1], rest) : values[index];
    }

    public static Color At(Color[] values, float part)
    {
        if (values.Length == 0)
        {
            return new Color(1, 1, 1);
        }
        var (index, rest) = Find(values.Length, part);
        var from = values[index];
        var to = values[Math.Min(index + 1, values.Length - 1)];
        return new Color(
            float.Lerp(from.Red, to.Red, rest),
            float.Lerp(from.Green, to.Green, rest),
            float.Lerp(from.Blue, to.Blue, rest),
            float.Lerp(from.Alpha, to.Alpha, rest));
    }

    /// <summary>
    /// Needs a count of at least 1, so callers answer empty arrays first.
    /// </summary>
    private static (int Index, float Further) Find(int count, float part)
    {
        // Four values at part 0.5 give place 1.5: index 1, remainder 0.5.
        var place = Math.Clamp(part, 0, 1) * (count - 1);
        var index = (int)place;
        return (index, place - index);
    }
}
