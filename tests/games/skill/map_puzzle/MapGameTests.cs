using Velundra.Games.Skill.MapPuzzle;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.MapPuzzle;

public class MapGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("mapGame");
        Children.OnlyTaps("mapGame");
        Children.NeverStops("mapGame");
        Children.Listens("mapGame");
        Children.Listens("mapGame", number: 3);
        Children.Listens("mapGame", number: 5);
        Children.Guesses("mapGame");
    }

    [Fact]
    public void APieceFitsOnlyIntoItsOwnGap()
    {
        using var play = new Play("mapGame");
        play.Run(1);
        var manager = Find.Named<MapGameController>("GameManager")!;
        var piece = Find.First<CityDragger>()!;
        var gaps = Find.All<DropPlace>().Where(place => place.IsOpen).ToList();
        Assert.Equal(5, gaps.Count);
        var (home, played, at) = (piece.Position, manager.time1, Clock.Now);

        play.Drag(home, gaps.Find(gap => !gap.Takes(piece.Object))!.Position);
        play.Run(1);
        Assert.Equal(home, piece.Position);
        Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);

        var own = gaps.Find(gap => gap.Takes(piece.Object))!;
        play.Drag(home, own.Position);
        play.Run(0.2f);
        Assert.False(own.IsOpen);
        Assert.False(piece.Exists());
    }
}
