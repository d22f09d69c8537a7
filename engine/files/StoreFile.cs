using System.Globalization;
using Microsoft.Win32.SafeHandles;

namespace Velundra.Engine;

/// <summary>
/// Values under keys in a file of their own. A change is a new line at its end: with the system when the call returns,
/// on the disk itself a second later, so that neither a killed program nor a power cut costs more than that. Where the
/// disk is full, the folder read-only or the file in another program's hands, all that can be read is there, and what is
/// new waits in memory and is tried again and again. Beside the file lies a copy of what the last start found.
/// </summary>
public sealed class StoreFile : IDisposable
{
    private const int SyncAfter = 1000, RetryAfter = 2000;

    /// <summary>Bytes of outdated lines that are worth writing the file anew.</summary>
    private const int MostWaste = 512 << 10;

    private readonly string path;
    private readonly Lock gate = new();
    private readonly Timer timer;
    private readonly HashSet<string> unsaved = [];
    private Dictionary<string, object> values = [];
    private FileStream? hold;
    private SafeFileHandle? file;
    private byte[]? found;
    private long length, needed, number;
    private bool isTimerSet, isClosed;
    private bool isOnDisk = true;
    private string? trouble;
    private bool isTroubleTold;

    private StoreFile(string path)
    {
        this.path = path;
        timer = new Timer(_ => Tend());
    }

    /// <summary>Another program has the file.</summary>
    public bool IsHeldElsewhere { get; private set; }

    /// <summary>What is new waits in memory.</summary>
    public bool IsWaiting => !isClosed && (file is null || unsaved.Count > 0);

    public IReadOnlyCollection<string> Keys => values.Keys;

    private string OlderCopy => path + ".old";

    /// <summary>Never fails.</summary>
    public static StoreFile Open(string path)
    {
        var store = new StoreFile(Path.GetFullPath(path));
        lock (store.gate)
        {
            if (!store.TakeHold())
            {
                (store.values, _) = store.Read();
            }
            store.SetTimer(SyncAfter);
        }
        return store;
    }

    /// <summary>No file backs it.</summary>
    public static StoreFile InMemory() => new("") { isClosed = true };

    public object? Get(string key) => values.GetValueOrDefault(key);

    /// <param name="key">Under which it stands.</param>
    /// <param name="value">A whole number, a fraction or a text; nothing deletes the key.</param>
    public void Set(string key, object? value)
    {
        lock (gate)
        {
            // Some features write the same value every frame.
            if (value is null ? !values.Remove(key) : values.TryGetValue(key, out var old) && old.Equals(value))
            {
                return;
            }
            if (value is not null)
            {
                values[key] = value;
            }
            if (isClosed)
            {
                return;
            }
            if (unsaved.Count > 0 || !Append(StoreLines.Write(++number, key, value)))
            {
                unsaved.Add(key);
            }
            SetTimer(unsaved.Count > 0 ? RetryAfter : SyncAfter);
        }
    }

    /// <summary>Forgets everything, in the older copy as well.</summary>
    public void Clear()
    {
        lock (gate)
        {
            unsaved.UnionWith(values.Keys);
            values = [];
            found = null;
            if (!isClosed)
            {
                SaveLate();
                Renew();
                Try(() => File.Delete(OlderCopy));
            }
        }
    }

    /// <summary>What went wrong and was not told yet; a lasting trouble is told once.</summary>
    public string? TakeTrouble()
    {
        var taken = trouble;
        trouble = null;
        return taken;
    }

    public void Dispose()
    {
        KeepCopy();
        lock (gate)
        {
            if (!isClosed)
            {
                SaveLate();
                Sync(file);
                isClosed = true;
            }
            file?.Dispose();
            hold?.Dispose();
        }
        // What a copy or a new file is just being written for ends before another may take the place.
        timer.DisposeAsync().AsTask().Wait();
    }

