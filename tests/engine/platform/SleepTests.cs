namespace Velundra.Tests.Engine.Platform;

public class SleepTests
{
    /// <summary>Seconds by which the clock on the wall has moved, and that of the machine's work.</summary>
    [Theory]
    [InlineData(600, 0.1, true)]
    [InlineData(600, 600, false)]
    [InlineData(0.5, 0.1, false)]
    [InlineData(-3600, 0.1, false)]
    public void A_machine_has_slept_when_time_passed_in_which_it_did_not_work(double wall, double work, bool slept)
    {
        var (onWall, atWork) = (1_000_000L, 5000L);
        var sleep = new Sleep(() => onWall, () => atWork);
        (onWall, atWork) = (onWall + (long)(wall * 1000), atWork + (long)(work * 1000));
        Assert.Equal(slept, sleep.IsOver());
        Assert.False(sleep.IsOver());
    }
}
