using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Icecream;

/// <summary>Sauces, umbrellas and papers.</summary>
public sealed class IcecreamGenerator : DecorationBoard
{
    public override IReadOnlyList<string> Pictures(int tab) => tab switch
    {
        0 => [.. Enumerable.Range(0, 8).Select(number => $"products/pick-sauce-{number}")],
        1 => [.. Enumerable.Range(0, 12).Select(number => $"products/umbrella-{number}")],
        _ => [.. Enumerable.Range(0, 8).Select(number => $"products/pick-paper-{number}")],
    };
}
