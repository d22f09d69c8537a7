using Velundra.Games.Science.SpaceStation;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.SpaceStation;

public sealed class SpaceStationTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("SpaceStation");
        Children.OnlyTaps("SpaceStation", number: 3);
        Children.NeverStops("SpaceStation", number: 5);
        Children.Listens("SpaceStation");
        Children.Fumbles("SpaceStation");
        Children.Guesses("SpaceStation");
    }

    [Fact]
    public void AStrangerWhomHeHugsSendsTheLastLetterOutAgainAndGoesAfterTheSecondTime()
    {
        using var play = new Play("SpaceStation");
        var letters = Find.First<LetterFlock>()!;
        Children.FollowHints(play, () => Find.All<SlotItemUI>().Any(slot => slot.IsFilled) && letters.OpenLetters.Count() == 3);
        var stranger = letters.OpenCards.First(card => card.IsStranger);
        letters.MeetStranger(stranger);
        Assert.DoesNotContain(Find.All<SlotItemUI>(), slot => slot.IsFilled);
        play.Run(3);
        Assert.True(stranger.IsOpen);
        letters.MeetStranger(stranger);
        play.Run(1);
        Assert.False(stranger.Exists());
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
    }

    /// <summary>Who shoots quickly sends him to somebody who isn't in the word while its last letter still flies home.</summary>
    [Fact]
    public void AWholeWordStaysWholeWhomeverHeMeetsThen()
    {
        using var play = new Play("SpaceStation");
        var letters = Find.First<LetterFlock>()!;
        var zumi = Find.First<SlingshotLauncher>()!;
        Children.FollowHints(play, () => letters.IsCatching && !letters.OpenLetters.Any());
        var stranger = letters.OpenCards.First();
        var near = Enumerable.Range(0, 8).Select(turn => stranger.Position + 1.7f * Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(turn * MathF.PI / 4)))
            .First(place => Course.IsFree(place, stranger.Position));
        var finger = play.Press(zumi.Position);
        zumi.Position = near;
        play.Release(finger, zumi.aim.PullFor(Vector2.Normalize(stranger.Position - near), 9));
        play.RunUntil(() =>
        {
            zumi.Position = near;
            return Find.All<SlotItemUI>().All(slot => slot.IsFilled);
        }, "the whole word");
        var met = letters.StrangersMet;
        zumi.Position = stranger.Position;
        play.Run(0.5f);
        Assert.Equal(met, letters.StrangersMet);
        Assert.All(Find.All<SlotItemUI>(), slot => Assert.True(slot.IsFilled));
    }

    /// <summary>He has come there by chance, and whoever only taps would never get him away.</summary>
    [Fact]
    public void ATapMeansAlsoWhoFloatsJustWhereHeIs()
    {
        using var play = new Play("SpaceStation");
        var letters = Find.First<LetterFlock>()!;
        var zumi = Find.First<SlingshotLauncher>()!;
        play.RunUntil(() => zumi.isInputActive && letters.OpenCards.Any(card => card.IsStranger), "a stranger", 15);
        zumi.Position = letters.OpenCards.First(card => card.IsStranger).Position;
        play.Run(0.5f);
        Assert.Equal(0, letters.StrangersMet);
        play.Tap(zumi.Position);
        play.RunUntil(() => letters.StrangersMet == 1, "a laugh", 2);
    }

    [Fact]
    public void TheFirstWordIsReadOnceItIsWholeAlsoToWhoCannotWait()
    {
        using var play = new Play("SpaceStation");
        var game = Find.First<SpaceStation_Manager>()!;
        Children.FollowHints(play, () => Find.All<SlotItemUI>().All(slot => slot.IsFilled));
        var word = game.currentWordData;
        var touches = 0;
        play.RunUntil(() =>
        {
            play.Tap(game.defaultPlayerEntryPoint.Position + new Vector2(0, ++touches % 2));
            return Sounds.Said == word.Voice;
        }, "the word", 4);
    }

    [Fact]
    public void APillowAndAWhiskDoNotThrowHimToAndFroForEver()
    {
        using var play = new Play("SpaceStation");
        play.Run(5);
        var zumi = Find.First<SlingshotLauncher>()!;
        for (var knocks = 0; knocks < 12; knocks++)
        {
            zumi.Knock(new Vector2(knocks % 2 == 0 ? 24 : -24, 0));
            play.Run(0.4f);
        }
        Assert.True(zumi.IsAtRest);
    }

    /// <summary>Twenty pictures a second, with pulls as the hint hand shows them.</summary>
    [Fact]
    public void OnASlowMachineEveryWordOfTheListIsCaught()
    {
        using var play = new Play();
        var whole = new HashSet<string>();
        SpaceStation_Manager game;
        var finger = 1L;
        for (var round = 0; round < 20; round++)
        {
            // Five plays with two short words each, six with a long one, four with one of the longest, and again.
            Store.Set("SpaceStation_Plays", round < 5 ? 0 : round < 12 ? 2 : 4);
            Store.Set("Coins", 0);
            play.Open("SpaceStation");
            game = Find.First<SpaceStation_Manager>()!;
            for (var frames = 0; Store.Int("Coins") == 0; frames++)
            {
                Assert.True(frames < 20 * 180, $"{game.currentWordData.Text} can't be caught");
                if (frames % 50 == 0 && HandTutorial.Here?.NextMove is ({ } zumi, { } place))
                {
                    var (from, to) = (zumi.Position, place.Position);
                    finger++;
                    Touch(finger, TouchPhase.Began, from);
                    for (var i = 1; i <= 6; i++)
                    {
                        Touch(finger, TouchPhase.Moved, Vector2.Lerp(from, to, i / 6f));
                    }
                    Touch(finger, TouchPhase.Ended, to);
                }
                Game.Frame(0.05f);
                whole.Add(game.currentWordData.Text);
            }
        }
        game = Find.First<SpaceStation_Manager>()!;
        Assert.Equal(game.shortWords.Concat(game.longWords).Concat(game.longestWords).Order(), whole.Order());
    }

    [Fact]
    public void WhoAimsBadlyMissesAtFirstAndIsHelpedSoon()
    {
        using var play = new Play("SpaceStation");
        play.Run(5);
        var game = Find.First<SpaceStation_Manager>()!;
        var zumi = game.playerLauncher;
        var (start, letter) = (zumi.Position, game.letters.FindClosestLetter()!);
        var way = Vector2.Normalize(letter.Position - start);
        var beside = Vector2.TransformNormal(way, Matrix3x2.CreateRotation(24 * MathF.PI / 180));
        var shots = 0;
        for (; !letter.IsCollected; shots++)
        {
            Assert.True(shots < 4, "nobody helps");
            zumi.Position = start;
            play.Run(0.1f);
            play.Drag(zumi.Position, zumi.aim.PullFor(beside, 7));
            play.RunUntil(() => letter.IsCollected || zumi.IsAtRest, "the end of the flight");
            play.Run(0.2f);
        }
        Assert.InRange(shots, 2, 4);
    }

    [Theory]
    [InlineData(0, 0.6f)]
    [InlineData(-0.5f, 0)]
    public void HeIsPulledByWhateverHeIsHeld(float x, float y)
    {
        using var play = new Play("SpaceStation");
        play.Run(5);
        var zumi = Find.First<SlingshotLauncher>()!;
        var (start, held) = (zumi.Position, new Vector2(x, y));
        play.Drag(start + held, start + held + new Vector2(-1, 0), 0.5f);
        play.Run(0.1f);
        var way = zumi.Position - start;
        Assert.True(way.X > 5 * MathF.Abs(way.Y), $"pulled to the left, he flies by {way}");
    }

    private static void Touch(long finger, TouchPhase phase, Vector2 world)
    {
        Touches.Feed(finger, phase, Camera.Main.ToScreen(world));
        Game.Frame(0.05f);
    }
}
