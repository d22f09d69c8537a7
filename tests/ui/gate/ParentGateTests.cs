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
        Type("1339");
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
        // Here the app, which fills the screen, can be closed.
        Assert.False(Game.IsOver);
        play.Tap(Find.Named("ToClose")!);
        Assert.True(Game.IsOver);
    }

    private void Type(string year)
    {
        foreach (var digit in year)
        {
            play.Tap(Find.Named($"Key{digit}")!);
        }
    }
}
