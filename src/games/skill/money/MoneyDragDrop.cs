namespace Velundra.Games.Skill.Money;

/// <summary>A banknote, for the compartment of its colour.</summary>
public sealed class MoneyDragDrop : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Object.GetBelow<Heap>().First().Take(Need<SpriteRenderer>());
        Object.Destroy();
    }
}
