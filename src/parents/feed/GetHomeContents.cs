using System.Globalization;
using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>
/// Fills the parents' home: banners, the day's stories, a message, articles. They come from the makers' server; while none
/// is set, the app's own edition is read in the same way. When the net comes back, or the list is pulled down, all is new.
/// </summary>
public sealed partial class GetHomeContents : OpensMessages
{
    /// <summary>After a vain request; then each time twice as long.</summary>
    private const float FirstRest = 10, LongestRest = 160;

    public string url = Settings.Text("parents.feed");
    public string bannerV2Url = Settings.Text("parents.banners");
    public string imagePrefixURL = Settings.Text("parents.pictures");

    /// <summary>Asks for what suits the child's age.</summary>
    public bool getContentByAge = true;

    /// <summary>The makers' own, for whoever wants to talk.</summary>
    public string phoneNumber = Settings.Text("site.telephone");

    /// <summary>Stand there while nothing can come.</summary>
    public SceneObject[] noInternetPanels = [];

    /// <summary>Pale cards in the places of what will come.</summary>
    public SceneObject[] loadingCards = [];

    public ScrollView? mainScroller;

    /// <summary>The page of the feed, which one pulls down for the news.</summary>
    public Element? feedPage;
    public SceneObject? refreshIndicator;

    /// <summary>Of a list that is pulled beyond its top: 1 is the top itself.</summary>
    public float refreshScrollThreshhold = 1.1f;

    /// <summary>What the last load has put there.</summary>
    [NotInScene]
    public List<SceneObject> LoadedItems { get; } = [];

    private Routine? load;
    private float rest;
    private float restsUntil;

    public bool hasInternet { get; private set; }

    public bool contentLoaded { get; private set; }

    public bool loadingContent { get; private set; }

    private bool IsOwnEdition => url.Length == 0;

    /// <summary>Loads all anew; a load that still runs is given up.</summary>
    public void Refresh()
    {
        Stop(load);
        load = Run(GetData());
    }

    public IEnumerator<Wait> GetData()
    {
        loadingContent = true;
        Show(noInternetPanels, false);
        Show(loadingCards, !contentLoaded && !IsOwnEdition);
        var text = Content.Text("feed/home-feed") ?? "";
        if (!IsOwnEdition)
        {
            var call = getContentByAge && ChildProfile.Age is { } age
                ? Web.PostForm(url, [new("age", age.ToString(CultureInfo.InvariantCulture))], owner: this)
                : Web.Get(url, owner: this);
            yield return Wait.On(call);
            if (!call.Ok)
            {
                Log.Warn($"The parents' news did not come: {call.Error}");
                RestAWhile();
                yield break;
            }
            text = call.Text;
        }
        var feed = HomeFeedText.Read(text);
        LoadedItems.Clear();
        ShowStories(feed);
        ShowMessages(feed);
        ShowArticles(feed);
        Show(loadingCards, false);
        for (var banners = GetBanners(); banners.MoveNext();)
        {
            yield return banners.Current;
        }
        (contentLoaded, loadingContent, rest) = (true, false, 0);
    }

    public void DialNumber()
    {
        if (!Desktop.OpenLink("tel:" + phoneNumber.Replace(" ", "")))
        {
            Log.Warn("There is nothing here that could ring the makers");
        }
    }

    /// <summary>The makers' picture, or the app's own of that name.</summary>
    public void Show(FarPicture view, string name) => view.Show(AddressOf(name), OwnPicture(name));

    /// <summary>A text for all parents speaks of this child.</summary>
    private static string FixChildText(string input) => ChildProfile.SpeakOf(input);

    protected override void OnStart()
    {
        foreach (var template in (SceneObject[])[storyIcon.Object, messageCard.Object, articleCard.Object, listedArticle.Object, dot.Object])
        {
            template.ActiveSelf = false;
        }
        hasInternet = IsOwnEdition || Web.IsConnected;
        if (hasInternet)
        {
            Refresh();
        }
    }

    protected override void OnFrame()
    {
        hasInternet = IsOwnEdition || Web.IsConnected;
        if (!hasInternet)
        {
            if (contentLoaded || loadingContent || rest == 0)
            {
                Stop(load);
                ShowOffline();
                rest = FirstRest;
            }
            restsUntil = 0;
            (contentLoaded, loadingContent) = (false, false);
        }
        else if (!loadingContent && !contentLoaded && Clock.Now >= restsUntil)
        {
            Refresh();
        }
        refreshIndicator.Switch(mainScroller is not null && mainScroller.Content == feedPage && mainScroller.VerticalPosition >= refreshScrollThreshhold);
    }

    /// <summary>Where a server fails, the whole country must not ask it again every second.</summary>
    private void RestAWhile()
    {
        rest = Math.Clamp(rest * 2, FirstRest, LongestRest);
        restsUntil = Clock.Now + rest;
        (contentLoaded, loadingContent) = (false, false);
        ShowOffline();
    }

    private void ShowOffline()
    {
        Show(loadingCards, false);
        Show(noInternetPanels, true);
        Show([.. LoadedItems], false);
    }

    private static void Show(SceneObject[] things, bool isShown)
    {
        foreach (var thing in things)
        {
            thing.Switch(isShown);
        }
    }

    private string AddressOf(string name) => imagePrefixURL.Length > 0 && name.Length > 0 ? imagePrefixURL + Uri.EscapeDataString(name) : "";

    internal static string OwnPicture(string name) => (name.StartsWith("story-", StringComparison.Ordinal) ? "stories/" : "feed/") + name;
}
