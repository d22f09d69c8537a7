/*
 * Tries ScrollView with finger, wheel and code: following, gliding, springing back, nested lists,
 * and frames without garbage. The constructor puts an upright list of twenty buttons on the canvas
 * from OnCanvas, and each test starts from a fresh one. List builds upright and sideways lists
 * alike, and Row adds a button whose click raises the shared count. A position of 1 is the top of
 * an upright list and 0 its end. Twenty rows of 132 with gaps of 20 are 3020 high in a view of
 * 600, so 2420 can be scrolled.
 */
namespace Velundra.Tests.Engine.Ui;

public class ScrollViewTests : OnCanvas
{
    private readonly ScrollView list;
    private readonly SceneObject rows;
    /// <summary>
    /// Clicks on rows made by Row, counted together, so a test can tell that a drag pressed none of
    /// them.
    /// </summary>
    private int clicks;

    public ScrollViewTests()
    {
        (list, rows) = List(Root, isUpright: true);
        for (var i = 0; i < 20; i++)
        {
            Row();
        }
    }

    [Fact]
    public void The_content_follows_the_finger_exactly_then_glides_and_rests()
    {
        var finger = Play.Press(At(0, -100));
        // These first 20 pixels only get the drag going; the exact comparison starts from the
        // place after them.
        Play.Move(finger, At(0, -80));
        var place = rows.Position.Y;
        Play.Move(finger, At(0, 20));
        Assert.Equal(At(0, 100).Y, rows.Position.Y - place, 0.001);

        // Steady steps up to the release give the list a speed to glide on with.
        for (var y = 40; y <= 200; y += 20)
        {
            Play.Move(finger, At(0, y));
        }
        Play.Release(finger, At(0, 200));
        place = rows.Position.Y;
        Play.Run(0.1f);
        Assert.InRange(rows.Position.Y - place, 0.5f, 2);
        Play.Run(5);
        // Exactly zero, not merely small: a list that creeps on for ever would fail.
        Assert.Equal(Vector2.Zero, list.Velocity);
    }

