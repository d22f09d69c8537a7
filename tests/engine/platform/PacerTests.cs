namespace Velundra.Tests.Engine.Platform;

public class PacerTests
{
    [Theory]
    [InlineData(6, 23)]
    [InlineData(12, 47)]
    [InlineData(30, 60)]
    [InlineData(60, 60)]
    [InlineData(75, 60)]
    [InlineData(144, 60)]
    public void The_game_runs_sixty_frames_a_second_on_any_screen_and_nearly_so_on_a_slow_machine(int picturesPerSecond, int expected)
    {
        var now = 0L;
        var picture = 1_000_000_000L / picturesPerSecond;
        var pacer = new Pacer(() => now, time => now += time);
        var frames = 0;
        while (now < 10_000_000_000)
        {
            frames += pacer.Next();
            // Showing a picture waits for the screen.
            now = (now / picture + 1) * picture;
        }
        Assert.InRange(frames / 10.0, expected - 0.5, expected + 0.5);
    }

    [Fact]
    public void A_short_hitch_is_caught_up_and_a_long_one_forgotten()
    {
        var now = 0L;
        var pacer = new Pacer(() => now, time => now += time);
        pacer.Next();
        now += 3 * Pacer.Frame;
        Assert.Equal(3, pacer.Next());
        now += 3_000_000_000;
        Assert.Equal(1, pacer.Next());
        Assert.Equal(1, pacer.Next());
    }
}
