/*
 * Checks that the older hubs "DailyPlan", "ReducedHome" and "LegacyCatalogue" still work for
 * whoever arrives there: links, stars, reminders, balloons, books and rows of games. The
 * constructor notes the first visit as done, and the test of the welcome deletes that note again
 * before it opens its hub. Most tests open a hub, tap on something and read Store or Find
 * afterwards. The rows of the catalogue can also come from a server, which a small listener at the
 * end of the class plays.
 */
using System.Net;
using System.Text;
using Velundra.App;
using Velundra.Hub;
using Velundra.Kit;

namespace Velundra.Tests.Hub;

/// <summary>The hubs of earlier days, to which links still lead.</summary>
public sealed class OlderHubTests : IDisposable
{
    private readonly Play play = new();

    public OlderHubTests() => Store.Set("FirstCategoryEntered", 1);

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("DailyPlan")]
    [InlineData("ReducedHome")]
    public void A_link_leads_there_a_game_is_won_and_its_star_waits_at_home(string hub)
    {
        new SceneObject("Links").Add<DeepLinkManager>().HandleDeepLink($"velundra://open?scene={hub}");
        play.RunUntil(() => Scenes.Active.Name == hub, "the hub of the link", 2);
        play.Run(2);
        // Of these two hubs the daily plan alone shows the bar of the day.
        Assert.Equal(hub == "DailyPlan", Find.Named("DayBar") is not null);
        play.Tap(Find.First<HubManager>()!.NextPost!.Object);
        play.RunUntil(() => Scenes.Active.Name != hub, "a game", 3);
        ReturnProtocol.MarkWon();
        ReturnProtocol.LoadSavedScene();
        play.RunUntil(() => Scenes.Active.Name == "_CategoryORS", "home", 3);
        Assert.Equal(1, Day.Stars);
        play.Open(hub);
        play.Run(1);
        // Exactly one post may be marked as won: with none or with two this fails.
        Assert.Single(Find.First<HubManager>()!.createdButtons, post => post.Need<Signpost>().IsWon);
    }

    [Fact]
    public void What_was_begun_and_not_finished_is_noted_for_the_reminders_and_the_balloon_goes_its_way()
    {
        play.Open("DailyPlan");
        play.Run(4.5f);
        var balloon = Find.First<BalloonMoverUI>()!;
        var before = balloon.Position.X;
        play.Run(5);
        Assert.True(balloon.Position.X < before - 1);
        play.Tap(balloon.Object);
        // A touch sends the balloon to its next path, and the number is stored as well as kept in
        // the balloon.
        Assert.Equal((1, 1), (balloon.currentPathIndex, Store.Int("BalloonMover_CurrentScenario")));

        play.Tap(Find.First<HubManager>()!.NextPost!.Object);
        play.RunUntil(() => Scenes.Active.Name != "DailyPlan", "a game", 3);
        Assert.Equal(1, Store.Int("unfinished_session"));
        ReturnProtocol.MarkWon();
        play.Open("DailyPlan");
        Assert.False(Store.Has("unfinished_session"));
    }

    /// <summary>
    /// In the first list the nonsense and the entries with 99 and 77 add no card, which leaves two
    /// games, and the later title replaces the earlier one. An empty list and a failed answer both
    /// keep the old title; -1 then stands for all games of the section.
    /// </summary>
    [Theory]
    [InlineData("2|0|تازه‌ها|0;nonsense;99|0|x|0;0|77|x|0;1|0|تازه‌ترین‌ها|0;", "تازه‌ترین‌ها", 2)]
    [InlineData("", "فکر و بازی", -1)]
    [InlineData(null, "فکر و بازی", -1)]
    public void The_makers_can_choose_the_rows_anew_and_without_their_list_the_old_ones_stay(string? list, string title, int games)
    {
        using var server = new HttpListener();
        Settings.Set("games.list", server.StartOnFreePort() + "list");
        Web.IsConnected = true;
        // Started but not awaited: the request comes after the scene has opened, so waiting here
        // would not end.
        _ = Answer(server, list);
        play.Open("LegacyCatalogue");
        play.RunWithAnswers(0.3f);
        play.Await(() => Find.Named("Coming") is null, "The list");
        var row = Find.Named("Skill")!;
        Assert.Equal(title, row.Child("textTitle")!.Need<Label>().Text);
        var count = row.Child("SkillList/SkillContent")!.Children.Count(card => card.ActiveSelf);
        Assert.Equal(games < 0 ? Catalogue.Section("skill").Count() : games, count);

        // The day's row: the next visit begins with the next game.
        var first = Find.Named("DailyContent")!.Children[0];
        play.Tap(first);
        play.RunUntil(() => Scenes.Active.Name != "LegacyCatalogue", "the first game of the day", 3);
        play.Open("LegacyCatalogue");
        Assert.NotEqual(first.Name, Find.Named("DailyContent")!.Children[0].Name);
    }

    [Fact]
    public void In_the_daily_plan_Zumi_says_who_he_is_before_stars_and_balloon_come()
    {
        // Takes back what the constructor stored, so that this is a first visit.
        Store.Delete("FirstCategoryEntered");
        play.Open("DailyPlan");
        play.Run(1);
        Assert.Equal("hub/welcome", Sounds.Said?.Name);
        // The ?? gives whichever of the two exists, so null means that neither is there yet.
        Assert.Null(Find.Named("DayBar") ?? Find.Named("Balloon"));
        play.RunUntil(() => Store.Int("FirstCategoryEntered") == 1, "the end of the welcome", 12);
        play.Run(1.5f);
        Assert.NotNull(Find.Named("DayBar"));
        Assert.NotNull(Find.Named("Balloon"));
        Assert.NotNull(Find.Named("SideBars"));
    }

    [Fact]
    public void Each_kind_of_games_has_a_page_in_the_catalogue_and_a_way_back()
    {
        play.Open("LegacyCatalogue");
        play.Run(0.5f);
        play.Tap(Find.Named("CookingKind")!);
        play.Run(0.5f);
        Assert.Null(Find.Named("Daily"));
        Assert.Equal(Catalogue.Section("cooking").Count(), Find.Named("OneKindCards")!.Children.Count(card => card.ActiveSelf));
        play.Tap(Find.Named("AllKinds")!);
        play.Run(0.5f);
        Assert.NotNull(Find.Named("Daily"));
        Assert.Null(Find.Named("OneKindCards"));
    }

    /// <summary>And whoever reads there needs no reminder of the library.</summary>
    [Fact]
    public void The_quiet_home_has_the_sets_of_books_too()
    {
        play.Open("ReducedHome");
        play.Run(1);
        play.Tap(Find.Named("TabBooks")!);
        play.Run(1);
        play.Tap(Find.Named("SetRowList")!.Need<ScrollView>().Content!.Object.Children.First(card => card.ActiveSelf));
        play.Run(6);
        // Looking through a set isn't reading. The note is made when a book itself is opened.
        Assert.Equal(0, Store.Int("entered_library"));
        play.Tap(Find.Named("SetBooksContent")!.Children.First(card => card.Name == "Book_bookSeventh"));
        play.RunUntil(() => Scenes.Active.Name == "bookSeventh", "the book", 3);
        play.Run(0.2f);
        Assert.Equal(1, Store.Int("entered_library"));
    }

    /// <summary>It can only be opened in the other hubs.</summary>
    [Fact]
    public void In_the_quiet_home_the_next_game_is_shown_though_a_gift_waits()
    {
        Day.Stars = Day.STARS_REQUIRED_FOR_GIFT;
        play.Open("ReducedHome");
        var next = Find.First<HubManager>()!.NextPost!;
        play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", 5);
        // The hand and the halo must point to the same post, even with enough stars for a gift.
        Assert.Equal((next.Object, true), (HandTutorial.Here!.NextMove?.Thing, next.halo!.IsActive));
    }

    [Fact]
    public void A_balloon_drifts_over_the_quiet_home_and_is_gone()
    {
        play.Open("ReducedHome");
        var balloon = Find.First<BalloonMover>()!;
        var from = balloon.Position.X;
        play.Run(2);
        Assert.InRange(from - balloon.Position.X, 0.3f, 1.2f);
        // Made fast so that it is out within two seconds. It must then be switched off, not merely
        // out of sight.
        balloon.speed = 15;
        play.Run(2);
        Assert.False(balloon.Object.ActiveSelf);
    }

    /// <summary>
    /// Answers a single request and ends. A null list becomes status 500 with an empty body, an
    /// empty one status 200 with the same body, so the two cases differ in the status alone.
    /// </summary>
    private static async Task Answer(HttpListener server, string? list)
    {
        var context = await server.GetContextAsync();
        context.Response.StatusCode = list is null ? 500 : 200;
        context.Response.Close(Encoding.UTF8.GetBytes(list ?? ""), willBlock: false);
    }
}
