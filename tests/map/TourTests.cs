/*
 * Checks when the town shows its tour of three pictures and what keeps the tour waiting: a gift,
 * hearts, somebody nearby who needs help, a house chosen at once or the view from above. The
 * constructor stores two marks before a test opens the town. Many tests then open the town twice,
 * since the first visit provides the objects through which the second is prepared, such as
 * MapPlayerReturnState. After that they let time run and ask Shown which picture is there.
 */
using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>The three pictures that show a new child around come between two tasks, and to hands of every kind.</summary>
public sealed class TourTests : IDisposable
{
    private readonly Play play = new();

    /// <summary>
    /// Runs before each case, when Play exists but no scene has been opened by the test, so the
    /// town finds both marks at its first visit. A test that wants one of them gone deletes it
    /// before opening the town.
    /// </summary>
    public TourTests()
    {
        Store.Set("MapSceneLoaded", 1);
        Store.Set("Tutorialisman", 1);
    }

    /// <summary>
    /// The name of the first picture that can be found, in the order of the tour, or null while
    /// none is there.
    /// </summary>
    private static string? Shown => Array.Find(["TourHouse", "TourTrain", "TourReward"], name => Find.Named(name) is not null);

    public void Dispose() => play.Dispose();

    [Fact]
    public void Three_quick_taps_turn_one_picture()
    {
        play.Open("Map");
        play.RunUntil(() => Shown is not null, "the tour", 20);
        play.Run(0.5f);
        // Three taps within about 0.3 seconds. If each of them counted, the tour would be past its
        // second picture, TourTrain.
        for (var tap = 0; tap < 3; tap++)
        {
            play.Tap(Camera.Main.Position);
            play.Run(0.1f);
        }
        play.Run(1.5f);
        Assert.Equal(("Map", "TourTrain"), (Scenes.Active.Name, Shown));
    }

