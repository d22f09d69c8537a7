using System.Globalization;
using Microsoft.Win32.SafeHandles;

namespace Velundra.Engine;

/// <summary>
/// Values under keys in a file of their own. A change is a new line at its end: with the system when the call returns,
/// on the disk itself a tenth of a second later, so that neither a killed program nor a power cut costs more than that: a
/// star that still flies is safe. Where the disk is full, the folder read-only or the file in another program's hands, all
/// that can be read is there, and what is new waits in memory and is tried again and again. Beside the file lies a copy of
/// what the last start found; <see cref="StoreReading"/> takes the best of both.
/// </summary>
public sealed class StoreFile : IDisposable
{
    private const int SyncAfter = 100, RetryAfter = 2000;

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
    private bool isTimerSet, isEnding, isClosed;
    private bool isOnDisk = true;

    /// <summary>
    /// The file has to be written anew: it holds what is to be forgotten, or the disk has refused a part. That it drops then,
    /// and takes no second order for it.
    /// </summary>
    private bool isStale;

    /// <summary>The copies are to be forgotten, too.</summary>
    private bool forgets;

    /// <summary>Keys that change while the file is written anew.</summary>
    private HashSet<string>? meanwhile;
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

    private string Damaged => path + ".damaged-";

    /// <summary>Never fails.</summary>
    public static StoreFile Open(string path)
    {
        var store = new StoreFile(Path.GetFullPath(path));
        lock (store.gate)
        {
            if (!store.TakeHold())
            {
                store.values = new StoreReading(store.path).Values;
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
            meanwhile?.Add(key);
            if (unsaved.Count > 0 || !Append(StoreLines.Write(++number, key, value)))
            {
                unsaved.Add(key);
            }
            SetTimer(unsaved.Count > 0 ? RetryAfter : SyncAfter);
        }
    }

    /// <summary>Forgets everything, in all copies.</summary>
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
                (isStale, forgets) = (true, true);
                SetTimer(SyncAfter);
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
        lock (gate)
        {
            isEnding = true;
        }
        // A copy or a new file that is just being written is finished first.
        timer.DisposeAsync().AsTask().Wait();
        KeepCopy();
        lock (gate)
        {
            if (!isClosed)
            {
                SaveLate();
                if (isStale || !Sync(file))
                {
                    Renew();
                    Sync(file);
                }
                isClosed = true;
            }
            file?.Dispose();
            LetGo();
        }
    }

