using Velundra.Games.Skill.Trash;

namespace Velundra.Tests.Games.Skill.Trash;

public class TrashGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("TrashGame");
        Children.OnlyTaps("TrashGame");
        Children.NeverStops("TrashGame");
    }

    [Fact]
    public void TapsOnTheBinsAreEnough()
    {
        using var play = new Play("TrashGame");
        for (var tap = 0; tap < 60 && Store.Int("Coins") == 0; tap++)
        {
            play.Run(1.4f);
            if (Find.First<TrashItem>() is { } thing && Find.All<TrashBin>().FirstOrDefault(bin => bin.Object.Tag == thing.Object.Tag) is { } bin)
            {
                play.Tap(bin.Object);
            }
        }
        Assert.Equal(1, Store.Int("Coins"));
    }
}
