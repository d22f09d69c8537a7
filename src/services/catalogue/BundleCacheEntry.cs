namespace Velundra.Services;

/// <summary>
/// What this machine keeps of a downloaded game: its file, a mark that it is whole, and its version. It counts only
/// with both file and mark.
/// </summary>
public readonly record struct BundleCacheEntry(string Name)
{
    public const string DownloadedKeyPrefix = "AssetBundleDownloaded_";
    public const string BundleVersionKeyPrefix = "AssetBundleVersion_";

    private const string Folder = "games";

    public string File => Folders.DataFile(Folder, Name);

    public bool IsDownloaded => Name.Length > 0 && Store.Has(DownloadedKeyPrefix + Name) && System.IO.File.Exists(File);

    public int Version => Store.Int(BundleVersionKeyPrefix + Name);

    /// <summary>Comes last, when the file lies in its place.</summary>
    public void Mark(int version)
    {
        if (version > 0)
        {
            Store.Set(BundleVersionKeyPrefix + Name, version);
        }
        Store.Set(DownloadedKeyPrefix + Name, 1);
    }

    /// <summary>Parts of downloads that a killed program has left. Called before any new one begins.</summary>
    public static void ClearLeftovers()
    {
        try
        {
            foreach (var part in Directory.GetFiles(Path.GetDirectoryName(new BundleCacheEntry("any").File)!, "*.part"))
            {
                System.IO.File.Delete(part);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Left-over parts of downloads stay: {fault.Message}");
        }
    }

    /// <summary>The marks go first: what is left of a file without them counts for nothing.</summary>
    public void Forget()
    {
        Store.Delete(DownloadedKeyPrefix + Name);
        Store.Delete(BundleVersionKeyPrefix + Name);
        try
        {
            System.IO.File.Delete(File);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{File} stays: {fault.Message}");
        }
    }
}
