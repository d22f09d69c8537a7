/*
 * Looks up the stage, player and button that the scene left unset, opens a play report and sends
 * the player into the stage. Each frame the stage's percentage is copied into that report. When
 * the journey is over, the stage calls back through Instance, which sets 100 and finishes the
 * report.
 */
namespace Velundra.Games.Science.Maze;

/// <summary>Starts the stage of this scene, and keeps account of it for the way out.</summary>
public sealed class MazeGameManager : Component
{
    public MazeStageController? stage;
    public PlayerController? player;
    public HoldButton? holdButton;

    private PlayReport? report;

    [NotInScene]
    public static MazeGameManager? Instance => Find.First<MazeGameManager>();

    [NotInScene]
    public float progressPercent { get; private set; }

    public int CurrentStageNumber => stage?.stageNumber ?? 1;

    public MazeStageController? GetCurrentStage() => stage;

    public void OnStageCompleted()
    {
        progressPercent = report!.Progress = 100;
        OnRewardCompleted();
    }

    public void OnRewardCompleted() => report?.Finish();

    protected override void OnStart()
    {
        stage ??= Find.First<MazeStageController>();
        player ??= Find.First<PlayerController>();
        holdButton ??= Find.First<HoldButton>();
        report = PlayReport.Begin(this, "MazeGame", 7, holdButton);
        if (stage is null || player is null)
        {
            Log.Error("❌ Stage or Player is not assigned in MazeGameManager!");
            return;
        }
        stage.StartStage(player);
    }

    protected override void OnFrame()
    {
        if (stage is not null && report is not null)
        {
            // One of two sights collected gives 90 * 1 / 2 = 45; the stage returns 100 only in its
            // Finished state.
            progressPercent = report.Progress = stage.GetStageProgressPercent();
        }
    }
}
