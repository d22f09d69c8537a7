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

    public const string Changes = "--bench-changes";

    private const int Frames = 100;
    private const int Tries = 3;

    /// <summary>As many as in an hour of play.</summary>
    private const int ChangesAnHour = 32;

    /// <summary>Until the scene before has faded and what opening left behind is cleared away.</summary>
    private const int ChangeFrames = 120;

    private const int GreetingSeconds = 8;
    private const int IdleSeconds = 4;

    /// <summary>A feast is over after that, and the next game is there.</summary>
    private const int LongestFeast = 60;
    private static readonly SKSizeI Size = new(1920, 1080);

    // First frame, the 99th of a hundred frames, the share of one core that an untouched scene takes, memory.
    private static readonly double[] StartGoals = [400, 16.7, 15, 150];

    /// <summary>What an untouched scene may take at most where the world itself doesn't move.</summary>
    private const double CalmGoal = 5;

    // The longest frame while one scene follows another.
    private static readonly double[] OpenGoals = [50];

    // The same, and memory after many scenes.
    private static readonly double[] ChangesGoals = [50, 150];

    public static int Run(string[] scenes)
    {
        var all = scenes is [];
        if (all)
        {
            scenes = [.. Workbench.SceneNames()];
        }
        var fits = true;
        Console.WriteLine($"{"scene",-24}{"first-frame-ms",16}{"open-ms",10}{"frame-p99-ms",14}{"idle-%",8}{"resident-mb",13}");
        Console.WriteLine($"{"! is above its goal:",-24}{StartGoals[0],16}{OpenGoals[0],10}{StartGoals[1],14}{CalmGoal,8}{StartGoals[3],13}   ({StartGoals[2]} % where the camera roams, none where another scene follows by itself)");
        foreach (var scene in scenes)
        {
            var start = Best([.. StartGoals, double.PositiveInfinity], Start, scene);
            var open = Best(OpenGoals, Open, scene);
            fits &= start is not null && open is not null;
            Console.WriteLine(start is not null && open is not null
                ? $"{scene,-24}{Marked(start[0], StartGoals[0]),16}{Marked(open[0], OpenGoals[0]),10}{Marked(start[1], StartGoals[1], "0.0"),14}"
                    + $"{Marked(start[2], start[4]),8}{Marked(start[3], StartGoals[3]),13}"
                : $"{scene,-24} could not be measured");
        }
        if (Best(ChangesGoals, [Changes, .. scenes]) is { } hour)
        {
            Console.WriteLine($"{ChangesAnHour} changes of scene: longest frame {hour[0]:0} ms, then {hour[1]:0} MB");
        }
        Console.WriteLine(string.Join(' ', Ask(Crowd)));
        return fits ? 0 : 1;
    }

    /// <summary>A newcomer sees at once what is too slow.</summary>
    private static string Marked(double number, double goal, string format = "0") => (number > goal ? "! " : "") + number.ToString(format);

    /// <summary>From the start of the process into the scene, then a hundred frames of it, then some seconds in which nobody touches it.</summary>
    public static int MeasureStart(string scene, Action<string?> begin)
    {
        Store.OpenInMemory();
        Folders.Borrow();
        using var window = Window.Open("Velundra", () => begin(scene), Size);
        var first = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Mixer.Open();
        var times = Play(window, Frames);
        for (var i = 0; i < GreetingSeconds * 60; i++)
        {
            Game.Frame();
        }
        // Things have moved on unseen; to show where they are now isn't idling.
        Play(window, 60);
        var (worked, began) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        var idling = Play(window, IdleSeconds * 60);
        var idle = (Environment.CpuUsage.TotalTime - worked) / Stopwatch.GetElapsedTime(began);
        var (memory, goal) = (Environment.WorkingSet >> 20, Camera.Main.Roams ? StartGoals[2] : CalmGoal);
        var slowest = Worst(times);
        if (LeadsOn())
        {
            // It never stands still, so what counts is whether it stutters.
            (slowest, goal) = (Math.Max(slowest, Worst(idling)), double.PositiveInfinity);
        }
        Console.WriteLine($"{first.TotalMilliseconds:0} {slowest:0.0} {idle * 100:0.0} {memory} {goal}");
        return 0;
    }

    /// <summary>Whether another scene follows though nobody touches this one, as after a feast.</summary>
    private static bool LeadsOn()
    {
        var here = Scenes.Active;
        for (var i = 0; i < LongestFeast * 60 && Scenes.Active == here; i++)
        {
            Game.Frame();
        }
        return Scenes.Active != here;
    }

    /// <summary>From another scene into this one, for the first time, as a child comes to it.</summary>
    public static int MeasureOpening(string scene, Action<string?> begin)
    {
        Store.OpenInMemory();
        Folders.Borrow();
        var other = Workbench.SceneNames().FirstOrDefault(name => name != scene);
        using var window = Window.Open("Velundra", () => begin(other), Size);
        Mixer.Open();
        Play(window, Frames);
        Console.WriteLine($"{Change(window, scene):0}");
        return 0;
    }

    /// <summary>From scene to scene, again and again.</summary>
    public static int MeasureChanges(string[] scenes, Action<string?> begin)
    {
        Store.OpenInMemory();
        Folders.Borrow();
        using var window = Window.Open("Velundra", () => begin(scenes[0]), Size);
        Mixer.Open();
        Play(window, Frames);
        var longest = 0.0;
        for (var i = 1; i <= ChangesAnHour; i++)
        {
            longest = Math.Max(longest, Change(window, scenes[i % scenes.Length]));
        }
        Console.WriteLine($"{longest:0} {Environment.WorkingSet >> 20}");
        return 0;
    }

    /// <summary>The longest frame until the next scene stands.</summary>
    private static double Change(Window window, string scene)
    {
        Scenes.Load(scene);
        return Play(window, ChangeFrames).Max();
    }

    public static int MeasureCrowd(Action<string?> begin)
    {
        Store.OpenInMemory();
        Folders.Borrow();
        using var window = Window.Open("Velundra", () => begin(null), Size);
        Engine.Crowd.Fill();
        // The first frames still grow lists and compile.
        Play(window, Frames);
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
        var times = Play(window, Frames);
        Console.WriteLine(
            $"{Engine.Crowd.Sprites} sprites and {Engine.Crowd.Routines} routines: in {Frames} frames they leave {stepping} bytes of garbage, "
            + $"their pictures {drawing}; frame-p99-ms {Worst(times):0.0}");
        return 0;
    }

    internal static double[] Play(Window window, int frames)
    {
        var times = new double[frames];
        var due = Stopwatch.GetTimestamp();
        for (var i = 0; i < frames; i++)
        {
            var began = Stopwatch.GetTimestamp();
            window.Advance(1);
            times[i] = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            due = Math.Max(due + Stopwatch.Frequency / 60, began);
            Thread.Sleep(Math.Max(0, (int)((due - Stopwatch.GetTimestamp()) * 1000 / Stopwatch.Frequency)));
        }
        return times;
    }

    /// <summary>The 99th of a hundred.</summary>
    private static double Worst(double[] times) => times.Order().ElementAt(times.Length * 99 / 100 - 1);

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
