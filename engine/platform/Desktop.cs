using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>What the app asks of the desktop around it. Without a window every wish is quietly kept for tests.</summary>
public static class Desktop
{
    private static string _copied = "";

    /// <summary>Set by the window as soon as there is one.</summary>
    internal static bool HasWindow { get; set; }

    /// <summary>The last link that was opened.</summary>
    public static string? OpenedLink { get; private set; }

    public static string Clipboard
    {
        get => HasWindow ? SDL_GetClipboardText() ?? "" : _copied;
        set
        {
            _copied = value;
            if (HasWindow)
                SDL_SetClipboardText(value);
        }
    }

    /// <summary>Opens a page or a letter in the program the person uses for it; false where that cannot be.</summary>
    public static bool OpenLink(string address)
    {
        // A link can come from a server's answer: it must not start programs or open files.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme is not ("https" or "http" or "mailto"))
            return false;
        OpenedLink = link.AbsoluteUri;
        return !HasWindow || SDL_OpenURL(link.AbsoluteUri);
    }

    /// <summary>While true the screen stays on: films, and games one watches more than touches.</summary>
    public static bool KeepAwake
    {
        get;
        set
        {
            field = value;
            if (!HasWindow)
                return;
            if (value)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    }
}
