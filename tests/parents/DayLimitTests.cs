/*
 * Plays through the daily limit: chosen and saved in the parents' area, used up in a game, shown
 * as the TimeUp page and lifted the next day. PlayTime holds the limit, the seconds used and
 * whether the day is over, and the pages are checked against it. Time is moved in two ways:
 * Clock.WallClock sets the day, while Clock.Scale and play.Run let play time pass. Start goes in
 * by the app's first scene, so what it finds has outlived the scene before.
 */
using Velundra.App;
using Velundra.Games.Art.Common;
using Velundra.Games.Vehicles.CarStacking;
using Velundra.Kit;

namespace Velundra.Tests.Parents;

/// <summary>The day's measure as a family lives it: set by the parents, kept in the middle of a game, over for today and new tomorrow.</summary>
public sealed class DayLimitTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_game_is_played_to_its_end_and_then_Zumi_says_goodbye_until_tomorrow()
    {
        var now = new DateTime(2026, 5, 4, 17, 0, 0);
        // The lambda reads the variable now itself, so assigning to it later moves the clock.
        Clock.WallClock = () => now;
        Store.Set("EnteredCategory", 1);
        ChildProfile.Begin();
        Start();
        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(0.5f);
        Typing.Feed("1365");
        play.RunUntil(() => Find.Named("PlaceTime") is not null, "The grown-ups' home", 6);
        play.Run(0.5f);
        Press("PlaceTime");
        Press("DayLimitStop1");
        // A tap on a stop is just a choice; the limit stays 0 until DayLimitSave.
        Assert.Equal(0, PlayTime.Limit);
        Assert.NotNull(Find.Named("DayLimitUnsaved"));
        Press("DayLimitSave");
        Assert.Equal(600, PlayTime.Limit);
        Assert.Null(Find.Named("DayLimitUnsaved"));
        Press("HomePlay");
        play.RunUntil(() => Scenes.Active.Name == "Category", "The way back", 6);

        play.Open("KeysGame");
        // 6.2 seconds at a hundredfold make 620, just past the limit of 600. The scale goes back
        // to 1 before the win, so the ending runs at its usual pace.
        Clock.Scale = 100;
        play.Run(6.2f);
        Clock.Scale = 1;
        Assert.True(PlayTime.IsOver);
        // The time is over, but a game under way isn't broken off; the goodbye waits for the win.
        Assert.Null(Find.Named("TimeUpZumi"));
        play.Win();
        play.RunUntil(() => Find.Named("TimeUpZumi") is not null, "The kind end", 20);

        Start();
        play.RunUntil(() => Find.Named("TimeUpZumi") is not null, "The same after a restart", 5);
        // Who comes through its door finds the time at once, and may leave it as it is.
        play.Run(1);
        play.Tap(Find.Named("TimeUpDoor")!);
        play.Run(0.5f);
        Typing.Feed("1365");
        play.RunUntil(() => Find.Named("TimeIsOver") is not null, "The place for it", 6);

        // Five in the afternoon plus twelve hours is five in the morning of the next day, when the
        // time counts anew.
        now = now.AddHours(12);
        Start();
        play.Run(2);
        Assert.Null(Find.Named("TimeUpZumi"));
    }

    /// <summary>Cars are stacked, and pictures painted, for as long as a child likes: one star after the other would keep it there for ever.</summary>
    [Theory]
    [InlineData("CarStacking")]
    [InlineData("artGame")]
    public void A_star_gives_no_more_time_where_play_goes_on_after_it(string game)
    {
        ChildProfile.Begin();
        Start();
        PlayTime.Choose(1);
        play.Open(game);
        play.Touch();
        PlayTime.IsOver = true;
        // The countdown to the end starts here. The star comes 170 seconds later and the end at
        // most 95 after that, so within 265 seconds in all.
        TimeLimitTimer.Instance!.ResetAndStartTimer();
        play.Run(170);
        // CarStacking has a TowerStar; the painting game has a FallenStar, which lies inactive
        // until it comes.
        if (Find.First<TowerStar>() is { } tower)
        {
            Assert.True(tower.Win());
        }
        else
        {
            Find.First<FallenStar>(inactive: true)!.Come();
        }
        Assert.Equal(1, Store.Int("Coins"));
        play.RunUntil(() => Find.Named("TimeUpZumi") is not null, "The kind end", 95);
    }

    [Fact]
    public void What_stands_below_the_knob_is_what_counts_and_what_an_earlier_version_stored_holds()
    {
        Store.Set("timeLimitIndex", 4);
        Assert.Equal(7200, PlayTime.Limit);
        // 1830 seconds are 30.5 minutes and read as 30 of 120.
        PlayTime.Used = 1830;
        ChildProfile.Begin();
        ParentsSide.Stay();
        play.Open("Parents");
        play.Run(0.5f);
        Press("PlaceTime");
        var (chosen, slider) = (Find.Named<Label>("DayLimitChosen")!, Find.Named<Slider>("DayLimitSlider")!);
        Assert.Equal("2 ساعت", chosen.Text);
        Assert.Equal("30 از 120 دقیقه", Find.Named<Label>("TodayWords")!.Text);

        // The outer half of the knob can be held as well.
        var knob = slider.Handle!.Object.Position;
        // Held left of its middle, the knob is drawn from the last stop to the slider's centre,
        // which is stop 2 of 0 to 4.
        play.Drag(knob - new Vector2(0.5f, 0), slider.Position, 0.4f);
        Assert.Equal("30 دقیقه", chosen.Text);

        // Stop 2 was covered by the drag. The stops are taken out of order, and 0 comes between
        // two others to show that a limit can be lifted and set again.
        foreach (var (place, words, seconds) in ((int, string, float)[])[(1, "10 دقیقه", 600), (3, "1 ساعت", 3600), (0, "بدون محدودیت", 0), (4, "2 ساعت", 7200)])
        {
            Press($"DayLimitStop{place}");
            Press("DayLimitSave");
            Assert.Equal((words, seconds, place), (chosen.Text, PlayTime.Limit, PlayTime.Choice));
        }
    }

    /// <summary>
    /// The extra second leaves a TimeUp page time to come up over the child's home.
    /// </summary>
    private void Start()
    {
        play.Open(Startup.FirstScene);
        play.RunUntil(() => Scenes.Active.Name == "Category", "The child's home", 6);
        play.Run(1);
    }

    private void Press(string name)
    {
        play.Tap(Find.Named(name)!);
        play.Run(0.5f);
    }
}
