namespace Velundra.Games.Cooking.Jelly;

/// <summary>The dish is carried into the freezer, and later, with the set jelly, out onto the table.</summary>
public sealed partial class JellyGame_IngredientDrag
{
    private const float Reach = 3;
    private const float Landed = 0.53f;

    /// <summary>How the dish looks when it stands on the table again.</summary>
    public Picture? jellyDishSp;

    /// <summary>This is the dish that comes out of the freezer.</summary>
    public bool secondDragRound;

    private Picture? initialJellyDishSp;

    private void TakeDish()
    {
        Sounds?.PlaySFX("PickUp");
        Need<SortingGroup>().Order = InHand;
        ShowFoot(false);
        ScaleTo(Object, dragScale * (secondDragRound ? 1.5f : 1));
    }

    private void DropDish(bool isTap)
    {
        var target = secondDragRound ? taskManager.dish : taskManager.freezer;
        var isThere = taskManager.canDrag && target is not null && (isTap || Vector2.Distance(Position, target.Position) < Reach || SmallHand.GetsThere());
        if (!secondDragRound)
        {
            if (isThere)
            {
                placed = true;
                Object.JumpTo(target!.Position, 0.6f, isTap ? 0.5f : 0.1f).Then(() => taskManager.placedInRef = true);
            }
            else
            {
                ReturnToStartPosition();
            }
        }
        else if (isThere)
        {
            Need<SortingGroup>().Order = 9;
            placed = taskManager.placedOnTab = true;
            Sounds?.PlaySFX("ItemPlaced");
            StopAll();
            scaling?.Stop();
            spriteRenderer.Picture = jellyDishSp;
            // The other picture is larger, and the pieces in it stay as they are.
            Object.LocalScale *= Landed;
            Object.Child("Pieces")!.LocalScale /= Landed;
            Run(MoveToSlot(taskManager.jellyDishFinalPos!.Position, 0.5f, false, new Vector2(Landed)));
        }
        else
        {
            spriteRenderer.Picture = initialJellyDishSp;
            Need<SortingGroup>().Order = initialLayerOrder;
            Position = startPos;
            SmoothScaleUp(0.3f);
        }
    }
}
