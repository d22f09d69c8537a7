/*
 * Plays the cake kitchen with simulated fingers and reads the outcome from the game manager, the
 * store, the fridge and the customer's order. Some tests leave the whole game to one of the
 * players in Children; the others touch by script and wait with Run or RunUntil until the next
 * thing is there. The long one needs its steps in order: PourByHand brings Game.step from 0 to 1,
 * ThrowTogether from 1 to 6, and then the whisk comes for Whisk.
 */
using Velundra.Games.Cooking.Cake;
using Velundra.Games.Cooking.Common.Products;
using Velundra.Kit;
using Velundra.Tests.Games.Cooking.Common.Products;

namespace Velundra.Tests.Games.Cooking.Cake;

public sealed class CakeGameTests
{
    /// <summary>
    /// Looked up anew at each use, so a Play must have opened the scene before.
    /// </summary>
    private static CakeGameManager Game => Find.Named<CakeGameManager>("GameManager")!;

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void AChildWithMistakes(int seed) => Children.WithMistakes("CakeGame", seed);

    [Fact]
    public void AChildWhoOnlyTaps() => Children.OnlyTaps("CakeGame", 2);

    [Fact]
    public void AChildWhoNeverStops() => Children.NeverStops("CakeGame", 3);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWhoListens(int number) => Children.Listens("CakeGame", number: number);

    [Fact]
    public void AChildWhoGuesses() => Children.Guesses("CakeGame", number: 2);

    /// <summary>Whoever closes the window before the candles are out has the star all the same, and whoever leaves them alone comes to the party.</summary>
    [Fact]
    public void TheStarIsSafeBeforeTheCandles()
    {
        using var play = new Play("CakeGame", number: 3);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        Assert.Equal((1, true), (Store.Int("LastPlayedResult"), Fridge.At(0) is not null));
        play.RunUntil(() => Find.First<BirthdayCandle>() is not null, "the candles", 3);
        // Five seconds without a touch must not bring the party; it then has to come by itself
        // within 60 s, and the star isn't counted twice.
        play.Run(5);
        Assert.Null(Find.First<WinStage>());
        play.RunUntil(() => Find.First<WinStage>() is not null, "the party", 60);
        Assert.Equal(1, Store.Int("Coins"));
    }

    /// <summary>Even where only its tip still looks into the window.</summary>
    [Fact]
    public void AWhiskLetGoAnywhereComesBack()
    {
        using var play = new Play("CakeGame");
        Children.FollowHints(play, () => Game.mixer.Object.IsActive);
        // FollowHints stops as soon as the whisk is active; the wait lets it settle, or a place on
        // its way would be taken for its rest.
        play.Run(0.6f);
        var rest = Game.mixer.Position;
        play.Drag(rest + new Vector2(0, 2), new Vector2(8, -5));
        play.Run(0.5f);
        Assert.True(Vector2.Distance(rest, Game.mixer.Position) < 0.01f);
    }

