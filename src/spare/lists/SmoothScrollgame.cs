namespace Velundra.Spare;

/// <summary>Lets flicks go further and keeps an upright list from being pulled far beyond its ends.</summary>
public sealed class SmoothScrollgame : Component
{
    public ScrollView? scrollRect;

    /// <summary>How much faster the list leaves the finger.</summary>
    public float inertiaMultiplier = 1.2f;

    /// <summary>How far beyond its ends it may be, as a share of its whole way.</summary>
    public float elasticity = 0.15f;

    private bool wasDragged;

    protected override void OnLateFrame()
    {
        if (!scrollRect.Exists())
        {
            return;
        }
        // Once for each flick: in every frame, it would run away.
        if (wasDragged && !scrollRect.IsDragged && scrollRect.Velocity.Length() > 0.1f)
        {
            scrollRect.Velocity *= inertiaMultiplier;
        }
        wasDragged = scrollRect.IsDragged;
        var place = scrollRect.VerticalPosition;
        if (place < -elasticity || place > 1 + elasticity)
        {
            scrollRect.VerticalPosition = Math.Clamp(place, -elasticity, 1 + elasticity);
        }
    }
}