    /// <summary>Makes the file this program's own and reads it; false where that can't be now.</summary>
    private bool TakeHold()
    {
        LetGo();
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            hold = OpenHold();
            file = OpenToWrite();
            IsHeldElsewhere = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The numbers by which Linux (11), macOS (35) and Windows (32, 33) say so.
            IsHeldElsewhere = (fault.HResult & 0xFFFF) is 11 or 35 or 32 or 33;
            LetGo();
            // A second copy of the program only looks in and goes again.
            if (!IsHeldElsewhere || unsaved.Count > 0)
            {
                Note(fault);
            }
            return false;
        }
        var there = new StoreReading(path);
        var read = there.Values;
        (length, number) = (there.Length, Math.Max(number, there.Number));
        needed = read.Sum(one => (long)StoreLines.Write(number, one.Key, one.Value).Length);
        foreach (var key in unsaved)
        {
            read.Remove(key);
            if (values.TryGetValue(key, out var value))
            {
                read[key] = value;
            }
        }
        values = read;
        if (there is { IsWhole: true, Length: > 0 })
        {
            found = there.Bytes[..there.Length];
        }
        if (file is null || !there.IsWhole)
        {
            Renew(there.IsWhole ? null : KeepAside(there));
        }
        else
        {
            // Half a line that a killed program has left.
            Try(() => RandomAccess.SetLength(file, length));
        }
        if (file is null)
        {
            LetGo();
        }
        return file is not null;
    }

    private FileStream OpenHold()
    {
        var place = path + ".lock";
        try
        {
            return new FileStream(place, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1);
        }
        catch (UnauthorizedAccessException) when (File.Exists(place))
        {
            // Another user has left it, who may have started the app as the administrator. It can be held all the same.
            return new FileStream(place, FileMode.Open, FileAccess.Read, FileShare.None, 1);
        }
    }

    private void LetGo()
    {
        hold?.Dispose();
        hold = null;
    }

    /// <returns>Null for a file that nobody may write. Where its folder is open, a new one takes its place.</returns>
    private SafeFileHandle? OpenToWrite()
    {
        try
        {
            return OpenHandle(path, FileMode.OpenOrCreate);
        }
        catch (UnauthorizedAccessException) when (File.Exists(path))
        {
            return null;
        }
    }

    /// <returns>Where the file itself is to go, if the disk didn't give all of it.</returns>
    private string? KeepAside(StoreReading there)
    {
        var aside = Damaged + DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        if (there.Bytes.Length > 0 && !there.HasGaps)
        {
            Try(() => WholeFile.Write(aside, stream => stream.Write(there.Bytes)));
        }
        if (there.Bytes.Length > 0 || there.HasGaps)
        {
            trouble = $"The store {path} was damaged. All that it and its older copy still hold is there; the damaged one is kept as {aside}.";
        }
        return there.HasGaps ? aside : null;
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
        if (unsaved.Count > 0 && Append(LinesOf(unsaved)))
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
        isStale |= !Sync(changed);
        KeepCopy();
        if (isStale || length - needed > MostWaste)
        {
            Renew();
        }
    }

    private bool Sync(SafeFileHandle? changed) => changed is null || Try(() => WholeFile.Flush(changed));

    private void KeepCopy()
    {
        if (Interlocked.Exchange(ref found, null) is { } bytes && hold is not null)
        {
            Try(() => WholeFile.Write(StoreReading.OlderCopy(path), stream => stream.Write(bytes)));
        }
    }

    /// <summary>Only what counts, in a new file. That takes the old one's place when it has all that was written meanwhile, too.</summary>
    /// <param name="aside">Where the old one goes if nothing may replace it.</param>
    private void Renew(string? aside = null)
    {
        if (forgets)
        {
            Try(DeleteCopies);
        }
        byte[] all;
        lock (gate)
        {
            // What was deleted would come back from the older copy.
            var gone = StoreReading.OlderKeys(path).Where(key => !values.ContainsKey(key)).Select(key => StoreLines.Write(++number, key, null));
            all = [.. gone.Concat(values.Select(one => StoreLines.Write(++number, one.Key, one.Value))).SelectMany(line => line)];
            meanwhile = [];
        }
        var isWritten = Try(() => WholeFile.WritePart(path, stream => stream.Write(all)));
        lock (gate)
        {
            var isRenewed = isWritten && !isClosed && Try(() =>
            {
                var since = LinesOf(meanwhile);
                using (var part = OpenHandle(WholeFile.Part(path), FileMode.Open))
                {
                    RandomAccess.Write(part, since, all.Length);
                }
                file?.Dispose();
                TakePlace(aside);
                (length, needed, isOnDisk) = (all.Length + since.Length, all.Length, false);
                unsaved.Clear();
                isStale = false;
            });
            meanwhile = null;
            if (!isRenewed)
            {
                Try(() => File.Delete(WholeFile.Part(path)));
            }
            if (file is null or { IsClosed: true })
            {
                file = null;
                Try(() => file = OpenHandle(path, FileMode.Open));
            }
            SetTimer(isRenewed ? SyncAfter : RetryAfter);
        }
    }

    private void DeleteCopies()
    {
        File.Delete(StoreReading.OlderCopy(path));
        foreach (var copy in Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(Damaged) + "*"))
        {
            File.Delete(copy);
        }
        forgets = false;
    }

    private void TakePlace(string? aside)
    {
        if (aside is not null)
        {
            File.Move(path, aside);
        }
        if (OperatingSystem.IsWindows() && File.Exists(path))
        {
            // There, a read-only file can't be replaced.
            File.SetAttributes(path, FileAttributes.Normal);
        }
        try
        {
            File.Move(WholeFile.Part(path), path, overwrite: true);
        }
        catch when (aside is not null)
        {
            File.Move(aside, path);
            throw;
        }
    }

    private byte[] LinesOf(IEnumerable<string> keys) =>
        [.. keys.SelectMany(key => StoreLines.Write(++number, key, values.GetValueOrDefault(key)))];

    private static SafeFileHandle OpenHandle(string place, FileMode mode) =>
        File.OpenHandle(place, mode, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);

    private void SetTimer(int milliseconds)
    {
        if (!isTimerSet && !isEnding)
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
