using Velundra.Games.Skill.Trash;

namespace Velundra.Tests.Games.Skill.Trash;

public class TrashGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("TrashGame");
        Children.OnlyTaps("TrashGame");
        Children.NeverStops("TrashGame");
        Children.Listens("TrashGame", number: 5);
        Children.Guesses("TrashGame");
    }

    [Fact]
    public void AQuickHandCatchesWhatTheWaveBrings()
    {
        using var play = new Play("TrashGame");
        play.RunUntil(() => Find.First<TrashItem>() is not null, "the first wave");
        play.Run(0.1f);
        var thing = Find.First<TrashItem>()!;
        var bin = Find.All<TrashBin>().First(bin => bin.Object.Tag == thing.Object.Tag);

        play.Drag(thing.Position, bin.Position);

        Assert.True(thing.IsAtHome);
    }

    [Fact]
    public void TheSealPlaysWithWhatCameIntoTheWrongBinAndGivesItBack()
    {
        using var play = new Play("TrashGame");
        play.RunUntil(() => Find.First<TrashItem>() is not null, "the first wave");
        play.Run(1);
        var thing = Find.First<TrashItem>()!;
        var home = thing.Position;
        var seal = Find.First<PlayfulSeal>()!;

        play.Drag(home, Find.All<TrashBin>().First(bin => bin.Object.Tag != thing.Object.Tag).Position);
        play.RunUntil(() => seal.IsAwaited, "the seal", 2);
        Children.FollowHints(play, () => !seal.IsAwaited);
        play.Run(0.8f);

        Assert.Equal(home, thing.Position);
        Children.FollowHints(play, () => thing.IsAtHome);
    }

    [Fact]
    public void TapsOnTheBinsAreEnough()
    {
        using var play = new Play("TrashGame");
        for (var tap = 0; tap < 60 && Store.Int("Coins") == 0; tap++)
        {
            play.Run(1.4f);
            // Full ones want their lids shut.
            var tag = Find.First<TrashItem>()?.Object.Tag;
            if (Find.All<TrashBin>().FirstOrDefault(bin => bin.IsFull || bin.Object.Tag == tag) is { } bin)
            {
                play.Tap(bin.Object);
            }
        }
        Assert.Equal(1, Store.Int("Coins"));
    }
}
