namespace Velundra.Services;

/// <summary>
/// Games whose line in the catalogue names a version come from a content server. This lays them out as that server has them:
/// a folder for each, with the game and with what answers whoever asks for its version.
/// </summary>
public static class Downloads
{
    /// <param name="place">The server's folder. What it holds already and has not changed stays.</param>
    public static int Pack(string place)
    {
        foreach (var game in Catalogue.Downloaded)
        {
            var folder = Directory.CreateDirectory(Path.Combine(place, game.nameScene)).FullName;
            var (bundle, answer) = (Path.Combine(folder, game.sceneBundleName), Path.Combine(folder, "version.php"));
            var version = $$"""{"status":"success","bundle_name":"{{game.sceneBundleName}}","version":{{game.bundleVersion}},"timestamp":0}""";
            if (!File.Exists(answer) || File.ReadAllText(answer) != version || File.GetLastWriteTimeUtc(bundle) < LastEdit(game.folder))
            {
                Bundle.Pack(bundle, game.sceneBundleName, game.bundleVersion, game.folder);
                File.WriteAllText(answer, version);
            }
            // For whoever makes a release: there, this folder is left out.
            Console.WriteLine(game.folder);
        }
        return 0;
    }

    private static DateTime LastEdit(string folder) =>
        new DirectoryInfo(Path.Combine(Content.Root, folder)).EnumerateFiles("*", SearchOption.AllDirectories).Max(file => file.LastWriteTimeUtc);
}
