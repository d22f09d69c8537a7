using Microsoft.Win32.SafeHandles;

namespace Velundra.Engine;

/// <summary>
/// All that a store's file and the older copy beside it still hold, whatever a power cut or a bad disk has done to them:
/// each line counts, and of one key the one with the highest number.
/// </summary>
internal sealed class StoreReading
{
    private const int Block = 4096;

    /// <summary>No store is ever so large: something else has written into this one. What it holds up to here counts.</summary>
    private const int MostBytes = 64 << 20;

    private readonly Dictionary<string, (long Number, object? Value)> lines = [];

    public StoreReading(string path)
    {
        Bytes = ReadBytes(path, out var hasGaps);
        var isInOrder = StoreLines.Read(Bytes, lines, out var end) && !hasGaps;
        // A file cut off at the end of a line looks whole: only what it lacks shows that it isn't.
        var lacked = TakeMissing(OlderCopy(path));
        if (!File.Exists(path))
        {
            // A power cut came just when a new one was to take its place.
            lacked |= TakeMissing(WholeFile.Part(path));
        }
        (Length, HasGaps, IsWhole) = (end, hasGaps, isInOrder && !lacked);
        Values = lines.Where(one => one.Value.Value is not null).ToDictionary(one => one.Key, one => one.Value.Value!);
        Number = lines.Values.Select(one => one.Number).DefaultIfEmpty().Max();
    }

    internal delegate int BlockReader(SafeFileHandle file, Span<byte> into, long at);

    /// <summary>A test plays a disk with bad sectors.</summary>
    internal static BlockReader ReadBlock { get; set; } = RandomAccess.Read;

    /// <summary>Of the file itself.</summary>
    public byte[] Bytes { get; }

    /// <summary>Where its next line belongs: a killed program may have left half of one.</summary>
    public int Length { get; }

    public Dictionary<string, object> Values { get; }

    /// <summary>The highest.</summary>
    public long Number { get; }

    /// <summary>The file is in order and lacks nothing.</summary>
    public bool IsWhole { get; }

    /// <summary>The disk didn't give all of the file; another day it may.</summary>
    public bool HasGaps { get; }

    public static string OlderCopy(string path) => path + ".old";

    /// <summary>The keys that have a value in the older copy.</summary>
    public static IEnumerable<string> OlderKeys(string path)
    {
        var older = new Dictionary<string, (long Number, object? Value)>();
        StoreLines.Read(ReadBytes(OlderCopy(path), out _), older, out _);
        return older.Where(one => one.Value.Value is not null).Select(one => one.Key);
    }

    /// <returns>Whether the other file knew something better.</returns>
    private bool TakeMissing(string other)
    {
        var older = new Dictionary<string, (long Number, object? Value)>();
        StoreLines.Read(ReadBytes(other, out _), older, out _);
        var lacked = false;
        foreach (var (key, line) in older)
        {
            var isKnown = lines.TryGetValue(key, out var known);
            if (isKnown ? known.Number < line.Number : line.Value is not null)
            {
                (lines[key], lacked) = (line, true);
            }
        }
        return lacked;
    }

    /// <summary>Whoever looks through files may have it closed for a moment. A bad sector costs only what stands in it.</summary>
    private static byte[] ReadBytes(string place, out bool hasGaps)
    {
        hasGaps = false;
        for (var tries = 0; tries < 10 && File.Exists(place); tries++)
        {
            hasGaps = false;
            try
            {
                using var file = File.OpenHandle(place, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                var length = RandomAccess.GetLength(file);
                var bytes = new byte[Math.Min(length, MostBytes)];
                hasGaps = length > MostBytes;
                for (var at = 0; at < bytes.Length; at += Block)
                {
                    hasGaps |= !Read(file, bytes.AsSpan(at, Math.Min(Block, bytes.Length - at)), at);
                }
                return bytes;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                hasGaps = true;
                Thread.Sleep(50);
            }
        }
        return [];
    }

    private static bool Read(SafeFileHandle file, Span<byte> into, long at)
    {
        try
        {
            _ = ReadBlock(file, into, at);
            return true;
        }
        catch (IOException)
        {
            into.Clear();
            return false;
        }
    }
}
