using System.Globalization;
using System.Text.RegularExpressions;

namespace Velundra.Services;

/// <summary>
/// Every game, film and book there is. Each brings a catalogue.tsv in its own folder, one line for each scene, and its
/// pictures "banner" and "icon"; nothing central names it. Whatever else there is to say of it stands behind, by name:
/// <c>house=Photo</c>.
/// </summary>
public static class Catalogue
{
    private const string File = "/catalogue";

    /// <summary>The section of scenes that only other scenes open: nobody offers them.</summary>
    private const string Inner = "inner";

    /// <summary>The section of what has no win, such as the gym: nobody is sent there for a star.</summary>
    private const string Room = "room";

    /// <summary>Such a line is no scene: it names a section of games, in that section's own folder.</summary>
    private const string Kind = "section";

    private const int Last = int.MaxValue;

    /// <summary>What a line may say by name; see <see cref="GamePurchaseData"/>.</summary>
    private static readonly string[] Names = ["version", "house", "thing", "trains", "medals", "finds", "practises", "report", "ends"];

    /// <summary>Beside these, each folder of games is a section.</summary>
    private static readonly string[] OwnSections = [Room, "film", "book", Inner, Kind];

    private static Dictionary<string, GamePurchaseData>? records;
    private static Task<Dictionary<string, GamePurchaseData>>? ahead;
    private static string readFrom = "";

    static Catalogue() => Content.Changed += _ => (records, ahead) = (null, null);

    /// <summary>What can be chosen, in the order in which it is offered.</summary>
    public static IEnumerable<GamePurchaseData> All => Records().Values.Where(record => record.section is not (Inner or Kind) && record.CanOpen);

    /// <summary>Games alone, without films, books and rooms.</summary>
    public static IEnumerable<GamePurchaseData> Games => All.Where(record => record.section is not ("film" or "book" or Room));

    /// <summary>What each folder of games says of all that is in it, where it says something.</summary>
    public static IEnumerable<GamePurchaseData> Sections => Records().Values.Where(record => record.section == Kind);

    public static IEnumerable<GamePurchaseData> Section(string name) => Records().Values.Where(record => record.section == name && record.CanOpen);

    /// <summary>What isn't part of the app.</summary>
    public static IEnumerable<GamePurchaseData> Downloaded => Records().Values.Where(record => record.downloadAndLoad);

    public static GamePurchaseData? Of(string scene) => Records().GetValueOrDefault(scene);

    public static bool Has(string scene) => Records().ContainsKey(scene);

    /// <summary>Scenes of one game have names of their own; the catalogue knows the first. What it offers by itself is itself.</summary>
    public static string ResolveSceneName(string scene) =>
        Of(scene) is { partOf: { Length: > 0 } game } ? game
        : scene.EndsWith("Exit", StringComparison.Ordinal) ? scene[..^4]
        : scene;

    /// <summary>For <c>./dev check</c>: what a child would miss.</summary>
    public static IEnumerable<SceneProblem> Problems()
    {
        var known = new HashSet<string>();
        var files = Files();
        var others = string.Join('\n', Content.All(ContentKind.Scene).Concat(Content.All(ContentKind.Text)).Except(files).Select(Content.TextOf));
        string[] sections = [.. files.Select(file => file.Folder.Split('/')).Where(path => path is ["games", _, ..]).Select(path => path[1]).Distinct(), .. OwnSections];
        foreach (var (file, number, columns) in Lines(files))
        {
            SceneProblem Problem(string text) => new($"src/{file.Path}", number, text);
            if (Read(file, columns) is not { } record)
            {
                yield return Problem($"A line is: scene, section, title, order, with tabs between, and then what else there is to say, such as house=Photo, of {string.Join(", ", Names)}");
                continue;
            }
            if (!known.Add(record.nameScene))
            {
                yield return Problem($"{record.nameScene} is there twice");
            }
            // Families get a film without the scene in which it was recorded.
            if (record.section != Kind && record.film is null && !Scenes.CanLoad(record.nameScene))
            {
                yield return Problem($"There is no scene {record.nameScene}");
            }
            if (!sections.Contains(record.section))
            {
                yield return Problem($"There is no section {record.section}, but {string.Join(", ", sections)}");
            }
            if (record.partOf.Length > 0 && !Has(record.partOf))
            {
                yield return Problem($"{record.nameScene} is part of {record.partOf}, which is in no catalogue.tsv");
            }
            if (record.trains.Count == 0 && record.finds > 0)
            {
                yield return Problem($"{record.nameScene} says finds= without trains=: that counts for nothing");
            }
            foreach (var name in record.houses.Concat(record.trains).Concat(record.medals).Concat(record.practises).Append(record.thing).Distinct())
            {
                if (name.Length > 0 && !Regex.IsMatch(others, $@"\b{Regex.Escape(name)}\b"))
                {
                    yield return Problem($"Nobody else knows {name}");
                }
            }
            if (record.section == Inner)
            {
                continue;
            }
            if (record.section == Kind && record.titlegame.Length == 0)
            {
                // The home has its row already.
                continue;
            }
            if (record.titlegame.Length == 0)
            {
                yield return Problem($"{record.nameScene} has no title");
            }
            if (record.section != Kind && record.imagepanel is null)
            {
                yield return Problem($"{record.nameScene} has no picture banner");
            }
            if (record is { section: "film", film: null })
            {
                yield return Problem($"Nobody has made a film of {record.nameScene} yet: ./dev film {record.nameScene} src/{record.folder}/films/film.webm");
            }
            if (record._category is null)
            {
                yield return Problem($"{record.nameScene} has no picture icon");
            }
        }
        foreach (var scene in Workbench.SceneFiles())
        {
            if (scene.Path.StartsWith("games/") && !known.Contains(scene.Name))
            {
                yield return new SceneProblem($"src/{scene.Path}", 1, $"{scene.Name} has no line in a catalogue.tsv beside it");
            }
        }
    }

