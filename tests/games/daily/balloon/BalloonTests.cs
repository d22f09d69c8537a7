/*
 * Tests the balloon game, in which pressing the awake pump buttons fills balloons that lift an
 * airship, until the time is up and a paper counts them. Begin brings the game from its opening to
 * the point where buttons may be pressed, and Awake finds the button to press next. The tests then
 * read score, clock, ropes and sounds straight from the game's components. One test skips the
 * round and has the paper show a given number of balloons.
 */
using Velundra.Games.Daily.Balloon;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Balloon;

public class BalloonTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("BalloonGame");
        Children.OnlyTaps("BalloonGame");
        Children.NeverStops("BalloonGame");
        Children.Listens("BalloonGame");
        Children.WithMistakes("BalloonGame", number: 5);
    }

    [Fact]
    public void FifteenPressesFillABalloonThatLiftsAllAndThePaperCountsIt()
    {
        using var play = new Play("BalloonGame", 2);
        var game = Begin(play);
        var (buttons, ship) = (game.Need<PumpButtons>(), game.Need<Airship>());
        // Each list gains an entry when a button of its side is woken, so one entry each means
        // that one has been woken on either side.
        Assert.Single(buttons.leftButtonIndex);
        Assert.Single(buttons.rightButtonIndex);

        // A sleeping button changes nothing, a double tap counts once.
        var awake = Awake(buttons);
        play.Tap(buttons.leftBtn.Concat(buttons.rightBtn).First(button => !button.Interactable).Object);
        // While it honks, nobody pumps.
        play.Tap(awake.Object);
        // The awake button was tapped as well, but during the honk of the sleeping one, so the
        // score is still 0. After 1.2 seconds the same button counts.
        Assert.Equal(0, game.totalScore);
        play.Run(1.2f);
        play.Tap(awake.Object);
        play.Tap(awake.Object);
        Assert.Equal(1, game.totalScore);
        // A press wakes a button on the opposite side: after one on side 0 the right list has two
        // entries. A second one from the double tap would make it three.
        Assert.Equal(2, (awake.side == 0 ? buttons.rightButtonIndex : buttons.leftButtonIndex).Count);

        // One press has counted already, so fourteen more fill the balloon. Awake is asked each
        // time because the turn passes on with each press.
        while (game.balloonCount == 0)
        {
            play.Tap(Awake(buttons).Object);
            play.Run(0.1f);
        }
        Assert.Equal(15, game.totalScore);
        Assert.DoesNotContain(buttons.leftBtn.Concat(buttons.rightBtn), button => button.Interactable);
        var (rope, gap) = (ship._rope[1], 0f);
        // Keeps the worst moment, not the last: the distances of both rope ends from their knots
        // are added up, and the largest sum seen during the flight stays in gap.
        void Measure() => gap = Math.Max(gap, Vector2.Distance(rope.lineRenderer!.Points[0], rope.startPoint!.Position) + Vector2.Distance(rope.lineRenderer.Points[^1], rope.endPoint!.Position));
        play.Run(0.1f);
        play.Seen += Measure;
        play.Run(9);
        // Taken off again before the second round, in which this balloon no longer exists.
        play.Seen -= Measure;
        Assert.True(gap < 0.02f, $"A rope ends {gap} beside its knot");
        Assert.InRange(ship.zeppelin.Position.Y, 6.5f, 7);
        var balloon = ship._rope[1].balloonRb!;
        Assert.InRange(balloon.Position.Y - ship.balloonAnchor.Position.Y, 1, 6);

        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 80);
        Assert.Equal("1 بادکنک", game.result.balloonCountTxt.Text);

        // Once more, from the ground, with nothing left over, and with a star of its own.
        play.Tap(Find.Named("Again")!);
        play.RunUntil(() => !game.idleAnimation, "the second minute", 15);
        Assert.False(balloon.Exists());
        Assert.Equal((0, 1f), (game.balloonCount, ship.zeppelin.Position.Y));
        Assert.Single(Find.All<PlayReport>());
        play.Run(70);
        // Seventy seconds without a press, and all 60 are left: the clock starts with the first
        // press, not with the round.
        Assert.Equal(60, game.countDown);
        Assert.NotNull(Find.First<HoldButton>());
        play.Tap(Awake(buttons).Object);
        // Who can't wait for another one while the paper still counts keeps the star of this one.
        play.RunUntil(() => game.result.Object.IsActive, "the paper", 80);
        game.RestartGame();
        play.RunUntil(() => Store.Int("Coins") == 2, "the second star", 5);
        play.Tap(Find.Named("Onward")!);
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null, "what is next", 15);
    }

    /// <summary>Zumi would say the same, and nobody would be heard.</summary>
    [Fact]
    public void WhoPressesSleepingButtonsHearsToTheEndWhatToDo()
    {
        using var play = new Play("BalloonGame");
        var buttons = Begin(play).Need<PumpButtons>();
        play.RunUntil(() => Sounds.Said is null, "silence");
        // The reminder speaks first and the honks come into its words. That it is still the line
        // being said after both shows that they didn't cut it short.
        Find.First<Reminder>()!.AskAgain();
        for (var press = 0; press < 2; press++)
        {
            play.Tap(buttons.leftBtn.Concat(buttons.rightBtn).First(button => !button.Interactable).Object);
            play.Run(1.2f);
        }
        Assert.Equal((2, "balloon/again"), (buttons.AllHonks, Sounds.Said?.Name));
    }

    [Fact]
    public void TheLastSecondsTickBesideTheApplauseAndTheBellRingsOut()
    {
        using var play = new Play("BalloonGame");
        var game = Begin(play);
        // Without this press the clock would stand still and the last seconds would never come.
        play.Tap(Awake(game.Need<PumpButtons>()).Object);
        play.RunUntil(() => game.countDown < 10.5f, "the last seconds", 60);
        game.audioManager.PlaySFX("Reward");
        play.Run(1);
        Assert.True(IsHeard("balloon/cricket") && IsHeard("effects/applause"));
        play.RunUntil(() => game.gameOver, "the bell", 15);
        play.Run(0.7f);
        Assert.Equal((true, false), (IsHeard("effects/bell"), IsHeard("balloon/crickets")));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(11)]
    [InlineData(13)]
    public void ThePaperShowsAsManyBalloonsAsItSays(int count)
    {
        using var play = new Play("BalloonGame");
        var paper = Find.First<ButtonManager>()!.result;
        paper.Object.ActiveSelf = true;
        paper.Run(paper.Show([.. Enumerable.Repeat(Content.Picture("balloon/airship"), count)], 7));
        play.Run(6);
        var places = paper.Object.GetBelow<ImageView>().Where(view => view.Object.Name.StartsWith("Won")).Select(view => view.Object.Need<Element>()).ToArray();
        Assert.Equal(count, places.Length);
        // AnchoredPosition is taken as the middle, so half the size is subtracted: at X 100 and 40
        // wide, a balloon reaches from 80 to 120.
        var room = places.Select(place => SKRect.Create(place.AnchoredPosition.X - place.Width / 2, place.AnchoredPosition.Y - place.Height / 2, place.Width, place.Height)).ToArray();
        Assert.All(room, one => Assert.True(one.Left > -110 && one.Right < 456 && one.Top > -50 && one.Bottom < 286, one.ToString()));
        // Each rectangle meets itself, so a count of 1 is a balloon that stands alone and 2 is an
        // overlap.
        Assert.DoesNotContain(room, one => room.Count(other => other.IntersectsWith(one)) > 1);
    }

    private static bool IsHeard(string sound) => Sounds.Find(voice => voice.Clip.Name == sound && !voice.IsOver) is not null;

    /// <summary>
    /// Looks on the left first, and throws when all buttons sleep, as they do just after a balloon
    /// is full.
    /// </summary>
    private static PumpButton Awake(PumpButtons buttons) => buttons.leftBtn.Concat(buttons.rightBtn).First(button => button.Interactable);

    /// <summary>
    /// Returns when idleAnimation is over. The clock still shows its full time then, and the test's
    /// first counted press sets it going.
    /// </summary>
    private static ButtonManager Begin(Play play)
    {
        var game = Find.First<ButtonManager>()!;
        play.Run(0.5f);
        play.Tap(game.tutorialButton);
        play.RunUntil(() => !game.idleAnimation, "the minute", 15);
        return game;
    }
}
