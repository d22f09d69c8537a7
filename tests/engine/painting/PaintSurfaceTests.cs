namespace Velundra.Tests.Engine.Painting;

public sealed class PaintSurfaceTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color White = new(1, 1, 1);
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void AFingerPaintsWithoutGapsAndEachStrokeIsUndoneAtOnce()
    {
        var sheet = Sheet();
        var brush = sheet.Object.Add<FingerPaint>();
        (brush.Color, brush.Size) = (Red, 30);

        play.Drag(sheet.ToWorld(new Vector2(100, 100)), sheet.ToWorld(new Vector2(700, 400)), 0.1f);
        for (var x = 100; x <= 700; x += 10)
        {
            Assert.Equal(Red, sheet.ColorAt(new Vector2(x, 100 + (x - 100) / 2f)));
        }
        play.Tap(sheet.ToWorld(new Vector2(100, 500)));
        sheet.Undo();
        Assert.Equal((White, Red), (sheet.ColorAt(new Vector2(100, 500)), sheet.ColorAt(new Vector2(400, 250))));
        sheet.Undo();
        Assert.Equal((White, false), (sheet.ColorAt(new Vector2(400, 250)), sheet.CanUndo));
        sheet.Redo();
        Assert.Equal(Red, sheet.ColorAt(new Vector2(400, 250)));
    }

    [Fact]
    public void ColourStaysBetweenTheLines()
    {
        using var drawn = new SKBitmap(800, 600);
        using (var canvas = new SKCanvas(drawn))
        using (var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 10 })
        {
            canvas.Clear();
            canvas.DrawCircle(400, 300, 150, pen);
        }
        var sheet = Sheet(lines: Content.MakePicture(drawn));
        var (inside, outside, line) = (new Vector2(400, 300), new Vector2(100, 100), new Vector2(250, 300));

        Assert.True(sheet.Fill(inside, Red));
        Assert.Equal((Red, White), (sheet.ColorAt(inside), sheet.ColorAt(outside)));
        Assert.False(sheet.Fill(line, Red));

        var blue = new Color(0, 0, 1);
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
        dust.Stroke(new Vector2(0, 300), new Vector2(800, 300), new PaintBrush(300, Red) { Erases = true });
        Assert.InRange(dust.Covered, 0.48f, 0.52f);
    }

    [Fact]
    public void APaintingIsThereAgainAfterARestart()
    {
        var sheet = Sheet(keep: "test");
        sheet.Dab(new Vector2(200, 100), new PaintBrush(50, Red));
        sheet.Object.Destroy();
        play.Run(0.1f);
        Assert.Equal(Red, Sheet(keep: "test").ColorAt(new Vector2(200, 100)));

        File.WriteAllText(Folders.DataFile("paintings", "test.png"), "no picture");
        Assert.Equal(White, Sheet(keep: "test").ColorAt(new Vector2(200, 100)));
    }

    private static PaintSurface Sheet(Picture? lines = null, Color? ground = null, string keep = "") =>
        (PaintSurface)new SceneObject("Sheet").Add(new PaintSurface { Size = new Vector2(800, 600), Lines = lines, Ground = ground ?? White, Keep = keep });
}
