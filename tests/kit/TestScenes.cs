namespace Velundra.Tests.Kit;

/// <summary>Small scenes that exist only for a test. Where there is a real one of the same name, that is opened.</summary>
public sealed class TestScenes : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("scenes").FullName;
    private readonly FolderSource source;

    /// <param name="scenes">A name, or a name, "=" and what stands in the scene.</param>
    public TestScenes(params string[] scenes)
    {
        var feature = Directory.CreateDirectory(Path.Combine(folder, "tried")).FullName;
        foreach (var scene in scenes)
        {
            var parts = scene.Split('=', 2);
            File.WriteAllText(Path.Combine(feature, $"{parts[0]}.xml"), $"<Scene>{parts.ElementAtOrDefault(1)}</Scene>");
        }
        source = new FolderSource(folder);
        Content.Mount(source);
    }

    public void Dispose()
    {
        Content.Unmount(source);
        Directory.Delete(folder, recursive: true);
    }
}
