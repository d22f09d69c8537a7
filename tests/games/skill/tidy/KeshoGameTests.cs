using Velundra.Games.Skill.Tidy;

namespace Velundra.Tests.Games.Skill.Tidy;

public class KeshoGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("keshoGame");
        Children.OnlyTaps("keshoGame");
        Children.NeverStops("keshoGame");
        Children.Listens("keshoGame");
        Children.Listens("keshoGame", number: 3);
        Children.Listens("keshoGame", number: 5);
        Children.Guesses("keshoGame");
    }

    [Fact]
    public void AToyInTheWrongDrawerGlidesBackAndCostsNothing()
    {
        using var play = new Play("keshoGame");
        play.Run(1.5f);
        var manager = Find.Named<RandomObjectPlacer>("GameManager")!;
        var toy = Find.All<Draggable>().First(thing => thing.Object.Tag == "Asbab");
        var (home, played, at) = (toy.Position, manager.time1, Clock.Now);

        play.Drag(home, manager.thingsDrawer.Position);
        play.Run(1);

        Assert.Equal(home, toy.Position);
        Assert.Equal(0, manager.time1 - played - (Clock.Now - at), 1);
    }

    [Theory]
    [InlineData("ToysDrawer", "tidy/toys")]
    [InlineData("ThingsDrawer", "tidy/things")]
    [InlineData("Bed", "tidy/bed")]
    public void ATouchedDrawerSaysWhatItIsFor(string drawer, string line)
    {
        using var play = new Play("keshoGame");
        play.Run(1);
        play.RunUntil(() => Sounds.Said is null, "silence");
        play.Tap(Find.Named(drawer)!);
        Assert.Equal(line, Sounds.Said?.Name);
    }
}
