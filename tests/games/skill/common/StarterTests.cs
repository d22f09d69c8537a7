using Velundra.Games.Skill.Common;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Common;

public class StarterTests
{
    /// <summary>The party comes when the finale is over, whether the child begins that or waits.</summary>
    [Theory]
    [InlineData("KeysGame", true)]
    [InlineData("FreezerGame", true)]
    [InlineData("ballsGame", true)]
    [InlineData("KeysGame", false)]
    public void ATouchBeginsTheFinaleAndWithoutOneItBeginsByItself(string game, bool touches)
    {
        using var play = new Play(game, number: 5);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.RunUntil(() => HandTutorial.Here?.NextMove?.Thing.Get<Starter>() is not null, "the invitation", 14);
        play.Run(1.5f);
        Assert.Null(Find.First<WinStage>());
        if (touches)
        {
            play.Tap(Find.All<Starter>().Single(one => one.IsExpected).Object);
        }
        play.RunUntil(() => Find.First<WinStage>() is not null, "the party", touches ? 7 : 12);
    }
}
