/*
 * Paints on sheets of 800 by 600 and reads single places back to check colour, undo, covered area
 * and what is kept on disk. Some tests move a finger through `play`, with FingerPaint turning it
 * into strokes; others call Dab, Stroke and Fill on the surface and close an undo step with
 * EndStep. Places are in the sheet's own coordinates, so they need ToWorld before a finger can use
 * them. Tests that give a `keep` name read and write paintings/test.png, and after Destroy they
 * run a few frames before opening the same name again.
 */
namespace Velundra.Tests.Engine.Painting;

public sealed class PaintSurfaceTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color White = new(1, 1, 1);
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no two tests share this scene, and
    /// Dispose ends it after each one.
    /// </summary>
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void AFingerPaintsWithoutGapsAndEachStrokeIsUndoneAtOnce()
    {
        var sheet = Sheet();
        var brush = sheet.Object.Add<FingerPaint>();
        (brush.Color, brush.Size) = (Red, 30);

        // The way rises by half of what it goes sideways, so at x = 400 the paint must lie at y =
        // 250. The loop looks every 10 units, closer than the brush is wide, so a gap between two
        // finger positions would show.
        play.Drag(sheet.ToWorld(new Vector2(100, 100)), sheet.ToWorld(new Vector2(700, 400)), 0.1f);
        for (var x = 100; x <= 700; x += 10)
        {
            Assert.Equal(Red, sheet.ColorAt(new Vector2(x, 100 + (x - 100) / 2f)));
        }
        // The tap is a second stroke. The first Undo may take back only the tap, and the second
        // has to take back the whole drag at once, however many frames it lasted.
        play.Tap(sheet.ToWorld(new Vector2(100, 500)));
        sheet.Undo();
        Assert.Equal((White, Red), (sheet.ColorAt(new Vector2(100, 500)), sheet.ColorAt(new Vector2(400, 250))));
        sheet.Undo();
        Assert.Equal((White, false), (sheet.ColorAt(new Vector2(400, 250)), sheet.CanUndo));
        sheet.Redo();
        Assert.Equal(Red, sheet.ColorAt(new Vector2(400, 250)));
    }

    [Fact]
    public void AWorkerStillPaintsASurfaceThatHasGone()
    {
        var sheet = Sheet();
        sheet.Fill(new Vector2(400, 300), Red);
        // The view turns y over, because a canvas counts it downwards, and puts the world's origin
        // at pixel (10, 10), the one that is read at the end.
        var view = Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateTranslation(10, 10);
        using var recorder = new SKPictureRecorder();
        new Painter().Draw(recorder.BeginRecording(SKRect.Create(20, 20)), view, [sheet], SKRect.Create(20, 20));
        using var drawing = recorder.EndRecording();
        // The recording is played back only after the surface is destroyed and a frame has passed,
        // so it must hold on to the pixels it draws without help from the surface.
        sheet.Object.Destroy();
        Game.Frame();

        using var window = new SKBitmap(20, 20);
        using var canvas = new SKCanvas(window);
        canvas.DrawPicture(drawing);
        Assert.Equal(SKColors.Red, window.GetPixel(10, 10));
    }

    /// <summary>An hour of painting: what can be undone must not fill the memory, and comes back to the pixel.</summary>
    [Fact]
    public void UndoWeighsLittleAndBringsBackEachPixel()
    {
        var sheet = Sheet();
        var crayon = new BrushRecipe(0.3f, brush => brush.Mark(Chance.Range(1f, 2f), 1, Chance.Range(0.2f, 0.6f)));
        // Holds four looks in the end: the blank sheet and those after 10, 20 and 30 strokes. The
        // first is taken before memory is measured, which is why the sum further down skips it.
        var looks = new List<byte[]> { Look() };
        var before = GC.GetTotalMemory(forceFullCollection: true);
        for (var stroke = 0; stroke < 30; stroke++)
        {
            var from = new Vector2(Chance.Range(0f, 800f), Chance.Range(0f, 600f));
            var to = new Vector2(Chance.Range(0f, 800f), Chance.Range(0f, 600f));
            // Even strokes use the crayon with its random marks, odd ones the plain brush, so both
            // kinds of stroke go through undo.
            sheet.Stroke(from, to, new PaintBrush(60, Red) { Recipe = stroke % 2 == 0 ? crayon : null });
            sheet.EndStep();
            if (stroke % 10 == 9)
            {
                looks.Add(Look());
            }
        }
        var kept = GC.GetTotalMemory(forceFullCollection: true) - before - looks.Skip(1).Sum(look => look.Length);
        // 6 << 20 is 6,291,456 bytes, about 210,000 for each of the 30 strokes. Whole copies of
        // the sheet at four bytes a pixel would take 1,920,000 each, so keeping one per stroke
        // fails here.
        Assert.InRange(kept, 0, 6 << 20);

        for (var ten = 2; ten >= 0; ten--)
        {
            // Ten undos lead from 30 strokes to looks[2], then to looks[1] and the blank looks[0].
            // The count works only if each stroke has become exactly one step.
            Repeat(sheet.Undo);
            Assert.Equal(looks[ten], Look());
        }
        Assert.False(sheet.CanUndo);
        Repeat(sheet.Redo);
        Assert.Equal(looks[1], Look());

        // ToArray takes the pixels out of the image, so later strokes can't change a look that was
        // kept.
        byte[] Look() => sheet.Copy().Image.PeekPixels().GetPixelSpan().ToArray();

        static void Repeat(Action action)
        {
            for (var i = 0; i < 10; i++)
            {
                action();
            }
        }
    }

    [Fact]
    public void WhatWasUndoneBeforeANewStrokeNeverComesBack()
    {
        var sheet = Sheet();
        Vector2[] places = [new(100, 100), new(400, 100), new(700, 100)];
        Paint(places[0]);
        Paint(places[1]);
        sheet.Undo();
        // A new stroke after an undo drops what could have been redone. The history is now places
        // 0 and 2, so two undos empty it and place 1 stays white throughout.
        Paint(places[2]);
        sheet.Undo();
        Assert.Equal([Red, White, White], places.Select(sheet.ColorAt));
        sheet.Undo();
        Assert.Equal([White, White, White], places.Select(sheet.ColorAt));
        Assert.False(sheet.CanUndo);

        void Paint(Vector2 place)
        {
            sheet.Dab(place, new PaintBrush(50, Red));
            sheet.EndStep();
        }
    }

    [Fact]
    public void AStrokeThatChangesNothingIsNoStep()
    {
        var sheet = Sheet();
        sheet.Dab(new Vector2(100, 100), new PaintBrush(50, Red));
        sheet.EndStep();
        // White on white alters no pixel, so this EndStep must add nothing to the history.
        // Otherwise the single Undo below would be spent on it and the red dab would stay.
        sheet.Dab(new Vector2(400, 300), new PaintBrush(50, White));
        sheet.EndStep();
        sheet.Undo();
        Assert.Equal(White, sheet.ColorAt(new Vector2(100, 100)));
    }

    /// <summary>Also where the finger has jumped far and where the colour may not leave its area.</summary>
    [Fact]
    public void ACrayonLeavesNoGapsAndRestingAddsOnlyWhatItsToolAdds()
    {
        var sheet = Sheet();
        var spray = new BrushRecipe(0.3f, brush => brush.Mark(2, strength: 0.1f), restsAt: 10);
        var brush = sheet.Object.Add<FingerPaint>();
        (brush.Color, brush.Size, brush.Recipe, brush.StaysWithinLines) = (Red, 60, spray, true);
        play.Drag(sheet.ToWorld(new Vector2(50, 300)), sheet.ToWorld(new Vector2(750, 300)), 0.03f);
        for (var x = 50; x <= 750; x += 10)
        {
            // White has a green of 1 and red has 0, so anything up to 0.95 proves that some paint
            // arrived. One mark at a strength of 0.1 would leave about 0.9.
            Assert.InRange(sheet.ColorAt(new Vector2(x, 300)).Green, 0, 0.95f);
        }
        play.Tap(sheet.ToWorld(new Vector2(400, 100)), hold: 1);
        // If each mark covers a tenth of the white that is left, ten of them leave 0.9 to the
        // power of 10, about 0.35 of the green. The range admits 9 to 13 such marks, so resting
        // may neither stop the spray nor flood the place.
        Assert.InRange(sheet.ColorAt(new Vector2(400, 100)).Green, 0.25f, 0.42f);
    }

    /// <summary>A child that wipes slowly moves a hair's breadth in each frame, and each of them counts.</summary>
    [Fact]
    public void TheShortestStrokeLeavesItsMark()
    {
        var sheet = Sheet();
        var way = new Vector2(1, 0);
        // 200 strokes of one unit each, with a soft brush 100 wide. Their small shares must add up
        // to exactly red; if each were rounded away, the colour would stop short of it. The second
        // place checked is only 5 units from the end of the way.
        for (var at = new Vector2(100, 100); at.X < 300; at += way)
        {
            sheet.Stroke(at, at + way, new PaintBrush(100, Red) { Softness = 0.3f });
        }
        Assert.Equal((Red, Red), (sheet.ColorAt(new Vector2(200, 100)), sheet.ColorAt(new Vector2(295, 100))));
    }

    [Fact]
    public void ColourStaysBetweenTheLines()
    {
        using var drawn = new SKBitmap(800, 600);
        using (var canvas = new SKCanvas(drawn))
        using (var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 10 })
        {
            canvas.Clear();
            // The pen covers distances from 145 to 155 around the middle. The place called `line`
            // is 150 away, in the middle of the stroke, and `outside` about 360.
            canvas.DrawCircle(400, 300, 150, pen);
        }
        var sheet = Sheet(lines: Content.MakePicture(drawn));
        var (inside, outside, line) = (new Vector2(400, 300), new Vector2(100, 100), new Vector2(250, 300));

        Assert.True(sheet.Fill(inside, Red));
        Assert.Equal((Red, White), (sheet.ColorAt(inside), sheet.ColorAt(outside)));
        Assert.False(sheet.Fill(line, Red));

        var blue = new Color(0, 0, 1);
        // The stroke crosses the line on its way out. `Within` holds it to the area around its
        // start, so its far end must stay white.
        sheet.Stroke(inside, outside, new PaintBrush(40, blue) { Within = sheet.AreaAround(inside) });
        Assert.Equal((blue, White), (sheet.ColorAt(inside), sheet.ColorAt(outside)));
    }

    [Fact]
    public void WhatIsWipedShowsWhatLiesBehindAndHowMuchIsLeft()
    {
        var dust = Sheet(ground: new Color(0.5f, 0.5f, 0.5f, 0));
        Assert.Equal(0, dust.Covered);
        dust.Fill(new Vector2(5, 5), Red);
        Assert.Equal(1, dust.Covered);
        // A band 300 wide along the middle of a sheet 600 high wipes away half of it, so about 0.5
        // stays covered.
        dust.Stroke(new Vector2(0, 300), new Vector2(800, 300), new PaintBrush(300, Red) { Erases = true });
        Assert.InRange(dust.Covered, 0.48f, 0.52f);
    }

    /// <summary>A mower, a cloth, a watering can: each frame is a stroke by itself, much shorter than the tool is wide.</summary>
    [Fact]
    public void ASlowToolWipesAsWellAsAQuickOne()
    {
        var dust = Sheet(ground: new Color(0.5f, 0.5f, 0.5f, 0));
        dust.Fill(new Vector2(5, 5), Red);
        // The same band as one long stroke would wipe, made of 400 strokes of 2 units. The lower
        // limit is a little looser than for the single stroke.
        for (var x = 0; x < 800; x += 2)
        {
            dust.Stroke(new Vector2(x, 300), new Vector2(x + 2, 300), new PaintBrush(300, Red) { Erases = true });
        }
        Assert.InRange(dust.Covered, 0.45f, 0.52f);
    }

    [Fact]
    public void APaintingIsThereAgainAfterARestart()
    {
        var sheet = Sheet(keep: "test");
        sheet.Dab(new Vector2(200, 100), new PaintBrush(50, Red));
        // No EndStep has closed the dab, so leaving the sheet must save an unfinished step too.
        sheet.Object.Destroy();
        play.Run(0.1f);
        Assert.Equal(Red, Sheet(keep: "test").ColorAt(new Vector2(200, 100)));

        // A file that can't be read as a picture must lead to a blank sheet and not to an
        // exception.
        File.WriteAllText(Folders.DataFile("paintings", "test.png"), "no picture");
        Assert.Equal(White, Sheet(keep: "test").ColorAt(new Vector2(200, 100)));
    }

    /// <summary>Forty power cuts, each at another moment of one long stroke that never ends.</summary>
    [Fact]
    public void APowerCutCostsHalfASecondOfPaintingAtMost()
    {
        using var home = new TestHome();
        var sheet = Sheet(keep: "test");
        var brush = sheet.Object.Add<FingerPaint>();
        (brush.Color, brush.Size) = (Red, 8);
        var way = new List<Vector2> { new(690, 300) };
        var finger = play.Press(sheet.ToWorld(way[0]));
        for (var cut = 0; cut < 40; cut++)
        {
            for (var frames = Chance.Range(1, 40); frames > 0; frames--)
            {
                // A spiral that doesn't cross its own track: one turn takes about 126 points and
                // narrows the radius by about 21, more than the brush's 8. A place missing from
                // the file therefore can't be hidden by paint from a later turn. Even 1600 points
                // leave a radius of 18.
                way.Add(new Vector2(400, 300) + (290 - way.Count * 0.17f) * new Vector2(MathF.Cos(way.Count * 0.05f), MathF.Sin(way.Count * 0.05f)));
                play.Move(finger, sheet.ToWorld(way[^1]));
                // A disk that has every file at once: what counts here is how often it gets one.
                PictureSaving.Finish();
            }
            // With 30 points or fewer there is nothing to check: SkipLast gives an empty list, so
            // the null is not touched. Beyond that the file must exist and be readable at each
            // cut.
            using var left = way.Count > 30 ? SKBitmap.Decode(Folders.DataFile("paintings", "test.png")) : null;
            // The last 30 points may be missing, half a second at 60 frames a second. A bitmap
            // counts its rows from the top and the sheet from the bottom, so y = 300 is found in
            // row 299.
            Assert.All(way.SkipLast(30), place => Assert.Equal(0, left!.GetPixel((int)place.X, 599 - (int)place.Y).Green));
        }
    }

    /// <summary>A full disk refuses the painting; the child leaves the sheet and comes back, and then there is room again.</summary>
    [Fact]
    public void WhatTheDiskHasRefusedIsThereAndIsWrittenWhenThereIsRoom()
    {
        using var home = new TestHome();
        var place = new Vector2(200, 100);
        // The hook is static and would make later tests fail as well, so the finally block has to
        // put the real flush back even when an assertion throws.
        WholeFile.Flush = _ => throw new IOException("no room");
        try
        {
            var sheet = Sheet(keep: "test");
            sheet.Dab(place, new PaintBrush(50, Red));
            play.Run(0.1f);
            PictureSaving.Finish();
            sheet.Object.Destroy();
            play.Run(0.1f);
            // There is no file at this point, so the new sheet can get the red only from what is
            // still held in memory.
            Assert.Equal(Red, Sheet(keep: "test").ColorAt(place));
            // A refused write may leave nothing behind, not even a half-written file under another
            // name.
            Assert.Empty(Directory.GetFiles(Path.Combine(home.Folder.FullName, "paintings")));
        }
        finally
        {
            WholeFile.Flush = RandomAccess.FlushToDisk;
        }
        // Nothing here asks for another save. The refused picture must be written without being
        // told to, so the test waits for the file.
        Eventually.True(() => File.Exists(Folders.DataFile("paintings", "test.png")), "The file");
        using var kept = SKBitmap.Decode(Folders.DataFile("paintings", "test.png"));
        Assert.Equal(SKColors.Red, kept.GetPixel(200, 500));
    }

    [Fact]
    public void AClearedSheetGivesBackWhatWasOnItAlsoWhenItWasClosed()
    {
        using var home = new TestHome();
        var place = new Vector2(200, 100);
        var sheet = Sheet(keep: "test");
        sheet.Dab(place, new PaintBrush(50, Red));
        sheet.EndStep();
        sheet.Clear();
        sheet.Object.Destroy();
        play.Run(0.1f);
        sheet = Sheet(keep: "test");
        // The clearing can still be undone after closing and reopening, but only the clearing:
        // once it is taken back, the dab's own step is gone and CanUndo is false.
        Assert.Equal((White, true), (sheet.ColorAt(place), sheet.CanUndo));
        sheet.Undo();
        Assert.Equal((Red, false), (sheet.ColorAt(place), sheet.CanUndo));
        sheet.Object.Destroy();
        play.Run(0.1f);
        Assert.Equal((Red, false), (Sheet(keep: "test").ColorAt(place), Sheet(keep: "test").CanUndo));
    }

    /// <summary>
    /// An unpainted place reads as white unless a test gives another ground, and the checks for
    /// White rely on that.
    /// </summary>
    private static PaintSurface Sheet(Picture? lines = null, Color? ground = null, string keep = "") =>
        (PaintSurface)new SceneObject("Sheet").Add(new PaintSurface { Size = new Vector2(800, 600), Lines = lines, Ground = ground ?? White, Keep = keep });
}
