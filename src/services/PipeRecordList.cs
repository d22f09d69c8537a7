namespace Velundra.Services;

/// <summary>The makers' plain lists, such as "title|text;title|text;".</summary>
public static class PipeRecordList
{
    /// <summary>Nobody reads so many. Eight megabytes of them would hold up the page for half a second.</summary>
    private const int Most = 1000;

    /// <summary>The records by their places. A place without one is null, so that all that follow keep their own.</summary>
    public static IReadOnlyList<string[]?> Read(string text) =>
        IsForeign(text) ? [] : [.. text.Split(';', Most + 1).Take(Most).Select(piece => piece.Contains('|') ? piece.Split('|') : null)];

    /// <summary>False for whatever else has answered in the makers' place.</summary>
    public static bool IsList(string text) => Read(text).Any(IsReadable);

    public static bool IsReadable(this string[]? record) => record is not null && !record.All(string.IsNullOrWhiteSpace);

    /// <summary>The page of a hotel's network, whose scripts are full of the signs that part records, or bytes that are no text.</summary>
    public static bool IsForeign(string text) =>
        text.Contains('\uFFFD') || (text.AsSpan().TrimStart() is var start
            && (start.StartsWith("<!doctype", StringComparison.OrdinalIgnoreCase) || start.StartsWith("<html", StringComparison.OrdinalIgnoreCase)));

    /// <summary>Empty where the record is shorter.</summary>
    public static string At(this string[] record, int field) => field < record.Length ? record[field] : "";
}