    /// <summary>Has the many small tables read on a worker thread, so that the first hub doesn't wait for them.</summary>
    public static void ReadAhead()
    {
        (records, readFrom) = (null, Content.Root);
        ahead = Task.Run(() => Read(Files()));
    }

    private static Dictionary<string, GamePurchaseData> Records()
    {
        if (records is null || readFrom != Content.Root)
        {
            records = readFrom == Content.Root && ahead is not null ? ahead.GetAwaiter().GetResult() : Read(Files());
            (readFrom, ahead) = (Content.Root, null);
        }
        return records;
    }

    private static ContentFile[] Files() =>
        [.. Content.All(ContentKind.Text).Where(file => file.Name.EndsWith(File) && !file.IsDownloaded).OrderBy(file => file.Path, StringComparer.Ordinal)];

    private static Dictionary<string, GamePurchaseData> Read(ContentFile[] files)
    {
        var read = new Dictionary<string, GamePurchaseData>();
        var all = Lines(files).Select(line => Read(line.File, line.Columns)).OfType<GamePurchaseData>();
        foreach (var record in all.OrderBy(record => record.order).ThenBy(record => record.nameScene, StringComparer.Ordinal))
        {
            read.TryAdd(record.nameScene, record);
        }
        return read;
    }

    private static IEnumerable<(ContentFile File, int Number, string[] Columns)> Lines(ContentFile[] files)
    {
        foreach (var file in files)
        {
            var number = 0;
            foreach (var line in (Content.TextOf(file) ?? "").Split('\n'))
            {
                number++;
                if (line.Trim() is { Length: > 0 } text && text[0] != '#')
                {
                    yield return (file, number, line.Split('\t', StringSplitOptions.TrimEntries));
                }
            }
        }
    }

    private static GamePurchaseData? Read(ContentFile file, string[] columns)
    {
        var (order, version, finds) = (Last, 0, 0);
        var more = columns.Skip(4).Where(column => column.Length > 0).Select(column => column.Split('=', 2)).ToLookup(column => column[0], column => column[^1]);
        if (columns.Length < 2 || columns[0].Length == 0 || columns[1].Length == 0 || !more.All(one => Names.Contains(one.Key) && one.Count() == 1)
            || !Number(columns.ElementAtOrDefault(3), ref order) || !Number(more["version"].FirstOrDefault(), ref version) || !Number(more["finds"].FirstOrDefault(), ref finds))
        {
            return null;
        }
        string[] All(string name) => more[name].FirstOrDefault()?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
        var (isInner, name) = (columns[1] == Inner, columns.ElementAtOrDefault(2) ?? "");
        return new GamePurchaseData
        {
            nameScene = columns[0],
            section = columns[1],
            titlegame = isInner ? "" : name,
            partOf = isInner ? name : "",
            order = order,
            downloadAndLoad = more.Contains("version"),
            bundleVersion = version,
            houses = All("house"),
            thing = more["thing"].FirstOrDefault() ?? "",
            trains = All("trains"),
            medals = All("medals"),
            finds = finds,
            practises = All("practises"),
            startsReport = more["report"].Contains("first"),
            isEndless = more["ends"].Contains("never"),
            folder = file.Folder,
        };
    }

    /// <summary>An empty column leaves the number as it is.</summary>
    private static bool Number(string? text, ref int number) =>
        string.IsNullOrEmpty(text) || int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
