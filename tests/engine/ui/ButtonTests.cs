namespace Velundra.Tests.Engine.Ui;

public class ButtonTests : OnCanvas
{
    private int clicks;

    [Fact]
    public void A_tap_clicks_once_and_never_what_lies_behind()
    {
        var behind = new SceneObject("Balloon");
        behind.Add(new BoxCollider { Size = new Vector2(100) });
        var balloon = behind.Add<Listener>();
        Button(0, 0).Clicked += () => clicks++;

        Play.Tap(At(0, 0));
        Assert.Equal((1, 0), (clicks, balloon.Presses));

        Play.Tap(At(0, 200));
        Assert.Equal((1, 1), (clicks, balloon.Presses));

        // Games that read the list of touches leave out what the interface has.
        var (above, beside) = (Play.Press(At(0, 0)), Play.Press(At(0, 200)));
        Assert.Equal((true, false), (Touches.IsOverInterface(above), Touches.IsOverInterface(beside)));
    }

    [Fact]
    public void A_finger_that_slides_off_can_change_its_mind_twice()
    {
        var button = Button(0, 0);
        button.Clicked += () => clicks++;

        var finger = Play.Press(At(0, 0));
        Assert.True(button.IsPressed);
        Play.Move(finger, At(0, 300));
        Assert.False(button.IsPressed);
        Play.Move(finger, At(0, 10));
        Assert.True(button.IsPressed);
        Play.Release(finger, At(0, 10));
        Assert.Equal(1, clicks);

        finger = Play.Press(At(0, 0));
        Play.Move(finger, At(0, 300));
        Play.Release(finger, At(0, 300));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_small_finger_may_miss_the_edge_where_nothing_else_is()
    {
        Box(0, 0, 900, 600);
        Button(0, 0).Clicked += () => clicks++;
        var neighbour = 0;
        Button(210, 0).Clicked += () => neighbour++;

        Play.Tap(At(0, 80));
        Assert.Equal((1, 0), (clicks, neighbour));
        Play.Tap(At(112, 0));
        Assert.Equal((1, 1), (clicks, neighbour));
        Play.Tap(At(0, 95));
        Assert.Equal((1, 1), (clicks, neighbour));

        // The button sinks away under a finger that came down just above it.
        var finger = Play.Press(At(0, 85));
        Play.Run(0.2f);
        Play.Release(finger, At(0, 85));
        Assert.Equal((2, 1), (clicks, neighbour));

        // A panel in front covers the button and its margin.
        Box(0, 140, 300, 140);
        Play.Tap(At(0, 80));
        Assert.Equal((2, 1), (clicks, neighbour));
    }

    [Fact]
    public void What_is_switched_off_does_nothing_but_still_covers()
    {
        var panel = Box(0, 0, 600, 400);
        var group = panel.Add<Group>();
        Button(0, 0).Clicked += () => Assert.Fail("The button behind was pressed");
        Root.Children[^1].SiblingIndex = 0;
        Button(0, 0, panel).Clicked += () => clicks++;

        group.Interactable = false;
        Play.Tap(At(0, 0));
        Assert.Equal(0, clicks);

        group.Interactable = true;
        Play.Tap(At(0, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_card_is_carried_into_a_basket()
    {
        var basket = Box(400, 0, 300, 300);
        basket.Add<Basket>();
        Box(0, 0, 250, 250, basket);
        var card = Box(0, 0, 100, 100);
        card.Add<Carried>();

        Play.Drag(At(0, 0), At(400, 0));
        Assert.Equal(card, basket.Need<Basket>().Got);
        Assert.Equal(At(400, 0).X, card.Position.X, 0.3);
    }

    [Fact]
    public void What_has_shrunk_to_nothing_is_not_in_the_way()
    {
        Button(0, 0).Clicked += () => clicks++;
        Button(0, 0).Object.LocalScale = Vector2.Zero;
        Play.Tap(At(0, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Two_fingers_on_one_button_are_one_click()
    {
        Button(0, 0).Clicked += () => clicks++;
        var (first, second) = (Play.Press(At(-20, 0)), Play.Press(At(20, 0)));
        Play.Release(first, At(-20, 0));
        Play.Release(second, At(20, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_slider_follows_the_finger_from_right_to_left()
    {
        var track = Box(0, 0, 400, 60);
        var slider = track.Add<Slider>();
        slider.Direction = Direction.RightToLeft;
        slider.Handle = Box(0, 0, 80, 80, track).Need<Element>();
        slider.Fill = Box(0, 0, 0, 0, track).Need<Element>();
        slider.Fill.Anchor = Anchor.Fill;
        slider.Max = 10;
        slider.WholeNumbers = true;

        Play.Tap(At(200, 0));
        Assert.Equal(0, slider.Value);
        Play.Drag(At(200, 0), At(-80, 0));
        Assert.Equal((7, 280), (slider.Value, MathF.Round(slider.Fill.Width)));
        Assert.Equal(At(-80, 0).X, slider.Handle.Position.X, 0.001);
        Play.Tap(At(200, 0));
        Assert.Equal((0, 0), (slider.Value, MathF.Round(slider.Fill.Width)));
    }

    [Fact]
    public void A_drop_down_offers_its_texts_and_shows_the_chosen_one()
    {
        var box = Box(0, 200, 400, 100);
        var list = Box(0, -250, 400, float.NaN, box);
        list.Add<Column>();
        var line = Box(0, 0, 400, 100, list);
        line.Add<Label>();
        var menu = box.Add<DropDown>();
        (menu.List, menu.Line, menu.Options) = (list, line, ["یک", "دو", "سه"]);
        menu.Caption = Box(0, 0, 400, 100, box).Add<Label>();

        // The control joined before its fields were set, as code does; a scene sets them first.
        list.ActiveSelf = false;
        Play.Tap(At(0, 200));
        Assert.True(list.IsActive);
        Play.Tap(At(0, -50));
        Assert.Equal((1, "دو", false), (menu.Value, menu.Caption.Text, list.IsActive));

        Play.Tap(At(0, 200));
        Play.Tap(At(700, -400));
        Assert.Equal((1, false), (menu.Value, menu.IsOpen));
    }

    private sealed class Carried : Component, IDragMoved
    {
        public void OnDragMoved(PointerEvent pointer) => Position = pointer.World;
    }

    private sealed class Basket : Component, IDropped
    {
        public SceneObject? Got { get; private set; }

        public void OnDropped(PointerEvent pointer) => Got = pointer.Dragged;
    }

    private sealed class Listener : Component
    {
        public int Presses { get; private set; }

        protected internal override void OnPress(Touch touch) => Presses++;
    }
}
