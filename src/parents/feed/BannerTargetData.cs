namespace Velundra.Parents.Feed;

/// <summary>What a tap on a banner does.</summary>
/// <param name="actionType">0 opens a scene, 1 a web page, 2 a page of the feed.</param>
/// <param name="targetValue">Its name or address.</param>
public sealed record BannerTargetData(int actionType, string targetValue)
{
    public static BannerTargetData Read(string[] record) => new(
        record.At(1).ToLowerInvariant().Trim() switch
        {
            "link" => 1,
            "panel" => 2,
            _ => 0,
        },
        record.At(2).Trim());
}
