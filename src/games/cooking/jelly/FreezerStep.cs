/*
 * Runs the freezing as one sequence of coroutines: the dish goes in, the clock counts down,
 * sometimes snowballs are thrown, and the dish comes out. The sequence waits on flags that
 * JellyDish sets when the child drops a dish, and JellyDish in turn reads the targets and canDrag
 * from here. Colour and pieces come from the spawner, so a packet must be chosen and the pieces
 * laid before this begins.
 */
namespace Velundra.Games.Cooking.Jelly;

/// <summary>Into the freezer, three, two, one, and out again.</summary>
public sealed class FreezerStep : JellyGame_TaskManager
{
    public Animator freezerAnim = null!;

    /// <summary>The dish that goes into the freezer, and the one that comes out of it.</summary>
    public SceneObject jellyDishOut = null!;
    public SceneObject jellyDishIn = null!;

    /// <summary>How they look in each colour, and on the table, with the set jelly.</summary>
    public Picture[] jellyDishSprites = [];
    /// <summary>
    /// Indexed by JellyColor, like the pictures above, so both need four entries: packet 5 gives 5
    /// - 3 = 2, and with no packet chosen the index is 0.
    /// </summary>
    public Picture[] setDishes = [];

    /// <summary>Where the dish is carried first, and then.</summary>
    public SceneObject freezer = null!;
    public SceneObject dish = null!;
    /// <summary>
    /// A drop is measured against dish; once accepted, the dish glides here.
    /// </summary>
    public SceneObject jellyDishFinalPos = null!;

    public KitchenClock clock = null!;
    public ParticleSystem snowParticle = null!;

    /// <summary>What the freezer has blown out, for a snowball fight.</summary>
    public List<Snowball> snowballs = [];

    /// <summary>
    /// Set only when the jump into the freezer has ended, so the dishes are not swapped in mid-air.
    /// </summary>
    [NotInScene]
    public bool placedInRef { get; set; }

    /// <summary>
    /// Set at the moment of the drop, while the dish is still gliding to its place.
    /// </summary>
    [NotInScene]
    public bool placedOnTab { get; set; }

    public Picture SetDish => setDishes[spawner.JellyColor];

    protected override IEnumerator<Wait> ProgressSequence()
    {
        foreach (var one in (SceneObject[])[jellyDishOut, jellyDishIn])
        {
            one.Need<SpriteRenderer>().Picture = jellyDishSprites[spawner.JellyColor];
            // FillDish adds pieces without removing old ones, so it runs once for each dish.
            spawner.FillDish(one.Child("Pieces")!);
        }
        yield return Wait.Seconds(sequenceStartDelay);
        yield return Run(PutIn());
        yield return Run(Freeze());
        if (Plays.Bring(3))
        {
            yield return Run(ThrowSnow());
        }
        yield return Run(TakeOut());
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> PutIn()
    {
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("PlaceInFridge", () => placedInRef);
        jellyDishOut.ActiveSelf = true;
        // Not yielded, so the song runs beside the steps below.
        Run(SingMeanwhile("JellySong", () => placedInRef));
        Sounds.PlaySFX("JellySwipe");
        yield return Wait.Seconds(0.7f);
        ShowHint("drag", jellyDishOut, freezer);
        yield return Wait.Until(() => placedInRef);
        EndHint();
        Celebrate(starParticle_1);
        zumiAnim?.Set("IsWaiting", true);
        // JellyDish accepts no drop while this is false, so the second dish cannot be placed
        // before TakeOut.
        canDrag = false;
        jellyDishOut.ActiveSelf = false;
        jellyDishIn.ActiveSelf = true;
    }

    private IEnumerator<Wait> Freeze()
    {
        freezerAnim.Trigger("Door_Close");
        Sounds.PlaySFX("FridgeDoorClose");
        yield return Run(clock.CountDown());
        freezerAnim.Trigger("Door_Open");
        Sounds.PlaySFX("FridgeDoorOpen");
        // Taken by position, so the order of the dish's children matters.
        jellyDishIn.Children[0].ActiveSelf = false;
        Sounds.PlaySFX("IceParticle");
        snowParticle.Play();
    }

    private IEnumerator<Wait> ThrowSnow()
    {
        foreach (var ball in snowballs)
        {
            ball.FallOut(jellyDishIn.Position);
        }
        Sounds.Ask("Snow", () => snowballs.TrueForAll(ball => ball.IsThrown), since: 3);
        // Balls may be thrown in any order: each round points at the first one left, and an empty
        // list ends at once.
        while (snowballs.Find(ball => !ball.IsThrown) is { } next)
        {
            ShowHint("click", next.Object);
            yield return Wait.Until(() => next.IsThrown);
        }
        EndHint();
        yield return Wait.Seconds(0.8f);
    }

    private IEnumerator<Wait> TakeOut()
    {
        // Must come before the wait for placedOnTab, which could otherwise never be set.
        canDrag = true;
        zumiAnim?.Set("IsWaiting", false);
        zumiAnim?.Set("PizzaIsReady", true);
        yield return Wait.Until(() => zumiAnim?.State.Name == "Excited", 3, "Zumi's excitement");
        zumiAnim?.Set("PizzaIsReady", false);
        yield return Wait.Seconds(0.3f);
        Sounds.PlayVoiceLine("Excitement");
        Sounds.Ask("TakeOut", () => placedOnTab);
        ShowHint("drag", jellyDishIn, dish);
        yield return Wait.Until(() => placedOnTab);
        EndHint();
        canDrag = false;
        // As long as the dish's glide to its final place, so the stars come when it stands.
        yield return Wait.Seconds(0.5f);
        Celebrate(starParticle_2);
    }
}
