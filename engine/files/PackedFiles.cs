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

    /// <summary>
    /// What other programs read stays outside. All else is left from an older version, over which somebody has unpacked this one: its scenes would
    /// come back, and want what is no longer there.
    /// </summary>
    public static bool LiesBeside(string path) => ContentNames.Of(path) is (ContentKind.Film or ContentKind.Font, _);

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
    public Stream? Open(string path) => archive.GetEntry(path) is { } entry ? new MemoryStream(Read(entry), writable: false) : null;

    /// <summary>Of the scenes and texts in some folders, one that can't be read any more.</summary>
    public string? FirstDamaged(string[] folders)
    {
        foreach (var entry in archive.Entries.Where(entry => folders.Contains(entry.FullName.Split('/')[0]) && IsWritten(entry)))
        {
            try
            {
                Read(entry);
            }
            catch (Exception)
            {
                return entry.FullName;
            }
        }
        return null;
    }

    private static bool IsWritten(ZipArchiveEntry entry) => ContentNames.Of(entry.FullName) is (ContentKind.Scene or ContentKind.Text, _);

    /// <summary>A wrong letter in a scene or text can do anything; a picture or a sound only looks or sounds wrong.</summary>
    private static byte[] Read(ZipArchiveEntry entry)
    {
        var bytes = entry.ReadAll();
        return !IsWritten(entry) || ArchiveSum.Of(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException($"{entry.FullName} isn't as it was packed");
    }
}

/// <summary>The sum by which archives know their files.</summary>
internal static class ArchiveSum
{
    private static readonly uint[] Table = [.. Enumerable.Range(0, 256).Select(one =>
    {
        var sum = (uint)one;
        for (var bit = 0; bit < 8; bit++)
        {
            sum = (sum & 1) == 0 ? sum >> 1 : sum >> 1 ^ 0xEDB88320;
        }
        return sum;
    })];

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var one in bytes)
        {
            sum = Table[(byte)(sum ^ one)] ^ sum >> 8;
        }
        return ~sum;
    }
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
