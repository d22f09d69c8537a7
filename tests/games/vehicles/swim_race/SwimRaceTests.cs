/*
 * Swims the race by answering its questions and checks who leads, when the star comes, how stars
 * are counted and that the water fills the view. The race manager holds the choice of swimmer and
 * the rounds, the quiz manager the open question with its answers, and the controller tells who
 * has won. A test waits until `Quiz.Task()` or a star is there before it touches anything. Several
 * conditions handed to `RunUntil` or `FollowHints` also record what is heard.
 */
using Velundra.Games.Vehicles.SwimRace;
using Velundra.Kit;

namespace Velundra.Tests.Games.Vehicles.SwimRace;

public sealed class SwimRaceTests : IDisposable
{
    private static SwimRaceGameManager Race => Find.First<SwimRaceGameManager>()!;

    private static SwimRaceQuizManager Quiz => Find.First<SwimRaceQuizManager>()!;

    private static SwimCharacterController Swimmers => Find.First<SwimCharacterController>()!;

    /// <summary>
    /// Tests here widen the static window; the next one has to begin with the default.
    /// </summary>
    public void Dispose() => Screen.Window = default;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("SwimRace");
        Children.OnlyTaps("SwimRace");
        Children.NeverStops("SwimRace");
        Children.Listens("SwimRace");
        Children.Listens("SwimRace", number: 5);
    }

    /// <summary>Over so few questions luck counts much: more races than elsewhere tell the difference.</summary>
    [Fact]
    public void ThinkingIsQuickerThanGuessing()
    {
        var seeds = Enumerable.Range(1, 30).ToArray();
        var (thinking, guessing) = (seeds.Average(seed => Children.Listening("SwimRace", seed).Seconds), seeds.Average(seed => Children.Guessing("SwimRace", seed).Seconds));
        // The same 30 seeds are played both ways, and guessing has to take over a fifth longer:
        // against 50 seconds of thinking, more than 60.
        Assert.True(guessing > 1.2f * thinking, $"{thinking:0} s of a child who thinks, and {guessing:0} s of one who guesses");
    }

    /// <summary>Four right answers always lead; who leads cuts the rope; and the star comes to all. A dot is a right answer.</summary>
    [Theory]
    [InlineData("....", true)]
    [InlineData("xxx", false)]
    [InlineData(".xxxxxxx", false)]
    public void TheStarComesWhoeverIsFirst(string answers, bool wins)
    {
        using var play = new Play("SwimRace");
        play.Run(2);
        play.Tap(Race.choices[1].Object);
        // A second tap on another swimmer must not change the choice.
        play.Tap(Race.choices[2].Object);
        Assert.Equal(1, Race.SelectedOptionIndex);
        foreach (var answer in answers)
        {
            // Asked before each answer, so the star can't have come before the last one.
            Assert.Equal(0, Store.Int("Coins"));
            play.RunUntil(() => Quiz.Task() is not null, "the next question", 15);
            play.Run(0.7f);
            // Looked at while the question is open.
            Assert.True(Race.trackScroller!.currentSpeed > 3, "A question has stopped the race");
            // Reads as `(button.Value == correctAnswer) == (answer == '.')`: a dot takes the right
            // button, an x the first wrong one.
            play.Tap(Quiz.Answers.First(button => button.Value == Quiz.Question!.correctAnswer == (answer == '.')).Object);
        }
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 25);
        // `Answered` equals the length of the row, 4, 3 or 8, so no further question came while
        // the star was awaited.
        Assert.Equal((answers.Length, wins), (Race.Rounds!.Answered, Swimmers.IsPlayerWinner()));
        play.RunUntil(() => Find.First<GameSuggestionList>() is not null, "what comes next", 40);
        Assert.Equal((1, 1), (Store.Int("Coins"), Store.Int("LastPlayedResult")));
    }

    /// <summary>Who answers before that was said has other stars before it by then.</summary>
    [Fact]
    public void NobodyAsksHowManyThereWereBeforeTheyAreCounted()
    {
        using var play = new Play("SwimRace");
        string? before = null;
        Children.FollowHints(play, () =>
        {
            // The condition moves time on by itself and takes a sample every half second it is
            // asked.
            play.Run(0.5f);
            // Only a line that differs from the last sample has just begun. One that was already
            // running when stars were left doesn't count.
            var begins = Sounds.Said?.Name != before;
            before = Sounds.Said?.Name;
            // `Next` is the star still to be counted; while there is one, the question for the
            // number must not begin.
            Assert.False(begins && before == "swim_race/number" && Quiz.questionView!.Next is not null, "How many what?");
            return Store.Int("Coins") == 1;
        });
    }

    /// <summary>What else a miscount brings is told after that.</summary>
    [Fact]
    public void StarsCountThemselvesAloudAfterAMiscount()
    {
        using var play = new Play("SwimRace");
        Children.FollowHints(play, () => Quiz.Task() is not null);
        play.Run(1);
        var stars = Quiz.questionView!.Stars;
        // Counted from the last to the first, so that the recount, which goes the other way, has
        // to give the stars new numbers.
        foreach (var star in stars.Reverse())
        {
            play.Tap(star.Object);
        }
        play.Tap(Quiz.Answers.First(button => button.Value != Quiz.Question!.correctAnswer).Object);
        // The first star is left out, because the recount begins with it.
        Assert.All(stars.Skip(1), star => Assert.Equal(0, star.Number));
        var said = new List<string>();
        play.RunUntil(
            () =>
            {
                // A line is noted once while it goes on, and the joke, being the last, ends the
                // wait.
                if (Sounds.Said?.Name is { } line && line != said.LastOrDefault())
                {
                    said.Add(line);
                }
                return said.LastOrDefault()?.StartsWith("swim_race/back", StringComparison.Ordinal) == true;
            },
            "the joke about it",
            6);
        // Without the joke, what is left must be the numbers in order: for three stars 1, 2, 3.
        Assert.Equal(Enumerable.Range(1, stars.Count).Select(number => $"Audio/Numbers/{number}"), said.SkipLast(1));
        Assert.Equal(Enumerable.Range(1, stars.Count), stars.Select(star => star.Number));
    }

    /// <summary>It says its number each time, and was the only one to be heard.</summary>
    [Fact]
    public void WhoTouchesACountedStarAgainAndAgainHearsToTheEndWhatToDo()
    {
        using var play = new Play("SwimRace");
        Children.FollowHints(play, () => Quiz.questionView!.Stars.Any(star => star.Number == 1));
        var (star, task) = (Quiz.questionView!.Stars.First(star => star.Number == 1), Content.Sound("swim_race/count")!);
        var (told, isTold) = (0f, false);
        // Called as frames are seen. It adds up how long the task has been heard without a break;
        // any other sound or silence sets it back to 0.
        play.Seen += () =>
        {
            told = Sounds.Said == task ? told + Clock.Delta : 0;
            // A tenth of a second may be missing, since the sum is made of whole frames.
            isTold |= told > task.Length - 0.1f;
        };
        for (var touch = 0; touch < 6; touch++)
        {
            play.Tap(star.Object);
            play.Run(1);
        }
        Assert.True(isTold);
    }

    /// <summary>The finger that wipes the steam off a star hasn't counted it yet.</summary>
    [Fact]
    public void SteamIsWipedBeforeStarsAreCounted()
    {
        using var play = new Play("SwimRace", number: 3);
        Children.FollowHints(play, () => Quiz.questionView!.Stars.Any(star => !star.IsClear));
        play.Run(1);
        var stars = Quiz.questionView!.Stars;
        // One stroke across all the stars, which makes them clear but leaves their numbers at 0.
        play.Drag(stars[0].Position, stars[^1].Position, 0.6f);
        Assert.All(stars, star => Assert.True(star.IsClear && star.Number == 0));
        play.Tap(stars[^1].Object);
        // The last star gets 1: the number follows the order of touching, not the place.
        Assert.Equal(1, stars[^1].Number);
    }

    [Fact]
    public void OthersSwimTheSecondTime()
    {
        var first = Cast(1);
        // A swimmer who was in both plays would be counted once and make the number smaller than
        // 6.
        Assert.Equal(6, first.Concat(Cast(2)).Distinct().Count());

        static string[] Cast(int number)
        {
            using var play = new Play("SwimRace", number: number);
            return [.. Find.First<BathhouseRace>()!.portraits.Select(portrait => portrait.Picture!.Name)];
        }
    }

    /// <summary>Nor in a wide window, nor when the view goes back to the child's own swimmer.</summary>
    [Theory]
    [InlineData(1920)]
    [InlineData(2560)]
    public void ThePoolHasNoEnd(int window)
    {
        // Set before the scene opens, so that the pool is built for this width.
        Screen.Window = new SKSizeI(window, 1080);
        using var play = new Play("SwimRace");
        var track = Find.First<SwimTrackScroller>()!;
        // Fast, so that the pieces change places often within the 5 seconds of the loop.
        track.currentSpeed = 30;
        for (var i = 0; i < 100; i++)
        {
            // The view jumps between 0 in even steps and -1.6 in odd ones, so the water has to
            // cover both.
            Camera.Main.Object.Position = new Vector2(i % 2 * -1.6f, 0);
            play.Run(0.05f);
            var (view, half) = (Camera.Main.Position.X, Camera.Main.HalfWidth);
            // The lanes and the strip at the bottom are both made of two pieces, so one check does
            // for them all.
            foreach (var (a, b, width) in track.tracks.Select(lane => (lane.frontPieceA!, lane.frontPieceB!, lane.pieceWidth)).Append((track.bottomArea!.pieces[0], track.bottomArea.pieces[1], track.bottomArea.pieceWidth)))
            {
                // Sorted, since either piece may be the left one at the moment.
                var places = new[] { a.Position.X, b.Position.X }.Order().ToArray();
                Assert.Equal(width, places[1] - places[0], 0.01f);
                // Side by side, the two have to reach from the left edge of the view to the right
                // one.
                Assert.True(places[0] - width / 2 <= view - half && places[1] + width / 2 >= view + half);
            }
        }
    }
}
