/*
 * Runs the app's changes of scene through Play: a test opens a scene or calls one of the ways out
 * of it, lets time pass, and compares the active scene's name and what Store has kept. The scenes
 * are made by the content field, so a result tells of the way chosen, not of what a real hub
 * holds. Scenes, Store, Screen and AppLinks are static, so a test must set them before the step
 * that reads them.
 */
using Velundra.App;
using Velundra.Kit;
using Velundra.Spare;

namespace Velundra.Tests.App;

/// <summary>From the first start to the hub, back from games, and in by links. The hubs are empty stand-ins.</summary>
public sealed class RoadTests : IDisposable
{
    /// <summary>
    /// Each name becomes both a file and a scene. "mapGarage", which a test below saves, is left
    /// out on purpose, so that a place without a scene can be tried.
    /// </summary>
    private static readonly string[] Places = ["Category", "_CategoryORS", "MapPolice", "Map", "HomeLibrery 1", "New Scene", "SomeGame"];

    /// <summary>
    /// Only three scenes say that games may return to them. "Map" does not, which is why the same
    /// saved name gives different results for a game's way back and for a button back. Fields are
    /// set in the order they are written, so the content is there before Play begins.
    /// </summary>
    private readonly TestContent content = new(
        ["kit", "ui", "app", "hub/pictures"],
        [("places/catalogue.tsv", "SomeGame\tskill\tبازی"), .. Places.Select(name => ($"places/{name}.xml", $"<Scene name='{name}' gamesReturn='{(name is "Category" or "_CategoryORS" or "MapPolice" ? "yes" : "")}'/>"))]);
    private readonly Play play = new();

    /// <summary>
    /// Play ends before the content it runs on. The window is static and would otherwise stay
    /// upright for the next test.
    /// </summary>
    public void Dispose()
    {
        play.Dispose();
        Screen.Window = default;
        content.Dispose();
    }

