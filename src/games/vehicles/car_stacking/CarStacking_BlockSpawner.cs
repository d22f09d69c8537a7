namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>
/// The tower: brings one car after the other, drops it when the child says so, and watches whether all of them stand.
/// The cars are the children of its object.
/// </summary>
public sealed partial class CarStacking_BlockSpawner : Component
{
    private const int CarsForAll = 6;
    private const float FallenBelow = -3;

    public SceneObject cloudParticle = null!;
    public SceneObject dustParticle = null!;
    public CarStacking_CameraFollow camFollow = null!;
    public Camera mainCamera = null!;
    public float defaultOrthoSize = 5;

    /// <summary>The same in a wide view.</summary>
    public float wideOrthoSize = 4.4f;
    public float zoomSpeed = 2;
    public Label? scoreTxt;
    public ParticleSystem? starParticle;
    public AudioSource narratorAudioSource = null!;
    public AudioSource SFXAudioSource = null!;
    public SoundClip? dropSpund;

    /// <summary>How to play, said when the child waits; the first two also with the first two cars.</summary>
    public List<SoundClip> idleClip = [];

    /// <summary>The top of the tower; at first that of the deck.</summary>
    public float highestY;

    public float maxX = 2.2f;
    public float minX = -2.2f;

    /// <summary>Carries the car until it is dropped.</summary>
    public Magnet? magnet;

    /// <summary>The kit's hand, which shows what to do when the child waits.</summary>
    public HandTutorial? hint;

    private CarStacking_GameManager gameManager = null!;
    private SceneObject? currentCar;
    private readonly Patience patience = new(9);
    private bool towerStable = true;
    private bool carHasFallen;
    [NotInScene]
    public int score { get; private set; }

    [NotInScene]
    public bool gameOver { get; private set; }

    [NotInScene]
    public bool gameHasStarted { get; private set; }

    /// <summary>A car hangs ready.</summary>
    [NotInScene]
    public bool canDrop { get; private set; }

    public SceneObject? CurrentCar => currentCar.Exists() ? currentCar : null;

    public IEnumerable<SceneObject> Cars => Object.Children.Where(car => car.Exists() && car.Get<CarStacking_BlockController>() is not null);

    public void StartGame()
    {
        gameHasStarted = true;
        Run(SpawnNewCar());
    }

    /// <summary>Of the way to the star. Each tower that fell before has brought a car of it: small hands build many low ones.</summary>
    public float GameProgress() => Math.Clamp((score + gameManager.Fallen) / (float)CarsForAll, 0, 1) * 100;

    public void DropCurrentCar()
    {
        if (!canDrop || CurrentCar is not { } car)
        {
            return;
        }
        car.Need<CarStacking_DragAndDrop>().Drop();
        SFXAudioSource.PlayOneShot(car.Need<CarStacking_BlockController>().dropSound);
        SFXAudioSource.PlayOneShot(dropSpund);
        canDrop = false;
        Run(EnableAllButtons(false, 1));
        starParticle?.Stop();
        magnet?.LetGo();
        hint?.PauseTutorial();
        Need<CarTitle>().Hide();
    }

    /// <summary>From a car that has come to rest on the tower.</summary>
    public void CarLanded(SceneObject car)
    {
        if (gameOver)
        {
            return;
        }
        score++;
        scoreTxt?.Text = $"{score}";
        highestY = Math.Max(highestY, car.Need<Collider>().Bounds.Max.Y);
        camFollow.UpdateHighest(highestY);
        Run(SpawnNewCar());
        gameManager.CheckForTurn(score);
        canDrop = false;
    }

    /// <summary>From a car that is gone for good, wherever it went.</summary>
    public void CarLost() => carHasFallen = true;

    /// <summary>All cars are at rest. Also notices those that have left the tower.</summary>
    public bool IsTowerStable(float velocityThreshold, float angularThreshold)
    {
        if (carTransition)
        {
            return true;
        }
        var stable = true;
        foreach (var car in Cars)
        {
            var body = car.Need<Body>();
            var rests = Math.Abs(body.Velocity.X) <= velocityThreshold && Math.Abs(body.Velocity.Y) <= velocityThreshold
                && Math.Abs(body.AngularVelocity) <= angularThreshold;
            // The deck is higher: what lies still down there, even right below it, is off the tower as well.
            if (car.Position.Y < FallenBelow && (car.Position.X > maxX || car.Position.X < minX || rests))
            {
                carHasFallen = true;
            }
            stable &= rests;
        }
        return stable;
    }

    public void UpdateTowerStability() => towerStable = IsTowerStable(0.05f, 1);

    /// <summary>A little dust, where a car lands or answers a finger.</summary>
    public void Puff(Vector2 place) => dustParticle.Copy(null, place).Destroy(1);

    /// <summary>Gone in a cloud.</summary>
    public void PopCar(SceneObject car)
    {
        cloudParticle.Copy(null, car.Position).Destroy(2);
        car.Destroy();
    }

    protected override void OnCreate()
    {
        gameManager = Need<CarStacking_GameManager>();
        Run(EnableAllButtons(false, 0));
    }

    protected override void OnStart()
    {
        if (CarStacking_CameraFollow.IsWide)
        {
            mainCamera.Size = defaultOrthoSize = wideOrthoSize;
        }
        camFollow.UpdateHighest(highestY);
        CallEvery(Watch, 0.1f, 0.1f);
    }

    protected override void OnFrame()
    {
        if (gameOver)
        {
            return;
        }
        Remind();
        if (carHasFallen)
        {
            EndRound();
            return;
        }
        Zoom();
    }

    private void Watch()
    {
        if (!gameOver)
        {
            UpdateTowerStability();
        }
    }

    private void Remind()
    {
        if (!gameHasStarted)
        {
            return;
        }
        if (patience.IsOver(!canDrop || SceneFlowManager.Instance is { IsAwaited: true }) && idleClip.Count > 0)
        {
            narratorAudioSource.Play(Deck.Draw(idleClip));
        }
    }

    private void EndRound()
    {
        gameOver = true;
        canDrop = false;
        hint?.PauseTutorial();
        magnet?.LetGo();
        gameManager.GameOver(score);
        camFollow.SmoothCameraZoomOut();
        Run(EnableAllButtons(false, 0));
        Need<CarTitle>().Hide();
        Run(Need<PoppingHand>().Show(this));
        if (CurrentCar?.Get<CarStacking_DragAndDrop>() is { } held)
        {
            held.Drop();
        }
    }

    /// <summary>A car that falls far from the middle stays in sight.</summary>
    private void Zoom()
    {
        if (CurrentCar is not { } car || canDrop || carTransition)
        {
            return;
        }
        var aside = Math.Abs(car.Position.X);
        var size = aside > 1.3f && !CarStacking_CameraFollow.IsWide ? Math.Min(9.5f, defaultOrthoSize + aside) : defaultOrthoSize;
        var way = size - mainCamera.Size;
        mainCamera.Size += Math.Abs(way) < 0.002f ? way : way * Math.Clamp(zoomSpeed * Clock.Delta, 0, 1);
    }
}
