namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Round 1: the child pours a drink into the glass and gives it to Zumi.</summary>
public sealed class Round1ManagerMizGhaza : ServingRound
{
    private const float LongestSip = 4;

    public float zoomOutSize = 7;
    public float zoomDuration = 1;

    public Round2ManagerMizGhaza round2Manager = null!;

    /// <summary>From the glass's middle to where a jug pours into it: from the right; from the left mirrored.</summary>
    public Vector2 pourPosition;

    /// <summary>Water on its way from the jug to the glass.</summary>
    public LineRenderer stream = null!;

    public SoundClip? gulp;

    private DraggableItem spawnedMug = null!;
    private bool hasDrunk;

    public Round1Water Water { get; private set; } = null!;

    /// <summary>Over the glass, on its side of it.</summary>
    public Vector2 PourPlace(bool isFromLeft) => spawnedMug.PlaceOnTable + pourPosition * new Vector2(isFromLeft ? -1 : 1, 1);

    public void StartRound1()
    {
        spawnedMug = gameManager.Laid(TableItemType.Mug);
        Water = spawnedMug.Object.GetBelow<Round1Water>().First();
        Start(Serve());
    }

    /// <summary>He has it at his mouth, and tips it.</summary>
    public void MoveMugToDrinkPlace() => spawnedMug.Object.TurnTo(-38, 0.25f).Ease(Ease.InOutSine);

    public void EmptyMug()
    {
        Water.StartEmptying();
        GameSounds.Effects?.PlayOneShot(gulp);
    }

    public void ReturnMugToOriginalPlace()
    {
        spawnedMug.GoHome();
        hasDrunk = true;
    }

    private IEnumerator<Wait> Serve()
    {
        Camera.Main.SizeTo(zoomOutSize, zoomDuration).Ease(Ease.InOutSine);
        yield return Run(Choose());
        yield return Run(Give(spawnedMug, spawnedMug.PlaceOnTable + new Vector2(0, 0.3f), 0));
        zumiAnimator.Trigger("Drink");
        yield return Wait.Until(() => hasDrunk, LongestSip, "Zumi's sip");
        if (!hasDrunk)
        {
            Water.StartEmptying();
            ReturnMugToOriginalPlace();
        }
        cleaningManager.SpawnRound1Dirt(Water.Color);
        GameSounds.Narrator.Remark(ThanksVoices);
        yield return ReturnCartsToStart();
        round2Manager.StartRound2();
    }
}
