using Velundra.Kit;
using Velundra.Tests.Games.Skill.Keys;

namespace Velundra.Tests.Kit.Frame;

/// <summary>A child plays a whole game, wants it again, and then has had enough.</summary>
public sealed class GameRoadTests : IDisposable
{
    private readonly TestScenes scenes = new("_CategoryORS");
    private readonly Play play = new("KeysGame");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void Won_played_again_and_left()
    {
        play.WinKeysGame();
        play.RunUntil(() => Store.Int(ReturnProtocol.Coins) == 1, "The star", atMost: 8);
        // Impatient fingers everywhere, also where the way out was.
        for (var i = 0; i < 20; i++)
        {
            play.Tap(new Vector2((i * 3.7f % 16) - 8, (i * 2.3f % 9) - 4.5f), hold: 0.3f);
        }
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null, "The question what comes next", atMost: 12);
        play.Run(1.5f);
        play.Tap(Find.Named("GameAgain")!);
        play.RunUntil(() => Find.First<GameSuggestionList>() is null, "The same game again");

        Assert.Equal("KeysGame", Scenes.Active.Name);
        Assert.Equal(1, Store.Int(ReturnProtocol.LastPlayedResult));
        Store.Delete(ReturnProtocol.LastPlayedResult);
        play.Run(2);
        play.Press(Find.First<HoldButton>()!.Position);
        play.Run(1.2f);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
        Assert.False(Store.Has(ReturnProtocol.LastPlayedResult));
        Assert.Equal(1, Store.Int(ReturnProtocol.Coins));
    }
}
