using Velundra.Kit;

namespace Velundra.Tests.Games;

public sealed class CountingTests
{
    private const string Numbers = "Audio/Numbers/";

    /// <summary>What a child counts is what the game is about, however soon it begins and however briskly it goes on.</summary>
    /// <param name="game">Its scene.</param>
    /// <param name="number">Which time the child plays.</param>
    /// <param name="counted">A component or the name of what is touched for each number.</param>
    /// <param name="isCarried">And carried somewhere.</param>
    [Theory]
    [InlineData("BasketGame", 1, "AppleDragger", true)]
    [InlineData("gardenGame", 1, "FlowerOnClick")]
    [InlineData("VaseGame", 3, "Faucet")]
    [InlineData("ShapeSumsGame", 1, "ShapesNumDragger")]
    [InlineData("Gun", 1, "CircleCollider")]
    [InlineData("SwimRace", 1, "CountedStar")]
    [InlineData("BikeRace", 1, "CountedStar")]
    [InlineData("WagonGame", 1, "ImageView")]
    [InlineData("TyreChange", 1, "Handle", true)]
    [InlineData("PizzaGame", 1, "PizzaPortion", true)]
    [InlineData("CakeGame", 2, "BirthdayCandle")]
    public void WhoCountsHearsEachNumberOnce(string game, int number, string counted, bool isCarried = false)
    {
        foreach (var pace in new[] { 0.5f, 1, 2, 3 })
        {
            using var play = new Play(game, number: number);
            Children.FollowHints(play, () => Next() is not null);
            var (heard, said) = (new List<int>(), Sounds.Said);
            play.Seen += () =>
            {
                if (Sounds.Said != said && (said = Sounds.Said)?.Name.StartsWith(Numbers, StringComparison.Ordinal) == true)
                {
                    heard.Add(said.Name[^1] - '0');
                }
            };
            for (var end = Clock.Now + 30; Clock.Now < end && (Next() is not null || heard.Count < 2);)
            {
                var next = Clock.Now + pace;
                if (Next() is { Place: { } place } move)
                {
                    play.Drag(move.Thing.Position, place.Position);
                }
                else if (Next() is { } tapped)
                {
                    play.Tap(tapped.Thing);
                }
                play.Run((float)(next - Clock.Now));
            }
            // The next row begins with one again.
            var row = heard.Select((one, i) => one == 1 || i == 0 ? 1 : heard[i - 1] + 1);
            Assert.Equal($"every {pace} s: {string.Join(" ", row)}", $"every {pace} s: {string.Join(" ", heard)}");
            Assert.True(heard.Count > 1, $"every {pace} s: {heard.Count}");
        }

        (SceneObject Thing, SceneObject? Place)? Next() =>
            HandTutorial.Here?.NextMove is { } move && move.Place is not null == isCarried
            && (move.Thing.Name == counted || move.Thing.Components.Any(part => part.GetType().Name == counted)) ? move : null;
    }
}
