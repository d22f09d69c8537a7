namespace Velundra.Map;

/// <summary>One thing to do in the town: which house to go to, what to play there, and what it earns.</summary>
public sealed record TaskDefinition
{
    public string TaskId { get; init; } = "";

    /// <summary>The house.</summary>
    public string TargetLocationId { get; init; } = "";

    /// <summary>What the house offers: SelectHomeGames, SelectPoliceGames, SelectIceCreamGames, SelectGarageGames or SelectAllGames.</summary>
    public string Methode { get; init; } = "";

    /// <summary>The game that is surely among those on offer.</summary>
    public GamePurchaseData? Game { get; init; }

    public TaskDefinition? NextTask { get; set; }

    public int CoinsReward { get; init; }

    public string UnlocksLocationId { get; init; } = "";

    public int StarsReward { get; init; }

    public float HeartHappinessReward { get; init; }
}
