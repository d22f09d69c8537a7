using Velundra.Ui;

namespace Velundra.Tests.Ui.Gate;

public sealed class ParentGateTests : IDisposable
{
    private readonly Play play = new("Category");

    public void Dispose()
    {
        Mixer.MusicOn = true;
        play.Dispose();
    }

    [Fact]
    public void A_grown_up_finds_the_switches_for_sounds_and_a_child_does_not()
    {
        play.Run(1);
        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(0.5f);
        // Too old, too young, and a year that is corrected before it counts.
        Type("1319");
        Assert.StartsWith("این سال تولد یک بزرگ‌تر نیست", Find.Named<Label>("Question")!.Text);
        Type("1386");
        Type("013");
        play.Tap(Find.Named("KeyBack")!);
        Assert.Null(Find.Named("FamilySettings"));
        Assert.Equal(["0", "1", "", ""], Enumerable.Range(1, 4).Select(box => Find.Named($"Box{box}Text")!.Need<Label>().Text));
        play.Tap(Find.Named("CloseSheet")!);
        play.Run(0.2f);
        Assert.Null(Find.Named("ParentGate"));

        play.Tap(Find.Named("ToGrownUps")!);
        play.Run(0.5f);
        Type("1367");
        play.RunUntil(() => Scenes.Active.Name == "New Scene", "The grown-ups' side", 4);
        play.Run(1);
        play.Tap(Find.Named("ToSettings")!);
        play.Run(0.5f);
        play.Tap(Find.Named("MusicSwitch")!);
        play.Run(0.5f);
        Assert.Equal((false, 0), (Mixer.MusicOn, Store.Int("MusicOn", 1)));
        Assert.True(Find.Named("MusicSwitch")!.Child("Knob")!.Need<Element>().AnchoredPosition.X > 0, "The switch shows that it is off");
        // Here the app, which fills the screen, can be closed.
        Assert.False(Game.IsOver);
        play.Tap(Find.Named("ToClose")!);
        Assert.True(Game.IsOver);
    }

    /// <summary>
    /// Four keys a second for ten minutes, two hundred times. 66 of 10,000 years are right, and whoever errs has to rest, so about
    /// one child in twenty passes. Without the rest it would be more than every second one.
    /// </summary>
    [Fact]
    public void Children_that_tap_years_for_ten_minutes_hardly_ever_pass()
    {
        var now = new DateTime(2026, 5, 4, 10, 0, 0);
        Clock.WallClock = () => now;
        var random = new Random(1);
        var passed = 0;
        for (var child = 0; child < 200; child++)
        {
            GateTries.Pass();
            var isThrough = false;
            ParentGateController.Ask(() => isThrough = true);
            var gate = Find.Named<ParentGateController>("ParentGate")!;
            for (var taps = 0; taps < 2400 && !isThrough; taps++)
            {
                gate.OnKeyPressed(random.Next(11));
                now = now.AddSeconds(0.25);
            }
            passed += isThrough ? 1 : 0;
        }
        Assert.InRange(passed, 0, 16);
        GateTries.Pass();
        GateTries.Miss();
        GateTries.Miss();
        GateTries.Miss();
        // It lasts over a restart, and a grown-up who waits passes.
        Assert.InRange(GateTries.Rest, 1, 30);
        now = now.AddSeconds(31);
        Assert.Equal(0, GateTries.Rest);
    }

    private void Type(string year)
    {
        foreach (var digit in year)
        {
            play.Tap(Find.Named($"Key{digit}")!);
        }
    }
}
