/*
 * Plays the salad game through simulated touches on a game clock that moves on only when a test
 * lets it run. Some tests hand the whole game to the scripted players in Children; the others open
 * a Play, follow the hints to a chosen step, and then touch things by hand. Step and Design give
 * them the running game's state: sequenceNumber tells which step is on, and canDrag whether the
 * child may move things. Positions and counts are noted before a move, so that what comes back or
 * moves on can be compared with them.
 */
using Velundra.Games.Cooking.Salad;
using Velundra.Kit;

namespace Velundra.Tests.Games.Cooking.Salad;

public sealed class SaladGameTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has a home of its own, and
    /// Dispose clears it away. The photo test looks for its picture in this folder.
    /// </summary>
    private readonly TestHome home = new();

    /// <summary>
    /// Looked up anew at each reading, so a condition that waits on Step sees the present state and
    /// not one kept from an earlier scene.
    /// </summary>
    private static SaladGame_TaskManager Step => Find.First<SaladGame_TaskManager>()!;

    private static SaladGame_DesignManager Design => Find.First<SaladGame_DesignManager>()!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AChildWithMistakesMakesASalad(int seed) => Children.WithMistakes("SaladGame", seed);

    [Fact]
    public void TapsAreEnough() => Children.OnlyTaps("SaladGame", 3);

    [Fact]
    public void WhoNeverStopsTouchingStillGetsASalad() => Children.NeverStops("SaladGame", 4);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWhoListens(int number) => Children.Listens("SaladGame", number: number);

    [Fact]
    public void AChildWhoGuesses() => Children.Guesses("SaladGame");

    /// <summary>Whose things land beside their places gets the star, too.</summary>
    [Fact]
    public void AChildWhoFumbles() => Children.Fumbling("SaladGame");

    /// <summary>A muddy vegetable stays in its water, ladybirds bring back what Zumi doesn't think of, and of two that come at once one finds the board taken.</summary>
    [Fact]
    public void OnlyWhatIsCleanAndWantedComesOntoTheBoardAndOnlyOneAtATime()
    {
        using var play = new Play("SaladGame");
        play.Run(1.5f);
        var step = Find.First<CutStep>()!;
        var (board, first, second) = (step.board, step.fruits[0], step.fruits[1]);
        // Noted before anything moves: later checks measure the way back against these places, and
        // later presses reach for the vegetables there.
        var (firstHome, secondHome) = (first.Position, second.Position);
        play.Drag(firstHome, board.Position);
        play.Run(0.5f);
        // Half a second is enough for the muddy one to be back exactly where it lay, and the board
        // has not been taken.
        Assert.Equal((firstHome, true), (first.Position, board.IsFree));
        play.Drag(secondHome, board.Position);
        play.Run(1);
        // The second one is not refused at once as the muddy one was: dragging stays locked while
        // the ladybirds carry it home, and the board is free meanwhile.
        Assert.Equal((true, false), (board.IsFree, Step.canDrag));
        play.RunUntil(() => Step.canDrag, "the ladybirds' trip", 5);
        Assert.True(Vector2.Distance(secondHome, second.Position) < 0.2f);
        play.Run(0.7f);
        var ladybirds = Find.First<Ladybirds>()!;
        Assert.False(ladybirds.left.ActiveSelf || ladybirds.right.ActiveSelf, "a ladybird stays in the sky");

        // IsClean is asked before each tap, so a vegetable that needs three rubs gets just three.
        // After twenty without success the test fails instead of running on for ever.
        for (var rubs = 0; !first.IsClean; rubs++)
        {
            Assert.True(rubs < 20, "it doesn't get clean");
            play.Tap(first.mud!.Object);
            play.Run(0.6f);
        }
        play.Run(0.5f);
        play.Drag(firstHome, firstHome + new Vector2(2, 1));
        play.Run(0.5f);
        var (left, right) = (play.Press(firstHome), play.Press(secondHome));
        play.Move(left, board.Position);
        play.Move(right, board.Position);
        // Both fingers end with no time run between them, so the two vegetables arrive together.
        // Feed is given screen coordinates, hence ToScreen, while Press and Move get places in the
        // world.
        Touches.Feed(left, TouchPhase.Ended, Camera.Main.ToScreen(board.Position));
        Touches.Feed(right, TouchPhase.Ended, Camera.Main.ToScreen(board.Position));
        play.Run(0.8f);
        Assert.True(Vector2.Distance(secondHome, second.Position) < 0.2f);
        Assert.Equal(board.Position, first.Position);

        // It has lain beside the board once, and is cut like any other.
        play.Tap(first.Position);
        play.Run(0.5f);
        play.Tap(first.Position);
        play.RunUntil(() => step.quartersCount == 1, "a cut carrot", 3);
    }

    [Fact]
    public void WhoWipesOverSleepingLadybirdsWakesThem()
    {
        using var play = new Play("SaladGame", number: 3);
        Children.FollowHints(play, () => Find.First<SleepyLadybird>() is not null);
        // Kept as an array, so that the check at the end is about the same ladybirds that were
        // wiped over.
        var sleepers = Find.All<SleepyLadybird>().ToArray();
        foreach (var sleeper in sleepers)
        {
            play.Drag(sleeper.Position - new Vector2(1.2f, 0), sleeper.Position, 0.5f);
        }
        Assert.All(sleepers, sleeper => Assert.True(sleeper.IsAwake));
    }

    /// <summary>They still carry something off when the child is done: nobody hangs in the air.</summary>
    [Fact]
    public void TheLadybirdsFlyHomeFromAFinishedSalad()
    {
        using var play = new Play("SaladGame", 5);
        Children.FollowHints(play, () => Find.First<DecorateStep>() is { btnDone.Object.IsActive: true });
        play.Run(0.6f);
        var (step, ladybirds) = (Find.First<DecorateStep>()!, Find.First<Ladybirds>()!);
        var wishes = step.wish.pictures.Select(wish => wish.Picture);
        // A slice whose picture is in none of the wishes is what calls the ladybirds; a wanted one
        // would be left lying, and canDrag would stay true.
        play.Tap(step.slices.First(slice => !wishes.Contains(slice.Need<SpriteRenderer>().Picture)).Object);
        play.RunUntil(() => !step.canDrag, "the ladybirds");
        play.Tap(step.btnDone.Object);
        Children.FollowHints(play, () => Step.sequenceNumber == 6);
        play.Run(3);
        // The height is checked three seconds into step 6, and both must be above 6, whichever of
        // them was carrying.
        Assert.All(new[] { ladybirds.left, ladybirds.right }, one => Assert.True(one.Position.Y > 6, $"a ladybird hangs at {one.Position}"));
    }

    /// <summary>What falls into the pot is what is in the bowl and on the photo; a scoop let go beside the bowl goes back.</summary>
    [Fact]
    public void NothingGetsLostOnTheWayFromThePotToThePhoto()
    {
        using var play = new Play("SaladGame", 5);
        Children.FollowHints(play, () => Step.sequenceNumber == 3 && Step.canDrag);
        play.Run(1);
        // This count is the measure for all that follows: it must be unchanged after the spilled
        // scoop, and found whole in the served heap after the pouring.
        var inPot = Design.potHeap.Object.Children.Count;
        Assert.True(inPot > 60, $"only {inPot} bits in the pot");
        play.Drag(Design.pot.Position, Design.pot.Position + new Vector2(0, -3.4f));
        play.Run(0.6f);
        // The scoop was let go 3.4 below the pot, so fillIndex is still 0 and no bit has left the
        // heap.
        Assert.Equal((0, inPot), (Find.First<FillStep>()!.fillIndex, Design.potHeap.Object.Children.Count));
        Children.FollowHints(play, () => Step.sequenceNumber == 4);
        Assert.Equal((0, inPot), (Design.potHeap.Object.Children.Count, Design.servedHeap.Object.Children.Count));

        // Another bottle after the first, and the button twice.
        play.Run(1);
        var sauce = Find.First<SauceStep>()!;
        play.Tap(sauce.sauceBtn[1]);
        play.Tap(sauce.sauceBtn[3]);
        // The later bottle replaces the earlier one: after buttons 1 and 3 the index is 3.
        Assert.Equal(3, Design.saladSauceIndex);
        Children.FollowHints(play, () => sauce.btnDone.Object.IsActive);
        play.Run(0.6f);
        // The bottle still draws when the button ends it.
        play.Tap(Design.served.Position);
        play.Tap(sauce.btnDone.Object);
        play.Tap(sauce.btnDone.Object);
        Children.FollowHints(play, () => Step.sequenceNumber == 5);

        Children.FollowHints(play, () => Find.Named("CameraButton") is { IsActive: true });
        Assert.Equal(6, Step.sequenceNumber);
        play.Run(0.6f);
        play.Tap(Step.cameraBtn!);
        play.Run(0.7f);
        var album = new DirectoryInfo(Path.Combine(home.Folder.FullName, "Pictures", "Velundra"));
        Eventually.True(() => album.Exists && album.GetFiles("*.png").Length == 1);
        using var photo = SKBitmap.Decode(album.GetFiles("*.png")[0].FullName);
        using var ground = SKBitmap.FromImage(Content.Picture("salad/paper").Image);
        // The photo is compared with the bare paper, pixel by pixel at the same place. Here they
        // must differ, for the salad lies there.
        Assert.NotEqual(ground.GetPixel(960, 180), photo.GetPixel(960, 180));
        // At these four places the paper must show through. Only red is compared, and a difference
        // below 8 passes, so slight changes of shade don't count as a thing in the picture.
        Assert.All(new[] { (20, 20), (1640, 800), (1900, 1060), (200, 540) }, place => Assert.True(
            Math.Abs(ground.GetPixel(place.Item1, place.Item2).Red - photo.GetPixel(place.Item1, place.Item2).Red) < 8, $"something else is in the photo at {place}"));
    }

    /// <summary>What Zumi thinks of may lie there twice: nobody carries that off.</summary>
    [Fact]
    public void MoreOfWhatIsWantedIsWelcome()
    {
        using var play = new Play("SaladGame", 5);
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        Children.FollowHints(play, () => Step.sequenceNumber == 5 && hand.NextMove is not null);
        play.Run(0.6f);
        // The hint is read once, before the loop, so both rounds drag the same thing, even when
        // the hand already points to another after the first.
        var (wanted, lying) = (hand.NextMove!.Value.Thing, Design.served.Children.Count);
        for (var slice = 1; slice <= 2; slice++)
        {
            play.Drag(wanted.Position, Find.First<DecorateStep>()!.FreeSpot());
            play.Run(0.7f);
            // With, say, 4 things lying there, the rounds expect 5 and then 6. That canDrag is
            // true shows that no ladybird is on its way.
            Assert.Equal((lying + slice, true), (Design.served.Children.Count, Step.canDrag));
        }
    }

    [Fact]
    public void WhoLeavesWithWetHandsLeavesNoTrace()
    {
        using var play = new Play("SaladGame", 6);
        play.Run(1.5f);
        // This finger is never lifted: the vegetable is still held while a second finger presses
        // the exit.
        play.Press(Find.First<CutStep>()!.fruits[2].Position);
        play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => Scenes.Active.Name != "SaladGame", "the way out", 5);
        // Another second in the next scene, so that a result written late would be noticed, too.
        play.Run(1);
        Assert.False(Store.Has("LastPlayedResult"));
    }

    public void Dispose() => home.Dispose();
}
