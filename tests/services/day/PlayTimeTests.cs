using Velundra.Tests.Kit;

namespace Velundra.Tests.Services;

/// <summary>The play time that a family allows for a day: in games and hubs, over restarts and over midnight.</summary>
public sealed class PlayTimeTests : IDisposable
{
    private static readonly DateTime Evening = new(2026, 3, 2, 18, 0, 0);

    private readonly TestScenes scenes = new("Game", "Parents");
    private readonly Play play = new();

    public PlayTimeTests() => Clock.WallClock = () => Evening;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void Only_play_counts_and_the_end_is_said_where_it_breaks_nothing_off()
    {
        PlayTime.Choose(1);
        var timer = Begin();
        Spend("Parents", 700);
        Assert.Equal(0, PlayTime.Used);
        Spend("Game", 590);
        Assert.False(PlayTime.IsOver);
        Spend("Game", 20);
        Assert.True(PlayTime.IsOver);
        Assert.Null(Find.Named("It is enough(Clone)"));
        play.Open("Home");
        Assert.NotNull(Find.Named("It is enough(Clone)"));

        // The grown-ups allow some more: it counts from now on.
        PlayTime.Choose(2);
        play.Run(0.1f);
        Assert.Null(Find.Named("It is enough(Clone)"));
        Assert.Equal("Category", Scenes.Active.Name);
        Assert.Equal(1800, timer.dailyLimit);
        Spend("Game", 60);
        Assert.InRange(PlayTime.Used, 55, 65);
    }

    [Fact]
    public void From_a_game_that_has_ended_the_way_leads_home_at_once()
    {
        PlayTime.Choose(1);
        Begin();
        Spend("Game", 300);
        new SceneObject("What next?").Add<Stop>();
        Spend(null, 310);
        play.RunUntil(() => ReturnProtocol.IsHub(Scenes.Active.Name), "the way home", 2);
        Assert.NotNull(Find.Named("It is enough(Clone)"));
    }

    [Fact]
    public void What_was_played_lasts_over_a_restart_and_ends_at_midnight()
    {
        PlayTime.Choose(1);
        Begin();
        Spend("Game", 400);
        // Killed: at most the last five seconds are lost.
        var kept = PlayTime.Used;
        Assert.InRange(kept, 394, 401);
        Find.First<TimeLimitTimer>()!.Object.Destroy();
        play.Run(0.1f);
        Begin();
        Spend("Game", 205);
        Assert.True(PlayTime.IsOver);
        play.Open("Home");
        Assert.NotNull(Find.Named("It is enough(Clone)"));

        // The app stays open over night.
        Clock.WallClock = () => Evening.AddHours(7);
        play.RunUntil(() => Scenes.Active.Name == "Category", "the morning at home", 2);
        Assert.Null(Find.Named("It is enough(Clone)"));
        Assert.Equal((false, 1), (PlayTime.IsOver, PlayTime.Choice));
        Spend("Game", 100);
        Assert.InRange(PlayTime.Used, 90, 105);
    }

    /// <summary>A clock that was wrong for a while neither gives time anew nor takes it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(400)]
    public void Whoever_moves_the_clock_on_and_back_finds_today_as_it_was(int days)
    {
        PlayTime.Choose(1);
        Begin();
        Spend("Game", 610);
        Assert.True(PlayTime.IsOver);
        Clock.WallClock = () => Evening.AddDays(days);
        play.Run(0.5f);
        Spend("Game", 300);
        Assert.InRange(PlayTime.Used, 290, 305);
        Clock.WallClock = () => Evening;
        play.Run(0.5f);
        Assert.True(PlayTime.IsOver);
        Clock.WallClock = () => Evening.AddDays(days);
        Assert.InRange(PlayTime.Used, 290, 305);
        Clock.WallClock = () => Evening.AddDays(2);
        Assert.Equal((0, false), (PlayTime.Used, PlayTime.IsOver));
    }

    private static TimeLimitTimer Begin()
    {
        var panel = new SceneObject("It is enough") { ActiveSelf = false };
        Scenes.Keep(panel);
        var timer = new SceneObject("Timer").Add<TimeLimitTimer>();
        timer.timeUpPrefab = panel;
        return timer;
    }

    private void Spend(string? scene, float seconds)
    {
        if (scene is not null)
        {
            play.Open(scene);
        }
        // Ten of the game's seconds pass in a tenth of one.
        Clock.Scale = 100;
        play.Run(seconds / 100);
        Clock.Scale = 1;
    }

    private sealed class Stop : Component, INaturalStop;
}
