/*
 * Checks that an app left open for a month plays and moves as on its first day. One test compares
 * how long a game takes, the other the largest turn between frames, each measured before and after
 * the month. Play.OpenFor is static, so Dispose sets it back to 0 for the tests that follow.
 */
using Velundra.Games.Science.Maze;
using Velundra.Kit;

namespace Velundra.Tests.App;

/// <summary>Families close the lid, not the app.</summary>
public sealed class OpenForWeeksTests : IDisposable
{
    /// <summary>
    /// 2,678,400 seconds. Floats of this size lie 0.25 seconds apart, so a motion reckoned from a
    /// float clock would jerk.
    /// </summary>
    private const float Month = 31 * 24 * 3600;

    public void Dispose() => Play.OpenFor = 0;

    [Theory]
    [InlineData("KeysGame")]
    [InlineData("CarPlatformer")]
    public void A_game_is_played_to_its_star_as_on_the_first_day(string game)
    {
        var first = Children.Listens(game);
        Play.OpenFor = Month;
        Assert.InRange(Children.Listens(game).Seconds, 0.8f * first.Seconds, 1.2f * first.Seconds);
    }

    [Fact]
    public void What_sways_and_turns_by_itself_does_so_as_smoothly_as_on_the_first_day()
    {
        using var play = new Play();
        SceneObject[] things = [new("Branch"), new("Swing"), new("Pinwheel"), new("Wheel")];
        things[0].Add<Sway>();
        things[1].Add<Swing>().rest = 10;
        things[2].Add<RotateLoop>();
        things[3].TurnBy(360, 3).Repeat();
        play.Run(1);
        var first = Array.ConvertAll(things, LongestStep);

        // One frame that lasts a month, for all but physics.
        Clock.Advance(Month);
        Lifecycle.Frame();
        Tweens.Frame();
        play.Run(1);
        for (var i = 0; i < things.Length; i++)
        {
            Assert.InRange(LongestStep(things[i]), 0.9f * first[i], 1.1f * first[i]);
        }

        // Degrees from frame to frame.
        float LongestStep(SceneObject thing)
        {
            var longest = 0f;
            for (var end = Clock.Now + 6; Clock.Now < end;)
            {
                var before = thing.LocalAngle;
                play.Run(0.01f);
                // The remainder takes the short way round: from 359 to 1 degree is a step of 2,
                // not 358.
                longest = Math.Max(longest, Math.Abs(MathF.IEEERemainder(thing.LocalAngle - before, 360)));
            }
            return longest;
        }
    }
}
