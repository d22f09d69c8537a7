using Velundra.Games.Skill.Shadows;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Shadows;

public class SilhouetteGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("SilhouetteGame");
        Children.OnlyTaps("SilhouetteGame");
        Children.NeverStops("SilhouetteGame");
        Children.Listens("SilhouetteGame", number: 5);
        Children.Guesses("SilhouetteGame");
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(12, 3)]
    [InlineData(22, 2)]
    [InlineData(31, 1)]
    public void WhoNeedsLongFindsFewerShadowsNextTime(float seconds, int pairs)
    {
        using var play = new Play("SilhouetteGame");
        play.Run(seconds);
        foreach (var food in Find.All<MoveSystem>().ToList())
        {
            food.GoTo(Find.All<DropPlace>().Single(shadow => shadow.Takes(food.Object)));
        }
        play.Run(4);
        Assert.Equal(pairs, Find.All<MoveSystem>().Count(food => !food.IsAtHome));
    }
}
