using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Velundra.Engine;

/// <summary>
/// Not everybody has the tools that draw and speak. They note beside their work in which state they found its sources
/// (tools/made-of.mjs): whoever changes a drawing or a line without them hears of it here, and not from a child.
/// </summary>
internal static partial class MadeOf
{
    private const string Table = "made-of.tsv";

    /// <summary>The row of what was made.</summary>
    private const string Results = "*";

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
                    var problem = changed == Results ? "lacks what was made last: commit all of it, or" : $"is older than {Path.GetFileName(changed)}:";
                    yield return new SceneProblem($"src/{feature}/{source}", 1, $"{results}/ {problem} {tool} {feature}");
                }
            }
        }
    }

    /// <summary>The first source that isn't as the tool found it; null where all are.</summary>
    private static string? ChangedSince(string folder, string source)
    {
        var table = Path.Combine(folder, Table);
        return File.Exists(table)
            ? File.ReadLines(table).Select(row => row.Split('\t')).FirstOrDefault(row => !IsAsNoted(folder, row[0], row[^1]))?[0]
            : source;
    }

    private static bool IsAsNoted(string folder, string name, string state) =>
        name == Results ? Holds(folder, state) : StateOf(Path.Combine(folder, name)) == state;

    /// <summary>Effects and tunes may lie beside the voices. Where a real recording has taken the place of one, nobody can tell.</summary>
    private static bool Holds(string folder, string made)
    {
        var marks = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".ogg" or ".webp")
            .AsParallel().Select(MarkOf).ToArray();
        return Array.Exists(marks, mark => !mark.Success) || SumOf(marks.Select(mark => mark.Groups[1].Value).Where(mark => mark.Length > 0).Order(StringComparer.Ordinal)) == made;
    }

    /// <summary>Sounds begin with it, pictures end with it.</summary>
    private static Match MarkOf(string file)
    {
        using var stream = File.OpenRead(file);
        var part = new byte[1024];
        stream.Position = Path.GetExtension(file) == ".webp" ? Math.Max(0, stream.Length - part.Length) : 0;
        return Mark().Match(Encoding.Latin1.GetString(part, 0, stream.ReadAtLeast(part, part.Length, throwOnEndOfStream: false)));
    }

    private static string StateOf(string file)
    {
        if (!File.Exists(file))
        {
            return "";
        }
        // Remarks and empty rows make no picture and no sound.
        var rows = File.ReadAllText(file).Split('\n').Select(row => row.Trim()).Where(row => row.Length > 0 && !row.StartsWith("//", StringComparison.Ordinal) && row[0] != '#');
        return SumOf(rows);
    }

    private static string SumOf(IEnumerable<string> rows) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(string.Join('\n', rows))))[..12];

    [GeneratedRegex("(voice-[0-9a-f]{12}|drawing [0-9a-f]{64})|(?:effect|tune)-[0-9a-f]{12}")]
    private static partial Regex Mark();

    private static bool IsBuilt(string feature) => feature.Split('/')[0] is "bin" or "obj";
}
