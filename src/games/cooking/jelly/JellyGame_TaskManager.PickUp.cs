using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>Step 1: three ingredients and a packet onto the tray.</summary>
public sealed partial class JellyGame_TaskManager
{
    private const float LeavesShelf = 1.3f;

    public SceneObject[] fridgeIngredients = [];

    /// <summary>The last four are the packets.</summary>
    public SceneObject[] cupboardIngredients = [];

    /// <summary>Switched on, they open.</summary>
    public Animator[] cupboardDoors = [];
    public Animator? refrigeratorDoor;

    /// <summary>Their children are the places on the shelves.</summary>
    public SceneObject? leftSlots;
    public SceneObject? rightSlots;

    /// <summary>The three things that Zumi would like.</summary>
    public WishCloud? wish;

    /// <summary>The packets have come.</summary>
    [NotInScene]
    public bool secondSpawnRound;

    private IEnumerator<Wait> Sequence1()
    {
        var tray = Find.First<JellyGame_Tray>()!;
        gameManager.PlayBackGroundMusic("start");
        Sounds.PlayVoiceLine("Entrance");
        yield return Wait.Seconds(sequenceStartDelay);
        spawner.SpawnRandomIngredients();
        Sounds.PlaySFX("FridgeDoorOpen");
        yield return Wait.Until(() => spwanParent!.Children.Count > 0, 3, "the things on the shelves");
        var wishes = Deck.Draw("Jelly.wish", [.. spwanParent!.Children.Select(thing => thing.Need<JellyGame_IngredientDrag>()).OrderBy(item => item.index)], 3);
        tray.Wanted = wishes.ConvertAll(item => item.index);
        wish!.Think(wishes.ConvertAll(item => item.Need<SpriteRenderer>().Picture), i => tray.selectedIngredients.Contains(tray.Wanted[i]));
        tray.Refused += () => Sounds.PlayVoiceLine("Refused");
        var asking = Run(AskForThree(tray));
        // Quick hands fill more than one place between two looks.
        yield return Wait.Until(() => tray.slotIndex >= 3);
        Stop(asking);
        EndHint();
        canDrag = false;
        spawner.SpawnRandomIngredients();
        wish.Leave();
        // Not before all has left its shelves.
        CallLater(CloseFridge, LeavesShelf);
        yield return Wait.Until(() => secondSpawnRound);
        zumiAnim?.Trigger("PickUpDialog");
        Sounds.Ask("PickUp_Jelly", () => tray.trayIsFull);
        canDrag = true;
        coroutineIsRunning = false;
        yield return Wait.Seconds(0.6f);
        ShowNext(tray, spwanParent!);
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
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }

    private void CloseFridge()
    {
        refrigeratorDoor?.Trigger("Door_Close");
        Sounds.PlaySFX("FridgeDoorClose");
    }

    /// <summary>Not in the middle of the greeting; meanwhile the child may well have begun.</summary>
    private IEnumerator<Wait> AskForThree(JellyGame_Tray tray)
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !Sounds.IsSpeaking, 6, "the greeting");
        zumiAnim?.Trigger("PickUpDialog");
        Sounds.PlayVoiceLine("PickUp_Ingredient");
        yield return Wait.Seconds(1);
        ShowNext(tray, spwanParent!);
    }
}
