using Velundra.Games.Science.OceanAnimals;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.OceanAnimals;

public class OceanGameTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void EveryRouteLeadsAListeningChildToAllFourFriendsAndTheStar(int number)
    {
        using var play = new Play("OceanGame", number: number);
        var met = new HashSet<string>();
        void Meet(CollectableItem item) => met.Add(item.Kind.Name);
        CollectableItem.OnItemCollected += Meet;
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        CollectableItem.OnItemCollected -= Meet;
        Assert.Equal(4, met.Count);
        // Nobody has to touch anything for the party to come, and only one star is paid.
        play.RunUntil(() => Find.First<WinStage>() is not null, "the party", 90);
        play.Run(4);
        Assert.Equal(1, Store.Int("Coins"));
    }

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("OceanGame");
        Children.OnlyTaps("OceanGame");
        Children.NeverStops("OceanGame");
        Children.Listens("OceanGame");
        Children.Fumbles("OceanGame");
        Children.Guesses("OceanGame");
    }

    /// <summary>A stone, a friend or a ride takes him out of the child's hand for a moment, not for good.</summary>
    [Fact]
    public void HeFollowsAFingerThatStaysDownAllTheTime()
    {
        using var play = new Play("OceanGame");
        play.Run(1);
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        play.Press(zumi.Position + new Vector2(0, -3));
        play.Run(0.3f);
        zumi.SetMovementActive(false);
        play.Run(0.3f);
        zumi.SetMovementActive(true);
        play.Run(0.3f);
        Assert.True(zumi.SwimsTo(Touches.First!.Value.World));
    }

    [Fact]
    public void WhoPassesASleeperLeavesItInPeaceAndWhoSwimsAtItFrightensTheLastFriendHome()
    {
        using var play = new Play("OceanGame");
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        Children.FollowHints(play, () => Find.All<CollectableItem>().Count() == 3);
        play.Run(2);
        var sleeper = Find.First<Sleeper>()!;
        zumi.Position = sleeper.Position;
        var finger = play.Press(sleeper.Position + new Vector2(0, 2.5f));
        play.Run(0.6f);
        play.Release(finger, zumi.Position);
        Assert.True(sleeper.IsAsleep);

        play.Run(1.5f);
        zumi.Position = sleeper.Position;
        finger = play.Press(sleeper.Position);
        for (var frame = 0; sleeper.IsAsleep; frame++)
        {
            Assert.True(frame < 200, "it sleeps like a stone");
            play.Move(finger, sleeper.Position);
        }
        play.Release(finger, zumi.Position);
        Assert.Equal(4, Find.All<CollectableItem>().Count());
        play.RunUntil(() => Sounds.Said?.Name == "ocean_animals/woke2", "why the friend is gone", 8);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    [Fact]
    public void WhoDivesPastAllFriendsRidesUpToEachAndParentsSeeThatTheChildDidNotLook()
    {
        using var play = new Play("OceanGame");
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        for (var friends = 4; friends >= 0; friends--)
        {
            Assert.Equal((friends, 0), (Find.All<CollectableItem>().Count(), Store.Int("Coins")));
            zumi.Position = Find.Named("Mouth")!.Position + new Vector2(0, 3);
            var finger = play.Press(zumi.Position - new Vector2(0, 2));
            play.Run(1.5f);
            play.Release(finger, zumi.Position);
            play.Run(3);
            play.Drag(zumi.Position, zumi.Position - new Vector2(0, 3), 1.5f);
            play.Run(1);
        }
        Assert.Equal(1, Store.Int("Coins"));
        Assert.StartsWith("0|", Store.Text("Memory"), StringComparison.Ordinal);
    }

    /// <summary>The narrator still speaks of the last one while the spring carries him to the next.</summary>
    [Fact]
    public void WhoHasMetAFriendMeanwhileIsNotToldTheOldNumber()
    {
        using var play = new Play("OceanGame");
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        Children.FollowHints(play, () => Find.All<CollectableItem>().Count() == 3);
        play.RunUntil(() => Sounds.Said is not null, "its name");
        zumi.Position = Find.Named("Mouth")!.Position + new Vector2(0, 3);
        play.Drag(zumi.Position, zumi.Position - new Vector2(0, 3), 1.5f);
        play.RunUntil(() => Find.All<CollectableItem>().Count() == 2, "the next friend", 10);
        play.Seen += () => Assert.NotEqual("ocean_animals/left3", Sounds.Said?.Name);
        play.Run(10);
    }

    [Fact]
    public void HeSwimsAfterTheFingerSinksWithoutOneAndAStoneFromAboveDoesNotHurt()
    {
        using var play = new Play("OceanGame");
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        play.Run(0.5f);
        var start = zumi.Position;

        var finger = play.Press(start + new Vector2(3, 2));
        play.Run(1.2f);
        // The view goes along, so he rises as long as the finger lies above him.
        Assert.Equal(start.X + 3, zumi.Position.X, 0.3f);
        Assert.True(zumi.Position.Y > start.Y + 1.5f);
        // A second finger takes over; lifting the first one changes nothing.
        var second = play.Press(start + new Vector2(-2, -1));
        play.Release(finger, start);
        play.Run(1.5f);
        Assert.True(zumi.Position.X < start.X - 1);
        play.Release(second, zumi.Position);
        play.Run(0.6f);
        var before = zumi.Position.Y;
        play.Run(1);
        Assert.InRange(before - zumi.Position.Y, 0.2f, 0.6f);

        var stone = Find.AllTagged("Platform").OrderByDescending(thing => thing.Position.Y).First();
        zumi.Position = stone.Position + new Vector2(0, 3);
        play.RunUntil(() => zumi.Position.Y < stone.Position.Y + 1.9f, "the stone's back");
        play.Run(1);
        Assert.False(zumi.IsMovementLocked);
        zumi.Position = stone.Position + new Vector2(-3.2f, 0);
        finger = play.Press(stone.Position);
        play.RunUntil(() => zumi.currentState == MovementState.Hit, "a bump", 2);
        play.RunUntil(() => !zumi.IsMovementLocked, "the end of it", 1);
        play.Release(finger, stone.Position);
    }

    /// <summary>The water carries him past them.</summary>
    [Fact]
    public void WhoRidesOnTheWarmSpringBumpsIntoNoStone()
    {
        using var play = new Play("OceanGame");
        var zumi = Find.First<UnderwaterPlayerMovement>()!;
        zumi.Position = Find.Named("Mouth")!.Position + new Vector2(-3.4f, 2.5f);
        Find.First<WarmSpring>()!.Whirl(zumi, Find.All<CollectableItem>().MaxBy(friend => friend.Position.Y)!.Position);
        play.Seen += () => Assert.NotEqual(MovementState.Hit, zumi.currentState);
        play.Run(4);
    }

    [Fact]
    public void LeftToHimselfHeDivesALittleNowAndThenAndComesUpAgain()
    {
        using var play = new Play("OceanGame");
        var acts = Find.Named<Animator>("Zumi")!;
        for (var dives = 0; dives < 2; dives++)
        {
            play.RunUntil(() => acts.State.Name == "Duck", "a little dive", 8);
            play.RunUntil(() => acts.State.Name == "Float", "the end of it", 2);
        }
    }

    [Fact]
    public void EveryAnimalHasItsOwnWayOfMovingAndTwoThingsToTell()
    {
        Assert.True(SeaKind.All.Count >= 12);
        Assert.Equal(SeaKind.All.Count, SeaKind.All.Select(kind => kind.Way).Distinct().Count());
        Assert.All(SeaKind.All, kind => Assert.All(new[] { "collect", "explanation", "more" }, line => Assert.True(Content.HasSound($"ocean_animals/{kind.Name}-{line}"))));
    }
}
