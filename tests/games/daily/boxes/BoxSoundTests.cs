/*
 * Plays the BoxSound scene with simulated taps, drags and presses, and checks the result by
 * reading the state of BoxSoundFinalNarrative. Apart from the first test, which leaves everything
 * to Children, each one opens its own Play, brings the game to the wanted point with FollowHints
 * or RunUntil, and only then acts. Time passes between actions through Run, so the order of taps
 * and waits is part of what is checked. Where a wrong box is needed, it is found by excluding the
 * one HandTutorial's next move points at.
 */
using Velundra.Games.Daily.Boxes;
using Velundra.Kit;

namespace Velundra.Tests.Games.Daily.Boxes;

public class BoxSoundTests
{
    private const string Scene = "BoxSound";

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene, number: 3);
        Children.Listens(Scene, number: 5);
        Children.Guesses(Scene);
    }

    /// <summary>By these names they are asked for later.</summary>
    [Fact]
    public void WhoWaitsForNobodyHearsWhatEachThingIsCalled()
    {
        using var play = new Play(Scene);
        var game = Find.First<BoxSoundFinalNarrative>()!;
        var heard = new HashSet<SoundClip?>();
        // Has to be attached before the hints are followed, or names said early on would be
        // missed. The set takes null too, for moments when nothing is being said.
        play.Seen += () => heard.Add(Sounds.Said);
        Children.FollowHints(play, () => game.filledBoxes == game.objects.Count);
        play.Run(0.5f);
        Assert.All(game.objects, thing => Assert.Contains(thing.type.nameVoice, heard));
    }

    /// <summary>Whoever hears nothing sees it: one box sways, one hops, one trembles on the spot.</summary>
    [Fact]
    public void EachMaterialMovesItsBoxInItsOwnWay()
    {
        using var play = new Play(Scene);
        var game = Find.First<BoxSoundFinalNarrative>()!;
        var seen = new List<(bool Hops, bool Sways)>();
        for (var i = 0; i < 3; i++)
        {
            play.RunUntil(() => game.objects[i].canDrag, "the next thing", 9);
            play.Run(0.5f);
            play.Drag(game.objects[i].Position, game.boxes[i].Position);
            play.RunUntil(() => game.boxes[i].containedObject is not null, "a shut box", 3);
            // The peaks start again from zero for each box and are sampled every 0.02 seconds
            // until it is full, as a look at the end would miss a hop that has already landed. The
            // turn is taken without its sign, so a sway to either side counts.
            var (height, turn) = (0f, 0f);
            while (!game.boxes[i].isBoxFull)
            {
                play.Run(0.02f);
                height = Math.Max(height, game.boxes[i].body.LocalPosition.Y);
                turn = Math.Max(turn, Math.Abs(game.boxes[i].body.Angle));
            }
            // A peak height of 0.7 with a turn of 4 gives (true, false), a hop; a tremble stays
            // within both limits.
            seen.Add((height > 0.5f, turn > 10));
        }
        Assert.Equal([(false, true), (true, false), (false, false)], seen);
    }

    [Fact]
    public void AWrongBoxFliesOffAndAllHaveToBeHeardAgain()
    {
        using var play = new Play(Scene);
        var game = Find.First<BoxSoundFinalNarrative>()!;
        Children.FollowHints(play, () => game.canPickResult);
        play.Run(0.5f);
        var right = HandTutorial.Here!.NextMove!.Value.Thing;
        var wrong = game.boxes.First(box => box.Object != right);
        play.Tap(wrong.Object);
        // No second box while the first one is being opened.
        play.Tap(right);
        play.Run(0.5f);
        Assert.False(game.gameWon);
        play.RunUntil(() => !wrong.Object.ActiveSelf, "the wrong box gone", 5);
        // The box is still active just after the tap, so its absence has to be awaited first;
        // otherwise this wait would be over at once.
        play.RunUntil(() => wrong.Object.ActiveSelf, "its return", 3);
        // All want to be heard again before the next guess.
        play.Tap(right);
        play.Run(1);
        Assert.False(game.canPickResult);
        Children.FollowHints(play, () => game.gameWon);
    }

    /// <summary>In the concert things stand on their boxes, also on one that a wrong guess had sent away.</summary>
    [Fact]
    public void NothingPlaysInTheAir()
    {
        using var play = new Play(Scene);
        Children.FollowHints(play, () => Store.Has("BoxSoundGameRounds"));
        // The pattern is also false while no narrative is found, and the game is looked up only
        // after it matches, so the rest works on the second round's object.
        play.RunUntil(() => Find.First<BoxSoundFinalNarrative>() is { filledBoxes: 0 }, "the second round", 15);
        var game = Find.First<BoxSoundFinalNarrative>()!;
        for (var wrong = 0; wrong < 2; wrong++)
        {
            Children.FollowHints(play, () => game.canPickResult && game.canPickBox);
            play.Tap(game.boxes.First(box => box.Object != HandTutorial.Here!.NextMove!.Value.Thing).Object);
            play.Run(3);
        }
        // Makes sure a box really is away before the concert, or the last check would say nothing
        // about one that was sent off.
        Assert.Contains(game.boxes, box => !box.Object.ActiveSelf);
        Children.FollowHints(play, () => Store.Int("Coins") == 1);
        play.Run(3);
        // Only the sideways distance counts, as a thing stands higher than the box that carries
        // it.
        Assert.All(game.objects, thing => Assert.Contains(game.boxes, box => box.Object.ActiveSelf && Math.Abs(box.Position.X - thing.Position.X) < 0.5f));
    }

    /// <summary>Else it would be wrong, whatever is in it, and the boxes would wait for an answer that nobody can give.</summary>
    [Fact]
    public void TheNextBoxOpensOnlyOnceItIsAskedFor()
    {
        using var play = new Play(Scene);
        var game = Find.First<BoxSoundFinalNarrative>()!;
        Children.FollowHints(play, () => game.canPickResult);
        var right = HandTutorial.Here!.NextMove!.Value.Thing;
        var other = game.boxes.First(box => box.Object != right);
        play.Tap(right);
        while (!other.containedObject!.spr.Visible)
        {
            // In every frame.
            play.Press(other.Position);
        }
        Assert.NotNull(HandTutorial.Here.NextMove);
    }
}
