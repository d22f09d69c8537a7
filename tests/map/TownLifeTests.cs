using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>Lives in the town for a while, with all games there are.</summary>
public sealed class TownLifeTests : IDisposable
{
    private readonly Play play = new();

    private static SceneObject Zumi => Find.Tagged("Player")!;

    private static StructureTargetClickHandler House => Find.Named(TaskManager.Instance!.ActiveTask!.TargetLocationId)!.Need<StructureTargetClickHandler>();

    public void Dispose() => play.Dispose();

    [Fact]
    public void Twelve_tasks_lead_through_the_whole_town_and_each_door_opens_at_the_first_tap()
    {
        play.Open("Map");
        var (houses, gifts) = (new List<string>(), 0);
        while (houses.Count < 12)
        {
            BeFree();
            houses.Add(House.LocationId);
            // The first of two attempts is given up.
            TapHouse();
            TakeGame();
            // Some games are left by a slide, others by holding a button: both lead here.
            WayBack.Take(ReturnProtocol.SavedScene);
            play.RunUntil(() => Scenes.Active.Name == "Map", "the way back to the town", 3);
            BeFree();
            Assert.Equal(houses[^1], House.LocationId);
            TapHouse();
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

    /// <summary>From somewhere in sight of it.</summary>
    private void TapHouse()
    {
        var house = House;
        Zumi.Position = house.returnExitPoint!.Position;
        play.Run(2);
        play.Tap(house.Position + new Vector2(0.2f, 0.9f));
        play.RunUntil(() => CategorizedGameSuggestionManager.IsOpen, $"the open door of {house.LocationId} for {Zumi.Position}", 9);
    }

    private void TakeGame()
    {
        play.Run(1.5f);
        play.Tap(Find.Named("Game2")!);
        play.RunUntil(() => Catalogue.Has(Scenes.Active.Name), "the game");
        play.Run(0.5f);
    }
}
