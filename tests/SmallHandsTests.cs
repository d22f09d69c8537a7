using Velundra.Tests.Games.Art.PhotoBooth;

namespace Velundra.Tests;

/// <summary>Every game of the catalogue, and all that its later plays bring, in hands of two and three years.</summary>
public sealed class SmallHandsTests : IDisposable
{
    /// <summary>From the sixth play on, what came in before takes turns.</summary>
    private const int Plays = 7;

    public static TheoryData<string> Games => [.. Catalogue.Games.Select(game => game.nameScene)];

    /// <summary>Somebody stands before the camera.</summary>
    public SmallHandsTests() => LiveCamera.Made = PhotoBoothTests.Somebody;

    public void Dispose() => LiveCamera.Made = null;

    [Theory]
    [MemberData(nameof(Games))]
    public void Who_touches_everything_twice_gets_the_star_in_each_of_seven_plays(string game)
    {
        for (var number = 1; number <= Plays; number++)
        {
            Children.TouchesTwice(game, seed: number, number: number);
        }
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void Who_touches_nothing_sees_the_hand_and_is_never_left_without_a_word(string game)
    {
        for (var number = 1; number <= Plays; number++)
        {
            Children.OnlyWaits(game, number: number);
        }
    }
}
