using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

public enum itemType
{
    pickUp,
    design,
    pizza,
}

/// <summary>Whatever the child carries: an ingredient onto the tray, a topping onto the pizza, the pizza itself.</summary>
public sealed class PizzaGame_IngredientsDrag : KitchenItem
{
    private const int MostSlices = 100;

    /// <summary>How near to its goal the pizza is let go.</summary>
    private const float Reach = 3;

    public itemType type;

    /// <summary>What this ingredient lays onto the pizza.</summary>
    public SceneObject? slicePrefab;
    public SceneObject? splashPrefab;

    private PizzaGame_GameManager gameManager = null!;
    private SceneObject? goal;
    private Action? arrived;

    /// <summary>The pizza rests here until the child carries it there.</summary>
    /// <param name="goal">Where it belongs next.</param>
    /// <param name="arrived">It was brought there.</param>
    public void Await(SceneObject goal, Action arrived)
    {
        (this.goal, this.arrived) = (goal, arrived);
        (startPos, initialScale, placed) = (Position, Object.LocalScale, false);
        initialLayerOrder = Need<SortingGroup>().Order;
    }

    protected override void OnStart()
    {
        base.OnStart();
        gameManager = Find.First<PizzaGame_GameManager>()!;
        if (type != itemType.pizza)
        {
            SmoothScaleUp(0.6f);
            Need<CircleCollider>().Enabled = true;
        }
    }

    protected override void OnFrame()
    {
        if (type == itemType.pickUp)
        {
            HandleZumiVoice();
        }
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        switch (type)
        {
            case itemType.pickUp:
                PickUp();
                break;
            case itemType.design:
                if (gameManager.sliceCount < MostSlices)
                {
                    TakePiece(slicePrefab!, Object.Parent, gameManager.sliceOrder + 15, finger);
                }
                break;
            default:
                Bank?.PlaySFX("PickUp");
                Need<SortingGroup>().Order = InHand;
                // Lying it is seen from the side, in the hand from above.
                ScaleTo(Object, new Vector2(initialScale.X * 1.1f));
                break;
        }
    }

    protected override void HandleDrag(Vector2 place)
    {
        switch (type)
        {
            case itemType.pickUp:
                Carry(place);
                break;
            case itemType.design:
                CarryPiece(place);
                break;
            default:
                Position = place;
                break;
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        switch (type)
        {
            case itemType.pickUp:
                Drop(isTap);
                break;
            case itemType.design:
                DropPiece(isTap);
                break;
            default:
                DropPizza(isTap);
                break;
        }
    }

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, gameManager.pizza!);

    protected override Vector2 FreePlace() => gameManager.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        gameManager.PlaceSlice(piece);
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

    private void DropPizza(bool isTap)
    {
        if (goal is not null && arrived is not null && (isTap || Vector2.Distance(Position, goal.Position) < Reach || SmallHand.GetsThere()))
        {
            placed = true;
            Object.JumpTo(goal.Position, 0.5f, isTap ? 0.5f : 0.15f).Then(arrived);
        }
        else
        {
            ReturnToStartPosition();
        }
    }
}
