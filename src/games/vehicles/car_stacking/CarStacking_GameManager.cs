namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>
/// One child, or two in turns, stack cars into a tower. When a car falls the round is over: the child pops the cars and
/// builds anew, for as long as it likes. A tower of six earns the star, and the game goes on.
/// </summary>
public sealed partial class CarStacking_GameManager : Component, ILeftMidway
{
    private const string LastMode = "CarStacking_LastPLayIndex";

    /// <summary>Towers that fell since the last star, in this visit.</summary>
    private const string FallenTowers = "CarStacking_Fallen";
    private const int MostFallen = 3;
    private const string Scene = "CarStacking";
    private const string GameName = "CarStackingGame";
    private const int GameIndex = 1;
    private const int Solo = 1;
    private const int Multi = 2;

    /// <summary>From this height on a fall is greeted like a record.</summary>
    private const int HighTower = 8;

    /// <summary>Cars that nobody pops pop by themselves after so many seconds.</summary>
    private const float Patience = 8;

    public List<SceneObject> yellowBackStar = [];
    public List<SceneObject> blueBackStar = [];
    public CarStacking_BlockSpawner blockSpawner = null!;

    public float moveRange = 30;
    public float moveSpeed = 1;
    public float scaleSpeed = 2;
    public float rotationSpeed = 30;
    public float scaleAmount = 0.2f;

    public AudioSource narratorAudioSource = null!;
    public AudioSource SFXAudioSource = null!;
    public AudioSource? backMusicAudioSource;
    public SoundClip? startMusic;
    public SoundClip? loopMusic;
    public SoundClip? endMusic;
    public SoundClip? gameOverSFX;
    /// <summary>After a fall: the first for a low tower, one of the others for a high one.</summary>
    public List<SoundClip> gameOverClip = [];

    public CarStacking_UIGradient? backgroundGradient;
    public Color soloTop = new(0.19607843f, 0.78039217f, 0.9607843f);
    public Color soloBottom = new(0.45490196f, 0.8509804f, 0.972549f);
    public Color multiTop = new(1, 0.88235295f, 0.12941177f);
    public Color multiBottom = new(1, 0.93333334f, 0.49019608f);

    public HoldButton? holdButton;

    /// <summary>Shows whose turn it is.</summary>
    public Players? players;

    /// <summary>Fills with every car and is won with the sixth.</summary>
    public TowerStar? towerStar;

    /// <summary>Score and names.</summary>
    public Group? plates;

    /// <summary>The buttons of the crane, gone when a fall is over: cars may lie behind them.</summary>
    public Group? controls;

    /// <summary>Closes over one tower.</summary>
    public SceneObject coverIn = null!;

    /// <summary>Opens on the next.</summary>
    public SceneObject coverOut = null!;

    /// <summary>Leads back to the choice as long as no tower would be lost.</summary>
    public SceneObject? otherWay;

    private FloatingStars[] stars = [];
    private bool restart;
    private PlayReport report = null!;
    private bool endgame = true;
    private bool isLeaving;
    /// <summary>Seconds since the child popped a car.</summary>
    [NotInScene]
    public float elapsedTime;

    /// <summary>The children have not played yet.</summary>
    public bool IsFirstRound => !restart;

    /// <summary>How many low towers help this one to the star.</summary>
    [NotInScene]
    public int Fallen { get; private set; }

    [NotInScene]
    public bool multiPlayer { get; private set; }

    [NotInScene]
    public float progressPercent { get; private set; }

    /// <summary>Back to the question who plays.</summary>
    public void ExitGame()
    {
        ResetPlayerPrefs();
        Scenes.Load(Scene);
    }

    public void RestartGame()
    {
        if (!endgame)
        {
            return;
        }
        endgame = false;
        report.Finish();
        if (!PlayTime.MayBegin() || SceneFlowManager.Instance is { IsAwaited: true } town && town.LeadBack())
        {
            ResetPlayerPrefs();
            return;
        }
        Store.Set(LastMode, multiPlayer ? Multi : Solo);
        Store.Set(FallenTowers, CalculateProgress() >= 100 ? 0 : Math.Min(MostFallen, Fallen + 1));
        Scenes.Load(Scene);
    }

