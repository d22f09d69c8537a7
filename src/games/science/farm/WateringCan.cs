namespace Velundra.Games.Science.Farm;

/// <summary>The can comes to any finger, so it takes none for itself: what lies under it can be touched. It only knows whether one tapped on it.</summary>
public sealed class WateringCan : Component
{
    private const float Reach = 1.6f;
    private const float Tap = 0.3f;

    private Vector2? touchedAt;

    public void Feel(Touch touch) => touchedAt = Vector2.Distance(touch.World, Position) < Reach ? touch.World : null;

    public bool WasTapped(Touch touch) => touchedAt is { } start && Vector2.Distance(touch.World, start) < Tap;
}
