/*
 * Plays the pizza game from the pantry to the photo and checks what happens when hands are many,
 * clumsy or in the wrong place. Some tests let a simulated child play the whole game. The others
 * use Children.FollowHints to play until a condition holds, and then take over with fingers of
 * their own at the point they are about. The outcome is read from the game's own objects, from the
 * store and, for the photo, from the file in the test's home.
 */
using Velundra.Games.Cooking.Pizza;
using Velundra.Kit;

namespace Velundra.Tests.Games.Cooking.Pizza;

public sealed class PizzaGameTests : IDisposable
{
    private readonly TestHome home = new();

    /// <summary>
    /// Looked up at each use, so it needs the pizza game to be open.
    /// </summary>
    private static PizzaGame_GameManager Game => Find.First<PizzaGame_GameManager>()!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AChildWithMistakesMakesAPizza(int seed) => Children.WithMistakes("PizzaGame", seed);

    [Fact]
    public void TapsAreEnough() => Children.OnlyTaps("PizzaGame", 3);

    /// <summary>A slice on its plate doesn't lie in the way of the last one.</summary>
    [Fact]
    public void WhoTapsUntilItGoesServesEverybody() => Children.TryingTaps("PizzaGame", number: 3);

    [Fact]
    public void WhoNeverStopsTouchingCanStillBakeAPizza() => Children.NeverStops("PizzaGame", 4);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWhoListens(int number) => Children.Listens("PizzaGame", number: number);

    [Fact]
    public void AChildWhoGuesses() => Children.Guesses("PizzaGame");

    /// <summary>Whose things land beside their places gets the star, too.</summary>
    [Fact]
    public void AChildWhoFumbles() => Children.Fumbling("PizzaGame");

    /// <summary>The cat is full before the pantry is empty, so that a child who always errs still fills the tray.</summary>
    [Fact]
    public void TheCatLeavesEnoughForTheLastPlace()
    {
        using var play = new Play("PizzaGame");
        var shelves = Find.Named("OnShelves")!;
        play.RunUntil(() => Game.tray.Wanted.Count == 3, "what the guests would like");
        play.Run(0.7f);
        // Asked anew at each call, because the shelves empty as the cat eats. The array is a copy,
        // so it can be used while the shelves change.
        SceneObject[] Strange() => [.. shelves.Children.Where(thing => !Game.tray.Wanted.Contains(thing.Need<PizzaGame_IngredientsDrag>().index))];
        for (var errors = 0; errors < 9; errors++)
        {
            play.Tap(Strange()[0]);
            play.Run(1);
            // A refused thing keeps the tray busy. Following the hints ends that, so the next
            // error starts from a free tray.
            Children.FollowHints(play, () => !Game.tray.IsThrowing);
            play.Run(0.7f);
        }
        // Nine of the twelve things are strange at first. After nine errors five are left: only
        // four were eaten, and none found a place.
        Assert.Equal((5, 0), (Strange().Length, Game.tray.slotIndex));
        // The three wanted things and one strange one make four, as many as the tray holds. The
        // list is fixed before the first tap, since tapping empties the shelves.
        foreach (var thing in shelves.Children.Except(Strange()).Append(Strange()[0]).ToArray())
        {
            play.Tap(thing);
            play.Run(0.8f);
        }
        Assert.True(Game.tray.trayIsFull);
    }

