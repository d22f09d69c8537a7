namespace Velundra.Tests.Engine.Core;

public class TimeTests
{
    private readonly List<string> told = [];

    [Fact]
    public void EveryFrameHasTheSameOrder()
    {
        using var play = new Play();
        var thing = new SceneObject("Ball");
        thing.Add(new CircleCollider { Radius = 1 });
        var all = thing.Add(new Everything { Told = told });
        play.Run(1 / 60f);
        told.Clear();

        var wall = new SceneObject("Wall");
        wall.Add(new CircleCollider { Radius = 1 });
        thing.MoveBy(Vector2.One, 1).EachFrame(() => told.Add("tween"));
        all.CallLater(() => told.Add("call"), 0);
        all.Run(Steps("routine", Wait.Frame));
        all.Run(Steps("step", Wait.Step));
        told.Clear();
        Touches.Feed(1, TouchPhase.Began, new Vector2(960, 540));
        Game.Frame(Clock.FixedDelta);
        wall.Add<Actor>().Run(Steps("drawing", Wait.EndOfFrame));
        thing.Destroy();
        Game.Frame(Clock.FixedDelta);

        Assert.Equal(
            "press, step, contact, step ends, frame, routine ends, call, tween, late frame, drawing begins, drawing ends, destroy",
            string.Join(", ", told));
    }

    /// <summary>Everything that sways asks how late it is.</summary>
    [Fact]
    public void InAnAppThatHasLainOpenForAWeekANewSceneMovesAsEvenlyAsTheFirst()
    {
        using var play = new Play();
        Clock.Advance(7 * 86400 + 1800);
        play.Open("Gallery");

        for (var i = 0; i < 5; i++)
        {
            var (before, unscaled) = (Clock.Now, Clock.UnscaledNow);
            play.Run(1 / 60f);
            Assert.Equal(1 / 60f, Clock.Now - before, 0.0005f);
            Assert.Equal(1 / 60f, Clock.UnscaledNow - unscaled, 0.0005f);
        }
    }

    [Fact]
    public void AFullFrameLeavesNoGarbage()
    {
        using var play = new Play();
        Crowd.Fill();
        using var window = SKSurface.Create(new SKImageInfo(320, 180));
        var canvas = window.Canvas;
        Frames(40);
        Assert.Equal(0, Garbage.Of(() => Frames(20)));

        void Frames(int count)
        {
            for (var frame = 0; frame < count; frame++)
            {
                Game.Frame();
                Game.Draw(canvas, 320, 180);
            }
        }
    }

    [Fact]
    public void RoutinesGoOnInTheOrderInWhichTheyBeganToWait()
    {
        using var play = new Play();
        var actor = new SceneObject("Actor").Add<Actor>();

        actor.Run(Steps("long", Wait.Seconds(0.5f)));
        actor.Run(Steps("none", Wait.Seconds(0)));
        actor.Run(Steps("frame", Wait.Frame));
        Assert.Equal(["long begins", "none begins", "frame begins"], told);

        play.Run(1 / 60f);
        Assert.Equal(["none ends", "frame ends"], told[3..]);
        play.Run(0.5f);
        Assert.Equal("long ends", told[^1]);
    }

    [Fact]
    public void ARoutineEndsWhenItsObjectGoesOffButNotWhenItsComponentDoes()
    {
        using var play = new Play();
        var thing = new SceneObject("Actor");
        var actor = thing.Add<Actor>();
        var first = actor.Run(Steps("first", Wait.Seconds(1)));
        actor.Enabled = false;
        play.Run(1.1f);
        Assert.True(first.IsDone);
        Assert.Equal("first ends", told[^1]);

        var outer = actor.Run(Outer(actor));
        thing.ActiveSelf = false;
        thing.ActiveSelf = true;
        play.Run(3);
        Assert.True(outer.IsDone);
        Assert.Equal("inner begins", told[^1]);
    }

    [Fact]
    public void WhatIsGoneStartsNothingAndWhatIsMissingIsNotWaitedFor()
    {
        using var play = new Play();
        var thing = new SceneObject("Actor");
        var actor = thing.Add<Actor>();
        SceneObject? star = null;
        actor.Run(Steps("flight", Wait.On(star?.MoveTo(Vector2.One, 1))));
        play.Run(0.1f);
        Assert.Equal("flight ends", told[^1]);

        thing.Destroy();
        Assert.True(actor.Run(Steps("ghost", Wait.Frame)).IsDone);
        Assert.Equal("flight ends", told[^1]);
    }

    [Fact]
    public void DelayedCallsFireInTheOrderAskedAndCanBeCancelled()
    {
        using var play = new Play();
        var actor = new SceneObject("Actor").Add<Actor>();
        void A() => told.Add("a");
        void B() => told.Add("b");

        actor.CallLater(B, 0.2f);
        actor.CallLater(A, 0.2f);
        actor.CallLater(B, 0.2f);
        actor.CallEvery(A, 0.5f, 0.25f);
        play.Run(0.21f);
        Assert.Equal(["b", "a", "b"], told);
        play.Run(0.6f);
        Assert.Equal(5, told.Count);
        actor.CancelCalls(A);
        play.Run(1);
        Assert.Equal(5, told.Count);
    }

    [Fact]
    public void TheWorldStandsStillButRealTimeGoesOn()
    {
        using var play = new Play();
        var actor = new SceneObject("Actor").Add<Actor>();
        actor.Run(Steps("game", Wait.Seconds(0.2f)));
        actor.Run(Steps("real", Wait.RealSeconds(0.2f)));
        Clock.Scale = 0;
        play.Run(1);
        Assert.Equal("real ends", told[^1]);
        Clock.Scale = 1;
        play.Run(0.3f);
        Assert.Equal("game ends", told[^1]);
    }

    [Fact]
    public void AFaultInOneRoutineIsToldAndTheOthersGoOn()
    {
        using var play = new Play();
        var actor = new SceneObject("Actor").Add<Actor>();
        actor.Run(Faulty());
        actor.Run(Steps("sound", Wait.Frame));
        play.Run(0.1f);
        Assert.Equal("sound ends", told[^1]);
        Assert.Contains("Actor", Assert.Single(play.TakeErrors()));
    }

    private static IEnumerator<Wait> Faulty()
    {
        yield return Wait.Frame;
        throw new InvalidOperationException("the toy is broken");
    }

    private IEnumerator<Wait> Steps(string name, Wait wait)
    {
        told.Add($"{name} begins");
        yield return wait;
        told.Add($"{name} ends");
    }

    private IEnumerator<Wait> Outer(Actor actor)
    {
        yield return actor.Run(Steps("inner", Wait.Seconds(1)));
        told.Add("outer ends");
    }

    private sealed class Actor : Component;

    private sealed class Everything : Component
    {
        public List<string> Told { get; set; } = [];

        protected internal override void OnPress(Touch touch) => Told.Add("press");

        protected internal override void OnStep() => Told.Add("step");

        protected internal override void OnContactEnter(Collider other) => Told.Add("contact");

        protected internal override void OnFrame() => Told.Add("frame");

        protected internal override void OnLateFrame() => Told.Add("late frame");

        protected internal override void OnDestroy() => Told.Add("destroy");
    }
}
