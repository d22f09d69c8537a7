using System.Runtime.InteropServices;

namespace Velundra.Engine;

internal static partial class SystemMemory
{
    private const int MapThreshold = -3;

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

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