    /// <summary>Hands at work: poured in the hand, thrown together, whisked, pressed, baked, spread.</summary>
    [Fact]
    public void TheOrderedCakeIsServed()
    {
        using var play = new Play();
        var order = new Product(Product.Cake, 8, 1, CustomerOrder.ColorOf(8), 4, 2, 6);
        // With the fridge known, a finished order is handed over without being stored as well;
        // otherwise Fridge.Filled wouldn't be empty at the end.
        CustomerOrder.KnowsFridge = true;
        CustomerOrder.Place(order);
        play.Open("CakeGame");
        // A wrong fruit rolls away, and a second touch meanwhile counts for nothing.
        play.Tap(Game.book.flavours[3].Object);
        play.Tap(Game.book.flavours[8].Object);
        play.RunUntil(() => !Game.book.flavours[3].Object.IsActive, "the way out", 5);
        // Fruit 8 is the ordered one: -1 shows that the early tap on it was dropped and not kept
        // for later.
        Assert.Equal(-1, Game.fruitIndex);
        play.Run(0.1f);
        play.Tap(Game.book.flavours[8].Object);
        play.RunUntil(() => Game.rack.rawMaterial[^1].Object.IsActive, "the ingredients");
        play.Run(0.5f);
        Assert.Equal(8, Game.fruitIndex);
        PourByHand(play, Game.rack.rawMaterial[0]);
        ThrowTogether(play);
        play.RunUntil(() => Game.mixer.Object.IsActive, "the whisk");
        play.Run(0.6f);
        Whisk(play);

        play.RunUntil(() => Game.board1.Object.IsActive, "the tins");
        play.Run(0.6f);
        // Tin 3 isn't the ordered shape 1, so after 3.5 s there is still no choice.
        play.Tap(Game.board1._cakeShapes[3]);
        play.Run(3.5f);
        Assert.Equal(-1, Game._cakeIndex);
        play.Tap(Game.board1._cakeShapes[1]);
        play.Run(0.3f);
        for (var press = 0; press < 6; press++)
        {
            play.Tap(Game.dough.Position);
        }
        play.RunUntil(() => Game.ring.IsActive, "the bell");
        play.Run(0.5f);
        Assert.Equal(1, Game._cakeIndex);
        play.Tap(Game.ring);
        play.Tap(Game.ring);

        play.RunUntil(() => Game.baker.Object.IsActive, "the oven");
        play.Run(0.7f);
        // The start is kept because the second drag grips there again: the tin must have come back
        // from the miss by then.
        var tin = Game.dough.Position;
        play.Drag(tin, tin + new Vector2(2, 3));
        play.Run(0.5f);
        Assert.False(Game.dough.IsAtHome);
        play.Drag(tin, Game.baker.inside.Position);
        play.Run(1);
        // The first tap shuts the door, the second follows after 2.6 s in the oven; Decorate then
        // waits up to 20 s for the board.
        play.Tap(Game.baker.door);
        Assert.False(Game.baker.IsOpen);
        play.Run(2.6f);
        play.Tap(Game.baker.door);
        play.Decorate(4, 2, 6);
        Assert.Equal(order, Game.made.Product);
        play.Finish();
        Assert.Equal((true, null, order), (CustomerOrder.IsServed, CustomerOrder.Pending, CustomerOrder.Sold));
        Assert.Empty(Fridge.Filled);
        Assert.Equal(("CakeGame|", 1, 1), (Store.Text("LittleCook"), Store.Int("ActivityPlayed"), Store.Int("CakeGame")));
    }

    /// <summary>It runs only while it is held over the bowl; what is left flies back with it.</summary>
    private static void PourByHand(Play play, CakeMaterialsDragger milk)
    {
        var place = milk.Position;
        var finger = play.Press(place);
        play.Move(finger, milk.spout.Position);
        play.Run(0.3f);
        // 0.3 s of pouring must raise the level but leave the step at 0; the full second later on
        // has to complete it.
        var level = Game.bowl.rawCake.Level;
        Assert.True(level > 0);
        play.Move(finger, place);
        play.Run(0.5f);
        play.Release(finger, place + new Vector2(0.5f, 0));
        play.Run(0.5f);
        Assert.Equal((0, false), (Game.step, milk.IsAtHome));
        finger = play.Press(milk.Position);
        play.Move(finger, milk.spout.Position);
        play.Run(1);
        Assert.Equal(1, Game.step);
        Assert.True(Game.bowl.rawCake.Level > level);
        play.Release(finger, milk.spout.Position);
    }

    /// <summary>Five things at once from five fingers.</summary>
    private static void ThrowTogether(Play play)
    {
        var things = Game.rack.rawMaterial.Skip(1).ToArray();
        // ToArray presses the fingers down once, all before the first one moves; a lazy Select
        // would press again in both loops below.
        var fingers = things.Select(thing => play.Press(thing.Position)).ToArray();
        foreach (var finger in fingers)
        {
            play.Move(finger, Game.bowl.dish.Position);
        }
        foreach (var finger in fingers)
        {
            play.Release(finger, Game.bowl.dish.Position);
        }
        play.RunUntil(() => Game.step == 6, "everything in the bowl", 5);
    }

    /// <summary>
    /// Circles above the bowl by 0.25 rad a move, about 25 moves a round: turn 0 is at (1.8, 2.2)
    /// from the dish, turn 6 near (0.13, 2.7). The loop ends when the whisk is disabled; 300 moves,
    /// some 12 rounds, are the limit, after which the assertion fails.
    /// </summary>
    private static void Whisk(Play play)
    {
        var finger = play.Press(Game.mixer.Position);
        for (var turn = 0; turn < 300 && Game.mixer.Enabled; turn++)
        {
            var (sin, cos) = MathF.SinCos(turn * 0.25f);
            play.Move(finger, Game.bowl.dish.Position + new Vector2(cos * 1.8f, 2.2f + sin * 0.5f));
        }
        Assert.False(Game.mixer.Enabled);
        play.Release(finger, Game.bowl.dish.Position);
    }
}
