namespace Velundra.Services;

/// <summary>
/// All that leaves this machine for the app's makers goes through here, and what-we-send.tsv lists it. Nothing is kept or
/// sent where no address is set, or where the family has switched it off. What waits for a network lies in a file of its
/// own, so that its damage costs no child anything.
/// </summary>
public static class Reports
{
    private const string Allowed = "ReportsOn";

    private static readonly string[] Services = ["events", "design-events", "attribution", "server"];

    internal static StoreFile File { get; private set; } = StoreFile.InMemory();

    /// <summary>The family's own switch.</summary>
    public static bool AreAllowed
    {
        get => Store.Int(Allowed, 1) == 1;
        set
        {
            Store.Set(Allowed, value ? 1 : 0);
            if (!value)
            {
                File.Clear();
            }
        }
    }

    /// <summary>Whether this edition has anybody to tell anything.</summary>
    public static bool HaveAddress => Services.Any(service => Settings.Has(service + ".address"));

    /// <summary>In words that parents read: one line for each thing that may leave this machine.</summary>
    public static IReadOnlyList<string> List => [.. Lines.Select(columns => columns[1])];

    internal static IEnumerable<string[]> Lines => Content.Table("analytics/what-we-send");

    public static void Open(string path)
    {
        File.Dispose();
        File = StoreFile.Open(path);
    }

    public static void OpenInMemory()
    {
        File.Dispose();
        File = StoreFile.InMemory();
    }
}
