/*
 * Builds the picture paths for a tab, numbered from 0: tab 0 gives 24 straws, tab 1 gives 12
 * umbrellas, any other number the 6 slices.
 */
using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Juice;

/// <summary>Straws, umbrellas and slices of fruit.</summary>
public sealed class JuiceGenerator : DecorationBoard
{
    public override IReadOnlyList<string> Pictures(int tab) => tab switch
    {
        0 => [.. Enumerable.Range(0, 24).Select(number => $"products/pick-straw-{number}")],
        1 => [.. Enumerable.Range(0, 12).Select(number => $"products/umbrella-{number}")],
        _ => [.. Enumerable.Range(0, 6).Select(number => $"products/slice-{number}")],
    };
}
