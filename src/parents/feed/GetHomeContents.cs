using System.Globalization;
using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>
/// Fills the parents' home: banners, the day's stories, a message, articles. They come from the makers' server; while none
/// is set or none can be reached, the app's own edition stands there. When the net comes back, or the list is pulled down, all is new.
/// </summary>
public sealed partial class GetHomeContents : OpensMessages
{
    /// <summary>After a vain request; then each time twice as long.</summary>
    private const float FirstRest = 10, LongestRest = 160;

    /// <summary>Nobody looks at pale cards for longer; what comes later takes the place of the app's own edition.</summary>
    internal const float LongestPale = 4;

    public string url = Settings.Text("parents.feed");
    public string bannerV2Url = Settings.Text("parents.banners");
    public string imagePrefixURL = Settings.Text("parents.pictures");

    /// <summary>Asks for what suits the child's age.</summary>
    public bool getContentByAge = true;

    /// <summary>The makers' own, for whoever wants to talk.</summary>
    public string phoneNumber = Settings.Text("site.telephone");

    /// <summary>Pale cards in the places of what will come.</summary>
    public SceneObject[] loadingCards = [];

    public ScrollView? mainScroller;

    /// <summary>The page of the feed, which one pulls down for the news.</summary>
    public Element? feedPage;
    public SceneObject? refreshIndicator;

    /// <summary>Of a list that is pulled beyond its top: 1 is the top itself.</summary>
    public float refreshScrollThreshhold = 1.1f;

    private bool? showsOwn;
    private HomeFeedText? shown;

    /// <summary>How the child was called in it.</summary>
    private string called = "";
    private double paleUntil;
    private float rest;
    private double restsUntil;

    /// <summary>The news can be asked for, or none need be.</summary>
    public bool hasInternet => !HasServer || Web.IsConnected;

    public bool contentLoaded { get; private set; }

    public bool loadingContent { get; private set; }

    private bool HasServer => url.Length > 0;

    /// <summary>Loads all anew; a load that still runs is given up.</summary>
    public void Refresh()
    {
        StopAll();
        Run(GetData());
    }

    public IEnumerator<Wait> GetData()
    {
        loadingContent = true;
        var banners = Run(GetBanners());
        if (HasServer)
        {
            Show(loadingCards, showsOwn is null);
            var call = getContentByAge && ChildProfile.Age is { } age
                ? Web.PostForm(url, [new("age", age.ToString(CultureInfo.InvariantCulture))], owner: this)
                : Web.Get(url, owner: this);
            yield return Wait.On(call);
            if (!call.Ok || HomeFeedText.Read(call.Text) is not { IsEmpty: false } feed)
            {
                Log.Warn($"The parents' news did not come: {call.Error}");
                ShowOwnEdition();
                RestAWhile();
                yield break;
            }
            ShowFeed(feed, isOwn: false);
        }
        else
        {
            ShowOwnEdition();
        }
        yield return banners;
        (contentLoaded, loadingContent, rest) = (true, false, 0);
    }

    public void DialNumber() => PhoneNumber.Dial(phoneNumber);

    /// <summary>The makers' picture, or the app's own of that name.</summary>
    public void Show(FarPicture view, string name) => view.Show(showsOwn == true ? "" : AddressOf(name), OwnPicture(name));

    /// <summary>A text for all parents speaks of this child.</summary>
    private static string FixChildText(string input) => ChildProfile.SpeakOf(input);

    protected override void OnStart()
    {
        foreach (var template in (SceneObject[])[storyIcon.Object, messageCard.Object, articleCard.Object, listedArticle.Object, dot.Object])
        {
            template.ActiveSelf = false;
        }
        bannerFrame.ActiveSelf = false;
        paleUntil = Clock.Now + LongestPale;
    }

    /// <summary>Whoever looks at another place of the area has broken off what was loading: it begins anew at the return.</summary>
    protected override void OnDisable() => loadingContent = false;

    protected override void OnFrame()
    {
        if (!hasInternet)
        {
            if (showsOwn != true)
            {
                StopAll();
                ShowOwnEdition();
                ShowOwnBanners();
            }
            (contentLoaded, loadingContent, rest, restsUntil) = (false, false, 0, 0);
        }
        else if (!loadingContent && !contentLoaded && Clock.Now >= restsUntil)
        {
            Refresh();
        }
        if (Clock.Now >= paleUntil)
        {
            StandIn();
        }
        if (shown is not null && called != ChildProfile.Name)
        {
            ShowFeed(shown, showsOwn == true);
        }
        AutoNextBanner();
        refreshIndicator.Switch(mainScroller is not null && mainScroller.Content == feedPage && mainScroller.VerticalPosition >= refreshScrollThreshhold);
    }

    /// <summary>Where a server fails, the whole country must not ask it again every second.</summary>
    private void RestAWhile()
    {
        rest = Math.Clamp(rest * 2, FirstRest, LongestRest);
        restsUntil = Clock.Now + rest;
        (contentLoaded, loadingContent) = (false, false);
    }

    /// <summary>The app's own edition, wherever nothing has come yet.</summary>
    private void StandIn()
    {
        if (showsOwn is null)
        {
            ShowOwnEdition();
        }
        if (bannerSprites.Count == 0)
        {
            ShowOwnBanners();
        }
    }

    private void ShowOwnEdition()
    {
        if (showsOwn != true)
        {
            ShowFeed(HomeFeedText.Read(Content.Text("feed/home-feed") ?? ""), isOwn: true);
        }
    }

    private void ShowFeed(HomeFeedText feed, bool isOwn)
    {
        (shown, called, showsOwn) = (feed, ChildProfile.Name, isOwn);
        ShowStories(feed);
        ShowMessages(feed);
        ShowArticles(feed);
        Show(loadingCards, false);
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
