using Velundra.Spare;

namespace Velundra.Tests.Spare;

public class CarouselTests : OnList
{
    [Fact]
    public void Slides_change_by_themselves_and_by_a_swipe_and_rest_after_it()
    {
        var slider = Box(0, 0, 600, 400).Add<SimpleSliderController>();
        slider.listSlider = [Box(0, 0, 9, 9), Box(0, 0, 9, 9), Box(0, 0, 9, 9)];
        Play.Run(4.1f);
        Assert.Equal((1, true, false), (slider.GetCurrentIndex(), slider.listSlider[1].ActiveSelf, slider.listSlider[0].ActiveSelf));
        slider.OnButtonClick(7);
        Assert.Equal(2, slider.GetCurrentIndex());
        Play.Run(4.8f);
        Assert.Equal(2, slider.GetCurrentIndex());
        Play.Run(0.4f);
        Assert.Equal(0, slider.GetCurrentIndex());
        Drag(slider.Object, 60, 0);
        Assert.Equal(2, slider.GetCurrentIndex());
        Drag(slider.Object, 49, 0);
        Assert.Equal(2, slider.GetCurrentIndex());
        Drag(slider.Object, -60, 0);
        Assert.Equal(0, slider.GetCurrentIndex());
    }

    [Fact]
    public void Four_pages_turn_every_ten_seconds_and_rest_on_the_last()
    {
        var window = Box(0, 0, 400, 400);
        var sheets = Box(0, 0, 400, 400, window);
        var clicks = 0;
        Button(0, 0, window).Clicked += () => clicks++;
        var pager = window.Add<ScrollManager>();
        (pager.rectObject, pager.eventSystem) = (sheets.Need<Element>(), window);
        pager.scroll = [.. Enumerable.Range(0, 4).Select(_ => Box(0, 0, 9, 9, sheets))];
        var picture = Box(0, 0, 9, 9, pager.scroll[1]).Need<ImageView>();
        var top = sheets.Need<Element>().OffsetMax.Y;

        Play.Run(10.1f);
        Play.Tap(window.Position);
        Assert.Equal(0, clicks);
        Play.Run(1);
        Play.Tap(window.Position);
        Assert.Equal(1, clicks);
        Assert.Equal((2860, 1), (sheets.Need<Element>().OffsetMax.Y, picture.Alpha));

        Play.Run(10);
        Assert.Equal((5550, 0), (sheets.Need<Element>().OffsetMax.Y, picture.Alpha));
        Drag(window, 0, -100);
        Play.Run(2);
        Assert.Equal(2860, sheets.Need<Element>().OffsetMax.Y);
        Play.Run(30);
        Assert.Equal(8300, sheets.Need<Element>().OffsetMax.Y);
        for (var i = 0; i < 30; i++)
        {
            Play.Run(0.4f);
            Play.Tap(window.Position);
        }
        Assert.Equal(31, clicks);
        Assert.NotEqual(8300, top);
    }

    [Fact]
    public void Comments_go_from_end_to_end_and_wait_for_a_finger()
    {
        var list = List<ScrollView>(4, isUpright: false);
        list.Object.Add<SmoothScrollcomment>();
        Play.Run(0.6f);
        Assert.Equal(0, list.HorizontalPosition);
        Play.Run(1.8f);
        Assert.Equal(0, list.HorizontalPosition);
        Play.Run(0.7f);
        Assert.Equal(1, list.HorizontalPosition);
        Play.Run(2.5f);
        Assert.Equal(0, list.HorizontalPosition);
        var finger = Play.Press(list.Position);
        Play.Move(finger, list.Position + At(-100, 0));
        var held = list.HorizontalPosition;
        Play.Run(3);
        Assert.Equal(held, list.HorizontalPosition);
        Play.Release(finger, list.Position + At(-100, 0));
    }

    [Fact]
    public void A_banner_row_stops_when_told()
    {
        var list = List<ScrollView>(4, isUpright: false);
        var glide = list.Object.Add<SmoothScroll>();
        glide.scrollRect = list;
        Play.Run(0.5f);
        Assert.Equal(1, list.HorizontalPosition);
        glide.StopAutoScroll();
        Play.Run(5);
        Assert.Equal(1, list.HorizontalPosition);
    }

