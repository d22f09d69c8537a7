using Velundra.Spare;
using Velundra.Ui;

namespace Velundra.Tests.Spare;

public class ScrollsTests : OnList
{
    [Theory]
    [InlineData(0.375f, 0.5f)]
    [InlineData(0.125f, 0)]
    [InlineData(0.9f, 1)]
    public void A_list_comes_to_rest_on_its_nearest_card(float from, float to)
    {
        var list = List<AdvancedScrollRect>(5);
        Game.Frame();
        list.VerticalPosition = from;
        list.Velocity = new Vector2(0, 0.1f);
        Play.Run(1.5f);
        Assert.Equal(to, list.VerticalPosition, 0.0005f);
    }

    [Fact]
    public void A_short_flick_glides_to_the_next_card_and_never_turns_back()
    {
        var list = List<AdvancedScrollRect>(5);
        Game.Frame();
        Drag(list.Object, 0, 70, 0.1f);
        var place = list.VerticalPosition;
        for (var frames = 0; frames < 180; frames++)
        {
            Game.Frame();
            Assert.True(list.VerticalPosition <= place + 0.0001f);
            place = list.VerticalPosition;
        }
        Assert.Equal(0.75f, place, 0.001f);

        Interface.TurnWheel(Camera.Main.ToScreen(list.Position), new Vector2(0, -1));
        Play.Run(3);
        Assert.Equal(0.5f, list.VerticalPosition, 0.001f);
    }

    [Fact]
    public void A_finger_moves_the_list_whose_direction_it_takes()
    {
        var list = List<ScrollView>(5);
        var row = List<SmartScrollRect>(5, isUpright: false, list.Content!.Object);
        row.Object.SiblingIndex = 0;
        Game.Frame();
        DragAndRest(row.Object, -120, 40);
        var across = row.HorizontalPosition;
        Assert.InRange(across, 0.05f, 0.2f);
        Assert.Equal(1, list.VerticalPosition, 0.0001f);
        DragAndRest(row.Object, 40, 120);
        Assert.Equal(across, row.HorizontalPosition, 0.0001f);
        Assert.InRange(list.VerticalPosition, 0.85f, 0.95f);
    }

    [Fact]
    public void A_row_hands_upward_drags_to_a_list_elsewhere_and_a_straying_finger_keeps_its_list()
    {
        var list = List<ScrollView>(5, at: new Vector2(500, 0));
        var row = List<HorizontalToVerticalScroll>(5, isUpright: false);
        row.verticalScroll = list;
        Game.Frame();
        DragAndRest(row.Object, 30, 120);
        Assert.Equal((0, true), (row.HorizontalPosition, list.VerticalPosition < 0.95f));

        var finger = Play.Press(row.Position);
        Play.Move(finger, row.Position + At(-30, 0));
        var (place, upright) = (row.Content!.Position.X, list.VerticalPosition);
        Play.Move(finger, row.Position + At(-50, 60));
        Assert.Equal(At(-20, 0).X, row.Content.Position.X - place, 0.001);
        Assert.Equal(upright, list.VerticalPosition);
        Play.Release(finger, row.Position + At(-50, 60));
    }

    [Fact]
    public void A_slow_finger_over_two_lists_chooses_one_for_its_whole_way()
    {
        var upright = List<ScrollView>(5, at: new Vector2(-200, 0));
        var sideways = List<ScrollView>(5, isUpright: false, at: new Vector2(200, 0));
        var cover = Box(0, 0, 800, 400);
        var controller = cover.Add<ScrollDirectionController>();
        (controller.scrollVertical, controller.scrollHorizontal) = (upright, sideways);
        Game.Frame();
        Drag(cover, -10, 6);
        Assert.Equal((0, 1), (sideways.HorizontalPosition, upright.VerticalPosition));
        Drag(cover, -100, 60, 1.5f);
        Assert.True(sideways.HorizontalPosition > 0.05f);
        Assert.Equal(1, upright.VerticalPosition);
    }

