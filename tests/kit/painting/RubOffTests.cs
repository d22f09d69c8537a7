using Velundra.Kit;

namespace Velundra.Tests.Kit.Painting;

public class RubOffTests
{
    /// <summary>A window is wiped clear, another one soaped, each by strokes and by taps; half of a picture is not enough.</summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("lays=\"#FFFFFF\"", 1)]
    public void What_lies_on_a_thing_is_rubbed_off_or_on(string lays, float alpha)
    {
        using var scenes = new TestScenes(
            $"SoapedPane=<Object name=\"Pane\"><PaintSurface size=\"400 400\" ground=\"#FFFFFF00\" /><BoxCollider size=\"4 4\" isTrigger=\"true\" /><RubOff {lays} /></Object>");
        using var play = new Play("SoapedPane");
        var pane = Find.Named<RubOff>("Pane")!;
        var surface = pane.Need<PaintSurface>();
        if (lays == "")
        {
            surface.Stroke(surface.Size / 2, surface.Size / 2, new PaintBrush(900, new Color(0.6f, 0.5f, 0.4f)));
        }
        pane.Begin();

        play.Drag(new Vector2(-2, 1), new Vector2(2, 1));
        Assert.InRange(pane.Share, 0.1f, 0.5f);
        for (var taps = 0; taps < 8 && !pane.IsDone; taps++)
        {
            play.Tap(new Vector2(1, -1));
            play.Run(1);
        }
        Assert.True(pane.IsDone);
        Assert.Equal(alpha, surface.ColorAt(new Vector2(200, 300)).Alpha, 1);
    }
}
