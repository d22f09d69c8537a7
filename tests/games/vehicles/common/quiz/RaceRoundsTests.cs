using Velundra.Games.Vehicles.Common;

namespace Velundra.Tests.Games.Vehicles.Common;

public class RaceRoundsTests
{
    /// <summary>How many questions a race has, by age and answers; a dot is a right one, and the last ends it.</summary>
    [Theory]
    [InlineData(3, "...")]
    [InlineData(3, "xx")]
    [InlineData(4, "....")]
    [InlineData(5, "xxx")]
    [InlineData(5, ".x...")]
    [InlineData(6, ".xxxxxxx")]
    [InlineData(7, ".....")]
    [InlineData(7, "xxxx")]
    [InlineData(9, "x.xxxxxxx")]
    public void MistakesAddQuestionsUpToALimit(int age, string answers)
    {
        var rounds = new RaceRounds(age, 5, 4, 9);
        for (var i = 0; i < answers.Length; i++)
        {
            Assert.False(rounds.IsOver, $"over after {i}");
            rounds.Answer(answers[i] == '.');
        }
        Assert.True(rounds.IsOver);
    }
}
