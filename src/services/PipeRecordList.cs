namespace Velundra.Services;

/// <summary>The makers' plain lists, such as "title|text;title|text;".</summary>
public static class PipeRecordList
{
    /// <summary>Nobody reads so many. Eight megabytes of them would hold up the page for half a second.</summary>
    private const int Most = 1000;

    /// <summary>The records by their places. A place without one is null, so that all that follow keep their own.</summary>
    public static IReadOnlyList<string[]?> Read(string text) =>
        IsWebPage(text) ? [] : [.. text.Split(';', Most + 1).Take(Most).Select(piece => piece.Contains('|') ? piece.Split('|') : null)];

    /// <summary>False for whatever else has answered in the makers' place: the page of a hotel's network, for one.</summary>
    public static bool IsList(string text) => Read(text).Any(record => record is not null);

    /// <summary>Its scripts are full of the signs that part records.</summary>
    public static bool IsWebPage(string text) =>
        text.AsSpan().TrimStart() is var start && (start.StartsWith("<!doctype", StringComparison.OrdinalIgnoreCase) || start.StartsWith("<html", StringComparison.OrdinalIgnoreCase));

    /// <summary>Empty where the record is shorter.</summary>
    public static string At(this string[] record, int field) => field < record.Length ? record[field] : "";
}
