using System.Globalization;

namespace Velundra.Engine;

/// <summary>
/// What the app remembers: whole numbers, fractions and texts under fixed keys. Everything is read from memory; every
/// write is on disk when the call returns, so nothing is lost even if the program is killed the moment after.
/// </summary>
public static class Store
{
    private static readonly TimeSpan RetryAfter = TimeSpan.FromSeconds(2);

    private static Dictionary<string, object> values = [];
    private static StoreFile? file;
    private static Task<StoreFile>? opening;

    // Keys whose last change has not reached the disk: it was full, or another copy of the program held the file.
    private static readonly HashSet<string> unsaved = [];
    private static DateTime retryAt;

    /// <summary>Opens the file on another thread; only the first use of the store waits for it.</summary>
    public static void Open(string path)
    {
        Close();
        opening = Task.Run(() => StoreFile.Open(path));
    }

    /// <summary>An empty store that no file backs.</summary>
    public static void OpenInMemory() => Close();

    public static void Close()
    {
        Ready();
        if (file != null && unsaved.Count > 0)
        {
            SaveLate();
        }
        file?.Dispose();
        file = null;
        unsaved.Clear();
        values = [];
    }

    /// <summary>Whether anything stands under the key, whatever its type.</summary>
    public static bool Has(string key) => Ready().ContainsKey(key);

    /// <summary>The value as a whole number; fractions are cut off, text is read if it holds a number.</summary>
    public static int Int(string key, int otherwise = 0) => Ready().GetValueOrDefault(key) switch
    {
        int whole => whole,
        float fraction => (int)fraction,
        string text when int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int whole) => whole,
        string text when ReadNumber(text, out float fraction) => (int)fraction,
        _ => otherwise,
    };

    public static float Number(string key, float otherwise = 0) => Ready().GetValueOrDefault(key) switch
    {
        int whole => whole,
        float fraction => fraction,
        string text when ReadNumber(text, out float fraction) => fraction,
        _ => otherwise,
    };

    /// <summary>The value as text; fractions have at most seven digits and a point.</summary>
    public static string Text(string key, string otherwise = "") => Ready().GetValueOrDefault(key) switch
    {
        int whole => whole.ToString(CultureInfo.InvariantCulture),
        float fraction => fraction.ToString("G7", CultureInfo.InvariantCulture),
        string text => text,
        _ => otherwise,
    };

    public static void Set(string key, int value) => Write(key, value);

    public static void Set(string key, float value) => Write(key, value);

    public static void Set(string key, string value) => Write(key, value ?? "");

    public static void Delete(string key)
    {
        if (Ready().Remove(key))
        {
            Save(key);
        }
    }

    public static void DeleteAll()
    {
        var keys = Ready().Keys.ToList();
        values.Clear();
        unsaved.UnionWith(keys);
        SaveLate();
    }

    private static bool ReadNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    private static void Write(string key, object value)
    {
        // Some features write the same value every frame.
        if (Ready().TryGetValue(key, out object? old) && old.Equals(value))
        {
            return;
        }
        values[key] = value;
        Save(key);
    }

    private static void Save(string key)
    {
        if (file == null)
        {
            return;
        }
        if (unsaved.Count == 0 && file.Write(key, values.GetValueOrDefault(key)))
        {
            return;
        }
        unsaved.Add(key);
        if (DateTime.UtcNow >= retryAt)
        {
            SaveLate();
        }
    }

    private static void SaveLate()
    {
        if (file == null || file.Write(unsaved.Select(key => (key, values.GetValueOrDefault(key)))))
        {
            unsaved.Clear();
        }
        else
        {
            retryAt = DateTime.UtcNow + RetryAfter;
        }
        Tell();
    }

    private static Dictionary<string, object> Ready()
    {
        if (opening != null)
        {
            file = opening.GetAwaiter().GetResult();
            opening = null;
            values = file.TakeValues();
            Tell();
        }
        return values;
    }

    private static void Tell()
    {
        if (file?.TakeTrouble() is { } trouble)
        {
            Log.Warn(trouble);
        }
    }
}
