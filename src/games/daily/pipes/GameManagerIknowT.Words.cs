namespace Velundra.Games.Daily.Pipes;

/// <summary>What is said on the way, and how it ends.</summary>
public sealed partial class GameManagerIknowT
{
    private const float BloomEvery = 0.07f;

    /// <summary>A scale in which everything sounds well together: the farther the way is open, the higher.</summary>
    private static readonly int[] Steps = [0, 3, 5, 7, 10, 12, 15, 17, 19];

    private static readonly string[] Friends = ["heron", "coot", "turtle", "otter"];

    /// <summary>What is special on the way to each of them.</summary>
    private static readonly string?[] Twists = [null, "bend", "fork", null];

    private int Round => currentRound is null ? 0 : rounds.IndexOf(currentRound);

    /// <summary>All open ways bloom, and the friends come over them with their glasses.</summary>
    protected override float Finale()
    {
        Run(Bloom());
        ZumiVoice.SayWhenQuiet(Line("end1"));
        ZumiVoice.SayWhenQuiet(Line("end2"));
        return 6.2f;
    }

    private void Introduce(int round)
    {
        bool IsDone() => roundCompleted || Round != round || isMoving;
        if (Twists[round] is { } twist && Plays.Number < 3)
        {
            ZumiVoice.SayWhenQuiet(Line(twist), IsDone);
        }
        if (rounds[round].roundName.StartsWith("forks", StringComparison.Ordinal))
        {
            ZumiVoice.SayWhenQuiet(Line("forks"), IsDone);
        }
        GameSounds.Narrator.SayWhenQuiet(Line($"to-{Friends[round]}"), IsDone);
    }

    /// <summary>After a tap that didn't open the way yet.</summary>
    private void Answer()
    {
        if (vain == 0)
        {
            Hint?.Succeed();
        }
        PointHint();
        if (currentRound!.frogs.Exists(frog => frog.Answers()))
        {
            ZumiVoice.SayWhenQuiet(Line("dead-end"), () => isMoving);
        }
        if (vain >= VainTaps)
        {
            vain = 0;
            Hint?.SetTutorial("click");
            Find.First<Reminder>()?.AskAgain();
        }
    }

    /// <summary>What there is to do now: the last crooked jetty, or the way as a whole.</summary>
    private SoundClip? Task()
    {
        if (!CanInteract)
        {
            return null;
        }
        var crooked = TapsLeft()?.FindAll(tap => tap.Taps > 0) ?? [];
        return Line(crooked switch
        {
            [{ Taps: 3 }] => "thrice",
            [_] => "nearly",
            _ => Deck.Draw("Pipes.asks", [$"to-{Friends[Round]}", "turn1", "turn2"]),
        });
    }

    private void Cheer()
    {
        if (Round % 2 == 0)
        {
            ZumiVoice.Remark(Line("run1"));
        }
        else
        {
            GameSounds.Narrator.Remark(Line("run2"));
        }
    }

    /// <summary>Beside the deck, where the leaf is free as soon as the jetty has turned.</summary>
    private void OpenFlower(PipeTile tile)
    {
        var free = Directions.All.First(direction => !tile.shape.IsOpen(tile.eventTargetDirection, direction)).GetOffset();
        var flower = bloom.Copy(null, tile.Position + new Vector2(free.X, free.Y) * 0.55f);
        flower.ScaleTo(flower.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    private IEnumerator<Wait> Bloom()
    {
        lagoon.Wake();
        var seen = new HashSet<PipeTile>();
        var way = walked.SelectMany(path => path).Where(seen.Add).ToList();
        for (var i = 0; i < way.Count; i++)
        {
            var tile = way[i];
            tile.Shine(true);
            if (tile.CurrentDirection != trodden[tile])
            {
                // Somebody has turned it since; the friends need it.
                tile.eventTargetDirection = trodden[tile];
                Run(tile.RotateToEventTarget(SpinDirection.Clockwise, 0.3f));
            }
            if (!tile.IsHeld)
            {
                OpenFlower(tile);
            }
            Sounds.PlayAt(bloomSound, tile.Position, 0.6f, MathF.Pow(2, Steps[i % Steps.Length] / 12f));
            yield return Wait.Seconds(BloomEvery);
        }
        // The last friend is there already; the others line up behind Zumi, who needs some room.
        for (var i = rounds.Count - 2; i >= 0; i--)
        {
            var steps = walked.Skip(i + 1).SelectMany(path => path.Skip(1)).Select(tile => tile.Position).ToList();
            var places = steps.SkipLast(rounds.Count - i).ToList();
            Run(rounds[i].friend!.ComeOver(places, clatter));
        }
        yield return Wait.Seconds(2.6f);
        playerAnimation?.PlayHappy();
    }
}
