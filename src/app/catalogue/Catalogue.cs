/*
 * Reads a tab-separated list and answers lookups from a dictionary keyed by scene name. Lines
 * skips blank and comment lines, Read turns one line into a record or refuses it, and Records
 * keeps the result until the content changes or its root is another. The lookups pass over refused
 * lines silently; Problems walks the same text afresh and reports them with their line numbers.
 */
using System.Globalization;

namespace Velundra.App;

/// <summary>Every game, film and book there is, as games.tsv beside this file lists them: one line each.</summary>
public static class Catalogue
{
    private const string File = "catalogue/games";

    /// <summary>The section of scenes that only other scenes open: nobody offers them.</summary>
    private const string Inner = "inner";

    private static Dictionary<string, GamePurchaseData>? records;
    private static string readFrom = "";

    /// <summary>
    /// Dropping the dictionary is enough: the next lookup builds a new one, and a sequence handed
    /// out before goes on over the old.
    /// </summary>
    static Catalogue() => Content.Changed += _ => records = null;

    public static IEnumerable<GamePurchaseData> All => Records().Values.Where(record => record.section != Inner);

    public static IEnumerable<GamePurchaseData> Section(string name) => Records().Values.Where(record => record.section == name);

    /// <summary>
    /// Finds inner scenes too, unlike All. Null where no readable line names the scene.
    /// </summary>
    public static GamePurchaseData? Of(string scene) => Records().GetValueOrDefault(scene);

    public static bool Has(string scene) => Records().ContainsKey(scene);

    /// <summary>For <c>./dev check</c>: what a child would miss.</summary>
    public static IEnumerable<SceneProblem> Problems()
    {
        var known = new HashSet<string>();
        foreach (var (number, columns) in Lines())
        {
            SceneProblem Problem(string text) => new("src/app/catalogue/games.tsv", number, text);
            if (Read(columns) is not { } record)
            {
                yield return Problem("A line is: scene, section, title, and the version where it is downloaded, with tabs between");
                continue;
            }
            // A second line for the same scene is reported and still checked further; in Records
            // it replaces the first.
            if (!known.Add(record.nameScene))
            {
                yield return Problem($"{record.nameScene} is there twice");
            }
            if (!Scenes.CanLoad(record.nameScene))
            {
                yield return Problem($"There is no scene {record.nameScene}");
            }
            if (record.section == Inner)
            {
                continue;
            }
            if (record.titlegame.Length == 0)
            {
                yield return Problem($"{record.nameScene} has no title");
            }
            foreach (var picture in (string[])[$"catalogue/{record.nameScene}", $"catalogue/{record.nameScene}-icon"])
            {
                if (!Content.HasPicture(picture))
                {
                    yield return Problem($"There is no picture {picture}");
                }
            }
        }
        // Now the other way round: scene files under games/ that no readable line names. A
        // malformed line can thus be reported twice, for itself and for its scene.
        foreach (var scene in Workbench.SceneFiles())
        {
            if (scene.Path.StartsWith("games/") && !known.Contains(scene.Name))
            {
                yield return new SceneProblem($"src/{scene.Path}", 1, $"{scene.Name} has no line in src/app/catalogue/games.tsv");
            }
        }
    }

    private static Dictionary<string, GamePurchaseData> Records()
    {
        if (records is null || readFrom != Content.Root)
        {
            readFrom = Content.Root;
            records = [];
            foreach (var (_, columns) in Lines())
            {
                if (Read(columns) is { } record)
                {
                    records[record.nameScene] = record;
                }
            }
        }
        return records;
    }

    private static IEnumerable<(int Number, string[] Columns)> Lines()
    {
        var number = 0;
        foreach (var line in (Content.Text(File) ?? "").Split('\n'))
        {
            number++;
            if (line.Trim() is { Length: > 0 } text && text[0] != '#')
            {
                // Splits the untrimmed line: a leading tab then leaves the scene column empty, and
                // Read refuses it. Split from the trimmed text, the section would pass for the
                // scene.
                yield return (number, line.Split('\t', StringSplitOptions.TrimEntries));
            }
        }
    }

    private static GamePurchaseData? Read(string[] columns)
    {
        var version = 0;
        // Only a filled fourth column makes a download: a 3 there gives version 3, while three
        // columns or an empty fourth give version 0 and no download.
        var isDownloaded = columns is [_, _, _, { Length: > 0 }];
        // NumberStyles.None takes bare digits, so -1 or 1.5 refuses the whole line.
        if (columns.Length is < 2 or > 4 || columns[0].Length == 0 || columns[1].Length == 0
            || (isDownloaded && !int.TryParse(columns[3], NumberStyles.None, CultureInfo.InvariantCulture, out version)))
        {
            return null;
        }
        return new GamePurchaseData
        {
            nameScene = columns[0],
            section = columns[1],
            titlegame = columns.Length > 2 ? columns[2] : "",
            downloadAndLoad = isDownloaded,
            bundleVersion = version,
        };
    }
}
