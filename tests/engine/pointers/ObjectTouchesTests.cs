namespace Velundra.Tests.Engine.Pointers;

public class ObjectTouchesTests
{
    private static readonly Vector2 Middle = new(960, 540);

    [Fact]
    public void AQuickTapLastsTwoFramesAndClicks()
    {
        using var play = new Play();
        var button = Button(Vector2.Zero, 1);

        Touches.Feed(1, TouchPhase.Began, Middle);
        Touches.Feed(1, TouchPhase.Moved, Middle + Vector2.One);
        Touches.Feed(1, TouchPhase.Ended, Middle + Vector2.One);
        Touches.Feed(1, TouchPhase.Began, Middle);
        Touches.Feed(1, TouchPhase.Ended, Middle);
        var phases = new List<TouchPhase?>();
        for (var i = 0; i < 5; i++)
        {
            Game.Frame();
            phases.Add(Touches.First?.Phase);
        }

        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended, null], phases);
        Assert.Equal("press release click press release click", button.Take());
    }

    /// <summary>The first tap takes away what it meets. What lies behind is a card on the interface, or something to catch.</summary>
    [Theory]
    [InlineData(true, 0.1f, 1)]
    [InlineData(true, 0.6f, 2)]
    [InlineData(false, 0.1f, 2)]
    public void QuickTapsMeanWhatLayThereFirst(bool isInterface, float pause, int heard)
    {
        using var play = new Play();
        var count = 0;
        var canvas = isInterface ? new SceneObject("Canvas").Add<Canvas>().Object : null;
        for (var i = 0; i < 2; i++)
        {
            var thing = new SceneObject($"Thing{i}", canvas);
            if (isInterface)
            {
                thing.Add<Button>().Clicked += () => Take(thing);
                thing.Need<Element>().Size = new Vector2(200);
            }
            else
            {
                thing.Add(new CircleCollider { Radius = 1, IsTrigger = true });
                thing.Add<Caught>().Taken = () => Take(thing);
            }
        }
        play.Run(0.1f);
        play.Tap(Vector2.Zero);
        play.Run(pause);
        play.Tap(Vector2.Zero);
        Assert.Equal(heard, count);

        void Take(SceneObject thing)
        {
            count++;
            thing.ActiveSelf = false;
        }
    }

    [Fact]
    public void TheHeldObjectKeepsItsFingerWhateverBecomesOfIt()
    {
        using var play = new Play();
        var piece = Button(Vector2.Zero, 1);
        var other = Button(new Vector2(4, 0), 1);
        var finger = play.Press(Vector2.Zero);
        play.Run(2 / 60f);
        piece.Object.SetParent(other.Object);
        play.Move(finger, new Vector2(4, 0));
        piece.Object.ActiveSelf = false;
        play.Run(1 / 60f);
        play.Release(finger, new Vector2(4, 0));
        Assert.Equal("press drag drag drag drag release", piece.Take());
        Assert.Equal("", other.Take());

        finger = play.Press(new Vector2(4, 0));
        Touches.CancelAll();
        play.Run(2 / 60f);
        Assert.Equal("press release", other.Take());

        play.Press(new Vector2(4, 0));
        other.Object.Destroy();
        Touches.CancelAll();
        play.Run(2 / 60f);
        Assert.Equal("press", other.Take());
    }

    [Fact]
    public void TwoFingersHoldTwoThingsAndOnlyOneLeads()
    {
        using var play = new Play();
        var (left, right) = (Button(new Vector2(-3, 0), 1), Button(new Vector2(3, 0), 1));
        var first = play.Press(left.Position);
        var second = play.Press(right.Position);
        Assert.Equal(first, Touches.First?.Id);

        play.Release(first, left.Position);
        play.Run(1 / 60f);
        Assert.Null(Touches.First);
        Assert.Equal([second], Touches.All.Select(touch => touch.Id));
        Assert.Equal(("press drag release click", "press drag drag"), (left.Take(), right.Take()));

        var third = play.Press(Vector2.Zero);
        Assert.Equal(third, Touches.First?.Id);
        play.Release(third, Vector2.Zero);
        play.Release(second, Vector2.Zero);
        Assert.Equal("drag drag release", right.Take());
    }

    [Fact]
    public void AHandThatRestsOnTheGlassMakesWayForTheNextFingerAndIsNobodyAtPlay()
    {
        using var play = new Play();
        var hand = play.Press(new Vector2(-8, -3));
        play.Run(2);
        play.Move(hand, new Vector2(-7.95f, -3));
        Assert.Equal((hand, false), (Touches.First?.Id, Touches.AreAtRest));
        var finger = play.Press(Vector2.Zero);
        Assert.Equal((finger, TouchPhase.Began), (Touches.First?.Id, Touches.First?.Phase));
        play.Release(finger, Vector2.Zero);
        play.Run(8);
        Assert.True(Touches.AreAtRest);
        play.Move(hand, new Vector2(-5, -3));
        Assert.False(Touches.AreAtRest);
    }

    [Fact]
    public void ANewPressEndsOneWhoseEndNobodyTold()
    {
        using var play = new Play();
        var button = Button(Vector2.Zero, 1);
        Touches.Feed(0, TouchPhase.Began, Middle);
        Game.Frame();
        Touches.Feed(0, TouchPhase.Began, Middle);
        play.Run(0.05f);
        Touches.Feed(0, TouchPhase.Ended, Middle);
        play.Run(0.05f);
        Assert.Equal("press release press drag release click", button.Take());
    }

    /// <param name="x">In design pixels from the middle of the small thing, which ends at 54.</param>
    [Theory]
    [InlineData(50, "small")]
    [InlineData(72, "small")]
    [InlineData(76, "")]
    [InlineData(125, "big")]
    [InlineData(90, "big")]
    public void SmallFingersMayMissALittle(float x, string hit)
    {
        using var play = new Play();
        var small = Button(Vector2.Zero, 0.5f);
        var big = Button(new Vector2(2, 0), 1);
        play.Tap(new Vector2(x / 108, 0));
        Assert.Equal(hit, (small.Take() != "" ? "small" : "") + (big.Take() != "" ? "big" : ""));
    }

    [Fact]
    public void TheFrontMostIsMeantAndUnseenAreasAreInNobodysWay()
    {
        using var play = new Play();
        var figure = new SceneObject("Figure");
        figure.Add(new CircleCollider { Radius = 1 });
        var whole = figure.Add<Toucher>();
        var (hat, hand) = (Button(new Vector2(0, 0.5f), 0.1f, order: 9), Button(Vector2.Zero, 0.3f, order: 2));
        hat.Object.SetParent(figure);
        hand.Object.SetParent(figure);
        var rug = Button(Vector2.Zero, 3, order: 5);
        new SceneObject("DropZone").Add(new CircleCollider { Radius = 3, IsTrigger = true });

        play.Tap(Vector2.Zero);
        Assert.Equal((true, false, false), (hand.Take() != "", whole.Take() != "", rug.Take() != ""));
        play.Tap(new Vector2(0.8f, 0));
        Assert.Equal((false, true, false), (hand.Take() != "", whole.Take() != "", rug.Take() != ""));
        play.Tap(new Vector2(2, 0));
        Assert.NotEqual("", rug.Take());

        var cover = new SceneObject("Cover");
        cover.Add(new CircleCollider { Radius = 2 });
        cover.Add(new SpriteRenderer { Order = 10 });
        play.Tap(Vector2.Zero);
        Assert.Equal("", hand.Take() + whole.Take() + rug.Take());
    }

    private static Toucher Button(Vector2 position, float radius, int order = 0)
    {
        var thing = new SceneObject("Button") { Position = position };
        thing.Add(new SpriteRenderer { Order = order });
        thing.Add(new CircleCollider { Radius = radius });
        return thing.Add<Toucher>();
    }

    private sealed class Toucher : Component
    {
        private readonly List<string> told = [];

        public string Take()
        {
            var text = string.Join(' ', told);
            told.Clear();
            return text;
        }

        protected internal override void OnPress(Touch touch) => told.Add(IsStarted ? "press" : "press before its start");

        protected internal override void OnDrag(Touch touch) => told.Add("drag");

        protected internal override void OnRelease(Touch touch) => told.Add("release");

        protected internal override void OnClick(Touch touch) => told.Add("click");
    }

    private sealed class Caught : Component
    {
        public Action? Taken { get; set; }

        protected internal override void OnClick(Touch touch) => Taken?.Invoke();
    }
}