    [Fact]
    public void A_hand_that_rests_on_the_glass_or_wants_to_lead_Zumi_already_keeps_nobody_from_it()
    {
        play.Open("Map");
        play.Run(3);
        // The finger is down before the tour appears, so the tour cannot rely on an untouched
        // screen.
        play.Press(Camera.Main.Position + new Vector2(-6, -4));
        play.RunUntil(() => Shown is not null, "the tour", 20);
        // He stays where he is until it is over, and goes on then.
        play.Run(1);
        // Noted a second after the picture came, and compared exactly at the end of the tour:
        // until then Zumi may not take a single step.
        var place = TownChild.Zumi.Position;
        play.RunUntil(() => Shown is null, "its end", 30);
        Assert.Equal(place, TownChild.Zumi.Position);
        play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true }, "the way", 5);
        play.Tap(TownChild.Zumi.Position + new Vector2(2, -1.9f));
        play.Run(1);
        Assert.NotEqual(place, TownChild.Zumi.Position);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_first_house_nobody_is_welcomed_anew_and_a_hand_shows_the_way_home(bool looksFromAbove)
    {
        // Takes back one of the constructor's marks, as this test is about a child who has not had
        // the usual first visit.
        Store.Delete("MapSceneLoaded");
        Store.Set("GameCompletedCutScene", 1);
        play.Open("Map");
        play.Run(9);
        // Notes Zumi's own place as the one to return to, with no house named, so that the next
        // opening counts as a return and not as an arrival.
        MapPlayerReturnState.Instance!.CaptureReturn(TownChild.Zumi.Position, "");
        play.Open("Map");
        play.Run(1);
        Assert.Null(Find.Named("ArrivalCloud"));
        if (looksFromAbove)
        {
            play.Run(11);
            play.Tap(Find.Named("FromAbove")!);
            play.Run(10);
            // There another button lies in the place of the one that leads home.
            Assert.Null(Find.Named("HomeHand"));
            play.Tap(Find.Named("BackToZumi")!);
        }
        play.RunUntil(() =>
        {
            // Checked at each step of the waiting, so a welcome fails the test even if it is over
            // long before the word about the way home.
            Assert.DoesNotContain("welcome", Sounds.Said?.Name ?? "", StringComparison.Ordinal);
            return Sounds.Said?.Name == "town/to-home";
        }, "the word about the way home", 25);
        play.Run(0.1f);
        Assert.NotNull(Find.Named("HomeHand"));
        Assert.Null(Shown);
        play.RunUntil(() => Find.Named("HomeHand") is null, "the end of it", 8);
    }

    [Fact]
    public void Who_sets_out_for_a_house_at_once_finds_its_games_there_and_no_tour()
    {
        play.Open("Map");
        play.Run(0.1f);
        // Only an open town can tell where the door is, hence the short first visit. Value throws
        // if the house has no door.
        var door = Find.Named("Home")!.Need<StructureTargetClickHandler>().Door!.Value;
        // Zumi stands one unit beside and one below the door at the next visit, so the walk is
        // short and the games open before the tour can.
        MapPlayerReturnState.Instance!.CaptureReturn(door + new Vector2(1, -1), "");
        play.Open("Map");
        play.Run(0.5f);
        play.Tap(door);
        play.RunUntil(() => CategorizedGameSuggestionManager.IsOpen, "its games", 10);
        play.Run(4);
        Assert.Null(Shown);
        Assert.False(Find.First<StepsOfLight>() is { Visible: true });
        // The way to the next house was held back by the open choice of games, and must appear
        // within 3 seconds of its closing.
        Find.First<CategorizedGameSuggestionManager>()!.CloseSuggestionPanel();
        play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true }, "the way to the next house", 3);
    }

    [Fact]
    public void While_a_hand_shows_the_train_nobody_is_shown_another_way()
    {
        Store.Set("Onesetactive", "1");
        Store.Set("LoadTutorialSofa", "1");
        play.Open("Map");
        var said = new HashSet<string>();
        play.RunUntil(() =>
        {
            Assert.False(Find.First<StepsOfLight>() is { Visible: true });
            Assert.False(Find.Named("WalkHint")!.Child("Hand") is { ActiveSelf: true });
            said.Add(Sounds.Said?.Name ?? "");
            // The word and the hint need not end together. The set remembers that the word was
            // said, so the wait ends only when both are over.
            return said.Contains("town/train") && Find.Named("TrainHint") is null;
        }, "the end of the hint", 15);
        Assert.DoesNotContain(said, line => line.StartsWith("town/go", StringComparison.Ordinal) || line.StartsWith("town/follow", StringComparison.Ordinal));
        // One second only: the light has to follow the hint without a pause.
        play.RunUntil(() => Find.First<StepsOfLight>() is { Visible: true }, "the way to the next house", 1);
    }

    [Fact]
    public void It_does_not_cover_the_view_from_above()
    {
        play.Open("Map");
        play.Run(0.1f);
        play.Open("Map");
        play.Run(0.2f);
        play.Tap(Find.Named("FromAbove")!);
        play.Run(8);
        // Shows that the view from above is still open after these seconds; without this, the
        // missing tour would prove nothing.
        Assert.NotNull(Find.Named("HouseButtons"));
        Assert.Null(Shown);
    }

    /// <summary>While the tour waits as well, the hand that shows how to lead Zumi comes a moment before the way to the gift.</summary>
    [Fact]
    public void The_hand_leads_to_a_gift_that_waits()
    {
        Store.Set("RewardGiftEarned_RoomPolice", 1);
        play.Open("Map");
        play.RunUntil(() => Find.Named("WalkHint")!.Child("Hand") is { ActiveSelf: true }, "the hand", 20);
        play.Run(0.5f);
        // The hand and the light are worked out in different places, so this holds them to the
        // same spot, within 0.01.
        Assert.InRange(Vector2.Distance(Find.First<LinePathGuideHandler>()!.NextSteps!.Value, Find.Named("WalkHint")!.Position), 0, 0.01f);
    }

    /// <summary>The next house is spoken of as always, and the tour comes another time.</summary>
    [Theory]
    [InlineData("RewardGiftEarned_RoomPolice", 1)]
    [InlineData("PlayerHappiness", 200f)]
    public void It_waits_as_long_as_something_waits_for_the_child(string what, object value)
    {
        // The value comes as an object, and its type decides how it is stored: 200f as a float, 1
        // as an int. Any other type would fail at the cast below.
        if (value is float number)
        {
            Store.Set(what, number);
        }
        else
        {
            Store.Set(what, (int)value);
        }
        play.Open("Map");
        play.RunUntil(() =>
        {
            Assert.Null(Shown);
            if (Find.Named("Box") is not null)
            {
                // Opens the gift box whenever it is in the way, since the light would wait for it.
                play.Tap(Camera.Main.Position);
            }
            return Find.First<StepsOfLight>() is { Visible: true };
        }, "the way to the next house", 30);
        play.Run(5);
        Assert.Null(Shown);

        // With nothing else changed, the tour must come now. So it was this one entry that held it
        // back, and the tour was only put off, not lost.
        Store.Delete(what);
        play.Open("Map");
        play.RunUntil(() => Shown == "TourHouse", "the tour at the next visit", 20);
    }

    /// <summary>Who needs help waits from visit to visit, and some children never come by there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_waits_for_somebody_who_needs_help_only_where_Zumi_hears_them(bool isNear)
    {
        Store.Set("PendingSideTaskExists", 1);
        Store.Set("PendingSideTaskID", "SideTask_ByTheRiver");
        Store.Set("PendingSideTaskZone", "ByTheRiver");
        play.Open("Map");
        play.Run(0.1f);
        // Puts Zumi either right where help is needed or back where he stood; this is the only
        // difference between the two cases.
        MapPlayerReturnState.Instance!.CaptureReturn(isNear ? Find.Named("ByTheRiver")!.Position : TownChild.Zumi.Position, "");
        play.Open("Map");
        // Waits for whichever comes first, so that both cases share the same wait and the wrong
        // outcome fails below instead of running out of time.
        play.RunUntil(() => Shown is not null || Find.First<StepsOfLight>() is { Visible: true }, "the tour or the way", 20);
        // The one who needs help must be in the town in both cases, so that distance alone
        // explains the result.
        Assert.NotNull(Find.First<SideTaskInteractable>());
        Assert.Equal(isNear, Shown is null);
    }

    [Fact]
    public void The_hearts_of_whoever_was_helped_arrive_before_it()
    {
        play.Open("Map");
        play.Run(0.1f);
        var task = new SideTaskDefinition { taskId = "SideTask_ByTheRiver", heartHappiness_Reward = 50 };
        SideTaskManager.Instance!.StartSideTask(task);
        SideTaskManager.Instance.CompleteSideTask(task);
        play.Open("Map");
        play.RunUntil(() => Shown is not null, "the tour", 20);
        // Read at the moment the picture appears: the hearts on show must have finished counting
        // up to 100 by then.
        Assert.Equal(100, PlayerDataManager.Instance!.ShownHappiness, 0.1f);
    }
}
