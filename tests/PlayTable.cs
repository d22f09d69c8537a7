using System.Globalization;

namespace Velundra.Tests;

/// <summary>
/// <c>./dev play KeysGame</c>: how long it takes to the star, how many moves and what score, for seven children and in the first,
/// third and fifth play. Each plays a few times; what stands in the table is the play in the middle. Without a name it shows all games.
/// <c>--who guesses --number 5</c> plays only that, and shows each play by itself. At the end it tells which lines nobody heard.
/// </summary>
internal static class PlayTable
{
    private const int Column = 40;
    private static readonly int[] Numbers = [1, 3, 5];

    private static readonly (string Who, Func<string, int, int, Children.Course> Play)[] All =
    [
        ("who listens", (game, seed, number) => Children.Listening(game, seed, number: number)),
        ("who is brisk", (game, seed, number) => Children.Brisk(game, seed, number: number)),
        ("who guesses", (game, seed, number) => Children.Guessing(game, seed, number: number)),
        ("who fumbles", (game, seed, number) => Children.Fumbling(game, seed, number: number)),
        ("who taps only things", (game, seed, number) => Children.TappingThings(game, seed, number: number)),
        ("who taps till it goes", (game, seed, number) => Children.TryingTaps(game, seed, number: number)),
        ("who taps all twice", (game, seed, number) => Children.TryingTaps(game, seed, number: number, taps: 2)),
    ];

    /// <summary>A film of every second shows one play of each.</summary>
    private static int Times => Environment.GetEnvironmentVariable("FILM") is null ? 5 : 1;

    /// <returns>The program's exit code.</returns>
    public static int Show(string[] games)
    {
        var only = Option("--who");
        int[] numbers = Option("--number") is { } number ? [int.Parse(number, CultureInfo.InvariantCulture)] : Numbers;
        var times = Option("--times") is { } many ? int.Parse(many, CultureInfo.InvariantCulture) : Times;
        int[] lucks = Option("--luck") is { } luck ? [int.Parse(luck, CultureInfo.InvariantCulture)] : [.. Enumerable.Range(1, times)];
        Folders.Borrow();
        // Somebody stands before the camera.
        LiveCamera.Made = Games.Art.PhotoBooth.PhotoBoothTests.Somebody;
        Content.Open();
        if (games.Length == 0)
        {
            games = [.. Catalogue.Games.Select(game => game.nameScene)];
        }
        if (games.FirstOrDefault(game => !Scenes.CanLoad(game)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no scene {unknown}.");
            return 2;
        }
        HeardLines.IsAsked = true;
        foreach (var game in games)
        {
            if (only is not null)
            {
                ShowEach(game, only, numbers, lucks);
                continue;
            }
            var notes = new HashSet<string>();
            Console.WriteLine($"{game,-Column}{string.Concat(Numbers.Select(number => $"{$"play {number}",-Column}"))}");
            foreach (var (who, play) in All)
            {
                var courses = Numbers.Select(number => Middle(seed => play(game, seed, number), notes));
                Console.WriteLine($"{who,-Column}{string.Concat(courses.Select(course => $"{course,-Column}"))}");
            }
            Console.WriteLine($"{"who touches nothing",-Column}{string.Concat(Numbers.Select(number => $"{(Children.Absent(game, number) is { Length: > 0 } mark ? mark : "nothing"),-Column}"))}");
            foreach (var note in notes)
            {
                Console.WriteLine($"  {note}");
            }
            Console.WriteLine();
        }
        HeardLines.Tell(games);
        return 0;

        string? Option(string name)
        {
            var at = Array.IndexOf(games, name);
            var value = at < 0 ? null : games.ElementAtOrDefault(at + 1) ?? throw new ArgumentException($"{name} needs a value.");
            games = at < 0 ? games : [.. games[..at], .. games[(at + 2)..]];
            return value;
        }
    }

    /// <summary>Play by play, and why one ended without a star.</summary>
    private static void ShowEach(string game, string only, int[] numbers, int[] lucks)
    {
        foreach (var (who, play) in All.Where(one => one.Who.Contains(only, StringComparison.Ordinal)))
        {
            foreach (var number in numbers)
            {
                foreach (var seed in lucks)
                {
                    Console.WriteLine($"{game}, {who}, play {number}, luck {seed}: {Try(seed)}");
                }

                string Try(int seed)
                {
                    try
                    {
                        return $"{play(game, seed, number)}";
                    }
                    catch (Exception fault)
                    {
                        return fault.Message;
                    }
                }
            }
        }
    }

    private static string Middle(Func<int, Children.Course> play, HashSet<string> notes)
    {
        var courses = new List<Children.Course>();
        var lost = "";
        for (var seed = 1; seed <= Times; seed++)
        {
            try
            {
                courses.Add(play(seed));
            }
            catch (Children.NoStarException problem)
            {
                lost = problem.Message;
            }
            catch (Exception fault)
            {
                notes.Add(fault.Message);
                return "a fault";
            }
        }
        if (courses.Count > Times / 2)
        {
            return courses.OrderBy(course => course.Seconds).ElementAt(Times / 2).ToString();
        }
        notes.Add(lost);
        return "no star";
    }
}
