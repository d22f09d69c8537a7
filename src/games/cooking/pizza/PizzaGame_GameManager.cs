using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>
/// The child makes a pizza: chooses four toppings, kneads and spreads the dough, covers it, bakes it in the clay oven, cuts
/// it and shares it out. The camera visits five places in turn, each behind a cover.
/// </summary>
public sealed partial class PizzaGame_GameManager : CookingStep
{
    private const float CoverTime = 0.75f;
    private const int ProgressOfStep = 25;

    public PizzaGame_Tray tray = null!;

    /// <summary>The table, the oven, the board and the feast; the camera begins at the pantry.</summary>
    public SceneObject[] cameraPos = [];
    public SceneObject? transition_in;
    public SceneObject? transition_out;

    public AudioSource? playBackAudioSource;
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

    /// <summary>What the guests would like to have on it.</summary>
    public WishCloud wish = null!;

    private PizzaGame_SpawnIngredients spawner = null!;
    private PizzaGame_PizzaSlicer pizzaSlicer = null!;
    private FloatingStars stars = null!;
    private PlayReport report = null!;

    /// <summary>Of the four parts of the game, those done.</summary>
    [NotInScene]
    public int step
    {
        get;
        private set
        {
            field = value;
            report.Progress = value * ProgressOfStep;
        }
    }

    private static VoiceLineBank Sounds => VoiceLineBank.Instance!;

    public override void ProgressSequence(int index) => Run(Play());

    public override void LoadSavedScene()
    {
        report.Finish();
        base.LoadSavedScene();
    }

    protected override void OnStart()
    {
        spawner = Need<PizzaGame_SpawnIngredients>();
        pizzaSlicer = Need<PizzaGame_PizzaSlicer>();
        stars = new FloatingStars(backStar);
        report = PlayReport.Begin(this, "PizzaGame", 2, holdButton);
        base.OnStart();
    }

    protected override void OnFrame() => stars.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);

    private IEnumerator<Wait> Play()
    {
        yield return Run(PickUp());
        yield return Run(Design());
        yield return Run(Bake());
        yield return Run(SlicePizza());
        yield return Run(SharePizza());
        GameIsFinished(10);
    }

    /// <summary>Four things from the pantry onto the tray.</summary>
    private IEnumerator<Wait> PickUp()
    {
        Sounds.PlayVoiceLine("Entrance");
        yield return Wait.Seconds(0.3f);
        spawner.SpawnRandomIngredients();
        yield return Wait.Until(() => spawner.onShelves!.Children.Count > 0, 3, "the pantry");
        var wishes = Deck.Draw("Pizza.wish", [.. spawner.onShelves!.Children.Select(thing => thing.Need<PizzaGame_IngredientsDrag>()).OrderBy(item => item.index)], 3);
        tray.Wanted = wishes.ConvertAll(item => item.index);
        tray.Refused += () => Sounds.PlayVoiceLine("Cat");
        wish.Think(wishes.ConvertAll(item => item.Need<SpriteRenderer>().Picture), i => tray.selectedIngredients.Contains(tray.Wanted[i]));
        var asking = Run(AskForToppings());
        yield return Wait.Until(() => tray.trayIsFull);
        Stop(asking);
        wish.Leave();
        EndHint();
        yield return Wait.Seconds(0.5f);
        canDrag = false;
        step++;
        Celebrate(tray.Position);
        zumiAnim?.Trigger("Zumi_Happiness");
        yield return Wait.Seconds(0.6f);
    }

    private IEnumerator<Wait> AskForToppings()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !Sounds.IsSpeaking, 6, "the greeting");
        zumiAnim?.Trigger("PickUpDialog");
        Sounds.PlayVoiceLine("PickUp");
        yield return Wait.Seconds(1);
        ShowNext(tray, spawner.onShelves!);
    }

    /// <param name="area">The next place.</param>
    /// <param name="meanwhile">What is arranged there while nobody sees it.</param>
    private IEnumerator<Wait> GoTo(int area, IEnumerator<Wait> meanwhile)
    {
        canDrag = false;
        EndHint();
        transition_out.Switch(false);
        transition_in.Switch(true);
        yield return Wait.Seconds(CoverTime);
        var way = cameraPos[area].Position - Camera.Main.Position;
        Camera.Main.Position += way;
        zumiAnim?.Object.Position += way;
        yield return Run(meanwhile);
        transition_in.Switch(false);
        transition_out.Switch(true);
        yield return Wait.Seconds(0.35f);
        canDrag = true;
    }

    private void Celebrate(Vector2 place)
    {
        Sounds.PlaySFX("StarParticle");
        starParticle_1!.Position = place;
        starParticle_1.Play();
    }
}
