/*
 * Follows a visit from the town into a house's games and out again: by a win, a loss, the way out,
 * a link, the end of the day or a scene that cannot be read. Enter begins the visit for one of
 * three kinds of guest and needs the town to be open. The test then plays or leaves, and ComeTo
 * waits for the scene where this must end. Results reported by TownFlow are gathered in told. Many
 * tests close with TheNextGameIsNoBusinessOfTheTown, which proves that the visit is really over
 * and that a later win changes nothing in the town.
 */
using Velundra.App;
using Velundra.Kit;
using Velundra.Map;
using Velundra.Spare;

namespace Velundra.Tests.Map;

/// <summary>Each way from a house of the town back out of it.</summary>
public sealed class TownFlowTests : IDisposable
{
    /// <summary>
    /// The order of these fields matters: they are set from top to bottom, so the games exist
    /// before the town opens, and the town is open before its TaskManager is asked for the task.
    /// </summary>
    private readonly TestContent content = MadeUpGames.Open();
    private readonly Play play = new("Map");
    /// <summary>
    /// Kept from the start, because a win moves ActiveTask on to the next one and the tests still
    /// have to ask about this one.
    /// </summary>
    private readonly TaskDefinition task = TaskManager.Instance!.ActiveTask!;
    private readonly List<MiniGameResultData> told = [];

    public TownFlowTests() => Flow.MiniGameReturnedToMap += told.Add;

    /// <summary>Who comes into a house, and why.</summary>
    public enum Guest
    {
        /// <summary>
        /// Comes with the active task, so a win completes that task and earns the room's gift.
        /// </summary>
        Sent,
        /// <summary>
        /// Comes to a place without a task; a result is told with an empty task id.
        /// </summary>
        Curious,
        /// <summary>
        /// Comes for a side task. A loss is not told through the event, and a win leads back
        /// without a room.
        /// </summary>
        Helping,
    }

    private static TownFlow Flow => TownFlow.Instance!;

    private bool IsTaskDone => TaskManager.Instance!.IsTaskCompleted(task.TaskId);

