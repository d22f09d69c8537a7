/*
 * Checks where the movements of the logo lead. Setting selectedAnimation is enough to start one:
 * the component notices the change while play runs its frames, and Look then reads place, size,
 * angle and transparency together. Each test begins with a fresh scene in which the logo stands at
 * 100, 50 in its plain size, and the expected ends are counted from there.
 */
using Velundra.Tests.Kit;
using Velundra.Ui;

namespace Velundra.Tests.Ui;

public sealed class LogoTests : IDisposable
{
    /// <summary>
    /// The logo's place is repeated in the numbers of the tests, and so is the 300 of Goal. Whoever
    /// moves them here has to change those as well.
    /// </summary>
    private readonly TestScenes scenes = new(
        """
        Named=<Object name="Page"><Canvas /><Object name="Goal"><Element anchoredPosition="300 -200" /></Object>
        <Use template="Logo" place="100 50"><LogoAnimation target="Goal" /></Use></Object>
        """);

    /// <summary>
    /// Opens the scene while the test is being built, so it has to come after the field that holds
    /// the scenes.
    /// </summary>
    private readonly Play play = new("Named");

    private static LogoAnimation Logo => Find.First<LogoAnimation>()!;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    /// <summary>Where each movement ends: place, size, angle and transparency.</summary>
    [Theory]
    [InlineData(AnimationType.ScaleUp, 100, 50, 1.2, 1.2, 0, 1)]
    [InlineData(AnimationType.ScaleDown, 100, 50, 0.5, 0.5, 0, 1)]
    [InlineData(AnimationType.ZoomIn, 100, 50, 2, 2, 0, 1)]
    [InlineData(AnimationType.Stretch, 100, 50, 1.5, 1, 0, 1)]
    [InlineData(AnimationType.Bounce, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.Pulse, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.SquashAndStretch, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.Rotate, 100, 50, 1, 1, 360, 1)]
    [InlineData(AnimationType.RotateBack, 100, 50, 1, 1, -360, 1)]
    [InlineData(AnimationType.RotateBounce, 100, 50, 1, 1, 180, 1)]
    [InlineData(AnimationType.Flip, 100, 50, -1, 1, 0, 1)]
    [InlineData(AnimationType.FadeOut, 100, 50, 1, 1, 0, 0)]
    [InlineData(AnimationType.SlideFromTop, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.SlideFromLeft, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.Shake, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.Wiggle, 100, 50, 1, 1, 0, 1)]
    [InlineData(AnimationType.ElasticMove, 0, 360, 1, 1, 0, 1)]
    // A third up the screen, which is measured from its foot; the logo from its middle.
    [InlineData(AnimationType.JumpingLogo, 100, -180, 1, 1, 0, 1)]
    public void Every_movement_ends_where_it_should(AnimationType movement, float x, float y, float width, float height, float angle, float alpha)
    {
        Logo.selectedAnimation = movement;
        play.Run(0.2f);
        // Bounce, Pulse, Shake and others end just as they began. Without this look in the middle,
        // a movement that never started would pass for them.
        Assert.NotEqual((new Vector2(100, 50), Vector2.One, 0, 1), Look());
        play.Run(2);
        var look = Look();
        Assert.Equal(x, look.Place.X, 0.01);
        Assert.Equal(y, look.Place.Y, 0.01);
        Assert.Equal(width, look.Size.X, 0.001);
        Assert.Equal(height, look.Size.Y, 0.001);
        Assert.Equal(angle, look.Angle, 0.01);
        Assert.Equal(alpha, look.Alpha, 0.001);
    }

    [Fact]
    public void The_first_choice_waits_to_be_chosen_again_and_an_endless_one_goes_on_below_the_next()
    {
        play.Run(1);
        // A choice that is already set when the scene opens moves nothing; only a change does.
        Assert.Equal(new Vector2(100, 50), Look().Place);
        Logo.selectedAnimation = AnimationType.FloatingMove;
        play.Run(0.5f);
        Logo.selectedAnimation = AnimationType.ZoomIn;
        play.Run(2.3f);
        // Read before the last 0.3 seconds: the height belongs to 2.8 seconds after the floating
        // began, the size below to 2.6 seconds after ZoomIn was chosen.
        var height = Look().Place.Y;
        play.Run(0.3f);
        Assert.Equal(new Vector2(2), Look().Size);
        Assert.Equal(50, height, 0.01);
        Logo.selectedAnimation = AnimationType.MoveToTarget;
        play.Run(2.1f);
        // Only the way across is compared with Goal, not the height.
        Assert.Equal(300, Look().Place.X, 0.01);
    }

    [Fact]
    public void A_second_turn_goes_all_the_way_round_again()
    {
        Logo.Rotate();
        play.Run(2.1f);
        Logo.Rotate();
        play.Run(1.02f);
        // The first turn has ended at 360. Halfway through the second the angle must be near 180,
        // which it reaches only if the turn starts from nothing again; a logo that stayed at 360
        // would fall outside the range.
        Assert.InRange(Look().Angle, 100, 260);
    }

    /// <summary>
    /// The angle is not brought back into one round, so a full turn reads 360 and a turn back -360.
    /// </summary>
    private static (Vector2 Place, Vector2 Size, float Angle, float Alpha) Look()
    {
        var logo = Logo.logo;
        return (logo.AnchoredPosition, logo.Object.LocalScale, logo.Object.LocalAngle, logo.Need<ImageView>().Alpha);
    }
}
