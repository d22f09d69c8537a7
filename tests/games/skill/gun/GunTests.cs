using Velundra.Games.Skill.Gun;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Gun;

public class GunTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("Gun");
        Children.OnlyTaps("Gun");
        Children.NeverStops("Gun");
        Children.Listens("Gun", number: 5);
        Children.Guesses("Gun");
        Children.Guesses("Gun", number: 5);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AChildPlaysToTheStarWithMistakesOnTheWay(int seed)
    {
        using var play = new Play("Gun", seed);
        var manager = Manager;
        for (var step = 0; step < 3; step++)
        {
            var star = manager.loadMain[step];
            play.RunUntil(() => InView().Any(), "the first bubble", 15);
            if (step == 1)
            {
                TapAWrongOneTwice(play);
            }
            play.RunUntil(() => TapWhatIsWanted(play) && star.Alpha >= 1, $"star {step + 1}", 90);
        }

        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 5);
        play.Run(0.1f);
        Assert.Equal("100|", Store.Text("Intelligence"));
        Assert.Equal("100|", Store.Text("Promptitude"));
        Assert.Equal(1, Store.Int("ActivityPlayed"));
        play.Run(11);
        Assert.Equal(1, Store.Int("Coins"));
        Assert.Equal(1, Store.Int("LastPlayedResult"));
    }

    [Fact]
    public void ThereIsSomethingToPopAtOnceAndItCostsNothing()
    {
        using var play = new Play("Gun");
        Balloon? Bubble() => Find.All<Balloon>().FirstOrDefault(bubble => bubble.Position.Y > -2);
        play.RunUntil(() => Bubble() is not null, "the first soap bubble", 2);
        var (bubble, before) = (Bubble()!, Manager.time1);

        play.Tap(bubble.Position);

        Assert.False(bubble.Exists());
        Assert.True(Manager.time1 - before < 1);
    }

    [Fact]
    public void WhatFliesAwayComesAgainAndTheHandShowsWhatToDo()
    {
        using var play = new Play("Gun");
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        play.RunUntil(() => hand.IsShowing, "the helping hand", 15);
        play.Run(1.5f);
        Assert.Contains(Wanted(), thing => Vector2.Distance(thing.Position, hand.Position) < 0.1f);

        // Nobody touches anything for a whole minute.
        var first = Manager.Flying[0];
        play.RunUntil(() => first.Position.Y > 5.5f, "it leaves");
        play.RunUntil(() => first.Position.Y is > -3 and < 0, "it comes again");
        play.Run(60);
        Assert.Equal(9, Manager.Flying.Count);
        Assert.True(Wanted().Count() >= 2);
    }

    [Fact]
    public void ADoubleTapDoesNotHitWhatFliesBehindAndTheWallHidesBubbles()
    {
        using var play = new Play("Gun");
        play.RunUntil(() => Manager.Flying.Count == 9, "all bubbles", 30);
        var (right, wrong) = (Wanted().First(), Manager.Flying.First(thing => thing.Tag != GunManager.Wanted));
        right.Position = new Vector2(-2, 1);
        wrong.Position = new Vector2(-1.5f, 1);
        play.Run(0.02f);
        var before = Manager.time1;

        play.Tap(right.Position);
        play.Tap(wrong.Position - new Vector2(0.4f, 0));

        Assert.True(Manager.time1 - before < 1);
        Assert.True(right.Need<ClickableObject>().IsFound);

        var hidden = Wanted().First(thing => thing != right);
        hidden.Position = new Vector2(-5, -4.6f);
        play.Run(0.02f);
        play.Tap(hidden.Position);
        Assert.False(hidden.Need<ClickableObject>().IsFound);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(6, false)]
    public void BubblesRiseFasterForTheSureAndSlowerForTheUnsure(int wrongTaps, bool faster)
    {
        using var play = new Play("Gun", 2);
        play.RunUntil(() => Manager.Flying.Count > 0, "the first bubble");
        var before = Manager.Flying[0].Need<MoveShape>().dirX;
        if (wrongTaps > 0)
        {
            // Who is sure doesn't wait for it: meanwhile, what is looked for would fly away.
            play.RunUntil(() => InView().Any(thing => thing.Tag != GunManager.Wanted), "a bubble that nobody looks for", 60);
        }
        for (var i = 0; i < wrongTaps; i++)
        {
            play.Tap(InView().First(thing => thing.Tag != GunManager.Wanted));
        }
        play.RunUntil(() => TapWhatIsWanted(play) && Manager.loadMain[0].Alpha >= 1, "the first star", 90);
        play.RunUntil(() => Manager.Flying.Count > 0, "the next bubble");

        Assert.Equal(faster, Manager.Flying[0].Need<MoveShape>().dirX > before);
    }

    private static GunManager Manager => Find.Named<GunManager>("PolicCar")!;

    private static IEnumerable<SceneObject> InView() =>
        Manager.Flying.Where(thing => thing.Exists() && thing.Position.Y is > -2.6f and < 4.5f && thing.Get<ClickableObject>() is { IsFound: false });

    private static IEnumerable<SceneObject> Wanted() => Manager.Flying.Where(thing => thing.Tag == GunManager.Wanted);

    private static void TapAWrongOneTwice(Play play)
    {
        SceneObject? Wrong() => InView().FirstOrDefault(thing => thing.Tag != GunManager.Wanted);
        play.RunUntil(() => Wrong() is not null, "a bubble that nobody looks for", 60);
        var (thing, before) = (Wrong()!, Manager.time1);
        play.Tap(thing);
        play.Tap(thing);
        Assert.InRange(Manager.time1 - before, 6, 7);
        play.Run(0.3f);
        Assert.Equal(new Color(1, 1, 1), thing.Need<SpriteRenderer>().Tint);
    }

    /// <summary>As small fingers do: a little late and beside the middle.</summary>
    private static bool TapWhatIsWanted(Play play)
    {
        if (InView().FirstOrDefault(thing => thing.Tag == GunManager.Wanted) is { } thing)
        {
            play.Tap(thing.Position - new Vector2(0.5f, 0.6f));
        }
        return true;
    }
}
