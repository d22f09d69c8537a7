/*
 * Plays a family's first two days through one Play and checks the order in which six things first
 * appear or are spoken. The constructor hooks Look to play.Seen; Look writes each new appearance
 * to met, which the test waits on and at the end compares as a whole. Arrive has to come first, as
 * it leads from the first scene to the Map, and DoTask then repeats until the tour appears. The
 * theory runs once with a child that taps the cards and once with one that only listens, and the
 * two expect different orders.
 */
using Velundra.App;
using Velundra.Kit;
using Velundra.Map;
using Velundra.Tests.Map;

namespace Velundra.Tests.App;

/// <summary>
/// The first two days of a family, from the very first start on, with a child that does what it is shown: it flies into the town, goes
/// where the light leads, wins, goes home, and comes back on the next morning.
/// </summary>
public sealed class FirstDaysTests : IDisposable
{
    /// <summary>What comes to each child once: things that appear, and words.</summary>
    private static readonly string[] Once = ["TourHouse", "TourTrain", "Tutorial", "TourReward", "hub/welcome", "hub/gift"];

    private readonly Play play = new();
    /// <summary>
    /// The fixed seed hands GoToTask the same numbers in each run, so a failing walk can be
    /// repeated.
    /// </summary>
    private readonly Random luck = new(1);
    /// <summary>
    /// Names in the order of appearance. A thing that goes and comes back is entered again, so one
    /// comparison proves both the order and the "once".
    /// </summary>
    private readonly List<string> met = [];
    /// <summary>
    /// What was present at the last look, so that a thing that stays for many frames enters met a
    /// single time.
    /// </summary>
    private readonly HashSet<string> seen = [];
    /// <summary>
    /// Zero on the first day. Seventeen hours added to the start at 16:00 make it nine on the next
    /// morning.
    /// </summary>
    private TimeSpan night;

