using Velundra.Kit;

namespace Velundra.Tests.Kit.Exit;

public sealed class HoldButtonTests : IDisposable
{
    private const string Game = "<Use template=\"HoldToExit\" /><Use template=\"HintHand\" hint=\"click\" /><Use template=\"StepCovers\" /><Object name=\"Time\"><TimeSpentManager /></Object>";
    private readonly TestScenes scenes = new($"SomeGame={Game}", "_CategoryORS", "Home", "Map");
    private readonly Play play = new();

    public HoldButtonTests()
    {
        Store.Set(ReturnProtocol.SavedScene, "Home");
        play.Open("SomeGame");
    }

    private static HoldButton Button => Find.First<HoldButton>()!;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.2f)]
    public void A_second_leads_back_to_where_the_child_came_from_and_earns_nothing_also_while_the_game_runs_slowly(float speed)
    {
        play.Run(2);
        Assert.InRange(TimeSpentManager.Instance!.timeSpent, 1.9f, 2.1f);
        Clock.Scale = speed;
        play.Press(Button.Position);
        play.Run(0.9f);
        Assert.InRange(Button.fillamounts!.FillAmount, 0.85f, 1);
        Assert.Equal("SomeGame", Scenes.Active.Name);
        play.Run(0.2f);
        Assert.Equal("Home", Scenes.Active.Name);
        Assert.False(Store.Has(ReturnProtocol.LastPlayedResult));
        Assert.False(Store.Has(ReturnProtocol.Coins));
    }

    [Fact]
    public void Between_two_steps_the_curtain_closes_behind_it()
    {
        Find.Named("Covers")!.Child("CoverIn")!.ActiveSelf = true;
        play.Run(0.8f);
        play.Press(Button.Position);
        play.Run(1.1f);
        Assert.Equal("Home", Scenes.Active.Name);
    }

    [Fact]
    public void Let_go_too_early_it_begins_anew()
    {
        var place = Button.Position;
        for (var i = 0; i < 3; i++)
        {
            var finger = play.Press(place);
            play.Run(0.6f);
            // Wherever the finger has strayed to meanwhile.
            play.Release(finger, Vector2.Zero);
            Assert.Equal(0, Button.fillamounts!.FillAmount);
            Assert.Equal(Vector2.One, Button.target!.LocalScale);
        }
        play.Run(2);
        Assert.Equal("SomeGame", Scenes.Active.Name);
    }

    [Fact]
    public void A_drag_that_only_begins_there_leads_nowhere()
    {
        var finger = play.Press(Button.Position);
        play.Run(0.4f);
        play.Move(finger, Button.Position + new Vector2(2, -1));
        play.Run(2);
        Assert.Equal((0, "SomeGame"), (Button.fillamounts!.FillAmount, Scenes.Active.Name));
        play.Release(finger, Button.Position);
        Assert.Null(Sounds.Said);
    }

    [Fact]
    public void Who_taps_again_is_told_and_shown_to_hold_it()
    {
        play.Tap(Button.Position);
        Assert.Null(Sounds.Said);
        play.Run(1);
        play.Tap(Button.Position);
        Assert.Equal("exit/hold", Sounds.Said?.Name);
        play.Run(1);
        Assert.InRange(Button.fillamounts!.FillAmount, 0.3f, 0.9f);
        play.Run(4);
        Assert.Equal((0, "SomeGame"), (Button.fillamounts.FillAmount, Scenes.Active.Name));
    }

    /// <summary>Whom the hand sends there has only seen it tap.</summary>
    [Fact]
    public void Whom_the_hand_sends_there_sees_at_the_first_tap_that_it_is_to_be_held()
    {
        HandTutorial.Here!.ShowOnly(Button.Object);
        play.Tap(Button.Position);
        play.Run(1);
        Assert.InRange(Button.fillamounts!.FillAmount, 0.3f, 0.9f);
    }

    [Fact]
    public void The_map_hears_of_it_and_takes_the_child_back()
    {
        var flow = new SceneObject("Flow").Add<Town>();
        play.Press(Button.Position);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 2);
        Assert.True(flow.IsTold);
    }

    [Theory]
    [InlineData("Home", "Home")]
    [InlineData("Map", "_CategoryORS")]
    [InlineData("SomeGame", "_CategoryORS")]
    public void Other_editions_go_back_to_where_the_child_came_from(string saved, string expected)
    {
        Settings.Set("app.edition", "another");
        Store.Set(ReturnProtocol.SavedScene, saved);
        play.Press(Button.Position);
        play.Run(1.2f);
        Assert.Equal(expected, Scenes.Active.Name);
        Assert.False(Store.Has(ReturnProtocol.LastPlayedResult));
    }

    private sealed class Town : SceneFlowManager
    {
        public bool IsTold { get; private set; }

        public override bool shouldReturnToMapOnManualExit => true;

        public override void NotifyMiniGameExit() => IsTold = true;
    }
}
