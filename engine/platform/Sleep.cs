using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>Knows whether the machine has slept: the clock on the wall went on meanwhile, that of its work did not.</summary>
/// <param name="wall">Milliseconds.</param>
/// <param name="work">Milliseconds in which it was awake, since any moment.</param>
internal sealed partial class Sleep(Func<long> wall, Func<long> work)
{
    /// <summary>Milliseconds. By less, clocks are put right every day.</summary>
    private const int Least = 3000;

    private long slept = wall() - work();

    public Sleep()
        : this(static () => DateTime.UtcNow.Ticks / TimeSpan.TicksPerMillisecond, WorkingTime)
    {
    }

    /// <summary>Whether it has since this was asked last. Who puts the clock forward seems to have slept, too.</summary>
    public bool IsOver()
    {
        var before = slept;
        slept = wall() - work();
        return slept - before > Least;
    }

    private static long WorkingTime()
    {
        if (!OperatingSystem.IsWindows())
        {
            return (long)SDL_GetTicks();
        }
        // There all other clocks go on as well.
        _ = ReadWorkingTime(out var time);
        return (long)(time / TimeSpan.TicksPerMillisecond);
    }

    [LibraryImport("kernel32.dll", EntryPoint = "QueryUnbiasedInterruptTime")]
    private static partial int ReadWorkingTime(out ulong time);
}