    [Fact]
    public void A_row_without_a_scroll_view_follows_the_finger_and_settles_on_a_card()
    {
        var window = Box(0, 0, Card, Card);
        var content = Box(0, 0, 4 * Card, Card, window);
        var element = content.Need<Element>();
        (element.Anchor, element.Pivot) = (Anchor.Left, new Vector2(0, 0.5f));
        for (var i = 0; i < 4; i++)
        {
            Box(0, 0, Card, Card, content);
        }
        var scroll = window.Add<SmoothHorizontalScroll>();
        scroll.content = element;
        Game.Frame();

        var finger = Play.Press(window.Position);
        Play.Move(finger, window.Position + At(-20, 0));
        var place = element.AnchoredPosition.X;
        Play.Move(finger, window.Position + At(-145, 0));
        Assert.Equal(-125, element.AnchoredPosition.X - place, 0.01);
        Play.Run(0.2f);
        Play.Release(finger, window.Position + At(-145, 0));
        Play.Run(1.5f);
        Assert.Equal(0, element.AnchoredPosition.X, 0.5);

        Drag(window, -80, 0, 0.1f);
        Play.Run(1.5f);
        Assert.Equal(-Card, element.AnchoredPosition.X, 0.5);
        scroll.enableSnap = false;
        DragAndRest(window, 280, 0);
        DragAndRest(window, 280, 0);
        Assert.Equal(0, element.AnchoredPosition.X);
    }

    [Fact]
    public void The_nearest_card_comes_to_the_middle_but_never_while_it_is_held()
    {
        var list = List<ScrollView>(5, isUpright: false);
        (list.Inertia, list.Overscroll) = (false, Overscroll.Free);
        (list.Content!.Anchor, list.Content.Pivot) = (Anchor.Center, new Vector2(0.5f));
        var snap = list.Object.Add<HorizontalSnap>();
        (snap.scrollRect, snap.content) = (list, list.Content);
        Game.Frame();
        var finger = Play.Press(list.Position);
        Play.Move(finger, list.Position + At(-20, 0));
        Play.Move(finger, list.Position + At(-200, 0));
        var held = list.Content.Position.X;
        Play.Run(0.5f);
        Assert.Equal(held, list.Content.Position.X);
        Play.Release(finger, list.Position + At(-200, 0));
        Play.Run(2);
        Assert.Equal(-Card, list.Content.LocalPosition.X, 0.1);
    }

    [Fact]
    public void Pages_turn_with_a_drag_a_flick_and_the_wheel_and_hints_tell_where_it_goes_on()
    {
        var list = List<ScrollView>(4);
        var pages = list.Object.Add<SnapPageSwitcher>();
        (pages.scrollRect, pages.content) = (list, list.Content);
        (pages.arrowkeyDown, pages.arrowkeyUp) = (Box(300, 0, 50, 50), Box(300, 100, 50, 50));
        Game.Frame();
        Assert.Equal((true, false), (pages.arrowkeyDown.ActiveSelf, pages.arrowkeyUp.ActiveSelf));

        DragAndRest(list.Object, 0, 100);
        Assert.Equal(0, pages.currentPage);
        DragAndRest(list.Object, 0, 260);
        Assert.Equal(1, pages.currentPage);
        Drag(list.Object, 0, 80, 0.1f);
        Assert.Equal(2, pages.currentPage);
        Play.Run(2);
        Assert.Equal(1 / 3f, list.VerticalPosition, 0.001);
        Interface.TurnWheel(Camera.Main.ToScreen(list.Position), new Vector2(0, -1));
        Interface.TurnWheel(Camera.Main.ToScreen(list.Position), new Vector2(0, -1));
        pages.GoToPage(4);
        Play.Run(2);
        Assert.Equal((3, 0f, false, true), (pages.currentPage, list.VerticalPosition, pages.arrowkeyDown.ActiveSelf, pages.arrowkeyUp.ActiveSelf));
    }

