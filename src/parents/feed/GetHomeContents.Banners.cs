/*
 * Loads the banners and keeps one of them in view. GetBanners fetches the pictures one after
 * another through the single bannerLoader and hands the growing list to ShowBanners after each
 * success. bannerSprites and bannerTargets run in parallel, and currentBannerIndex points into
 * both, so they must be changed together. Turning by finger or by time ends in ShowBanner, and
 * LoadScene acts on the target at the current index.
 */
using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>The banners: one at a time, with a dot for each; they change by themselves and under the finger.</summary>
public sealed partial class GetHomeContents
{
    private const int MostBanners = 12;

    private static readonly string[] Pages = ["Councles"];

    /// <summary>Fetches the pictures; nobody sees it.</summary>
    public FarPicture bannerLoader = null!;
    public SceneObject? bannerLoadingIndicator;
    public SceneObject bannerFrame = null!;
    public ImageView bannerImage = null!;

    /// <summary>Copied for each banner.</summary>
    public ImageView dot = null!;
    public Color activatedColor;
    public Color deActivatedColor;

    /// <summary>Seconds.</summary>
    public float autoNextBannerFrequency = 8;

    private readonly List<Picture> bannerSprites = [];
    private readonly List<BannerTargetData> bannerTargets = [];
    private readonly List<ImageView> navs = [];
    private double turnsAt;

    [NotInScene]
    public int currentBannerIndex { get; private set; } = -1;

    public void NextBanner() => ShowBanner(currentBannerIndex + 1 < bannerSprites.Count ? currentBannerIndex + 1 : 0);

    /// <summary>
    /// Both 0 and -1, the state before the first banner, lead to the last one: with three banners
    /// that is 2. With none the result is -1, which ShowBanner turns down.
    /// </summary>
    public void PrevBanner() => ShowBanner(currentBannerIndex < 1 ? bannerSprites.Count - 1 : currentBannerIndex - 1);

    public void UpdateNavs(int index)
    {
        for (var i = 0; i < navs.Count; i++)
        {
            navs[i].Object.ActiveSelf = i < bannerSprites.Count;
            navs[i].Color = i == index ? activatedColor : deActivatedColor;
            navs[i].Object.Need<Element>().Size = new Vector2(i == index ? 44 : 16, 16);
        }
    }

    /// <summary>Does what the banner promises.</summary>
    public void LoadScene()
    {
        // An index of -1 or past the end gives null here, so a tap before any banner has come does
        // nothing.
        if (bannerTargets.ElementAtOrDefault(currentBannerIndex) is not { } target)
        {
            return;
        }
        switch (target.actionType)
        {
            case 1:
                OpenBannerURL(target.targetValue);
                break;
            case 2:
                OpenPanelByName(target.targetValue);
                break;
            default:
                Run(WaitAndExecute(target.targetValue));
                break;
        }
    }

    public void OpenBannerURL(string url)
    {
        if (url.Length == 0)
        {
            return;
        }
        // An address may name another one behind its own.
        var hasScheme = url.IndexOf("://", StringComparison.Ordinal) is > 0 and var end && url[..end].All(char.IsAsciiLetter);
        // What stands before the first "://" counts as a scheme only if it is all ASCII letters. A
        // scheme such as ftp is therefore kept and then fails the http test below, while an
        // address that merely carries another one in its query has dots or slashes before it and
        // gets https in front.
        var address = hasScheme ? url : "https://" + url;
        if (!address.StartsWith("http", StringComparison.OrdinalIgnoreCase) || !Desktop.OpenLink(address))
        {
            Log.Warn("A banner leads to no web page");
        }
    }

    public void OpenPanelByName(string panelName)
    {
        if (Pages.Contains(panelName))
        {
            OpenCouncles();
        }
        else
        {
            Log.Warn($"Panel not found: {panelName}");
        }
    }

