namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>How a car comes: it says its name, swings in from the side and hangs ready.</summary>
public sealed partial class CarStacking_BlockSpawner
{
    /// <summary>The longest car, half.</summary>
    private const float HalfCar = 1.6f;

    /// <summary>A tower that never quite comes to rest must not keep the child waiting for ever.</summary>
    private const float LongestSwaying = 8;

    public List<SceneObject> carPrefab = [];

    /// <summary>What is said when a car comes again: the first for all, the second for the helicopter.</summary>
    public List<SoundClip> repeatedCarClip = [];

    /// <summary>Said instead, at times. The first speaks to one child only.</summary>
    public List<SoundClip> spawnClip = [];
    public float spawnOffset = 0.6f;

    private bool carTransition;

    /// <summary>Where cars come from: out of sight in any window.</summary>
    private static float FarAside => Camera.Main.HalfWidth + HalfCar;

    private IEnumerator<Wait> SpawnNewCar()
    {
        yield return Wait.Until(() => towerStable || gameOver, LongestSwaying, "the tower to stand still");
        if (gameOver || carHasFallen)
        {
            yield break;
        }
        var car = Deck.Draw("CarStacking.cars", carPrefab).Copy();
        var controller = car.Need<CarStacking_BlockController>();
        var isRepeated = RepeatedCar(controller.carName);
        currentCar = car;
        car.SetParent(Object);
        Run(PlayCarVoice(controller, isRepeated));
        Need<CarTitle>().Show(controller);
        var bounds = car.Need<Collider>().Bounds;
        var height = Math.Max(bounds.Max.Y, bounds.Max.X) + highestY + spawnOffset;
        magnet?.Take(car);
        car.Position = new Vector2(FarAside, height);
        camFollow.target = car;
        yield return Run(AnimateTransform(car, controller.positiveDirection));
        if (gameOver || !car.Exists())
        {
            yield break;
        }
        Need<SideBlocks>().GrowWith(highestY);
        car.Need<Collider>().Enabled = true;
        car.Need<CarStacking_DragAndDrop>().Hang();
        canDrop = true;
        Run(EnableAllButtons(true, 0));
        ShowNextMove();
        if (gameManager.IsFirstRound && score < 2)
        {
            Run(Explain(idleClip[score]));
        }
        if (score > 0 && score % 4 == 0 && starParticle is not null)
        {
            starParticle.Play();
        }
    }

    private bool RepeatedCar(string name) => Cars.Any(car => car.Need<CarStacking_BlockController>().carName == name);

    private IEnumerator<Wait> PlayCarVoice(CarStacking_BlockController car, bool isRepeated)
    {
        var clip = car.carVoice;
        if (isRepeated && Chance.OneIn(2))
        {
            clip = repeatedCarClip[car.carName == "هلیکوپتر" ? 1 : 0];
        }
        else if (isRepeated)
        {
            clip = spawnClip[Chance.Range(gameManager.multiPlayer ? 1 : 0, spawnClip.Count)];
        }
        // Whose turn it is, or who begins, is said to its end.
        yield return Wait.Until(() => !narratorAudioSource.IsPlaying || gameOver, 10, "the narrator");
        if (!gameOver)
        {
            narratorAudioSource.Play(clip);
        }
    }

    /// <summary>Whoever drops the car at once need not hear it.</summary>
    private IEnumerator<Wait> Explain(SoundClip move)
    {
        yield return Wait.Seconds(1.5f);
        yield return Wait.Until(() => !narratorAudioSource.IsPlaying || !canDrop, 10, "the narrator");
        if (canDrop)
        {
            narratorAudioSource.Play(move);
        }
    }

    /// <summary>Swings in from the side, and hangs still.</summary>
    private IEnumerator<Wait> AnimateTransform(SceneObject car, bool fromRight)
    {
        carTransition = true;
        car.Need<Collider>().Enabled = false;
        var side = fromRight ? 1 : -1;
        car.MoveXTo(0, 0.75f).From(side * FarAside).Ease(Ease.InOutSine);
        yield return car.TurnTo(side * -30, 0.75f).Ease(Ease.InOutSine);
        yield return car.TurnTo(0, 0.5f).Ease(Ease.InOutSine);
        carTransition = false;
    }
}
