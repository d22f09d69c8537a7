using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>Lives in the town for a while, with all games there are.</summary>
public sealed class TownLifeTests : IDisposable
{
    private readonly Play play = new();

    private readonly Random luck = new(1);

    public void Dispose() => play.Dispose();

    [Fact]
    public void Twelve_tasks_lead_through_the_whole_town_into_games_and_back()
    {
        play.Open("Map");
        var (houses, gifts) = (new List<string>(), 0);
        while (houses.Count < 12)
        {
            BeFree();
            houses.Add(TownChild.House.LocationId);
            // The first of two attempts is given up.
            TownChild.GoToTask(play, luck);
            TakeGame();
            // Some games are left by a slide, others by holding a button: both lead here.
            WayBack.Take(ReturnProtocol.SavedScene);
            play.RunUntil(() => Scenes.Active.Name == "Map", "the way back to the town", 3);
            BeFree();
            Assert.Equal(houses[^1], TownChild.House.LocationId);
            TownChild.GoToTask(play, luck);
            TakeGame();
            ReturnProtocol.MarkWon();
            GameEnd.ShowWhatIsNext();
            play.RunUntil(() => !Catalogue.Has(Scenes.Active.Name), "the way out of the game", 3);
            if (Scenes.Active.Name != "Map")
            {
                play.RunUntil(() => Find.First<RewardPanelManager>() is { IsWaitingForPlayerInput: true }, $"the gift of {Scenes.Active.Name}", 5);
                play.Tap(Camera.Main.Position);
                play.RunUntil(() => Find.First<RewardPanelManager>() is null, "the end of the gift", 10);
                play.RunUntil(() => Find.Named<Element>("Back")!.AnchoredPosition.Y < 0, "the way back", 5);
                play.Run(0.5f);
                play.Tap(Find.Named("Back")!);
                play.RunUntil(() => Scenes.Active.Name == "Map", "the way back to the town", 3);
                gifts++;
            }
        }
        Assert.True(houses.Distinct().Count() >= 8, string.Join(", ", houses));
        Assert.Equal(houses.Select(TownFlow.Instance!.GetRewardSceneNameForLocationId).Distinct().Count(), gifts);
    }

    /// <summary>Until greetings, rewards and boxes are over.</summary>
    private void BeFree()
    {
        play.Run(1);
        Find.First<DynamicChallengeSpawner>()!.spawnChance = -1;
        play.RunUntil(() =>
        {
            if (Find.Named("Box") is not null)
            {
                play.Tap(Camera.Main.Position);
            }
            return TaskGuidanceManager.Instance is { IsBlockedByReward: false } && Camera.Main.Get<CameraController_Map>() is { IsDirected: false }
                && Find.First<Map_PlayerController>() is { IsMovementEnabled: true };
        }, "that the child may go on", 40);
    }

    private void TakeGame()
    {
        play.Run(1.5f);
        play.Tap(Find.Named("Game2")!);
        play.RunUntil(() => Catalogue.Has(Scenes.Active.Name), "the game");
        play.Run(0.5f);
    }
}
