namespace Velundra.Games.Daily.Pipes;

/// <summary>One way that the child opens.</summary>
public sealed class PipeRoundSettings
{
    public string roundName = "";
    public PipeTile goalTile = null!;

    /// <summary>Seconds before jetties turn by themselves.</summary>
    public float pauseBeforeRotation = 2;
    public List<TileRoundAction> tileActions = [];

    /// <summary>Who waits for tea at its end.</summary>
    public WaitingFriend friend = null!;

    /// <summary>Who sit at its dead ends.</summary>
    public List<Frog> frogs = [];

    /// <summary>Jetties that somebody turns before the child may.</summary>
    public IEnumerable<TileRoundAction> Turns =>
        tileActions.Where(action => action.rotateTile && action.tile.IsVisible && action.tile.CurrentDirection != action.targetDirection);
}

/// <summary>What a jetty does before the child's turn.</summary>
public sealed class TileRoundAction
{
    public PipeTile tile = null!;

    /// <summary>It comes into view.</summary>
    public bool spawnTile;

    /// <summary>It turns.</summary>
    public bool rotateTile;
    public Direction targetDirection;
    public SpinDirection spinDirection;
    public float rotationDuration = 0.5f;
}
