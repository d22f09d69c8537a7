using SDL;

namespace Velundra.Engine;

/// <summary>What a key of the keyboard means to the app.</summary>
internal static class Keys
{
    public static bool IsFullScreen(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && Holds(key, SDL_Keymod.SDL_KMOD_ALT));

    public static void Press(in SDL_KeyboardEvent key)
    {
        var isShortcut = Holds(key, SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI);
        // Whoever holds the key that leads on or back is led one page far, not through all behind it.
        if ((isShortcut ? Shortcut(key.scancode) : Edit(key.key)) is { } meant && !(key.repeat && meant is EditKey.Enter or EditKey.Back))
        {
            Typing.Feed(meant, Holds(key, SDL_Keymod.SDL_KMOD_SHIFT));
        }
        Hold(key, true);
    }

    public static void Release(in SDL_KeyboardEvent key) => Hold(key, false);

    private static void Hold(in SDL_KeyboardEvent key, bool isHeld)
    {
        if (Edit(key.key) is { } meant)
        {
            Typing.Hold(meant, isHeld);
        }
    }

    private static bool Holds(in SDL_KeyboardEvent key, SDL_Keymod any) => (key.mod & any) != 0;

    // By the key's place: on a Persian keyboard the same keys write other letters.
    private static EditKey? Shortcut(SDL_Scancode place) => place switch
    {
        SDL_Scancode.SDL_SCANCODE_A => EditKey.SelectAll,
        SDL_Scancode.SDL_SCANCODE_C => EditKey.Copy,
        SDL_Scancode.SDL_SCANCODE_X => EditKey.Cut,
        SDL_Scancode.SDL_SCANCODE_V => EditKey.Paste,
        _ => null,
    };

    private static EditKey? Edit(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => EditKey.Enter,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => EditKey.Back,
        SDL_Keycode.SDLK_LEFT => EditKey.Left,
        SDL_Keycode.SDLK_RIGHT => EditKey.Right,
        SDL_Keycode.SDLK_UP => EditKey.Up,
        SDL_Keycode.SDLK_DOWN => EditKey.Down,
        SDL_Keycode.SDLK_HOME => EditKey.Home,
        SDL_Keycode.SDLK_END => EditKey.End,
        SDL_Keycode.SDLK_TAB => EditKey.Tab,
        SDL_Keycode.SDLK_BACKSPACE => EditKey.EraseBefore,
        SDL_Keycode.SDLK_DELETE => EditKey.EraseAfter,
        _ => null,
    };
}
