namespace Velundra.Parents.Feed.Older;

/// <summary>Banners whose pictures stand in the text itself; each leads to a scene.</summary>
internal static class BannerText
{
    private const string Hub = "Category";
    private const int Most = 12;

    /// <summary>The app's own, while the makers send none.</summary>
    public static string Own => string.Join(';', PipeRecordList.Read(Content.Text("feed/banners") ?? "").OfType<string[]>()
        .Select(record => (Picture: record[0], Target: BannerTargetData.Read(record)))
        .Where(one => one.Target.actionType == 0)
        .Select(one => $"feed/{one.Picture}|{one.Target.targetValue}"));

    /// <summary>What has no picture that can be shown is left out, with its scene.</summary>
    public static (Picture Picture, string Scene)[] Read(string text) => [.. PipeRecordList.Read(text).OfType<string[]>().Take(Most)
        .Select(record => (Picture: PictureInText.Read(record[0].Trim()), Scene: record[1].Trim()))
        .Where(one => one.Picture is not null)
        .Select(one => (one.Picture!, one.Scene))];

    /// <summary>Before the child has begun to play, everything leads to where the games are.</summary>
    public static string SceneFor(string scene) => WayMarks.HasBegun ? scene : Hub;

    public static IEnumerator<Wait> Lead(string scene)
    {
        yield return Wait.Seconds(0.1f);
        if (OpenScenes.Has(scene))
        {
            LoadinManagerParentC.LeadTo(scene);
        }
        else if (scene.Length > 0)
        {
            Log.Warn("A banner leads to a scene that outsiders can't open");
        }
    }
}
