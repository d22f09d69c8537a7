/*
 * Turns the picture rolls of the slide scene by taps, drags and resting fingers, and checks by how
 * many pieces they move. The tests find the SliceRowControllers, wait until IsLocked is false, and
 * compare CurrentIndex before and after a touch. Time has to run after a touch before the index is
 * read, since a roll needs a moment to come to rest. Whole plays are left to the Children helpers,
 * which follow the hints up to a given condition.
 */
using Velundra.Games.Art.SlideRows;

namespace Velundra.Tests.Games.Art.SlideRows;

public sealed class SlideGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("SlideGame");
        Children.OnlyTaps("SlideGame", number: 3);
        Children.NeverStops("SlideGame");
        Children.Listens("SlideGame");
        Children.Guesses("SlideGame");
        // Parents see who has thought.
        Assert.InRange(Children.Guessing("SlideGame").Score!.Value, 0, 50);
    }

    /// <summary>A touch wakes him, and small fingers touch twice.</summary>
    [Fact]
    public void WhoWakesHimWithTwoTapsSeesWhatHeDreamtOf()
    {
        using var play = new Play("SlideGame");
        var game = Find.First<SlideGameManager>()!;
        // The hints lead up to the moment when the stage appears; the two taps, 0.15 seconds
        // apart, must not make it vanish again.
        Children.FollowHints(play, () => game.stage.ActiveSelf);
        play.Run(0.5f);
        play.Tap(game.heroTouch);
        play.Run(0.15f);
        play.Tap(game.heroTouch);
        play.Run(1.5f);
        Assert.True(game.stage.ActiveSelf);
    }

    /// <summary>Two quick taps turn it by one piece, and so they are one push for the mark, too.</summary>
    [Fact]
    public void ADoubleTapIsOnePush()
    {
        using var play = new Play("SlideGame");
        var row = Find.Named<SliceRowController>("TopRow")!;
        play.RunUntil(() => !row.IsLocked, "free rolls");
        var (pushes, before) = (0, row.CurrentIndex);
        // Counting begins once the roll is free, so turns made before that don't count as pushes.
        row.OnTurned += () => pushes++;
        play.Tap(row.Position + Vector2.UnitX);
        play.Run(0.12f);
        play.Tap(row.Position + Vector2.UnitX);
        play.Run(1);
        Assert.NotEqual(before, row.CurrentIndex);
        Assert.Equal(1, pushes);
    }

    /// <summary>The hand shows a way from the middle to one side: who taps on both ends of it doesn't turn the roll to and fro.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    public void ATapInTheMiddleTurnsItOnAsItTurnedLast(float aside)
    {
        using var play = new Play("SlideGame");
        var row = Find.Named<SliceRowController>("TopRow")!;
        play.RunUntil(() => !row.IsLocked, "free rolls");
        play.Tap(row.Position + new Vector2(aside, 0));
        play.Run(0.6f);
        // The first tap, far out at one side, sets the direction, and the index is read after it.
        // The next two fall on either side of the middle, yet both must go on in that direction.
        var before = row.CurrentIndex;
        play.Tap(row.Position + new Vector2(0.2f, 0));
        play.Run(0.6f);
        play.Tap(row.Position - new Vector2(0.2f, 0));
        play.Run(0.6f);
        // A tap on the right lowers the index, one on the left raises it. With 4 pieces, before =
        // 1 and aside = 3 this gives (1 - 2 + 4) % 4 = 3; adding Count keeps the sum from being
        // negative, as % would keep the minus sign.
        Assert.Equal((before - 2 * Math.Sign(aside) + row.Count) % row.Count, row.CurrentIndex);
    }

    [Fact]
    public void APictureIsDoneAlsoWhileAHandRestsOnARoll()
    {
        using var play = new Play("SlideGame");
        var rows = Find.All<SliceRowController>().ToList();
        play.RunUntil(() => rows.TrueForAll(row => !row.IsLocked), "free rolls");
        Children.FollowHints(play, () => rows.DistinctBy(row => row.CurrentIndex).Count() == 2);
        // The count includes the row itself, so 2 means that exactly one other row shows the same
        // picture.
        var right = rows.First(row => rows.Count(other => other.CurrentIndex == row.CurrentIndex) == 2);
        // This finger is not lifted for the rest of the test, so the last roll has to be turned,
        // and all of them locked, while it is down.
        play.Press(right.Position);
        play.Run(9);
        Children.FollowHints(play, () => rows.TrueForAll(row => row.IsLocked));
    }

    [Fact]
    public void InTheFifthPlayAllPicturesTurnAndAFlySitsOnTheWrongRoll()
    {
        using var play = new Play();
        // Four plays done make the next one the fifth; the number must be stored before the scene
        // opens.
        Store.Set("SlideGame_Plays", 4);
        play.Open("SlideGame");
        Assert.Equal(6, Find.Named<SliceRowController>("TopRow")!.Count);
        var fly = Find.First<RollGuide>()!.fly;

        Children.FollowHints(play, () =>
        {
            // It comes when the rolls have come to rest.
            play.Run(0.6f);
            return fly.ActiveSelf;
        });
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    [Fact]
    public void ARollTurnsByOnePieceAtMostAndOnlyForTheFingerThatTookIt()
    {
        using var play = new Play("SlideGame");
        var row = Find.Named<SliceRowController>("TopRow")!;
        play.RunUntil(() => !row.IsLocked, "free rolls");
        var (at, before) = (row.Position, row.CurrentIndex);

        // A slow pull of 0.4 is too short to turn the roll, so it must come back to the same
        // piece.
        play.Drag(at, at + new Vector2(0.4f, 0), 0.6f);
        play.Run(0.5f);
        Assert.Equal(before, row.CurrentIndex);

        // Eight units to the left still move it on by a single piece.
        play.Drag(at + new Vector2(4, 0), at - new Vector2(4, 0));
        play.Run(0.5f);
        Assert.Equal((before + 1) % row.Count, row.CurrentIndex);

        // To the right comes the one before, also beyond the first.
        for (var i = 0; i < row.Count; i++)
        {
            play.Drag(at, at + new Vector2(1, 0));
            play.Run(0.5f);
        }
        // As many turns back as there are pieces make a full circle. With 4 pieces and before = 1
        // the index goes 2, 1, 0, 3, 2.
        Assert.Equal((before + 1) % row.Count, row.CurrentIndex);

        var first = play.Press(at);
        var second = play.Press(at + Vector2.One);
        play.Move(second, at + new Vector2(3, 0));
        play.Release(second, at + new Vector2(3, 0));
        play.Run(0.5f);
        // The first finger still holds the roll: neither the pull nor the release of the second
        // may let it settle.
        Assert.True(row.IsMoving);
        play.Release(first, at);
    }
}
