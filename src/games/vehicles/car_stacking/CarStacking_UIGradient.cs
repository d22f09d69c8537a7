namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>
/// The sky: one colour flows into another from the bottom to the top. Made of sprites, which cost nothing while they
/// stand still.
/// </summary>
public sealed class CarStacking_UIGradient : Component
{
    /// <summary>Fades towards the bottom, and lies over <see cref="under"/>.</summary>
    public SpriteRenderer over = null!;

    public SpriteRenderer under = null!;

    public Color TopColor
    {
        get => over.Tint;
        set => over.Tint = value;
    }

    public Color BottomColor
    {
        get => under.Tint;
        set => under.Tint = value;
    }

    public void UpdateColors(Color top, Color bottom) => (TopColor, BottomColor) = (top, bottom);

    public void BlendTo(Color top, Color bottom, float seconds)
    {
        over.TintTo(top, seconds).Ease(Ease.Linear);
        under.TintTo(bottom, seconds).Ease(Ease.Linear);
    }
}
