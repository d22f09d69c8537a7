namespace Velundra.Games.Cooking.Salad;

/// <summary>One of the bowls to choose from: a tap takes it.</summary>
public sealed class ServingBowl : SaladGame_Drag
{
    /// <summary>A finger that is still on it means it, however it has slid.</summary>
    private const float Rim = 1;

    private float slid;

    /// <summary>Which of them it is.</summary>
    public int pot_index;

    protected override void HandlePickUp(Vector2 finger)
    {
        slid = 0;
        Bounce();
    }

    protected override void HandleDrag(Vector2 place) => slid = Vector2.Distance(place, Position);

    protected override void HandleDrop(bool isTap)
    {
        if (isTap || slid < Rim)
        {
            Find.First<BowlStep>()!.ChoosePot(pot_index);
        }
    }
}
