using Velundra.Games.Skill.ShapeSums;
using Velundra.Kit;

namespace Velundra.Tests.Games.Skill.ShapeSums;

public class ShapeSumsGameTests
{
    [Fact]
    public void EveryChildGetsTheStar()
    {
        Children.WithMistakes("ShapeSumsGame");
        Children.OnlyTaps("ShapeSumsGame");
        Children.NeverStops("ShapeSumsGame");
        Children.Listens("ShapeSumsGame");
        Children.Listens("ShapeSumsGame", number: 5);
        Children.Guesses("ShapeSumsGame");
    }

    /// <summary>Who tries it on too early hasn't erred.</summary>
    [Fact]
    public void TheHelmetGoesHomeFromTheHatch()
    {
        using var play = new Play("ShapeSumsGame", number: 3);
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        Children.FollowHints(play, () => hand.NextMove is { Place: not null });
        play.Run(2);
        var helmet = Find.First<Helmet>()!;
        var home = helmet.Position;
        play.Drag(home, hand.NextMove!.Value.Place!.Position);
        play.Run(3);
        Assert.Equal(home.X, helmet.Position.X, 1);
        Assert.NotNull(hand.NextMove);
        Assert.Equal(0, Find.First<ShapeNumGameController>()!.WrongMoves);
    }

    /// <summary>"Three plus two makes seven" is wrong, even where seven is only what the child has taken.</summary>
    [Fact]
    public void NoNumberThatIsTakenIsHeardAsTheResult()
    {
        using var play = new Play("ShapeSumsGame");
        var makes = Find.First<ShapeNumGameController>()!.makes;
        play.Tap(Find.All<ShapesNumDragger>().First().Object);
        play.RunUntil(() => Sounds.Said == makes, "the sum", 12);
        play.RunUntil(() => Sounds.Said != makes, "its end");
        play.Run(0.2f);
        Assert.DoesNotContain("Numbers", Sounds.Said?.Name ?? "");
    }

    /// <summary>"Three, one!" The right beginning is no success when all tumbles about each time.</summary>
    [Fact]
    public void WhoMuddlesTheCountdownIsShownWhatComesNext()
    {
        using var play = new Play("ShapeSumsGame");
        var (countdown, hand) = (Find.First<Countdown>()!, HandTutorial.Here!);
        Children.FollowHints(play, () => countdown.IsOn);
        for (var tumbles = 0; tumbles < 2; tumbles++)
        {
            Press(3);
            Press(1);
        }
        Press(3);
        Assert.True(hand.IsShowing);
        Assert.Equal(Button(2), hand.NextMove!.Value.Thing);

        void Press(int number)
        {
            play.RunUntil(() => countdown.Next is not null && !hand.IsShowing, "the numbers", 10);
            play.Tap(Button(number));
            play.Run(0.7f);
        }

        static SceneObject Button(int number) => Find.All<CountButton>().Single(one => one.Number == number).Object;
    }

    [Fact]
    public void TheShapeOfTheHatchCarriesTheResultAndIsPumpedAsOftenAsThat()
    {
        using var play = new Play("ShapeSumsGame", 3);
        var manager = Find.Named<ShapeNumGameController>("GameManager")!;
        var hand = Find.Named<HandTutorial>("HandTutorial")!;
        for (var sum = 0; sum < 3; sum++)
        {
            // Over pumping and crates to the next shape that has to be carried.
            Children.FollowHints(play, () => hand.NextMove is { Place: not null });
            play.Run(2);
            var (right, hatch) = hand.NextMove!.Value;
            Assert.InRange(manager.FirstNum + manager.SecondNum, 0, 9);
            Assert.InRange(manager.Answer, 0, 9);
            var shown = Find.All<ShapesNumDragger>().Where(cell => !cell.IsAtHome).ToDictionary(cell => cell.Object, cell => Array.IndexOf(manager.Num, cell.label.Picture));
            Assert.Equal(manager.Answer, shown[right]);
            Assert.Equal(3, shown.Values.Distinct().Count());

            var wrong = shown.Keys.First(cell => cell != right);
            if (sum == 2)
            {
                // It is in its crate yet.
                play.Tap(wrong);
            }
            var (played, at) = (manager.time1, Clock.Now);
            play.Drag(wrong.Position, hatch!.Position);
            play.Run(1);
            Assert.Equal(2, manager.time1 - played - (Clock.Now - at), 1);
            // It has the hiccups now, and wants to be patted.
            Children.FollowHints(play, () => hand.NextMove is { Place: not null });
            play.Run(1);

            play.Drag(right.Position, hatch.Position);
            play.Run(0.5f);
            if (sum < 2)
            {
                for (var stroke = 1; stroke <= manager.Answer; stroke++)
                {
                    Assert.Equal((right, null), hand.NextMove);
                    play.Tap(right);
                }
                Assert.Null(hand.NextMove);
            }
        }
        Children.FollowHints(play, () => manager.hasWon);
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 12);
        Assert.Equal("ShapeSumsGame|", Store.Text("PuzzleExpert"));
        Assert.Matches(@"^\d+(\.\d+)?\|$", Store.Text("Memory"));
    }
}
