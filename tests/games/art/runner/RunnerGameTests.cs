/*
 * Plays the runner scene with simulated touches and checks which letters are collected, what is
 * said and how a play ends. A test opens the scene through Play, finds the ZumiRunnerManager in
 * it, then takes turns between reading the game's state and letting a little time pass. AsksForHop
 * and runnerS.Waits tell a test when to tap, and a change of Coins in the Store tells it that the
 * play is over. Values that shape a play, such as the number of earlier plays, are stored before
 * the scene is opened.
 */
using Velundra.Games.Art.Runner;

namespace Velundra.Tests.Games.Art.Runner;

public sealed class RunnerGameTests
{
    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes("RunnerGame");
        Children.OnlyTaps("RunnerGame", number: 3);
        Children.NeverStops("RunnerGame", number: 5);
        Children.Listens("RunnerGame");
    }

    /// <summary>Twenty pictures a second, a hop whenever the way asks for one.</summary>
    [Fact]
    public void OnASlowMachineEveryWordIsCollectedLetterByLetter()
    {
        using var play = new Play();
        var whole = new HashSet<string>();
        ZumiRunnerManager game;
        // Three words a play: twelve short ones, then five long ones.
        for (var round = 0; round < 6; round++)
        {
            // Both values must stand before Open, and Coins goes back to 0 because the loop below
            // runs until it changes. Rounds 0 to 3 bring 4 * 3 = 12 words, rounds 4 and 5 bring 2
            // * 3 = 6, enough for the five long ones.
            Store.Set("RunnerGame_Plays", round < 4 ? 0 : 2);
            Store.Set("Coins", 0);
            play.Open("RunnerGame");
            game = Find.First<ZumiRunnerManager>()!;
            for (var frames = 0; Store.Int("Coins") == 0; frames++)
            {
                // At 0.05 seconds a frame, 3600 turns of the loop are at least 180 seconds of
                // play; a turn with a hop takes two frames.
                Assert.True(frames < 20 * 180, "the roofs have no end");
                if (game.AsksForHop)
                {
                    // The touch goes down and up in different frames: the one inside this block
                    // sees Began, the one after it sees Ended. With frames + 1 a later hop gets
                    // another number than this one.
                    Touches.Feed(frames + 1, TouchPhase.Began, Camera.Main.ToScreen(game.runnerS.Position));
                    Game.Frame(0.05f);
                    Touches.Feed(frames + 1, TouchPhase.Ended, Camera.Main.ToScreen(game.runnerS.Position));
                }
                Game.Frame(0.05f);
            }
            Assert.All(game.Collected, word => Assert.Equal(word.Word.Text.Length, word.Letters));
            whole.UnionWith(game.Collected.Select(word => word.Word.Text));
            if (round == 5)
            {
                // The set swallows repeats, so this holds if every word of both lists came up in
                // the six rounds and no word stands in the lists twice.
                Assert.Equal(game.allTaskWords.Concat(game.longTaskWords).Order(), whole.Order());
            }
        }
    }

    /// <summary>At a runner's pace the first of them is taken while Zumi still says good morning.</summary>
    [Fact]
    public void EachLetterIsNamed()
    {
        var (named, taken, warned) = (0, 0, 0);
        for (var luck = 1; luck <= 4; luck++)
        {
            using var play = new Play("RunnerGame", luck);
            var game = Find.First<ZumiRunnerManager>()!;
            SoundClip? last = null;
            play.Seen += () =>
            {
                // Comparing with last counts a clip once, when it starts, however many calls it
                // goes on sounding.
                named += Sounds.Said != last && Sounds.Said?.Name.StartsWith("alphabet/letter-", StringComparison.Ordinal) == true ? 1 : 0;
                warned += Sounds.Said != last && Sounds.Said?.Name == "runner/low" ? 1 : 0;
                last = Sounds.Said;
            };
            while (Store.Int("Coins") == 0)
            {
                if (game.AsksForHop)
                {
                    play.Tap(game.runnerS.Position);
                }
                play.Run(0.05f);
            }
            taken += game.Collected.Sum(word => word.Letters);
        }
        // Fewer namings than letters fail, and the four spare ones leave room for one extra in
        // each of the four plays.
        Assert.InRange(named, taken, taken + 4);
        Assert.InRange(warned, 3, 4);
    }

    /// <summary>Whoever hops at the wrong moment gets something to laugh about.</summary>
    [Fact]
    public void ZumiSpeaksOfHisMishaps()
    {
        using var play = new Play("RunnerGame");
        var game = Find.First<ZumiRunnerManager>()!;
        var said = new HashSet<string?>();
        // The trailing digits 1 and 2 are cut off, so that variants count as one line:
        // "runner/miss2" becomes "runner/miss".
        play.Seen += () => said.Add(Sounds.Said?.Name.TrimEnd('1', '2'));
        while (Store.Int("Coins") == 0)
        {
            play.Tap(game.runnerS.Position);
            play.Run(0.7f);
        }
        Assert.Contains("runner/miss", said);
        Assert.Contains("runner/bump", said);
    }

    /// <summary>
    /// Taps are made while runnerS.Waits and at no other time, so hops that the game doesn't wait
    /// for are missed. The play must still end, with a few letters and a modest mark.
    /// </summary>
    [Fact]
    public void WhoHopsOnlyWhenTimeWaitsGetsToTheFinishWithWhatHangsLow()
    {
        using var play = new Play("RunnerGame");
        var game = Find.First<ZumiRunnerManager>()!;
        play.RunUntil(
            () =>
            {
                if (game.runnerS.Waits)
                {
                    play.Tap(game.runnerS.Position);
                }
                return Store.Int("Coins") == 1;
            },
            "the finish",
            300);
        Assert.InRange(game.Collected.Sum(word => word.Letters), 3, 9);
        Assert.InRange(SkillRecords.Results("RunnerGame").Sum, 1, 70);
        play.Open("KeysGame");
        // The clock outlives the scene: if the runner left it slowed or stopped, the next game
        // would run at that pace.
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>
    /// The hop is made on purpose when a low letter hangs 0.8 to 1.8 ahead and the runner stands on
    /// the ground, so that he is in the air when he gets there. The count of letters must then be
    /// the same 1.5 seconds later.
    /// </summary>
    [Fact]
    public void WhoHopsUnderAnAwningLosesItsLetter()
    {
        using var play = new Play("RunnerGame");
        var game = Find.First<ZumiRunnerManager>()!;
        ZumiRunnerLetterReward? low = null;
        play.RunUntil(
            () =>
            {
                if (game.runnerS.Waits)
                {
                    play.Tap(game.runnerS.Position);
                }
                low = Find.All<ZumiRunnerLetterReward>().FirstOrDefault(letter => !letter.isHigh && letter.Position.X - game.runnerS.Position.X is > 0.8f and < 1.8f);
                return low is not null && game.runnerS.IsOnGround;
            },
            "an awning",
            60);
        var before = game.Collected.Sum(word => word.Letters);
        play.Tap(game.runnerS.Position);
        play.Run(1.5f);
        Assert.Equal(before, game.Collected.Sum(word => word.Letters));
        // Soon there is another one.
        var runner = game.runnerS.Position.X;
        Assert.Contains(Find.All<ZumiRunnerLetterReward>(), letter => letter.Position.X - runner is > 2 and < 40);
    }

    /// <summary>The hand would come too late to show it.</summary>
    internal static (SceneObject, SceneObject?)? Hop() =>
        Find.First<ZumiRunnerManager>() is { AsksForHop: true } game ? (game.runnerS.Object, null) : null;
}
