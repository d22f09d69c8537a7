namespace Velundra.Games.Science.Maze;

/// <summary>How far a journey has come.</summary>
public enum StageState
{
    Idle,
    MovingToStart,
    SpawningPoints,
    Playing,
    ExitUnlocked,
    Finished,
}
