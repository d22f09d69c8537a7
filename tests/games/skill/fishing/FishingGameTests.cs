using Velundra.Games.Skill.Fishing;

namespace Velundra.Tests.Games.Skill.Fishing;

public class FishingGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("FishingGame");
        Children.OnlyTaps("FishingGame");
        Children.NeverStops("FishingGame");
        Children.Guesses("FishingGame");
        Children.Listens("FishingGame", number: 3);
        Children.Listens("FishingGame", number: 5);
    }

    [Fact]
    public void AnotherColourIsCalledByItsNameTakesTheHookForARideAndStaysInTheLake()
    {
        using var play = new Play("FishingGame");
        play.Run(1);
        play.RunUntil(() => Sounds.Said is null, "the end of the task");
        var manager = Find.Named<Fish2GameController>("GameManager")!;
        var wanted = Find.Named<Velundra.Kit.HandTutorial>("HandTutorial")!.NextMove!.Value.Thing;
        var other = Find.All<FishChecker>().First(fish => fish.Object.Tag != wanted.Tag);
        var (played, at) = (manager.time1, Clock.Now);

        play.Tap(other.Object);
        play.Run(0.5f);

        Assert.False(other.IsCaught);
        Assert.Equal(manager.ColorsVoice[other.Color], manager.audioSource1!.Clip);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
        play.Tap(wanted);
        Assert.False(wanted.Need<FishChecker>().IsCaught);
        play.RunUntil(() => manager.hook.IsResting, "the hook's way home", 6);
        play.Tap(wanted);
        Assert.True(wanted.Need<FishChecker>().IsCaught);

        // It tells how much was guessed, however quick the rest goes.
        Children.FollowHints(play, () => manager.hasWon);
        Assert.InRange(manager.result, 70, 95);
    }

    [Fact]
    public void WhereFishSwimOverOneAnotherTheWantedOneIsMeant()
    {
        using var play = new Play("FishingGame");
        play.Run(1);
        var wanted = Find.Named<Velundra.Kit.HandTutorial>("HandTutorial")!.NextMove!.Value.Thing;
        foreach (var other in Find.All<FishChecker>().Where(fish => fish.Object.Tag != wanted.Tag))
        {
            other.Position = wanted.Position;
            other.Need<SpriteRenderer>().Order++;
        }
        play.Tap(wanted);
        Assert.True(wanted.Need<FishChecker>().IsCaught);
        Assert.Equal(0, Find.Named<Fish2GameController>("GameManager")!.WrongMoves);
    }
}
