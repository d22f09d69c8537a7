namespace Velundra.Games.Daily.Pipes;

/// <summary>One way that the child opens.</summary>
public sealed class PipeRoundSettings
{
    public string roundName = "";
    public PipeTile? goalTile;

    /// <summary>Lies on the goal until Zumi is there.</summary>
    public SpriteRenderer? goalMarker;

    /// <summary>Seconds before jetties turn by themselves.</summary>
    public float pauseBeforeRotation = 2;
    public List<TileRoundAction> tileActions = [];

    /// <summary>The game is won after it.</summary>
    public bool isLastRound;

    /// <summary>Who waits for tea at its end.</summary>
    public WaitingFriend? friend;

    /// <summary>Who sit at its dead ends.</summary>
    public List<Frog> frogs = [];
}

/// <summary>What a jetty does before the child's turn.</summary>
public sealed class TileRoundAction
{
    public PipeTile? tile;

    /// <summary>It comes into view.</summary>
    public bool spawnTile;

    /// <summary>It turns.</summary>
    public bool rotateTile;
    public Direction targetDirection;
    public SpinDirection spinDirection;
    public float rotationDuration = 0.5f;
}
