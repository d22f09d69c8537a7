/*
 * Writes the letters of the wizard's board with simulated fingers, tidy and untidy, and checks
 * that the light follows good strokes without help and resists bad ones. Begin puts a letter on
 * the board and works out its strokes as ways in world space, which the tests and Trace then
 * follow. End waits for the written letter and clears it away before the next Begin. The play, the
 * board and the current ways are shared by these methods, so Begin must come before any use of
 * ways or Light.
 */
using Velundra.Games.Art.Wizard;
using Velundra.Kit;

namespace Velundra.Tests.Games.Art.Wizard;

public sealed class LetterTracingTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom: the scene must be open before the board is looked
    /// up in it.
    /// </summary>
    private readonly Play play = new("WizardGame");
    private readonly LetterGameplaySpawner board = Find.First<LetterGameplaySpawner>(inactive: true)!;
    private List<Way> ways = [];

    private PathDragHandle? Light => board.currentHandleInstance;

    /// <summary>Nobody picks a wand: the game itself doesn't begin.</summary>
    public LetterTracingTests() => Find.First<Wizard_SelectionFlow>()!.Enabled = false;

    public void Dispose() => play.Dispose();

    /// <summary>Each hand comes late around corners, trembles, and lifts its finger here and there to take the light up again.</summary>
    [Theory]
    [InlineData(0.05f, 0.1f, 0, 4)]
    [InlineData(0.12f, 0.3f, 0.4f, 5)]
    [InlineData(0.2f, 0.3f, 0, 6)]
    [InlineData(0.2f, 0.7f, 0.3f, 3)]
    public void AnUntidyHandWritesEachLetterFluentlyAndUnaided(float late, float trembling, float lifts, float speed)
    {
        foreach (var letter in board.letterPrefabs)
        {
            Begin(letter);
            // One press for each stroke and one to spare; a lift on the way earns another. A
            // letter of two strokes may take 3 presses, or 4 with one lift. The fixed seed makes
            // the same hand come back on each run.
            var (luck, presses, wanted) = (new Random(1), 0, ways.Count + 1);
            while (Light is { } light && !light.IsComplete())
            {
                Assert.True(++presses <= wanted, $"{letter.letter} stops at {light.Reached} of stroke {light.currentStrokeIndex}");
                wanted += Trace(light, luck, late, trembling, lifts, speed) ? 1 : 0;
                play.Run(0.2f);
            }
            Assert.True(HandTutorial.Here!.Helped == 0, $"{letter.letter} costs marks");
            End();
        }
    }

    /// <summary>It shows the way around each corner, too.</summary>
    [Fact]
    public void WhoFollowsTheHintHandWritesEachLetterUnaidedAndNotFromItsWrongEnd()
    {
        foreach (var letter in board.letterPrefabs)
        {
            Begin(letter);
            // Where a stroke ends close to its start, as in a ring, a finger at the end could
            // rightly catch the light, so such letters skip this check.
            if (Vector2.Distance(ways[0].At(0), ways[0].At(ways[0].Length)) > 2 * Light!.startRadius)
            {
                play.Drag(ways[0].At(ways[0].Length), ways[0].At(0), 1);
                Assert.True(Light.Reached == 0, $"{letter.letter} can be written from its end");
            }
            for (var moves = 0; Light is { } light && !light.IsComplete(); moves++)
            {
                // Fifteen drags from the light to the place marked Ahead must be enough for all
                // strokes of a letter.
                Assert.True(moves < 15, $"{letter.letter} stops at {light.Reached} of stroke {light.currentStrokeIndex}");
                play.Drag(light.Position, Find.Named("Ahead")!.Position, 1.2f);
                play.Run(0.5f);
            }
            Assert.True(HandTutorial.Here!.Helped == 0, $"{letter.letter} costs marks");
            End();
        }
    }

    /// <summary>
    /// The finger goes straight from one end of the stroke to the other and leaves out the bow
    /// between them. The light may go at most a third of the way with it.
    /// </summary>
    [Fact]
    public void AFingerThatCutsTheCornerIsWaitedFor()
    {
        Begin(board.letterPrefabs.First(letter => letter.letter == "ب"));
        play.Drag(ways[0].At(0), ways[0].At(ways[0].Length), 0.5f);
        Assert.InRange(Light!.Reached, 0, ways[0].Length / 3);
    }

    [Fact]
    public void ScribblingLeadsNowhere()
    {
        var luck = new Random(1);
        var written = 0;
        foreach (var letter in board.letterPrefabs.Take(8))
        {
            Begin(letter);
            var finger = play.Press(Light!.Position);
            for (var i = 0; i < 600; i++)
            {
                // The finger circles the board at a radius of 2.2, about 30 moves to a round and
                // so some 20 rounds, with a random shift of up to 1 on both axes.
                var (sin, cos) = MathF.SinCos(i * 0.21f);
                play.Move(finger, board.Position + new Vector2(cos, sin) * 2.2f + new Vector2(luck.NextSingle(), luck.NextSingle()));
            }
            // A light that is gone, destroyed or complete counts as a written letter; one of the
            // eight may come about by luck.
            written += Light is { } light && light.Exists() && !light.IsComplete() ? 0 : 1;
            play.Release(finger, board.Position);
        }
        Assert.InRange(written, 0, 1);
    }

    /// <summary>
    /// The target is set while the board is switched off, so that switching it on starts with the
    /// new letter. Help is set back to 0 after the light has begun to wait, so that Helped counts
    /// just what happens during the writing.
    /// </summary>
    private void Begin(LetterPath letter)
    {
        board.Object.ActiveSelf = false;
        board.SetTargetLetter(letter);
        board.Object.ActiveSelf = true;
        ways = letter.GenerateStrokePathPoints(board.pathSampleStep).ConvertAll(stroke => new Way(Array.ConvertAll(stroke.Points, board.Object.ToWorld)));
        play.RunUntil(() => board.currentHandleInstance is { IsWaiting: true }, $"the light of {letter.letter}");
        play.Run(0.4f);
        HandTutorial.Here!.ResetValues();
        HandTutorial.Here.Point(Light!.Object, Find.Named("Ahead"));
    }

    private void End()
    {
        play.RunUntil(() => board.Writing is not null, "the written letter");
        play.Run(0.2f);
        board.Writing!.Destroy();
    }

    /// <returns>Whether the finger was lifted on the way.</returns>
    private bool Trace(PathDragHandle light, Random luck, float late, float trembling, float lifts, float speed)
    {
        // The hand takes up the light where it stands, up to 0.3 beside it on either axis, and
        // trembles from a random phase.
        var (stroke, along, phase) = (light.currentStrokeIndex, light.Reached, luck.NextSingle() * 6);
        var way = ways[stroke];
        var place = way.At(along) + new Vector2(luck.NextSingle() - 0.5f, luck.NextSingle() - 0.5f) * 0.6f;
        var finger = play.Press(place);
        var isLifted = false;
        // The time allowed is that of the way at this speed plus 4 * late for the lagging hand to
        // catch up: 6 units at speed 3 with late = 0.2 give 2.8 seconds. A change of stroke ends
        // it too, since the next stroke needs a new press.
        for (var time = 0f; time < way.Length / speed + 4 * late && !isLifted && Light is { } led && !led.IsComplete() && led.currentStrokeIndex == stroke; time += Clock.Delta)
        {
            along += speed * Clock.Delta;
            var aim = way.At(along) + trembling * new Vector2(MathF.Sin(phase + time * 5), MathF.Sin(2 * phase + time * 7));
            // The hand closes a part of the gap at each step, so a larger late cuts corners more;
            // Min keeps it from shooting past the aim when a step is longer than late.
            place += (aim - place) * Math.Min(1, Clock.Delta / late);
            play.Move(finger, place);
            // The chance is scaled by the length of the step, so lifts is roughly the number of
            // lifts a second.
            isLifted = luck.NextSingle() < lifts * Clock.Delta;
        }
        play.Release(finger, place);
        return isLifted;
    }
}