    [Fact]
    public void A_list_glides_to_a_stored_place_one_order_at_a_time_unless_a_finger_takes_it()
    {
        var list = List<ScrollView>(5, isUpright: false);
        var mover = list.Object.Add<ScrollControllerAnimator>();
        (mover.scrollRect, mover.positions) = (list, [0, -300, -900]);
        Game.Frame();
        mover.MoveToIndex(2, false);
        mover.MoveToIndex(1, false);
        Play.Run(0.25f);
        Assert.InRange(list.Content!.AnchoredPosition.X, -520, -400);
        Play.Run(0.35f);
        Assert.Equal(-900, list.Content.AnchoredPosition.X);
        mover.MoveToIndex(3, false);
        mover.MoveToIndex(-1, true);
        mover.MoveToIndex(1, true);
        Assert.Equal(-300, list.Content.AnchoredPosition.X);

        mover.MoveToIndex(2);
        DragAndRest(list.Object, 40, 0);
        mover.MoveToIndex(0, true);
        Assert.Equal(0, list.Content.AnchoredPosition.X);
    }

    [Fact]
    public void Three_lists_move_as_one_whichever_is_taken()
    {
        var lists = Enumerable.Range(-1, 3).Select(i => List<ScrollView>(20, at: new Vector2(i * 400, 0))).ToArray();
        var sync = Root.Add<SyncScrollRects>();
        (sync.scroll1, sync.scroll2, sync.scroll3) = (lists[0], lists[1], lists[2]);
        Game.Frame();
        foreach (var list in lists)
        {
            var finger = Play.Press(list.Position);
            Play.Move(finger, list.Position + At(0, 20));
            for (var y = 30; y <= 130; y += 10)
            {
                var place = list.Content!.Position.Y;
                Play.Move(finger, list.Position + At(0, y));
                Assert.Equal(At(0, 10).Y, list.Content.Position.Y - place, 0.001);
            }
            Play.Release(finger, list.Position + At(0, 130));
            Play.Run(2);
            Assert.All(lists, other => Assert.Equal(list.VerticalPosition, other.VerticalPosition, 0.001));
        }
        Assert.InRange(lists[0].VerticalPosition, 0.1f, 0.9f);
    }

    [Fact]
    public void The_arrow_keys_move_a_list_between_its_ends_and_leave_it_to_the_finger()
    {
        var list = List<ScrollView>(5);
        list.Object.Add<SmoothScrollRect>();
        Game.Frame();
        Typing.Hold(EditKey.Up, true);
        Play.Run(0.5f);
        Assert.InRange(list.Content!.AnchoredPosition.Y, 200, 300);
        Play.Run(5);
        Typing.Hold(EditKey.Up, false);
        Play.Run(1);
        Assert.Equal(0, list.VerticalPosition, 0.001);
        DragAndRest(list.Object, 0, -200);
        var place = list.VerticalPosition;
        Play.Run(1);
        Assert.Equal(place, list.VerticalPosition, 0.001);
        Assert.True(place > 0.1f);
    }

    [Fact]
    public void A_boosted_flick_goes_a_little_further_and_does_not_run_away()
    {
        var plain = List<ScrollView>(40, at: new Vector2(-300, 0));
        var boosted = List<ScrollView>(40, at: new Vector2(300, 0));
        boosted.Object.Add<SmoothScrollgame>().scrollRect = boosted;
        Game.Frame();
        foreach (var list in new[] { plain, boosted })
        {
            Drag(list.Object, 0, 200, 0.2f);
            Play.Run(4);
        }
        var (way, further) = (plain.Content!.AnchoredPosition.Y - 190, boosted.Content!.AnchoredPosition.Y - 190);
        Assert.InRange(further / way, 1.1f, 1.3f);
    }
}
