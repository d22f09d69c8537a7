using Velundra.Games.Skill.Phone;

namespace Velundra.Tests.Games.Skill.Phone;

public class PhoneGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("PhoneGame");
        Children.OnlyTaps("PhoneGame");
        Children.NeverStops("PhoneGame");
    }

    /// <summary>What is dialled, and whether it can be called then; * clears the display.</summary>
    [Theory]
    [InlineData("115", true, "115")]
    [InlineData("125", true, "125")]
    [InlineData("123", false, "123")]
    [InlineData("1101", false, "1101")]
    [InlineData("123456", false, "")]
    [InlineData("11*110", true, "110")]
    public void OnlyTheThreeNumbersOfHelpCanBeCalled(string dialled, bool canCall, string shown)
    {
        using var play = new Play("PhoneGame");
        play.Run(0.5f);
        var game = Find.Named<PhoneGameController>("GameManager")!;
        foreach (var sign in dialled)
        {
            play.Tap(sign == '*' ? game.offcallButton : game.keys[sign - '0']);
            play.Run(0.1f);
        }

        Assert.Equal(canCall, game.oNcallButton.ActiveSelf);
        Assert.Equal(shown, game.PhoneNumber.Text);
    }

    [Fact]
    public void ACallIsRemembered()
    {
        using var play = new Play("PhoneGame");
        play.Run(0.5f);
        var game = Find.Named<PhoneGameController>("GameManager")!;
        foreach (var sign in "110")
        {
            play.Tap(game.keys[sign - '0']);
        }
        play.Run(0.2f);
        play.Tap(game.oNcallButton);
        play.Run(2);

        Assert.Equal(2, Store.Int("ActivityPlayed"));
        Assert.Equal("PhoneGame|", Store.Text("MathGenius"));
        Assert.Equal(1, Store.Int("PhoneGame"));
    }
}
