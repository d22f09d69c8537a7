using Velundra.Games.Skill.Vases;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Vases;

public class VaseGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("VaseGame");
        Children.OnlyTaps("VaseGame");
        Children.NeverStops("VaseGame");
        Children.Guesses("VaseGame");
        Children.Listens("VaseGame", number: 3);
        Children.OnlyTaps("VaseGame", number: 5);
    }

    /// <summary>Touched too often, a can holds too much for its vase and perhaps enough for another one: it stays until it is right.</summary>
    [Fact]
    public void ACanUnderTheTapIsTakenWhenItHoldsEnough()
    {
        using var play = new Play("VaseGame", number: 3);
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Thing.Get<Faucet>() is not null);
        var faucet = Find.First<Faucet>()!;
        var can = Find.All<SprinklerDragger>().Single(can => can.Under == faucet);
        var least = Find.All<VaseChecker>().Min(vase => vase.Count);
        var other = Find.All<VaseChecker>().First(vase => vase.Count != least);
        for (var drop = 0; drop < other.Count; drop++)
        {
            play.Tap(faucet.Object);
        }
        play.Drag(can.Position, other.Position);
        play.Run(2);
        Assert.False(can.IsAtHome);

        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    /// <summary>The finger comes down on a can's edge, beside its sparrow.</summary>
    [Fact]
    public void ASweepOverTheCansShoosTheirSparrows()
    {
        using var play = new Play("VaseGame");
        Children.FollowHints(play, () => HandTutorial.Here?.NextMove?.Thing.Name == "Sparrow");
        play.Run(1);
        var cans = Find.All<SprinklerDragger>().OrderBy(can => can.Position.X).ToArray();
        play.Drag(cans[0].Position - new Vector2(1.5f, 0), cans[^1].Position + new Vector2(1.5f, 0), 1);
        Assert.All(cans, can => Assert.False(can.sparrow!.ActiveSelf));
    }

    [Fact]
    public void OneCanPoursAtATimeAndIsEmptyUntilTheNextRound()
    {
        using var play = new Play("VaseGame");
        play.Run(2);
        var vases = Find.All<VaseChecker>();
        var cans = Find.All<SprinklerDragger>();
        Assert.Equal(3, vases.Select(vase => vase.Count).Distinct().Count());
        var pairs = vases.Select(vase => (Vase: vase, Can: cans.Single(can => can.Object.Tag == VaseChecker.TagFor(vase.Count)))).ToList();
        var (first, second) = (pairs[0], pairs[1]);
        var (home, otherHome) = (first.Can.Position, second.Can.Position);

        play.Drag(home, first.Vase.Position);
        play.Run(0.3f);
        play.Drag(otherHome, second.Vase.Position);
        play.Run(2.5f);

        Assert.True(first.Can.IsAtHome);
        Assert.Equal(0, Vector2.Distance(home, first.Can.Position), 3);
        Assert.False(second.Can.IsAtHome);
        Assert.Equal(otherHome, second.Can.Position);
        Assert.DoesNotContain("Wrong", GameSounds.Narrator?.Clip?.Name ?? "", StringComparison.Ordinal);
    }
}
