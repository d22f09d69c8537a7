/*
 * Plays the juice game from the choice of a glass through fruits, press, tap and ice to the
 * decorated drink in the fridge. The bell, Game.ring, ends several of these stages, so much of the
 * checking is about ringing it early, twice or while a hand is busy. Cool is shared by the longer
 * plays and leaves the game with the decorations open. Make plays through a given order up to its
 * decorations and leaves finishing to its caller.
 */
using Velundra.Games.Cooking.Common.Products;
using Velundra.Games.Cooking.Juice;
using Velundra.Tests.Games.Cooking.Common.Products;

namespace Velundra.Tests.Games.Cooking.Juice;

public sealed class JuiceGameTests : IDisposable
{
    private readonly TestHome home = new();

    /// <summary>
    /// Looked up at each use, so it needs an open scene with a GameManager in it.
    /// </summary>
    private static JuiceGameManager Game => Find.Named<JuiceGameManager>("GameManager")!;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWithMistakes(int seed) => Children.WithMistakes("JuiceGame", seed);

    [Fact]
    public void AChildWhoOnlyTaps() => Children.OnlyTaps("JuiceGame", 2);

    [Fact]
    public void AChildWhoNeverStops() => Children.NeverStops("JuiceGame", 3);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void AChildWhoListens(int number) => Children.Listens("JuiceGame", number: number);

    [Fact]
    public void AChildWhoGuesses() => Children.Guesses("JuiceGame");

    [Fact]
    public void AGlassIsAskedForWhenTheWheelTurns()
    {
        using var play = new Play("JuiceGame", number: 2);
        // Run is the step of the loop: after each tap the wheel has 0.5 to turn before IsDry is
        // asked again. As long as it is dry, the glass must not be asked for.
        for (var wheel = Game.wheel; wheel.IsDry; play.Run(0.5f))
        {
            Assert.NotEqual("juice/glass", Sounds.Said?.Name);
            play.Tap(wheel.Object);
        }
        play.RunUntil(() => Sounds.Said?.Name == "juice/glass", "the next task", 3);
    }

    /// <summary>A glass that another hand carries about while the bell rings makes room for the fruits, too.</summary>
    [Fact]
    public void NoGlassStaysAmongTheFruits()
    {
        using var play = new Play("JuiceGame");
        play.Tap(Game.glass[0].Object);
        play.Run(0.6f);
        var place = Game.glass[3].Position;
        // A second glass is in a hand at the moment the bell rings.
        var finger = play.Press(place);
        play.Tap(Game.ring);
        for (var step = 1; step <= 40; step++)
        {
            // Forty small moves carry the glass 0.8 aside, so the hand is still busy while the
            // glasses are cleared away.
            play.Move(finger, place + new Vector2(0.02f * step, 0));
        }
        Assert.All(Game.glass, one => Assert.False(one.Object.ActiveSelf));
    }

    /// <summary>Nobody drinks a sock: the press is out of breath for a while, and then wants fruit still.</summary>
    [Fact]
    public void ThePressSpitsOutWhatIsNoFruit()
    {
        using var play = new Play("JuiceGame");
        play.Tap(Game.glass[0].Object);
        play.Run(0.6f);
        play.Tap(Game.ring);
        play.RunUntil(() => Game.fruit[3].Object.IsActive, "the fruits");
        play.Run(0.4f);
        var sock = Game.strange[0];
        var place = sock.Position;
        play.Drag(place, Game.juicer.jar.Position);
        play.Run(1.2f);
        // IsAtHome is true for what has arrived in the press, not for what is back on its place.
        // The sock must be back, and so not be at home.
        Assert.Equal((place, false), (sock.Position, sock.IsAtHome));
        play.Drag(Game.fruit[0].Position, Game.juicer.jar.Position);
        // The press is still out of breath here and refuses even a fruit. After 2.5 more the same
        // throw succeeds.
        Assert.False(Game.fruit[0].IsAtHome);
        play.Run(2.5f);
        play.Drag(Game.fruit[0].Position, Game.juicer.jar.Position);
        Assert.True(Game.fruit[0].IsAtHome);
    }

