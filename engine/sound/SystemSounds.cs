using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>The door to the system's sound by way of SDL, for loudspeaker and microphone alike. The last to leave it closes it.</summary>
internal static unsafe partial class SystemSounds
{
    /// <summary>SDL counts who is inside, but not two who come or go at once: whoever opens or closes anything in there holds this.</summary>
    public static Lock Door { get; } = new();

    /// <summary>The microphones that are inside.</summary>
    public static List<MicrophoneLine> Microphones { get; } = [];

    public static bool Enter()
    {
        lock (Door)
        {
            return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    public static void Leave()
    {
        lock (Door)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    /// <summary>The loudspeakers and microphones that the system knows.</summary>
    public static List<SDL_AudioDeviceID> Devices()
    {
        var (speakers, ears) = (0, 0);
        var playing = SDL_GetAudioPlaybackDevices(&speakers);
        var hearing = SDL_GetAudioRecordingDevices(&ears);
        List<SDL_AudioDeviceID> all = [.. new Span<SDL_AudioDeviceID>(playing, speakers), .. new Span<SDL_AudioDeviceID>(hearing, ears)];
        SDL_free(playing);
        SDL_free(hearing);
        return all;
    }

    /// <summary>
    /// For the loudspeaker, when it has fallen silent. SDL goes on with a system's sound that has ended, as long as anybody is inside,
    /// and nothing is heard: microphones leave as well then, and come back by themselves.
    /// </summary>
    public static void LeaveAsItEnds()
    {
        lock (Door)
        {
            Leave();
            if (Microphones.Count > 0 && !Devices().Exists(Opens))
            {
                Microphones.ToList().ForEach(static microphone => microphone.Close());
            }
        }
    }

    private static bool Opens(SDL_AudioDeviceID known)
    {
        var device = SDL_OpenAudioDevice(known, null);
        SDL_CloseAudioDevice(device);
        return device != 0;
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
