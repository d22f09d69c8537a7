using Velundra.Kit;

namespace Velundra.Tests.Kit.Exit;

public sealed class SlideToExitTests : IDisposable
{
    private readonly TestScenes scenes = new("SomeGame=<Use template=\"SlideToExit\" />", "_CategoryORS", "Home");
    private readonly Play play = new("SomeGame");

    private static Slider Way => Find.First<ScrollbarController>()!.scrollbar;

    private static Vector2 Knob => Find.Named("Knob")!.Position;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void Drawn_to_its_end_it_says_goodbye_and_leads_back()
    {
        Store.Set(ReturnProtocol.SavedScene, "Home");
        play.Drag(Knob, Knob + new Vector2(3.6f, -0.3f), 0.6f);
        Assert.Equal(1, Way.Share);
        play.Run(1.5f);
        Assert.Equal("SomeGame", Scenes.Active.Name);
        play.Run(0.4f);
        Assert.Equal("Home", Scenes.Active.Name);
        Assert.False(Store.Has(ReturnProtocol.LastPlayedResult));
    }

    /// <summary>The scene changes when he has had time to speak.</summary>
    [Fact]
    public void No_goodbye_is_cut_off() => Assert.All(Find.First<ScrollbarController>()!.listSound, line => Assert.InRange(line.Length, 0.5f, 1.5f));

    [Fact]
    public void Let_go_early_it_slides_back_and_a_tap_at_the_end_does_nothing()
    {
        var start = Knob;
        play.Drag(start, start + new Vector2(2.5f, 0));
        Assert.InRange(Way.Share, 0.5f, 0.9f);
        play.Run(0.6f);
        Assert.Equal(0, Way.Share);
        play.Tap(start + new Vector2(3.4f, 0));
        play.Run(2);
        Assert.Equal("SomeGame", Scenes.Active.Name);
        Assert.Equal(0, Way.Share);
    }

    [Theory]
    [InlineData(0.08f)]
    [InlineData(3)]
    public void Whoever_taps_or_holds_it_sees_the_knobs_way_and_can_draw_it_meanwhile(float hold)
    {
        var (way, farthest) = (Way, 0f);
        play.Seen += () => farthest = Math.Max(farthest, way.Share);
        play.Tap(Knob, hold);
        play.Run(2);
        Assert.InRange(farthest, 0.98f, 1);
        Assert.Equal(0, Way.Share, 0.001f);
        Assert.Equal("SomeGame", Scenes.Active.Name);
        play.Tap(Knob);
        play.Run(0.4f);
        play.Drag(Knob, Knob + new Vector2(3.6f, 0), 0.6f);
        play.Run(2);
        Assert.Equal("_CategoryORS", Scenes.Active.Name);
    }

    /// <summary>By then the knob is at the door by itself; and whoever taps it on its way home leaves no shade behind.</summary>
    [Fact]
    public void A_resting_finger_that_slips_stays_in_the_game()
    {
        var start = Knob;
        var finger = play.Press(start);
        play.Run(0.9f);
        play.Move(finger, start + new Vector2(0.3f, 0));
        Assert.InRange(Way.Share, 0.01f, 0.2f);
        play.Release(finger, start + new Vector2(0.3f, 0));
        play.Run(2);
        Assert.Equal("SomeGame", Scenes.Active.Name);

        play.Drag(start, start + new Vector2(3, 0));
        play.Run(0.1f);
        play.Tap(Knob);
        play.Run(2);
        Assert.Equal((0, 0), (Way.Share, Find.First<ScrollbarController>()!.victoryShadeEffect!.Alpha));
    }
}
