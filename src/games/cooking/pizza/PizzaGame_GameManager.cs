namespace Velundra.Games.Cooking.Pizza;

/// <summary>The child makes a pizza. The camera visits five places for it, and the pizza goes along.</summary>
public sealed class PizzaGame_GameManager : StepHost
{
    private const float CoverTime = 0.75f;
    private const int ProgressOfStep = 25;

    public SceneObject pizza = null!;

    /// <summary>The toppings that the child has chosen lie on it.</summary>
    public PizzaGame_Tray tray = null!;

    public AudioSource playBackAudioSource = null!;
    public SoundClip? middleMusic;
    public SoundClip? endMusic;
    public HoldButton? holdButton;

    /// <summary>Stars that float in the evening air.</summary>
    public List<SceneObject> backStar = [];
    public float moveRange = 0.14f;
    public float moveSpeed = 1;
    public float scaleSpeed = 2;
    public float rotationSpeed = 30;
    public float scaleAmount = 0.2f;

    private FloatingStars stars = null!;
    private PlayReport report = null!;

    /// <summary>Of the four parts of the game, those done.</summary>
    [NotInScene]
    public int step
    {
        get;
        set
        {
            field = value;
            report.Progress = value * ProgressOfStep;
        }
    }

    /// <summary>The recipe.</summary>
    protected override IReadOnlyList<Type> Steps =>
    [
        typeof(PickUpStep),
        typeof(KneadStep),
        typeof(SauceStep),
        typeof(CheeseStep),
        typeof(DecorateStep),
        typeof(OvenStep),
        typeof(CutStep),
        typeof(ShareStep),
    ];

    /// <summary>The next place is ready to be seen.</summary>
    public void Uncover()
    {
        transition_in.Switch(false);
        transition_out.Switch(true);
    }

    public void Finish() => report.Finish();

    protected override void OnStart()
    {
        stars = new FloatingStars(backStar);
        report = PlayReport.Begin(this, "PizzaGame", 2, holdButton);
        base.OnStart();
    }

    protected override void OnFrame() => stars.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);

    /// <summary>Only a change of place is covered, and the step there takes the cover away.</summary>
    protected override IEnumerator<Wait> BetweenSequenceTransition()
    {
        if (stepPrefabs[stepIndex].Need<PizzaStep>().place is not null)
        {
            transition_out.Switch(false);
            transition_in.Switch(true);
            yield return Wait.Seconds(CoverTime);
        }
        currentStep?.Destroy();
        CreateStep(stepIndex);
    }
}
