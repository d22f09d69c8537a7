/*
 * Checks sizes and places that the layout components work out, and what then reaches the screen.
 * The tests build boxes on the canvas from OnCanvas, change something, and compare whole design
 * pixels through Place, with y counting upward from the middle. Many read the result straight
 * after a change, with no frame between; those about cameras and drawing run Game.Frame first. The
 * numbers follow from sizes, paddings and gaps, so another default in the layout code shows here
 * at once.
 */
namespace Velundra.Tests.Engine.Ui;

public class LayoutTests : OnCanvas
{
    [Fact]
    public void Every_change_is_right_at_once()
    {
        // NaN for both sides lets the column inside decide the size of the bubble.
        var bubble = Box(0, 0, float.NaN, float.NaN);
        var column = bubble.Add<Column>();
        (column.Padding, column.Spacing) = ([30, 20], 10);
        var first = Box(0, 0, 200, 100, bubble);
        var second = Box(0, 0, 300, 50, bubble);
        // Width is the widest child and the padding at both sides, 300 + 60; height is 100 + 10 +
        // 50 + 40.
        Assert.Equal(new Vector2(360, 200), bubble.Need<Element>().Size);
        // The bubble's top is at 100; less 20 of padding and half of 100 that gives 30.
        Assert.Equal((0, 30), Place(first));
        Assert.Equal((0, -55), Place(second));

        // The bubble is now 300 high, so its top is at 150 and the first box at 150 - 20 - 50 =
        // 80.
        second.Need<Element>().Height = 150;
        Assert.Equal((0, 80), Place(first));
        // Now the box of 150 comes first: 150 - 20 - 150 - 10 - 50 = -80.
        second.SiblingIndex = 0;
        Assert.Equal((0, -80), Place(first));
        // A box that is switched off takes neither room nor a gap, so 200 + 60 by 100 + 40 remain.
        second.ActiveSelf = false;
        Assert.Equal((new Vector2(260, 140), (0, 0)), (bubble.Need<Element>().Size, Place(first)));
        second.ActiveSelf = true;
        first.Destroy();
        Assert.Equal(new Vector2(360, 190), bubble.Need<Element>().Size);
    }

    [Fact]
    public void A_bubble_grows_with_its_text()
    {
        var bubble = Box(0, 0, float.NaN, float.NaN);
        bubble.Add<Column>().Padding = [40];
        var text = new SceneObject("Text", bubble).Add<Label>();
        text.Element.Width = 400;
        text.Text = "سلام!";
        var small = bubble.Need<Element>().Size;
        text.Text = "سلام! امروز با هم به باغ می‌رویم و برای خرگوش هویج می‌چینیم.";

        Assert.Equal(480, small.X);
        // The short text fills one line, so with 80 of padding taken off, the quotient of the
        // heights is the number of lines.
        Assert.Equal(text.LineCount, (bubble.Need<Element>().Height - 80) / (small.Y - 80), 0.01);
        Assert.InRange(text.LineCount, 2, 4);
    }

    [Fact]
    public void A_column_that_makes_its_texts_narrow_is_as_high_as_they_then_are()
    {
        // Width must be settled before height here: the column hands its 300 to the text, the text
        // wraps, and only then is the column's height known.
        var column = Box(0, 0, 300, float.NaN);
        column.Add<Column>().FillAcross = true;
        var text = new SceneObject("Text", column).Add<Label>();
        text.Text = "زومی امروز با هم به باغ می‌رویم و هویج می‌چینیم.";
        // Zero means that the top edges of text and column meet.
        Assert.Equal(0, column.Need<Element>().Height / 2 - text.Element.Height / 2 - Place(text.Object).Item2, 0.01);
        Assert.InRange(text.LineCount, 2, 5);
        Assert.Equal(text.Element.Height, column.Need<Element>().Height, 0.01);
    }

    [Fact]
    public void A_Persian_row_begins_at_the_right_and_a_grid_too()
    {
        var row = Box(0, 0, 500, 100);
        var line = row.Add<Row>();
        (line.RightToLeft, line.Align, line.Spacing) = (true, new Vector2(1, 0.5f), 10);
        var inRow = new[] { Box(0, 0, 100, 100, row), Box(0, 0, 100, 100, row) };
        // The right edge is at 250, so the first box has its middle at 200 and the next one 100 +
        // 10 further left.
        Assert.Equal([(200, 0), (90, 0)], inRow.Select(Place));

        var grid = Box(0, -300, 230, 400);
        var cells = grid.Add<Grid>();
        (cells.RightToLeft, cells.Spacing, cells.Align) = (true, new Vector2(10), new Vector2(0.5f, 1));
        var inGrid = new[] { Box(0, 0, 1, 1, grid), Box(0, 0, 1, 1, grid), Box(0, 0, 1, 1, grid) };
        // Two cells and a gap are 210 wide and fit into 230, the third does not. Centred, the
        // right cell is at 55; the grid's top is at -100, so the rows are at -150 and -260.
        Assert.Equal([(55, -150), (-55, -150), (55, -260)], inGrid.Select(Place));
        // The boxes asked for 1 by 1; the grid's cell size wins.
        Assert.Equal(new Vector2(100), inGrid[0].Need<Element>().Size);
    }

