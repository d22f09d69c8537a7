namespace Velundra.Games.Skill.MapPuzzle;

/// <summary>
/// A piece of the map. If it came upside down, it turns round in the hand. After many vain tries it finds its way by itself.
/// </summary>
public sealed class CityDragger : ReturningItem
{
    private const int Patience = 8;

    /// <summary>The province on the map to which it belongs.</summary>
    public string CityName = "";

    private int vain;

    protected override void CheckForCollisions()
    {
        base.CheckForCollisions();
        if (!IsAtHome && ++vain >= Patience)
        {
            CallLater(FlyHome, 0.3f);
        }
    }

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

    private void FlyHome()
    {
        if (!IsHeld && Find.Named<DropPlace>(CityName) is { } place)
        {
            GoTo(place);
        }
    }
}
