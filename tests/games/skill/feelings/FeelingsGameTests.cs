using Velundra.Games.Skill.Feelings;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Feelings;

public class FeelingsGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("FeelingsGame");
        Children.OnlyTaps("FeelingsGame");
        Children.NeverStops("FeelingsGame");
        Children.Listens("FeelingsGame");
        Children.Listens("FeelingsGame", number: 5);
        Children.Guesses("FeelingsGame", number: 3);
    }

    [Fact]
    public void AnotherFeelingCostsThreeSecondsAndGoesBack()
    {
        using var play = new Play("FeelingsGame");
        Children.FollowHints(play, () => Find.All<DraggingEhs>().Any());
        play.Run(1);
        var manager = Find.First<FeelingSpawnerEhsasat>()!;
        var box = Find.Named<DropPlace>("Carton")!;
        var other = Find.All<DraggingEhs>().First(card => !box.Takes(card.Object));
        var (home, played, at) = (other.Position, manager.time1, Clock.Now);

        play.Drag(home, box.Position);
        play.Run(1);

        Assert.Equal(home, other.Position);
        Assert.Equal(3, manager.time1 - played - (Clock.Now - at), 1);
    }
}
