using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>What comes on a pizza: chosen from the pantry, it gives slices.</summary>
public sealed class PizzaGame_IngredientsDrag : Ingredient
{
    private const int MostSlices = 100;

    /// <summary>What this ingredient lays onto the pizza.</summary>
    public SceneObject slicePrefab = null!;
    public SceneObject? splashPrefab;

    private static DecorateStep Step => Find.First<DecorateStep>()!;

    protected override void TakePiece(Vector2 finger)
    {
        if (Step.sliceCount < MostSlices)
        {
            TakePiece(slicePrefab, Object.Parent, Step.sliceOrder + 15, finger);
        }
    }

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, Find.First<PizzaGame_GameManager>()!.pizza);

    protected override Vector2 FreePlace() => Step.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        Step.PlaceSlice(piece);
        Run(Settle(piece));
    }

    private IEnumerator<Wait> Settle(SceneObject piece)
    {
        var rest = piece.LocalScale;
        yield return piece.ScaleTo(rest * 1.2f, 0.15f).Ease(Ease.InOutSine);
        splashPrefab?.Copy(null, piece.Position).Destroy(2);
        Bank?.PlaySFX("DesignDrop");
        yield return piece.ScaleTo(rest, 0.2f).Ease(Ease.InOutSine);
    }
}
