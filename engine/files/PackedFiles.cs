using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Velundra.Engine;

/// <summary>
/// Families get the thousands of small files in one archive: it is unpacked in seconds instead of minutes, and what all short
/// voices begin with is packed once. Nothing in it is compressed by itself, so that reading is quick. Its list is read here, as
/// .NET would take longer for that than the first picture may.
/// </summary>
internal sealed class PackedFiles
{
    /// <summary>Within the folder of the content.</summary>
    public const string FileName = "all.zip";

    // What an archive ends with, and what each line of its list and each file in it begin with.
    private const uint EndMark = 0x06054B50, LineMark = 0x02014B50;
    private const int EndLength = 22, LineLength = 46, HeadLength = 30;

    private readonly SafeFileHandle archive;
    private readonly Dictionary<string, Entry> entries;

    private PackedFiles(string file)
    {
        archive = File.OpenHandle(file);
        var end = ReadAt(RandomAccess.GetLength(archive) - EndLength, EndLength);
        Expect(Number(end, 0) == EndMark);
        var list = ReadAt(Number(end, 16), (int)Number(end, 12)).AsSpan();
        entries = new Dictionary<string, Entry>(Short(end, 10));
        while (list.Length > 0)
        {
            Expect(list.Length >= LineLength && Number(list, 0) == LineMark);
            var (name, more) = (Short(list, 28), Short(list, 30) + Short(list, 32));
            Expect(list.Length >= LineLength + name + more && Number(list, 20) == Number(list, 24));
            entries[Encoding.UTF8.GetString(list.Slice(LineLength, name))] = new Entry(Number(list, 42), (int)Number(list, 24), Number(list, 16));
            list = list[(LineLength + name + more)..];
        }
    }

    public IEnumerable<string> Paths => entries.Keys;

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
    public Stream? Open(string path) => entries.TryGetValue(path, out var entry) ? new MemoryStream(Read(path, entry), writable: false) : null;

    /// <summary>Of the scenes and texts in some folders, one that can't be read any more.</summary>
    public string? FirstDamaged(string[] folders)
    {
        foreach (var (path, entry) in entries.Where(entry => folders.Contains(entry.Key.Split('/')[0]) && IsWritten(entry.Key)))
        {
            try
            {
                Read(path, entry);
            }
            catch (Exception)
            {
                return path;
            }
        }
        return null;
    }

    private static bool IsWritten(string path) => ContentNames.Of(path) is (ContentKind.Scene or ContentKind.Text, _);

    /// <summary>A wrong letter in a scene or text can do anything; a picture or a sound only looks or sounds wrong.</summary>
    private byte[] Read(string path, Entry entry)
    {
        var head = ReadAt(entry.Start, HeadLength);
        var bytes = ReadAt(entry.Start + HeadLength + Short(head, 26) + Short(head, 28), entry.Length);
        return !IsWritten(path) || ArchiveSum.Of(bytes) == entry.Sum ? bytes : throw new InvalidDataException($"{path} isn't as it was packed");
    }

    private byte[] ReadAt(long start, int length)
    {
        Expect(start >= 0 && length >= 0 && start + length <= RandomAccess.GetLength(archive));
        var bytes = new byte[length];
        for (var read = 0; read < length;)
        {
            var more = RandomAccess.Read(archive, bytes.AsSpan(read), start + read);
            Expect(more > 0);
            read += more;
        }
        return bytes;
    }

    private static void Expect(bool isSound)
    {
        if (!isSound)
        {
            throw new InvalidDataException("it isn't whole");
        }
    }

    private static uint Number(ReadOnlySpan<byte> bytes, int place) => BinaryPrimitives.ReadUInt32LittleEndian(bytes[place..]);

    private static int Short(ReadOnlySpan<byte> bytes, int place) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[place..]);

    private readonly record struct Entry(long Start, int Length, uint Sum);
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
