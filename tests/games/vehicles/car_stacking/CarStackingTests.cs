/*
 * Plays the car stacking game with simulated fingers and checks the score, the stored values and
 * where the cars lie. A round starts with a tap on Solo or Duo; then a car is awaited, dragged or
 * turned while it hangs, and let go with Drop. The order matters: Drop sleeps until Tower.canDrop,
 * so WaitForCar comes before CurrentCar is read or the button is tapped. Waits for the result of a
 * risky drop accept a fall as well as a landing, since after a fall no next car need come.
 */
using Velundra.Games.Vehicles.CarStacking;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.CarStacking;

public class CarStackingTests
{
    /// <summary>
    /// Holds 1 after Solo and 2 after Duo. It outlasts a new round but has to be gone once the
    /// child leaves.
    /// </summary>
    private const string Mode = "CarStacking_LastPLayIndex";

    /// <summary>
    /// Looked up at each use, so after a new round it gives the new spawner; who wants to notice
    /// the change must keep the old one in a variable.
    /// </summary>
    private static CarStacking_BlockSpawner Tower => Find.First<CarStacking_BlockSpawner>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("CarStacking");
        Children.OnlyTaps("CarStacking");
        Children.NeverStops("CarStacking");
    }

    [Theory]
    [InlineData(1, "Solo", 1)]
    [InlineData(2, "Duo", 2)]
    [InlineData(3, "Duo", 2)]
    public void AChildBuildsToTheStarAndOnUntilTheTowerFalls(int seed, string way, int mode)
    {
        using var play = new Play("CarStacking", seed);
        play.Run(1);
        play.Tap(Find.Named(way)!);
        // The first choice counts: this tap on the other button must change nothing, which the
        // checks of mode further down would show.
        play.Tap(Find.Named(way == "Solo" ? "Duo" : "Solo")!);
        for (var car = 0; car < 6; car++)
        {
            // Too early: the button sleeps until a car hangs still.
            play.Tap(Find.Named("Drop")!);
            WaitForCar(play);
            // The score counts landed cars, so it is 0 while the first car hangs and 5 while the
            // sixth does.
            Assert.Equal(car, Tower.score);
            var hanging = Tower.CurrentCar!;
            // Up to 0.25 to either side is a child's inaccuracy, and the tower has to bear it for
            // six cars.
            play.Drag(hanging.Position, hanging.Position + new Vector2(Chance.Range(-0.25f, 0.25f), 0.4f));
            if (car == 2)
            {
                TurnOver(play, hanging);
            }
            // Still no coin in the pass of the sixth car; it comes only when that car has landed,
            // as the check behind the loop shows.
            Assert.Equal(0, Store.Int("Coins"));
            play.Tap(Find.Named("Drop")!);
            // The car is already on its way, so a hasty second tap must not count as another drop;
            // the score check of the next pass relies on one car per pass.
            play.Tap(Find.Named("Drop")!);
        }
        WaitForCar(play);
        Assert.Equal((6, 1, 1), (Tower.score, Store.Int("Coins"), Store.Int("LastPlayedResult")));
        // Comparing with true turns a missing object into false, so a solo game passes whether
        // Players is absent or only inactive.
        Assert.Equal(mode == 2, Find.Named("Players")?.IsActive == true);

        // Blocks beside the tower hold many a car that is dropped too far out, but not all.
        for (var side = 1; !Tower.gameOver; side = -side)
        {
            // The side changes with each car, 1.9 and then -1.9, until one of them brings the
            // fall.
            play.Drag(Tower.CurrentCar!.Position, Tower.CurrentCar.Position with { X = 1.9f * side }, 0.8f);
            play.Tap(Find.Named("Drop")!);
            play.RunUntil(() => Tower.canDrop || Tower.gameOver, "a next car or the fall");
        }
        play.Run(5);
        // A balloon that floats by has some of the touches for itself.
        for (var touches = 0; Tower.Cars.FirstOrDefault(IsInSight) is { } car; touches++)
        {
            // Each pass taps a car still in sight; without this limit, a car that ignores touches
            // would keep the loop running for ever.
            Assert.True(touches < 20, "Fallen cars stay where they are touched");
            play.Tap(car);
        }
        var old = Tower;
        play.RunUntil(() => Tower != old, "the next round", 20);
        Assert.Equal(mode, Store.Int(Mode));
        WaitForCar(play);
        // The new round begins at score 0 but keeps the coin, and doesn't pay it a second time.
        Assert.Equal((0, 1), (Tower.score, Store.Int("Coins")));

        // Unlike the new round above, leaving this way must forget who plays.
        Find.First<CarStacking_GameManager>()!.ExitGame();
        play.Run(0.1f);
        Assert.False(Store.Has(Mode));
        Assert.False(Tower.gameHasStarted);
    }

    /// <summary>In a wide window as well.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1280, 800)]
    [InlineData(1600, 600)]
    public void CarsAndBalloonsComeIntoThePictureFromOutside(int width, int height)
    {
        using var play = new Play("CarStacking");
        using var window = SKSurface.Create(new SKImageInfo(width, height));
        // Only this drawing tells the game the size of the window, so it comes before the first
        // car or balloon is measured.
        Velundra.Engine.Game.Draw(window.Canvas, width, height);
        var known = new HashSet<SceneObject>();
        play.Seen += () =>
        {
            var flying = Find.All<CarStacking_Env>().Where(one => one.envObjects == EnvObjects.balloon).Select(one => one.Object).ToList();
            // What has vanished is forgotten, so an object that is switched on again is measured
            // like a new one.
            known.RemoveWhere(one => !one.Exists() || !one.IsActive);
            // Add returns true only for an object not yet known, so each is measured at the moment
            // it first appears and may come into the picture afterwards.
            foreach (var one in flying.Concat(Tower.Cars).Where(known.Add))
            {
                var picture = one.Need<SpriteRenderer>().Picture!;
                var half = picture.Width / Screen.PixelsPerUnit * one.Scale.X / 2;
                // The edge nearer the middle must still be outside: with a half width of 10, a
                // balloon 2 wide may appear at 11 but not at 10.5.
                Assert.True(Math.Abs(one.Position.X) - half >= Camera.Main.HalfWidth, $"{one.Name} is seen at {one.Position.X:0.0}");
            }
        };
        play.Tap(Find.Named("Solo")!);
        for (var car = 0; car < 4; car++)
        {
            WaitForCar(play);
            play.Run(4);
            play.Tap(Find.Named("Drop")!);
        }
        // Had nothing appeared, the check above would never have run and the test would pass
        // without proving anything.
        Assert.True(known.Count > 4);
    }

    /// <summary>Whoever copies the hand builds a tower that stands.</summary>
    [Fact]
    public void TwentyTowersBuiltAsTheHandShowsReachSixCars()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            using var play = new Play("CarStacking", seed);
            Children.FollowHints(play, () => Tower.score == 6 || Tower.gameOver);
            Assert.True(Tower.score == 6, $"with luck {seed} it falls after {Tower.score} cars");
        }
    }

    /// <summary>What the honey holds stays when the rest falls, and the next round begins all the same.</summary>
    [Fact]
    public void HoneyHoldsTheTowerInTheThirdPlay()
    {
        using var play = new Play("CarStacking", number: 3);
        play.Tap(Find.Named("Solo")!);
        for (var car = 0; car < 2; car++)
        {
            WaitForCar(play);
            play.Tap(Find.Named("Drop")!);
        }
        WaitForCar(play);
        // The third car still hangs and will be dropped, so only the two landed ones are expected
        // to stay.
        var (standing, old) = (Tower.Cars.Where(car => car != Tower.CurrentCar).ToArray(), Tower);
        var hen = Find.First<TowerHen>()!;
        Assert.InRange(hen.Position.Y, Tower.highestY - 0.2f, Tower.highestY + 0.2f);
        play.Tap(Find.Named("HoneyPot")!);
        play.Run(2);
        // Taken two seconds after the honey, because the later comparison is exact and allows no
        // movement at all.
        var before = standing.Select(car => car.Position).ToArray();
        play.Drag(Tower.CurrentCar!.Position, Tower.CurrentCar.Position with { X = -2.9f }, 0.8f);
        play.Tap(Find.Named("Drop")!);
        play.RunUntil(() => Tower.gameOver, "the fall", 20);
        Assert.Equal(before, standing.Select(car => car.Position));
        play.RunUntil(() => Tower != old, "the next round", 40);
    }

    [Fact]
    public void WhoLeavesIsAskedAnewWhoPlays()
    {
        using var play = new Play();
        // Stored before the scene opens, so the game starts by itself without a tap on Solo or
        // Duo.
        Store.Set(Mode, 2);
        play.Open("CarStacking");
        Assert.True(Tower.gameHasStarted);
        // The finger is never lifted: the exit wants to be held until the scene changes.
        play.Press(Find.Named("HoldToExit")!.Position);
        play.RunUntil(() => Scenes.Active.Name != "CarStacking", "the way out", 5);
        Assert.False(Store.Has(Mode) || Store.Has("LastPlayedResult"));

        // The evening leads home by a way of its own.
        Store.Set(Mode, 2);
        // The first way out has removed the key, so it was set again to let this second way prove
        // itself.
        play.Open("CarStacking");
        play.Open("_CategoryORS");
        Assert.False(Store.Has(Mode));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void ATowerOfTwelveStandsStill(int seed)
    {
        using var play = new Play("CarStacking", seed);
        play.Tap(Find.Named("Solo")!);
        for (var i = 0; i < 12; i++)
        {
            WaitForCar(play);
            var car = Tower.CurrentCar!;
            play.Drag(car.Position, car.Position with { X = 0 });
            play.Tap(Find.Named("Drop")!);
        }
        WaitForCar(play);
        play.Run(9);
        // A thirteenth car hangs by now and is left out; that twelve remain also shows that none
        // has been lost.
        var cars = Tower.Cars.Where(car => car != Tower.CurrentCar).ToArray();
        var before = cars.Select(car => car.Position).ToArray();
        play.Run(60);
        Assert.Equal(12, cars.Length);
        Assert.All(cars.Zip(before), pair => Assert.True(Vector2.Distance(pair.First.Position, pair.Second) < 0.01f));
        Assert.All(cars, car => Assert.True(car.Need<Body>().IsAsleep));
    }

    /// <summary>The second car hangs as high as the block beside the tower.</summary>
    [Fact]
    public void ACarThatBumpsIntoABlockGlidesFreeWhenItIsLetGo()
    {
        using var play = new Play("CarStacking");
        play.Tap(Find.Named("Solo")!);
        WaitForCar(play);
        play.Tap(Find.Named("Drop")!);
        WaitForCar(play);
        var (car, drop) = (Tower.CurrentCar!, Find.Named("DropButton")!.Need<Button>());
        // At about 120 degrees a second, the speed that TurnOver checks, this is roughly a quarter
        // turn, so the car hangs upright.
        Hold(play, "TurnLeft", 0.75f);

        var finger = play.Press(car.Position);
        play.Move(finger, car.Position + new Vector2(3, 0));
        play.Run(1);
        // The finger still pulls towards a place 3 further on, but the block stops the car before
        // 2, and while it is stuck there it can't be dropped.
        Assert.False(drop.Interactable);
        Assert.True(car.Position.X < 2);
        play.Release(finger, car.Position);
        play.RunUntil(() => drop.Interactable, "the car's freedom", 2);
        play.Tap(Find.Named("Drop")!);
        play.RunUntil(() => Tower.score == 2 || Tower.gameOver, "an end");
    }

    /// <summary>Behind the hanging block it fits only as long as it lies; the way back leads past that block.</summary>
    [Fact]
    public void ACarThatWasTurnedInACornerComesOutOfIt()
    {
        using var play = new Play();
        // All others have come: it is the bus's turn.
        for (var others = 0; others < 9; others++)
        {
            // Nine draws that refuse number 0 use up the other nine of ten, which leaves 0 for the
            // scene. That is why the play starts without a scene and opens it only afterwards.
            Deck.Draw("CarStacking.cars", 10, car => car != 0);
        }
        play.Open("CarStacking");
        play.Tap(Find.Named("Solo")!);
        WaitForCar(play);
        var (bus, drop) = (Tower.CurrentCar!, Find.Named("DropButton")!.Need<Button>());

        play.Drag(bus.Position, bus.Position + new Vector2(3, 0), 0.8f);
        // Roughly 108 degrees, a little past upright, so the car gets wedged in the corner it was
        // dragged into.
        Hold(play, "TurnLeft", 0.9f);
        Assert.False(drop.Interactable);
        play.RunUntil(() => drop.Interactable, "the bus's freedom", 3);
        play.Run(0.5f);
        Assert.True(drop.Interactable, "It is free for good");
        play.Tap(Find.Named("Drop")!);
        play.RunUntil(() => Tower.score == 1 || Tower.gameOver, "an end");
    }

    /// <summary>Wherever and however a car is dropped, it lands or it falls; nobody waits for ever.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.75f)]
    [InlineData(1.5f)]
    public void ACarThatLeavesTheTowerAlwaysCountsAsFallen(float turning)
    {
        for (var x = -2.8f; x <= 2.8f; x += 0.4f)
        {
            // Every place has luck of its own: -2.8 gives seed 12, 0 gives about 40.
            using var play = new Play("CarStacking", (int)(x * 10) + 40);
            play.Tap(Find.Named("Solo")!);
            WaitForCar(play);
            var car = Tower.CurrentCar!;
            Hold(play, "TurnLeft", turning);
            play.Drag(car.Position, new Vector2(x, car.Position.Y), 0.8f);
            // A tap on the sleeping button would drop nothing, and the wait for an end would then
            // run out.
            play.RunUntil(() => Find.Named("DropButton")!.Need<Button>().Interactable, "the car's freedom", 5);
            play.Tap(Find.Named("Drop")!);
            play.RunUntil(() => Tower.score == 1 || Tower.gameOver, $"an end for the car dropped at {x}", 20);
            play.Run(3);
            // Standing and game over must exclude each other. Exists is asked first, so the
            // position of a destroyed car is never read.
            Assert.Equal(car.Exists() && car.Position.Y > -3, !Tower.gameOver);
        }
    }

    [Fact]
    public void CarsFeelAsTheyLook()
    {
        using var play = new Play("CarStacking");
        foreach (var template in Tower.carPrefab)
        {
            var car = template.Copy(null, new Vector2(0, 50));
            var (collider, picture) = (car.Need<PolygonCollider>(), car.Need<SpriteRenderer>().Picture!);
            using var pixels = SKBitmap.FromImage(picture.Image);
            var (both, seen, felt) = (0, 0, 0);
            for (var x = 2; x < pixels.Width; x += 4)
            {
                for (var y = 2; y < pixels.Height; y += 4)
                {
                    // Pixels count from the upper left corner, the car's own places from its
                    // middle with y upwards: in a picture of 200 by 100, pixel (2, 2) lies 98
                    // pixels left of the middle and 48 above it.
                    var place = new Vector2(x - pixels.Width / 2f, pixels.Height / 2f - y) / Screen.PixelsPerUnit;
                    var isSeen = pixels.GetPixel(x, y).Alpha > 128;
                    var isFelt = collider.Contains(car.ToWorld(place));
                    both += isSeen && isFelt ? 1 : 0;
                    seen += isSeen ? 1 : 0;
                    felt += isFelt ? 1 : 0;
                }
            }
            // Nearly all that is seen must be felt. The comparison is strict, so a picture without
            // any visible pixel fails too.
            Assert.True(both > 0.96f * seen, $"{template.Name}: {100f * both / seen:0} % of the picture can be felt");
            // Looser than the other way round: the outline may cover some empty places, but less
            // than 23 % of it.
            Assert.True(both > 0.77f * felt, $"{template.Name}: {100f * both / felt:0} % of what is felt can be seen");
            car.Destroy();
        }
    }

    private static void WaitForCar(Play play) => play.RunUntil(() => Tower.canDrop, "the next car", 15);

    private static void Hold(Play play, string button, float seconds)
    {
        // With 0 seconds the button isn't touched at all, so the car keeps the angle it came with.
        if (seconds > 0)
        {
            var place = Find.Named(button)!.Position;
            var finger = play.Press(place);
            play.Run(seconds);
            play.Release(finger, place);
        }
    }

    /// <summary>Out of curiosity, and back on its wheels.</summary>
    private static void TurnOver(Play play, SceneObject car)
    {
        Hold(play, "TurnRight", 1);
        // Turning right makes the angle negative, about -120 after one second; the same time to
        // the left must bring it back to within 4 degrees of level.
        Assert.InRange(car.Angle, -130, -110);
        Hold(play, "TurnLeft", 1);
        Assert.InRange(car.Angle, -4, 4);
    }

    private static bool IsInSight(SceneObject car)
    {
        // The middle of the car decides. Strips of 300 and 220 at the two ends of the height don't
        // count, so cars lying there are neither tapped nor waited for.
        var place = Camera.Main.ToScreen(car.Position);
        return place.X > 0 && place.X < Screen.Width && place.Y > 300 && place.Y < Screen.Height - 220;
    }
}
