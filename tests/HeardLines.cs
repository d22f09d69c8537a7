using System.Globalization;

namespace Velundra.Tests;

/// <summary>
/// Which recorded lines children heard to their end, and who cut the others short. <c>./dev play KeysGame</c> and <c>./dev hands</c>
/// tell it at their end. With HEARD=FOLDER any plays, those of <c>./test</c> too, note it there, and <c>./dev lines FOLDER</c> tells of all.
/// </summary>
internal sealed class HeardLines
{
    /// <summary>So much of its end may be missing: that is breath.</summary>
    private const float Breath = 0.2f;

    /// <summary>Whoever touched something so shortly before has cut a line off itself.</summary>
    private const float Answer = 0.8f;

    /// <summary>Above a line in its table: it waits for a rare deed or for luck. Holds down to the next comment.</summary>
    private const string Rare = "# Rare:";

    private static readonly string? Folder = Environment.GetEnvironmentVariable("HEARD");
    private static readonly HashSet<string> Heard = [];
    private static readonly Dictionary<(string Line, string By), Cuts> AllCuts = [];
    private static readonly HashSet<string> Kept = [];

    private readonly Dictionary<Voice, double> speaking = [];
    private readonly HashSet<Voice> present = [];
    private readonly Predicate<Voice> see;

    private HeardLines() => see = voice =>
    {
        // What is stopped in the same frame in which it began was never heard.
        if (!voice.IsOver && voice.Clip.Name.Contains('/'))
        {
            present.Add(voice);
        }
        return false;
    };

    public static bool IsAsked { get; set; } = Folder is not null;

    public static HeardLines? Begin() => IsAsked ? new HeardLines() : null;

    /// <summary>After each frame of a play.</summary>
    public void Frame()
    {
        present.Clear();
        Sounds.Find(see);
        foreach (var (voice, position) in speaking.ToArray())
        {
            if (!present.Contains(voice))
            {
                speaking.Remove(voice);
                End(voice, position);
            }
        }
        foreach (var voice in present)
        {
            speaking[voice] = voice.Position;
        }
    }

    /// <summary>The play is over; what is being said then was not cut off.</summary>
    public static void Keep()
    {
        if (Folder is null)
        {
            return;
        }
        var notes = Heard.Select(line => $"{line}\t\t\t").Concat(AllCuts.Select(cut => $"{cut.Key.Line}\t{cut.Key.By}\t{cut.Value.Count}\t{cut.Value.Told:0.0}"));
        Directory.CreateDirectory(Folder);
        File.AppendAllLines(Path.Combine(Folder, $"{Environment.ProcessId}.tsv"), notes.Where(Kept.Add));
    }

    /// <summary><c>./dev lines FOLDER [WORD…]</c>: what all plays together have noted there.</summary>
    /// <returns>The program's exit code.</returns>
    public static int Show(string folder, string[] words)
    {
        if (!Directory.Exists(folder))
        {
            Console.Error.WriteLine($"There is no folder {folder}: plays that run with HEARD={folder} make it.");
            return 2;
        }
        Content.Open();
        // Each process counts on: its last note of a cut holds.
        foreach (var process in Directory.GetFiles(folder, "*.tsv"))
        {
            var cuts = new Dictionary<(string, string), Cuts>();
            foreach (var note in File.ReadLines(process).Select(row => row.Split('\t')))
            {
                if (note is [var line, "", ..])
                {
                    Heard.Add(line);
                }
                else
                {
                    cuts[(note[0], note[1])] = new Cuts(int.Parse(note[2], CultureInfo.InvariantCulture), float.Parse(note[3], CultureInfo.InvariantCulture));
                }
            }
            foreach (var (key, cut) in cuts)
            {
                AllCuts[key] = AllCuts.TryGetValue(key, out var other) ? new Cuts(other.Count + cut.Count, Math.Min(other.Told, cut.Told)) : cut;
            }
        }
        Tell(table => words.Length == 0 || words.Any(word => table.Contains(word, StringComparison.Ordinal)));
        return 0;
    }

    /// <summary>Tells of the lines in a game's folder and below it; they may belong to several scenes.</summary>
    public static void Tell(IEnumerable<string> games)
    {
        var folders = games.Select(game => Content.Scene(game)!.Folder).ToHashSet();
        Tell(table => folders.Any(folder => table == folder || table.StartsWith(folder + "/", StringComparison.Ordinal)));
    }

    private static void Tell(Predicate<string> isWanted)
    {
        foreach (var table in Content.All(ContentKind.Text).Where(file => file.Name.EndsWith("/lines", StringComparison.Ordinal) && isWanted(file.Folder)).OrderBy(file => file.Folder, StringComparer.Ordinal))
        {
            var (rows, notes, rare, isRare) = (new HashSet<string>(), new List<string>(), 0, false);
            foreach (var row in table.ReadText().Split('\n').Where(row => row.Trim().Length > 0))
            {
                if (row.StartsWith('#'))
                {
                    isRare = row.StartsWith(Rare, StringComparison.Ordinal);
                    continue;
                }
                var (name, text) = (row.Split('\t')[0], row.TrimEnd().Split('\t')[^1]);
                var line = table.Name[..^"lines".Length] + name;
                if (!rows.Add(line))
                {
                    continue;
                }
                var cuts = AllCuts.Where(cut => cut.Key.Line == line).OrderByDescending(cut => cut.Value.Count).ToList();
                if (!Heard.Contains(line) && isRare)
                {
                    rare++;
                }
                else if (!Heard.Contains(line))
                {
                    notes.Add($"{(cuts.Count == 0 ? "unheard" : "never whole"),-12}{line}: {text}");
                }
                notes.AddRange(cuts.Where(cut => !Heard.Contains(line) || !cut.Key.By.StartsWith(ByTouch, StringComparison.Ordinal))
                    .Select(cut => $"{"cut short",-12}{line}, {cut.Value.Count} times, at the earliest after {cut.Value.Told:0.0} s, {cut.Key.By}"));
            }
            if (notes.Count + rare > 0)
            {
                Console.WriteLine($"{table.Folder}: {rows.Count} lines{(rare > 0 ? $", {rare} unheard for the reason beside them" : "")}");
                notes.ForEach(note => Console.WriteLine($"    {note}"));
            }
        }
    }

    private const string ByTouch = "after a touch, ";

    private static void End(Voice voice, double position)
    {
        var line = voice.Clip.Name;
        if (position >= voice.Clip.Length - Breath)
        {
            Heard.Add(line);
            return;
        }
        var by = $"{(Touches.Idle < Answer ? ByTouch : "")}{(Sounds.Said is { } other ? $"by {other.Name}" : "by nobody")}";
        var cuts = AllCuts.GetValueOrDefault((line, by), new Cuts(0, float.MaxValue));
        AllCuts[(line, by)] = new Cuts(cuts.Count + 1, Math.Min(cuts.Told, (float)position));
    }

    /// <param name="Count">So often.</param>
    /// <param name="Told">Seconds of the line that were heard at the least.</param>
    private sealed record Cuts(int Count, float Told);
}
