using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>The pizza on its way into the oven and out again.</summary>
public sealed class WholePizza : KitchenItem
{
    /// <summary>How near to its goal it is let go.</summary>
    private const float Reach = 3;

    private SceneObject? goal;
    private Action? arrived;

    /// <summary>It rests here until the child carries it there.</summary>
    /// <param name="goal">Where it belongs next.</param>
    /// <param name="arrived">It was brought there.</param>
    public void Await(SceneObject goal, Action arrived)
    {
        (this.goal, this.arrived) = (goal, arrived);
        (startPos, initialScale, placed) = (Position, Object.LocalScale, false);
        initialLayerOrder = Need<SortingGroup>().Order;
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        Bank?.PlaySFX("PickUp");
        Need<SortingGroup>().Order = InHand;
        // Lying it is seen from the side, in the hand from above.
        ScaleTo(Object, new Vector2(initialScale.X * 1.1f));
    }

    protected override void HandleDrag(Vector2 place) => Position = place;

    protected override void HandleDrop(bool isTap)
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