    /// <summary>The next visit begins with the question who plays.</summary>
    public void ResetPlayerPrefs()
    {
        Store.Delete(LastMode);
        Store.Delete(FallenTowers);
        Log.Info("Car stacking forgets who played");
    }

    void ILeftMidway.OnLeftMidway() => ResetPlayerPrefs();

    public float CalculateProgress() => blockSpawner.GameProgress();

    /// <summary>After every car that has landed: the other child's colours, the other child's turn.</summary>
    public void CheckForTurn(int score)
    {
        var isStarWon = CalculateProgress() >= 100 && towerStar?.Win() == true;
        if (!multiPlayer)
        {
            return;
        }
        players?.Turn(score, isAnnounced: !isStarWon);
        if (score % 2 == 0)
        {
            backgroundGradient?.BlendTo(multiTop, multiBottom, 1);
        }
        else
        {
            backgroundGradient?.BlendTo(soloTop, soloBottom, 1);
        }
    }

    public void GameOver(int score)
    {
        SFXAudioSource.PlayOneShot(gameOverSFX);
        PlayMusic(endMusic, false);
        if (controls is not null)
        {
            controls.CatchesTouches = false;
            controls.FadeTo(0, 0.4f);
        }
        if (gameOverClip.Count > 0)
        {
            narratorAudioSource.Play(gameOverClip[score < HighTower ? 0 : Chance.Range(1, gameOverClip.Count)]);
        }
        Log.Info($"GAME OVER. Score: {score}");
    }

    protected override void OnStart()
    {
        PlayMusic(startMusic, true);
        Get<CarStacking_Env>()?.SpawnInteractableObjects("balloon");
        var mode = Store.Int(LastMode);
        if (mode is Solo or Multi)
        {
            restart = true;
            Fallen = Math.Clamp(Store.Int(FallenTowers), 0, MostFallen);
            coverOut.ActiveSelf = true;
            tutorialPanel.ActiveSelf = false;
            Choose(mode == Multi, null);
        }
        LoadAnalyticsSettings();
        if (!restart)
        {
            stars = [new FloatingStars(yellowBackStar), new FloatingStars(blueBackStar)];
            narratorAudioSource.Play(tutorialClip);
            hint?.GetObject(btn1Anim?.Object, null);
            CallLater(ShowChoice, Wondering);
        }
    }

    protected override void OnFrame()
    {
        AnimateStars();
        otherWay.Switch(blockSpawner is { gameHasStarted: true, gameOver: false, score: 0 });
        report.Progress = progressPercent = CalculateProgress();
        if (blockSpawner.gameOver && !isLeaving)
        {
            CleanUp();
        }
    }

    /// <summary>Whoever comes back another day is asked again.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            ResetPlayerPrefs();
        }
    }

    protected override void OnQuit() => ResetPlayerPrefs();

    /// <summary>However the child was led away, by the evening too: only the next round remembers.</summary>
    protected override void OnDestroy()
    {
        if (endgame)
        {
            ResetPlayerPrefs();
        }
    }

    private void PlayMusic(SoundClip? music, bool loop)
    {
        if (backMusicAudioSource is not null && music is not null)
        {
            backMusicAudioSource.Loop = loop;
            backMusicAudioSource.Play(music);
        }
    }

    private void LoadAnalyticsSettings()
    {
        holdButton?.CarStacking_GameManager = Object;
        report = PlayReport.Begin(this, GameName, GameIndex, holdButton);
    }

    private void AnimateStars()
    {
        foreach (var group in stars)
        {
            group.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);
        }
    }

    /// <summary>The child has time to pop the cars; whoever is left pops in the end, and the next round begins.</summary>
    private void CleanUp()
    {
        if (blockSpawner.Cars.Any() || narratorAudioSource.IsPlaying)
        {
            elapsedTime += Clock.Delta;
            if (elapsedTime <= Patience)
            {
                return;
            }
            foreach (var car in blockSpawner.Cars.ToArray())
            {
                blockSpawner.PopCar(car);
            }
        }
        isLeaving = true;
        CallLater(RestartGame, 1);
        CallLater(() => coverIn.ActiveSelf = true, 0.25f);
    }
}
