/*
 * Tests the parents' home feed in GetHomeContents: the edition that comes with the app, the one a
 * server sends, and the change between them when the connection fails or returns. SetServer points
 * the settings at the local Server and has to run before the scene opens; without it the app's own
 * edition is shown. Tests wait for contentLoaded, then go through cards, stories and banners by
 * touch or by calling the feed directly. A feed is one text: sections parted by "@", records by
 * ";" and fields by "|".
 */
using Velundra.Parents.Feed;
using Velundra.StandIn;

namespace Velundra.Tests.Parents;

/// <summary>The parents' home with its own edition, with the makers' server, and with one that means harm.</summary>
public sealed class FeedTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    public FeedTests() => ChildProfile.Begin();

    /// <summary>
    /// Looked up at each use, because opening a scene again brings a new instance.
    /// </summary>
    private static GetHomeContents Feed => Find.First<GetHomeContents>()!;

    public void Dispose()
    {
        play.Dispose();
        // The addresses point at this test's server and must not outlive it.
        Settings.Forget();
        server.Dispose();
    }

    [Fact]
    public void Without_a_server_the_home_is_full_and_speaks_of_the_child()
    {
        Web.IsConnected = false;
        ChildProfile.Name = "سارا";
        // A Saturday, which is the day the message has to name.
        Clock.WallClock = () => new DateTime(2026, 12, 26, 9, 0, 0);
        play.Open("Parents");
        play.RunUntil(() => Feed.contentLoaded, "The feed", 5);
        Assert.Equal("شنبه", Text("MessageOfTheDayTime"));
        // Cut off after a whole sentence, it doesn't end with four dots.
        Find.First<Councle>()!.Set("", string.Concat(Enumerable.Repeat("بازی. ", 40)), "", "");
        // The text is cut at a full stop, and the ellipsis takes the place of that stop.
        Assert.EndsWith(" بازی…", Text("MessageOfTheDayWords"));
        var cards = Find.All<MagazineArticle>().ToArray();
        Assert.Equal(4, cards.Length);
        play.Run(0.5f);
        play.Tap(cards[0].Object);
        play.Run(0.5f);
        Assert.Equal(cards[0].title.Text, Text("ArticleTitle"));
        Assert.Contains(Find.All<Label>(), label => label.Object.Name.StartsWith("ArticleHeading") && label.Text == "آنچه می‌دانیم");
        Assert.Contains(Find.All<Label>(), label => label.Text.Contains("سارا") && label.Object.Name.StartsWith("ArticleParagraph"));
        Typing.Feed(EditKey.Back);
        play.Run(0.5f);
        Assert.Null(Find.Named("ArticlePage"));
        Feed.OpenArticles();
        play.Run(0.5f);
        Assert.Equal(20, Find.All<MagazineArticle>().Count());

        // All fourteen stories have their pages, and the last one leads back.
        var stories = Find.All<StoryIcon>().ToArray();
        Assert.Equal(14, stories.Length);
        foreach (var story in stories)
        {
            story.Open();
            for (var page = 0; Find.Named("StoryPage") is not null; page++)
            {
                // NextStory on the last page closes the viewer and ends the loop. The range allows
                // five pages and also stops a story that would never close.
                Assert.InRange(page, 0, 4);
                Assert.NotNull(Find.Named<ImageView>("StoryView")?.Picture);
                Find.Named<StoryViewer>("StoryPage")!.NextStory();
            }
        }
    }

    /// <summary>Whoever swipes calmly wants the next banner, and not to go where this one leads.</summary>
    [Fact]
    public void A_slow_finger_turns_the_banners_too()
    {
        play.Open("Parents");
        play.RunUntil(() => Feed.contentLoaded, "The feed", 5);
        play.Run(0.5f);
        var (shown, banner) = (Feed.currentBannerIndex, Find.Named("Banner")!.Position);
        // One and a half seconds is long for a touch. The index must change and, after the drag
        // back, be the old one, with the scene unchanged: neither drag counted as a tap.
        play.Drag(banner, banner + new Vector2(1, 0), 1.5f);
        play.Run(0.5f);
        Assert.NotEqual(shown, Feed.currentBannerIndex);
        play.Drag(banner, banner - new Vector2(1, 0), 1.5f);
        play.Run(0.5f);
        Assert.Equal((shown, "Parents"), (Feed.currentBannerIndex, Scenes.Active.Name));
    }

    [Fact]
    public void With_a_server_its_news_come_by_the_childs_age_and_are_asked_for_again_after_a_loss()
    {
        SetServer();
        ChildProfile.AgeGroup = 3;
        // Just the feed fails; the banners are still answered.
        server.Status = request => request.Path.EndsWith("home-feed") ? 500 : 200;
        play.Open("Parents");
        // Until the makers answer, the app's own edition is there.
        play.Await(() => Find.All<MagazineArticle>().Count() == 4 && Find.Named("Banner") is not null);
        Assert.NotEqual("", Text("MessageOfTheDayTitle"));
        Assert.Null(Find.Named("FeedWaits2"));
        play.Await(() => !Feed.loadingContent);
        // Counted once the failed try has ended. During the next five seconds no new request may
        // go out; after six more the next try is awaited.
        var asked = server.Requests;
        play.Run(5);
        Assert.Equal(asked, server.Requests);
        server.Status = _ => 200;
        play.Run(6);
        play.Await(() => Feed.contentLoaded);
        // Age group 3 is asked for as age 5.
        Assert.Equal("5", server.Taken.First(one => one.Path.EndsWith("home-feed"))["age"]);
        Assert.Equal("مقالهٔ آزمایشی", Assert.Single(Find.All<MagazineArticle>()).title.Text);

        Feed.OpenStories(1);
        play.Run(0.3f);
        // This story has two pages: the first step stays in the viewer, the second closes it.
        Find.Named<StoryViewer>("StoryPage")!.NextStory();
        Assert.NotNull(Find.Named("StoryPage"));
        Find.Named<StoryViewer>("StoryPage")!.NextStory();
        Assert.Null(Find.Named("StoryPage"));

        Assert.Equal(0, Feed.currentBannerIndex);
        Feed.PrevBanner();
        // There are three banners, and going back from 0 wraps round to 2.
        Assert.Equal(2, Feed.currentBannerIndex);
        Feed.LoadScene();
        Assert.Equal("https://example.org/?to=https://example.com", Desktop.OpenedLink);
        Feed.NextBanner();
        var banner = Find.Named("Banner")!.Position;
        play.Drag(banner, banner + new Vector2(2, 0));
        play.Run(0.5f);
        Assert.Equal((1, "Parents"), (Feed.currentBannerIndex, Scenes.Active.Name));
        // The drag began on banner 0, which leads to MessagesPage, as the tap's counterpart below
        // shows; the page must not have opened.
        Assert.Null(Find.Named("MessagesPage"));
        Feed.PrevBanner();
        Feed.LoadScene();
        play.Run(0.5f);
        Assert.NotNull(Find.Named("MessagesPage"));

        Web.IsConnected = false;
        play.Run(0.1f);
        // A lost connection brings back the app's own four articles, and its return fetches the
        // server's one, without the scene being opened again.
        Assert.Equal(4, Find.All<MagazineArticle>().Count());
        Web.IsConnected = true;
        play.Await(() => Feed.contentLoaded);
        Assert.Single(Find.All<MagazineArticle>());
    }

    [Fact]
    public void A_banner_that_is_being_tapped_stays_and_opens()
    {
        play.Open("Parents");
        play.RunUntil(() => Feed.contentLoaded, "The feed", 5);
        play.Run(0.5f);
        Feed.NextBanner();
        // The banner would turn 0.1 seconds from now. The tap is held for 0.2, so that moment
        // falls within it, and the banner under the finger must stay.
        play.Run(Feed.autoNextBannerFrequency - 0.1f);
        play.Tap(Find.Named("Banner")!.Position, hold: 0.2f);
        play.RunUntil(() => Scenes.Active.Name == "HomeLibrery 1", "What this banner promises", 8);
    }

    [Fact]
    public void Whoever_looks_at_another_place_while_the_news_are_on_their_way_finds_them_at_the_return()
    {
        SetServer();
        // With this status the news stay on their way, and the waiting sign remains until the
        // status is 200.
        server.Status = _ => -1;
        play.Open("Parents");
        play.Run(0.5f);
        Assert.NotNull(Find.Named("FeedWaits2"));
        play.Tap(Find.Named("PlaceTime")!);
        play.Run(0.5f);
        server.Status = _ => 200;
        play.Tap(Find.Named("PlaceHome")!);
        play.Await(() => Feed.contentLoaded);
        Assert.Null(Find.Named("FeedWaits2"));
        Assert.Equal("مقالهٔ آزمایشی", Assert.Single(Find.All<MagazineArticle>()).title.Text);
    }

    [Fact]
    public void A_feed_that_means_harm_opens_nothing_and_spoils_nothing()
    {
        SetServer();
        // Short, broken and tagged records come first, then five thousand articles whose picture
        // name tries to climb out of its folder.
        server.Add("/Parents/home-feed", _ => Answer.Text("<size=900>x@hello.png|a;hello.png|b|no number|1;|;@t|<size=900>big</size>;@1;@" + string.Concat(Enumerable.Repeat("<color=#FF0000>t|s|b|t|../../../etc/passwd|1;", 5000))));
        server.Add("/Parents/banners", _ => Answer.Text("hello.png|scene|Gallery;hello.png|link|file:///etc/passwd;hello.png|panel|Shell;hello.png|scene|../Map;huge.png|scene|KeysGame;hello.png"));
        // 30 << 20 is 31,457,280 bytes, all zero: very large, and no PNG in spite of its type.
        server.Add("/pictures/huge.png", _ => new Answer(200, "image/png", new byte[30 << 20]));
        play.Open("Parents");
        play.Await(() => Feed.contentLoaded);
        // Noted beforehand, so that the check holds whatever was opened last.
        var link = Desktop.OpenedLink;
        // Six records were sent and four count as banners. Opening any of these must leave the
        // scene, the link and the index alone, and the fourth step leads back to 0.
        for (var banner = 0; banner < 4; banner++)
        {
            Assert.Equal(banner, Feed.currentBannerIndex);
            Feed.LoadScene();
            play.Run(0.5f);
            Feed.NextBanner();
        }
        Assert.Equal(0, Feed.currentBannerIndex);
        Assert.Equal(("Parents", link), (Scenes.Active.Name, Desktop.OpenedLink));
        Assert.Contains(Find.All<Label>(), label => label.Text == "<color=#FF0000>t");
        // Hidden cards are counted too, so the five thousand may not be built and merely switched
        // off.
        Assert.InRange(Find.All<MagazineArticle>(inactive: true).Count(), 4, 80);
    }

    private static string Text(string name) => Find.Named<Label>(name)!.Text;

    /// <summary>Saturday is 0; the makers don't write every day. The list opens from this card alone.</summary>
    [Theory]
    [InlineData("0 شنبه 3 سه‌شنبه", "2026-12-29", "پیامِ امروز،", "سه‌شنبه")]
    [InlineData("0 شنبه 3 سه‌شنبه", "2026-12-31", "پیامِ", "سه‌شنبه")]
    [InlineData("3 سه‌شنبه 5 پنج‌شنبه", "2026-12-27", "پیامِ", "پنج‌شنبه")]
    public void On_a_day_without_a_message_the_last_one_stands_there_under_its_own_day(string sent, string today, string whose, string day)
    {
        SetServer();
        Settings.Set("parents.counsellors", server.Address + "/Parents/counsellors");
        // Pairs of day number and day name become records, so "0 شنبه" ends as a message whose
        // last field is 0.
        var week = string.Concat(sent.Split(' ').Chunk(2).Select(one => $"پیام|متن|{one[1]}|1|{one[0]};"));
        server.Add("/Parents/home-feed", _ => Answer.Text($"@@{week}@@سر|خلاصه|متن|۲ دقیقه|hello.png|1;"));
        server.Add("/Parents/counsellors", _ => Answer.Text(week));
        // With Saturday as 0, the three rows fall on days 3, 5 and 1. Day 3 has its own message;
        // day 5 goes back to 3; day 1 has nothing before it among 3 and 5, so it goes round to 5,
        // last week's.
        Clock.WallClock = () => DateTime.Parse(today, System.Globalization.CultureInfo.InvariantCulture).AddHours(9);
        foreach (var (scene, card) in (ReadOnlySpan<(string, string)>)[("Parents", "MessageOfTheDay"), ("ParentsMenu", "CounsellorsToday")])
        {
            play.Open(scene);
            // Waits for the server's title, as the app's own message may stand there first.
            play.Await(() => Find.Named(card + "Title") is not null && Text(card + "Title") == "پیام");
            Assert.Equal((whose, day), (Text(card + "Whose"), Text(card + "Time")));
        }
        Clock.WallClock = () => DateTime.Now;
    }

    /// <summary>
    /// Picture names are added straight to the last address, so it needs its closing slash.
    /// </summary>
    private void SetServer()
    {
        Settings.Set("parents.feed", server.Address + "/Parents/home-feed");
        Settings.Set("parents.banners", server.Address + "/Parents/banners");
        Settings.Set("parents.pictures", server.Address + "/pictures/");
    }
}
