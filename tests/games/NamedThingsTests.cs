using Velundra.Kit;

namespace Velundra.Tests.Games;

public sealed class NamedThingsTests
{
    /// <summary>Whoever speaks when a thing is taken is heard to the end, for it may be the task; then comes its name, however briskly the child plays.</summary>
    /// <param name="game">Its scene.</param>
    /// <param name="taken">A component of what is taken.</param>
    /// <param name="names">How the names of its lines begin.</param>
    [Theory]
    [InlineData("MoneyGame", "MoneyDragDrop", "Audio/Colours/")]
    [InlineData("mapGame", "CityDragger", "map_puzzle/")]
    [InlineData("tableGame", "MoveSysteTable", "healthy_table/")]
    [InlineData("FeelingsGame", "DraggingEhs", "feelings/")]
    [InlineData("FeelingsLogicGame", "LogicDragAndDrop", "feelings_logic/")]
    [InlineData("SeasonPaintings", "DraggingAndDE", "season_paintings/")]
    [InlineData("SeasonsGame", "SeasonDragAndDrop", "season_train/")]
    [InlineData("FishingGame", "FishChecker", "Audio/Colours/")]
    [InlineData("memoryGame", "PuzzleCard", "memory/")]
    [InlineData("SearchAndFind", "SearchAndFindItem", "search_and_find/")]
    [InlineData("JuiceGame", "JuiceGameDragger", "products/")]
    [InlineData("IcecreamGame", "GoesAlong", "icecream/like")]
    [InlineData("CakeGame", "CakeType", "cake/like")]
    [InlineData("CakeGame", "CakeMaterialsDragger", "cake/")]
    public void WhoTakesAThingWhileSomebodySpeaksHearsBothToTheEnd(string game, string taken, string names)
    {
        using var play = new Play(game);
        Children.FollowHints(play, () => Next is { } thing && thing.Components.Any(part => part.GetType().Name == taken));
        var speech = Alphabet.Words.Select(word => word.Voice).MinBy(clip => clip!.Length)!;
        for (var touch = 0; touch < 4; touch++)
        {
            GameSounds.Narrator!.Play(speech);
            play.Touch();
            play.Run(0.4f);
        }
        GameSounds.Narrator!.Play(speech);
        var begun = Clock.Now;
        play.Tap(Next!);
        play.RunUntil(() => Sounds.Said is { } line && line != speech, "the name", speech.Length + 0.2f);
        Assert.StartsWith(names, Sounds.Said!.Name);
        Assert.InRange(Clock.Now - begun, speech.Length - 0.1, speech.Length + 0.2);
    }

    private static SceneObject? Next => HandTutorial.Here?.NextMove?.Thing;
}
