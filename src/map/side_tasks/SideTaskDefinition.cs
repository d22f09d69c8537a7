namespace Velundra.Map;

/// <summary>A game besides the tasks, and what it earns.</summary>
public sealed record SideTaskDefinition
{
    public string taskId { get; init; } = "";

    public string miniGameSceneName { get; init; } = "";

    public float heartHappiness_Reward { get; init; } = 50;
}
