namespace Velundra.Games.Cooking.Salad;

/// <summary>One of the bowls to choose from: whoever touches it takes it, wherever it is let go.</summary>
public sealed class ServingBowl : SaladGame_Drag
{
    /// <summary>Which of them it is.</summary>
    public int pot_index;

    protected override void HandlePickUp(Vector2 finger) => Bounce();

    protected override void HandleDrag(Vector2 place) => Position = place;

    protected override void HandleDrop(bool isTap) => Find.First<BowlStep>()!.ChoosePot(pot_index);
}
