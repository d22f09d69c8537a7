namespace Velundra.Games.Cooking.Salad;

/// <summary>The child makes a salad.</summary>
public sealed class SaladGame_GameManager : StepHost
{
    /// <summary>The recipe.</summary>
    protected override IReadOnlyList<Type> Steps =>
    [
        typeof(CutStep),
        typeof(ToppingStep),
        typeof(BowlStep),
        typeof(FillStep),
        typeof(SauceStep),
        typeof(DecorateStep),
        typeof(FinaleStep),
    ];
}
