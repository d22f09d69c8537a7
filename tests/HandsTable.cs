using System.Diagnostics;
using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>
/// <c>./dev hands</c>: small hands in every game, with other luck at each run. It tells who got stuck where, at which steps nobody
/// helped who insisted on a mistake, and with which luck that can be played again: <c>./dev hands PizzaGame --luck 4711 --number 3</c>.
/// </summary>
internal static class HandsTable
{
    private const int Column = 28;

    private static readonly Func<string, int, int, Children.Course>[] Hands =
    [
        (game, seed, number) => Children.TouchesTwice(game, seed, number: number),
        Children.TouchesAnywhere,
        Children.IsClumsy,
    ];

    /// <summary>From the sixth play on, what came in before takes turns.</summary>
    private const int LastNumber = 7;

    /// <summary>So many of the moves for which the same line is said.</summary>
    private const int Shown = 6;

    /// <returns>The program's exit code: 1 where anybody got stuck.</returns>
    public static int Show(string[] words)
    {
        Folders.Borrow();
        // Somebody stands before the camera.
        LiveCamera.Made = Games.Art.PhotoBooth.PhotoBoothTests.Somebody;
        Content.Open();
        var (times, luck, only, asks, games) = (1, Random.Shared.Next(1, 1_000_000), 0, false, new List<string>());
        for (var i = 0; i < words.Length; i++)
        {
            int Number() => int.TryParse(words.ElementAtOrDefault(++i), out var number) ? number : throw new ArgumentException($"{words[i - 1]} needs a number.");
            switch (words[i])
            {
                case "--times":
                    times = Number();
                    break;
                case "--luck":
                    luck = Number();
                    break;
                case "--number":
                    only = Number();
                    break;
                case "--asks":
                    asks = true;
                    break;
                default:
                    games.Add(words[i]);
                    break;
            }
        }
        if (games.FirstOrDefault(game => !Scenes.CanLoad(game)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no scene {unknown}.");
            return 2;
        }
        var stuck = 0;
        HeardLines.IsAsked |= !asks;
        games = games.Count > 0 ? games : [.. Catalogue.Games.Select(game => game.nameScene)];
        foreach (var game in games)
        {
            stuck += asks ? Asks(game, luck) : Play(game, luck, times, only);
        }
        if (!asks)
        {
            HeardLines.Tell(games);
        }
        Console.WriteLine(stuck == 0 ? "Nobody got stuck." : $"{stuck} got stuck.");
        return stuck == 0 ? 0 : 1;
    }

    private static int Play(string game, int luck, int times, int only)
    {
        var (plays, seconds, notes, alone, watch) = (0, 0f, new List<string>(), new Dictionary<string, string>(), Stopwatch.StartNew());
        for (var number = only > 0 ? only : 1; number <= (only > 0 ? only : LastNumber); number++)
        {
            for (var seed = luck; seed < luck + times; seed++)
            {
                foreach (var play in Hands)
                {
                    plays++;
                    if (Fault(() => seconds += play(game, seed, number).Seconds) is { } fault)
                    {
                        notes.Add($"--luck {seed} --number {number}: {fault}");
                    }
                }
                if (Fault(() => Children.Insisting(game, seed, number).ToList().ForEach(step => alone.TryAdd(step, $"--luck {seed} --number {number}"))) is { } end)
                {
                    notes.Add($"--luck {seed} --number {number}: {end}");
                }
            }
            if (Fault(() => Children.OnlyWaits(game, luck, number)) is { } missed)
            {
                notes.Add(missed);
            }
        }
        Console.WriteLine($"{game,-Column}{plays} plays, {seconds / plays:0} s each, {notes.Count} faults, {alone.Count} steps without help; took {watch.Elapsed.TotalSeconds:0} s");
        foreach (var note in notes)
        {
            Console.WriteLine($"    {note}");
        }
        foreach (var (step, play) in alone)
        {
            Console.WriteLine($"    {play}: nobody helps who insists at {step}");
        }
        return notes.Count;
    }

    /// <summary>Shows whether hand and voice ask for the same thing.</summary>
    private static int Asks(string game, int luck)
    {
        var (moves, faults) = (new Dictionary<string, List<string>>(), 0);
        Console.WriteLine(game);
        for (var number = 1; number <= LastNumber; number++)
        {
            if (Fault(() => Tell(Children.Asked(game, luck, number))) is { } fault)
            {
                faults++;
                Console.WriteLine($"    play {number}: {fault}");
            }
        }
        foreach (var (line, shown) in moves.OrderBy(one => one.Key, StringComparer.Ordinal))
        {
            Console.WriteLine($"    {line}{string.Concat(shown.Take(Shown).Select(move => $"\n        {move}"))}{(shown.Count > Shown ? $"\n        and {shown.Count - Shown} more" : "")}");
        }
        return faults;

        void Tell(IReadOnlyList<(string Move, SoundClip? Line)> asked)
        {
            foreach (var (move, clip) in asked)
            {
                var line = clip is null ? "says nothing" : $"{clip.Name}: {Speakers.Words(clip)}";
                moves.TryAdd(line, []);
                if (!moves[line].Contains(move))
                {
                    moves[line].Add(move);
                }
            }
        }
    }

    private static string? Fault(Action play)
    {
        try
        {
            play();
            return null;
        }
        catch (Exception fault)
        {
            return fault.Message;
        }
    }
}
