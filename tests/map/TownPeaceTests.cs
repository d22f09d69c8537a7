using Velundra.Kit;
using Velundra.Map;

namespace Velundra.Tests.Map;

/// <summary>The town and its places with a child who waits, or who can't wait.</summary>
public sealed class TownPeaceTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void Left_alone_it_speaks_less_and_less_and_the_traffic_goes_on()
    {
        play.Open("Map");
        var first = LinesIn(5);
        LinesIn(5);
        var cars = Find.All<TownCar>().ToList();
        var places = cars.ConvertAll(car => car.Position);
        var last = LinesIn(5);
        Assert.InRange(first, 4, 25);
        Assert.InRange(last, 0, 5);
        Assert.All(cars.Zip(places), pair => Assert.NotEqual(pair.Second, pair.First.Position));
        Assert.Empty(play.CutLines);
    }

    [Fact]
    public void A_car_drives_round_Zumi_who_stands_in_its_lane()
    {
        play.Open("Map");
        play.Run(9);
        var car = Find.Named("car-red")!;
        var before = car.Position;
        play.Run(1);
        var ahead = Vector2.Normalize(car.Position - before);
        var zumi = TownChild.Zumi.Position = car.Position + ahead * 2.2f;
        play.RunUntil(() => Vector2.Dot(car.Position - zumi, ahead) > 0.7f, "the way round him", 8);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Zumi_is_led_within_three_seconds_of_the_first_touch(bool isBack)
    {
        play.Open("Map");
        if (isBack)
        {
            play.Run(9);
            MapPlayerReturnState.Instance!.CaptureReturn(new Vector2(2.8f, -4.1f), "");
            play.Open("Map");
        }
        var start = TownChild.Zumi.Position;
        for (var seconds = 0f; Vector2.Distance(start, TownChild.Zumi.Position) < 0.3f; seconds += 0.5f)
        {
            Assert.True(seconds < 3, $"Zumi has not moved after {seconds} s");
            // On the road before him.
            play.Tap(Camera.Main.Position + new Vector2(2, -2.9f));
            play.Run(0.4f);
        }
    }

    /// <summary>After the film of the beginning a hand shows the way home, and the one beside Zumi how to lead him.</summary>
    [Fact]
    public void On_the_second_visit_one_hand_shows_one_thing_at_a_time()
    {
        play.Open("Map");
        play.Run(12);
        Store.Set(WayMarks.FilmSeen, 1);
        play.Open("Map");
        var seen = (Home: false, Walk: false);
        for (var end = Clock.Now + 40; Clock.Now < end; play.Run(0.1f))
        {
            var (home, walk) = (Find.Named("HomeHand") is not null, Find.Named("WalkHint")!.Child("Hand") is { ActiveSelf: true });
            Assert.False(home && walk);
            seen = (seen.Home | home, seen.Walk | walk);
        }
        Assert.Equal((true, true), seen);
    }

    [Fact]
    public void Who_goes_calmly_from_house_to_house_hears_all_that_Zumi_says_to_its_end()
    {
        play.Open("Map");
        play.RunUntil(() => Find.First<MapEntryGreeting>() is { IsGreetingCompleted: true }, "Zumi's greeting", 20);
        Find.First<DynamicChallengeSpawner>()!.spawnChance = -1;
        var said = new HashSet<string>();
        play.Seen += () => said.Add(Sounds.Said?.Name ?? "");
        foreach (var house in (string[])["Police", "Garage", "Home", "IceCream", "Police", "Home", "Garage"])
        {
            Listen();
            play.Tap(Find.Named("FromAbove")!);
            play.Run(1);
            Listen();
            Find.First<BuildingNavigationPanel>()!.SelectBuilding(house);
            play.Run(1);
            Listen();
            TownChild.GoToTask(play, new Random(1));
            Listen();
            Find.First<CategorizedGameSuggestionManager>()!.CloseSuggestionPanel();
            play.Run(1);
        }
        Assert.Empty(play.CutLines);
        Assert.Contains(said, line => line.StartsWith("town/walk", StringComparison.Ordinal));

        void Listen()
        {
            play.RunUntil(() => Sounds.Said is null, "silence", 10);
            play.Run(0.3f);
        }
    }

    /// <summary>Near the house its picture fades, but not what the child means by touching it.</summary>
    [Fact]
    public void Who_taps_the_picture_of_the_house_again_and_again_comes_there()
    {
        play.Open("Map");
        play.RunUntil(() => Find.Named("Pointer")!.Need<Group>().CatchesTouches, "the picture of the house", 20);
        play.Run(3);
        var (house, place) = (TownChild.House, Vector2.Zero);
        for (var taps = 0; !CategorizedGameSuggestionManager.IsOpen; taps++)
        {
            Assert.True(taps < 60, $"Zumi is at {TownChild.Zumi.Position}");
            var pointer = Find.Named("Pointer")!;
            // Where it was seen last.
            place = pointer.Need<Group>().Alpha > 0.5f ? pointer.Position - Camera.Main.Position : place;
            play.Tap(Camera.Main.Position + place);
            play.Run(0.4f);
        }
        Assert.Equal(house.LocationId, MapPlayerReturnState.Instance!.ReturnLocationId);
    }

    [Fact]
    public void A_hand_that_rests_on_the_glass_keeps_nobody_waiting()
    {
        play.Open("Map");
        play.RunUntil(() => Find.First<MapEntryGreeting>() is { IsGreetingCompleted: true }, "Zumi's greeting", 20);
        play.Press(Camera.Main.Position + new Vector2(-6, -4));
        play.Run(4);
        TownChild.GoToTask(play, new Random(1));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.7f)]
    public void Zumi_goes_all_the_way_to_a_tap_however_long_a_small_finger_stays(float seconds)
    {
        play.Open("Map");
        play.RunUntil(() => Find.First<MapEntryGreeting>() is { IsGreetingCompleted: true }, "Zumi's greeting", 20);
        // The first touch ends what he was telling.
        play.Tap(TownChild.Zumi.Position + new Vector2(2, -1.9f));
        play.Run(5);
        var place = TownChild.Zumi.Position + new Vector2(4, -2);
        var glass = Camera.Main.ToScreen(place);
        var finger = play.Press(place);
        play.Run(seconds);
        // The finger stays where it is, and the view goes along with Zumi.
        play.Release(finger, Camera.Main.ToWorld(glass));
        play.RunUntil(() => Vector2.Distance(TownChild.Zumi.Position, place) < 0.5f, "his arrival", 4);
    }

    [Theory]
    [InlineData("ButtonMap")]
    [InlineData("MapPolice")]
    [InlineData("mapGarage")]
    public void Who_waits_on_a_map_with_buttons_is_greeted_and_shown_a_place_that_opens(string map)
    {
        play.Open(map);
        for (var time = 0; time < 2; time++)
        {
            play.RunUntil(() => Sounds.Said is not null, "a word", 18);
            play.RunUntil(() => HandTutorial.Here is { IsShowing: true }, "the hand", 1);
            play.RunUntil(() => HandTutorial.Here is { IsShowing: false } && Sounds.Said is null, "the end of the hint", 8);
        }
        play.Tap(HandTutorial.Here!.NextMove!.Value.Thing.Position + new Vector2(0, 0.5f));
        play.RunUntil(() => Scenes.Active.Name != map, "what the hand has shown", 5);
    }

    private int LinesIn(int minutes)
    {
        var (lines, last) = (0, Sounds.Said);
        for (var end = Clock.Now + minutes * 60; Clock.Now < end; last = Sounds.Said)
        {
            play.Run(0.05f);
            lines += Sounds.Said is { } said && said != last ? 1 : 0;
        }
        return lines;
    }
}
