namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>One of the <see cref="PaintPots"/>.</summary>
public sealed class PaintPot : Component
{
    public PaintPots pots = null!;
    public SpriteRenderer paint = null!;

    public Color Colour => paint.Tint;

    public void Come(Color colour, float later)
    {
        paint.Tint = colour;
        Object.ActiveSelf = true;
        Object.ScaleTo(1, 0.4f).From(new Vector2(0.01f)).Ease(Ease.OutBack).After(later);
    }

    public void Go() => Object.ScaleTo(0.01f, 0.3f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    protected override void OnStart() => Object.ActiveSelf = false;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.2f);
        pots.Take(this);
    }
}
