/*
 * Runs the freezer step as one coroutine, Sequence3, which spends its time waiting on two flags
 * that it only reads: placedInRef lets the dish go in, placedOnTab lets the step end. Two objects
 * play the one dish: jellyDishOut is carried to the freezer, then jellyDishIn takes over its
 * picture and is carried out. Between the two drags Freeze and, on some runs, ThrowSnow must
 * finish, and StepCompleted comes last.
 */
namespace Velundra.Games.Cooking.Jelly;

/// <summary>Step 3: into the freezer, three, two, one, and out again.</summary>
public sealed partial class JellyGame_TaskManager
{
    public Animator? freezerAnim;
    public SceneObject? jellyDishOut;
    public SceneObject? jellyDishIn;

    /// <summary>The dish on the table, in each colour.</summary>
    public Picture[] setDishes = [];

    public KitchenClock? clock;
    public ParticleSystem? snowParticle;

    /// <summary>Where the dish is carried first, and then.</summary>
    public SceneObject? freezer;
    public SceneObject? dish;
    public SceneObject? jellyDishFinalPos;

    /// <summary>What the freezer has blown out, for a snowball fight.</summary>
    public List<Snowball> snowballs = [];

    [NotInScene]
    public bool placedInRef;

    [NotInScene]
    public bool placedOnTab;

    private IEnumerator<Wait> Sequence3()
    {
        AssignJellyColor();
        spawner.FillDishes(jellyDishOut!.Child("Pieces")!, jellyDishIn!.Child("Pieces")!);
        yield return Wait.Seconds(sequenceStartDelay);
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("PlaceInFridge", () => placedInRef);
        jellyDishOut.ActiveSelf = true;
        Run(SingMeanwhile("JellySong", () => placedInRef));
        Sounds.PlaySFX("JellySwipe");
        yield return Wait.Seconds(0.7f);
        ShowHint("drag", jellyDishOut, freezer);
        yield return Wait.Until(() => placedInRef);
        EndHint();
        Celebrate(starParticle_1);
        zumiAnim?.Set("IsWaiting", true);
        // Dragging stays off through the countdown and the snowballs, so that the dish can't be
        // taken out before its turn.
        canDrag = false;
        jellyDishOut.ActiveSelf = false;
        jellyDishIn.ActiveSelf = true;
        jellyDishIn.Need<SpriteRenderer>().Picture = jellyDishOut.Need<SpriteRenderer>().Picture;
        yield return Run(Freeze());
        jellyDishIn.Children[0].ActiveSelf = false;
        Sounds.PlaySFX("IceParticle");
        snowParticle?.Play();
        if (Plays.Bring(3))
        {
            yield return Run(ThrowSnow());
        }
        canDrag = true;
        zumiAnim?.Set("IsWaiting", false);
        zumiAnim?.Set("PizzaIsReady", true);
        // The flag is cleared only after this wait, to give the animator time to act on it.
        // Without an animator the comparison is null with a name, thus false.
        yield return Wait.Until(() => zumiAnim?.State.Name == "Excited", 3, "Zumi's excitement");
        zumiAnim?.Set("PizzaIsReady", false);
        yield return Wait.Seconds(0.3f);
        Sounds.PlayVoiceLine("Excitement");
        Sounds.Ask("TakeOut", () => placedOnTab);
        ShowHint("drag", jellyDishIn, dish);
        yield return Wait.Until(() => placedOnTab);
        EndHint();
        canDrag = false;
        yield return Wait.Seconds(0.5f);
        Celebrate(starParticle_2);
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }

    private IEnumerator<Wait> ThrowSnow()
    {
        foreach (var ball in snowballs)
        {
            ball.FallOut(jellyDishIn!.Position);
        }
        Sounds.Ask("Snow", () => snowballs.TrueForAll(ball => ball.IsThrown), since: 3);
        // Looks afresh for the first ball not yet thrown, so the hint skips those thrown out of
        // turn: if the second of three goes while the hint is on the first, the third comes next.
        // With no balls the loop is passed over.
        while (snowballs.Find(ball => !ball.IsThrown) is { } next)
        {
            ShowHint("click", next.Object);
            yield return Wait.Until(() => next.IsThrown);
        }
        EndHint();
        yield return Wait.Seconds(0.8f);
    }

    private IEnumerator<Wait> Freeze()
    {
        freezerAnim?.Trigger("Door_Close");
        Sounds.PlaySFX("FridgeDoorClose");
        yield return Run(clock!.CountDown());
        freezerAnim?.Trigger("Door_Open");
        Sounds.PlaySFX("FridgeDoorOpen");
    }
}
