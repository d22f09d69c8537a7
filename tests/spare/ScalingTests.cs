using Velundra.Spare;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Spare;

public sealed class ScalingTests
{
    [Theory]
    [InlineData(720, 1280, 320, 0.6f)]
    [InlineData(719, 1280, 320, 0.67f)]
    [InlineData(1080, 2400, 240, 0.67f)]
    [InlineData(1440, 3200, 560, 0.6f)]
    [InlineData(1536, 2048, 320, 0.811f)]
    [InlineData(1080, 1920, 0, 0.67f)]
    public void Phones_and_tablets_match_apart(float width, float height, float dpi, float match) =>
        Assert.Equal(match, new VelundraResponsiveScaler().MatchFor(new Vector2(width, height), dpi));

    [Theory]
    [InlineData(1080, 1920, 0.396875f)]
    [InlineData(1536, 2048, 0.725f)]
    [InlineData(720, 1600, 0.2f)]
    [InlineData(1920, 1080, 0.9f)]
    public void The_shape_of_the_screen_decides(float width, float height, float match) =>
        Assert.Equal(match, new LayoutManager().MatchFor(width / height), 0.0001f);

    [Theory]
    [InlineData(720, 1280, 200, 80)]
    [InlineData(1440, 2560, 266.7f, 106.7f)]
    [InlineData(2048, 2732, 310, 124)]
    [InlineData(9000, 9000, 320, 128)]
    public void Elements_grow_within_limits(float width, float height, float wide, float high)
    {
        var size = new UIAdaptiveSizer().SizeFor(new Vector2(width, height));
        Assert.Equal(wide, size.X, 0.05f);
        Assert.Equal(high, size.Y, 0.05f);
    }

    [Fact]
    public void A_canvas_drawn_for_half_the_screen_fills_it()
    {
        using var scenes = new TestScenes(
            "Half=<Object name=\"Half\"><Canvas /><CanvasScaler referenceResolution=\"960 540\" match=\"0.5\" />"
            + "<Object name=\"Corner\"><Element anchor=\"TopRight\" /></Object></Object>");
        using var play = new Play("Half");
        Assert.Equal(960, Find.Named<Canvas>("Half")!.Size.X, 0.01f);
        var corner = Camera.Main.ToScreen(Find.Named("Corner")!.Position);
        Assert.Equal(1920, corner.X, 0.1f);
        Assert.Equal(1080, corner.Y, 0.1f);
    }
}
