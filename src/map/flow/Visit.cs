namespace Velundra.Map;

/// <summary>The scene of the room that belongs to a house.</summary>
public sealed class LocationRewardMapping
{
    public string locationId = "";
    public string rewardSceneName = "";
}

public sealed record MiniGameResultData(string TaskId, bool Success);

/// <summary>Where a visit stands.</summary>
public enum VisitStage
{
    /// <summary>The child is in the town, or somewhere that is no business of the town.</summary>
    None,

    /// <summary>Games are on offer at the door.</summary>
    Choosing,
    Playing,

    /// <summary>The next scene, a room or the town, is about to open.</summary>
    Leaving,
    InRoom,
}

/// <summary>What the child does in a house.</summary>
/// <param name="House">Empty where somebody in the street has asked for help.</param>
/// <param name="Task">Null: nobody has sent the child here.</param>
public sealed record Visit(string House, TaskDefinition? Task = null)
{
    /// <summary>The one played last; empty before.</summary>
    public string Game { get; init; } = "";

    /// <summary>What it has earned is booked.</summary>
    public bool IsWon { get; init; }

    /// <summary>The child has taken the way out, and the town is about to open.</summary>
    public bool IsLeft { get; init; }

    public bool IsHelp => House.Length == 0;

    /// <summary>The town had asked for it.</summary>
    public bool HasEarned => IsWon && Task is not null;
}
