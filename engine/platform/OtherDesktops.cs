using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>
/// On Linux people have several desktops. A window that lies on another one can't be shown: SDL would wait for it, and the whole game
/// with it, until somebody goes there. So it is brought to the desktop where it is looked for.
/// </summary>
internal static unsafe partial class OtherDesktops
{
    private const int ClientMessage = 33, ForWindowManagers = (1 << 19) | (1 << 20), ByHand = 2;

    public static void Leave(SDL_Window* window)
    {
        var its = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(its, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0 || Shown(display) is not { } shown)
        {
            return;
        }
        var wish = new Message
        {
            Type = ClientMessage,
            Window = (nint)SDL_GetNumberProperty(its, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0),
            Kind = NameOf(display, "_NET_WM_DESKTOP", 0),
            Format = 32,
            Desktop = shown,
            From = ByHand,
        };
        _ = Send(display, RootOf(display), 0, ForWindowManagers, &wish);
    }

    /// <summary>The number of the desktop that one sees; null where there is only one.</summary>
    private static nint? Shown(nint display)
    {
        nint kind, count, left;
        int format;
        nint* number = null;
        _ = Read(display, RootOf(display), NameOf(display, "_NET_CURRENT_DESKTOP", 0), 0, 1, 0, 0, &kind, &format, &count, &left, &number);
        nint? shown = number != null && count == 1 && format == 32 ? *number : null;
        _ = number == null ? 0 : Free(number);
        return shown;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootOf(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint NameOf(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    private static partial int Read(
        nint display, nint window, nint name, nint from, nint length, int deletes, nint wanted, nint* kind, int* format, nint* count, nint* left, nint** value);

    [LibraryImport("libX11.so.6", EntryPoint = "XFree")]
    private static partial int Free(void* value);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint to, int passesOn, nint mask, Message* message);

    /// <summary>As large as any event of that system.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint Kind;
        public int Format;
        public nint Desktop;
        public nint From;
    }
}
