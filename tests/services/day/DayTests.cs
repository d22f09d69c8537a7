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

    /// <summary>Its battery is dead: each morning it starts in the same old year, and a little later the net tells it the date.</summary>
    [Fact]
    public void Nine_days_on_a_machine_whose_clock_is_corrected_after_each_start_bring_nine_different_paths()
    {
        var paths = new List<string>();
        for (var day = 0; day < 9; day++)
        {
            Clock.WallClock = () => new DateTime(2015, 1, 1, 0, 0, 20);
            Day.Begin();
            Clock.WallClock = () => Monday.AddDays(day);
            Day.Begin();
            Assert.Equal(0, Day.Stars);
            Day.Stars = 3;
            paths.Add(string.Join(' ', DayPlan.For(Day.List).Select(game => game.nameScene)));
        }
        Assert.Equal(9, paths.Distinct().Count());
    }

    [Fact]
    public void The_path_after_the_last_number_is_another_one_every_day_too()
    {
        Store.Set("MyGame_CurrentFehrestIndex", int.MaxValue);
        var lists = new List<int>();
        for (var day = 0; day < 9; day++)
        {
            Clock.WallClock = () => Monday.AddDays(day);
            Day.Begin();
            lists.Add(Day.List);
        }
        Assert.Equal(9, lists.Distinct().Count());
    }

    /// <summary>The clock is wrong for a while, and the program is killed after any write while the day changes, there or back.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(4, true)]
    [InlineData(5, false)]
    [InlineData(5, true)]
    public void A_power_cut_while_the_day_changes_takes_nothing(int stars, bool rightsClock)
    {
        for (var (cut, wasCut) = (1, true); wasCut; cut++)
        {
            Store.OpenInMemory();
            Clock.WallClock = () => Monday;
            Day.Begin();
            Day.GoToNextDay();
            Day.Stars = stars;
            Day.SetAside("PhotoBooth");
            var (list, writes) = (Day.List, 0);
            Store.Written += Count;
            Begin(-4000, startsAgain: !rightsClock);
            Begin(0);
            Assert.Equal((list, true), (Day.List, Day.IsAside("PhotoBooth")));
            Assert.True(stars == 5 ? Day.HasGift : Day.Stars == stars);
            Begin(1);
            Store.Written -= Count;
            Assert.Equal((0, stars == 5, false), (Day.Stars, Day.HasGift, Day.IsAside("PhotoBooth")));
            Assert.InRange(Day.List, list + 1, list + 2);
            wasCut = writes >= cut;

            void Count()
            {
                if (++writes == cut)
                {
                    throw new OperationCanceledException();
                }
            }
        }
    }

    /// <summary>A star may come twice then, but never not at all.</summary>
    [Fact]
    public void A_power_cut_while_a_win_is_counted_takes_no_star()
    {
        for (var (cut, wasCut) = (1, true); wasCut; cut++)
        {
            Store.OpenInMemory();
            Begin(0);
            Win();
            var writes = 0;
            Store.Written += Count;
            Begin(0);
            Store.Written -= Count;
            Assert.InRange(Day.Stars, 1, 2);
            wasCut = writes >= cut;

            void Count()
            {
                if (++writes == cut)
                {
                    throw new OperationCanceledException();
                }
            }
        }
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

    private static void Begin(int day, bool startsAgain = true)
    {
        Clock.WallClock = () => Monday.AddDays(day);
        try
        {
            Day.Begin();
        }
        catch (OperationCanceledException) when (startsAgain)
        {
            Day.Begin();
        }
        catch (OperationCanceledException)
        {
            // The next start finds another date.
        }
    }

    private static void Win() => ReturnProtocol.MarkWon();
}
