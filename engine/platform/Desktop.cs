using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Velundra.Engine;

/// <summary>What the app asks of the desktop around it. Without a window its wishes are only remembered.</summary>
public static class Desktop
{
    /// <summary>A machine that has just been switched on may take so long to open a window. Whoever is impatient then only has to wait.</summary>
    private static readonly TimeSpan LongestOpening = TimeSpan.FromMinutes(1);

    private static readonly long born = Environment.TickCount64;
    private static readonly ConcurrentQueue<TaskCompletionSource> wishes = new();
    private static string copied = "";
    private static bool hasWindow;

    /// <summary>The last link that was opened.</summary>
    public static string? OpenedLink { get; private set; }

    public static string Clipboard
    {
        get => hasWindow ? SDL_GetClipboardText() ?? "" : copied;
        set
        {
            copied = value;
            if (hasWindow)
            {
                SDL_SetClipboardText(value);
            }
        }
    }

    /// <summary>While true the screen stays on: films, and games one watches more than touches.</summary>
    public static bool KeepAwake
    {
        get;
        set
        {
            field = value;
            TellScreenSaver();
        }
    }

    /// <summary>For what has to be said where the app itself can't show anything. It waits until somebody has read it.</summary>
    /// <returns>False where the library that shows it is the damaged one.</returns>
    public static unsafe bool Alert(string title, string text)
    {
        // SDL knows one desktop's messages; on another its own can't join Persian letters.
        if (OperatingSystem.IsLinux() && IsToldBy("kdialog", "--title", title, "--error", text))
        {
            return true;
        }
        try
        {
            return SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
        }
        catch (Exception fault) when (fault is DllNotFoundException or BadImageFormatException or EntryPointNotFoundException)
        {
            return false;
        }
    }

    public static bool CanOpenLink(string address) => LinkOf(address) is not null;

    /// <summary>Opens a page or a letter in the program the person uses for it; false where that cannot be.</summary>
    public static bool OpenLink(string address)
    {
        if (LinkOf(address) is not { } link)
        {
            return false;
        }
        OpenedLink = link.AbsoluteUri;
        return !hasWindow || SDL_OpenURL(link.AbsoluteUri);
    }

    /// <summary>
    /// Whoever looks for the app finds its window before all others. Any thread may call this; it is done when the game itself
    /// has heard of it, which one that has frozen never does.
    /// </summary>
    public static unsafe Task ComeForward()
    {
        if (!hasWindow && Environment.TickCount64 - born < LongestOpening.TotalMilliseconds)
        {
            return Task.CompletedTask;
        }
        var wish = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        wishes.Enqueue(wish);
        if (hasWindow)
        {
            var told = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
            SDL_PushEvent(&told);
        }
        return wish.Task;
    }

    /// <summary>The window is there for whoever has looked for it.</summary>
    internal static void HasCome()
    {
        while (wishes.TryDequeue(out var wish))
        {
            wish.SetResult();
        }
    }

    internal static void Attach(bool window)
    {
        hasWindow = window;
        HasCome();
        TellScreenSaver();
    }

    /// <summary>It can come from a server's answer: it must not start programs or open files.</summary>
    private static Uri? LinkOf(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "https" or "http" or "mailto" or "tel" ? link : null;

    /// <returns>False where this desktop hasn't got that program.</returns>
    private static bool IsToldBy(string program, params string[] words)
    {
        try
        {
            using var told = Process.Start(program, words);
            told.WaitForExit();
            return told.ExitCode is 0 or 1;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static void TellScreenSaver()
    {
        if (!hasWindow)
        {
            return;
        }
        if (KeepAwake)
        {
            SDL_DisableScreenSaver();
        }
        else
        {
            SDL_EnableScreenSaver();
        }
    }
}
