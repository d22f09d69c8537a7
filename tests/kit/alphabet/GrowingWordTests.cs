using Velundra.Kit;

namespace Velundra.Tests.Kit.Alphabets;

public sealed class GrowingWordTests
{
    private const string Scene = """
        Growing=<Object name="Main Camera"><Camera background="#000000" /></Object>
        <Object name="Word"><Label fontSize="260" weight="800" color="#0000FF" /><GrowingWord word="گیلاس" found="#FF0000" arrival="Arrival" /></Object>
        <Object name="Swelling"><Object name="Arrival"><Label fontSize="260" weight="800" /></Object></Object>
        """;

    [Fact]
    public void LettersAreFoundInAnyOrderAndGoToTheirPlacesFromTheRight()
    {
        using var scenes = new TestScenes(Scene);
        using var play = new Play("Growing");
        var word = Find.First<GrowingWord>()!;
        var places = Enumerable.Range(0, 5).Select(word.PlaceOf).ToArray();
        Assert.Equal(places.OrderByDescending(place => place.X), places);

        word.Add(3);
        Assert.Equal((1, 0, false), (word.Count, word.Next, word.IsWhole));
        Assert.Equal(places[3], Find.Named("Swelling")!.Position);
        for (var i = 0; i < 9; i++)
        {
            word.Add();
        }
        Assert.True(word.IsWhole);
        Assert.Equal(places, Enumerable.Range(0, 5).Select(word.PlaceOf));
    }
}
