namespace Velundra.Games.Daily.Balloon;

/// <summary>
/// A minute at the pump of an airship: whichever button is awake pumps, and fifteen presses make a balloon, which lifts all to the next
/// branch of the cypress. Nobody loses: a paper shows what has come of it, and the star comes with it.
/// </summary>
public sealed class ButtonManager : Component, IKeepsScore
{
    private const float Minute = 60;

    /// <summary>So long the paper waits for somebody who can't decide; now and then the way on shows itself.</summary>
    private const float Patience = 14, Beckoning = 2;

    private static readonly Color Calm = new(0.29f, 0.22f, 0.4f);
    private static readonly Color Urgent = new(1, 0, 0);

    public Label timeTxt = null!;
    public ImageView timerImg = null!;
    public SceneObject timer = null!;
    public BalloonGame_CameraFollow camFollow = null!;
    public BalloonGame_AudioManager audioManager = null!;
    public BalloonGame_Measurement measureManager = null!;

    /// <summary>Shows what to do, and has the first two buttons on it.</summary>
    public Element tutorialPaper = null!;
    public SceneObject tutorialButton = null!;
    public ResultPaper result = null!;

    /// <summary>They dance about the papers.</summary>
    public List<SceneObject> yellowBackStar = [];
    public List<SceneObject> redBackStar = [];
    public float moveRange = 30, moveSpeed = 1, scaleAmount = 0.2f, scaleSpeed = 2, rotationSpeed = 30;

    public HoldButton? holdButton;

    private bool isBeginning;
    private bool last10Sec;
    private bool last3Sec;
    private bool hasParty;
    private bool goesOn;

    /// <summary>All of this minute is on the paper, and its star is safe: the paper's buttons answer.</summary>
    private bool isCounted;
    private Routine? nextBalloon;
    private FloatingStars[] stars = [];
    private PlayReport? report;

    /// <summary>Presses for the balloon at the pump, and all of this minute.</summary>
    [NotInScene]
    public int currentScore { get; private set; }

    [NotInScene]
    public float totalScore { get; private set; }

    [NotInScene]
    public float countDown { get; private set; } = Minute;

    [NotInScene]
    public bool gameOver { get; private set; }

    [NotInScene]
    public bool firstRound { get; private set; } = true;

    /// <summary>The pump rests: nothing has begun yet.</summary>
    [NotInScene]
    public bool idleAnimation { get; private set; } = true;

    public int balloonCount => Ship.Filled.Count;

    /// <summary>The child can pump.</summary>
    public bool IsOn => !idleAnimation && !gameOver;

    private PumpButtons Buttons => Need<PumpButtons>();

    private Airship Ship => Need<Airship>();

    /// <summary>A button of the paper: the paper goes, Zumi says where they fly, and then it begins.</summary>
    public void GameSetUp(int index)
    {
        if (!isBeginning && idleAnimation && !gameOver)
        {
            isBeginning = true;
            audioManager.PlaySFX("BtnClick");
            HandTutorial.Here?.GetObject(null!, null);
            Run(SetUp());
        }
    }

    /// <summary>A second later the buttons wake up and the minute runs.</summary>
    public void StartGame() => Run(Begin(1));

    public void ButtonOnClick(int btnIndex, int sideIndex)
    {
        if (!IsOn || !Buttons.Take(btnIndex, sideIndex))
        {
            return;
        }
        totalScore++;
        currentScore++;
        audioManager.PlaySFX("BtnClick");
        Ship.Pump(currentScore);
        if (currentScore == Airship.PressesOfABalloon)
        {
            CompleteBalloon();
        }
        else
        {
            audioManager.PlayVoiceLine(Chance.OneIn(2) ? "Sing" : "Pump");
            Buttons.LightOne(1 - sideIndex);
        }
        Buttons.PointHint();
    }

    public float CalculateProgress() => totalScore;

    /// <summary>The paper's way on: the party, and then the question what to play next.</summary>
    public void LoadSavedScene()
    {
        if (isCounted && !goesOn)
        {
            goesOn = true;
            result.Hide();
            camFollow.Change(5.4f, 0);
        }
    }

    /// <summary>The paper's way back: the same minute again, from the ground. When the day's play time is over, it leads on as well.</summary>
    public void RestartGame()
    {
        if (!isCounted || goesOn)
        {
            return;
        }
        if (PlayTime.IsOver)
        {
            LoadSavedScene();
            return;
        }
        StopAll();
        (currentScore, totalScore, countDown) = (0, 0, Minute);
        firstRound = gameOver = isCounted = last10Sec = last3Sec = isBeginning = false;
        idleAnimation = true;
        (timeTxt.Text, timeTxt.Color, timerImg.FillAmount) = ("60", Calm, 1);
        timer.ActiveSelf = false;
        Ship.Land();
        camFollow.Set(Ship.zeppelin, 5, -1);
        Buttons.AllHonks = 0;
        Buttons.Darken();
        measureManager.ResetMeasure();
        result.Hide();
        report = PlayReport.Begin(this, "BalloonGame", 4, holdButton);
        HandTutorial.Here?.ResetValues();
        GameSetUp(0);
    }

