using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>The dish is carried into the freezer; another one, with the set jelly, out onto the table.</summary>
public sealed class JellyDish : KitchenItem
{
    private const float Reach = 3;
    private const float Landed = 0.53f;

    /// <summary>This is the dish that comes out of the freezer.</summary>
    public bool secondDragRound;

    private FreezerStep step = null!;

    protected override void OnStart()
    {
        base.OnStart();
        step = Find.First<FreezerStep>()!;
        SmoothScaleUp(0.6f);
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        Bank?.PlaySFX("PickUp");
        Need<SortingGroup>().Order = InHand;
        ShowFoot(false);
        ScaleTo(Object, dragScale * (secondDragRound ? 1.5f : 1));
    }

    protected override void HandleDrag(Vector2 place) => Position = place;

    protected override void HandleDrop(bool isTap)
    {
        var target = secondDragRound ? step.dish : step.freezer;
        var isThere = step.canDrag && (isTap || Vector2.Distance(Position, target.Position) < Reach || SmallHand.GetsThere());
        if (isThere && secondDragRound)
        {
            StandOnTable();
        }
        else if (isThere)
        {
            placed = true;
            Object.JumpTo(target.Position, 0.6f, isTap ? 0.5f : 0.1f).Then(() => step.placedInRef = true);
        }
        else if (secondDragRound)
        {
            Need<SortingGroup>().Order = initialLayerOrder;
            Position = startPos;
            SmoothScaleUp(0.3f);
        }
        else
        {
            ReturnToStartPosition();
        }
    }

    private void StandOnTable()
    {
        Need<SortingGroup>().Order = 9;
        placed = step.placedOnTab = true;
        Bank?.PlaySFX("ItemPlaced");
        StopAll();
        scaling?.Stop();
        spriteRenderer.Picture = step.SetDish;
        // This picture is larger, and the pieces in it stay as they are.
        Object.LocalScale *= Landed;
        Object.Child("Pieces")!.LocalScale /= Landed;
        Run(MoveToSlot(step.jellyDishFinalPos.Position, 0.5f, false, new Vector2(Landed)));
    }
}
