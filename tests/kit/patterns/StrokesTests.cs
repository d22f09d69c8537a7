/*
 * Draws a finger across things in a small scene and checks what a stroke does to covers and to
 * something that counts touches. The constructor opens the scene for each test, and Press, Move
 * and Release then lead one finger, with a short Run after each move so that the game sees the
 * places in between.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public sealed class StrokesTests : IDisposable
{
    private const string Collider = "<CircleCollider radius=\"0.7\" isTrigger=\"true\" />";
    /// <summary>
    /// The covers reach 0.7 to either side of x = -1 and x = 1, so a wipe along y = 0 crosses both.
    /// The coin at (-4, 3) lies off that way.
    /// </summary>
    private readonly TestScenes scenes = new(
        $"Frogs=<Object name=\"Lid\" sprite=\"look/star\" at=\"-1 0\">{Collider}<Cover /></Object><Object name=\"Lid2\" sprite=\"look/star\" at=\"1 0\">{Collider}<Cover /></Object>"
        + $"<Object name=\"Coin\" sprite=\"look/heart\" at=\"-4 3\">{Collider}<ReturningItem /></Object><Object name=\"Frog\" at=\"0 -3\">{Collider}</Object>");

    private readonly Play play = new();

    public StrokesTests() => play.Open("Frogs");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    /// <summary>"Shoo them!": nobody lifts the finger between two. Who carries something past them means that.</summary>
    [Theory]
    [InlineData(-4, 0, 0)]
    [InlineData(-1, 0, 0)]
    [InlineData(-4, 3, 2)]
    public void One_wipe_takes_off_all_covers_in_its_way(float x, float y, int left)
    {
        var finger = play.Press(new Vector2(x, y));
        for (var step = 0; step < 40; step++)
        {
            // Forty steps of 0.15 lead from -3 to 2.85, past both covers.
            play.Move(finger, new Vector2(-3 + step * 0.15f, 0));
            play.Run(0.02f);
        }
        play.Release(finger, new Vector2(3, 0));
        play.Run(0.1f);
        Assert.Equal(left, Find.All<Cover>().Count());
    }

    /// <summary>A child that strokes a frog begins beside it and goes to and fro.</summary>
    [Fact]
    public void Stroking_counts_like_so_many_touches()
    {
        var frog = Find.Named("Frog")!.Add<FewTouches>();
        frog.times = 3;
        frog.Run(frog.Await());
        var finger = play.Press(new Vector2(-2, -3));
        for (var step = 0; step < 60; step++)
        {
            // The sine swings between -1 and 1 while the frog reaches only 0.7 from the middle, so
            // the finger leaves it at each turn and comes in again, more than the three times
            // needed.
            play.Move(finger, new Vector2(MathF.Sin(step * 0.2f), -3));
            play.Run(0.02f);
        }
        Assert.False(frog.IsAwaited);
    }
}
