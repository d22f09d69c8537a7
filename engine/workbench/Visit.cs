using System.Diagnostics;

namespace Velundra.Engine;

/// <summary>
/// A tour of the real program in its real window: each word is a scene to open or a thing to touch there, and whatever a
/// child would miss ends it. With it a release is tried where there are neither tests nor a screen that anybody sees.
/// </summary>
internal static class Visit
{
    /// <summary>Frames in which a scene that was opened, or what was touched, shows what it does.</summary>
    private const int Look = 60;

    /// <summary>For a thing that comes later, such as what Zumi introduces one after the other, and for the first pictures of a film on a slow machine.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    public static int Run(string[] words, Action<string?> begin)
    {
        if (words is [])
        {
            throw new UsageException("A visit needs the name of a scene.");
        }
        Workbench.NeedScene(words[0]);
        Store.OpenInMemory();
        Folders.Borrow();
        var errors = 0;
        Log.Written += (level, _) => errors += level == LogLevel.Error ? 1 : 0;
        using var window = Window.Open("Velundra", () => begin(words[0]), fullScreen: () => true);
        Mixer.Open();
        foreach (var word in words)
        {
            var began = Stopwatch.GetTimestamp();
            if (Scenes.CanLoad(word))
            {
                Open(window, word);
            }
            else
            {
                Touch(window, word);
            }
            Bench.Play(window, Look);
            WatchFilm(window);
            Console.WriteLine($"{word}: {Stopwatch.GetElapsedTime(began).TotalSeconds:0.0} s");
            if (errors > 0)
            {
                return 1;
            }
        }
        Game.End();
        Mixer.Close();
        return 0;
    }

    private static void Open(Window window, string scene)
    {
        if (Scenes.Active.Name != scene)
        {
            Scenes.Load(scene);
            Await(window, () => Scenes.Active.Name == scene, $"{scene} does not open");
        }
    }

    private static void Touch(Window window, string thing)
    {
        Await(window, () => Find.Named(thing) is not null, $"{Scenes.Active.Name} has no {thing}");
        var hand = new Hand();
        hand.Learn($"{thing}@0");
        for (var frame = 0; frame < 12; frame++)
        {
            hand.Act(frame / 60f);
            Bench.Play(window, 1);
        }
    }

    /// <summary>One that was asked for has to move: its time stands still while its pictures don't come.</summary>
    private static void WatchFilm(Window window)
    {
        if (Find.First<FilmPlayer>() is { Film: { } film } player)
        {
            Await(window, () => player.Time > 1 || player.HasFailed, $"The film {film.Name} does not begin");
            if (player.HasFailed)
            {
                throw new UsageException($"The film {film.Name} can't be played.");
            }
        }
    }

    private static void Await(Window window, Func<bool> happened, string problem)
    {
        for (var began = Stopwatch.GetTimestamp(); !happened(); Bench.Play(window, 1))
        {
            if (Stopwatch.GetElapsedTime(began) > patience)
            {
                throw new UsageException($"{problem}.");
            }
        }
    }
}
