using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Velundra.Engine;

/// <summary>
/// The store's file: a small database with a write-ahead log. A write goes to the end of the log and costs some
/// microseconds; what takes time, folding the log into the database, happens on another thread. Two copies of the
/// program may use the file at once: the last write of a key counts.
/// </summary>
internal sealed class StoreFile : IDisposable
{
    private const int WritesBetweenFolds = 1000;
    private const int Corrupt = 11, NotADatabase = 26;

    private readonly string path;
    private Dictionary<string, object> values = [];
    private SqliteConnection? connection;
    private SqliteCommand? write, delete;
    private int writes;
    private Task folding = Task.CompletedTask;
    private string? trouble;
    private bool troubleTold;

    private StoreFile(string path) => this.path = path;

    /// <summary>Never fails: a damaged file is set aside, and without any file the values live in memory.</summary>
    public static StoreFile Open(string path)
    {
        var file = new StoreFile(path);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            try
            {
                file.Connect();
            }
            catch (SqliteException e) when (IsDamage(e))
            {
                file.Disconnect();
                file.SetAside();
            }
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            file.Disconnect();
            file.Note($"The store {path} cannot be opened, new values last until the program ends: {e.Message}");
        }
        return file;
    }

    public Dictionary<string, object> TakeValues()
    {
        var taken = values;
        values = [];
        return taken;
    }

    /// <summary>What went wrong and was not told yet; a lasting trouble is told once.</summary>
    public string? TakeTrouble()
    {
        string? taken = trouble;
        trouble = null;
        return taken;
    }

    /// <summary>Writes one value, or deletes it when it is null. False if the disk does not take it.</summary>
    public bool Write(string key, object? value) => Try(() => WriteNow(key, value));

    /// <summary>Writes all or none.</summary>
    public bool Write(IEnumerable<(string Key, object? Value)> changes) => Try(() =>
    {
        using var transaction = connection!.BeginTransaction();
        write!.Transaction = delete!.Transaction = transaction;
        try
        {
            foreach (var (key, value) in changes)
            {
                WriteNow(key, value);
            }
            transaction.Commit();
        }
        finally
        {
            write.Transaction = delete.Transaction = null;
        }
    });

    public void Dispose()
    {
        folding.Wait();
        Disconnect();
    }

    private bool Try(Action change)
    {
        if (connection == null)
        {
            return false;
        }
        try
        {
            change();
            troubleTold = false;
        }
        catch (SqliteException e)
        {
            Note($"The store {path} takes no values for now, they are kept in memory: {e.Message}");
            FoldSoon(); // On a full disk this makes room in the log.
            return false;
        }
        if (++writes >= WritesBetweenFolds)
        {
            FoldSoon();
        }
        return true;
    }

    private void FoldSoon()
    {
        if (!folding.IsCompleted)
        {
            return;
        }
        writes = 0;
        folding = Task.Run(Fold);
    }

    private void WriteNow(string key, object? value)
    {
        var command = value == null ? delete! : write!;
        command.Parameters[0].Value = key;
        if (value != null)
        {
            command.Parameters[1].Value = value is float.NaN ? DBNull.Value : value;
        }
        command.ExecuteNonQuery();
    }

    private void Connect()
    {
        connection = Connection();
        // The log is flushed to the disk itself when it is folded: a power cut may cost the last minute, never the file.
        Do("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 0;");
        Do("CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
        using (var check = Command("PRAGMA quick_check(1)"))
        {
            if (check.ExecuteScalar() as string != "ok")
            {
                throw new SqliteException("The file is damaged.", Corrupt);
            }
        }
        using (var all = Command("SELECT key, value FROM entries"))
        using (var row = all.ExecuteReader())
        {
            while (row.Read())
            {
                values[row.GetString(0)] = row.GetValue(1) switch
                {
                    long whole => (int)whole,
                    double fraction => (float)fraction,
                    string text => text,
                    _ => float.NaN,
                };
            }
        }
        write = Command("REPLACE INTO entries VALUES ($key, $value)", "$key", "$value");
        delete = Command("DELETE FROM entries WHERE key = $key", "$key");
    }

    private SqliteConnection Connection()
    {
        var made = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());
        made.Open();
        // Waits in small steps for another copy of the program, where the library alone would sleep for long.
        SQLitePCL.raw.sqlite3_busy_timeout(made.Handle, 500);
        return made;
    }

    private void Disconnect()
    {
        write?.Dispose();
        delete?.Dispose();
        connection?.Dispose();
        connection = null;
    }

    private void SetAside()
    {
        // Another copy that started at the same moment may have mended the file already.
        using var turn = new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        values.Clear();
        try
        {
            Connect();
            return;
        }
        catch (SqliteException e) when (IsDamage(e))
        {
            Disconnect();
        }
        var aside = $"{path}.damaged-{DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
        foreach (string part in new[] { "", "-wal", "-shm" })
        {
            if (File.Exists(path + part))
            {
                File.Move(path + part, aside + part, overwrite: true);
            }
        }
        values.Clear();
        Connect();
        Note($"The store was damaged. It is kept as {aside}, and a new one is begun.");
    }

    private void Fold()
    {
        try
        {
            using var own = Connection();
            using var command = own.CreateCommand();
            command.CommandText = "PRAGMA wal_checkpoint(PASSIVE)";
            // The log begins anew only once it was folded to its end, and writes may arrive meanwhile.
            for (var pass = 0; pass < 20; pass++)
            {
                using var row = command.ExecuteReader();
                if (row.Read() && row.GetInt32(1) == row.GetInt32(2))
                {
                    break;
                }
            }
        }
        catch (SqliteException)
        {
            // The log only stays longer; the next fold takes it along.
        }
    }

    private static bool IsDamage(SqliteException e) => e.SqliteErrorCode is Corrupt or NotADatabase;

    private void Note(string what)
    {
        if (!troubleTold)
        {
            trouble = what;
        }
        troubleTold = true;
    }

    private void Do(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string sql, params string[] parameters)
    {
        var command = connection!.CreateCommand();
        command.CommandText = sql;
        foreach (string name in parameters)
        {
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        }
        return command;
    }
}
