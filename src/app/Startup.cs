using System.Runtime.InteropServices;
using Velundra.Analytics;

namespace Velundra.App;

/// <summary>What the app is made of, for the window and the workbench alike.</summary>
public static class Startup
{
    public const string FirstScene = "Start";

    /// <summary>Makes the engine ready for this app and asks for a scene, if one is named.</summary>
    public static void Begin(string? scene) =>
        Game.Begin(new GameSetup { Assemblies = [typeof(Startup).Assembly], FirstScene = scene, PressSound = "effects/tap" });

    /// <summary>Shows the app until its window is closed.</summary>
    /// <param name="edit">Whoever opens a scene by name works on it: what is edited meanwhile shows at once.</param>
    public static void Play(string scene, bool edit)
    {
        Store.Open(Path.Combine(Folders.Data, "store.db"));
        using var window = Window.Open("Velundra", () =>
        {
            // This waits for the store, and the window opens meanwhile.
            SoundSettings.Apply();
            Begin(scene);
            AnalyticsManager.Begin();
        });
        Mixer.Open();
        AppLinks.Listen();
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
        window.Run();
        Game.End();
        Mixer.Close();
        Store.Close();
    }
}
