using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles;

/// <summary>Who lets everybody finish speaking hears what belongs to the moment; so easily it drowns in what is said before it.</summary>
public sealed class HeardLinesTests
{
    /// <summary>Seconds for the finale.</summary>
    private const float Finale = 16;

    [Theory]
    [InlineData("BikeRace", 1, "bike_race/counted1", "bike_race/counted2", "bike_race/coloured1", "bike_race/coloured2")]
    [InlineData("CarCrossing", 1, "cars/fandogh", "car_crossing/drive", "car_crossing/win")]
    [InlineData("CarPlatformer", 2, "car_platformer/drive-", "car_platformer/letter", "car_platformer/mud")]
    [InlineData("TyreChange", 1, "tyres/stroke", "tyres/print")]
    [InlineData("WagonGame", 1, "wagon/full")]
    public void WhoListensHearsWhatBelongsToTheMoment(string game, int number, params string[] lines)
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
            Assert.True(Clock.Now < 300, $"{game} has no end");
        }
        play.Run(Finale);
        Assert.All(lines, line => Assert.Contains(heard, one => one.StartsWith(line, StringComparison.Ordinal)));
    }
}
