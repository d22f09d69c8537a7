using Velundra.Games.Skill.Candy;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.Candy;

public class CandyGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("CandyGame");
        Children.OnlyTaps("CandyGame");
        Children.NeverStops("CandyGame");
        Children.Listens("CandyGame");
        Children.Listens("CandyGame", number: 5);
        Children.Guesses("CandyGame");
    }

    [Fact]
    public void OnlyOnePieceCompletesTheSweetAndAnotherCostsThreeSeconds()
    {
        using var play = new Play("CandyGame");
        play.Run(2);
        var manager = Find.Named<CandyGM>("GameManager")!;
        var sweet = Find.First<UnfinishedCandy>()!;
        var place = sweet.candyPiecePos;
        var pieces = Find.All<CandyID>();
        Assert.Equal(4, pieces.Count);
        Assert.Single(pieces, piece => place.Takes(piece.Object));
        var wrong = pieces.First(piece => !place.Takes(piece.Object));
        var (home, played, at) = (wrong.Position, manager.time1, Clock.Now);

        play.Drag(home, sweet.Position);
        play.Run(1);

        Assert.Equal(home, wrong.Position);
        Assert.Equal(3, manager.time1 - played - (Clock.Now - at), 1);
        Assert.False(sweet.whole.Object.ActiveSelf);
    }

    /// <summary>However quick it is: parents see that the child only tried.</summary>
    [Fact]
    public void WhoTriesAWrongPieceFirstEarnsClearlyLess()
    {
        using var play = new Play("CandyGame");
        var (game, sweets) = (Find.First<CandyGM>()!, new HashSet<UnfinishedCandy>());
        Children.FollowHints(play, () =>
        {
            // In the last round they are wrapped, and have to be looked at first.
            if (Find.First<UnfinishedCandy>() is { } sweet && sweets.Count < 2 && sweets.Add(sweet))
            {
                play.Run(1);
                play.Drag(Find.All<CandyID>().First(piece => !sweet.candyPiecePos.Takes(piece.Object)).Position, sweet.Position);
                play.Run(1);
            }
            return game.Final;
        });
        Assert.Equal(2, game.WrongMoves);
        Assert.InRange(game.result, 20, 80);
    }

    [Fact]
    public void ASweetLiesInTheJarWithTheSugarAndTheFaceThatTheChildGaveIt()
    {
        using var play = new Play("CandyGame", number: 2);
        Children.FollowHints(play, () => Find.First<LastTouches>()!.Ask is not null);
        play.Run(0.5f);
        var (wheel, red, face) = (Find.Named("Wheel2")!, Find.Named<SugarLamp>("LampRed")!, Find.Named<CandyFace>("FaceSleepy")!);
        var heap = Find.First<Heap>()!.Object;

        play.Tap(wheel);
        play.Run(2);
        Assert.Empty(heap.Children);

        play.Tap(Find.Named("LampGreen")!);
        play.Tap(red.Object);
        play.Run(1);
        play.Drag(face.Position, Find.First<UnfinishedCandy>()!.Position);
        play.Tap(wheel);
        play.Run(2.5f);

        var sweet = Assert.Single(heap.Children);
        Assert.Equal(red.color, sweet.Child("Sugar")!.Need<SpriteRenderer>().Tint);
        Assert.Same(sweet, face.Object.Parent!.Parent);
    }

    /// <summary>It is the jar's own balloon that the machine blows, and it carries the jar off.</summary>
    [Fact]
    public void TheJarFliesOffOnABalloon()
    {
        using var play = new Play("CandyGame");
        var manager = Find.Named<CandyGM>("GameManager")!;
        var ground = manager.jar.Position;
        Children.FollowHints(play, () => manager.hasWon);
        play.Run(4);
        Assert.Equal((manager.jar, Vector2.One), (manager.balloon.Parent, manager.balloon.LocalScale));
        Assert.True(manager.jar.Position.Y > ground.Y + 0.5f);
    }
}
