namespace Velundra.Games.Cooking.Jelly;

/// <summary>The dish is carried into the freezer, and later, with the set jelly, out onto the table.</summary>
public sealed partial class JellyGame_IngredientDrag
{
    private const float Reach = 3;

    /// <summary>How the dish looks when it stands on the table again.</summary>
    public Picture? jellyDishSp;

    /// <summary>This is the dish that comes out of the freezer.</summary>
    public bool secondDragRound;

    private Picture? initialJellyDishSp;

    private void TakeDish()
    {
        Sounds?.PlaySFX("PickUp");
        spriteRenderer.Order = InHand;
        ShowFoot(false);
        ScaleTo(Object, dragScale * (secondDragRound ? 1.5f : 1));
    }

    private void DropDish()
    {
        var target = secondDragRound ? taskManager.dish : taskManager.freezer;
        var isThere = taskManager.canDrag && target is not null && Vector2.Distance(Position, target.Position) < Reach;
        if (!secondDragRound)
        {
            if (isThere)
            {
                spriteRenderer.Order = initialLayerOrder;
                placed = taskManager.placedInRef = true;
            }
            else
            {
                ReturnToStartPosition();
            }
        }
        else if (isThere)
        {
            spriteRenderer.Order = 9;
            placed = taskManager.placedOnTab = true;
            StopAll();
            scaling?.Stop();
            spriteRenderer.Picture = jellyDishSp;
            // The other picture is larger.
            Object.LocalScale *= 0.53f;
            Run(MoveToSlot(taskManager.jellyDishFinalPos!.Position, 0.5f, false, new Vector2(0.53f), 1.2f));
        }
        else
        {
            spriteRenderer.Picture = initialJellyDishSp;
            spriteRenderer.Order = initialLayerOrder;
            Position = startPos;
            SmoothScaleUp(0.3f);
        }
    }
}
