using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Linux's sound library writes a page of its own worries to the terminal where there is no sound device. We say that in
/// one line ourselves.
/// </summary>
internal static unsafe partial class SystemSounds
{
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
