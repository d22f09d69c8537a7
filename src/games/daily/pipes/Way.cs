/*
 * Reads the text of all ways into a list. A round line begins a new way, and each line after it
 * fills in that way until the next round. Numbers, directions and shapes that cannot be read
 * throw, while an unknown first word is only logged.
 */
namespace Velundra.Games.Daily.Pipes;

/// <summary>A way as ways.txt has it; that file tells what its words mean.</summary>
public sealed record Way(string Name)
{
    /// <summary>
    /// Looked up by exact spelling, so tjunction would throw, though directions and spins may be
    /// written in any case.
    /// </summary>
    private static readonly Dictionary<string, PipeShape> Shapes = new()
    {
        ["straight"] = PipeShape.Straight,
        ["corner"] = PipeShape.Corner,
        ["TJunction"] = PipeShape.TJunction,
    };

    public string Friend { get; private set; } = "";

    /// <summary>The fewest that open it.</summary>
    public int Taps { get; private set; }

    public Cell Start { get; private set; }

    public Cell Goal { get; private set; }

    /// <summary>The friend's place.</summary>
    public Cell Waits { get; private set; }

    public List<(Cell Place, Cell DeadEnd)> Frogs { get; } = [];

    public List<Jetty> Jetties { get; } = [];

    public static List<Way> ReadAll()
    {
        var ways = new List<Way>();
        foreach (var line in (Content.Text("pipes/ways") ?? "").Split('\n'))
        {
            // Whatever follows a # is dropped, and splitting at any white space also removes the
            // carriage return of a Windows line end.
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words is ["round", var name])
            {
                ways.Add(new Way(name));
            }
            else if (words.Length > 0)
            {
                // Belongs to the way begun last, so a round line must come first; with an empty
                // list this index throws.
                ways[^1].Read(words);
            }
        }
        return ways;
    }

    /// <summary>
    /// "3,-1" becomes Cell(3, -1); a space after the comma would already have split it into two
    /// words.
    /// </summary>
    private static Cell CellOf(string word)
    {
        var comma = word.IndexOf(',');
        return new Cell(int.Parse(word[..comma]), int.Parse(word[(comma + 1)..]));
    }

    /// <summary>
    /// A repeated friend, taps, start, goal or waits replaces the earlier one, whereas frog and
    /// tile lines add up.
    /// </summary>
    private void Read(string[] words)
    {
        switch (words[0])
        {
            case "friend":
                Friend = words[1];
                break;
            case "taps":
                Taps = int.Parse(words[1]);
                break;
            case "start":
                Start = CellOf(words[1]);
                break;
            case "goal":
                Goal = CellOf(words[1]);
                break;
            case "waits":
                Waits = CellOf(words[1]);
                break;
            case "frog":
                Frogs.Add((CellOf(words[1]), CellOf(words[2])));
                break;
            case "tile":
                var from = Array.IndexOf(words, "from");
                // "tile 2,1 corner north stands from east clockwise" finds from at 5, so East is
                // read at 6 and Clockwise at 7. Without from, From is null and Spin stays
                // Clockwise, the default.
                Jetties.Add(new Jetty(
                    CellOf(words[1]),
                    Shapes[words[2]],
                    Enum.Parse<Direction>(words[3], ignoreCase: true),
                    words.Contains("stands"),
                    from < 0 ? null : Enum.Parse<Direction>(words[from + 1], ignoreCase: true),
                    from < 0 ? default : Enum.Parse<SpinDirection>(words[from + 2], ignoreCase: true)));
                break;
            default:
                Log.Error($"A way has no \"{words[0]}\"");
                break;
        }
    }

    /// <param name="Place">Its cell.</param>
    /// <param name="Shape">How its deck leads.</param>
    /// <param name="Facing">Its direction when the child's turn comes.</param>
    /// <param name="Stands">It is there already.</param>
    /// <param name="From">Its direction before otters turn it.</param>
    /// <param name="Spin">The way in which they turn it.</param>
    public sealed record Jetty(Cell Place, PipeShape Shape, Direction Facing, bool Stands, Direction? From, SpinDirection Spin);
}
