/*
 * Plays the jelly game with simulated fingers and checks the scene, the store and the photo on
 * disk. Each test opens a Play of its own and moves the game on by taps, drags and waits. The long
 * test hands one Play through FillTray, Mix, LayPieces, Cool and LiftLid in that order, since each
 * helper starts in the step to which the one before it has brought the game. Step, Tray and
 * Offered look into the running scene at each use, so they show its present state.
 */
using Velundra.Games.Cooking.Common;
using Velundra.Games.Cooking.Jelly;
using Velundra.Kit;

namespace Velundra.Tests.Games.Cooking.Jelly;

public sealed class JellyGameTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each case has its own home, and Dispose
    /// ends it when the case is over.
    /// </summary>
    private readonly TestHome home = new();

    private static JellyGame_TaskManager Step => Find.First<JellyGame_TaskManager>()!;

    private static JellyGame_Tray Tray => Find.First<JellyGame_Tray>()!;

    /// <summary>
    /// Looks on the shelves during PickUpStep and on the board otherwise, and keeps only what can
    /// be dragged. Each use builds a new array, so one that was stored still holds things that have
    /// left since. The parent must exist already.
    /// </summary>
    private static SceneObject[] Offered =>
        [.. Find.Named(Step is PickUpStep ? "OnShelves" : "OnBoard")!.Children.Where(thing => thing.Get<JellyGame_IngredientDrag>() is not null)];

    /// <summary>
    /// The seven plays run one after another in the same home, and the first one that fails ends
    /// the test.
    /// </summary>
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("JellyGame");
        Children.OnlyTaps("JellyGame");
        Children.NeverStops("JellyGame");
        Children.Listens("JellyGame");
        Children.Listens("JellyGame", number: 5);
        Children.Guesses("JellyGame", number: 2);
        Children.Fumbling("JellyGame");
    }

    /// <param name="seed">The luck.</param>
    /// <param name="pieces">How many of each ingredient the child lays into the bowl.</param>
    /// <param name="takesPhoto">Whether the child presses the camera.</param>
    [Theory]
    [InlineData(1, new[] { 5, 2, 0 }, true)]
    [InlineData(2, new[] { 3, 3, 3 }, true)]
    [InlineData(3, new[] { 0, 1, 6 }, false)]
    public void AChildMakesAJellyWithMistakesOnTheWay(int seed, int[] pieces, bool takesPhoto)
    {
        using var play = new Play("JellyGame", seed);
        FillTray(play);
        // Copied before the game moves on. Entry 3 is the packet, as FillTray has checked, and the
        // colour in the photo is compared with it at the end.
        var chosen = Tray.selectedIngredients.ToArray();
        WaitForStep(play, 1);
        Mix(play);
        var laid = LayPieces(play, pieces);
        Cool(play);
        LiftLid(play);

        var step = Find.First<RevealStep>()!;

        // Every piece is where the child laid it, and how.
        var shown = step.jellyPoints.Select(point => (point.Need<SpriteRenderer>().Picture?.Name, point.LocalAngle)).ToArray();
        // Compares names and angles in the order of laying, and the number with them: 5, 2 and 0
        // pieces need exactly 7 points.
        Assert.Equal(laid.Select(piece => (piece.Name, piece.Angle)), shown);
        var middle = step.jellyPoints[0].LocalPosition;
        for (var i = 1; i < laid.Count; i++)
        {
            // Both places are taken relative to the first piece, which LayPieces puts in the
            // middle of the bowl, so it doesn't matter where the jelly now stands.
            var (was, isNow) = (laid[i].Place - laid[0].Place, step.jellyPoints[i].LocalPosition - middle);
            // Stretching isNow to the length of was takes out the size at which the jelly is
            // shown, so it is the direction that is tested. A piece laid 0.55 from the middle may
            // be off by 0.15 * 0.55 + 0.05, about 0.13.
            Assert.True(Vector2.Distance(was, isNow * (was.Length() / isNow.Length())) < 0.15f * was.Length() + 0.05f);
        }

        // The button is tapped only when it has grown to 99 percent of the scale 1 /
        // PixelsPerUnit.
        play.RunUntil(() => Step.cameraBtn!.Scale.X > 0.99f / Screen.PixelsPerUnit, "the camera");
        // The same child that LiftLid has pulled up: the lid must be gone before the jelly is
        // photographed.
        Assert.False(step.jelly.Children[2].IsActive);
        if (takesPhoto)
        {
            play.Tap(Step.cameraBtn!);
            play.Run(0.7f);
            // Written on another thread, for which the game's time stands still.
            var album = new DirectoryInfo(Path.Combine(home.Folder.FullName, "Pictures", "Velundra"));
            Eventually.True(() => album.GetFiles("*.png").Length == 1);
            Assert.Equal(chosen[3], PacketOn(album.GetFiles("*.png")[0].FullName));
            // Its frame with the stars is seen as long as the photo.
            play.Run(1.8f);
            // About 2.5 after the tap the photo is still being taken, and 1 later it is over, so
            // its end must fall between the two checks.
            Assert.True(step.Need<GalleryScreenshot>() is { IsTaking: true, objectToShow.IsActive: true });
            play.Run(1);
            Assert.True(step.Need<GalleryScreenshot>() is { IsTaking: false, objectToShow.IsActive: false });
        }
        // No star yet, so the wait that follows sees it being given.
        Assert.Equal(0, Store.Int("Coins"));
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 40);
        // The party is no jelly.
        Assert.False(Step.cameraBtn!.IsActive);
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null, "the question what comes next", 40);
        // The count is read once more after the party, which must not give a second star.
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    /// <summary>Zumi jumps on the jelly before the party: whoever closes the window meanwhile has the star all the same.</summary>
    [Fact]
    public void TheStarIsSafeBeforeTheLastSurprise()
    {
        using var play = new Play("JellyGame", number: 5);
        play.Tap(Vector2.Zero);
        // Copies the fourth step straight into the scene, so that the reveal is reached without
        // playing the three before it.
        var step = Find.First<JellyGame_GameManager>()!.stepPrefabs[3].Copy().Need<RevealStep>();
        play.Run(0.1f);
        step.LoadSavedScene();
        // No Run lies between the call and this check: the star must be stored by LoadSavedScene
        // itself, not by something that comes later.
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
        play.Run(2);
        // The party is still to come after 2, which shows that the star didn't wait for it.
        Assert.Null(Find.First<WinStage>());
        play.RunUntil(() => Find.First<WinStage>() is not null, "the party", 10);
        Assert.Equal(1, Store.Int("Coins"));
    }

    /// <summary>In its third play a child begins by itself; it is told what to do when it waits, or asks Zumi.</summary>
    [Fact]
    public void WhoKnowsTheGameIsToldWhatToDoOnlyWhenItWaits()
    {
        using var play = new Play("JellyGame", 1, 3);
        Children.FollowHints(play, () => Find.Named("Packet") is { IsActive: true });
        // The waiting is measured from the end of what was being said, or an earlier line could
        // pass for the hint.
        play.RunUntil(() => Sounds.Said is null, "silence", 10);
        play.Run(2);
        Assert.Null(Sounds.Said);
        // Silent at 2 and speaking at 3.5: the hint must begin between the two.
        play.Run(1.5f);
        Assert.StartsWith("jelly/powder", Sounds.Said?.Name);

        play.Tap(WaitForTool(play, "Packet"));
        WaitForTool(play, "Jug");
        play.RunUntil(() => Sounds.Said is null, "silence", 10);
        // Aims 1.5 above Zumi's position. It comes as soon as there is silence, and the check
        // follows without a Run, so the line answers the tap and not the waiting.
        play.Tap(Find.Tagged("Zumi")!.Position + new Vector2(0, 1.5f));
        Assert.StartsWith("jelly/water", Sounds.Said?.Name);
    }

    /// <summary>
    /// One finger carries a thing while a second holds the way out, and the scene changes under
    /// both.
    /// </summary>
    [Fact]
    public void WhoLeavesWithFullHandsLeavesNoTrace()
    {
        using var play = new Play("JellyGame");
        WaitForShelves(play, 8);
        var held = play.Press(Offered[0].Position);
        play.Move(held, Offered[0].Position + new Vector2(1, 1));
        var way = Find.Named("HoldToExit")!.Position;
        // This finger is never lifted, as the way out has to be held.
        play.Press(way);
        play.RunUntil(() => Scenes.Active.Name != "JellyGame", "the way out", 5);
        // What this finger held belonged to the scene that has gone. Letting go of it now must do
        // no harm.
        play.Release(held, Vector2.Zero);
        play.Run(1);
        // A play that reaches the star stores this key, so its absence shows that leaving doesn't
        // count as a result.
        Assert.False(Store.Has("LastPlayedResult"));
    }

    /// <summary>On some days Zumi thinks of three things, and anything else flies away.</summary>
    [Fact]
    public void WhatZumiDoesNotWantFliesAway()
    {
        using var play = new Play("JellyGame", number: 2);
        WaitForShelves(play, 8);
        play.Run(0.5f);
        play.Tap(Offered.First(thing => !IsWanted(thing)));
        // The name of the thing comes first, and doesn't cut off why it flies.
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("jelly/refused", StringComparison.Ordinal) == true, "the reason", 3);
        play.Run(0.7f);
        Assert.StartsWith("jelly/refused", Sounds.Said?.Name);
        // It sits on Zumi's head, and wants to be tapped off.
        Children.FollowHints(play, () => !Tray.IsThrowing);
        // Seven of the eight things are left and no slot is filled: what was refused has left the
        // shelves without taking a place.
        Assert.Equal((7, 0), (Offered.Length, Tray.slotIndex));
        play.Run(0.7f);
        // After the refusal the tray must take things again.
        play.Tap(Offered.First(IsWanted));
        play.Run(0.1f);
        Assert.Equal(1, Tray.slotIndex);

        // Wanted holds the index numbers of ingredients, not the things themselves.
        static bool IsWanted(SceneObject thing) => Tray.Wanted.Contains(thing.Need<JellyGame_IngredientDrag>().index);
    }

    public void Dispose() => home.Dispose();

    /// <summary>Four hands at once, anywhere over the tray: one is too many, and only goes home.</summary>
    private static void FillTray(Play play)
    {
        WaitForShelves(play, 8);
        var things = Offered;
        var home = things[0].Position;
        // Ends beside the tray, so the thing must be back at its exact place and the tray still
        // empty.
        play.Drag(home, home + new Vector2(1, -1));
        play.Run(0.5f);
        Assert.Equal((home, 0), (things[0].Position, Tray.slotIndex));

        var fingers = things.Take(4).Select(thing => play.Press(thing.Position)).ToArray();
        for (var i = 0; i < 4; i++)
        {
            // The ways cross: thing 0 goes to slot 3 and thing 3 to slot 0, so that no finger
            // simply follows its neighbour.
            play.Move(fingers[i], Tray.slots[3 - i].Position);
        }
        for (var i = 0; i < 4; i++)
        {
            // The ends are fed in directly, with no Run before the last, so that the four hands
            // let go together.
            Touches.Feed(fingers[i], TouchPhase.Ended, Camera.Main.ToScreen(Tray.slots[3 - i].Position));
        }
        play.Run(0.5f);
        // Three of the four are taken. The tray isn't full yet, because its fourth place is for
        // the packet.
        Assert.Equal((3, false, false), (Tray.slotIndex, Tray.trayIsFull, Tray.IsThrowing));

        play.RunUntil(() => Find.First<PickUpStep>()!.secondSpawnRound, "the packets");
        WaitForShelves(play, 4);
        play.RunUntil(() => Step.canDrag, "free hands");
        // Too many again.
        var packets = Offered;
        play.Tap(packets[1]);
        // Follows the first tap without a Run. The count of 4 below shows that only one packet was
        // taken.
        play.Tap(packets[2]);
        Assert.Equal((4, true), (Tray.selectedIngredients.Count, JellyGame_SpawnIngredients.IsPacket(Tray.selectedIngredients[3])));
    }

    /// <summary>A drag that ends beside the bowl, a tap, and a child who stirs.</summary>
    private static void Mix(Play play)
    {
        var bowl = Find.Tagged("Jelly")!.Position;
        var packet = WaitForTool(play, "Packet");
        var home = packet.Position;
        play.Drag(home, home + new Vector2(1, 1));
        play.Run(0.5f);
        Assert.Equal((home, false), (packet.Position, packet.Need<KitchenTool>().IsAtWork));
        play.Drag(home, bowl);
        play.Tap(WaitForTool(play, "Jug"));
        var spoon = WaitForTool(play, "Spoon");
        // Stirring begins with the bowl at its plain scale.
        Assert.Equal(Vector2.One, Find.Tagged("Jelly")!.LocalScale);
        var finger = play.Press(spoon.Position);
        // Steps of 0.2 radians make about 31 moves a round, so 200 moves are a little more than
        // six rounds. The loop ends as soon as the spoon has done its work; if it hasn't by then,
        // the last check fails.
        for (var turn = 0; turn < 200 && spoon.Need<KitchenTool>().Enabled; turn++)
        {
            var (sin, cos) = MathF.SinCos(turn * 0.2f);
            play.Move(finger, bowl + new Vector2(cos, sin) * 1.5f);
        }
        play.Release(finger, bowl);
        Assert.False(spoon.Need<KitchenTool>().Enabled);
    }

    /// <summary>
    /// Waits 0.6 longer after the tool has appeared, because callers take its position as the place
    /// to which it returns.
    /// </summary>
    private static SceneObject WaitForTool(Play play, string name)
    {
        play.RunUntil(() => Find.Named(name) is not null, name);
        play.Run(0.6f);
        return Find.Named(name)!;
    }

    /// <summary>
    /// Returns what the scene shows right after each drag, not what was aimed at, so the reveal is
    /// compared with the pieces as the game laid them.
    /// </summary>
    private static List<(string? Name, Vector2 Place, float Angle)> LayPieces(Play play, int[] pieces)
    {
        var all = new List<(string?, Vector2, float)>();
        var step = Find.First<DesignStep>()!;
        WaitForShelves(play, 3);
        var bowl = Find.Tagged("Jelly")!.Position;
        var board = Offered.Select(thing => thing.Position).ToArray();
        // 2.8 from the middle is outside the bowl, so nothing may be counted.
        play.Drag(board[1], bowl + new Vector2(2.8f, 0));
        Assert.Equal(0, step.sliceCount);
        var laid = 0;
        for (var ingredient = 0; ingredient < 3; ingredient++)
        {
            for (var i = 0; i < pieces[ingredient]; i++)
            {
                // A spiral keeps the pieces apart: each is turned by 2.4 radians and lies at 0.55
                // times the root of its number. The ninth is 0.55 * 2.83, about 1.56 from the
                // middle, well within the 2.8 that was too far.
                var (sin, cos) = MathF.SinCos(laid * 2.4f);
                // laid goes up only after the place is worked out: the first piece uses 0 and
                // lands in the middle, and the count is then expected to be 1.
                play.Drag(board[ingredient], bowl + new Vector2(cos, sin) * 0.55f * MathF.Sqrt(laid++));
                Assert.Equal(laid, step.sliceCount);
                // The newest piece is the last child with a mask; children without one are passed
                // over.
                var piece = step.spwanParent.Children.Last(thing => thing.Get<SpriteMask>() is not null);
                all.Add((piece.Need<SpriteRenderer>().Picture?.Name, piece.Position, piece.Angle));
            }
        }
        play.Run(1.2f);
        play.Tap(step.btn.Object);
        // A second tap at once must not skip a step, because Cool waits for step 2 exactly.
        play.Tap(step.btn.Object);
        return all;
    }

    /// <summary>
    /// Two dishes stand for one jelly: jellyDishOut is carried into the freezer, and jellyDishIn is
    /// carried from there to the table. Each is first dropped in a wrong place, which must not
    /// count.
    /// </summary>
    private static void Cool(Play play)
    {
        WaitForStep(play, 2);
        var step = Find.First<FreezerStep>()!;
        play.RunUntil(() => step.jellyDishOut.IsActive, "the dish");
        play.Run(0.7f);
        var home = step.jellyDishOut.Position;
        play.Drag(home, home + new Vector2(-1, 1));
        play.Run(0.5f);
        Assert.Equal((home, false), (step.jellyDishOut.Position, step.placedInRef));
        play.Drag(home, step.freezer.Position + new Vector2(0, -2.5f));
        play.Run(0.2f);
        Assert.True(step.placedInRef);
        // Both are needed: the dish has to be there, and the game has to allow dragging again.
        play.RunUntil(() => step.canDrag && step.jellyDishIn.IsActive, "the set jelly", 12);
        play.Drag(step.jellyDishIn.Position, new Vector2(-5, 4));
        play.Run(0.5f);
        Assert.False(step.placedOnTab);
        play.Drag(step.jellyDishIn.Position, step.dish.Position);
        Assert.True(step.placedOnTab);
    }

    private static void LiftLid(Play play)
    {
        WaitForStep(play, 3);
        var step = Find.First<RevealStep>()!;
        var lid = step.jelly.Children[2];
        play.RunUntil(() => step.canDrag, "a lid to lift");
        var grip = lid.Position + new Vector2(0, 2);
        // A pull of 1 leaves the lid on. The same grip pulled up by 3 takes it off.
        play.Drag(grip, grip + new Vector2(0, 1), 0.1f);
        play.Run(0.5f);
        Assert.False(step.jellyRevealed);
        play.Drag(grip, grip + new Vector2(0, 3), 0.25f);
        Assert.True(step.jellyRevealed);
    }

    /// <summary>
    /// While no task manager exists the comparison with null is false, so this may be called before
    /// the game is loaded.
    /// </summary>
    private static void WaitForStep(Play play, int number) =>
        play.RunUntil(() => Find.First<JellyGame_TaskManager>()?.sequenceNumber == number, $"step {number}");

    /// <summary>
    /// Needs exactly this count, with each collider enabled, because a thing that has appeared
    /// can't be grabbed until then.
    /// </summary>
    private static void WaitForShelves(Play play, int count) =>
        play.RunUntil(() => Offered is { Length: var length } things && length == count && things.All(thing => thing.Need<Collider>().Enabled), $"{count} things to take");

    /// <summary>Whose colour the jelly in the middle of the photo has.</summary>
    private static int PacketOn(string photo)
    {
        using var pixels = SKBitmap.Decode(photo);
        // The pixel read below has fixed coordinates, which mean something only at this size.
        Assert.Equal((1920, 1080), (pixels.Width, pixels.Height));
        // Between the pieces, where nothing but jelly is.
        pixels.GetPixel(960, 400).ToHsv(out var hue, out _, out _);
        // In the order of the packets, the first of which has index 3.
        float[] hues = [346, 93, 31, 267];
        // Hue is a circle, so the shorter way round counts. A hue of 5 is 341 from 346 one way and
        // 19 the other, which beats the 26 to 31, so the answer is 3.
        return 3 + Array.IndexOf(hues, hues.MinBy(other => Math.Min(Math.Abs(hue - other), 360 - Math.Abs(hue - other))));
    }
}
