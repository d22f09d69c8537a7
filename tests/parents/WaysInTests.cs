/*
 * Plays the child's side of the game through Play and looks at which scene is active after buttons
 * are pushed. One test types digits to get past the night panel, the other pushes the buttons of a
 * scene one by one. Both look objects up by name or path in the scene that is running.
 */
namespace Velundra.Tests.Parents;

/// <summary>No button of the child's side leads to the grown-ups without asking first.</summary>
public sealed class WaysInTests : IDisposable
{
    private static readonly string[] GrownUps = ["New Scene", "Parents", "ParentsMenu"];

    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void From_the_night_only_a_grown_up_leads_back_to_the_settings()
    {
        ChildProfile.Begin();
        play.Open("Parents");
        Scenes.Put("SleepPanel");
        play.Run(1);
        play.Tap(Find.Named("NightOut")!);
        play.Run(0.5f);
        Assert.NotNull(Find.Named("SleepPanel"));
        // The tap on NightOut must leave the panel standing; it goes only after these digits.
        Typing.Feed("1365");
        play.Run(0.2f);
        Assert.Null(Find.Named("SleepPanel"));
    }

    [Theory]
    [InlineData("Zodiridador Ovivez")]
    [InlineData("Category")]
    [InlineData("_CategoryORS")]
    [InlineData("ButtonMap")]
    [InlineData("Map")]
    public void A_child_that_presses_everything_stays_on_its_side(string scene)
    {
        if (scene != "Zodiridador Ovivez")
        {
            // A family that is known isn't asked who is there.
            ChildProfile.Begin();
        }
        Store.Set("CutSceneHasPlayed", 1);
        Open();
        // Paths are kept, not the buttons themselves, because the scene is opened afresh before
        // each push. Where two buttons share a path, the first one found is pushed.
        var buttons = Find.All<Button>().Select(button => button.Object.Path).Distinct().ToArray();
        Assert.NotEmpty(buttons);
        var asked = 0;
        foreach (var path in buttons)
        {
            Open();
            Find.All<Button>().FirstOrDefault(button => button.Object.Path == path)?.Push();
            // Looking every half second, for three seconds, also catches a grown-ups' scene that
            // is left again soon.
            for (var second = 0; second < 6; second++)
            {
                play.Run(0.5f);
                Assert.DoesNotContain(Scenes.Active.Name, GrownUps);
            }
            asked += Find.Named("ParentGate") is not null || Find.Named("SumGate") is not null ? 1 : 0;
        }
        Assert.True(asked > 0 || scene == "Map", $"{scene} has no way to the grown-ups at all");
        play.TakeErrors();

        void Open()
        {
            Store.Delete("EnteredCategory");
            play.Open(scene);
            play.Run(1.5f);
        }
    }
}
