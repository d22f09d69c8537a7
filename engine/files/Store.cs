using System.Globalization;

namespace Velundra.Engine;

/// <summary>
/// What the app remembers: whole numbers, fractions and texts under fixed keys. Everything is read from memory; every
/// write is safe when the call returns, even if the program is killed the moment after.
/// </summary>
public static class Store
{
    private static StoreFile file = StoreFile.InMemory();
    private static Task<StoreFile>? opening;

    /// <summary>Another copy of the program has the file; until it ends, what this one writes lasts in memory.</summary>
    public static bool IsHeldElsewhere => Ready().IsHeldElsewhere;

    /// <summary>Something new has not reached the disk: it is full, locked or read-only.</summary>
    public static bool IsWaiting => Ready().IsWaiting;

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
        Ready().Dispose();
        Tell();
        file = StoreFile.InMemory();
    }

    /// <summary>After each write: here the program may be killed.</summary>
    internal static event Action? Written;

    /// <summary>Whether anything stands under the key, whatever its type.</summary>
    public static bool Has(string key) => Ready().Get(key) is not null;

    /// <summary>The value as a whole number; fractions are cut off, text is read if it holds a number.</summary>
    public static int Int(string key, int otherwise = 0) => Ready().Get(key) switch
    {
        int whole => whole,
        float fraction => (int)fraction,
        string text when int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int whole) => whole,
        string text when ReadNumber(text, out float fraction) => (int)fraction,
        _ => otherwise,
    };

    public static float Number(string key, float otherwise = 0) => Ready().Get(key) switch
    {
        int whole => whole,
        float fraction => fraction,
        string text when ReadNumber(text, out float fraction) => fraction,
        _ => otherwise,
    };

    /// <summary>The value as text; fractions have at most seven digits and a point.</summary>
    public static string Text(string key, string otherwise = "") => Ready().Get(key) switch
    {
        int whole => whole.ToString(CultureInfo.InvariantCulture),
        float fraction => fraction.ToString("G7", CultureInfo.InvariantCulture),
        string text => text,
        _ => otherwise,
    };

    public static void Set(string key, int value) => Write(key, value);

    public static void Set(string key, float value) => Write(key, value);

    public static void Set(string key, string value) => Write(key, value ?? "");

    public static void Delete(string key) => Write(key, null);

    private static bool ReadNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    private static void Write(string key, object? value)
    {
        Ready().Set(key, value);
        Written?.Invoke();
        Tell();
    }

    private static StoreFile Ready()
    {
        if (opening != null)
        {
            file = opening.GetAwaiter().GetResult();
            opening = null;
            Tell();
        }
        return file;
    }

    private static void Tell()
    {
        if (file.TakeTrouble() is { } trouble)
        {
            Log.Warn(trouble);
        }
    }
}
