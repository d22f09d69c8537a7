/*
 * Rides through the changing lands and checks their order, the friends who stand beside the road,
 * the bus that rests, and the buttons in windows of different shapes. A tap on a land's button
 * asks for it; `BiomeManager` then raises `Entered` and `Arrived`, on which the tests count and
 * measure. Friends are tapped at their place in the picture, so they are chosen with `Physics.At`,
 * which tells who would really be touched there.
 */
using Velundra.Games.Vehicles.Common;
using Velundra.Games.Vehicles.RoadWorld;

namespace Velundra.Tests.Games.Vehicles.RoadWorld;

public sealed class RoadWorldTests : IDisposable
{
    /// <summary>
    /// The window is static and would stay for the tests that follow; xUnit calls this after each
    /// test.
    /// </summary>
    public void Dispose() => Screen.Window = default;

    /// <summary>A child drums on the pictures of all lands, and each comes once, whole from the horizon before the next.</summary>
    [Fact]
    public void EachLandThatIsAskedForComesInItsTurnWithItsFriends()
    {
        using var play = new Play("RoadWorld");
        var lands = Find.First<BiomeManager>()!;
        var arrived = new List<string>();
        lands.Arrived += land => arrived.Add(land.biomeName);
        play.Run(1);
        Assert.Equal(["forest"], Seen(lands));
        // Five taps but three lands: asking again for one that is already waiting must not bring
        // it twice.
        foreach (var button in new[] { "CoastButton", "DesertButton", "SnowButton", "DesertButton", "SnowButton" })
        {
            play.Tap(Find.Named(button)!);
            play.Run(0.2f);
        }
        // Keeps the lands from changing by themselves, so that only those asked for can arrive.
        lands.cycleInterval = 1000;
        play.RunUntil(() => arrived.Count == 3, "three lands", 60);
        Assert.Equal(["coast", "desert", "snow"], arrived);
        Assert.Equal("road_world/snow-ground", lands.ground!.still.Picture!.Name);
        // Time for the friends of the earlier lands to be left behind; nothing more may arrive
        // meanwhile.
        play.Run(20);
        Assert.Equal(["snow"], Seen(lands));
        Assert.Equal(3, arrived.Count);
        Assert.Equal(PseudoRoad.Surface.Normal, PseudoRoad.SurfaceAt(PseudoRoad.Distance + 1));
    }

    /// <summary>Whoever is touched answers, speaks once in a ride, and nods on the dashboard from then on.</summary>
    [Fact]
    public void FriendsBesideTheRoadAnswerAndTheBusWaitsForWhoeverSleeps()
    {
        using var play = new Play("RoadWorld");
        var (ride, road) = (Find.First<BusRide>()!, PseudoRoad.Main!);
        play.Run(2);
        var speed = road.speed;
        // Someone with words to say, low in the picture and not covered: the touch at that place
        // must meet this friend and nothing in front.
        var friend = Find.All<RoadFriend>().First(one => one.line != "" && one.Position.Y < 2 && Physics.At(one.Position)?.Object == one.Object);
        play.Tap(friend.Position);
        play.Run(0.5f);
        Assert.Equal(1, ride.Found);
        Assert.True(friend.Object.Child("Surprise")!.IsActive);
        Assert.True(road.speed < speed, "The bus slows down for the one that is looked at");
        play.Tap(friend.Position);
        play.Run(3);
        // The second tap on the same friend adds neither to `Found` nor to the shelf.
        Assert.Equal((1, 1), (ride.Found, Find.Named("Shelf")!.Children.Count));
        Assert.False(friend.Object.Child("Surprise")!.IsActive);

        // Long enough without a touch for the bus to come to rest.
        play.Run(110);
        Assert.InRange(road.speed, 0, 0.001f);
        play.Tap(Find.Named("Horn")!);
        play.Run(2);
        Assert.True(road.speed > speed * 0.9f, "A touch wakes her");
    }

    /// <summary>Bibi still greets, and nobody hears the first of two who are touched meanwhile.</summary>
    [Fact]
    public void WordsThatWereLostComeWithTheNextTouch()
    {
        using var play = new Play("RoadWorld");
        play.Run(1);
        // `DistinctBy` gives two friends with different lines, so the last check can tell whose
        // words are heard. `ToList` fixes the choice; otherwise each use would search again among
        // friends who have moved.
        var two = Find.All<RoadFriend>().Where(one => one.line != "" && Physics.At(one.Position)?.Object == one.Object).OrderByDescending(one => one.Position.Y).DistinctBy(one => one.line).Take(2).ToList();
        two.ForEach(one => play.Tap(one.Position));
        play.RunUntil(() => Sounds.Silence > 1, "the end of the greeting", 10);
        play.Tap(two[0].Position);
        play.RunUntil(() => Sounds.Said?.Name == two[0].line, "what was lost", 2);
    }

