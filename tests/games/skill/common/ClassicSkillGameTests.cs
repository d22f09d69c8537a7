using Velundra.Games.Skill.Common;

namespace Velundra.Tests.Games.Skill.Common;

public class ClassicSkillGameTests
{
    [Theory]
    [InlineData(30, 30, 120, 100)]
    [InlineData(75, 30, 120, 50)]
    [InlineData(120, 30, 120, 0)]
    [InlineData(31, 30, 30, 0)]
    public void TheQuickerTheHigherIsTheScore(float time, float minTime, float maxTime, float score) =>
        Assert.Equal(score, SkillRecords.TimingScore(time, minTime, maxTime));

    [Fact]
    public void APlayCountsOnceAndIsAddedToEarlierOnes()
    {
        using var play = new Play("KeysGame");
        play.Touch();
        Store.Set("Memory", "66.66666|");
        Store.Set("PuzzleExpert", "OldKeysGame|");
        var game = new SceneObject("Game").Add<MemoryGame>();
        game.time1 = 40;

        for (var i = 0; i < 2; i++)
        {
            game.finish = true;
            game.Win();
            play.Run(0.1f);
        }

        Assert.Equal("66.66666|80|", Store.Text("Memory"));
        Assert.Equal("OldKeysGame|KeysGame|", Store.Text("PuzzleExpert"));
        Assert.Equal((1, 1, 1), (Store.Int("ActivityPlayed"), Store.Int("KeysGame"), Store.Int("Coins")));
    }

    private sealed class MemoryGame : ClassicSkillGame
    {
        public MemoryGame() => (minTime, maxTime) = (30, 80);

        protected override IReadOnlyList<string> Skills => ["Memory"];

        protected override IReadOnlyList<string> Badges => ["PuzzleExpert"];

        protected override bool MarksScenePlayed => true;
    }
}
