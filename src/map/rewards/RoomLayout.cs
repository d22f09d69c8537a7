using System.Text.Json.Serialization;

namespace Velundra.Map;

/// <summary>The lane in which a piece of furniture stands or hangs.</summary>
public enum EnvironmentCategory
{
    Floor,
    Wall,
    HybridCustom,
}

/// <summary>A piece of furniture, as far as its room's layout remembers it.</summary>
public interface IFurnishing
{
    int RewardId { get; }

    /// <summary>From its place in the lane.</summary>
    Vector2 MicroOffset { get; }
}

public sealed class SceneLayoutSaveData
{
    [JsonPropertyName("categories")]
    public List<SavedCategoryLayout> Categories { get; set; } = [];
}

public sealed class SavedCategoryLayout
{
    [JsonPropertyName("categoryName")]
    public string CategoryName { get; set; } = "";

    [JsonPropertyName("slots")]
    public List<SavedLayoutSlot> Slots { get; set; } = [];
}

public sealed record SavedLayoutSlot
{
    [JsonPropertyName("rewardId")]
    public int RewardId { get; set; }

    [JsonPropertyName("microOffset")]
    public SavedOffset MicroOffset { get; set; } = new();
}

public sealed record SavedOffset
{
    [JsonPropertyName("x")]
    public float X { get; set; }

    [JsonPropertyName("y")]
    public float Y { get; set; }
}

/// <summary>How older versions remembered the order of a lane, the same for every room.</summary>
public sealed class LegacySavedCategoryOrder
{
    [JsonPropertyName("rewardIds")]
    public List<int> RewardIds { get; set; } = [];
}
