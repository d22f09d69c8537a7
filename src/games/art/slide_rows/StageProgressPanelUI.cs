namespace Velundra.Games.Art.SlideRows;

/// <summary>The frames on the roof: who has been built looks out of them to the end.</summary>
public sealed class StageProgressPanelUI : Component
{
    public List<LockSlotUI> lockSlots = [];

    /// <param name="stage">From 1.</param>
    /// <param name="icon">Who it is.</param>
    public void Unlock(int stage, Picture icon) => lockSlots.ElementAtOrDefault(stage - 1)?.Unlock(icon);
}
