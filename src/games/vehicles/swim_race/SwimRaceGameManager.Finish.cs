using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>From the last answer to the cut rope.</summary>
public sealed partial class SwimRaceGameManager
{
    /// <summary>Units before the view at which the finish is put up.</summary>
    public float finishSpawnAheadDistance = 18;
    public float cameraLeadDuration = 1.8f;
    public Ease cameraLeadEase = Ease.InOutSine;
    public float cameraFinishOffsetX;
    public float winnerSprintDuration = 2.5f;

    private bool hasWon;

    /// <summary>The finish is coming.</summary>
    public event Action? Ended;

    /// <summary>The game's own end, between the cut rope and what comes next.</summary>
    [NotInScene]
    public Func<IEnumerator<Wait>>? Finale { get; set; }

    private void End()
    {
        hasEnded = true;
        questionBar!.HideQuestionUI();
        trackScroller!.SpawnFinishLineAt(cameraTransform!.Position.X + finishSpawnAheadDistance);
        Ended?.Invoke();
        if (trackScroller.finishLineChunk is { } finish)
        {
            Run(Lead(finish));
        }
        else
        {
            Win();
        }
    }

    /// <summary>The view goes ahead to the finish, and there they come.</summary>
    private IEnumerator<Wait> Lead(SceneObject finish)
    {
        var view = cameraTransform!;
        var from = view.Position;
        yield return this.Change(0, 1, cameraLeadDuration, part => view.Position = new Vector2(from.X + (finish.Position.X + cameraFinishOffsetX - from.X) * part, from.Y)).Ease(cameraLeadEase);
        trackScroller!.StopScrolling(0.4f);
        yield return this.Change(0, 1, 0.4f, _ => view.Position = new Vector2(finish.Position.X + cameraFinishOffsetX, from.Y));
        Sprint(finish.Position.X);
    }

    private void Sprint(float x)
    {
        var winner = characterController?.GetWinner();
        if (winner?.swimmerTransform is not { } first)
        {
            Win();
            return;
        }
        var rope = trackScroller!.finishRope;
        winner.moveTween?.Stop();
        winner.moveTween = first.MoveXTo(x + 1.8f, winnerSprintDuration).Ease(Ease.OutSine)
            .EachFrame(() =>
            {
                if (first.Position.X >= x - 0.1f)
                {
                    rope?.PlayCutAnimation();
                }
            })
            .Then(() =>
            {
                characterController!.OnRaceFinished(winner);
                Win();
            });
        var place = 0;
        foreach (var other in characterController!.GetAllSwimmers().Where(other => other != winner && other.swimmerTransform is not null))
        {
            place++;
            other.moveTween?.Stop();
            other.moveTween = other.swimmerTransform!.MoveXTo(x - 0.8f * place, winnerSprintDuration + 0.5f).After(0.35f * place).Ease(Ease.OutSine);
        }
    }

    /// <summary>Once, and also where a rope is missing.</summary>
    private void Win()
    {
        if (hasWon)
        {
            return;
        }
        hasWon = true;
        Find.First<targetFrameRate>()?.GrantWinReward();
        RaceQuiz.KeepScore(Rounds!);
        GameEnd.Begin();
        Run(WinRoutine());
    }

    private IEnumerator<Wait> WinRoutine()
    {
        if (Finale is not null)
        {
            yield return Run(Finale());
        }
        GameEnd.ShowWhatIsNext();
    }
}
