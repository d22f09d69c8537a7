/*
 * Plays the magnet game from the sand to the last step and checks its rules for mistakes, the
 * storm and several hands. Children.FollowHints brings a play to the wanted point by doing what
 * the hints say until a condition holds; after that the test acts by itself. The sorting tests
 * tell by the number of things left on the table how far the play has come.
 */
using Velundra.Games.Science.MagnetLab;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.MagnetLab;

public class MagnetLabTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("MagnetLab");
        Children.OnlyTaps("MagnetLab", number: 3);
        Children.NeverStops("MagnetLab");
        Children.Listens("MagnetLab");
        Children.Guesses("MagnetLab");
    }

    [Fact]
    public void IronComesAndAllElseStays()
    {
        using var play = new Play("MagnetLab");
        var magnet = Find.First<MagnetController>()!;
        play.RunUntil(() => magnet.CanDrag, "the magnet");
        var stays = Find.All<StaysInSand>().ToList();
        var places = stays.ConvertAll(thing => thing.Position);

        // The places are copied into a list first, because the iron disappears from the scene
        // while the magnet goes round.
        foreach (var place in places.Concat(Find.All<MagneticCollectible>().Select(thing => thing.Position)).ToList())
        {
            // The poles have to arrive at the place, not the magnet's own position. With poles at
            // (0, -1), the magnet would be led to one unit above it.
            play.Drag(magnet.Position, place - magnet.poles, 0.2f);
            play.Run(0.8f);
        }

        Assert.Empty(Find.All<MagneticCollectible>());
        // Things that are not iron may be jostled a little, but not carried off.
        Assert.All(stays.Zip(places), pair => Assert.True(Vector2.Distance(pair.First.Position, pair.Second) < 0.2f));
    }

    [Fact]
    public void WhoWavesTheMagnetInTheAirIsShownTheIron()
    {
        using var play = new Play("MagnetLab");
        var magnet = Find.First<MagnetController>()!;
        play.Run(8);
        // Swings from side to side at height 3 and never comes down to the sand.
        for (var wave = 0; wave < 4; wave++)
        {
            play.Drag(magnet.Position, new Vector2(wave % 2 == 0 ? -7 : 4, 3));
            play.Run(1);
        }
        Assert.True(HandTutorial.Here!.IsShowing);
    }

    [Fact]
    public void AMistakeIsLaughedAboutAndThenExplained()
    {
        using var play = new Play("MagnetLab");
        var table = Find.First<MagnetGameManager>()!.sortingDragManager;
        Children.FollowHints(play, () => table.Left.Count() == 6);
        play.Run(12);
        var item = table.Left.First();
        // Any box that accepts another type will do for the mistake.
        play.Drag(item.Position, Find.All<SortingBox>().First(box => box.acceptedType != item.ItemType).Position);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("magnet_lab/wrong", StringComparison.Ordinal) == true, "a joke", 3);
        play.RunUntil(() => Sounds.Said == item.Thing.Reason, "the reason", 6);
    }

    [Fact]
    public void InTheFifthPlayTheStormMixesWhatIsLeftAndNothingIsLost()
    {
        using var play = new Play("MagnetLab", number: 5);
        var table = Find.First<MagnetGameManager>()!.sortingDragManager;
        Children.FollowHints(play, () => table.Left.Count() == 8);
        var home = Vector2.Zero;
        // The condition is asked again and again and notes the last thing's position each time, so
        // home ends up with the place it had when the fourth-last thing was left.
        Children.FollowHints(play, () =>
        {
            home = table.Left.Last().Position;
            return table.Left.Count() == 4;
        });
        var last = table.Left.Last();
        play.Run(2);
        Assert.NotEqual(home, last.Position);
        // Getting the coin proves that the things are still within reach after the storm.
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    /// <summary>It mixes the places on the table, not where a hand just is: else a thing would lie behind a box for good.</summary>
    [Fact]
    public void TheStormLaysNothingWhereAnotherHandHoldsAThing()
    {
        using var play = new Play("MagnetLab", number: 5);
        var table = Find.First<MagnetGameManager>()!.sortingDragManager;
        // One thing before the storm, which comes when four are left.
        Children.FollowHints(play, () => table.Left.Count() == 5);
        play.Run(1);
        var (held, box) = (table.Left.Last(), SortingBox.Iron!.Position);
        // The finger stays down above the iron box, so the thing is in the hand while the hints
        // sort another one and set off the storm.
        var finger = play.Press(held.Position);
        play.Move(finger, box);
        Children.FollowHints(play, () => table.Left.Count() == 4);
        play.Run(2);
        // The held thing is left out, as it is over the box by intent.
        Assert.All(table.Left.Where(thing => thing != held), thing => Assert.True(Vector2.Distance(thing.Position, box) > 1));
    }

    [Fact]
    public void TheHandleFollowsTheFingerBothWaysAndNoOther()
    {
        using var play = new Play("MagnetLab");
        Children.FollowHints(play, () => Find.First<Step3MagnetController>()?.Next is not null);
        play.Run(0.5f);
        var (handle, end) = Find.First<Step3MagnetController>()!.Next!.Value;
        var way = Find.All<Step3PathDrag>().Single();
        var (from, to) = (handle.Position, end.Position);

        var finger = play.Press(from);
        // A second finger on the same handle: the first one has it, and the other must not move
        // it.
        var other = play.Press(from);
        // The finger runs one unit above the line, and the progress must still come out at 0.97.
        play.Move(finger, Vector2.Lerp(from, to, 0.97f) + new Vector2(0, 1));
        play.Move(other, from);
        Assert.Equal(0.97f, way.Progress, 0.01f);
        play.Move(finger, Vector2.Lerp(from, to, 0.4f));
        Assert.Equal(0.4f, way.Progress, 0.01f);
        // Having been at 0.97 doesn't count as finished, and the handle can be led back.
        Assert.False(way.isCompleted);
        // Goes twice the whole way; overshooting the end still completes it.
        play.Move(finger, to + (to - from));
        Assert.True(way.isCompleted);
    }
}
