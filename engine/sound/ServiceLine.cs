using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>
/// A line to or from Linux's sound service. SDL has one as well, but if the service ends while it listens, it waits for the
/// service's library and the library for it, and the app stays deaf and silent; and it crashes where there is no loudspeaker.
/// </summary>
internal sealed unsafe partial class ServiceLine
{
    private const int Float = 5;
    private const int NoSuchThing = 5;

    private static volatile bool isThere;
    private readonly nint line;

    private ServiceLine(nint line) => this.line = line;

    /// <summary>
    /// The service has been met. From then on there is no other way to hear or be heard: whoever took the loudspeaker for
    /// himself while the service begins anew would keep it from all other programs.
    /// </summary>
    public static bool IsThere => isThere;

    /// <summary>Null where there is no such service, or it knows of no loudspeaker.</summary>
    public static ServiceLine? ToSpeaker() => Open(1, new Format(Float, MixDown.Rate, 2), Room.Of(MixDown.Rate / 20 * 2));

    /// <summary>Null where there is no such service, or it knows of no microphone.</summary>
    public static ServiceLine? FromMicrophone() => Open(2, new Format(Float, Microphone.Rate, 1), Room.Of(Microphone.Rate / 100));

    /// <summary>Returns when there is room for more; false once the service has ended.</summary>
    public bool Write(ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples)
        {
            return Write(line, first, (nuint)samples.Length * sizeof(float), out _) == 0;
        }
    }

    /// <summary>Returns when all have been heard; false once the service has ended.</summary>
    public bool Read(Span<float> samples)
    {
        fixed (float* first = samples)
        {
            return Read(line, first, (nuint)samples.Length * sizeof(float), out _) == 0;
        }
    }

    /// <summary>For the thread that writes or reads.</summary>
    public void Close() => Free(line);

    private static ServiceLine? Open(int direction, in Format format, in Room room)
    {
        // Who names a way for SDL wants to be heard there.
        if (!OperatingSystem.IsLinux() || SDL_GetHint(SDL_HINT_AUDIO_DRIVER) is not null)
        {
            return null;
        }
        try
        {
            var line = New(0, "Velundra", direction, 0, "Velundra", format, 0, room, out var problem);
            isThere |= line != 0 || problem == NoSuchThing;
            return line == 0 ? null : new ServiceLine(line);
        }
        catch (Exception absent) when (absent is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint New(
        nint server, string program, int direction, nint device, string name, in Format format, nint places, in Room room, out int problem);

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_write")]
    private static partial int Write(nint line, float* samples, nuint bytes, out int problem);

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_read")]
    private static partial int Read(nint line, float* samples, nuint bytes, out int problem);

    [LibraryImport("libpulse-simple.so.0", EntryPoint = "pa_simple_free")]
    private static partial void Free(nint line);

    private readonly record struct Format(int Kind, int Rate, byte Channels);

    /// <summary>In bytes, with the service's own choice for what is <see cref="uint.MaxValue"/>.</summary>
    /// <param name="Ahead">What is written ahead is heard late, and carries over pauses of the garbage collector.</param>
    /// <param name="Piece">What a microphone hands over at once.</param>
    private readonly record struct Room(uint Most, uint Ahead, uint BeforeBegin, uint LeastAsked, uint Piece)
    {
        public static Room Of(int samples) =>
            new(uint.MaxValue, (uint)samples * sizeof(float), uint.MaxValue, uint.MaxValue, (uint)samples * sizeof(float));
    }
}
