/*
 * Finds every door that can be seen in a place, then enters the place anew for each door, once
 * with one tap and once with three, and compares where the child ends up. Enter makes each entry
 * alike, so that a place noted by Doors still fits later and a difference can only come from the
 * taps. Differences are gathered and reported together at the end.
 */
namespace Velundra.Tests.Hub;

/// <summary>
/// Small fingers tap twice or three times. Every door and card in the places where a child chooses leads to the same place then
/// as with one tap: not past it, not back again.
/// </summary>
public sealed class DoorsTests : IDisposable
{
    /// <summary>
    /// Scenes that only lie on the way. Follow waits until none of them is active before it takes
    /// down where it has come to.
    /// </summary>
    private static readonly string[] Between = ["Loading", "Loader 1", "LoadinCutScene"];

    /// <summary>What may lie over a place.</summary>
    private static readonly string[] Panels = ["Sheet", "Shelf", "KindPage", "Lesson", "FilmCorner", "Screen"];

    private readonly Play play = new();

    /// <summary>
    /// Skips the first visits of the hub and the house and gives coins, so that greetings and the
    /// sofa's game don't stand before the doors.
    /// </summary>
    public DoorsTests()
    {
        Store.Set("FirstCategoryEntered", 1);
        Store.Set("SceneToLoadTutorialMenuu", "1");
        Store.Set("Coins", 30);
    }

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("Category")]
    [InlineData("Category", "TabGames")]
    [InlineData("Category", "TabFilms")]
    [InlineData("Category", "TabBooks")]
    [InlineData("_CategoryORS")]
    [InlineData("_CategoryORS", "TabGames")]
    [InlineData("Home")]
    [InlineData("DailyPlan")]
    [InlineData("DailyPlan", "TabGames")]
    [InlineData("ReducedHome")]
    [InlineData("ReducedHome", "TabFilms")]
    [InlineData("LegacyCatalogue")]
    [InlineData("MenuMiniGames")]
    [InlineData("Map")]
    [InlineData("ButtonMap")]
    [InlineData("MapPolice")]
    [InlineData("mapGarage")]
    [InlineData("IceCreamMap")]
    [InlineData("Prow")]
    [InlineData("ShirtShop")]
    [InlineData("HomeLibrery 1")]
    [InlineData("cinama")]
    [InlineData("Gym")]
    [InlineData("VoiceRecorder")]
    public void Three_quick_taps_lead_where_one_does(string scene, string? opened = null)
    {
        var wrong = new List<string>();
        Enter(scene, opened);
        var doors = Doors();
        // Without a door the loop would check nothing and the test would pass.
        Assert.NotEmpty(doors);
        foreach (var (name, place) in doors)
        {
            if (scene == "Gym" && name == "Leave")
            {
                // The first tap asks whether it is meant.
                continue;
            }
            var one = Follow(1);
            var three = Follow(3);
            if (one != three)
            {
                wrong.Add($"{name}: {one}, but {three}");
            }

            string Follow(int taps)
            {
                Enter(scene, opened);
                // The place is kept as a point on the screen and turned back into the world for
                // each tap. If the first tap moves the camera or changes the scene, the finger
                // still comes down on the same spot of the glass.
                var screen = Camera.Main.ToScreen(place);
                for (var tap = 0; tap < taps; tap++)
                {
                    play.Tap(Camera.Main.ToWorld(screen));
                    // The pauses grow: 0.07 seconds after the first tap, 0.19 after the second and
                    // 0.31 after the third.
                    play.Run(0.07f + 0.12f * tap);
                }
                play.Run(3);
                play.RunUntil(() => !Between.Contains(Scenes.Active.Name), "the next scene", 5);
                play.Run(0.5f);
                // Names the scene and the panels that lie over it, for example "Category with
                // Shelf", so a panel that opened and closed again counts as a difference too.
                return string.Join(" with ", Panels.Where(panel => Find.Named(panel) is not null).Prepend(Scenes.Active.Name));
            }
        }
        Assert.True(wrong.Count == 0, $"{doors.Count} doors; " + string.Join("\n", wrong));
    }

    /// <summary>All that answers to a finger and can be seen, with its place.</summary>
    private static List<(string Name, Vector2 Place)> Doors()
    {
        // Three hundredths are left off at the edge: with a half width of 10, a door counts up to
        // 9.7 from the middle.
        var (view, half) = (Camera.Main.Position, new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight) * 0.97f);
        var doors = new List<(string, Vector2)>();
        foreach (var thing in Find.All<Button>().Where(button => button.IsUsable).Select(button => button.Object))
        {
            // A button counts only if a touch on its middle really reaches it; one that is covered
            // by something else is left out.
            if (IsSeen(thing.Position) && Above(Interface.At(thing.Position)) == thing)
            {
                doors.Add((thing.Name, thing.Position));
            }
        }
        // A thing may carry several colliders and is still one door. It counts only where no part
        // of the interface lies above it.
        foreach (var thing in Find.All<Collider>().Select(collider => collider.Object).Distinct())
        {
            if (IsSeen(thing.Position) && Interface.At(thing.Position) is null && TouchTargets.At(thing.Position) == thing)
            {
                doors.Add((thing.Name, thing.Position));
            }
        }
        return doors;

        bool IsSeen(Vector2 place) => Math.Abs(place.X - view.X) < half.X && Math.Abs(place.Y - view.Y) < half.Y;

        SceneObject? Above(SceneObject? thing) => TouchHandlers.Above(thing);
    }

    private void Enter(string scene, string? opened)
    {
        // The same seed at each entry, so that whatever is left to chance falls out alike for one
        // tap and for three.
        Chance.Seed(1);
        // A row of the older catalogue moves on with each game that was opened.
        Store.Delete("SelectedGameIndex");
        play.Open(scene);
        play.Run(2);
        if (opened is not null)
        {
            play.Tap(Find.Named(opened)!);
            play.Run(1);
        }
    }
}