    [Fact]
    public void A_flick_that_is_over_within_a_frame_still_counts_and_clicks_nothing()
    {
        var finger = Play.Press(At(0, 0));
        Play.Release(finger, At(0, 90));
        // The 90 pixels are about 0.037 of the 2420 that can be scrolled, so the position is near
        // 0.96 even without a move between press and release.
        Assert.InRange(list.VerticalPosition, 0.9f, 0.99f);
        Assert.InRange(list.Velocity.Y, 1000, 10000);
        Play.Run(0.1f);
        Assert.InRange(list.VerticalPosition, 0.3f, 0.88f);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void Beyond_its_end_the_list_gives_way_and_springs_back()
    {
        var finger = Play.Press(At(0, 200));
        Play.Move(finger, At(0, 180));
        Play.Move(finger, At(0, -200));
        // The list starts at its top, so pulling down takes the position above 1. The lower bound
        // asks for at least 48 pixels of give.
        Assert.InRange(list.VerticalPosition, 1.02f, 1.2f);
        Play.Release(finger, At(0, -200));
        Play.Run(1.5f);
        Assert.Equal(1, list.VerticalPosition, 0.0001);
    }

    [Fact]
    public void A_drag_over_cards_scrolls_and_clicks_nothing_and_a_tap_still_clicks()
    {
        Play.Drag(At(0, -100), At(0, 100), 0.2f);
        Play.Tap(At(0, 0));
        Assert.Equal(0, clicks);

        // That tap only stopped the gliding list.
        Assert.Equal(Vector2.Zero, list.Velocity);
        Play.Run(0.5f);
        Play.Tap(At(0, 0));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_sideways_drag_moves_the_row_and_an_upward_one_the_list()
    {
        // A sideways list as a row of the upright one: both could take the same drag, and its main
        // direction decides.
        var (row, cards) = List(rows, isUpright: false);
        // Second from the top, the row is in view without scrolling.
        row.Object.SiblingIndex = 1;
        for (var i = 0; i < 9; i++)
        {
            Box(0, 0, 200, 132, cards);
        }
        Game.Frame();
        var (across, down) = (row.HorizontalPosition, list.VerticalPosition);

        Play.Drag(row.Position, row.Position + At(-150, 20));
        Assert.True(row.HorizontalPosition > across);
        Assert.Equal(down, list.VerticalPosition);

        // Both lists must have stopped gliding, or the comparison below would measure what is left
        // of the first drag.
        Play.Run(3);
        across = row.HorizontalPosition;
        Play.Drag(row.Position, row.Position + At(20, 150));
        Assert.Equal(across, row.HorizontalPosition);
        Assert.True(list.VerticalPosition < down);
    }

    [Fact]
    public void Moving_the_page_by_its_slider_leaves_the_slider_alone()
    {
        var slider = Box(0, 0, 400, 80, rows).Add<Slider>();
        slider.Object.SiblingIndex = 2;
        slider.Value = 0.2f;
        Game.Frame();

        Play.Drag(slider.Position, slider.Position + At(10, 150));
        // The press began on the slider, but an upward drag belongs to the list, so not even the
        // press may change the value.
        Assert.Equal(0.2f, slider.Value);
        Assert.True(list.VerticalPosition < 1);
        Play.Run(3);
        Play.Drag(slider.Position, slider.Position + At(100, 10));
        // The slider takes the finger's place, not the distance moved: 100 right of the middle is
        // 300 of 400, or 0.75, whatever the value was.
        Assert.Equal(0.75f, slider.Value, 0.01f);
    }

    [Fact]
    public void Nothing_jumps_when_rows_come_and_go()
    {
        Game.Frame();
        list.VerticalPosition = 0.4f;
        var fifth = rows.Children[5];
        var place = fifth.Position;
        // One more row makes the content longer, so the same place now has another
        // VerticalPosition. The place must hold, not the number.
        Row();
        Play.Run(0.5f);
        Assert.Equal(place, fifth.Position);

        list.VerticalPosition = 0;
        // ToArray takes the rows down first, since destroying changes the children being walked
        // through.
        foreach (var row in rows.Children.Skip(10).ToArray())
        {
            row.Destroy();
        }
        for (var frames = 0; frames < 90; frames++)
        {
            var before = fifth.Position.Y;
            Game.Frame();
            // Ten rows are left and the view hangs beyond their end. The content may only come
            // down, by at most 2.5 units a frame, so that it glides back instead of leaping.
            Assert.InRange(before - fifth.Position.Y, -0.001f, 2.5f);
        }
        Assert.Equal(0, list.VerticalPosition, 0.0001);
    }

    [Fact]
    public void The_wheel_moves_the_list_under_the_mouse()
    {
        Game.Frame();
        Interface.TurnWheel(Camera.Main.ToScreen(At(0, 0)), new Vector2(0, -1));
        Play.Run(3);
        Assert.InRange(list.VerticalPosition, 0.9f, 0.99f);
        // At 500 the mouse is above the list, whose top is at 300, so this turn must not stir it.
        Interface.TurnWheel(Camera.Main.ToScreen(At(0, 500)), new Vector2(0, -1));
        Assert.Equal(Vector2.Zero, list.Velocity);
    }

    [Fact]
    public void The_wheel_over_a_sideways_row_moves_the_list_around_it_and_over_a_row_alone_the_row()
    {
        var (inList, cards) = List(rows, isUpright: false);
        inList.Object.SiblingIndex = 0;
        var (alone, others) = List(Root, isUpright: false);
        // At 450 this row reaches from 384 to 516 and so lies clear of the list below it.
        alone.Need<Element>().AnchoredPosition = new Vector2(0, 450);
        for (var i = 0; i < 9; i++)
        {
            Box(0, 0, 200, 132, cards);
            Box(0, 0, 200, 132, others);
        }
        Game.Frame();
        Interface.TurnWheel(Camera.Main.ToScreen(inList.Position), new Vector2(0, -1));
        Interface.TurnWheel(Camera.Main.ToScreen(alone.Position), new Vector2(0, -1));
        Play.Run(3);
        // The wheel turns upright, so the row in the list lets it through; the row alone has no
        // list around it and takes the turn sideways.
        Assert.Equal(0, inList.HorizontalPosition);
        Assert.InRange(list.VerticalPosition, 0.9f, 0.99f);
        Assert.InRange(alone.HorizontalPosition, 0.05f, 0.3f);
    }

    [Fact]
    public void Moving_and_drawing_a_long_list_leaves_no_garbage()
    {
        foreach (var row in rows.Children)
        {
            Box(0, 0, 300, 60, row).Add<Label>().Text = "بازی 12";
        }
        using var surface = SKSurface.Create(new SKImageInfo(480, 270));
        list.Velocity = new Vector2(0, 300);
        list.Deceleration = 1;
        // Caches fill during these frames, which are not measured.
        for (var i = 0; i < 300; i++)
        {
            Show();
        }
        // Back to the top, so that the measured frames pass rows already shown before.
        list.VerticalPosition = 1;
        list.Velocity = new Vector2(0, 300);

        var littered = 0;
        for (var i = 0; i < 60; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Show();
            // Counts frames that allocate, not bytes, and on this thread only; one large
            // allocation weighs as much as a small one.
            littered += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }
        // Now and then another thread is asked to paint what has come to rest.
        Assert.InRange(littered, 0, 9);

        void Show()
        {
            Game.Frame();
            Game.Draw(surface.Canvas, 480, 270);
        }
    }

    private void Row() => Button(0, 0, rows).Clicked += () => clicks++;

    private (ScrollView List, SceneObject Content) List(SceneObject parent, bool isUpright)
    {
        var box = Box(0, 0, 800, isUpright ? 600 : 132, parent);
        var content = new SceneObject("Content", box);
        var element = content.Add<Element>();
        // Anchor and pivot sit on the side where reading begins, so the content grows away from it
        // and starts at that end of the view.
        element.Anchor = isUpright ? Anchor.Top : Anchor.Left;
        element.Pivot = isUpright ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        Line line = isUpright ? content.Add<Column>() : content.Add<Row>();
        line.Spacing = 20;
        var scroll = box.Add<ScrollView>();
        (scroll.Content, scroll.Horizontal, scroll.Vertical) = (element, !isUpright, isUpright);
        return (scroll, content);
    }
}
