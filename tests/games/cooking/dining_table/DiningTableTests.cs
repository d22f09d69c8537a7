using Velundra.Games.Cooking.DiningTable;

namespace Velundra.Tests.Games.Cooking.DiningTable;

public sealed class DiningTableTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AChildWithMistakesReachesTheStar(int seed) => Children.WithMistakes("DiningTable", seed);

    [Fact]
    public void AChildWhoOnlyTapsReachesTheStar() => Children.OnlyTaps("DiningTable");

    [Fact]
    public void AChildWhoNeverStopsReachesTheStar() => Children.NeverStops("DiningTable");
}
