using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public class DeckTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Nothing_comes_twice_before_all_have_come_nor_twice_in_a_row(int count)
    {
        using var play = new Play();
        var last = -1;
        for (var round = 0; round < 20; round++)
        {
            var come = Enumerable.Range(0, count).Select(_ => Deck.Draw("tried", count)).ToArray();
            Assert.Equal(count, come.Distinct().Count());
            Assert.NotEqual(last, come[0]);
            last = come[^1];
        }
    }

    [Theory]
    [InlineData("x|y,;1")]
    [InlineData("-7|99999999999|2|1000")]
    public void Whatever_another_version_has_written_it_goes_on(string stored)
    {
        using var play = new Play();
        Store.Set("Deck.tried", stored);
        Assert.Equal(3, Enumerable.Range(0, 6).Select(_ => Deck.Draw("tried", 3)).Distinct().Count());
    }

    [Fact]
    public void What_does_not_fit_now_keeps_its_turn_and_several_at_once_differ()
    {
        using var play = new Play();
        int[] even = [Deck.Draw("tried", 4, card => card % 2 == 0), Deck.Draw("tried", 4, card => card % 2 == 0)];
        Assert.Equal([0, 2], even.Order());
        Assert.Equal([1, 3], new[] { Deck.Draw("tried", 4), Deck.Draw("tried", 4) }.Order());
        for (var time = 0; time < 20; time++)
        {
            Assert.Equal(3, Deck.Draw("several", ["a", "b", "c", "d"], 3).Distinct().Count());
        }
    }
}
