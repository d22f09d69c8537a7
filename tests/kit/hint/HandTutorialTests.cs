using Velundra.Kit;

namespace Velundra.Tests.Kit.Hint;

public sealed class HandTutorialTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Hints=<Object name=\"HandTutorial\" sprite=\"look/hand\"><HandTutorial handSprite=\"look/hand look/hand-press\" posDif=\"0 0\" "
        + "dragObj=\"Copy\" /></Object><Object name=\"Copy\" sprite=\"look/star\" /><Object name=\"Thing\" sprite=\"look/heart\" at=\"-3 0\">"
        + "<BoxCollider isTrigger=\"true\" /><Tappable /></Object>"
        + "<Object name=\"Place\" at=\"3 0\" />"
        + "<Object name=\"Glass\" at=\"-3 2\"><SortingGroup /><Object name=\"Juice\" sprite=\"look/heart\" /><Object name=\"Slice\" sprite=\"look/star\" /></Object>");

    private readonly Play play = new("Hints");

    public HandTutorialTests() => Hand.GetObject(Thing, Find.Named("Place"));

    private static HandTutorial Hand => Find.First<HandTutorial>()!;

    private static SceneObject Thing => Find.Named("Thing")!;

    private static bool IsSeen => Hand.Need<SpriteRenderer>() is { Picture: not null, Alpha: > 0.5f };

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void It_drags_the_thing_to_its_place_even_when_both_move_and_comes_back_after_a_rest()
    {
        Hand.SetTutorial("drag");
        play.Run(1.5f);
        Assert.True(IsSeen);
        Thing.Position = new Vector2(-3, 2);
        Find.Named("Place")!.Position = new Vector2(3, 2);
        play.Run(0.1f);
        Assert.Equal(Thing.Position, Hand.Position);
        play.Run(2.6f);
        Assert.Equal(new Vector2(3, 2), Hand.Position);
        Assert.Equal(new Vector2(3, 2), Find.Named("Copy")!.Position);
        play.Run(1);
        Assert.False(Hand.IsShowing);
        play.Run(5.7f);
        Assert.False(Hand.IsShowing);
        play.Run(0.4f);
        Assert.True(Hand.IsShowing);
    }

    [Fact]
    public void What_is_put_together_from_several_pictures_is_carried_as_well()
    {
        Hand.GetObject(Find.Named("Glass"), Find.Named("Place"));
        Hand.SetTutorial("drag");
        play.Run(3);
        Assert.NotNull(Find.Named<SpriteRenderer>("Copy")!.Picture);
    }

    [Fact]
    public void A_tap_lets_it_finish_and_whoever_takes_the_thing_has_understood()
    {
        Hand.SetTutorial("drag");
        play.Run(1);
        play.Tap(new Vector2(0, 4));
        Assert.True(IsSeen);
        // It may be a child that doesn't know yet that one has to carry it.
        play.Tap(Thing);
        Assert.True(IsSeen);
        Hand.Succeed();
        play.Drag(Thing.Position, Thing.Position + new Vector2(1, 0));
        Assert.False(IsSeen || Hand.IsShowing);
        play.Run(5.6f);
        Assert.False(Hand.IsShowing);
        play.Run(0.4f);
        Assert.True(Hand.IsShowing);
    }

    [Fact]
    public void It_also_comes_to_who_has_not_touched_anything_yet()
    {
        Hand.Point(Thing, Find.Named("Place"));
        play.Run(5.7f);
        Assert.False(Hand.IsShowing);
        play.Run(0.5f);
        Assert.True(Hand.IsShowing);
    }

    [Fact]
    public void A_child_that_may_choose_is_not_interrupted()
    {
        Hand.IsFree = true;
        for (var touch = 0; touch < 6; touch++)
        {
            play.Drag(new Vector2(0, 4), new Vector2(1, 4));
            play.Run(0.2f);
        }
        Assert.False(Hand.IsShowing);
    }

    [Fact]
    public void A_busy_child_is_helped_after_three_vain_touches()
    {
        Hand.SetTutorial("drag");
        play.Drag(Thing.Position, Thing.Position + new Vector2(1, 0));
        Hand.Succeed();
        for (var touch = 0; touch < 3; touch++)
        {
            Assert.False(Hand.IsShowing);
            play.Drag(new Vector2(0, 4), new Vector2(1, 4));
            play.Run(0.2f);
        }
        Assert.True(Hand.IsShowing);
    }

    /// <summary>What tumbles about or vanishes after a wrong touch, and lies there again, is no new task.</summary>
    [Fact]
    public void Who_insists_on_a_mistake_is_helped_though_the_thing_goes_away_each_time()
    {
        for (var touch = 0; touch < 3; touch++)
        {
            play.Drag(new Vector2(0, 4), new Vector2(1, 4));
            Hand.Point(null);
            play.Run(0.5f);
            Hand.Point(Thing, Find.Named("Place"));
            play.Run(0.5f);
        }
        Assert.True(Hand.IsShowing);
    }

    /// <summary>It takes the right thing and carries it to a wrong place, time after time.</summary>
    [Fact]
    public void Whoever_has_not_understood_sees_the_whole_move_the_next_time()
    {
        Hand.SetTutorial("drag");
        play.Run(1);
        CarryAway();
        Assert.False(Hand.IsShowing);
        play.RunUntil(() => Hand.IsShowing, "the next time", 7);
        play.Run(1);
        CarryAway();
        play.Run(2.8f);
        Assert.Equal(Find.Named("Place")!.Position, Hand.Position);

        void CarryAway() => play.Drag(Thing.Position, Thing.Position + new Vector2(1, 2));
    }

    [Fact]
    public void It_gets_there_also_when_every_touch_asks_for_it()
    {
        for (var touch = 0; touch < 3; touch++)
        {
            Hand.Show(Thing);
            play.Run(0.5f);
            play.Tap(new Vector2(0, 4));
        }
        // By now it presses.
        Assert.Equal("look/hand-press", Hand.Need<SpriteRenderer>().Picture!.Name);
    }

    [Theory]
    [InlineData(0, 6)]
    [InlineData(1, 3)]
    [InlineData(2, 3)]
    [InlineData(3, 1)]
    public void Whoever_errs_is_helped_sooner(int mistakes, float delay)
    {
        Hand.SetTutorial("click");
        play.Tap(Thing);
        Hand.ResetValues();
        for (var i = 0; i < mistakes; i++)
        {
            Hand.AddMistake();
        }
        play.Run(delay - 0.1f);
        Assert.False(Hand.IsShowing);
        play.Run(0.2f);
        Assert.True(Hand.IsShowing);
    }

    [Fact]
    public void Paused_it_stays_away_until_the_next_step()
    {
        Hand.SetTutorial("click");
        play.Run(0.5f);
        Hand.PauseTutorial();
        Assert.False(IsSeen);
        Hand.SetTutorial("drag");
        play.Run(10);
        Assert.False(Hand.IsShowing);
        Hand.ResetValues();
        Hand.SetTutorial("");
        // Still the kind from before the pause: a tap, three seconds long.
        play.Run(3.1f);
        Assert.False(Hand.IsShowing);
    }

    /// <summary>A step often ends with the very touch after which no hint begins yet.</summary>
    [Fact]
    public void Asked_for_right_after_a_touch_it_comes_later_in_its_own_kind()
    {
        Hand.SetTutorial("drag");
        play.Tap(Thing);
        Hand.ResetValues();
        Hand.GetObject(Thing, null);
        Hand.SetTutorial("click");
        Assert.Equal((Thing, null), Hand.NextMove);
        play.RunUntil(() => Hand.IsShowing, "the hint", 7);
    }

    [Fact]
    public void A_thing_that_goes_away_takes_the_hint_with_it()
    {
        Hand.SetTutorial("drag");
        play.Run(1.2f);
        Thing.Destroy();
        play.Run(1.3f);
        Assert.False(IsSeen);
    }
}
