namespace Velundra.Tests.Games.Science.Feast;

/// <summary>The kit suffices: a whole game in a section of its own, with one class, two scene files and no picture or voice of its own.</summary>
public sealed class FeastTests : IDisposable
{
    private const string Game = "Feast";

    private readonly TestContent content = new(
        ["kit", "ui", "hub"],
        [.. new[] { "Feast.xml", "Guest.xml" }.Select(file => ($"games/science/feast/{file}", File.ReadAllText(Path.Combine(Content.Root, "../tests/games/feast", file)))),
            ("games/science/feast/catalogue.tsv", $"{Game}\tscience\tمهمانی\t1")]);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Every_child_gets_to_the_star(int number)
    {
        Children.WithMistakes(Game, number: number);
        Children.OnlyTaps(Game, number: number);
        Children.NeverStops(Game, number: number);
        Children.Listens(Game, number: number);
        Children.Guesses(Game, number: number);
    }

    public void Dispose() => content.Dispose();
}
