using Velundra.Games.Skill.Phone;
using Velundra.Kit;
using Velundra.Spare;

namespace Velundra.Tests.Games.Skill.Phone;

public class PhoneGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("PhoneGame");
        Children.OnlyTaps("PhoneGame");
        Children.NeverStops("PhoneGame");
        Children.Listens("PhoneGame", number: 3);
        Children.Listens("PhoneGame", number: 5);
        Children.Guesses("PhoneGame");
    }

    [Fact]
    public void WhoDialsAtOnceInterruptsNobody() => Assert.Empty(Children.Brisk("PhoneGame", number: 3).CutLines);

    /// <summary>Between two calls nobody has to look on for ten seconds.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ThereIsSoonSomethingToDoAgainAfterACall(int number)
    {
        Assert.InRange(Children.Brisk("PhoneGame", number: number).Wait, 0, 4);
        Assert.InRange(Children.Listening("PhoneGame", number: number).Wait, 0, 4);
    }

    /// <summary>The second number is called while the first car is still coming, and once more while everybody is glad.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(6.5f)]
    public void AnotherCallDoesNotSendHelpHomeAgain(float later)
    {
        using var play = new Play("PhoneGame");
        var game = Find.Named<PhoneGameController>("GameManager")!;
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        Children.FollowHints(play, () => hand.NextMove?.Thing == game.oNcallButton);
        var needed = game.PhoneNumber.Text;
        play.Tap(game.oNcallButton);
        play.Run(later);
        foreach (var sign in needed == "110" ? "115" : "110")
        {
            play.Tap(game.keys[sign - '0']);
        }
        play.Run(0.4f);
        play.Tap(game.oNcallButton);

        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        Assert.All(game.loadMain, star => Assert.Equal(1, star.Alpha));
    }

    [Fact]
    public void WhoCallsSomebodyElseHearsWhyThatDoesNotHelp()
    {
        using var play = new Play("PhoneGame");
        var game = Find.Named<PhoneGameController>("GameManager")!;
        play.Run(0.5f);
        foreach (var sign in game.troubles.Single(one => one.Object.IsActive).number == "110" ? "115" : "110")
        {
            play.Tap(game.keys[sign - '0']);
            play.Run(0.5f);
        }
        play.Tap(game.oNcallButton);
        play.RunUntil(() => Sounds.Said?.Name == "phone/nothing", "the reason");
        play.RunUntil(() => Sounds.Said is null, "its end");
        Assert.DoesNotContain(play.CutLines, cut => cut.StartsWith("phone/nothing", StringComparison.Ordinal));
    }

    /// <summary>Then there is no red button, and the hand mustn't point at where it was.</summary>
    [Fact]
    public void WhoDialsAnotherNumberOfHelpIsShownAButtonThatIsThere()
    {
        using var play = new Play("PhoneGame");
        play.Run(0.5f);
        var game = Find.Named<PhoneGameController>("GameManager")!;
        foreach (var sign in game.troubles.Single(one => one.Object.IsActive).number == "110" ? "115" : "110")
        {
            play.Tap(game.keys[sign - '0']);
        }
        play.Run(0.2f);

        Assert.True(Find.Named<HandTutorial>("HandTutorial")!.NextMove?.Thing.IsActive);
    }

    /// <summary>Else a wrong digit of the next call couldn't be cleared, and the hand would point at a green button that calls nobody.</summary>
    [Fact]
    public void TheGreenButtonGoesWithTheNumberThatWasDialledWhileHelpCame()
    {
        using var play = new Play("PhoneGame");
        var game = Find.Named<PhoneGameController>("GameManager")!;
        Children.FollowHints(play, () => HandTutorial.Here!.NextMove?.Thing == game.oNcallButton);
        play.Run(0.5f);
        play.Tap(game.oNcallButton);
        play.Run(1);
        foreach (var sign in "110")
        {
            play.Tap(game.keys[sign - '0']);
        }
        play.RunUntil(() => game.PhoneNumber.Text == "", "the next call");

        Assert.False(game.oNcallButton.ActiveSelf);
        Assert.True(game.offcallButton.ActiveSelf);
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

    /// <summary>Half a name is no name.</summary>
    [Fact]
    public void WhoDialsFastHearsTheFirstAndTheLastDigitWhole()
    {
        using var play = new Play("PhoneGame");
        play.RunUntil(() => Clock.Now > 1 && Sounds.Said is null, "a moment of silence");
        var game = Find.Named<PhoneGameController>("GameManager")!;
        foreach (var sign in "1234")
        {
            play.Tap(game.keys[sign - '0']);
        }
        var trail = GameSounds.Trail!;
        var first = trail.Clip;
        var began = Clock.Now;
        play.RunUntil(() => trail.Clip != first, "the last digit");

        Assert.Equal(game.keys[1].Need<Number>().voice, first);
        Assert.InRange(Clock.Now - began, first!.Length - 0.5f, first.Length + 0.1f);
        Assert.Equal(game.keys[4].Need<Number>().voice, trail.Clip);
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
        // Whoever speaks comes to an end before somebody answers.
        play.Run(5);

        Assert.Equal("PhoneGame|", Store.Text("MathGenius"));
        Assert.Equal(1, Store.Int("PhoneGame"));
        // Parents are told of one finished game, however often was called in it.
        Assert.Equal(0, Store.Int("ActivityPlayed"));
        game.Win();
        Assert.Equal(1, Store.Int("ActivityPlayed"));
    }

    [Theory]
    [InlineData("Home", "Home")]
    [InlineData("Category", "PhoneGame")]
    public void TheTelephoneIsHungUpWhereItWasRungFrom(string from, string expected)
    {
        using var play = new Play(from);
        new SceneObject("Call").Add<LoadSceneButton>().test("PhoneGame");
        play.RunUntil(() => Scenes.Active.Name == "PhoneGame", "the game");
        Find.First<ScrollbarController>()!.loadScne();
        play.Run(1);
        Assert.Equal(expected, Scenes.Active.Name);
    }
}
