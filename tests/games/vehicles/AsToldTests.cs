using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles;

/// <summary>A child who can't read has only the words: who does what they say, with the thing that they name, gets on.</summary>
public sealed class AsToldTests
{
    [Theory]
    [InlineData("RoadQuiz", 3, "road_quiz/goat", "Needed", "Guest")]
    [InlineData("RoadQuiz", 3, "road_quiz/monkey", "Needed", "Guest")]
    [InlineData("SwimRace", 1, "swim_race/choose-again", "Lane2", "Lane2")]
    [InlineData("OilChange", 1, "oil/bonnet", "Lid", "LidUp")]
    [InlineData("OilChange", 1, "oil/jug-again", "Jug", "Can")]
    public void WhatIsAskedForIsDoneWithTheThingThatIsNamed(string game, int number, string line, string thing, string place)
    {
        using var play = Until(game, number, line);
        var (from, to) = (Find.Named(thing)?.Position, Find.Named(place)!.Position);
        Assert.True(from is not null, $"There is no {thing}");
        // What goes under something stays at its own height.
        play.Drag(from.Value, to with { Y = thing == "Jug" ? from.Value.Y : to.Y }, 0.8f);
        play.RunUntil(() => Asked != line, line, 3);
    }

    private static string? Asked => Find.First<Reminder>()?.Line()?.Name;

    /// <summary>Plays until that is asked for; chance may ask for something else in its place.</summary>
    private static Play Until(string game, int number, string line)
    {
        for (var luck = 1; luck < 20; luck++)
        {
            var play = new Play(game, luck, number);
            var end = Clock.Now + 40;
            Children.FollowHints(play, () => Asked == line || Clock.Now > end || Store.Int("Coins") > 0);
            if (Asked == line)
            {
                return play;
            }
            play.Dispose();
        }
        throw new InvalidOperationException($"Nobody says {line}");
    }
}
