namespace Velundra.Tests.Games.Cooking;

/// <summary>What was recorded for a moment is heard by a child who lets everybody finish.</summary>
public sealed class HeardTests
{
    /// <param name="game">Its scene.</param>
    /// <param name="lines">How the names of the lines begin.</param>
    [Theory]
    [InlineData("PizzaGame", "pizza/joy pizza/half pizza/quarters Audio/Numbers/1 Audio/Numbers/2 Audio/Numbers/3 Audio/Numbers/4 pizza/photo")]
    [InlineData("SaladGame", "salad/joy1 salad/joy2 salad/joy3 salad/photo")]
    [InlineData("JellyGame", "jelly/poke jelly/photo")]
    [InlineData("CakeGame", "products/photo products/ring")]
    [InlineData("IcecreamGame", "products/photo products/ring")]
    public void WhoListensHears(string game, string lines)
    {
        using var play = new Play(game);
        var heard = new HashSet<string>();
        play.Seen += () => heard.Add(Sounds.Said?.Name ?? "");
        Children.FollowHints(play, () =>
        {
            play.Run(0.5f);
            play.RunUntil(() => Sounds.Said is null, "silence");
            return Store.Int("Coins") == 1;
        });
        Assert.All(lines.Split(' '), line => Assert.Contains(heard, said => said.StartsWith(line, StringComparison.Ordinal)));
        Assert.Empty(play.CutLines);
    }
}
