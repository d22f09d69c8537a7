using System.Security.Cryptography;
using System.Text;

namespace Velundra.Engine;

/// <summary>
/// Not everybody has the tools that draw and speak. They note beside their work in which state they found its sources
/// (tools/made-of.mjs): whoever changes a drawing or a line without them hears of it here, and not from a child.
/// </summary>
internal static class MadeOf
{
    private const string Table = "made-of.tsv";

    /// <summary>What is always made, where its results lie, and by which tool.</summary>
    private static readonly (string Source, string Results, string Tool)[] Kinds =
        [("lines.tsv", "sounds", "./dev voices"), ("drawings.js", "pictures", "./dev art")];

    /// <param name="root">A checkout's src.</param>
    public static IEnumerable<SceneProblem> Problems(string root)
    {
        foreach (var (source, results, tool) in Kinds)
        {
            foreach (var file in Directory.EnumerateFiles(root, source, SearchOption.AllDirectories))
            {
                var feature = Path.GetRelativePath(root, Path.GetDirectoryName(file)!).Replace('\\', '/');
                if (!IsBuilt(feature) && ChangedSince(Path.Combine(root, feature, results), source) is { } changed)
                {
                    yield return new SceneProblem($"src/{feature}/{source}", 1, $"{results}/ is older than {Path.GetFileName(changed)}: {tool} {feature}");
                }
            }
        }
    }

    /// <summary>The first source that isn't as the tool found it; null where all are.</summary>
    private static string? ChangedSince(string folder, string source)
    {
        var table = Path.Combine(folder, Table);
        return File.Exists(table)
            ? File.ReadLines(table).Select(row => row.Split('\t')).FirstOrDefault(row => StateOf(Path.Combine(folder, row[0])) != row[^1])?[0]
            : source;
    }

    private static string StateOf(string file)
    {
        if (!File.Exists(file))
        {
            return "";
        }
        // Remarks and empty rows make no picture and no sound.
        var rows = File.ReadAllText(file).Split('\n').Select(row => row.Trim()).Where(row => row.Length > 0 && !row.StartsWith("//", StringComparison.Ordinal) && row[0] != '#');
        return Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(string.Join('\n', rows))))[..12];
    }

    private static bool IsBuilt(string feature) => feature.Split('/')[0] is "bin" or "obj";
}
