/*
 * Drives the hill scene by holding the gas and checks how far the car gets, when the star is
 * stored and how the ground grows. Most tests press `Gas` once, let time run until a can, a place
 * or the end of the drive is reached, and then read the result from the manager and from `Store`.
 * What the scene reads on opening, such as the car or the settings, has to be set between `new
 * Play()` and `Open`.
 */
using Velundra.Games.Vehicles.HillDrive;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.HillDrive;

public class HillDriveTests
{
    private static HillCar Car => Find.First<HillCar>()!;

    private static CarGameManager Drive => Find.First<CarGameManager>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("HillDrive");
        Children.OnlyTaps("HillDrive");
        Children.NeverStops("HillDrive");
    }

    /// <summary>Each car has other wheels; the drive is the same on a slow machine.</summary>
    [Theory]
    [InlineData("fandogh", 60)]
    [InlineData("fandogh", 20)]
    [InlineData("limoo", 60)]
    [InlineData("pahlavoon", 20)]
    [InlineData("bibi", 20)]
    [InlineData("barfi", 60)]
    [InlineData("nokhodi", 20)]
    public void WhoeverHoldsTheGasGetsFarAndNeverStaysOnTheRoof(string who, int pictures)
    {
        using var play = new Play();
        SelectedCar.Name = who;
        play.Open("HillDrive");
        // Fetched once before the loop, which looks at them in each frame.
        var (car, ground, game, onRoof) = (Car, Find.First<GroundManager>()!, Drive, 0f);
        play.Press(Find.Named("Gas")!.Position);
        // Frames are stepped by hand, so the length of a step is known: 0.05 seconds at 20
        // pictures, about 0.017 at 60.
        for (var frame = 0; !game.finish; frame++)
        {
            Game.Frame(1f / pictures);
            // One frame at 90 degrees or less sets the time back to 0, so the limit of 4 seconds
            // is for one stay on the roof, not for the sum of them.
            onRoof = Math.Abs(car.Tilt) > 90 ? onRoof + 1f / pictures : 0;
            Assert.InRange(onRoof, 0, 4);
            // The centre of a wheel may come at most 0.12 nearer to the ground than its radius.
            Assert.All(car.wheels, wheel => Assert.True(ground.Above(wheel.Position) > wheel.Need<CircleCollider>().Radius - 0.12f, "A wheel has sunk in"));
            // The limit is 150 seconds of play at either speed: 9000 frames at 60 pictures, 3000
            // at 20.
            Assert.True(frame < 150 * pictures, "The drive never ends");
        }
        Assert.InRange(game.Reached, 4, 5);
        Assert.Equal(1, Store.Int("Coins"));
        play.RunUntil(() => Find.All<GameSuggestionList>().Count > 0, "what comes next", 30);
        // Asked once more after the closing scenes, since the end of the drive must not add a
        // second coin.
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoNeverDrivesGoesToSleepWithoutAStar(bool touchesTheScenery)
    {
        using var play = new Play("HillDrive");
        // The condition is also what plays: each time it is asked, it touches the lamp, which must
        // neither drive the car nor keep the game awake.
        play.RunUntil(
            () =>
            {
                if (touchesTheScenery)
                {
                    play.Tap(Find.Named("Lamp")!);
                }
                return Drive.finish;
            },
            "the end of the milk",
            50);
        Assert.Equal(0, Drive.Reached);
        play.RunUntil(() => Find.All<GameSuggestionList>().Count > 0, "what comes next", 30);
        // The keys must be missing altogether; a stored 0 would fail here too.
        Assert.False(Store.Has("Coins") || Store.Has("LastPlayedResult"));
    }

    /// <summary>With a stronger engine, over the mountain, past the cat, with sheep from a dream, to the bear at the foot of the bed.</summary>
    [Fact]
    public void AFifthPlayHasMoreUnderTheQuilt()
    {
        using var play = new Play("HillDrive", number: 5);
        var (ground, cat, sheep) = (Find.First<GroundManager>()!, Find.First<NightCat>()!, Find.All<DreamSheep>()[0]);
        Assert.Equal(19, Car.motorPower);
        play.Press(Find.Named("Gas")!.Position);
        play.RunUntil(() => Car.Position.X > 68, "the top of the mountain", 12);
        Assert.True(ground.HeightAt(68) > 8);
        // `Exists` is asked first, so the place is read only from a cat that is still there. One
        // that is gone, or is at 40 or further, passes.
        Assert.False(cat.Exists() && cat.Position.X < 40, "The cat sleeps on");
        Assert.InRange(Vector2.Distance(sheep.Position, Car.Position), 1, 6);
        // Enough milk for the whole way, so that the drive ends at the bed and not with an empty
        // glass.
        Drive.fuelSlider.Max = Drive.fuelSlider.Value = 400;
        play.RunUntil(() => Drive.finish, "the foot of the bed", 120);
        Assert.InRange(Car.Position.X, 1118, 1126);
        play.RunUntil(() => Find.All<GameSuggestionList>().Count > 0, "what comes next", 40);
    }

    [Fact]
    public void WhoGoesHomeWithTheStarHasItThereAsWell()
    {
        using var play = new Play("HillDrive");
        play.Press(Find.Named("Gas")!.Position);
        play.RunUntil(() => Store.Int("Coins") == 1, "the third can", 60);
        // Leaves in the middle of the drive, before `finish`, so the star has to be kept from the
        // moment of the third can.
        Find.First<HoldButton>()!.LoadSavedSceneGame();
        play.RunUntil(() => Scenes.Active.Name == "_CategoryORS", "home", 3);
        Assert.Equal(1, Day.Stars);
    }

    /// <summary>The milk may end while the car stands on its back wheel: it comes down before it stays where it is.</summary>
    [Fact]
    public void TheCarSleepsOnAllItsWheels()
    {
        using var play = new Play("HillDrive");
        // The gap under a wheel: 0 when it touches the ground, below 0 when it has sunk in.
        float InTheAir(Wheel wheel) => Car.ground.Above(wheel.Position) - wheel.Need<CircleCollider>().Radius;
        play.Press(Find.Named("Gas")!.Position);
        // On the ground and yet with one wheel more than 1 above it, the car can only be standing
        // on another.
        play.RunUntil(() => Car.IsOnGround && InTheAir(Car.wheels[1]) > 1, "a nose in the air", 60);
        // Ends the drive at just this moment instead of waiting for the milk to run out.
        Drive.Loss();
        play.Run(3);
        Assert.All(Car.wheels, wheel => Assert.InRange(InTheAir(wheel), -0.12f, 0.25f));
    }

    /// <summary>The star is for the third can, but nobody who has got on goes to bed without one.</summary>
    [Fact]
    public void WhoStopsAfterTheFirstCanHasTheStarOnArrival()
    {
        using var play = new Play("HillDrive");
        var finger = play.Press(Find.Named("Gas")!.Position);
        play.RunUntil(() => Drive.Reached == 1, "the first can", 30);
        // Released at once, so that the car doesn't drive on to the third can, which would bring
        // the star early.
        play.Release(finger, Find.Named("Gas")!.Position);
        Assert.Equal(0, Store.Int("Coins"));
        play.RunUntil(() => Drive.finish, "the end of the milk", 60);
        Assert.Equal(1, Store.Int("Coins"));
    }

    [Fact]
    public void HillsGrowWithEachLapButNeverUnderTheWheels()
    {
        using var play = new Play("HillDrive");
        var ground = Find.First<GroundManager>()!;
        // `ToArray` takes the heights now. Without it the query would run again at the end and
        // compare the changed ground with itself.
        var before = Enumerable.Range(0, 60).Select(x => ground.HeightAt(x)).ToArray();
        for (var lap = 1; lap <= 4; lap++)
        {
            // Read before `Check`, because the new lap is measured from the old value.
            var marker = ground.needToIncreaseTheLevelVal;
            ground.Check();
            // Time for `_yMultiplier` to arrive at `currentYVal`; the two are compared exactly
            // below.
            play.Run(13);
            // The level stops at 2 while the length goes on growing: (1, 200), (2, 300), (2, 400),
            // (2, 500).
            Assert.Equal((Math.Min(lap, 2), 100 + 100 * lap), (ground.currentLevelIndex, ground._levelLength));
            Assert.Equal(marker + 300, ground.lap.Position.X);
            Assert.Equal(ground.currentYVal, ground._yMultiplier);
        }
        Assert.InRange(ground._yMultiplier, 5, 6);
        Assert.Equal(before, Enumerable.Range(0, 60).Select(x => ground.HeightAt(x)));
    }

    /// <summary>Nobody has to have set anything: then all is heard and seen.</summary>
    [Theory]
    [InlineData(null, true, 0.35f)]
    [InlineData(1, false, 0.2f)]
    [InlineData(3, true, 0.2f)]
    public void SettingsOfDrivingGamesHold(int? showDistance, bool isShown, float engine)
    {
        using var play = new Play();
        // With null nothing is stored, so the row checks the defaults: the way is shown and the
        // engine purrs at 0.35.
        if (showDistance is { } value)
        {
            Store.Set("ShowDistance", value);
            Store.Set("EngineVolume", engine);
        }
        play.Open("HillDrive");
        Assert.Equal((isShown, engine), (Find.Named("Way") is not null, Find.Named<AudioSource>("Purr")!.Volume));
    }
}
