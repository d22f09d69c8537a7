/*
 * Plays each scene whose name ends in "Film" until the game is over, within 200 seconds, and fails
 * if any spoken line was cut short.
 */
namespace Velundra.Tests.Cinema;

/// <summary>The scenes of which films are made.</summary>
public sealed class FilmScenesTests
{
    public static TheoryData<string> Films => [.. Workbench.SceneNames().Where(name => name.EndsWith("Film", StringComparison.Ordinal))];

    [Theory]
    [MemberData(nameof(Films))]
    public void Everybody_in_a_film_speaks_to_the_end(string film)
    {
        using var play = new Play(film);
        play.RunUntil(() => Game.IsOver, "the end", 200);
        Assert.Empty(play.CutLines);
    }
}
