namespace Velundra.Games.Daily.Balloon;

/// <summary>
/// A minute at the pump of an airship. Whichever button is awake pumps, and wakes one on the other side; fifteen make a balloon,
/// which lifts all to the next branch of the cypress. Nobody loses: a paper shows what has come of it, and the star comes with it.
/// </summary>
public sealed partial class ButtonManager : Component, IKeepsScore
{
    private const int Left = 0, Right = 1;
    private const float Minute = 60;

    /// <summary>So long everybody looks at whoever was woken by mistake: looking is quicker than trying.</summary>
    private const float Laughing = 1.1f;
    private static readonly Color Calm = new(0.29f, 0.22f, 0.4f);
    private static readonly Color Urgent = new(1, 0, 0);

    public List<PumpButton> leftBtn = [];
    public List<PumpButton> rightBtn = [];
    public int btnCount = 3;
    public Label timeTxt = null!;
    public ImageView timerImg = null!;
    public SceneObject timer = null!;
    public SceneObject zeppelin = null!;
    public BalloonGame_CameraFollow camFollow = null!;
    public BalloonGame_AudioManager audioManager = null!;
    public BalloonGame_Measurement measureManager = null!;
    public Dwellers dwellers = null!;
    public Zumi zumiAnim = null!;
    public SceneObject handle = null!;

    /// <summary>Both columns of buttons.</summary>
    public SceneObject buttons = null!;

    /// <summary>Shows what to do, and has the first two buttons on it.</summary>
    public Element tutorialPaper = null!;
    public SceneObject tutorialButton = null!;
    public ResultPaper result = null!;

    /// <summary>They dance about the papers.</summary>
    public List<SceneObject> yellowBackStar = [];
    public List<SceneObject> redBackStar = [];
    public float moveRange = 30, moveSpeed = 1, scaleAmount = 0.2f, scaleSpeed = 2, rotationSpeed = 30;

    public HoldButton? holdButton;
    public SoundClip? honk;
    public SoundClip[] darkVoices = [];

    [NotInScene]
    public List<int> leftButtonIndex { get; } = [];

    [NotInScene]
    public List<int> rightButtonIndex { get; } = [];

    [NotInScene]
    public int currentScore { get; private set; }

    [NotInScene]
    public float totalScore { get; private set; }

    [NotInScene]
    public int balloonCount { get; private set; }

    [NotInScene]
    public float countDown { get; private set; } = Minute;

    [NotInScene]
    public bool gameOver { get; private set; }

    [NotInScene]
    public bool firstRound { get; private set; } = true;

    /// <summary>The pump rests: nothing has begun yet.</summary>
    [NotInScene]
    public bool idleAnimation { get; private set; } = true;

    private bool isBeginning;
    private bool last10Sec;
    private bool last3Sec;
    private float idleBtnTimer;
    private int honks;
    private int allHonks;
    private float laughsUntil;
    private Routine? hint;
    private FloatingStars[] stars = [];
    private PlayReport? report;

    private static HandTutorial? Hand => HandTutorial.Here;

    /// <summary>Somebody asleep has honked, and nobody pumps before that is over.</summary>
    public bool IsLaughing => Clock.Now < laughsUntil;

    /// <summary>A button of the paper: the paper goes, Zumi says where they fly, and then it begins.</summary>
    public void GameSetUp(int index)
    {
        if (!isBeginning && idleAnimation && !gameOver)
        {
            isBeginning = true;
            audioManager.PlaySFX("BtnClick");
            Hand?.GetObject(null!, null);
            Run(SetUp());
        }
    }

    /// <summary>A second later the buttons wake up and the minute runs.</summary>
    public void StartGame() => Run(Begin(1));

    public void Left0() => ButtonOnClick(0, Left);

    public void Left1() => ButtonOnClick(1, Left);

    public void Left2() => ButtonOnClick(2, Left);

    public void Right0() => ButtonOnClick(0, Right);

    public void Right1() => ButtonOnClick(1, Right);

    public void Right2() => ButtonOnClick(2, Right);

    public void ButtonOnClick(int btnIndex, int sideIndex)
    {
        if (idleAnimation || gameOver || !Side(sideIndex)[btnIndex].Interactable)
        {
            return;
        }
        idleBtnTimer = 0;
        honks = 0;
        StopBeckoning();
        Side(sideIndex)[btnIndex].Light(false);
        Lit(sideIndex).Remove(btnIndex);
        totalScore++;
        currentScore++;
        audioManager.PlaySFX("BtnClick");
        Pump();
        if (currentScore == PressesOfABalloon)
        {
            CompleteBalloon();
        }
        else
        {
            audioManager.PlayVoiceLine(Chance.OneIn(2) ? "Sing" : "Pump");
            LightOne(1 - sideIndex);
        }
        PointHint();
    }

