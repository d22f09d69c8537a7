namespace Velundra.Services;

/// <summary>What a link or a server's answer may open; everything else, the grown-ups' side first of all, is closed to outsiders.</summary>
public static class OpenScenes
{
    private static readonly string[] Places = ["Map", "HomeLibrery 1", "cinama", "DailyPlan", "ReducedHome", "LegacyCatalogue"];

    /// <summary>Where children choose.</summary>
    public static bool IsPlace(string scene) => (Places.Contains(scene) || ReturnProtocol.IsHub(scene)) && Scenes.CanLoad(scene);

    /// <summary>One of those, or what can be chosen there.</summary>
    public static bool Has(string scene) => IsPlace(scene) || Catalogue.All.Any(one => one.nameScene == scene);
}