    [Fact]
    public void An_endless_row_never_ends_and_keeps_to_the_finger_over_its_seam()
    {
        var window = Box(-250, 0, 500, 100);
        window.Need<Element>().Pivot = new Vector2(0, 0.5f);
        var content = new SceneObject("Content", window);
        (content.Add<Element>().Anchor, content.Need<Element>().Pivot) = (Anchor.Left, new Vector2(0, 0.5f));
        var row = content.Add<Row>();
        row.Spacing = 20;
        var items = Enumerable.Range(0, 5).Select(_ => Box(0, 0, 180, 100, content).Need<Element>()).ToArray();
        var list = window.Add<ScrollView>();
        (list.Content, list.Horizontal, list.Vertical) = (content.Need<Element>(), true, false);
        var endless = window.Add<InfiniteHorizontalScroll>();
        (endless.scrollRect, endless.viewportTransform, endless.contentPanelTransform) = (list, window.Need<Element>(), list.Content);
        (endless.HLG, endless.ItemList) = (row, items);
        Game.Frame();
        Assert.Equal((11, -600f), (content.Children.Count, content.LocalPosition.X));

        for (var drags = 0; drags < 5; drags++)
        {
            var finger = Play.Press(At(-200, 0));
            Play.Move(finger, At(-180, 0));
            for (var x = -80; x <= 220; x += 100)
            {
                var place = content.LocalPosition.X;
                Play.Move(finger, At(x, 0));
                // Where it stands, counted in whole rounds, nobody can see.
                Assert.Equal(0, Math.IEEERemainder(content.LocalPosition.X - place - 100, 1000), 0.01);
                Assert.InRange(content.LocalPosition.X, -1000, 0);
            }
            Play.Release(finger, At(220, 0));
            Assert.True(list.Velocity.X > 1000);
            Play.Run(0.5f);
            Assert.InRange(content.LocalPosition.X, -1000, 0);
        }
    }

    [Fact]
    public void Clouds_pass_without_a_gap_and_panels_come_round()
    {
        var sky = Box(0, 0, 500, 200);
        var clouds = sky.Add<SeamlessRowScroll>();
        clouds.images = [.. Enumerable.Range(0, 4).Select(i => Box(i * 200, 0, 200, 100, sky).Need<Element>())];
        clouds.scrollSpeed = 333;
        Play.Run(20);
        var places = clouds.images.Select(cloud => cloud.AnchoredPosition.X).Order().ToArray();
        Assert.All(places.Skip(1).Zip(places), pair => Assert.Equal(200, pair.First - pair.Second, 0.1));

        var round = sky.Add<LoopingScrollView>();
        round.contentPanel = sky.Need<Element>();
        round.items = [.. new[] { -510, 0, 500, 1510 }.Select(x => Box(x, 0, 500, 100, sky).Need<Element>())];
        Game.Frame();
        Assert.Equal([1490, 0, 500, -490], round.items.Select(item => item.AnchoredPosition.X));
    }

    [Fact]
    public void A_swipe_up_or_down_shows_the_thing_before_or_after()
    {
        var mirror = Box(0, 0, 400, 400);
        var looks = mirror.Add<DebugScroll>();
        looks.obg = [.. Enumerable.Range(0, 6).Select(_ => Box(0, 0, 9, 9))];
        mirror.Add<VerticalSwipeHandler>().DebugScroll = looks;
        Game.Frame();
        Assert.Equal(4, looks.currentIndex);
        Drag(mirror, 0, -60);
        Drag(mirror, 0, -60);
        Assert.Equal((5, true, false), (looks.currentIndex, looks.obg[5].ActiveSelf, looks.obg[4].ActiveSelf));
        Drag(mirror, 0, 60);
        Drag(mirror, 0, 40);
        Assert.Equal(4, looks.currentIndex);
    }
}
