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
        Children.Listens("tableGame");
        Children.Listens("tableGame", number: 5);
        Children.Guesses("tableGame");
    }

    [Fact]
    public void OnlyTheGoodFoodIsEatenBiteByBiteAndMakesZumiStrong()
    {
        using var play = new Play("tableGame");
        play.Run(2);
        var foods = Find.All<MoveSysteTable>().ToList();
        var (good, sweet) = (foods.Single(food => food.Object.Tag == "man"), foods.First(food => food.Object.Tag != "man"));
        var home = sweet.Position;
        var mouth = Find.First<TableRandomizer>()!.ZumyPos.Position;

        play.Drag(home, mouth);
        play.Run(1);
        Assert.Equal(home, sweet.Position);
        play.Drag(good.Position, mouth);
        play.Run(0.5f);
        Assert.False(good.IsAtHome, "He still presses his lips together");
        play.Run(2);

        play.Drag(good.Position, mouth);
        play.Tap(good.Object);
        play.Tap(good.Object);
        Assert.True(good.Exists());
        play.Tap(good.Object);
        play.Run(0.5f);
        Assert.False(good.Exists());

        play.Tap(Find.Named("Hen")!);
        play.Run(1.2f);
        Assert.Same(Find.Named("Palm"), Find.Named("Hen")!.Parent);
    }
}
