namespace Velundra.Engine;

/// <summary>For whoever mistyped a name: which known ones look like it.</summary>
internal static class Similar
{
    /// <summary>The end of a sentence such as "There is no picture cat": ", but cats". Empty where nothing comes near.</summary>
    public static string To(string name, IEnumerable<string> known)
    {
        var near = known.Distinct()
            .Select(other => (other, likeness: Likeness(name, other)))
            .Where(one => one.likeness > 0.65f)
            .OrderByDescending(one => one.likeness)
            .Take(3)
            .Select(one => one.other)
            .ToArray();
        return near.Length == 0 ? "" : $", but {string.Join(", ", near)}";
    }

    /// <summary>How many pairs of neighbouring letters both have; a good beginning is as good as the whole.</summary>
    private static float Likeness(string name, string other)
    {
        if (name.Length > 2 && other.StartsWith(name, StringComparison.OrdinalIgnoreCase))
        {
            return 1;
        }
        var (mine, others) = (Pairs(name), Pairs(other));
        return 2f * mine.Intersect(others).Count() / Math.Max(1, mine.Count + others.Count);
    }

    private static HashSet<string> Pairs(string name) =>
        [.. Enumerable.Range(0, Math.Max(0, name.Length - 1)).Select(i => name.Substring(i, 2).ToUpperInvariant())];
}
