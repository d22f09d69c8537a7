namespace Velundra.Tests;

/// <summary>A new, empty folder for all that the program keeps and saves.</summary>
public sealed class TestHome : IDisposable
{
    private const string Variable = "VELUNDRA_HOME";

    private readonly string? before = Environment.GetEnvironmentVariable(Variable);

    public TestHome() => Environment.SetEnvironmentVariable(Variable, Folder.FullName);

    public DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory("velundra-home");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(Variable, before);
        Folder.Delete(recursive: true);
    }
}
