using Velundra.Kit;

namespace Velundra.Tests.Games;

/// <summary>What was recorded for a moment is heard by a child who lets everybody finish; so easily it drowns in what is said before it.</summary>
public sealed class HeardTests
{
    /// <summary>Seconds for the finale.</summary>
    private const float Finale = 16;

    /// <param name="game">Its scene.</param>
    /// <param name="number">Which time the child plays.</param>
    /// <param name="lines">How the names of the lines begin.</param>
    [Theory]
    [InlineData("PizzaGame", 1, "pizza/joy", "pizza/half", "pizza/quarters", "Audio/Numbers/1", "Audio/Numbers/2", "Audio/Numbers/3", "Audio/Numbers/4", "pizza/photo")]
    [InlineData("SaladGame", 1, "salad/joy1", "salad/joy2", "salad/joy3", "salad/photo")]
    [InlineData("JellyGame", 1, "jelly/poke", "jelly/photo")]
    [InlineData("CakeGame", 1, "products/photo", "products/ring")]
    [InlineData("IcecreamGame", 1, "products/photo", "products/ring")]
    [InlineData("BikeRace", 1, "bike_race/counted1", "bike_race/counted2", "bike_race/coloured1", "bike_race/coloured2")]
    [InlineData("CarCrossing", 1, "cars/fandogh", "car_crossing/drive", "car_crossing/win")]
    [InlineData("CarPlatformer", 2, "car_platformer/drive-", "car_platformer/letter", "car_platformer/mud")]
    [InlineData("TyreChange", 1, "tyres/stroke", "tyres/print")]
    [InlineData("WagonGame", 1, "wagon/full")]
    public void WhoListensHears(string game, int number, params string[] lines)
    {
        using var play = new Play(game, number: number);
        var heard = new HashSet<string>();
        play.Seen += () => heard.Add(Sounds.Said?.Name ?? "");
        while (Store.Int("Coins") == 0)
        {
            if (Sounds.Said is not null || HandTutorial.Here?.NextMove is not { } move)
            {
                play.Run(0.1f);
            }
            else if (move.Place is null)
            {
                play.Tap(move.Thing);
                play.Run(0.5f);
            }
            else
            {
                play.Drag(move.Thing.Position, move.Place.Position, 0.8f);
                play.Run(0.5f);
            }
            Assert.True(Clock.Now < 400, $"{game} has no end");
        }
        var cut = play.CutLines.ToArray();
        play.Run(Finale);
        Assert.All(lines, line => Assert.Contains(heard, one => one.StartsWith(line, StringComparison.Ordinal)));
        Assert.Empty(cut);
    }
}
