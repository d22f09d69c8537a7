using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>The jelly is mixed, and the child lays pieces into it, as many as it likes.</summary>
public sealed class DesignStep : JellyGame_TaskManager
{
    private const int EnoughPieces = 7;

    /// <summary>The jelly in the bowl, and how it looks in each colour.</summary>
    public SpriteRenderer jellySp = null!;
    public Picture[] jellies = [];

    /// <summary>The jelly once more, over the pieces that have sunk into it.</summary>
    public SpriteRenderer veil = null!;
    public Mixing mixing = null!;

    /// <summary>What was chosen lies here and gives pieces.</summary>
    public SceneObject[] choppingBoardSlots = [];
    public SceneObject spwanParent = null!;

    /// <summary>Where the hand lays the next piece.</summary>
    public SceneObject layHere = null!;

    /// <summary>"Done"; it calls <see cref="HasDesigned"/>.</summary>
    public Button btn = null!;
    public SceneObject btnTargetPos = null!;

    [NotInScene]
    public int sliceCount { get; private set; }

    /// <summary>Where the next piece lies in the order of drawing.</summary>
    [NotInScene]
    public int sliceOrder { get; private set; } = 8;

    [NotInScene]
    public bool onButtonClicked { get; private set; }

    private Vector2 Middle => jellySp.Position;

    private float BowlRadius => jellySp.Need<CircleCollider>().Radius;

    public void HasDesigned()
    {
        Sounds.PlaySFX("StarParticle");
        onButtonClicked = true;
        btn.Get<Animator>()?.Trigger("Click");
    }

    /// <summary>Where the next piece has the most room.</summary>
    public Vector2 FreeSpot() => Middle + KitchenItem.FreeSpot(spawner.Laid.ConvertAll(piece => piece.Place)) * BowlRadius;

    /// <summary>A piece has fallen into the jelly, above all others, and stays as it lies.</summary>
    /// <param name="piece">The piece.</param>
    /// <param name="ingredient">Of which ingredient it is.</param>
    /// <param name="size">Its own scale once it has sunk.</param>
    public void PlacePiece(SceneObject piece, int ingredient, float size)
    {
        sliceCount++;
        piece.Need<SpriteRenderer>().Order = sliceOrder;
        piece.Children[0].Need<SpriteRenderer>().Order = sliceOrder - 1;
        sliceOrder += 2;
        veil.Order = sliceOrder;
        spawner.sliceCountPerIngredient[ingredient] = spawner.sliceCountPerIngredient.GetValueOrDefault(ingredient) + 1;
        spawner.Laid.Add(new LaidPiece(
            piece.Need<SpriteRenderer>().Picture, (piece.Position - Middle) / BowlRadius, piece.Angle, size * piece.Scale.X / piece.LocalScale.X));
        ProgressHint();
        // Who has laid one knows how it goes, and any of them is right.
        LetChoose();
        if (sliceCount < EnoughPieces)
        {
            AimHint(NextOnBoard(), layHere);
        }
        Sounds.PlayVoiceLine("DesignJelly");
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        jellySp.Picture = veil.Picture = jellies[spawner.JellyColor];
        gameManager.PlayBackGroundMusic("middle");
        Sounds.PlaySFX("JellySwipe");
        yield return Wait.Seconds(sequenceStartDelay);
        yield return mixing.Begin(spawner.allIngredients[spawner.selectedIngredients[^1]].Need<SpriteRenderer>().Picture, spawner.JellyColor, AskToMix);
        EndHint();
        Sounds.Ask("LetsDesign", () => onButtonClicked);
        spawner.SpawnSelectedIngredients(this);
        yield return Wait.Seconds(0.6f);
        ShowHint("drag", NextOnBoard(), layHere);
        yield return Wait.Until(() => sliceCount >= EnoughPieces);
        MoveToPos(btn.Object, btnTargetPos.Position, 1);
        Sounds.Ask("Done", () => onButtonClicked);
        ShowHint("click", btnTargetPos);
        yield return Wait.Until(() => onButtonClicked);
        EndHint();
        starParticle_1?.Play();
        zumiAnim?.Trigger("Zumi_Happiness");
        btn.Interactable = false;
        canDrag = false;
        yield return Run(HandOn());
    }

    private void AskToMix(string line, SceneObject tool)
    {
        Sounds.Ask(line, () => tool.Get<KitchenTool>() is { IsAtWork: true });
        ShowHint("drag", tool, mixing.Object);
    }

    /// <summary>Some of each, and each where there is room: so whoever follows the hand gets a jelly worth having.</summary>
    private SceneObject NextOnBoard()
    {
        layHere.Position = FreeSpot();
        return spwanParent.Children.Where(thing => thing.Get<JellyGame_IngredientDrag>() is not null)
            .MinBy(thing => spawner.sliceCountPerIngredient.GetValueOrDefault(thing.Need<JellyGame_IngredientDrag>().index))!;
    }
}