    /// <summary>From the order's note to the fridge: the bell is rung too early, fruits are thrown beside the press and all at once.</summary>
    [Fact]
    public void TheOrderedJuiceIsServedAndStandsInTheFridgeAsItWasMade()
    {
        using var play = new Play();
        // Placed before the game is opened, because the note with the order is expected as soon as
        // the scene is there.
        CustomerOrder.Place(new Product(Product.Juice, 0, 4, 9, 7, 0));
        play.Open("JuiceGame");
        Assert.True(Game.orderPaper.IsActive);
        play.Tap(Game.glass[1].Object);
        play.Run(0.6f);
        // The choice may be changed until the bell rings.
        play.Tap(Game.glass[3].Object);
        play.Run(0.6f);
        play.Tap(Game.ring);
        play.RunUntil(() => Game.fruit.All(piece => piece.Object.IsActive), "the fruits");
        // Four different fruits, so the colours set below don't overwrite each other.
        Assert.Equal(4, Game.randInd.Distinct().Count());
        // All four are in the colour, whichever the child throws in.
        Color[] colors = [new(1, 0, 0), new(0, 0, 1), new(1, 1, 0), new(0, 1, 0)];
        for (var i = 0; i < colors.Length; i++)
        {
            // Goes through randInd because the colours are stored by kind of fruit, while the loop
            // counts the pieces on the table.
            Game.juicer.colormaine[Game.randInd[i]] = colors[i];
        }
        // The mean of the four: red is 2 / 4, green 2 / 4 and blue 1 / 4. No fruit is in the press
        // yet, so the mixture doesn't depend on what was thrown in.
        Assert.Equal(new Color(0.5f, 0.5f, 0.25f), Game.GetCombinedColor());

        var beside = Game.fruit[0];
        var place = beside.Position;
        // Ends above its own place and not in the press, so the fruit must return.
        play.Drag(place, place + new Vector2(0, 2));
        play.Run(0.5f);
        Assert.Equal((place, false), (beside.Position, beside.IsAtHome));
        var press = Game.juicer.jar.Position;
        // Two fingers hold a fruit each and are over the press before either lets go. Both fruits
        // must count.
        var fingers = Game.fruit.Take(2).Select(piece => play.Press(piece.Position)).ToArray();
        foreach (var finger in fingers)
        {
            play.Move(finger, press);
        }
        foreach (var finger in fingers)
        {
            play.Release(finger, press);
        }
        Assert.Equal([true, true, false, false], Game.fruit.Select(piece => piece.IsAtHome));

        // The bell doesn't wait for the others: they jump in by themselves.
        play.Run(0.5f);
        play.Tap(Game.ring);
        // The second ring, right after the first, must not disturb the filling.
        play.Tap(Game.ring);
        play.RunUntil(() => Game.juicer.jar.Level == 1, "a full press");
        play.Run(0.3f);
        play.Tap(Game.tap.Object);
        Cool(play);
        Assert.Equal(Product.Fresh(Game.GetCombinedColor()), Game.made.Juice!.Color);
        play.Run(0.7f);

        play.Choose(0, 10);
        play.Decorate(9, 7, 4);
        // Kept before finishing, so that the fridge is compared with the drink as it stood in the
        // game.
        var made = Game.made.Product!;
        play.Finish(takesPhoto: true);

        Assert.Equal(made, Fridge.At(0));
        Assert.Equal((true, null), (CustomerOrder.IsServed, CustomerOrder.Pending));
        Assert.Equal(("JuiceGame|", 1), (Store.Text("Creative"), Store.Int("ActivityPlayed")));
        // One number and one bar, as in "12.5|": a second entry would not match.
        Assert.Matches(@"^\d+(\.\d+)?\|$", Store.Text("Memory"));
        CheckPhoto();
        play.Run(1);
        Assert.Equal(1, Store.Int("Coins"));
    }