    /// <summary>The bus has to gather speed first; the land waits for its way, not for the time that way seemed to take.</summary>
    [Fact]
    public void AfterARestALandComesAsSoonAsElse()
    {
        using var play = new Play("RoadWorld");
        var (lands, arrived) = (Find.First<BiomeManager>()!, 0);
        lands.Arrived += _ => arrived++;
        play.RunUntil(() => PseudoRoad.Main!.speed < 0.001f, "the rest", 120);
        // Lands that came by themselves before the rest don't count.
        arrived = 0;
        // The button depends on the land that is there, so that the tap asks for another one.
        play.Tap(Find.Named(lands.CurrentIndex == 3 ? "SnowButton" : "CoastButton")!);
        play.RunUntil(() => arrived == 1, "the land", 13);
    }

    [Fact]
    public void WhereTheRoadGetsAnotherSurfaceStandsWhoMadeIt()
    {
        using var play = new Play("RoadWorld");
        play.Run(1);
        play.Tap(Find.Named("SnowButton")!);
        RoadFriend? roller = null;
        // The condition also stores the roller it finds, for the tap below. A missing roller fails
        // the pattern, so its place isn't read. Silence is awaited as well, so that the line heard
        // after the tap is the roller's own.
        play.RunUntil(() => Sounds.Said is null && (roller = Find.All<RoadFriend>().FirstOrDefault(one => one.line == "road_world/roller")) is { Position.Y: < 0 } && Physics.At(roller.Position)?.Object == roller.Object, "the roller", 15);
        Assert.Equal(PseudoRoad.Surface.Normal, PseudoRoad.SurfaceAt(PseudoRoad.Distance + PseudoRoad.Main!.MaxDepth));
        play.Tap(roller!.Position);
        play.RunUntil(() => Sounds.Said?.Name == "road_world/roller", "what the roller says", 3);
    }

    /// <summary>The ground hides them until they have come over the horizon.</summary>
    [Fact]
    public void NobodyAnswersThroughTheHill()
    {
        using var play = new Play("RoadWorld");
        var (ground, horizon) = (Find.First<BiomeGround>()!.still, Find.Named("Horizon")!.Position.Y);
        for (var second = 0; second < 20; second++)
        {
            play.Run(1);
            // Hidden are those who stand below the horizon but are drawn before the ground, which
            // then covers them.
            var hidden = Find.All<RoadFriend>().Where(one => one.Position.Y < horizon && one.Need<SpriteRenderer>().Order < ground.Order);
            Assert.DoesNotContain(hidden, one => Physics.At(one.Position)?.Object == one.Object);
        }
    }

    /// <summary>Who only looks sees the whole country, and each land for a while when it has come.</summary>
    [Fact]
    public void ALandStaysTenSeconds()
    {
        using var play = new Play("RoadWorld");
        var lands = Find.First<BiomeManager>()!;
        // The first stay is measured from 0 on the clock, as nothing has arrived before it.
        var (arrived, stays) = (0.0, new List<double>());
        lands.Arrived += _ => arrived = Clock.Now;
        // From the arrival of one land to the entry of the next, so the way between them isn't
        // part of the stay.
        lands.Entered += _ => stays.Add(Clock.Now - arrived);
        play.Run(55);
        Assert.Equal(3, stays.Count);
        Assert.All(stays, stay => Assert.Equal(10, stay, 0.5));
    }

    /// <summary>The land reaches to the edges of a high window, and the dashboard hangs on them.</summary>
    [Fact]
    public void InWindowsOfAnyShapeTheButtonsAreSeenWhole()
    {
        using var play = new Play("RoadWorld");
        foreach (var size in new SKSizeI[] { new(960, 1080), new(700, 1100), new(1280, 1024), new(1280, 720) })
        {
            Screen.Window = size;
            // The layout gets a moment to follow the new window before it is drawn.
            play.Run(0.1f);
            using var window = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
            Game.Draw(window.Canvas, size.Width, size.Height);
            var button = Find.Named("CoastButton")!;
            // The picture is scaled by the smaller of the two ratios, so that all of it fits; the
            // button's height has to follow the same scale.
            var high = button.Need<Element>().Size.Y * Math.Min(size.Width / Screen.Width, size.Height / Screen.Height);
            // At most 3 pixels more are allowed and none less, since a button that is cut off
            // would come out lower.
            Assert.InRange(button.Need<ImageView>().Trace.Area.Height, high, high + 3);
        }
    }

    /// <summary>
    /// Names the lands whose friends are on the road now. It collects the lines of the friends in
    /// the scene and looks for them in the chunks of each land, inactive ones too. The names come
    /// in the order of `biomes`, not of arrival, and a line that two lands share would name both.
    /// </summary>
    private static List<string> Seen(BiomeManager lands)
    {
        var lines = Find.All<RoadFriend>().Where(one => one.line != "").Select(one => one.line).ToHashSet();
        return [.. lands.biomes.Where(land => land.theme!.chunks.Exists(chunk => chunk.Object.GetBelow<RoadFriend>(inactive: true).Any(one => lines.Contains(one.line)))).Select(land => land.biomeName)];
    }
}
