namespace Velundra.Engine;

/// <summary>
/// Files that a full or locked disk has refused. They wait in memory, where whoever reads them finds them, and are tried
/// again and again until there is room, or until the program ends.
/// </summary>
internal static class LateFiles
{
    private const int RetryAfter = 2000;

    private static readonly Lock Gate = new(), Disk = new();
    private static readonly Dictionary<string, LateFile> Waiting = [];
    private static readonly Timer Timer = new(_ => TryAgain());

    public static bool Has(string file)
    {
        lock (Gate)
        {
            return Waiting.ContainsKey(file);
        }
    }

    public static byte[]? Find(string file)
    {
        lock (Gate)
        {
            return Waiting.GetValueOrDefault(file)?.Data;
        }
    }

    /// <param name="file">What waits under that name gives way.</param>
    /// <param name="data">What is to be in it.</param>
    /// <param name="after">Nothing is written before this one is: it holds what the new one no longer has.</param>
    /// <returns>Why it has to wait; null where it is written.</returns>
    public static string? Write(string file, byte[] data, string? after = null)
    {
        var late = new LateFile(data, after);
        bool isKnown;
        lock (Gate)
        {
            isKnown = Waiting.ContainsKey(file);
            Waiting[file] = late;
        }
        var fault = Try(file, late);
        if (fault is not null && !isKnown)
        {
            Log.Warn($"{file} waits until it can be written: {fault}");
        }
        return fault;
    }

    public static void Drop(string file)
    {
        // Whoever is just writing it is done first.
        lock (Disk)
        {
            lock (Gate)
            {
                Waiting.Remove(file);
            }
        }
    }

    /// <summary>The last attempt; afterwards nothing waits.</summary>
    public static void End()
    {
        TryAgain();
        lock (Gate)
        {
            Waiting.Clear();
        }
    }

    private static void TryAgain()
    {
        KeyValuePair<string, LateFile>[] all;
        lock (Gate)
        {
            all = [.. Waiting];
        }
        foreach (var (file, late) in all)
        {
            Try(file, late);
        }
    }

    private static string? Try(string file, LateFile late)
    {
        lock (Disk)
        {
            if (Find(file) != late.Data)
            {
                return null;
            }
            try
            {
                if (late.After is { } first && Has(first))
                {
                    throw new IOException($"{first} comes first");
                }
                WholeFile.Write(file, stream => stream.Write(late.Data));
                lock (Gate)
                {
                    Waiting.Remove(file);
                }
                return null;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Timer.Change(RetryAfter, Timeout.Infinite);
                return fault.Message;
            }
        }
    }

    private sealed record LateFile(byte[] Data, string? After);
}
