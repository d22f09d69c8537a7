using System.Collections.Concurrent;

namespace Velundra.Engine;

/// <summary>Who may use what, by folders: see src/layers.txt.</summary>
internal sealed class FolderLayers(string text)
{
    private readonly string[][] lines =
        [.. text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#').Select(line => line.Split('/'))];

    private readonly ConcurrentDictionary<string, Home> homes = [];

    /// <summary>How far below a folder the other one stands: 0 for its own, null where it may not use it.</summary>
    /// <param name="from">Such as games/skill/keys. The root, "", may use everything.</param>
    /// <param name="other">This or any folder below it.</param>
    public int? Depth(string from, string other)
    {
        var (mine, its) = (homes.GetOrAdd(from, Find), homes.GetOrAdd(other, Find));
        if (mine.Path == its.Path || from.Length == 0)
        {
            return 0;
        }
        return its.Layer < mine.Layer && mine.Path.StartsWith(its.Neighbours, StringComparison.Ordinal) ? mine.Layer - its.Layer : null;
    }

    /// <summary>Whether two folders belong to the same, or both to what everybody uses: there no name may be given twice.</summary>
    public bool ShareNames(string one, string other)
    {
        var (first, second) = (homes.GetOrAdd(one, Find), homes.GetOrAdd(other, Find));
        return first.Path == second.Path || (first.IsForAll && second.IsForAll);
    }

    private Home Find(string folder)
    {
        // Namespaces are folders, too, but write car_stacking as CarStacking.
        var parts = folder.Replace("_", "").ToLowerInvariant().Split('/');
        for (var layer = 0; layer < lines.Length; layer++)
        {
            var line = lines[layer];
            if (line.Length <= parts.Length && line.Zip(parts).All(pair => pair.First == "*" || pair.First == pair.Second))
            {
                var around = line.Contains("*") ? string.Join('/', parts[..(line.Length - 1)]) + "/" : "";
                return new Home(string.Join('/', parts[..line.Length]), layer, around);
            }
        }
        return new Home(parts[0], lines.Length, "");
    }

    /// <param name="Path">The folder to which everything below it belongs.</param>
    /// <param name="Layer">Its line.</param>
    /// <param name="Neighbours">Only what lies below this may use it.</param>
    private readonly record struct Home(string Path, int Layer, string Neighbours)
    {
        public bool IsForAll => Neighbours.Length == 0;
    }
}
