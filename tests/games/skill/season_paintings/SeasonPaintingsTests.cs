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
        Children.Listens("SeasonPaintings");
        Children.Listens("SeasonPaintings", number: 3);
        Children.Listens("SeasonPaintings", number: 5);
        Children.Guesses("SeasonPaintings");
    }

    /// <summary>What has come out of the paintings lies before them, and takes no finger that means one.</summary>
    [Fact]
    public void WhoTouchesTheLowerEdgeOfAPaintingGetsIt() => Children.TouchesAnywhere("SeasonPaintings", 8841, number: 6);

    [Fact]
    public void APaintingOfAnotherSeasonGlidesBack()
    {
        using var play = new Play("SeasonPaintings");
        Children.FollowHints(play, () => Find.First<DraggingAndDE>() is not null);
        play.Run(1.5f);
        var easel = Find.First<DestroingObjcts>()!;
        var other = Find.All<DraggingAndDE>().First(painting => painting.Object.Tag != easel.TagF);
        var home = other.Position;

        play.Drag(home, easel.Position);
        play.Run(1);

        Assert.Equal(home, other.Position);
    }

    /// <summary>Whoever waits hears the season that is on the easel, not the one before.</summary>
    [Fact]
    public void ZumiAsksForTheSeasonThatIsWantedNow()
    {
        using var play = new Play("SeasonPaintings");
        var easel = Find.First<DestroingObjcts>()!;
        var first = easel.TagF;
        Children.FollowHints(play, () => easel.TagF != first && easel.IsPainted);
        play.RunUntil(() => Sounds.Said is null, "silence");

        play.Tap(Find.Named("Zumi")!);

        Assert.Equal(easel.seasonSounds[easel.tags.IndexOf(easel.TagF)], Sounds.Said);
    }
}
