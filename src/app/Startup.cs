using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velundra.App;

/// <summary>What the app is made of, for the window and the workbench alike.</summary>
public static class Startup
{
    public const string FirstScene = "Start";

    private const string InWindow = "PlaysInWindow";

    /// <summary>Seconds that another copy of the app may take to answer or to end.</summary>
    private const float Patience = 8;

    public const string Games = "Velundra.Games";

    /// <summary>The features without which a child gets to no game.</summary>
    private static readonly string[] Needed = ["services", "kit", "ui", "app", "home", "hub"];

    /// <summary>Where one of these doesn't hold, the table of what stands on what is damaged, and games lack half of their things.</summary>
    private static readonly (string From, string Other)[] Uses =
    [
        ("services", "engine"), ("kit", "services"), ("ui", "kit"), ("hub", "ui"), ("map", "games/vehicles/common"), ("games/skill/keys", "games/skill/common"),
    ];

    /// <summary>Another copy of the app runs.</summary>
    public static bool IsOpen
    {
        get
        {
            Store.Open(StorePlace);
            var isOpen = Store.IsHeldElsewhere;
            Store.Close();
            return isOpen;
        }
    }

    private static string StorePlace => Path.Combine(Folders.Data, "store.txt");

    /// <summary>Makes the engine ready for this app and asks for a scene, if one is named.</summary>
    public static void Begin(string? scene)
    {
        Game.Begin(new GameSetup
        {
            Assemblies = [typeof(Startup).Assembly],
            Games = Games,
            FirstScene = scene,
            PressSound = "effects/tap",
        });
        KindWord.Listen();
        Puppet.ReadAhead("zumi");
    }

    /// <summary>Shows the app until its window is closed. Where it is open already, that one comes to the front.</summary>
    /// <param name="edit">Whoever opens a scene by name works on it: what is edited meanwhile shows at once.</param>
    /// <param name="link">What the app was opened with.</param>
    public static void Play(string scene, bool edit, string link = AppLinks.Scheme)
    {
        if (IsElsewhere(link))
        {
            return;
        }
        AppLinks.Add(link);
        OtherCopy.BeIt();
        AppLinks.Listen(Desktop.ComeForward);
        Reports.Open(Path.Combine(Folders.Data, "reports.txt"));
        Task.Run(BundleCacheEntry.ClearLeftovers);
        var check = Task.CompletedTask;
        Action begin = () =>
        {
            // This waits for the store, and the window opens meanwhile.
            SoundSettings.Apply();
            if (!Scenes.CanLoad(scene))
            {
                throw new IncompleteException();
            }
            Begin(scene);
            AnalyticsManager.Begin();
            if (!edit)
            {
                // Nobody waits for the first picture because of it.
                check = Task.Run(() => Content.Check(Needed));
                if (!Array.TrueForAll(Uses, pair => Content.MayUse(pair.From, pair.Other)))
                {
                    throw new IncompleteException("layers.txt");
                }
            }
        };
        using var window = Open(begin, edit);
        check.Wait();
        if (!edit && Content.Damaged is { } file)
        {
            throw new IncompleteException(file);
        }
        using (var icon = typeof(Startup).Assembly.GetManifestResourceStream("icon"))
        {
            if (icon is not null)
            {
                window.SetIcon(icon);
            }
        }
        if (!edit)
        {
            window.FullScreenChosen = isFull => Store.Set(InWindow, isFull ? 0 : 1);
        }
        Mixer.Open();
        if (edit)
        {
            LiveEdit.Begin();
        }
        // Whoever logs out or switches the machine off closes the app as well. Put away, it has nothing more to tell.
        using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
        {
            signal.Cancel = !Game.IsPaused;
            Game.Quit();
        });
        if (!edit)
        {
            Task.Run(() => LinkScheme.Take(AppLinks.Scheme.TrimEnd(':'), "Velundra"));
        }
        using var closing = new CancellationTokenSource();
        var reminding = Reminding.Watch(closing.Token);
        window.Run();
        closing.Cancel();
        AppLinks.Close();
        Game.End();
        Mixer.Close();
        Reports.OpenInMemory();
        Store.Close();
        // A desktop that has frozen keeps nobody here.
        reminding.Wait(TimeSpan.FromSeconds(2));
    }

    /// <summary>Whatever goes wrong until the first picture is there: what the program is made of can't be right.</summary>
    private static Window Open(Action begin, bool edit)
    {
        try
        {
            // For a child as on a tablet: nothing to close or to lose in its reach. F11 gives a window, and that is remembered.
            return Window.Open("Velundra", begin, fullScreen: edit ? null : () => Store.Int(InWindow) == 0);
        }
        catch (Exception fault) when (fault is not (NoWindowException or IncompleteException))
        {
            Log.Error($"Velundra can't start: {fault}");
            throw new IncompleteException(fault.Message);
        }
    }

    /// <summary>The store belongs to one copy of the app. Whoever comes later hands over the link and goes.</summary>
    private static bool IsElsewhere(string link)
    {
        // The other one may just be starting, or closing: then its place is free in a moment.
        var waiting = Stopwatch.StartNew();
        while (true)
        {
            Store.Open(StorePlace);
            if (!Store.IsHeldElsewhere)
            {
                return false;
            }
            if (AppLinks.HandOver(link))
            {
                Log.Info("Velundra is open already, and its window comes to the front.");
                return true;
            }
            if (waiting.Elapsed.TotalSeconds > Patience)
            {
                Log.Warn("Velundra is open already, but doesn't answer any more: this one takes its place.");
                if (!OtherCopy.End())
                {
                    return false;
                }
            }
        }
    }
}

/// <summary>The program was unpacked by half. An empty screen would tell nobody.</summary>
/// <param name="what">The file that is damaged, if it is known.</param>
public sealed class IncompleteException(string what = "")
    : Exception($"Velundra is not complete. Please unpack it again; the disk may have been full. {what}".TrimEnd());
