using Velundra.Kit;

namespace Velundra.Tests.Games;

public class WaitingTests
{
    /// <summary>Also while something is to be looked at, the hand knows what a touch can do there: small children leave sooner than a ride ends.</summary>
    [Theory]
    [InlineData("RollerCoaster")]
    [InlineData("CarCrossing")]
    [InlineData("CraneWorkshop")]
    [InlineData("BikeRace")]
    [InlineData("SwimRace")]
    [InlineData("TyreChange")]
    [InlineData("WagonGame")]
    [InlineData("MatchingCards")]
    [InlineData("Healthcare")]
    [InlineData("DentistGame")]
    [InlineData("PipeGame")]
    [InlineData("BoxSound")]
    [InlineData("BoxSoundHands")]
    [InlineData("BoxSoundClaw")]
    [InlineData("MazeGame1")]
    [InlineData("MazeGame2")]
    [InlineData("MazeGame3")]
    public void NobodyIsLeftWithoutSomethingToDo(string game)
    {
        using var play = new Play(game);
        var busy = Clock.Now;
        Children.FollowHints(play, () =>
        {
            busy = HandTutorial.Here?.NextMove is null ? busy : Clock.Now;
            Assert.True(Clock.Now < busy + 5, $"Nothing to do for five seconds, {Clock.Now:0} s after the start");
            return Store.Int("Coins") == 1;
        });
    }
}
