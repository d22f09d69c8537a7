namespace Velundra.Engine;

/// <summary>Where the program keeps what belongs to its user, by the habits of each system.</summary>
public static class Folders
{
    private const string Own = "VELUNDRA_HOME";

    /// <summary>Some disks take no more than 255 bytes, and a Persian letter has two.</summary>
    private const int LongestName = 80;

    private static string? borrowed;

    /// <summary>The store, downloads and the program's own copies of photos. The variable VELUNDRA_HOME moves it elsewhere.</summary>
    public static string Data => Made(Override ?? Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        OperatingSystem.IsLinux() ? "velundra" : "Velundra"));

    /// <summary>A file below <see cref="Data"/> whose name may come from outside: it can't lead out of its folder.</summary>
    public static string DataFile(string folder, string name) => Path.Combine(Made(Path.Combine(Data, folder)), FileName(name));

    /// <summary>A plain name for a file, whatever the text holds.</summary>
    public static string FileName(string text)
    {
        var plain = string.Concat(text.Where(letter => char.IsLetterOrDigit(letter) || letter is ' ' or '-' or '_' or '.' or '\u200c')).Trim('.', ' ');
        return plain.Length == 0 ? "_" : plain[..Math.Min(plain.Length, LongestName)];
    }

    /// <summary>In the user's own pictures, under the name of the program: for photos and paintings that are theirs to keep.</summary>
    public static string Album => Made(Path.Combine(
        Override is { } data
            ? Path.Combine(data, "Pictures")
            : Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify),
        "Velundra"));

    /// <summary>For tools that open scenes: what they keep goes with them, and the family's own things stay untouched.</summary>
    internal static void Borrow()
    {
        borrowed = Directory.CreateTempSubdirectory("velundra-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(borrowed, recursive: true);
    }

    /// <summary>Somebody has moved them: a test, or whoever tries something out.</summary>
    public static bool AreElsewhere => Override is not null;

    private static string? Override =>
        borrowed ?? (Environment.GetEnvironmentVariable(Own) is { Length: > 0 } folder ? Path.GetFullPath(folder) : null);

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
