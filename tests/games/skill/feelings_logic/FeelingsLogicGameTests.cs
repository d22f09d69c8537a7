using Velundra.Games.Skill.FeelingsLogic;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.FeelingsLogic;

public class FeelingsLogicGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("FeelingsLogicGame");
        Children.OnlyTaps("FeelingsLogicGame");
        Children.NeverStops("FeelingsLogicGame");
        Children.Listens("FeelingsLogicGame");
        Children.Listens("FeelingsLogicGame", number: 5);
        Children.Guesses("FeelingsLogicGame");
    }

    [Fact]
    public void WhoTriesOneFeelingAfterTheOtherHasNoFullMark() => Assert.True(Children.Guessing("FeelingsLogicGame").Score < 80);

    /// <summary>Whatever has happened, the feeling that answers it lies among the four cards, and only that is taken.</summary>
    [Fact]
    public void OneOfFourFeelingsIsRight()
    {
        using var play = new Play("FeelingsLogicGame");
        play.Run(2);
        var game = Find.First<LOgicRespawnMf>()!;
        var cards = Find.All<LogicDragAndDrop>().ToList();
        Assert.Equal(4, cards.Count);
        var right = Assert.Single(cards, card => game.carton.Takes(card.Object));

        var wrong = cards.First(card => card != right);
        var home = wrong.Position;
        play.Drag(home, game.carton.Position);
        play.Run(4.5f);
        Assert.Equal(home, wrong.Position);

        play.Drag(right.Position, game.carton.Position);
        play.Run(1);
        Assert.False(right.Exists());
    }

    /// <summary>Who answers before the question has ended hears at once what the feeling is called.</summary>
    [Fact]
    public void WhoAnswersEarlyHearsTheFeeling()
    {
        using var play = new Play("FeelingsLogicGame");
        play.Run(2);
        var game = Find.First<LOgicRespawnMf>()!;
        var right = Find.All<LogicDragAndDrop>().Single(card => game.carton.Takes(card.Object));
        var feeling = right.Need<Called>().voice;
        play.Drag(right.Position, game.carton.Position);
        play.RunUntil(() => Sounds.Said == feeling, "its name", 2);
    }

    /// <summary>From the second play on a dog stands beside the last card, and is nearer to the eye.</summary>
    [Fact]
    public void WhoTouchesACardAtItsEdgeTakesIt()
    {
        using var play = new Play("FeelingsLogicGame", number: 2);
        play.Run(3);
        var card = Find.All<LogicDragAndDrop>().MaxBy(one => one.Position.X)!;
        play.Press(card.Position + new Vector2(1.1f, -0.4f));
        Assert.Equal(card.Object, Touches.HeldBy(Touches.All[0].Id));
    }

    /// <summary>A card that is lifted takes its mud along: otherwise nobody could wipe it away any more.</summary>
    [Fact]
    public void WhoTouchesBesideTheMudCanStillWipeItAway()
    {
        using var play = new Play("FeelingsLogicGame", number: 2);
        Children.FollowHints(play, () => Find.First<WetDog>()!.Next is not null);
        play.Run(1.5f);
        var mud = Find.First<WetDog>()!.Next!;
        play.Press(mud.Parent!.Position - new Vector2(1.35f, 0));
        Assert.Equal(mud, Touches.At(mud.Position));
    }
}
