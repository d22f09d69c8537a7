using Velundra.App;
using Velundra.Cinema;
using Velundra.Games.Art.Drawing;
using Velundra.Games.Daily.Balloon;
using Velundra.Gym;
using Velundra.Hub;
using Velundra.Kit;

namespace Velundra.Tests.Services;

/// <summary>
/// The day's play time ends while a child is about something. It comes to its end, the child is told kindly and once, what it has
/// earned waits, and the next morning begins at home.
/// </summary>
public sealed class EndOfDayTests : IDisposable
{
    private static readonly DateTime Evening = new(2026, 3, 2, 18, 0, 0);
    private static readonly Vector2 Sheet = new(0.2f, 0.9f);

    private readonly Play play = new();
    private readonly TestHome home = new();
    private DateTime now = Evening;
    private readonly List<string> heard = [];

    public EndOfDayTests()
    {
        Clock.WallClock = () => now;
        Store.Set("EnteredCategory", 1);
        Store.Set("FirstCategoryEntered", 1);
        PlayTime.Choose(1);
        play.Open(Startup.FirstScene);
        play.RunUntil(() => IsIn("Category"), "the child's home", 6);
    }

    private static bool IsTold => Find.Named("TimeUpZumi") is not null;

    private static string Said => Sounds.Said?.Name ?? "";

    public static TheoryData<string, bool> WaysOut()
    {
        var ways = new TheoryData<string, bool>();
        foreach (var way in new[] { "won", "left", "balloon", "book", "wardrobe", "Home", "Map", "ButtonMap", "VoiceRecorder", "HomeLibrery 1", "Map_Home", "RoadWorld", "RoadViews" })
        {
            ways.Add(way, true);
            ways.Add(way, false);
        }
        return ways;
    }

    public void Dispose()
    {
        play.Dispose();
        home.Dispose();
    }

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void The_child_is_told_once_and_the_next_morning_begins_at_home(string way, bool staysOpen)
    {
        Day.Stars = 4;
        switch (way)
        {
            case "won":
                play.Open("KeysGame");
                EndTime();
                play.Win();
                break;
            case "left":
                play.Open("KeysGame");
                EndTime();
                Assert.False(IsTold);
                play.Tap(Find.First<HoldButton>()!.Position, hold: 1.3f);
                break;
            case "balloon":
                // Won, and nobody goes on from its paper.
                play.Open("BalloonGame");
                EndTime();
                play.Touch();
                Find.First<ButtonManager>()!.OnRewardCompleted();
                break;
            case "book":
                play.Open("bookPool");
                EndTime();
                play.Tap(Find.Named("Leave")!);
                break;
            case "wardrobe":
                play.Open("Prow");
                EndTime();
                break;
            default:
                play.Open(way);
                EndTime();
                break;
        }
        var isWon = way is "won" or "balloon";
        // A box that was earned may be opened for a while, and a paper looked at.
        WaitForGoodbye(way switch { "Map_Home" => 60, "balloon" => 280, _ => 30 });
        Assert.Equal(isWon ? 5 : 4, Day.Stars);
        Listen(20);
        Assert.Single(heard, "time_up/time-over");

        SpendNight(staysOpen);
        Assert.Equal((isWon, false), (Day.HasGift, PlayTime.IsOver));
        // Nothing holds the child: the first game of the day opens.
        play.Run(1);
        play.Tap(Find.First<HubManager>()!.NextPost!.Object);
        play.RunUntil(() => !IsIn("Category"), "a game", 5);
    }

    /// <summary>Each star would give it time for another one.</summary>
    [Fact]
    public void No_other_minute_at_the_balloons_begins()
    {
        play.Open("BalloonGame");
        var game = Find.First<ButtonManager>()!;
        play.Run(0.5f);
        play.Tap(game.tutorialButton);
        play.RunUntil(() => game.IsOn, "the minute", 15);
        EndTime();
        play.Tap(game.Need<PumpButtons>().leftBtn.Find(button => button.Interactable)!.Object);
        play.RunUntil(() => Store.Int("Coins") == 1, "the paper", 80);
        play.Tap(Find.Named("Again")!);
        WaitForGoodbye(30);
    }

    /// <summary>Every place to which games return, and those between: no list that somebody could forget.</summary>
    [Fact]
    public void No_place_is_without_an_end()
    {
        EndTime();
        var places = Workbench.SceneFiles().Select(file => file.Name).Where(ReturnProtocol.IsHub)
            .Concat(["Map", "Map_Home", "RoomPolice", "cinama", "Gym", "HomeLibrery 1", "Prow", "ShirtShop", "VoiceRecorder", "DailyPlan", "ReducedHome", "LegacyCatalogue"]).ToList();
        Assert.Contains("mapGarage", places);
        foreach (var place in places)
        {
            play.Open(place);
            play.RunUntil(() => IsTold, $"the goodbye in {place}", 260);
            Assert.True(ReturnProtocol.IsHub(Scenes.Active.Name));
        }
    }