    [Fact]
    public void A_child_says_who_it_is_once_and_comes_straight_home_ever_after()
    {
        play.Open(Startup.FirstScene);
        play.RunUntil(() => IsIn("Zodiridador Ovivez"), "the question who is there", 3);
        // Two more seconds show that the question waits for an answer and doesn't pass by itself.
        play.Run(2);
        Assert.True(IsIn("Zodiridador Ovivez"));
        play.Tap(Find.Named("Children")!);
        play.RunUntil(() => IsIn("Loading"), "a moment of rest", 1);
        play.RunUntil(() => IsIn("Category"), "the hub", 2);

        // Nothing is cleared in between: this second start depends on what the tap on "Children"
        // has left behind.
        play.Open(Startup.FirstScene);
        play.RunUntil(() => IsIn("Category"), "the hub without a question", 4);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Whoever_is_there_finds_a_card_whatever_way_the_window_lies(int width, int height)
    {
        // Set before the scene opens, so that it is laid out for this window.
        Screen.Window = new SKSizeI(width, height);
        play.Open("Zodiridador Ovivez");
        play.Run(1);
        Assert.Equal(height > width, Screen.Height > Screen.Width);
        foreach (var card in new[] { Find.Named("Children")!, Find.Named("Parents")! })
        {
            // Two opposite corners are enough for an upright card: one of 4 by 6 has them at (-2,
            // -3) and (2, 3). They go through the card's own place and scale to the world and from
            // there to pixels, where both must lie inside the screen.
            var half = card.Need<Element>().Size / 2;
            var (low, high) = (Camera.Main.ToScreen(card.ToWorld(-half)), Camera.Main.ToScreen(card.ToWorld(half)));
            Assert.True(low.X > 0 && low.Y > 0 && high.X < Screen.Width && high.Y < Screen.Height, $"{card.Name}: {low} to {high}");
        }
    }

    [Fact]
    public void Grown_ups_who_passed_their_gate_are_led_to_their_side_once()
    {
        Store.Set("EnteredCategory", 1);
        Store.Set("ComingFromScene", 2);
        Store.Set("IsTimeLimitActive", 1);
        Scenes.Load("Zodiridador Ovivez");
        play.RunUntil(() => IsIn("New Scene"), "the parents' entry", 1);
        // The notice waits until somebody can read it.
        Assert.True(Store.Has("IsTimeLimitActive"));
        // The test changes nothing in Store before loading the same scene again, so the first
        // visit itself must have used up what led to the parents.
        Scenes.Load("Zodiridador Ovivez");
        play.RunUntil(() => IsIn("Category"), "the hub", 3);
    }

    /// <summary>
    /// Only a scene marked with gamesReturn is taken. "Map" exists without the mark, "SomeGame" is
    /// a game, "mapGarage" has no scene, and null leaves the key unset: these four end in
    /// "_CategoryORS".
    /// </summary>
    [Theory]
    [InlineData("MapPolice", "MapPolice")]
    [InlineData("Map", "_CategoryORS")]
    [InlineData("SomeGame", "_CategoryORS")]
    [InlineData("mapGarage", "_CategoryORS")] // not there
    [InlineData(null, "_CategoryORS")]
    public void From_a_game_the_way_leads_back_to_a_hub_and_pays_nothing(string? saved, string expected)
    {
        play.Open("SomeGame");
        if (saved is not null)
        {
            Store.Set("SavedScene", saved);
        }
        ReturnProtocol.LoadSavedScene();
        play.Run(0.1f);
        Assert.Equal(expected, Scenes.Active.Name);
        Assert.False(Store.Has("LastPlayedResult"));
    }

    /// <summary>
    /// Less strict than the way back from a game: "Map" and "HomeLibrery 1" are taken without the
    /// gamesReturn mark. A game and the scene that is already open still give way to
    /// "_CategoryORS".
    /// </summary>
    [Theory]
    [InlineData("Map", "Map")]
    [InlineData("HomeLibrery 1", "HomeLibrery 1")]
    [InlineData("SomeGame", "_CategoryORS")]
    [InlineData("Category", "_CategoryORS")] // where the child is already
    public void A_button_back_leads_neither_into_a_game_nor_nowhere(string saved, string expected)
    {
        play.Open("Category");
        Store.Set("SavedScene", saved);
        new SceneObject("Back").Add<LoadSceneButton>().LoadSavedSceneNew();
        play.Run(0.1f);
        Assert.Equal(expected, Scenes.Active.Name);
    }

    [Fact]
    public void Between_two_scenes_stands_what_the_first_one_says_and_only_once()
    {
        // Set once for two rounds. The second expects null, so showing the text must also use it
        // up.
        SceneLoader.textsceneToLoad = "می‌ریم خونه!";
        foreach (var caption in (string?[])["می‌ریم خونه!", null])
        {
            play.Open("Category");
            new SceneObject("Go").Add<LoadSceneButton>().LoadScene("Map");
            // After 0.9 seconds the scene between must still stand, and after 1.3 in all the goal
            // must be open. A change to the length of the pause has to keep between these two.
            play.Run(0.9f);
            Assert.Equal(("Loader 1", caption), (Scenes.Active.Name, Find.Named<Label>("Caption")?.Text));
            play.Run(0.4f);
            Assert.True(IsIn("Map"));
        }
    }

    /// <summary>
    /// The rows hold the rules for reading a link: %20 becomes a space, a ref counts even without a
    /// question mark, and "xref" or "subscene" must not pass for "ref" or "scene". A game and the
    /// parents' entry leave the child in "Category".
    /// </summary>
    [Theory]
    [InlineData("velundra://open?ref=a1-b2&scene=Map", "Map", "a1-b2")]
    [InlineData("velundra://open?scene=HomeLibrery%201", "HomeLibrery 1", null)]
    [InlineData("velundra:ref=", "Category", "")]
    [InlineData("velundra://open?xref=a&subscene=Map", "Category", null)]
    [InlineData("velundra://open?scene=SomeGame", "Category", null)]
    [InlineData("velundra://open?scene=New%20Scene", "Category", null)]
    public void A_link_opens_only_what_outsiders_may_open(string link, string scene, string? referrer)
    {
        play.Open("Category");
        new SceneObject("Links").Add<DeepLinkManager>();
        AppLinks.Add(link);
        play.Run(0.1f);
        Assert.Equal(scene, Scenes.Active.Name);
        // An empty referrer and none at all read the same as text, so HasReferrer has to tell them
        // apart: "velundra:ref=" sets it, a link without ref does not.
        Assert.Equal((referrer is not null, referrer ?? ""), (Store.Has("HasReferrer"), Store.Text("ReferrerID")));
        Assert.False(Store.Has("ComingFromScene"));

        // One link for each run.
        AppLinks.Add("velundra://open?scene=MapPolice");
        play.Run(0.1f);
        Assert.Equal(scene, Scenes.Active.Name);
    }

    [Fact]
    public void A_link_to_the_parents_side_waits_for_a_grown_up()
    {
        play.Open("Category");
        new SceneObject("Links").Add<DeepLinkManager>().HandleDeepLink("velundra://open?scene=New%20Scene");
        play.Run(1);
        // The first year is refused and changes nothing; the second can be typed straight after
        // it, without opening the question again.
        Type("1990");
        Assert.True(IsIn("Category"));
        Type("1365");
        play.RunUntil(() => IsIn("New Scene"), "the parents' entry", 3);
        // MainScene is written without the space that the scene's own name has. SavedScene is the
        // place where the link found the child.
        Assert.Equal(("NewScene", "Category", 1), (Store.Text("MainScene"), Store.Text("SavedScene"), Store.Int("ComingFromScene")));
    }

    [Fact]
    public void The_app_that_a_link_has_started_stays_with_the_question_for_a_grown_up()
    {
        // Queued before the start, so that the first scene already finds it.
        AppLinks.Add("velundra://open?scene=New%20Scene");
        play.Open(Startup.FirstScene);
        // The first start reaches its question within three seconds, so still being here shows
        // that the link holds it up. Closing the sheet lets it go on.
        play.Run(3);
        Assert.True(IsIn(Startup.FirstScene));
        play.Tap(Find.Named("CloseSheet")!);
        play.RunUntil(() => IsIn("Zodiridador Ovivez"), "the usual way", 3);
    }

    [Fact]
    public void A_link_takes_no_child_out_of_its_game_and_leaves_no_letter_behind()
    {
        play.Open("SomeGame");
        // The referrer of 500 characters is dropped, but the scene in the same link still counts.
        // In a game even a hub opens only after the year has been typed.
        new SceneObject("Links").Add<DeepLinkManager>().HandleDeepLink($"velundra://open?ref={new string('x', 500)}&scene=Category");
        play.Run(1);
        Assert.True(IsIn("SomeGame"));
        Assert.False(Store.Has("ReferrerID"));
        Type("1350");
        Assert.True(IsIn("Category"));
    }

    [Fact]
    public void A_second_start_hands_its_link_to_the_app_that_runs()
    {
        // With nobody listening the link can't be handed over, and the caller learns it from
        // false.
        Assert.False(AppLinks.HandOver("velundra://open?scene=Map"));
        // The listener asks for this variable anew through the lambda, so giving it another task
        // later changes how the running app seems to answer.
        var window = Task.CompletedTask;
        AppLinks.Listen(() => window);
        Eventually.True(() => AppLinks.HandOver("velundra://open?scene=Map"));
        string? link = null;
        Eventually.True(() => (link = AppLinks.Take()) is not null);
        Assert.Equal("velundra://open?scene=Map", link);

        // A web page may have made it: whoever hands it over would end an app that says nothing to it.
        Eventually.True(() => AppLinks.HandOver("velundra://open?scene=" + new string('x', 5000), TimeSpan.FromSeconds(5)));
        Assert.Null(AppLinks.Take());

        // One that has frozen hears nothing, though its pipe is there.
        window = new TaskCompletionSource().Task;
        Assert.False(AppLinks.HandOver("velundra://open?scene=Map", TimeSpan.FromSeconds(0.5)));
    }

    /// <summary>
    /// Taps the keys one after another, "1990" as Key1, Key9, Key9, Key0, with nothing to confirm
    /// at the end. The question must already be on the screen, or the keys aren't found.
    /// </summary>
    private void Type(string year)
    {
        foreach (var digit in year)
        {
            play.Tap(Find.Named($"Key{digit}")!);
        }
        play.Run(0.1f);
    }

    private static bool IsIn(string scene) => Scenes.Active.Name == scene;
}
