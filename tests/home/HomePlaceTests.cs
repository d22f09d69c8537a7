/*
 * Visits the house as a child does for the first time and later, and walks from there to the town,
 * the train and the hub. An empty store gives the first visit with its sofa, while the tests of
 * the open house set SceneToLoadTutorialMenuu before they open the scene. What is said and which
 * scene is active show whether a touch was taken, so the order of touches and waits is part of
 * what is tested.
 */
using Velundra.Home;
using Velundra.Kit;

namespace Velundra.Tests.Home;

/// <summary>A child visits Zumi at his house.</summary>
public sealed class HomePlaceTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void On_the_first_visit_the_sofa_waits_and_after_its_game_the_whole_house_is_open()
    {
        play.Open("Home");
        play.Run(0.5f);
        // He has not said yet what it is for.
        play.Tap(Find.Named("FirstSofa")!);
        // The early touch only makes the sofa say its name. The scene must still be Home half a
        // second later, for the sofa opens its game only once the welcome has begun.
        Assert.Equal("home/sofa", Sounds.Said?.Name);
        play.Run(0.5f);
        Assert.Equal("Home", Scenes.Active.Name);
        Assert.Null(Find.Named("House"));
        play.RunUntil(() => Sounds.Said?.Name == "home/welcome", "the welcome", 3);
        play.Tap(Find.Named("FirstTelevision")!);
        // The television must not break into the welcome: the same line is still being said after
        // the touch.
        Assert.Equal("home/welcome", Sounds.Said?.Name);
        play.Tap(Find.Named("FirstSofa")!);
        play.RunUntil(() => Scenes.Active.Name == "SofaGame", "the game of the sofa", 3);

        play.Run(1);
        // Stands for the way back out of a game without playing it to its end.
        ReturnProtocol.LoadSavedScene();
        play.RunUntil(() => Scenes.Active.Name == "Home", "the way back", 3);
        play.Run(2);
        Assert.Null(Find.Named("FirstVisit"));
        Assert.NotNull(Find.Named("House"));
        // Opening the house and coming back to it count as one visit each.
        Assert.Equal(2, Store.Int("SceneVisitCountHome"));

        // In the town a hand now shows where the train of games leaves.
        Store.Set("MapSceneLoaded", 1);
        play.Tap(Find.Named("Gate")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the town", 3);
        play.Run(7);
        Assert.NotNull(Find.Named("TrainHint"));
        play.Tap(Find.Named("ToTrain")!);
        play.RunUntil(() => Scenes.Active.Name == "MenuMiniGames", "the train", 5);
        play.Run(1.5f);
        play.Tap(Find.Named("Wagon0")!);
        play.RunUntil(() => Scenes.Active.Name != "MenuMiniGames", "a game", 5);
        play.Run(1);
        // A press, not a tap: the finger stays on the button while the time runs on, since this
        // one wants to be held.
        play.Press(Find.First<HoldButton>()!.Position);
        play.RunUntil(() => Scenes.Active.Name == "MenuMiniGames", "the train again", 3);
        play.Run(1.5f);
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => Scenes.Active.Name == "Map", "the way back into the town", 2);
    }

    [Fact]
    public void Things_say_their_names_and_open_once_and_what_leads_nowhere_is_not_there()
    {
        Store.Set("SceneToLoadTutorialMenuu", "1");
        play.Open("Home");
        play.Run(1.5f);
        var doors = Find.First<BuyManagerHome>()!;
        // Whatever the house lists must have a button that is active, so a thing without a place
        // to lead to may not be in the list.
        Assert.All(doors.scenes, thing => Assert.True(thing.loadButton!.Object.IsActive, $"{thing.loadButton.Object.Name} leads nowhere"));

        play.Tap(Find.Named("Cars")!);
        Assert.Equal("home/cars", Sounds.Said?.Name);
        // The second thing is touched right after the first. Still just one place opens, and it is
        // remembered that the way back leads to Home.
        play.Tap(Find.Named("Table")!);
        play.RunUntil(() => Scenes.Active.Name != "Home", "a game", 3);
        Assert.Equal(("CarStacking", "Home"), (Scenes.Active.Name, Store.Text("SavedScene")));
    }

    [Fact]
    public void A_long_name_comes_to_its_end_before_its_place_opens()
    {
        Store.Set("SceneToLoadTutorialMenuu", "1");
        play.Open("Home");
        play.Run(1.5f);
        play.Tap(Find.Named("Chest")!);
        var (name, begun) = (Sounds.Said!, Clock.Now);
        play.RunUntil(() => Scenes.Active.Name != "Home", "the place", 3);
        // The lower bound follows the length of the spoken name: one of 1.5 seconds allows the
        // place from 1.3 to 2 seconds after the touch. The upper bound is fixed, so a name longer
        // than 2.2 seconds could not pass.
        Assert.InRange(Clock.Now - begun, name.Length - 0.2, 2);
    }

    [Fact]
    public void Whoever_waits_is_shown_a_thing_and_the_house_stands_in_the_land_of_the_hub()
    {
        Store.Set("SceneToLoadTutorialMenuu", "1");
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Home");
        play.RunUntil(() => Find.Named<HandTutorial>("HandTutorial")!.IsShowing, "a hand that shows something", 8);
        play.Tap(Find.Named("Leave")!);
        play.RunUntil(() => Scenes.Active.Name == "Category", "the hub", 2);
        // A double tap goes no further.
        play.Run(0.2f);
        // Only 0.2 seconds after the hub has come this touch has no effect; a second later the hub
        // takes touches again.
        play.Tap(Find.Named("ToGrownUps")!);
        Assert.Null(Find.Named("ParentGate"));
        play.Run(1);
        play.Tap(Find.Named("ZumisHouse")!);
        play.RunUntil(() => Scenes.Active.Name == "Home", "his house", 2);
    }
}
