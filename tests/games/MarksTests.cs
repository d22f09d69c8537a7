namespace Velundra.Tests.Games;

public sealed class MarksTests
{
    /// <summary>Each game that there is, and what lies behind one: whoever goes away finds no star and no score.</summary>
    public static TheoryData<string> All => [.. Catalogue.Games.Select(game => game.nameScene).Append("CarPlatformer")];

    [Theory]
    [MemberData(nameof(All))]
    public void Who_touches_nothing_earns_nothing(string game)
    {
        Assert.Equal("", Children.Absent(game, number: 5));
    }
}
