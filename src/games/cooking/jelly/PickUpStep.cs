using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>Onto the tray: three things from the shelves as the child likes them, or on some days as Zumi does; then a packet.</summary>
public sealed class PickUpStep : JellyGame_TaskManager
{
    private const int Wishes = 3;
    private const float LeavesShelf = 1.3f;

    public SceneObject[] fridgeIngredients = [];

    /// <summary>The last four are the packets.</summary>
    public SceneObject[] cupboardIngredients = [];

    /// <summary>Switched on, they open.</summary>
    public Animator[] cupboardDoors = [];
    public Animator refrigeratorDoor = null!;

    /// <summary>Their children are the places on the shelves.</summary>
    public SceneObject leftSlots = null!;
    public SceneObject rightSlots = null!;

    /// <summary>All that stands there.</summary>
    public SceneObject spwanParent = null!;
    public JellyGame_Tray tray = null!;
    public WishCloud wish = null!;

    /// <summary>The packets have come.</summary>
    [NotInScene]
    public bool secondSpawnRound { get; set; }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        gameManager.PlayBackGroundMusic("start");
        Sounds.PlayVoiceLine("Entrance");
        yield return Wait.Seconds(sequenceStartDelay);
        spawner.SpawnRandomIngredients(this);
        Sounds.PlaySFX("FridgeDoorOpen");
        yield return Wait.Until(() => spwanParent.Children.Count > 0, 3, "the things on the shelves");
        if (WishDay.IsToday)
        {
            ThinkOfThree();
        }
        var asking = Run(AskForThree());
        // Quick hands fill more than one place between two looks.
        yield return Wait.Until(() => tray.slotIndex >= Wishes);
        Stop(asking);
        EndHint();
        canDrag = false;
        spawner.SpawnPackets(this);
        wish.Leave();
        // Not before all has left its shelves.
        CallLater(CloseFridge, LeavesShelf);
        yield return Wait.Until(() => secondSpawnRound);
        zumiAnim?.Trigger("PickUpDialog");
        Sounds.Ask("PickUp_Jelly", () => tray.trayIsFull);
        canDrag = true;
        coroutineIsRunning = false;
        yield return Wait.Seconds(0.6f);
        ShowNext(tray, spwanParent);
        yield return Wait.Until(() => tray.trayIsFull);
        EndHint();
        yield return Wait.Seconds(0.6f);
        canDrag = false;
        spawner.selectedIngredients = tray.selectedIngredients;
        yield return Wait.Until(() => !Sounds.IsSpeaking, 10, "the narrator");
        Celebrate(starParticle_1);
        zumiAnim?.Trigger("Zumi_Happiness");
        yield return Wait.Seconds(0.5f);
        Sounds.PlayVoiceLine("Excitement");
        yield return Run(HandOn());
    }

    private void ThinkOfThree()
    {
        var wishes = Deck.Draw("Jelly.wish", [.. spwanParent.Children.Select(thing => thing.Need<JellyGame_IngredientDrag>()).OrderBy(item => item.index)], Wishes);
        tray.Wanted = wishes.ConvertAll(item => item.index);
        tray.Refused += () => GameSounds.Narrator.SayNext(Sounds.Clip("Refused"));
        wish.Think(wishes.ConvertAll(item => item.Need<SpriteRenderer>().Picture), i => tray.selectedIngredients.Contains(tray.Wanted[i]));
    }

    /// <summary>Not in the middle of the greeting; meanwhile the child may well have begun.</summary>
    private IEnumerator<Wait> AskForThree()
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !Sounds.IsSpeaking, 6, "the greeting");
        zumiAnim?.Trigger("PickUpDialog");
        Sounds.PlayVoiceLine(WishDay.IsToday ? "PickUp_Ingredient" : "PickUp_Free");
        yield return Wait.Seconds(1);
        ShowNext(tray, spwanParent);
    }

    private void CloseFridge()
    {
        refrigeratorDoor.Trigger("Door_Close");
        Sounds.PlaySFX("FridgeDoorClose");
    }
}
