using Velundra.Hub;

namespace Velundra.Tests.Services;

/// <summary>The day service alone: what any hub asks first.</summary>
public sealed class DayTests : IDisposable
{
    private static readonly DateTime Monday = new(2026, 3, 2, 9, 0, 0);
    private readonly Play play = new();

    public DayTests() => Clock.WallClock = () => Monday;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_win_around_midnight_is_the_first_star_of_the_morning()
    {
        Day.Begin();
        Win();
        Day.Begin();
        Clock.WallClock = () => Monday.AddHours(14.9);
        Win();
        Clock.WallClock = () => Monday.AddHours(15.1);
        Day.Begin();
        Assert.Equal(1, Day.Stars);
        Day.Begin();
        Assert.Equal(1, Day.Stars);
    }

    /// <summary>For ten seconds, or over a midnight. A gift that was earned is there once, whatever the clock does.</summary>
    [Theory]
    [InlineData(4, 4, false, -365)]
    [InlineData(4, 4, false, 30, 31)]
    [InlineData(5, 0, true, -365)]
    public void A_clock_that_is_wrong_for_a_while_takes_no_stars(int stars, int left, bool hasGift, params int[] days)
    {
        Day.Begin();
        var list = Day.List;
        Day.Stars = stars;
        Day.SetAside("PhotoBooth");
        foreach (var day in days)
        {
            Clock.WallClock = () => Monday.AddDays(day);
            Day.Begin();
            Assert.Equal(0, Day.Stars);
        }
        Clock.WallClock = () => Monday;
        Day.Begin();
        Assert.Equal((left, hasGift, list, true), (Day.Stars, Day.HasGift, Day.List, Day.IsAside("PhotoBooth")));
    }

    [Fact]
    public void Games_won_one_after_another_without_a_hub_between_all_count()
    {
        Win();
        Win();
        Win();
        Day.Begin();
        Assert.Equal(3, Day.Stars);
    }

    [Theory]
    [InlineData("KEY_LAST_DATE", "20260302", 4, 3)]
    [InlineData("MyGame_LastPlayedDate", "20260302", 4, 3)] // known only to another hub
    [InlineData("KEY_LAST_DATE", "20260301", 0, 4)]
    [InlineData("KEY_LAST_DATE", "20260410", 0, 4)] // the machine's clock was set back
    [InlineData("Nothing", "", 4, 3)] // the first day
    public void Stars_last_one_day_and_then_the_next_list_comes(string key, string last, int stars, int list)
    {
        Store.Set(key, last);
        Store.Set("MyGame_ClickScore", 4);
        Store.Set("MyGame_CurrentFehrestIndex", 3);
        Day.Begin();
        Assert.Equal((stars, list), (Day.Stars, Day.List));
        Assert.Equal("20260302", Store.Text("KEY_LAST_DATE"));
    }

    [Fact]
    public void Every_day_begins_with_another_game_and_no_day_has_one_twice()
    {
        using var content = MadeUpGames.Open();
        var days = Enumerable.Range(0, 8).Select(day => DayPlan.For(day).ConvertAll(game => game.nameScene)).ToArray();
        Assert.All(days, day => Assert.Equal(day.Count, day.Distinct().Count()));
        Assert.All(days.Zip(days.Skip(1)), pair => Assert.False(pair.First[^1] == pair.Second[^1] || pair.First[^1] == pair.Second[0]));
    }

    private static void Win() => ReturnProtocol.MarkWon();
}
