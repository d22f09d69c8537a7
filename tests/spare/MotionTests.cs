using Velundra.Spare;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Spare;

public sealed class MotionTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Moves=<Object name=\"From\" at=\"-2 0\" /><Object name=\"To\" at=\"2 2\" /><Object name=\"Star\" active=\"false\" />"
        + "<Object name=\"Flight\"><MoveInArc startPos=\"From\" targetPos=\"To\" Star=\"Star\" repeatCount=\"2\" /></Object>"
        + "<Object name=\"Look\" scale=\"2\"><ScaleAndRotateLooper startDelay=\"1\" /></Object>");

    private readonly Play play = new("Moves");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void A_star_flies_in_a_bow_as_often_as_wanted_and_is_gone()
    {
        var star = Find.First<MoveInArc>()!.Star!;
        Find.First<MoveInArc>()!.StartMoving();
        play.Run(0.5f);
        Assert.Equal(0, star.Position.X, 0.1f);
        Assert.Equal(2, star.Position.Y, 0.1f);
        play.Run(1);
        Assert.True(star.IsActive);
        Assert.Equal(0, star.Position.X, 0.1f);
        play.Run(0.6f);
        Assert.False(star.IsActive);
    }

    [Fact]
    public void What_swings_for_notice_rests_when_it_is_switched_off()
    {
        var look = Find.Named("Look")!;
        play.Run(0.9f);
        Assert.Equal(new Vector2(2), look.LocalScale);
        play.Run(0.8f);
        Assert.NotEqual(new Vector2(2), look.LocalScale);
        look.ActiveSelf = false;
        Assert.Equal(new Vector2(2), look.LocalScale);
        Assert.Equal(0, look.Angle);
        look.ActiveSelf = true;
        play.Run(0.9f);
        Assert.Equal(new Vector2(2), look.LocalScale);
    }
}
