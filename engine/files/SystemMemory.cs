using System.Runtime.InteropServices;

namespace Velundra.Engine;

internal static unsafe partial class SystemMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>Bytes that each thread's frames may need again and again.</summary>
    private const int KeptAtHand = 16 << 20;

    /// <summary>Milliseconds.</summary>
    private const int UntilGone = 1000;

    private const int LargePage = 2 << 20;
    private const int InLargePages = 14;

    /// <summary>Linux has known it since 2021.</summary>
    private const int AllAtOnce = 23;

    /// <summary>
    /// For pictures as large as the window. In usual pages, to get the memory would take longer than to draw on it. Give it
    /// back with <see cref="NativeMemory.AlignedFree"/>.
    /// </summary>
    public static nint AllocateLarge(long bytes)
    {
        if (!OperatingSystem.IsLinux())
        {
            return (nint)NativeMemory.AlignedAlloc((nuint)bytes, 64);
        }
        var size = (nuint)((bytes + LargePage - 1) / LargePage * LargePage);
        var memory = (nint)NativeMemory.AlignedAlloc(size, LargePage);
        _ = Advise(memory, size, InLargePages);
        return memory;
    }

    /// <summary>
    /// For memory that somebody else has allocated and that will soon be full: gets all of it from the system at once. Whoever
    /// fills it would otherwise stop at every few thousand bytes until the system has found more.
    /// </summary>
    public static void Fetch(nint memory, long bytes)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        Advise(memory, bytes, LargePage, InLargePages);
        Advise(memory, bytes, Environment.SystemPageSize, AllAtOnce);
    }

    /// <summary>About those pages that lie in it from end to end.</summary>
    private static void Advise(nint memory, long bytes, int page, int advice)
    {
        var first = (memory + page - 1) / page * page;
        var size = (memory + (nint)bytes) / page * page - first;
        if (size > 0)
        {
            _ = Advise(first, (nuint)size, advice);
        }
    }

    /// <summary>
    /// The C library of Linux learns to keep freed blocks as large as a decoded picture for itself; after a few scenes
    /// the program would hold tens of megabytes that nobody uses. Smaller ones come and go by the hundred while pictures
    /// are decoded: fetching each from the system would hold up every thread.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux())
        {
            try
            {
                _ = SetOption(MapThreshold, 1 << 20);
                // From then on it learns nothing more: it would give back what one frame needed, and fetch it again for the next.
                _ = SetOption(TrimThreshold, KeptAtHand);
            }
            catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
            {
                // Another C library, which has no such habit.
            }
        }
    }

    /// <summary>Gives back what lies unused between blocks in use: after a scene has opened that is a good deal.</summary>
    public static void ReturnGaps()
    {
        if (OperatingSystem.IsLinux())
        {
            try
            {
                _ = Trim(0);
            }
            catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
            {
                // Another C library, which keeps them.
            }
        }
    }

    /// <summary>The same when those have gone who are just being given up.</summary>
    public static void ReturnGapsSoon() => Task.Delay(UntilGone).ContinueWith(static _ => ReturnGaps(), Aside.Tasks.Scheduler!);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint keep);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint start, nuint length, int advice);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
