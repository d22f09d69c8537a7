namespace Velundra.Kit;

/// <summary>What a content server says of a game's newest version.</summary>
internal sealed record VersionResponse(string status, int version)
{
    /// <summary>Null where the answer says nothing that can be used.</summary>
    public static int? VersionIn(WebCall answer) =>
        answer.Read(json => new VersionResponse(json.Word("status"), json.TryGetProperty("version", out var version) ? version.GetInt32() : 0))
            is { status: "success", version: var newest } ? newest : null;
}
