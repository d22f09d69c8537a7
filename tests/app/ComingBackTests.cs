namespace Velundra.Tests.App;

/// <summary>A child comes back day after day. What it has heard yesterday isn't said again today.</summary>
public sealed class ComingBackTests : IDisposable
{
    private const int Days = 6;

    private readonly Play play = new();
    private DateTime now = new(2026, 3, 7, 9, 30, 0);

    public ComingBackTests() => Clock.WallClock = () => now;

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData("Category")]
    [InlineData("Home")]
    [InlineData("Map")]
    [InlineData("Prow")]
    [InlineData("ShirtShop")]
    [InlineData("Gym")]
    [InlineData("HomeLibrery 1")]
    public void No_place_greets_twice_in_a_row_with_the_same_words(string place)
    {
        // The first visits have an order of their own; the town's tour is over.
        FirstWords(place);
        Store.Set("Onesetactive", "1");
        var heard = Enumerable.Range(0, Days).Select(_ => FirstWords(place)).ToArray();
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void Nobody_is_praised_twice_in_a_row_with_the_same_words()
    {
        var heard = Enumerable.Range(0, Days).Select(_ =>
        {
            play.Open("KeysGame");
            play.Run(5);
            play.Win();
            var praise = new List<string>();
            play.RunUntil(() =>
            {
                if (Sounds.Said?.Name is { } line && !praise.Contains(line) && (line.StartsWith("Audio/win", StringComparison.Ordinal) || line.StartsWith("win/", StringComparison.Ordinal)))
                {
                    praise.Add(line);
                }
                return praise.Count == 2;
            }, "the praise", 12);
            return praise;
        }).ToArray();
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.Empty(pair.First.Intersect(pair.Second)));
    }

    private string FirstWords(string place)
    {
        now = now.AddDays(1);
        play.Open(place);
        play.RunUntil(() => Sounds.Said is not null, $"a word in {place}", 20);
        return Sounds.Said!.Name;
    }
}
