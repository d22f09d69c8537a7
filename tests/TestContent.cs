namespace Velundra.Tests;

/// <summary>The app's content with some of it left out and other scenes put in. The user's data folder is a new one, too.</summary>
public sealed class TestContent : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;
    private readonly TestHome home = new();

    /// <param name="parts">Folders and files of the real content.</param>
    /// <param name="files">What stands beside them: its place and its text.</param>
    public TestContent(IEnumerable<string> parts, params IEnumerable<(string Place, string Text)> files)
    {
        var source = Content.Root;
        foreach (var part in parts.Prepend("layers.txt"))
        {
            Directory.CreateSymbolicLink(PlaceOf(part), Path.Combine(source, part));
        }
        foreach (var (place, text) in files)
        {
            File.WriteAllText(PlaceOf(place), text);
        }
        Content.Open(Path.Combine(folder, "src"));
        Settings.Forget();
    }

    public void Dispose()
    {
        Bundle.UnmountAll();
        home.Dispose();
        Content.Open();
        Settings.Forget();
        // Workers may still be about to decode its pictures.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }

    private string PlaceOf(string part)
    {
        var place = Path.Combine(folder, "src", part);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        return place;
    }
}
