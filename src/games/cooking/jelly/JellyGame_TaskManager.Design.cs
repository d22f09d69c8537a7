namespace Velundra.Games.Cooking.Jelly;

/// <summary>Step 2: the jelly is mixed, and the child lays pieces into it.</summary>
public sealed partial class JellyGame_TaskManager
{
    private const int EnoughPieces = 7;

    public SceneObject[] choppingBoardSlots = [];
    public Mixing? mixing;

    /// <summary>The jelly once more, over the pieces that have sunk into it.</summary>
    public SpriteRenderer? veil;
    public SceneObject? btnTargetPos;

    /// <summary>"Done"; it calls <see cref="HasDesigned"/>.</summary>
    public Button? btn;

    [NotInScene]
    public int sliceCount { get; private set; }

    /// <summary>Where the next piece lies in the order of drawing.</summary>
    [NotInScene]
    public int sliceOrder { get; private set; } = 8;

    [NotInScene]
    public bool onButtonClicked { get; private set; }

    public void HasDesigned()
    {
        Sounds.PlaySFX("StarParticle");
        onButtonClicked = true;
        btn?.Get<Animator>()?.Trigger("Click");
    }

    /// <summary>A piece has fallen into the jelly, above all others.</summary>
    public void PlacePiece(SceneObject piece, int ingredient)
    {
        sliceCount++;
        piece.Need<SpriteRenderer>().Order = sliceOrder;
        piece.Children[0].Need<SpriteRenderer>().Order = sliceOrder - 1;
        sliceOrder += 2;
        veil!.Order = sliceOrder;
        spawner.sliceCountPerIngredient[ingredient] = spawner.sliceCountPerIngredient.GetValueOrDefault(ingredient) + 1;
        Sounds.PlayVoiceLine("DesignJelly");
    }

    private IEnumerator<Wait> Sequence2()
    {
        AssignJellyColor();
        veil!.Picture = jellySp!.Picture;
        gameManager.PlayBackGroundMusic("middle");
        Sounds.Ask("LetsDesign", () => onButtonClicked);
        Sounds.PlaySFX("JellySwipe");
        if (spawner.JellyColor is { } color)
        {
            mixing?.Begin(allIngredients[spawner.selectedIngredients[^1]].Need<SpriteRenderer>().Picture, color);
        }
        yield return Wait.Seconds(sequenceStartDelay);
        spawner.SpawnSelectedIngredients();
        yield return Wait.Seconds(0.8f);
        ShowHint("drag", spwanParent!.Children[0], jellySp.Object);
        yield return Wait.Until(() => sliceCount >= EnoughPieces);
        MoveToPos(btn!.Object, btnTargetPos!.Position, 1);
        Sounds.Ask("Done", () => onButtonClicked);
        ShowHint("click", btnTargetPos);
        yield return Wait.Until(() => onButtonClicked);
        EndHint();
        starParticle_1?.Play();
        zumiAnim?.Trigger("Zumi_Happiness");
        btn.Interactable = false;
        canDrag = false;
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }
}
