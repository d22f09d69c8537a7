namespace Velundra.Engine;

/// <summary>Where the program keeps what belongs to its user, by the habits of each system.</summary>
public static class Folders
{
    private const string Own = "VELUNDRA_HOME";

    /// <summary>The store, downloads and the program's own copies of photos. The variable VELUNDRA_HOME moves it elsewhere.</summary>
    public static string Data => Made(Override ?? Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        OperatingSystem.IsLinux() ? "velundra" : "Velundra"));

    /// <summary>An album in the user's own pictures folder, for photos that are theirs to keep.</summary>
    public static string Album(string name) => Made(Path.Combine(
        Override is { } data
            ? Path.Combine(data, "Pictures")
            : Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify),
        string.Concat(name.Split(Path.GetInvalidFileNameChars())).Trim('.', ' ')));

    private static string? Override =>
        Environment.GetEnvironmentVariable(Own) is { Length: > 0 } folder ? Path.GetFullPath(folder) : null;

    private static string Made(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The folder {folder} cannot be made: {fault.Message}");
        }
        return folder;
    }
}