    public void OnRewardCompleted()
    {
        isCounted = true;
        report?.Finish();
        Ship.Remember();
        // Of all presses, those of somebody who was awake.
        SkillRecords.KeepScore(MathF.Round(100f * totalScore / Math.Max(1, totalScore + Buttons.AllHonks)));
        SkillRecords.CountPlay();
        if (hasParty)
        {
            // The party still waits; the play counts like any other.
            Plays.Earn();
            GameEnd.Begin();
        }
        else
        {
            hasParty = true;
            Find.Named<WinHandler>("WinManager")?.OnWin(Wait.Until(() => goesOn));
        }
    }

    protected override void OnStart()
    {
        camFollow.Set(Ship.zeppelin, 5, -1);
        // Whoever pumps faster than the sky is high goes on into the night.
        camFollow.cam.Background = new Color(0.09f, 0.1f, 0.27f);
        stars = [new FloatingStars(yellowBackStar), new FloatingStars(redBackStar)];
        result.Hide();
        timer.ActiveSelf = Buttons.buttons.ActiveSelf = false;
        audioManager.SetStartMusic();
        audioManager.PlayVoiceLine("Tutorial");
        Ship.Prepare();
        report = PlayReport.Begin(this, "BalloonGame", 4, holdButton);
        HandTutorial.Here?.GetObject(tutorialButton, null);
    }

    protected override void OnFrame()
    {
        report?.Progress = totalScore;
        foreach (var group in stars)
        {
            group.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);
        }
        if (!IsOn)
        {
            return;
        }
        if (totalScore > 0)
        {
            // The minute is the child's: it begins when it pumps.
            CountDown();
        }
        Buttons.Watch();
        if (countDown <= 0)
        {
            EndPlay();
        }
    }

    private IEnumerator<Wait> SetUp()
    {
        yield return Wait.Seconds(0.3f);
        tutorialPaper.MoveTo(new Vector2(0, -1100), 0.5f).Ease(Ease.InBack);
        yield return Wait.Seconds(0.6f);
        tutorialPaper.Object.ActiveSelf = false;
        audioManager.PlayVoiceLine("Entrance");
    }

    private IEnumerator<Wait> Begin(float delay)
    {
        audioManager.SetLoopMusic();
        Buttons.Come();
        yield return Wait.Seconds(delay);
        timer.ActiveSelf = true;
        isBeginning = idleAnimation = false;
        Find.First<Reminder>()?.Task = () => Content.Sound("balloon/again");
        Buttons.Wake();
    }

    private void CountDown()
    {
        countDown = Math.Max(0, countDown - Clock.Delta);
        timerImg.FillAmount = countDown / Minute;
        timeTxt.Text = $"{countDown:0}";
        if (countDown < 10 && !last10Sec)
        {
            last10Sec = true;
            timeTxt.Color = Urgent;
            audioManager.PlaySFX("10Sec");
        }
        if (countDown < 3 && !last3Sec)
        {
            last3Sec = true;
            audioManager.PlaySFX("3Sec");
        }
    }

    private void CompleteBalloon()
    {
        Log.Info("Great!");
        currentScore = 0;
        audioManager.PlaySFX("MoveUp");
        audioManager.PlaySFX("Reward");
        Buttons.Darken();
        Ship.Lift();
        audioManager.Raise(balloonCount);
        nextBalloon = Run(TieNext());
        if (balloonCount == 1)
        {
            camFollow.Change(7, 1);
        }
    }

    private IEnumerator<Wait> TieNext()
    {
        yield return Wait.Seconds(1);
        Ship.TieBalloon();
        Buttons.Wake();
    }

    private void EndPlay()
    {
        gameOver = true;
        Stop(nextBalloon);
        HandTutorial.Here?.PauseTutorial();
        audioManager.PlaySFX("GameOver");
        audioManager.SetEndMusic();
        audioManager.PlayVoiceLine("GameOver");
        timeTxt.Text = "0";
        Buttons.Darken();
        Buttons.buttons.ActiveSelf = false;
        camFollow.SmoothCameraZoomOut();
        Ship.Stay();
        Run(ShowResult());
    }

    private IEnumerator<Wait> ShowResult()
    {
        Log.Info("Game Finished");
        // A touch brings the paper.
        var child = new Impatience();
        yield return child.Seconds(4);
        yield return child.Until(() => !audioManager.IsSpeaking, 9);
        timer.ActiveSelf = false;
        yield return Run(result.Show(Ship.Filled, measureManager.Height));
        audioManager.PlayVoiceLine("Record");
        OnRewardCompleted();
        for (var waited = 0f; waited < Patience; waited += Beckoning)
        {
            yield return Wait.Seconds(Beckoning);
            result.onward.PunchScale(0.2f, 0.7f, 3);
        }
        LoadSavedScene();
    }
}