    /// <summary>Somebody asleep was pressed: it honks, and after a few times Zumi says what helps.</summary>
    /// <returns>Whether anybody is there to hear it.</returns>
    public bool Honk()
    {
        if (idleAnimation || gameOver)
        {
            return false;
        }
        allHonks++;
        laughsUntil = Clock.Now + Laughing;
        audioManager.sfxAudioSource.PlayOneShot(honk, 0.7f);
        if (++honks % 4 == 2)
        {
            audioManager.PlayClip(Deck.Draw(darkVoices));
        }
        return true;
    }

    public float CalculateProgress() => totalScore;

    protected override void OnStart()
    {
        camFollow.Set(zeppelin, 5, -1);
        // Whoever pumps faster than the sky is high goes on into the night.
        camFollow.cam.Background = new Color(0.09f, 0.1f, 0.27f);
        zeppelinStartY = zeppelin.Position.Y;
        stars = [new FloatingStars(yellowBackStar), new FloatingStars(redBackStar)];
        handleRests = handle.LocalPosition;
        result.Hide();
        timer.ActiveSelf = buttons.ActiveSelf = false;
        foreach (var rope in _rope.Append(mooring))
        {
            rope.Object.ActiveSelf = false;
        }
        audioManager.SetStartMusic();
        audioManager.PlayVoiceLine("Tutorial");
        CreateBalloon();
        HangRibbon();
        report = PlayReport.Begin(this, "BalloonGame", 4, holdButton);
        Hand?.GetObject(tutorialButton, null);
    }

    protected override void OnFrame()
    {
        report?.Progress = totalScore;
        foreach (var group in stars)
        {
            group.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);
        }
        if (gameOver || idleAnimation)
        {
            return;
        }
        if (totalScore > 0)
        {
            // The minute is the child's: it begins when it pumps.
            CountDown();
        }
        idleBtnTimer += Clock.Delta;
        if (idleBtnTimer >= 4 && hint is null or { IsDone: true })
        {
            hint = Run(Beckon());
        }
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
        idleBtnTimer = 0;
        audioManager.SetLoopMusic();
        buttons.ActiveSelf = true;
        buttons.PunchScale(0.04f, 0.5f, 3);
        yield return Wait.Seconds(delay);
        timer.ActiveSelf = true;
        isBeginning = idleAnimation = false;
        LightOne(Left);
        LightOne(Right);
        PointHint();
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

    private List<PumpButton> Side(int side) => side == Left ? leftBtn : rightBtn;

    private List<int> Lit(int side) => side == Left ? leftButtonIndex : rightButtonIndex;

    private void LightOne(int side)
    {
        var lit = Lit(side);
        if (lit.Count >= btnCount)
        {
            lit.Clear();
            Side(side).ForEach(button => button.Light(false));
        }
        var free = Enumerable.Range(0, btnCount).Except(lit).ToList();
        var index = Chance.Pick(free);
        lit.Add(index);
        Side(side)[index].Light(true);
    }

    private void Darken()
    {
        leftButtonIndex.Clear();
        rightButtonIndex.Clear();
        foreach (var button in leftBtn.Concat(rightBtn))
        {
            button.Light(false);
        }
    }

    private void PointHint() => Hand?.GetObject(leftBtn.Concat(rightBtn).FirstOrDefault(button => button.Interactable)?.Object!, null);

    private void StopBeckoning()
    {
        if (hint is { IsDone: false })
        {
            Stop(hint);
            hint = null;
            foreach (var button in leftBtn.Concat(rightBtn))
            {
                button.Object.ScaleTo(1, 0.1f);
            }
        }
    }

    /// <summary>Whoever is awake grows three times: here!</summary>
    private IEnumerator<Wait> Beckon()
    {
        var awake = leftBtn.Concat(rightBtn).Where(button => button.Interactable).ToList();
        for (var i = 0; i < 6 && awake.Count > 0; i++)
        {
            foreach (var button in awake)
            {
                button.Object.ScaleTo(i % 2 == 0 ? 1.1f : 1, 0.2f).Ease(Ease.Linear);
            }
            yield return Wait.Seconds(0.2f);
        }
        idleBtnTimer = 0;
    }
}
