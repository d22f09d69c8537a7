using Velundra.Games.Art.Wizard;

namespace Velundra.Tests.Games.Art.Wizard;

public sealed class LetterTracingTests : IDisposable
{
    private readonly Play play = new("WizardGame");
    private readonly LetterGameplaySpawner board = Find.First<LetterGameplaySpawner>(inactive: true)!;
    private List<Way> ways = [];

    private PathDragHandle Light => board.currentHandleInstance!;

    /// <summary>Nobody picks a wand: the game itself doesn't begin.</summary>
    public LetterTracingTests() => Find.First<Wizard_SelectionFlow>()!.Enabled = false;

    public void Dispose() => play.Dispose();

    [Fact]
    public void EachLetterIsWrittenByATremblingFingerAndNotFromItsWrongEnd()
    {
        foreach (var letter in board.letterPrefabs)
        {
            Begin(letter);
            if (Vector2.Distance(ways[0].At(0), ways[0].At(ways[0].Length)) > 2 * Light.startRadius)
            {
                Lead(ways[0], 1, 0);
                Assert.True(Light.Reached == 0, $"{letter.letter} can be written from its end");
            }
            var presses = 0;
            for (; !Light.IsComplete(); presses++)
            {
                Assert.True(presses < 2 * ways.Count, $"{letter.letter} stops at {Light.Reached} of stroke {Light.currentStrokeIndex}");
                Lead(ways[Light.currentStrokeIndex], Light.Reached / ways[Light.currentStrokeIndex].Length, 1, trembling: 0.4f);
                play.RunUntil(() => Light.IsWaiting || Light.IsComplete(), "the next stroke");
            }
            play.RunUntil(() => board.Writing is not null, "the written letter");
            play.Run(0.2f);
            board.Writing!.Destroy();
        }
    }

    [Fact]
    public void AFingerThatCutsTheCornerIsWaitedFor()
    {
        Begin(board.letterPrefabs.First(letter => letter.letter == "ب"));
        play.Drag(ways[0].At(0), ways[0].At(ways[0].Length), 0.5f);
        Assert.InRange(Light.Reached, 0, ways[0].Length / 3);
    }

    [Fact]
    public void ScribblingLeadsNowhere()
    {
        var luck = new Random(1);
        var written = 0;
        foreach (var letter in board.letterPrefabs.Take(8))
        {
            Begin(letter);
            var finger = play.Press(Light.Position);
            for (var i = 0; i < 600; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 0.21f);
                play.Move(finger, board.Position + new Vector2(cos, sin) * 2.2f + new Vector2(luck.NextSingle(), luck.NextSingle()));
            }
            written += Light is { } light && light.Exists() && !light.IsComplete() ? 0 : 1;
            play.Release(finger, board.Position);
        }
        Assert.InRange(written, 0, 1);
    }

    private void Begin(LetterPath letter)
    {
        board.Object.ActiveSelf = false;
        board.SetTargetLetter(letter);
        board.Object.ActiveSelf = true;
        ways = letter.GenerateStrokePathPoints(board.pathSampleStep).ConvertAll(stroke => new Way(Array.ConvertAll(stroke.Points, board.Object.ToWorld)));
        play.RunUntil(() => board.currentHandleInstance is { IsWaiting: true }, $"the light of {letter.letter}");
        play.Run(0.4f);
    }

    private void Lead(Way way, float from, float to, float trembling = 0)
    {
        var finger = play.Press(way.At(from * way.Length));
        for (var i = 1; i <= 60; i++)
        {
            play.Move(finger, way.At((from + (to - from) * i / 60) * way.Length) + trembling * new Vector2(MathF.Sin(i * 0.2f), MathF.Sin(i * 0.31f)));
        }
        play.Release(finger, way.At(to * way.Length));
    }
}
