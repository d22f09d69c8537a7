using System.Runtime.CompilerServices;

namespace Velundra.Tests;

/// <summary>A new, empty folder for all that the program keeps and saves.</summary>
public sealed class TestHome : IDisposable
{
    private const string Variable = "VELUNDRA_HOME";

    private readonly string? before = Environment.GetEnvironmentVariable(Variable);

    public TestHome() => Environment.SetEnvironmentVariable(Variable, Folder.FullName);

    /// <summary>Tests that somebody starts without ./test leave his own paintings and photos alone, and don't meet those of the last ones.</summary>
    [ModuleInitializer]
    internal static void MoveOut()
    {
        if (!Folders.AreElsewhere)
        {
            var folder = Directory.CreateTempSubdirectory("velundra-tests").FullName;
            Environment.SetEnvironmentVariable(Variable, folder);
            AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        }
    }

    public DirectoryInfo Folder { get; } = Directory.CreateTempSubdirectory("velundra-home");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(Variable, before);
        // A photo may still be on its way there, on another thread.
        Eventually.True(IsGone);
    }

    private bool IsGone()
    {
        try
        {
            Folder.Delete(recursive: true);
            return true;
        }
        catch (DirectoryNotFoundException)
        {
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