    [Fact]
    public void Anchors_and_margins_stretch_with_the_space_around()
    {
        var panel = Box(100, 0, 600, 400);
        var bar = Box(0, 0, float.NaN, 80, panel).Need<Element>();
        (bar.Margins, bar.Anchor, bar.Pivot) = ([20, 0, 40, 0], Anchor.FillTop, new Vector2(0, 1));
        // The panel's left edge is at 100 - 300 = -200. Margins of 20 and 40 leave 540 of 600, and
        // the pivot at the top left corner puts the place at -180, 200.
        Assert.Equal((new Vector2(540, 80), (-180, 200)), (bar.Size, Place(bar.Object)));

        panel.Need<Element>().Size = new Vector2(800, 500);
        // Only the panel was changed; the bar follows with 800 - 60 = 740 and the new corner at
        // -280, 250.
        Assert.Equal((new Vector2(740, 80), (-280, 250)), (bar.Size, Place(bar.Object)));
        Assert.Equal((new Vector2(20, -80), new Vector2(-40, 0)), (bar.OffsetMin, bar.OffsetMax));

        bar.Position = At(0, 0);
        Assert.Equal((0, 0), Place(bar.Object));
        // A copy has to keep the place that was set by hand as well as the stretched width.
        var copy = panel.Copy(Root);
        Assert.Equal((new Vector2(740, 80), (0, 0)), (copy.Children[0].Need<Element>().Size, Place(copy.Children[0])));
    }

    [Fact]
    public void The_interface_goes_with_the_camera_and_keeps_its_size()
    {
        var corner = Box(0, 0, 100, 100).Need<Element>();
        (corner.Anchor, corner.Pivot) = (Anchor.TopLeft, new Vector2(0, 1));
        var camera = new SceneObject("Main Camera").Add<Camera>();
        camera.Position = new Vector2(30, 4);
        camera.Size = 10;
        Game.Frame();

        var seen = Camera.Main.ToScreen(corner.Position);
        Assert.Equal((0, 1080), (MathF.Round(seen.X), MathF.Round(seen.Y)));
        var clicks = 0;
        Button(300, 200).Clicked += () => clicks++;
        // With a camera of size 10 a design pixel covers twice the distance that At reckons with,
        // hence the factor 2 from the camera's own place.
        Play.Tap(camera.Position + 2 * At(300, 200));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_group_fades_and_a_mask_cuts_all_below()
    {
        var window = Box(0, 0, 200, 200);
        window.Add<RectMask>();
        window.Add<Group>().Alpha = 0.5f;
        Box(0, 0, 400, 400, window).Need<ImageView>().Color = SKColors.Black;
        using var bitmap = new SKBitmap(1920, 1080);
        using var canvas = new SKCanvas(bitmap);
        Camera.Main.Background = SKColors.White;
        Game.Frame();
        Game.Draw(canvas, 1920, 1080);

        // Black at half strength over white gives about 127.
        Assert.InRange(bitmap.GetPixel(960, 540).Red, 120, 135);
        // The window ends at 960 + 100 = 1060, while the black box in it would reach 1160, so at
        // 1070 only the mask keeps the background white.
        Assert.Equal(255, bitmap.GetPixel(1070, 540).Red);
    }

    [Fact]
    public void A_canvas_that_fills_the_window_has_its_buttons_at_the_edges_that_a_roaming_camera_reaches()
    {
        Camera.Main.Roams = true;
        // The ground is scaled up to lie behind the button, so that a pixel beside the button is
        // not white.
        var ground = new SceneObject("Ground").Add<SpriteRenderer>();
        (ground.SortingLayer, ground.Picture, ground.Object.LocalScale) = ("Background", Content.Picture("look/round-cream"), new Vector2(90));
        Root.Need<Canvas>().FillsWindow = true;
        var button = Button(-100, -100);
        var place = button.Need<Element>();
        place.Anchor = Anchor.TopRight;
        foreach (var (width, height) in ((int, int)[])[(900, 1600), (2400, 900), (1280, 720)])
        {
            Screen.Window = new SKSizeI(width, height);
            Game.Frame();
            using var bitmap = new SKBitmap(width, height);
            using var canvas = new SKCanvas(bitmap);
            Game.Draw(canvas, width, height);
            // In a high window it is larger.
            var size = Math.Min(width / 1920f, height / 1080f) * (height > width ? 1.4f : 1);
            // The button is 200 wide with its middle 100 from the edge, so 100 hits it and 210 is
            // just past its left side. At 900 by 1600 the size is 900 / 1920 * 1.4 = 0.656, which
            // puts the middle about 66 pixels from the right.
            Assert.Equal(SKColors.White, bitmap.GetPixel((int)(width - 100 * size), (int)(100 * size)));
            Assert.NotEqual(SKColors.White, bitmap.GetPixel((int)(width - 210 * size), (int)(100 * size)));
        }
        // The window is static and would otherwise keep its last size for whatever runs next.
        Screen.Window = default;
    }

    /// <summary>Where something is on the canvas, in whole design pixels from its middle.</summary>
    private static (int X, int Y) Place(SceneObject thing)
    {
        // Position is where the pivot lies: the middle for a plain Box, the top left corner for
        // the bar above. The camera is left out of it, so this fits only while the canvas lies
        // around the world's origin.
        var place = thing.Position * Screen.PixelsPerUnit;
        return ((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
    }
}