    /// <summary>Zumi begs for what hovers over the tray, not for what has just been laid there.</summary>
    [Fact]
    public void NobodyBegsForWhatLiesOnTheTray()
    {
        using var play = new Play("PizzaGame");
        play.RunUntil(() => Game.tray.Wanted.Count == 3, "what the guests would like");
        play.Run(0.7f);
        var thing = Find.Named("OnShelves")!.Children.First(thing => Game.tray.HasRoomFor(thing.Need<PizzaGame_IngredientsDrag>().index));
        // The thing is pressed first, and the free slot is read while it is in the hand.
        var (finger, slot) = (play.Press(thing.Position), Game.tray.Slot!.Position);
        // Picking it up says its name, which has to be over before another voice can be told from
        // it.
        play.RunUntil(() => Sounds.Said is null, "the end of its name");
        play.Move(finger, slot);
        // He is just drawing breath.
        play.RunUntil(() => Find.Tagged("Zumi")!.Need<Animator>().State is { Name: "Zeal", Progress: > 0.5f }, "his zeal");
        play.Release(finger, slot);
        // Checked right after the release, so the laid thing must silence him at once.
        Assert.False(VoiceLineBank.Instance!.IsSaying("Zeal"));
    }

    /// <summary>Six hands at once take six things; four find a place, and the rest go home.</summary>
    [Fact]
    public void TheTrayTakesFourHoweverManyHandsAreBusy()
    {
        using var play = new Play("PizzaGame");
        var shelves = Find.Named("OnShelves")!;
        // Waits for the whole pantry, because six things are needed and their places are compared
        // later.
        play.RunUntil(() => shelves.Children.Count == 12, "a full pantry");
        play.Run(0.7f);
        // What the guests would like comes first.
        var things = shelves.Children.OrderBy(thing => !Game.tray.Wanted.Contains(thing.Need<PizzaGame_IngredientsDrag>().index)).Take(6).ToArray();
        var homes = things.Select(thing => thing.Position).ToArray();
        var fingers = homes.Select(place => play.Press(place)).ToArray();
        for (var i = 0; i < 6; i++)
        {
            play.Move(fingers[i], Game.tray.Position);
        }
        for (var i = 0; i < 6; i++)
        {
            // The ends are fed in without a Run between them, so the tray gets six things at once
            // and must stop at four.
            Touches.Feed(fingers[i], TouchPhase.Ended, Camera.Main.ToScreen(Game.tray.Position));
        }
        play.Run(0.6f);
        Assert.Equal(4, Game.tray.selectedIngredients.Count);
        // No thing may take two places.
        Assert.Equal(4, Game.tray.selectedIngredients.Distinct().Count());
        // The hands let go in order, so the last two find the tray full and must be back exactly
        // where they were.
        Assert.Equal(homes[4..], things[4..].Select(thing => thing.Position));
    }

    /// <summary>A pizza that was carried astray first comes out of the oven as golden as any other.</summary>
    [Fact]
    public void AfterADetourThePizzaIsSeenBaking()
    {
        using var play = new Play("PizzaGame", 5);
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        // Plays on until the next hint is about moving the pizza itself, which is when it can be
        // carried astray.
        Children.FollowHints(play, () => hand.NextMove is { } move && move.Thing == Game.pizza);
        // To the dish, where it belongs only after baking. The oven must not count this.
        play.Drag(Game.pizza.Position, Find.First<OvenStep>()!.dish.Position);
        play.Run(0.6f);
        Assert.False(Find.First<OvenStep>()!.pizzaIsInMicrowave);
        Children.FollowHints(play, () => Find.First<OvenStep>()!.pizzaIsInMicrowave);
        play.Run(6);
        var golden = Find.Named<SpriteRenderer>("Baked")!;
        Assert.Equal(1, golden.Alpha);
        // Full alpha isn't enough: drawn below the raw pizza, the golden one would not be seen.
        Assert.True(golden.Order > Game.pizza.Need<SpriteRenderer>().Order);
    }

