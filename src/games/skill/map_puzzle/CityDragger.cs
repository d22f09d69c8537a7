namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>A piece of the map. If it came upside down, it turns round in the hand.</summary>
public sealed class CityDragger : ReturningItem
{
    /// <summary>The province on the map to which it belongs.</summary>
    public string CityName = "";

    protected override void PickUp()
    {
        base.PickUp();
        Object.TurnShortTo(0, 0.3f).Ease(Ease.OutBack);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.Destroy();
    }
}
