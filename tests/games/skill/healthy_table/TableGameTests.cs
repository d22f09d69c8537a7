using Velundra.Games.Skill.HealthyTable;

namespace Velundra.Tests.Games.Skill.HealthyTable;

public class TableGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("tableGame");
        Children.OnlyTaps("tableGame");
        Children.NeverStops("tableGame");
    }

    [Fact]
    public void OnlyTheGoodFoodIsEaten()
    {
        using var play = new Play("tableGame");
        play.Run(2);
        var foods = Find.All<MoveSysteTable>().ToList();
        var sweet = foods.First(food => food.Object.Tag != "man");
        var home = sweet.Position;
        var mouth = Find.First<TableRandomizer>()!.ZumyPos.Position;

        play.Drag(home, mouth);
        play.Run(1);
        Assert.Equal(home, sweet.Position);

        play.Drag(foods.Single(food => food.Object.Tag == "man").Position, mouth);
        play.Run(1.2f);
        Assert.DoesNotContain(Find.All<MoveSysteTable>(), food => food.Object.Tag == "man");
    }
}
