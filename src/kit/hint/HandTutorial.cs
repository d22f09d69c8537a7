namespace Velundra.Kit;

/// <summary>
/// The hand that shows the next move when the child has not touched anything for a while: it drags one thing onto
/// another, or taps one. Games find it by the object's name "HandTutorial".
/// </summary>
public sealed class HandTutorial : Component
{
    /// <summary>A hint does not start right under a finger that has just come down.</summary>
    private const float AfterTouch = 0.15f;

    public bool showDragObject = true;

    /// <summary>The open hand, then the pressing hand.</summary>
    public Picture[] handSprite = [];

    /// <summary>Carries the translucent copy of what is dragged.</summary>
    public SceneObject? dragObj;

    public ParticleSystem? smokeParticle;

    public float duration = 2;

    public float switchSpriteDelay = 1;

    /// <summary>From the hand to the thing it points at.</summary>
    public Vector2 posDif = new(-0.5f, 0.5f);

    /// <summary>"drag" or "click": the kind of hint this game gives.</summary>
    public string gameType = "";

    private SpriteRenderer sp = null!;
    private SpriteRenderer? dragSp;
    private SceneObject? pos1;
    private SceneObject? pos2;
    private float time;
    private float delay = 1;
    private int mistakes;
    private bool isCounting;
    private bool isTouching;
    private bool tutorialPlayed;
    private bool tutorialOver;
    private float fixedZ;
    private Routine? tutorialRoutine;
    private double blockTutorialUntil;

    /// <summary>A hint is on the screen.</summary>
    public bool IsShowing => isCounting;

    /// <summary>The next move, as the game's manager sees it. Nothing is shown yet.</summary>
    public void GetObject(SceneObject? from, SceneObject? to) => (pos1, pos2) = (from, to);

    /// <summary>Shows the hint now, as "drag" or "click"; an empty text keeps the last kind.</summary>
    public void SetTutorial(string gameType)
    {
        if (tutorialOver || Clock.NowExact < blockTutorialUntil)
        {
            return;
        }
        if (gameType != "")
        {
            this.gameType = gameType;
        }
        if (this.gameType == "drag" && pos1.Exists() && pos2.Exists())
        {
            TakeScaleOf(pos1);
            StartTutorialRoutine(HandMoverOverTime(pos1.Position - posDif, pos2.Position - posDif, duration));
        }
        else if (this.gameType == "click" && pos1.Exists())
        {
            StartTutorialRoutine(ClickOverTime(pos1.Position - posDif));
        }
    }

    public void ResetValues()
    {
        mistakes = 0;
        tutorialOver = false;
        time = 0;
        delay = 6;
    }

    /// <summary>No hint until <see cref="ResetValues"/>.</summary>
    public void PauseTutorial()
    {
        tutorialOver = true;
        CancelTutorialVisuals();
        StopTutorialRoutine();
    }

    /// <summary>Whoever errs is helped sooner.</summary>
    public void AddMistake()
    {
        mistakes++;
        delay = mistakes switch
        {
            < 1 => 6,
            < 3 => 3,
            _ => 1,
        };
    }

    public void CancelTutorialVisuals()
    {
        sp.Picture = null;
        if (dragSp is not null)
        {
            dragSp.Picture = null;
        }
        smokeParticle?.Stop();
        smokeParticle?.Clear();
    }

    public void StopTutorialRoutine()
    {
        Stop(tutorialRoutine);
        tutorialRoutine = null;
        isCounting = false;
    }

    protected override void OnCreate()
    {
        sp = Need<SpriteRenderer>();
        dragSp = dragObj?.Get<SpriteRenderer>();
    }

    protected override void OnStart()
    {
        delay = 6;
        fixedZ = Object.Angle;
    }

    protected override void OnFrame()
    {
        WatchTouch();
        if (!isCounting && !isTouching && tutorialPlayed)
        {
            time += Clock.Delta;
        }
        if (time >= delay && Clock.NowExact >= blockTutorialUntil)
        {
            SetTutorial("");
            time = 0;
        }
    }

    protected override void OnLateFrame() => Object.Angle = fixedZ;

    private void WatchTouch()
    {
        if (Touches.First is not { } touch)
        {
            return;
        }
        if (touch.Phase == TouchPhase.Began)
        {
            tutorialPlayed = true;
            time = 0;
            StopTutorialRoutine();
            CancelTutorialVisuals();
            isTouching = true;
            blockTutorialUntil = Clock.NowExact + AfterTouch;
        }
        else if (touch.IsOver)
        {
            isCounting = false;
            isTouching = false;
        }
    }

    /// <summary>The copy shows in the size of the thing itself.</summary>
    private void TakeScaleOf(SceneObject thing)
    {
        if (dragObj?.Parent is { } parent && parent.Scale is { X: not 0, Y: not 0 } above)
        {
            dragObj.LocalScale = thing.Scale / above;
        }
    }

    private void StartTutorialRoutine(IEnumerator<Wait> routine)
    {
        StopTutorialRoutine();
        isCounting = true;
        tutorialRoutine = Run(routine);
    }

    private IEnumerator<Wait> HandMoverOverTime(Vector2 from, Vector2 to, float moveDuration)
    {
        if (smokeParticle is not null)
        {
            smokeParticle.Position = from + posDif;
            smokeParticle.Play();
        }
        Show(0, from);
        yield return Wait.Seconds(switchSpriteDelay);
        Show(1, from);
        yield return Wait.Seconds(switchSpriteDelay);
        for (var elapsed = 0f; elapsed < moveDuration;)
        {
            elapsed += Clock.Delta;
            var place = Vector2.Lerp(from, to, Math.Clamp(elapsed / moveDuration, 0, 1));
            Show(1, place);
            ShowCopy(place + posDif);
            yield return Wait.Frame;
        }
        Show(0, to);
        yield return Wait.Seconds(switchSpriteDelay);
        EndHint();
    }

    private IEnumerator<Wait> ClickOverTime(Vector2 place)
    {
        for (var pose = 0; pose < 3; pose++)
        {
            Show(pose % 2, place);
            yield return Wait.Seconds(1);
        }
        EndHint();
    }

    private void Show(int pose, Vector2 place)
    {
        sp.Picture = handSprite[pose];
        Object.Position = place;
    }

    private void ShowCopy(Vector2 place)
    {
        if (dragObj is null)
        {
            return;
        }
        dragObj.Position = place;
        if (showDragObject && dragSp is not null && pos1?.Get<SpriteRenderer>() is { } original)
        {
            dragSp.Picture = original.Picture;
            dragSp.Tint = new Color(1, 1, 1, 160 / 255f);
        }
    }

    private void EndHint()
    {
        sp.Picture = null;
        if (dragSp is not null)
        {
            dragSp.Picture = null;
        }
        tutorialRoutine = null;
        time = 0;
        isCounting = false;
        tutorialPlayed = true;
    }
}
