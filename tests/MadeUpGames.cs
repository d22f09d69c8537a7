namespace Velundra.Tests;

/// <summary>The whole app, but with games that never change: eight of four kinds, each a bare frame. In the last one play never ends.</summary>
internal static class MadeUpGames
{
    public const string Endless = "art2";

    private static readonly (string Section, int Count)[] Sections = [("skill", 3), ("cooking", 1), ("vehicles", 2), ("art", 2)];

    public static TestContent Open() => new(
        Directory.EnumerateDirectories(Content.Root).Select(folder => Path.GetFileName(folder)).Where(name => name is not ("games" or "bin" or "obj")),
        Sections.SelectMany(section => Enumerable.Range(1, section.Count).SelectMany(number => Game(section.Section, number)).Append(Kind(section.Section))));

    /// <summary>What the app says of all games of that kind.</summary>
    private static (string Place, string Text) Kind(string section) =>
        ($"games/{section}/catalogue.tsv", File.ReadAllText(Path.Combine(Content.Root, "games", section, "catalogue.tsv")));

    private static IEnumerable<(string Place, string Text)> Game(string section, int number)
    {
        var (scene, folder) = ($"{section}{number}", $"games/{section}/{section}{number}");
        yield return ($"{folder}/catalogue.tsv", $"{scene}\t{section}\tبازی\t{number}{(scene == Endless ? "\tends=never" : "")}");
        yield return ($"{folder}/{scene}.xml", $"<Scene name='{scene}'><Use template='GameFrame' /></Scene>");
    }
}
