/*
 * Checks the scene's name and the optional version, then has Bundle write the scene's folder to
 * the file and prints its size.
 */
using System.Globalization;

namespace Velundra.Engine;

/// <summary>Packs the folder of a scene as a bundle.</summary>
internal static class Pack
{
    public static int Run(string scene, string file, string[] version)
    {
        Workbench.NeedScene(scene);
        var number = 1;
        // Without a version it stays 1. NumberStyles.None takes digits only: "-1" and "+2" are
        // refused, "0" passes.
        if (version.Length > 1 || (version is [var text] && !int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number)))
        {
            throw new UsageException("A version is a whole number.");
        }
        if (number > Bundle.HighestVersion)
        {
            throw new UsageException($"A version is at most {Bundle.HighestVersion}.");
        }
        Bundle.Pack(file, scene, number, Content.Scene(scene)!.Folder);
        Console.WriteLine($"{file}: {scene}, version {number}, {new FileInfo(file).Length / 1024} kB");
        return 0;
    }
}
