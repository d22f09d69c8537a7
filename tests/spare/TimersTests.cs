/*
 * Checks the countdowns and waiting clocks by moving time by hand. Each test sets Clock.WallClock
 * through At, lets a frame pass so that the component reads it, and then looks at texts, visible
 * boxes and the keys in Store. Several timers share one start time through Store, so the moment at
 * which the first frame runs decides what later timers show. Only the clock button is measured in
 * played seconds instead.
 */
using Velundra.Spare;
using Velundra.Tests.Engine.Ui;

namespace Velundra.Tests.Spare;

public sealed class TimersTests : OnCanvas
{
    private static readonly DateTime Morning = new(2026, 5, 4, 8, 0, 0, DateTimeKind.Local);

    /// <summary>
    /// The test class is built anew for each test, so none inherits the hour at which another one
    /// stopped.
    /// </summary>
    public TimersTests() => At(TimeSpan.Zero);

    [Fact]
    public void A_countdown_goes_on_over_screens_and_restarts()
    {
        var first = Timer();
        Game.Frame();
        var begun = Store.Text("TimerStartTime");
        // Morning is a local time, so the offset depends on the machine and only its form is
        // checked.
        Assert.Matches(@"^2026-05-04T08:00:00\.0000000[+-]\d\d:\d\d$", begun);

        At(new TimeSpan(6, 56, 53));
        var second = Timer();
        Game.Frame();
        // Twelve hours less 6:56:53 leave 5:03:07. The second timer shows the same because it
        // takes up the kept start, which stays as it was.
        Assert.Equal(("05:03:07", "05:03:07", begun), (first.timerText!.Text, second.timerText!.Text, Store.Text("TimerStartTime")));
        // Half an hour before the start the wait grows to 12:30:00; a small step back does not
        // begin it anew.
        At(TimeSpan.FromMinutes(-30));
        Game.Frame();
        Assert.Equal("12:30:00", first.timerText.Text);

        var (prize, wrap) = (Box(0, 0, 9, 9), Box(0, 0, 9, 9));
        // Hidden beforehand, so that its showing below can only come from the timer.
        prize.ActiveSelf = false;
        (first.objectsToShowAfterTimer, first.objectsToHideAfterTimer) = ([prize], [wrap]);
        At(TimeSpan.FromHours(12));
        Game.Frame();
        Assert.Equal(("00:00:00", true, false, 1), (first.timerText.Text, prize.ActiveSelf, wrap.ActiveSelf, Store.Int("TimerDone")));
    }

    [Fact]
    public void A_clock_that_was_ten_years_ahead_keeps_nobody_waiting()
    {
        At(TimeSpan.FromDays(3650));
        Timer();
        Game.Frame();
        // The kept start now lies 3650 days ahead. Counted like the half hour above it would mean
        // a wait of years, so a full twelve hours must show instead.
        At(TimeSpan.Zero);
        var timer = Timer();
        Game.Frame();
        Assert.Equal("12:00:00", timer.timerText!.Text);
    }

    [Fact]
    public void One_surprise_comes_after_the_wait_and_the_wait_can_begin_again()
    {
        var timer = Root.Add<TimerManager>();
        timer.beforeTimerObject = Box(0, 0, 9, 9);
        timer.afterTimerObjects = [Box(0, 0, 9, 9), Box(0, 0, 9, 9), Box(0, 0, 9, 9)];
        Game.Frame();
        Assert.Equal((true, 0), (timer.beforeTimerObject.ActiveSelf, Shown()));
        At(TimeSpan.FromHours(13));
        Game.Frame();
        Assert.Equal((false, 1), (timer.beforeTimerObject.ActiveSelf, Shown()));
        timer.ResetTimer();
        Game.Frame();
        Assert.Equal((true, 0, false), (timer.beforeTimerObject.ActiveSelf, Shown(), Store.Has("TimerDone")));

        int Shown() => timer.afterTimerObjects.Count(prize => prize.ActiveSelf);
    }

    [Fact]
    public void A_button_waits_until_the_clock_is_full_each_time_it_is_shown()
    {
        var place = Box(0, 0, 9, 9);
        place.ActiveSelf = false;
        var clock = place.Add<ClockController>();
        (clock.fillImage, clock.targetButton) = (Box(0, 0, 9, 9).Need<ImageView>(), Button(0, 0));
        // The second round proves that showing the place empties the clock and locks the button
        // again. One second fills about half, and 2.1 seconds fill it all.
        for (var times = 0; times < 2; times++)
        {
            place.ActiveSelf = true;
            Play.Run(1);
            Assert.InRange(clock.fillImage.FillAmount, 0.45f, 0.55f);
            Assert.False(clock.targetButton.Interactable);
            Play.Run(1.1f);
            Assert.Equal((1, true), (clock.fillImage.FillAmount, clock.targetButton.Interactable));
            place.ActiveSelf = false;
        }
    }

    private static void At(TimeSpan since) => Clock.WallClock = () => Morning + since;

    private SimpleTimer Timer()
    {
        var timer = new SceneObject("Timer", Root).Add<SimpleTimer>();
        timer.timerText = new SceneObject("Text", Root).Add<Label>();
        return timer;
    }
}