    /// <summary>
    /// Whoever has enough rings the bell: the order waits on, and what was never chosen stays away. A bare glass isn't finished. Nobody
    /// wanted it, so there is no mark.
    /// </summary>
    [Fact]
    public void AJuiceWithAStrawAloneGoesIntoTheFridge()
    {
        using var play = new Play();
        // An order for a cake: the juice game must not show its note, and the order must still be
        // waiting at the end.
        CustomerOrder.Place(new Product(Product.Cake, 1, 1, 16, 1, 1, 1));
        play.Open("JuiceGame");
        Assert.False(Game.orderPaper.IsActive);
        play.Tap(Game.glass[0].Object);
        play.Run(0.6f);
        play.Tap(Game.ring);
        play.RunUntil(() => Game.fruit[3].Object.IsActive, "the fruits");
        play.Run(0.4f);
        // One fruit is enough for the bell; the press must get full all the same.
        play.Tap(Game.fruit[2].Object);
        play.Run(1);
        play.Tap(Game.ring);
        play.RunUntil(() => Game.juicer.jar.Level == 1, "a full press");
        play.Run(0.3f);
        // Here the tap is held until the glass is full, where the other plays only touch it.
        var finger = play.Press(Game.tap.Position);
        play.RunUntil(() => Game.iceBowl.Object.IsActive, "a full glass");
        play.Release(finger, Game.tap.Position);
        Cool(play);
        play.Run(0.5f);
        play.Tap(Game.ring);
        play.Run(1);
        // The bell must not close the decorations while none has been chosen.
        Assert.True(Game.board2.IsOpen);
        // Who rings while the straw still flies has it in the glass.
        play.Choose(0, 3, rest: 0);
        play.Tap(Game.ring);
        play.RunUntil(() => Find.First<Cooler>()?.IsClosed == true, "the fridge", 4);
        // Behind its glass door.
        Assert.Equal(Find.First<Cooler>()!.inside.Position, Game.made.Object.Position);
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 5);
        // Glass 0 and the straw 3 were chosen. The two places between and after them hold -1, for
        // what was never chosen.
        Assert.Equal([0, -1, 3, -1], Fridge.At(0)!.Values.Take(4));
        Assert.Equal((Product.Cake, "", false), (CustomerOrder.Pending?.Kind, Store.Text("Attention"), CustomerOrder.IsServed));
    }

    public void Dispose() => home.Dispose();

    /// <summary>Just as it is ordered, by taps alone.</summary>
    internal static void Make(Play play, Product order)
    {
        play.Tap(Game.glass[order.Values[0]].Object);
        play.Run(0.6f);
        play.Tap(Game.ring);
        play.RunUntil(() => Game.fruit[3].Object.IsActive, "the fruits");
        play.Run(0.4f);
        // The taps follow each other without a Run, so the four fruits are in the air together.
        foreach (var piece in Game.fruit)
        {
            play.Tap(piece.Object);
        }
        play.RunUntil(() => Game.juicer.jar.Level == 1, "a full press");
        play.Tap(Game.ring);
        play.Run(0.5f);
        play.Tap(Game.tap.Object);
        Cool(play);
        // Decorate takes the values in the order 2, 3, 1, not as they stand in the product.
        play.Decorate(order.Values[2], order.Values[3], order.Values[1]);
    }

    /// <summary>
    /// Starts when the glass is full and the ice appears. The cubes are tapped one at a time, and
    /// the decorations open after them, so callers can choose at once.
    /// </summary>
    private static void Cool(Play play)
    {
        play.RunUntil(() => Game.iceBowl.Object.IsActive, "the ice");
        play.Run(0.6f);
        foreach (var cube in Game.iceBowl.ice)
        {
            play.Tap(cube.Object);
            play.Run(0.6f);
        }
        play.RunUntil(() => Game.board2.IsOpen, "the decorations");
    }

    /// <summary>The product and nothing else: all around it is the paper's colour.</summary>
    private void CheckPhoto()
    {
        // Needs the folder of this test's home, which is why the method isn't static like the
        // other helpers.
        var album = new DirectoryInfo(Path.Combine(home.Folder.FullName, "Pictures", "Velundra"));
        // Written on another thread, for which the game's time stands still.
        Eventually.True(() => album.Exists && album.GetFiles("Cropped_*.png").Length == 1);
        using var photo = SKBitmap.Decode(album.GetFiles("Cropped_*.png")[0].FullName);
        var paper = new SKColor(0xFF, 0xF0, 0xCC);
        // Three corners must have exactly the paper's colour, and the middle must not, or an empty
        // sheet would pass.
        Assert.Equal([paper, paper, paper], new[] { photo.GetPixel(4, 4), photo.GetPixel(photo.Width - 5, 700), photo.GetPixel(4, photo.Height - 5) });
        Assert.NotEqual(paper, photo.GetPixel(photo.Width / 2, photo.Height / 2));
    }
}
