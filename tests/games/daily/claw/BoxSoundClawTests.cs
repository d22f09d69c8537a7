/*
 * Drives the BoxSoundClaw scene by finger and checks what the claw, the parcels and the presents
 * do. Children.FollowHints carries a test past the packing to the moment when targetItem is set,
 * which is the present being asked for; from then on the parcel whose item equals it is the right
 * one and any other is wrong. Taps, drags and held fingers follow, and IsOnTable tells whether a
 * parcel has been delivered.
 */
using Velundra.Games.Daily.Claw;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Claw;

public class BoxSoundClawTests
{
    private const string Scene = "BoxSoundClaw";

    /// <summary>
    /// Looked up afresh at each use, so it needs a running Play with the manager in it; Hook
    /// depends on it in the same way.
    /// </summary>
    private static BoxSoundGameManager Game => Find.First<BoxSoundGameManager>()!;

    private static HookController Hook => Game.hook;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene, number: 3);
        Children.Listens(Scene, number: 5);
        Children.Guesses(Scene);
    }

    /// <summary>Never twice on the same parcel, as some children tap.</summary>
    [Fact]
    public void WhoTapsTheParcelsInTurnGetsThemDelivered()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => HandTutorial.Here!.NextMove is { Place: not null } && Game.targetItem is not null);
        // The remainder walks through the parcels and starts over, so with three of them the taps
        // go 0, 1, 2, 0. It ends as soon as one has left the table, and sixty taps at 1.6 seconds
        // each are the limit.
        for (var tap = 0; Game.boxes.All(Game.IsOnTable); tap++)
        {
            Assert.True(tap < 60, "no parcel was delivered");
            play.Tap(Game.boxes[tap % Game.boxes.Length].Object);
            play.Run(1.6f);
        }
    }

    [Fact]
    public void APresentLetGoBesideTheParcelsComesBackAndAParcelTakesOnlyOne()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => Find.First<BoxItem>() is not null, "the first present", 3);
        play.Run(0.8f);
        var first = Find.First<BoxItem>()!;
        // Compared exactly further down, so it is read only after the present has had time to
        // settle.
        var home = first.Position;
        play.Drag(home, home + new Vector2(0, 2));
        play.Run(1);
        Assert.Equal(home, first.Position);

        play.Drag(home, Game.boxes[0].Position);
        play.Run(1.2f);
        // Single throws unless exactly one other present is active, so this also checks that just
        // one follows.
        var second = Find.All<BoxItem>().Single(item => item != first && item.Object.IsActive);
        play.Drag(second.Position, Game.boxes[0].Position);
        play.Run(1.2f);
        Assert.Equal(first, Game.boxes[0].item);
        Assert.False(second.IsAtHome);
    }

    [Fact]
    public void TheClawLiftsLidsAsItPassesAndGivesBackWhatNobodyAskedFor()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Game.targetItem is not null);
        play.Run(0.5f);
        var wrong = Game.boxes.First(box => box.item != Game.targetItem);
        // The finger stays down through the next moves, so lids can be watched while the claw
        // passes without a grab being started.
        var finger = play.Press(Hook.Position);
        play.Move(finger, wrong.Position);
        play.Run(0.1f);
        Assert.Equal([wrong], Game.boxes.Where(box => box.openBox.ActiveSelf));
        play.Move(finger, new Vector2(wrong.Position.X, 3));
        Assert.DoesNotContain(Game.boxes, box => box.openBox.ActiveSelf);
        play.Move(finger, wrong.Position);
        play.Release(finger, wrong.Position);
        // Kept from before the claw answers, to show that a wrong parcel doesn't change what is
        // asked for.
        var wanted = Game.targetItem;
        play.RunUntil(() => !Hook.IsBusy, "the claw's answer", 5);
        Assert.True(Game.IsOnTable(wrong));
        Assert.Equal(wanted, Game.targetItem);

        // All are heard again; then one tap listens, the second grabs, and the next stamp asks.
        var right = Game.boxes.Single(box => box.item == wanted);
        play.RunUntil(() => Game.shuffled, "the end of the whirl", 4);
        Children.FollowHints(play, () => HandTutorial.Here!.NextMove is { Place: not null });
        play.Run(1.5f);
        play.Tap(right.Object);
        play.Run(1.6f);
        Assert.False(Hook.IsBusy);
        play.Tap(right.Object);
        // Waiting for a target that isn't null matters: without it, the last check would also pass
        // between two stamps, when nothing is asked for.
        play.RunUntil(() => !Game.IsOnTable(right) && Game.targetItem is not null, "the next stamp", 6);
        Assert.NotEqual(wanted, Game.targetItem);
    }

    /// <summary>Whoever pulls it along its rail doesn't bring it down first, and another parcel may still be rattling.</summary>
    [Fact]
    public void TheClawFallsOnWhatLiesBelowItFromAnyHeight()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Game.targetItem is not null && HandTutorial.Here!.NextMove is { Place: not null });
        var right = Game.boxes.Single(box => box.item == Game.targetItem);
        play.Tap(Game.boxes.First(box => box != right).Object);
        play.Run(0.3f);
        play.Drag(Hook.Position, new Vector2(right.Position.X, 2));
        play.RunUntil(() => !Game.IsOnTable(right), "the parcel's flight", 5);

        // Where nothing lies below it hangs where the finger was, and climbs no higher each time.
        play.RunUntil(() => !Hook.IsBusy, "the free claw", 5);
        // Measured once, before all four pulls, so small climbs add up: 0.1 for each pull would
        // end 0.4 too high and fail. The pulls alternate between 1.3 beside the delivered parcel's
        // old place and right above it.
        var height = Hook.Position.Y;
        for (var pull = 0; pull < 4; pull++)
        {
            play.Drag(Hook.Position, new Vector2(right.Position.X + (pull % 2 == 0 ? 1.3f : 0), height));
            play.Run(1);
        }
        Assert.InRange(Hook.Position.Y, height - 0.2f, height + 0.2f);
    }
}