    /// <summary>From the laid toppings to the photo: what the child made and how it was cut stays as it was.</summary>
    [Fact]
    public void ThePizzaIsCutWhereTheFingerGoesAndThePhotoShowsItAlone()
    {
        using var play = new Play("PizzaGame", 5);
        // The pattern is false while there is no such step, so the hints are followed until it
        // exists and holds one topping.
        Children.FollowHints(play, () => Find.First<DecorateStep>() is { sliceCount: > 0 });
        var (step, board) = (Find.First<DecorateStep>()!, Find.Named("OnBoard")!.Children[0]);
        // Over the rim it doesn't stay.
        play.Drag(board.Position, Game.pizza.Position + new Vector2(2.5f, 0));
        play.Run(0.5f);
        Assert.Equal(1, step.sliceCount);
        Children.FollowHints(play, () => step.pizzaHasDesigned);
        // Says once more that the toppings are done, which must not upset the way to the cutter.
        step.PizzaHasDesigned();
        var cutter = Find.First<PizzaCutter>()!;
        Children.FollowHints(play, () => cutter.Enabled);
        play.Run(0.6f);

        var (middle, slicer) = (cutter.Position, Game.Need<PizzaGame_PizzaSlicer>());
        // Too short for a cut; then one across, and nearly the same again.
        play.Drag(middle + new Vector2(-3, 0), middle + new Vector2(-2, 0));
        Assert.Equal(0, cutter.cutStage);
        play.Drag(middle + new Vector2(-3, 0.2f), middle + new Vector2(3, 0.2f));
        Assert.Equal(2, slicer.Slices.Count);
        // The cut was level, so the middles of the halves must lie above and below each other and
        // hardly to the side.
        Assert.All(slicer.Slices, slice => Assert.True(Math.Abs(slice.Piece.Heart.Y) > 5 * Math.Abs(slice.Piece.Heart.X)));
        // Almost along the first cut. Taken literally it would leave slivers.
        play.Drag(middle + new Vector2(-3, 0), middle + new Vector2(3, 0.3f));
        var areas = slicer.Slices.Select(slice => slice.Piece.Area).ToList();
        Assert.Equal(4, areas.Count);
        // Even quarters would have 0.25 of the whole each. Anything above 0.1 is accepted, so the
        // parts needn't be equal, but none may be tiny.
        Assert.True(areas.Min() > 0.1f * areas.Sum(), "somebody would go hungry");

        Children.FollowHints(play, () => Find.Named("CameraButton") is { IsActive: true });
        play.Run(0.6f);
        play.Tap(Find.First<ShareStep>()!.cameraBtn!);
        play.Run(0.7f);
        var album = new DirectoryInfo(Path.Combine(home.Folder.FullName, "Pictures", "Velundra"));
        Eventually.True(() => album.Exists && album.GetFiles("*.png").Length == 1);
        using var photo = SKBitmap.Decode(album.GetFiles("*.png")[0].FullName);
        // The empty paper, with which the photo is compared pixel by pixel at the same
        // coordinates.
        using var ground = SKBitmap.FromImage(Content.Picture("pizza/paper").Image);
        Assert.True(Differs(960, 300), "there is no pizza in the photo");
        // Four places away from the pizza, where tools, guests or buttons would show if they were
        // in the picture.
        Assert.All(new[] { (20, 20), (1640, 800), (960, 1070), (300, 540) }, place => Assert.False(Differs(place.Item1, place.Item2), $"something else is in the photo at {place}"));

        bool Differs(int x, int y)
        {
            var (a, b) = (photo.GetPixel(x, y), ground.GetPixel(x, y));
            // Small differences are let through: 8 in each channel make 24, which still counts as
            // the same.
            return Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > 24;
        }
    }

    /// <summary>
    /// One finger rests on the half-kneaded dough and another holds the way out. Neither is lifted,
    /// and no result may be stored.
    /// </summary>
    [Fact]
    public void WhoLeavesWithDoughyHandsLeavesNoTrace()
    {
        using var play = new Play("PizzaGame", 6);
        Children.FollowHints(play, () => Find.First<Dough>() is { Kneaded: > 0.3f });
        play.Press(Find.First<Dough>()!.Position);
        play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => Scenes.Active.Name != "PizzaGame", "the way out", 5);
        play.Run(1);
        Assert.False(Store.Has("LastPlayedResult"));
    }

    public void Dispose() => home.Dispose();
}