    private static IEnumerator<Wait> WaitAndExecute(string sceneName)
    {
        yield return Wait.Seconds(0.1f);
        // The home is let through without asking OpenScenes; any other name must be known there,
        // or the routine ends before LeadTo.
        if (sceneName == ParentsSide.Home)
        {
            ParentsSide.Stay();
        }
        else if (!OpenScenes.Has(sceneName))
        {
            Log.Warn("A banner leads to a scene that outsiders can't open");
            yield break;
        }
        LoadinManagerParentC.LeadTo(sceneName);
    }

    /// <summary>The makers' banners, each as soon as it is there; if none comes, the app's own.</summary>
    private IEnumerator<Wait> GetBanners()
    {
        if (bannerV2Url.Length == 0)
        {
            ShowOwnBanners();
            yield break;
        }
        bannerLoadingIndicator.Switch(bannerSprites.Count == 0);
        var call = Web.Get(bannerV2Url, owner: this);
        yield return Wait.On(call);
        if (!call.Ok)
        {
            Log.Warn($"Banner V2 request failed: {call.Error}");
        }
        // Those of the last load stay until a new one is there.
        var banners = new List<(Picture, BannerTargetData)>();
        foreach (var record in PipeRecordList.Read(call.Ok ? call.Text : "").OfType<string[]>().Take(MostBanners))
        {
            // Null means no answer yet, and ??= keeps the first answer against later ones. If the
            // wait ends without any, null is not true and the record is passed over like a failed
            // one. Note is taken off the event after the wait, or it would go on listening during
            // the next records.
            bool? isShown = null;
            void Note(bool came) => isShown ??= came;
            bannerLoader.Shown += Note;
            bannerLoader.Show(AddressOf(record[0]), OwnPicture(record[0]));
            yield return Wait.Until(() => isShown is not null, 30, "a banner's picture");
            bannerLoader.Shown -= Note;
            if (isShown == true && bannerLoader.view.Picture is { } picture)
            {
                banners.Add((picture, BannerTargetData.Read(record)));
                ShowBanners(banners);
            }
            else
            {
                Log.Warn($"Failed to download image: {record[0]}");
            }
        }
        if (banners.Count == 0)
        {
            ShowOwnBanners();
        }
    }

    private void ShowOwnBanners() => ShowBanners(
    [
        .. PipeRecordList.Read(Content.Text("feed/banners") ?? "").OfType<string[]>()
            .Select(record => (Content.Picture(OwnPicture(record[0])), BannerTargetData.Read(record))),
    ]);

    private void ShowBanners(IReadOnlyList<(Picture Picture, BannerTargetData Target)> banners)
    {
        bannerSprites.Clear();
        bannerTargets.Clear();
        bannerSprites.AddRange(banners.Select(banner => banner.Picture));
        bannerTargets.AddRange(banners.Select(banner => banner.Target));
        dot.Fill(navs, banners.Count);
        bannerLoadingIndicator.Switch(false);
        bannerFrame.ActiveSelf = banners.Count > 0;
        // One that is just looked at stays while others join it.
        if (bannerSprites.ElementAtOrDefault(currentBannerIndex) is not { } shown || shown != bannerImage.Picture)
        {
            // From -1 NextBanner goes to 0. If banner 3 was in view and a new load brings its
            // first picture, the list has one entry, index 3 finds nothing, and the view starts
            // again at 0. With an empty list ShowBanner refuses 0 and the index stays -1.
            currentBannerIndex = -1;
            NextBanner();
        }
        // Needed when the banner in view stays: ShowBanner did not run then, and dots that Fill
        // has just added still need their size and colour.
        UpdateNavs(currentBannerIndex);
    }

    /// <summary>Not under a finger: what it has come down on is what it opens.</summary>
    private void AutoNextBanner()
    {
        if (Clock.Now >= turnsAt && Touches.AreAtRest)
        {
            NextBanner();
        }
    }

    private void ShowBanner(int index)
    {
        // Set even when the index is refused, so with no banners AutoNextBanner tries again after
        // autoNextBannerFrequency and not on every frame. A swipe restarts the time as well.
        turnsAt = Clock.Now + autoNextBannerFrequency;
        if (index >= 0 && index < bannerSprites.Count)
        {
            currentBannerIndex = index;
            bannerImage.Picture = bannerSprites[index];
            UpdateNavs(index);
        }
    }
}
