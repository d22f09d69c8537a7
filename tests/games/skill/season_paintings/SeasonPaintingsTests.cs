using Velundra.Games.Skill.SeasonPaintings;

namespace Velundra.Tests.Games.Skill.SeasonPaintings;

public class SeasonPaintingsTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SeasonPaintings");
        Children.OnlyTaps("SeasonPaintings");
        Children.NeverStops("SeasonPaintings");
    }

    [Fact]
    public void APaintingOfAnotherSeasonGlidesBack()
    {
        using var play = new Play("SeasonPaintings");
        play.Run(1.5f);
        var easel = Find.First<DestroingObjcts>()!;
        var other = Find.All<DraggingAndDE>().First(painting => painting.Object.Tag != easel.Wanted);
        var home = other.Position;

        play.Drag(home, easel.Position);
        play.Run(1);

        Assert.Equal(home, other.Position);
    }
}
