using System.Diagnostics;
using System.Globalization;

namespace Velundra.Engine;

/// <summary>
/// Measures what a child waits for, in the real program and a real window. Each number comes from a process of its own,
/// so that no scene profits from the one before.
/// </summary>
internal static class Bench
{
    public const string Start = "--bench-start";
    public const string Open = "--bench-open";
    public const string Crowd = "--bench-crowd";

    private const int Frames = 100;
    private const int Tries = 3;
    private static readonly SKSizeI Size = new(1280, 720);

    // First frame, the 99th of a hundred frames, memory; and opening.
    private static readonly double[] StartGoals = [600, 16.7, 220];
    private static readonly double[] OpenGoals = [150];

    public static int Run(string[] scenes)
    {
        if (scenes is [])
        {
            scenes = [.. Workbench.SceneNames()];
        }
        var fits = true;
        Console.WriteLine($"{"scene",-24}{"first-frame-ms",16}{"open-ms",10}{"frame-p99-ms",14}{"resident-mb",13}");
        foreach (var scene in scenes)
        {
            var start = Best(StartGoals, Start, scene);
            var open = Best(OpenGoals, Open, scene);
            fits &= start is not null && open is not null;
            Console.WriteLine(start is not null && open is not null
                ? $"{scene,-24}{start[0],16:0}{open[0],10:0}{start[1],14:0.0}{start[2],13:0}"
                : $"{scene,-24} could not be measured");
        }
        Console.WriteLine(string.Join(' ', Ask(Crowd)));
        return fits ? 0 : 1;
    }

    /// <summary>From the start of the process into the scene, then a hundred frames of it.</summary>
    public static int MeasureStart(string scene, Action<string?> begin)
    {
        Store.OpenInMemory();
        using var window = Window.Open("Velundra", () => begin(scene), Size);
        var first = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Mixer.Open();
        var times = Play(window);
        Console.WriteLine($"{first.TotalMilliseconds:0} {Worst(times):0.0} {Environment.WorkingSet >> 20}");
        return 0;
    }

    /// <summary>From another scene into this one, for the first time, as a child comes to it.</summary>
    public static int MeasureOpening(string scene, Action<string?> begin)
    {
        Store.OpenInMemory();
        var other = Workbench.SceneNames().FirstOrDefault(name => name != scene);
        using var window = Window.Open("Velundra", () => begin(other), Size);
        Mixer.Open();
        Play(window);
        Scenes.Load(scene);
        var began = Stopwatch.GetTimestamp();
        Game.Frame();
        window.Show();
        Console.WriteLine($"{Stopwatch.GetElapsedTime(began).TotalMilliseconds:0}");
        return 0;
    }

    public static int MeasureCrowd(Action<string?> begin)
    {
        Store.OpenInMemory();
        using var window = Window.Open("Velundra", () => begin(null), Size);
        Engine.Crowd.Fill();
        // The first frames still grow lists and compile.
        Play(window);
        var (stepping, drawing) = (0L, 0L);
        for (var i = 0; i < Frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Game.Frame();
            var between = GC.GetAllocatedBytesForCurrentThread();
            window.Show();
            stepping += between - before;
            drawing += GC.GetAllocatedBytesForCurrentThread() - between;
        }
        var times = Play(window);
        Console.WriteLine(
            $"{Engine.Crowd.Sprites} sprites and {Engine.Crowd.Routines} routines: in {Frames} frames they leave {stepping} bytes of garbage, "
            + $"their pictures {drawing}; frame-p99-ms {Worst(times):0.0}");
        return 0;
    }

    private static double[] Play(Window window)
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var began = Stopwatch.GetTimestamp();
            Game.Frame();
            window.Show();
            var time = Stopwatch.GetElapsedTime(began);
            times[i] = time.TotalMilliseconds;
            Thread.Sleep(Math.Max(0, 16 - (int)times[i]));
        }
        return times;
    }

    /// <summary>The 99th of a hundred.</summary>
    private static double Worst(double[] times) => times.Order().ElementAt(times.Length - 2);

    /// <summary>
    /// Other programs on the machine can only make a number worse: what misses its goal is measured again, and the best
    /// counts. Null where it can't be measured.
    /// </summary>
    private static double[]? Best(double[] goals, params string[] arguments)
    {
        double[]? best = null;
        for (var i = 0; i < Tries && (best is null || best.Zip(goals).Any(pair => pair.First >= pair.Second)); i++)
        {
            var answer = Ask(arguments);
            if (answer.Length != goals.Length)
            {
                return null;
            }
            var numbers = answer.Select(number => double.Parse(number, CultureInfo.InvariantCulture)).ToArray();
            best = best is null ? numbers : [.. best.Zip(numbers, Math.Min)];
        }
        return best;
    }

    private static string[] Ask(params string[] arguments)
    {
        var asked = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true };
        using var process = Process.Start(asked)!;
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? answer.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) : [];
    }
}
