namespace Velundra.App;

/// <summary>What the app is made of, for the window and the workbench alike.</summary>
public static class Startup
{
    public const string FirstScene = "KeysGame";

    /// <summary>Makes the engine ready for this app and asks for a scene, if one is named.</summary>
    public static void Begin(string? scene) =>
        Game.Begin(new GameSetup { Assemblies = [typeof(Startup).Assembly], FirstScene = scene });

    /// <summary>Shows the app until its window is closed.</summary>
    public static int Play(string scene)
    {
        if (!Scenes.CanLoad(scene))
        {
            Console.Error.WriteLine($"There is no scene {scene}.");
            return 2;
        }
        try
        {
            using var window = Window.Open("Velundra", () => Begin(scene));
            Mixer.Open();
            window.Run();
        }
        catch (NoWindowException problem)
        {
            Console.Error.WriteLine($"Velundra needs a screen to open its window on: {problem.Message}");
            return 1;
        }
        Game.End();
        Mixer.Close();
        return 0;
    }
}
