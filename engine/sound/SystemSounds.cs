using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>The door to the system's sound, for loudspeaker and microphone alike. The last to leave it closes it.</summary>
internal static unsafe partial class SystemSounds
{
    /// <summary>SDL counts who is inside, but not two who come or go at once.</summary>
    private static readonly Lock door = new();

    public static bool Enter()
    {
        lock (door)
        {
            return SDL_InitSubSystem(SDL.SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    public static void Leave()
    {
        lock (door)
        {
            SDL_QuitSubSystem(SDL.SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    /// <summary>
    /// Linux's sound library writes a page of its own worries to the terminal where there is no sound device. We say that in
    /// one line ourselves.
    /// </summary>
    public static void Hush()
    {
        try
        {
            if (OperatingSystem.IsLinux())
            {
                SetErrorHandler(&Ignore);
            }
        }
        catch (Exception absent) when (absent is DllNotFoundException or EntryPointNotFoundException)
        {
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
