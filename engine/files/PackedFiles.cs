using System.IO.Compression;

namespace Velundra.Engine;

/// <summary>
/// Families get the thousands of small files in one archive: it is unpacked in seconds instead of minutes, and what all short
/// voices begin with is packed once. Nothing in it is compressed by itself, so that reading is quick.
/// </summary>
internal sealed class PackedFiles
{
    /// <summary>Within the folder of the content.</summary>
    public const string FileName = "all.zip";

    private readonly ZipArchive archive;

    private PackedFiles(string file) => archive = new ZipArchive(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read));

    public IEnumerable<string> Paths => archive.Entries.Select(entry => entry.FullName);

    /// <summary>Null where there is none, or where the disk was full when it was unpacked.</summary>
    public static PackedFiles? In(string folder)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            return File.Exists(file) ? new PackedFiles(file) : null;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The program's pictures, sounds and scenes can't be read: {file}: {fault.Message}");
            return null;
        }
    }

    /// <summary>Null for what lies beside the archive. Any thread may call this.</summary>
    public Stream? Open(string path) =>
        archive.GetEntry(path) is { } entry ? new MemoryStream(entry.ReadAll(), writable: false) : null;
}

internal static class Archives
{
    /// <summary>Never more than the entry says, whatever it unpacks to. An archive is read by one thread at a time.</summary>
    public static byte[] ReadAll(this ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        lock (entry.Archive)
        {
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
        }
        return bytes;
    }
}
