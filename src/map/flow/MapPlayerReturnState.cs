namespace Velundra.Map;

/// <summary>Remembers where the mascot left the town, until it is there again. Forgotten when the app ends.</summary>
public sealed class MapPlayerReturnState : Component
{
    [NotInScene]
    public static MapPlayerReturnState? Instance { get => Only<MapPlayerReturnState>.Here; private set => Only<MapPlayerReturnState>.Here = value; }

    /// <summary>The town has introduced itself since the app began.</summary>
    [NotInScene]
    public bool IsTownKnown { get; set; }

    [NotInScene]
    public bool HasReturnState { get; set; }

    [NotInScene]
    public Vector2 ReturnPosition { get; private set; }

    /// <summary>The house that was entered; empty where the mascot left from elsewhere.</summary>
    [NotInScene]
    public string ReturnLocationId { get; private set; } = "";

    /// <summary>What a house has remembered more exactly stays.</summary>
    public void Capture(SceneObject? player)
    {
        if (player is not null && !HasReturnState)
        {
            CaptureReturn(player.Position, "");
        }
    }

    public void CaptureReturn(Vector2 position, string locationId) =>
        (ReturnPosition, ReturnLocationId, HasReturnState) = (position, locationId, true);

    public void Clear() => HasReturnState = false;

    protected override void OnCreate()
    {
        if (Instance is null)
        {
            Instance = this;
            Scenes.Keep(Object);
        }
    }
}
