namespace Velundra.Engine;

/// <summary>
/// Addresses, keys and project ids of the services the app can use. They stand in settings.ini beside the content; a
/// file of the same name in the user's data folder goes over it. A service without an address is off.
/// </summary>
public static class Settings
{
    private const string FileName = "settings.ini";

    private static Dictionary<string, string>? values;

    /// <summary>"news.address" is the line "address = …" below "[news]". Empty when it is not set.</summary>
    public static string Text(string name, string otherwise = "") =>
        Values().GetValueOrDefault(name) is { Length: > 0 } value ? value : otherwise;

    public static bool Has(string name) => Text(name).Length > 0;

    /// <summary>For this run only; the files stay as they are.</summary>
    public static void Set(string name, string value) => Values()[name] = value;

    /// <summary>The files are read again when next needed.</summary>
    public static void Forget() => values = null;

    private static Dictionary<string, string> Values()
    {
        if (values is null)
        {
            values = new(StringComparer.OrdinalIgnoreCase);
            Read(Path.Combine(Content.Root, FileName), values);
            Read(Path.Combine(Folders.Data, FileName), values);
        }
        return values;
    }

    private static void Read(string place, Dictionary<string, string> into)
    {
        if (!File.Exists(place))
        {
            return;
        }
        try
        {
            var section = "";
            foreach (var line in File.ReadLines(place).Select(line => line.Trim()))
            {
                if (line is "" or ['#', ..] or [';', ..])
                {
                    continue;
                }
                if (line is ['[', .. var title, ']'])
                {
                    section = title.Trim() + ".";
                }
                else if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [{ Length: > 0 } name, var value])
                {
                    into[section + name] = value;
                }
                else
                {
                    // The line itself may hold a secret.
                    Log.Warn($"{place} has a line that is neither \"name = value\" nor \"[section]\"");
                }
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The settings {place} cannot be read: {fault.Message}");
        }
    }
}