    [Fact]
    public void Who_still_plays_after_midnight_plays_on()
    {
        play.Open("KeysGame");
        EndTime();
        now = Evening.AddHours(6.1);
        play.Run(5);
        Assert.Equal(("KeysGame", false), (Scenes.Active.Name, PlayTime.IsOver));
    }

    [Fact]
    public void No_link_leads_past_the_goodbye()
    {
        EndTime();
        WaitForGoodbye(30);
        Listen(5);
        foreach (var scene in (string[])["Home", "Map", "cinama"])
        {
            Find.First<DeepLinkManager>()!.Object.Destroy();
            play.Run(0.1f);
            new SceneObject("Links").Add<DeepLinkManager>().HandleDeepLink($"velundra://open?scene={scene}");
            Listen(3);
            Assert.True(IsIn("Category") && IsTold);
        }
        Assert.Single(heard, "time_up/time-over");
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_film_comes_to_its_end_and_no_other_one_begins(bool choosesAnother, bool staysOpen)
    {
        play.Open("cinama");
        play.Run(2);
        var cinema = Find.First<CinamaManager>()!;
        play.Tap(cinema.filmEntries[0].submitButton!.Object);
        play.RunUntil(() => CinamaManager.IsVideoPlaying && cinema.player.IsPrepared, "the film", 5);
        EndTime();
        play.Run(10);
        Assert.True(cinema.player.IsPlaying);
        Assert.False(IsTold);
        if (choosesAnother)
        {
            play.Tap(Find.Named("FilmNext")!);
        }
        else
        {
            cinema.player.Time = cinema.player.Length - 1;
        }
        WaitForGoodbye(8);
        Assert.DoesNotContain(Find.All<FilmPlayer>(), film => film.IsPlaying);
        SpendNight(staysOpen);
    }

    [Fact]
    public void A_film_at_home_comes_to_its_end()
    {
        play.Run(2);
        play.Tap(Find.Named("TabFilms")!);
        play.Run(1);
        play.Tap(Find.Named($"MiniGameButton_songs_0_{Catalogue.Section("film").First().nameScene}")!);
        var film = Find.First<ManagerCategoryOR>()!.playAnimation!.player;
        play.RunUntil(() => film.IsPlaying && film.IsPrepared, "the film", 5);
        EndTime();
        play.Run(10);
        Assert.True(film.IsPlaying && !IsTold);
        film.Time = film.Length - 1;
        WaitForGoodbye(10);
        play.Run(1);
        Assert.DoesNotContain(Find.All<FilmPlayer>(), other => other.IsPlaying);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_exercise_of_the_day_is_done_to_its_end(bool staysOpen)
    {
        play.Open("Gym");
        play.Run(1);
        var gym = Find.First<GymManager>()!;
        play.Tap(Find.Named("Monday")!);
        play.RunUntil(() => gym.player.IsPlaying && gym.player.IsPrepared, "the film", 5);
        gym.player.Time = 14;
        play.RunUntil(() => gym.isPaused, "the moment to join in", 5);
        EndTime();
        play.Run(10);
        Assert.False(IsTold);
        play.Tap(gym.contonew.Object);
        gym.player.Time = gym.player.Length - 1;
        WaitForGoodbye(20);
        SpendNight(staysOpen);
    }

    /// <summary>The fifth star is won with the last game of the day.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_opens_its_gift_at_once_may_choose_a_shirt(bool staysOpen)
    {
        Day.Stars = 4;
        play.Open("KeysGame");
        EndTime();
        play.Win();
        play.RunUntil(() => Day.Stars == 5, "the star at home", 20);
        play.Run(5);
        play.Tap(Find.Named("DayGift")!);
        play.RunUntil(() => Find.Named("GiftBox") is { IsActive: true }, "the gift", 5);
        play.Run(2);
        play.Tap(Find.Named("GiftBox")!);
        play.Run(4.5f);
        Assert.False(IsTold);
        play.Tap(Find.Named("Shirt2")!);
        Assert.Single(Store.Text("ShirtsCollected"));
        WaitForGoodbye(25);
        SpendNight(staysOpen);
        Assert.False(Day.HasGift);
    }

    /// <summary>Called to dinner, a child leaves everything as it is.</summary>
    [Theory]
    [InlineData("gift")]
    [InlineData("film at home")]
    [InlineData("film in the cinema")]
    public void What_waits_for_a_touch_does_not_hold_back_the_goodbye(string what)
    {
        Day.Stars = 5;
        FilmPlayer? film = null;
        switch (what)
        {
            case "gift":
                play.Run(5);
                play.Tap(Find.Named("DayGift")!);
                play.RunUntil(() => Find.Named("GiftBox") is { IsActive: true }, "the gift", 5);
                break;
            case "film at home":
                Find.First<ManagerCategoryOR>()!.OnCinemaSection456Clicked(Catalogue.Section("film").First());
                film = Find.First<ManagerCategoryOR>()!.playAnimation!.player;
                break;
            default:
                play.Open("cinama");
                play.Run(2);
                play.Tap(Find.First<CinamaManager>()!.filmEntries[0].submitButton!.Object);
                film = Find.First<CinamaManager>()!.player;
                break;
        }
        if (film is not null)
        {
            play.RunUntil(() => film.IsPlaying && film.IsPrepared, "the film", 6);
            film.Time = 20;
            play.Run(1);
            play.Tap(Find.Named("FilmPause")!);
        }
        EndTime();
        Listen(30, untilTold: true);
        Assert.False(IsTold);
        WaitForGoodbye(20);
        SpendNight(staysOpen: true);
        Assert.True(Day.HasGift);
    }

    /// <summary>Nobody has seen the fifth star: the window was closed during the party.</summary>
    [Fact]
    public void A_gift_that_was_earned_waits_though_the_app_was_closed_before_the_star_came_home()
    {
        Day.Stars = 4;
        play.Open("KeysGame");
        EndTime();
        play.Win();
        play.Run(2);
        SpendNight(staysOpen: false);
        Assert.Equal((0, true), (Day.Stars, Day.HasGift));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_paints_is_told_after_a_while_and_the_picture_stays(bool staysOpen)
    {
        OpenBlankSheet();
        EndTime();
        for (var stroke = 0; stroke < 40 && IsIn("DrawingBoard"); stroke++)
        {
            Assert.True(stroke > 20 || !heard.Contains("time_up/soon"));
            play.Drag(Sheet + new Vector2(-3, 0), Sheet + new Vector2(3, 0), 1);
            Listen(7, untilTold: true);
        }
        WaitForGoodbye(5);
        Assert.Contains("time_up/soon", heard);
        SpendNight(staysOpen);
        var canvas = OpenBlankSheet();
        Assert.True(canvas.Surface.ColorAt(canvas.Surface.ToPixels(Sheet)).Green < 0.7f);
    }

    private static bool IsIn(string scene) => Scenes.Active.Name == scene;

    private GpuDrawingCanvas OpenBlankSheet()
    {
        play.Open("DrawingBoard");
        play.Run(0.3f);
        var game = Find.First<GameStateManager>()!;
        play.Tap(game.menuRoot.Buttons[^1].Object);
        play.RunUntil(() => game.currentArtBoard is not null, "the blank sheet", 5);
        play.Run(0.6f);
        return game.currentArtBoard!;
    }

    /// <summary>The last second of the day's time passes.</summary>
    private void EndTime()
    {
        PlayTime.Used = PlayTime.Limit - 0.5f;
        TimeLimitTimer.Instance!.ResetAndStartTimer();
        play.Run(0.6f);
        Assert.True(PlayTime.IsOver);
    }

    private void WaitForGoodbye(float atMost)
    {
        Listen(atMost, untilTold: true);
        Assert.True(IsTold, $"Nobody says goodbye in {Scenes.Active.Name}");
        Assert.True(ReturnProtocol.IsHub(Scenes.Active.Name));
    }

    private void Listen(float seconds, bool untilTold = false)
    {
        for (var time = 0f; time < seconds && !(untilTold && IsTold); time += 0.1f)
        {
            play.Run(0.1f);
            if (Said != heard.LastOrDefault())
            {
                heard.Add(Said);
            }
        }
    }

    private void SpendNight(bool staysOpen)
    {
        if (staysOpen)
        {
            // The machine sleeps, and wakes in the morning.
            now = Evening.AddHours(14);
        }
        else
        {
            Game.End();
            now = Evening.AddHours(14);
            Game.Begin(new GameSetup { Assemblies = [typeof(Startup).Assembly, typeof(Play).Assembly], Games = Startup.Games, FirstScene = Startup.FirstScene });
        }
        play.RunUntil(() => IsIn("Category"), "the morning at home", 6);
        play.Run(2);
        Assert.False(IsTold);
    }
}
