using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>
/// A child does the town's tasks as they come, with all games there are: it goes where the light leads, takes one of the cards, wins, opens
/// the gift and goes on. Now and then somebody closes the app meanwhile, and hours later it is opened again.
/// <c>TASKS=160 ./test TownLife</c> lives two whole rounds.
/// </summary>
public sealed class TownLifeTests : IDisposable
{
    /// <summary>Some of them belong to the next round.</summary>
    private static readonly int Tasks = int.Parse(Environment.GetEnvironmentVariable("TASKS") ?? "10");

    private readonly Play play = new();
    private readonly Random luck = new(int.Parse(Environment.GetEnvironmentVariable("LUCK") ?? "1"));
    private TimeSpan away;
    private int earned = 1;
    private int opened;

    public TownLifeTests()
    {
        Clock.WallClock = () => new DateTime(2026, 3, 2, 9, 0, 0) + away + TimeSpan.FromSeconds(Clock.UnscaledNow);
        // The child has been shown around.
        Store.Set("Onesetactive", "1");
    }

    private static TaskManager Chain => TaskManager.Instance!;

    private static string Task => Chain.ActiveTask!.TaskId;

    /// <summary>That wait in their rooms.</summary>
    private static int Gifts => TownFlow.Instance!.locationRewards.Count(room => Chain.HasGift(room.rewardSceneName));

    private static int Owned => Store.Text("UnlockedRewards").Split(',', StringSplitOptions.RemoveEmptyEntries).Length + Store.Int(ReturnProtocol.Coins);

    public void Dispose() => play.Dispose();

    [Fact]
    public void Task_after_task_is_won_and_every_gift_opened()
    {
        var all = new List<string>();
        for (var task = TaskChain.Build(Catalogue.Games); task is not null; task = task.NextTask)
        {
            all.Add(task.TaskId);
        }
        var next = Math.Max(1, all.Count - Tasks / 2);
        // An earlier version has sent the child to the photographer, and has left a gift there that nobody could open.
        TaskProgressStorage.Save(new TaskProgressData("PhotoBooth.1", [all[next - 1]], [], 0));
        Store.Set("RewardGiftEarned_PhotoBooth", 1);
        play.Open("Map");
        for (var (done, steps) = (0, 0); done < Tasks || Scenes.Active.Name != "Map" || Gifts > 0; steps++)
        {
            Assert.True(steps < Tasks * 9, $"After {steps} steps only {done} tasks are done, and Zumi is before {Task} in {Scenes.Active.Name}");
            if (luck.Next(5) == 0)
            {
                away += TimeSpan.FromHours(luck.Next(12));
                play.Restart("Map");
            }
            Assert.Equal(all[next], Task);
            GoOn();
            if (Task != all[next])
            {
                next = (next + 1) % all.Count;
                done++;
            }
        }
        Assert.Equal(earned, opened);
    }

    private void GoOn()
    {
        if (Find.First<RewardPanelManager>() is not null)
        {
            OpenGift();
        }
        else if (Scenes.Active.Name != "Map")
        {
            Win();
        }
        else if (CategorizedGameSuggestionManager.IsOpen)
        {
            play.Run(1.5f);
            play.Tap(Find.Named($"Game{luck.Next(1, 4)}")!);
            play.RunUntil(() => Scenes.Active.Name != "Map", "the game");
            play.Run(0.5f);
        }
        else
        {
            BeFree();
            TownChild.GoToTask(play, luck);
        }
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

    /// <summary>Each game's real end is tried with the game.</summary>
    private void Win()
    {
        var (game, before, gifts) = (Scenes.Active.Name, Store.Int(ReturnProtocol.Coins), Gifts);
        if (Catalogue.Of(game) is { isEndless: true })
        {
            play.Touch();
            Find.First<targetFrameRate>()!.GrantWinReward();
            // Whoever waits now is shown the way out.
            play.RunUntil(() => HandTutorial.Here is { IsShowing: true, NextMove: not null }, "the hand", 30);
            play.Press(HandTutorial.Here!.NextMove!.Value.Thing.Position);
        }
        else
        {
            play.Win();
        }
        Assert.Equal(before + 1 + Chain.PendingReward!.StarsReward, Store.Int(ReturnProtocol.Coins));
        earned += Gifts - gifts;
        play.RunUntil(() => Scenes.Active.Name != game, $"the way out of {game}", 30);
        Assert.True(Scenes.Active.Name == "Map" || Find.First<RewardPanelManager>() is not null, $"{game} has led to {Scenes.Active.Name}");
    }

    private void OpenGift()
    {
        var (room, before) = (Scenes.Active.Name, Owned);
        play.RunUntil(() => Find.First<RewardPanelManager>() is { IsWaitingForPlayerInput: true }, $"the gift of {room}", 5);
        Store.Written += NothingIsLost;
        play.Tap(Camera.Main.Position);
        play.RunUntil(() => Find.First<RewardPanelManager>() is null, "the end of the gift", 10);
        Store.Written -= NothingIsLost;
        Assert.Equal(before + 1, Owned);
        opened++;
        play.RunUntil(() => Find.Named<Element>("Back")!.AnchoredPosition.Y < 0, "the way back", 5);
        play.Run(0.5f);
        play.Tap(Find.Named("Back")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the way back to the town", 3);

        // Killed between any two writes, the app leaves the child its gift, in the box or out of it.
        void NothingIsLost() => Assert.True(Chain.HasGift(room) || Owned > before);
    }
}
