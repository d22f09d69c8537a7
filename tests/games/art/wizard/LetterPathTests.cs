/*
 * Checks the points that LetterPath lays along straight and bent strokes.
 */
using Velundra.Games.Art.Wizard;

namespace Velundra.Tests.Games.Art.Wizard;

public sealed class LetterPathTests
{
    /// <summary>
    /// The spacing is a wish, the steps are equal: 1 / 0.3 = 3.33 gives three steps and four
    /// points, 2.5 gives two steps, and a mere dot keeps one point.
    /// </summary>
    [Theory]
    [InlineData(1, 0.3f, 4)]
    [InlineData(0.75f, 0.3f, 3)]
    [InlineData(0.1f, 0.3f, 2)]
    [InlineData(0.004f, 0.3f, 1)]
    public void AStraightStrokeIsCutIntoEqualSteps(float length, float spacing, int points)
    {
        var way = new List<Vector2>();
        LetterPath.GenerateStraightLine(way, Vector2.Zero, new Vector2(length, 0), spacing);
        Assert.Equal(points, way.Count);
        Assert.All(way, point => Assert.Equal(0, point.X * (points - 1) / length % 1, 0.001f));
    }

    [Fact]
    public void ABentStrokeGoesThroughAllItsPlacesAndStandsStillNowhere()
    {
        // The doubled (1, 1) would yield a step of no length if repeats weren't skipped.
        var keys = new List<Vector2> { new(0, 0), new(1, 1), new(1, 1), new(2, 0) };
        var way = new List<Vector2>();
        LetterPath.GenerateSmoothPath(way, keys, 0.1f);
        Assert.All(keys, key => Assert.Contains(way, point => Vector2.Distance(point, key) < 0.001f));
        Assert.All(way.Zip(way.Skip(1)), step => Assert.True(Vector2.Distance(step.First, step.Second) > 0.005f));
    }
}