    /// <summary>Makes the file this program's own and reads it; false where that can't be now.</summary>
    private bool TakeHold()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            hold = new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
            file = OpenHandle(path, FileMode.OpenOrCreate);
            IsHeldElsewhere = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The numbers by which Linux (11), macOS (35) and Windows (32, 33) say so.
            IsHeldElsewhere = (fault.HResult & 0xFFFF) is 11 or 35 or 32 or 33;
            hold?.Dispose();
            hold = null;
            Note(fault);
            return false;
        }
        var (read, isWhole) = Read();
        foreach (var key in unsaved)
        {
            read.Remove(key);
            if (values.TryGetValue(key, out var value))
            {
                read[key] = value;
            }
        }
        values = read;
        if (!isWhole)
        {
            Renew();
        }
        else
        {
            // Half a line that a killed program has left.
            Try(() => RandomAccess.SetLength(file, length));
        }
        return true;
    }

    /// <returns>All values, and whether the file was in order.</returns>
    private (Dictionary<string, object> Values, bool IsWhole) Read()
    {
        var read = new Dictionary<string, (long Number, object? Value)>();
        var bytes = ReadBytes(path);
        var isWhole = StoreLines.Read(bytes, read, out var end);
        length = end;
        if (isWhole && end > 0)
        {
            found = bytes[..end];
        }
        else
        {
            StoreLines.Read(ReadBytes(OlderCopy), read, out _);
            isWhole &= read.Count == 0;
        }
        if (!isWhole && bytes.Length > 0)
        {
            var aside = $"{path}.damaged-{DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
            WriteWhole(aside, bytes);
            trouble = $"The store {path} was damaged. All that it and its older copy still hold is there; the damaged one is kept as {aside}.";
        }
        number = Math.Max(number, read.Values.Select(one => one.Number).DefaultIfEmpty().Max());
        var values = read.Where(one => one.Value.Value is not null).ToDictionary(one => one.Key, one => one.Value.Value!);
        needed = values.Sum(one => (long)StoreLines.Write(number, one.Key, one.Value).Length);
        return (values, isWhole);
    }

    /// <summary>Whoever looks through files may have it closed for a moment.</summary>
    private static byte[] ReadBytes(string place)
    {
        for (var tries = 0; tries < 10 && File.Exists(place); tries++)
        {
            try
            {
                using var stream = new FileStream(place, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 1);
                var bytes = new byte[stream.Length];
                return bytes[..stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false)];
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(50);
            }
        }
        return [];
    }

    private bool Append(byte[] lines)
    {
        if (file is null)
        {
            return false;
        }
        if (!Try(() => RandomAccess.Write(file, lines, length)))
        {
            // A part of it may be there.
            Try(() => RandomAccess.SetLength(file, length));
            return false;
        }
        length += lines.Length;
        isOnDisk = false;
        return true;
    }

    private void SaveLate()
    {
        if (file is null && !TakeHold())
        {
            return;
        }
        if (unsaved.Count > 0 && Append([.. unsaved.SelectMany(key => StoreLines.Write(++number, key, values.GetValueOrDefault(key)))]))
        {
            unsaved.Clear();
        }
        isTroubleTold &= unsaved.Count > 0;
    }

    /// <summary>Runs beside the game, a moment after something has changed.</summary>
    private void Tend()
    {
        SafeFileHandle? changed;
        lock (gate)
        {
            isTimerSet = false;
            if (isClosed)
            {
                return;
            }
            SaveLate();
            if (unsaved.Count > 0 || file is null)
            {
                SetTimer(RetryAfter);
            }
            changed = isOnDisk ? null : file;
            isOnDisk = true;
        }
        // What takes long keeps nobody waiting.
        Sync(changed);
        KeepCopy();
        if (length - needed > MostWaste)
        {
            Renew();
        }
    }

    private void Sync(SafeFileHandle? changed)
    {
        if (changed is not null)
        {
            Try(() => RandomAccess.FlushToDisk(changed));
        }
    }

    private void KeepCopy()
    {
        if (Interlocked.Exchange(ref found, null) is { } bytes && hold is not null)
        {
            WriteWhole(OlderCopy, bytes);
        }
    }

    /// <summary>Only what counts, in a new file; what is written meanwhile moves along.</summary>
    private void Renew()
    {
        byte[] all;
        long from;
        lock (gate)
        {
            all = [.. values.SelectMany(one => StoreLines.Write(++number, one.Key, one.Value))];
            from = length;
        }
        if (file is null || !Try(() => WritePart(path, all)))
        {
            return;
        }
        lock (gate)
        {
            if (isClosed)
            {
                return;
            }
            Try(() =>
            {
                var since = new byte[length - from];
                RandomAccess.Read(file, since, from);
                file.Dispose();
                File.Move(Part(path), path, overwrite: true);
                (length, needed) = (all.Length, all.Length);
                file = OpenHandle(path, FileMode.Open);
                Append(since);
            });
            if (file.IsClosed)
            {
                Try(() => file = OpenHandle(path, FileMode.Open));
            }
        }
    }

    private bool WriteWhole(string place, byte[] bytes) => Try(() =>
    {
        WritePart(place, bytes);
        File.Move(Part(place), place, overwrite: true);
    });

    private static void WritePart(string place, byte[] bytes)
    {
        try
        {
            using var stream = new FileStream(Part(place), FileMode.Create, FileAccess.Write, FileShare.None, 1);
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        catch
        {
            File.Delete(Part(place));
            throw;
        }
    }

    private static string Part(string place) => place + ".new";

    private static SafeFileHandle OpenHandle(string place, FileMode mode) =>
        File.OpenHandle(place, mode, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);

    private void SetTimer(int milliseconds)
    {
        if (!isTimerSet)
        {
            isTimerSet = true;
            timer.Change(milliseconds, Timeout.Infinite);
        }
    }

    private bool Try(Action deed)
    {
        try
        {
            deed();
            return true;
        }
        catch (Exception fault)
        {
            // Whatever the disk says, the game goes on.
            Note(fault);
            return false;
        }
    }

    private void Note(Exception fault)
    {
        if (!isTroubleTold)
        {
            trouble = $"{path} can't be written now. What is new is kept in memory and tried again: {fault.Message}";
        }
        isTroubleTold = true;
    }
}
