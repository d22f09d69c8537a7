using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>Creams as the cake's shape wants them, what is strewn on them, and what stands on top.</summary>
public sealed class CakeGenerator : DecorationBoard
{
    public override IReadOnlyList<string> Pictures(int tab) => tab switch
    {
        0 => [.. Enumerable.Range(0, 6).Select(number => $"products/pick-cream-{Product.Shape(Find.Named<CakeGameManager>("GameManager")!._cakeIndex)}-{number}")],
        1 => [.. Enumerable.Range(0, 8).Select(number => $"products/pick-topping-{number}")],
        _ => [.. Enumerable.Range(0, 8).Select(number => $"products/pick-topper-{number}")],
    };

    protected override float SpeedOf(int tab) => tab switch { 0 => 0.5f, 1 => 1, _ => 0.6f };
}
