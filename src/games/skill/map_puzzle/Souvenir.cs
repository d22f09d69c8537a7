namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>What one brings home from a province: it goes into the balloon's basket and travels along.</summary>
public sealed class Souvenir : ReturningItem
{
    public Heap basket = null!;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        basket.Take(Need<SpriteRenderer>());
        Object.Destroy();
    }
}