    public FirstDaysTests()
    {
        // Night and Clock.UnscaledNow are read at each call, so the wall clock runs along with the
        // play and jumps as soon as night is set.
        Clock.WallClock = () => new DateTime(2026, 3, 7, 16, 0, 0) + night + TimeSpan.FromSeconds(Clock.UnscaledNow);
        play.Seen += Look;
    }

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_meets_the_tour_the_train_the_greeting_and_the_gift_in_this_order_and_each_once(bool taps)
    {
        Arrive();
        // Four tasks at most: if the tour is still missing after the fourth, the check fails
        // before a fifth begins.
        for (var tasks = 0; !IsShown("TourHouse"); tasks++)
        {
            Assert.True(tasks < 4, "The tour has not come");
            DoTask();
            // Either the tour comes or the guidance is ready for another task. The loop's
            // condition then finds out which of the two it was.
            play.RunUntil(() => IsShown("TourHouse") || TaskGuidanceManager.Instance is { Enabled: true, IsBlockedByReward: false } && Find.First<StepsOfLight>() is { Visible: true }, "the tour, or the way on", 40);
        }
        var began = Clock.Now;
        if (taps)
        {
            play.Run(0.5f);
            TapCard("TourHouse");
            play.Run(0.5f);
            TapCard("TourTrain");
            LearnToDrawTheTrain();
            play.RunUntil(() => IsShown("TourReward"), "the last picture", 15);
            play.Run(0.5f);
            TapCard("TourReward");
        }
        else
        {
            play.RunUntil(() => IsShown("TourReward"), "the last picture", 15);
            play.RunUntil(() => !IsShown("TourReward"), "its end", 7);
            // Untouched, the tour has to end by itself, 8 to 20 seconds of game time after its
            // first card was seen.
            Assert.InRange(Clock.Now - began, 8, 20);
        }
        play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true }, "the way to the next house", 12);
        if (!taps)
        {
            // Who has only listened finds the train later, and learns there how it is drawn.
            play.Tap(Find.Named("ToTrain")!);
            LearnToDrawTheTrain();
            play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true }, "the way to the next house", 20);
        }

        play.Run(1);
        play.Tap(Find.Named("Exit")!);
        play.RunUntil(() => met.Contains("hub/welcome"), "the greeting at home", 12);
        // Look goes on recording meanwhile, so a greeting spoken again after a break would stand
        // in met twice.
        play.Run(15);

        // Set before the restart, so that the app already starts into the new morning.
        night = TimeSpan.FromHours(17);
        play.Restart(Startup.FirstScene);
        play.RunUntil(() => Scenes.Active.Name == "Category", "home", 8);
        for (var stars = 0; stars < 5; stars++)
        {
            play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", 20);
            play.Tap(HandTutorial.Here!.NextMove!.Value.Thing);
            play.RunUntil(() => Catalogue.Has(Scenes.Active.Name), "a game", 5);
            play.Run(0.5f);
            Win();
            // A won game either offers a button that leads home or goes to a hub by itself, so the
            // button is tapped only if the scene is not a hub yet.
            play.RunUntil(() => (Find.Named("GoHome") ?? Find.Named("NextHome")) is not null || ReturnProtocol.IsHub(Scenes.Active.Name), "the way home", 40);
            if (!ReturnProtocol.IsHub(Scenes.Active.Name))
            {
                play.Run(1);
                play.Tap((Find.Named("GoHome") ?? Find.Named("NextHome"))!);
            }
            play.RunUntil(() => ReturnProtocol.IsHub(Scenes.Active.Name), "home", 5);
        }
        play.RunUntil(() => Find.First<Velundra.Hub.HubManager>() is { IsUnderWay: false }, "the fifth star", 12);
        play.Tap(Find.Named("DayGift")!);
        play.RunUntil(() => met.Contains("hub/gift"), "the gift", 5);
        play.Open("Map");
        // Time for the tour to come a second time, which the comparison below would catch.
        play.Run(20);
        // The listening child opens the train only after the tour, so for it Tutorial comes behind
        // TourReward and not before it.
        Assert.Equal(taps ? Once : ["TourHouse", "TourTrain", "TourReward", "Tutorial", "hub/welcome", "hub/gift"], met);
    }

    /// <summary>
    /// False for a thing that does not exist as well as for one that is switched off.
    /// </summary>
    private static bool IsShown(string thing) => Find.Named(thing) is { IsActive: true };

    /// <summary>Grown-ups in a hurry, and then the balloon.</summary>
    private void Arrive()
    {
        play.Open(Startup.FirstScene);
        play.RunUntil(() => Scenes.Active.Name == "Zodiridador Ovivez", "the question who is there", 5);
        play.Run(1.2f);
        play.Tap(Find.Named("Parents")!);
        play.Run(0.5f);
        Typing.Feed("1365");
        play.RunUntil(() => Scenes.Active.Name == "New Scene", "the first visit", 4);
        play.Run(1);
        foreach (var button in (string[])["helloNext", "yoursNext", "minuteNext", "child_nameLater", "child_ageLater", "child_wishLater", "day_timeLater", "soundLater", "soundNext"])
        {
            play.Tap(Find.Named(button)!);
            play.Run(0.4f);
        }
        play.RunUntil(() => Find.Named("Balloon") is not null, "the balloon", 8);
        play.Run(0.5f);
        play.Tap(Find.Named("Balloon")!);
        play.RunUntil(() => Scenes.Active.Name == "CutScene", "the journey", 5);
        // This counts rounds, not taps: a round without a next move only lets 1.2 seconds pass.
        // 200 rounds allow the journey four minutes.
        for (var taps = 0; Scenes.Active.Name != "Map"; taps++)
        {
            Assert.True(taps < 200, "The journey has no end");
            if (HandTutorial.Here is { NextMove: { } move })
            {
                play.Tap(move.Thing);
            }
            play.Run(1.2f);
        }
    }

    /// <summary>Where the light leads: a game, its gift, and back into the town.</summary>
    private void DoTask()
    {
        play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true } && Find.First<Map_PlayerController>() is { IsMovementEnabled: true }, "the way", 40);
        // Set again in each task, before the walk, since the child has left the Map in between.
        Find.First<DynamicChallengeSpawner>()!.spawnChance = -1;
        TownChild.GoToTask(play, luck);
        play.Run(1.5f);
        play.Tap(Find.Named("Game2")!);
        play.RunUntil(() => Catalogue.Has(Scenes.Active.Name), "a game", 5);
        play.Run(0.5f);
        Win();
        play.RunUntil(() => Find.First<RewardPanelManager>() is { IsWaitingForPlayerInput: true }, "the gift of the house", 40);
        play.Tap(Camera.Main.Position);
        play.RunUntil(() => Find.First<RewardPanelManager>() is null && Find.Named<Element>("Back")!.AnchoredPosition.Y < 0, "the end of the gift", 15);
        play.Run(0.5f);
        play.Tap(Find.Named("Back")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 5);
    }

    /// <summary>
    /// Expects a game to be the active scene, so callers wait for Catalogue.Has first. An endless
    /// game is not won by play.Win: its reward is granted through targetFrameRate, which is a
    /// component here, and then the HoldButton is pressed.
    /// </summary>
    private void Win()
    {
        if (Catalogue.Of(Scenes.Active.Name) is { isEndless: true })
        {
            play.Touch();
            Find.First<targetFrameRate>()!.GrantWinReward();
            play.Press(Find.First<HoldButton>()!.Position);
        }
        else
        {
            play.Win();
        }
    }

    /// <summary>In the middle, where nothing but the card is.</summary>
    private void TapCard(string card) => play.Tap(Find.Named(card)!);

    /// <summary>
    /// Begins where the lesson is about to show and ends on the Map. The drag goes 8 units to the
    /// left, of which the train must follow more than 2, and the lesson must be gone afterwards.
    /// </summary>
    private void LearnToDrawTheTrain()
    {
        play.RunUntil(() => IsShown("Tutorial"), "the lesson", 10);
        play.Run(1.5f);
        var train = Find.Named("Train")!.Position;
        play.Drag(new Vector2(5, 1), new Vector2(-3, 1));
        play.Run(0.5f);
        Assert.True(Find.Named("Train")!.Position.X < train.X - 2);
        Assert.False(IsShown("Tutorial"));
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 5);
    }

    /// <summary>
    /// Runs whenever play raises Seen. Names with a slash are compared with the sound being spoken,
    /// the others are looked up as things on the screen. Removing what has gone is what lets a
    /// second appearance count.
    /// </summary>
    private void Look()
    {
        foreach (var thing in Once)
        {
            if (!(thing.Contains('/') ? Sounds.Said?.Name == thing : IsShown(thing)))
            {
                seen.Remove(thing);
            }
            else if (seen.Add(thing))
            {
                met.Add(thing);
            }
        }
        // Nobody speaks into the tour.
        if (IsShown("TourPanel"))
        {
            // Null stands for silence, which is allowed as well.
            Assert.Contains(Sounds.Said?.Name, (string?[])[null, "town/tour-gift", "town/train", "town/tour-hearts"]);
        }
    }
}