    /// <summary>
    /// The reverse of the order in which they were made, so the game stops before its content goes.
    /// </summary>
    public void Dispose()
    {
        play.Dispose();
        content.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Won_for_a_task_leads_to_the_rooms_gift_and_then_to_the_town(bool reportsIt)
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        // Two ways to report a win: the reporter does everything in one call, while the other way
        // marks the win first and then asks for what comes next. Both must lead to the same end.
        if (reportsIt)
        {
            new SceneObject("Reporter").Add<MiniGameCompletionReporter>().CompleteSuccess();
        }
        else
        {
            ReturnProtocol.MarkWon();
            GameEnd.ShowWhatIsNext();
        }
        // Asked before any time has run, so the task counts as done at the win itself and not only
        // on arrival in the room.
        Assert.True(IsTaskDone);
        ComeTo("RoomPolice");
        Assert.False(Flow.WasDirectRewardVisit);
        Assert.False(Flow.shouldReturnToMapOnManualExit);
        Flow.ReturnToMap();
        ComeTo("Map");
        // Compares the whole list, so a result told twice would fail as well as one never told.
        Assert.Equal([new MiniGameResultData(task.TaskId, true)], told);
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Theory]
    [InlineData(Guest.Sent)]
    [InlineData(Guest.Curious)]
    [InlineData(Guest.Helping)]
    public void Left_by_the_way_out_nothing_has_happened(Guest guest)
    {
        Enter(guest);
        play.Open("skill1");
        play.Press(Find.First<HoldButton>()!.Position);
        ComeTo("Map");
        Assert.False(IsTaskDone);
        Assert.False(SideTaskManager.Instance!.IsInSideTaskFlow);
        Assert.Empty(told);
        Assert.Null(Flow.LastResult);
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Fact]
    public void Won_when_the_way_out_is_taken_already_it_counts_all_the_same()
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        // The way back has begun but the game is still open when the win comes. The win counts,
        // yet the child lands in the town, and the gift goes on waiting in the room.
        Flow.ReturnToMapAfterManualMiniGameExit();
        ReturnProtocol.MarkWon();
        Assert.True(IsTaskDone);
        ComeTo("Map");
        Assert.Equal([new MiniGameResultData(task.TaskId, true)], told);
        Assert.True(Flow.HasGift(task.TargetLocationId));
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Theory]
    [InlineData(Guest.Sent)]
    [InlineData(Guest.Curious)]
    [InlineData(Guest.Helping)]
    public void Lost_leads_back_and_is_told(Guest guest)
    {
        Enter(guest);
        play.Open("skill1");
        new SceneObject("Reporter").Add<MiniGameCompletionReporter>().CompleteFail();
        ComeTo("Map");
        Assert.False(IsTaskDone);
        Assert.False(SideTaskManager.Instance!.IsInSideTaskFlow);
        // One lost game gives three expectations: nothing for the helper, the task's id for the
        // one who was sent, and an empty id for the curious one.
        Assert.Equal(guest == Guest.Helping ? [] : [new MiniGameResultData(guest == Guest.Sent ? task.TaskId : "", false)], told);
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Fact]
    public void Won_for_somebody_who_had_asked_for_help_leads_straight_back()
    {
        Enter(Guest.Helping);
        play.Open("skill1");
        ReturnProtocol.MarkWon();
        // The same win is marked a second time, and the happiness is read only after both calls.
        ReturnProtocol.MarkWon();
        Assert.Equal(100, Store.Number("PlayerHappiness"));
        GameEnd.ShowWhatIsNext();
        ComeTo("Map");
        Assert.False(IsTaskDone);
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Fact]
    public void Of_several_games_of_one_visit_only_the_first_win_earns()
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        play.Open("skill2");
        Assert.True(Flow.IsInMapMiniGameFlow);
        ReturnProtocol.MarkWon();
        play.Open("skill3");
        ReturnProtocol.MarkWon();
        // Two wins, but one step forward: a second win that counted would have moved on to the
        // task after this one.
        Assert.Same(task.NextTask, TaskManager.Instance!.ActiveTask);
        // The last one goes round the usual ways.
        Scenes.Load("_CategoryORS");
        ComeTo("RoomPolice");
    }

    [Fact]
    public void When_the_days_play_is_over_the_way_leads_home()
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        ReturnProtocol.MarkWon();
        // Set after the win, so the task still counts; but the way leads home and no longer to the
        // room with the gift.
        Store.Set("timeOver", 1);
        ReturnProtocol.LoadSavedScene();
        ComeTo("_CategoryORS");
        Assert.True(IsTaskDone);
        Assert.False(Flow.IsInMapMiniGameFlow);
    }

    /// <summary>The child builds or paints on as long as it likes; its gift waits elsewhere.</summary>
    [Fact]
    public void Where_play_goes_on_behind_the_star_whoever_waits_is_shown_the_way_to_the_gift()
    {
        Enter(Guest.Sent);
        play.Open(MadeUpGames.Endless);
        play.Touch();
        new SceneObject("End").Add<targetFrameRate>().GrantWinReward();
        Assert.True(IsTaskDone);
        var (hand, exit) = (HandTutorial.Here!, Find.First<HoldButton>()!.Object);
        hand.ResetValues();
        // Gives the hand an ordinary move of the game to show. It has to appear with that first,
        // so that the later change to the way out is seen to replace it.
        hand.Point(new SceneObject("NextThing"), new SceneObject("ItsPlace"));
        play.RunUntil(() => hand.IsShowing, "the hand", 8);
        play.RunUntil(() => Sounds.Said?.Name == "town/awaited", "its word", 20);
        // The move has a start and no goal now: the hand points at the exit button alone.
        Assert.Equal((exit, null), hand.NextMove);
        play.Press(exit.Position);
        ComeTo("RoomPolice");
    }

    /// <summary>Where not even the town opens, the way leads home.</summary>
    [Theory]
    [InlineData("Map", "Map")]
    [InlineData("Spoilt", "_CategoryORS")]
    public void A_room_that_cannot_be_opened_keeps_nobody_in_the_finished_game(string town, string end)
    {
        // A file that breaks off within its first tag cannot be read as XML. The content is opened
        // anew afterwards, so that the scene is known and fails only when it is loaded.
        File.WriteAllText(Path.Combine(Content.Root, "games", "Spoilt.xml"), "<Scene");
        Content.Open(Content.Root);
        KindWord.Listen();
        Enter(Guest.Sent);
        play.Open("skill1");
        Flow.mapSceneName = town;
        // Every room leads to the unreadable scene, and in the second case the town does as well,
        // which leaves only home.
        Flow.locationRewards.ForEach(room => room.rewardSceneName = "Spoilt");
        ReturnProtocol.MarkWon();
        GameEnd.ShowWhatIsNext();
        ComeTo(end);
        Assert.NotEmpty(play.TakeErrors());
        // The town needs its right name again before it is opened for the checks that follow.
        Flow.mapSceneName = "Map";
        play.Open("Map");
        // All doors are open again, and the light leads to the next task, not to the damaged room.
        Assert.False(Flow.HasGift(task.TargetLocationId));
        Enter(Guest.Curious);
    }

    [Fact]
    public void Who_is_led_to_the_grown_ups_side_out_of_a_game_has_ended_the_visit()
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        play.Open("Parents");
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_wants_none_of_the_games_is_in_the_town_again(bool goesHome)
    {
        Enter(Guest.Sent);
        if (goesHome)
        {
            play.Open("Category");
        }
        else
        {
            Find.First<CategorizedGameSuggestionManager>()!.CloseSuggestionPanel();
        }
        TheNextGameIsNoBusinessOfTheTown();
    }

    [Fact]
    public void A_room_is_visited_without_a_gift_and_left_for_the_town()
    {
        Enter(Guest.Curious);
        // Goes from the open choice of games to the room itself, without playing.
        Flow.VisitRoom();
        // A second tap changes nothing.
        Flow.EnterMiniGameFromMap(task);
        ComeTo("Map_Home");
        Assert.True(Flow.WasDirectRewardVisit);
        Flow.ReturnToMap();
        ComeTo("Map");
        Assert.Empty(told);
        Assert.False(IsTaskDone);
        Assert.False(Flow.WasDirectRewardVisit);
    }

    [Theory]
    [InlineData("Cinema", "FilmRows")]
    [InlineData("Library", "BookRows")]
    public void The_cinema_leads_to_the_films_at_home_and_the_library_to_the_books(string house, string rows)
    {
        Flow.EnterRewardLocationFromMap(house);
        ComeTo("Category");
        play.Run(1);
        // Keeps those of the three rows that exist, so the comparison fails both when the right
        // one is missing and when another is there, too.
        Assert.Equal([rows], ((string[])["GamesRows", "FilmRows", "BookRows"]).Where(name => Find.Named(name) is not null));
    }

    [Fact]
    public void Who_goes_home_before_the_library_opens_stays_there()
    {
        Flow.EnterRewardLocationFromMap("Library");
        // Long enough to have set out for the library, and too short to have arrived.
        play.Run(0.4f);
        Find.First<BuildingNavigationPanel>()!.backmap();
        ComeTo("Category");
        var home = Scenes.Active;
        play.Run(3);
        // The library leads to Category as well, so the name alone would not show a late arrival.
        // The scene must be the very same object as before.
        Assert.Same(home, Scenes.Active);
    }

    [Fact]
    public void Where_a_grown_up_leads_by_a_link_the_town_calls_nobody_back()
    {
        Enter(Guest.Sent);
        play.Open("skill1");
        new SceneObject("Links").Add<DeepLinkManager>().HandleDeepLink("velundra://open?scene=_CategoryORS");
        play.Run(1);
        // Each character names the key to tap, in the order of the text, before the link is
        // followed.
        foreach (var digit in "1365")
        {
            play.Tap(Find.Named($"Key{digit}")!);
        }
        ComeTo("_CategoryORS");
        // Leaves time for a call back to the town that might still be under way, before the scene
        // is checked once more.
        play.Run(2);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
        TheNextGameIsNoBusinessOfTheTown();
    }

    /// <summary>
    /// Starts a visit in the way of each guest. All three must end with the choice of games open,
    /// which the last line checks, so a test can open a game right after it.
    /// </summary>
    private static void Enter(Guest guest)
    {
        switch (guest)
        {
            case Guest.Sent:
                Flow.EnterMiniGameFromMap(TaskManager.Instance!.ActiveTask);
                break;
            case Guest.Curious:
                Flow.EnterMiniGameSuggestionByLocation("Home");
                break;
            default:
                SideTaskManager.Instance!.StartSideTask(new SideTaskDefinition { taskId = "SideTask_Here" });
                break;
        }
        Assert.True(CategorizedGameSuggestionManager.IsOpen);
    }

    /// <summary>
    /// Fails after 3 seconds, naming the scene that did not come.
    /// </summary>
    private void ComeTo(string scene) => play.RunUntil(() => Scenes.Active.Name == scene, $"the way to {scene}", 3);

    /// <summary>
    /// Plays and wins a game of its own, so it belongs at the end of a test. If the visit were
    /// still open, this win would move the task on, add happiness or lead back to the town; none of
    /// these may happen.
    /// </summary>
    private void TheNextGameIsNoBusinessOfTheTown()
    {
        var (before, earned) = (TaskManager.Instance!.ActiveTask, Store.Number("PlayerHappiness"));
        play.Open("skill2");
        ReturnProtocol.MarkWon();
        Assert.False(Flow.LeadBack());
        Assert.Equal((before, earned), (TaskManager.Instance!.ActiveTask, Store.Number("PlayerHappiness")));
    }
}
