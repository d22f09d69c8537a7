namespace Velundra.Games.Vehicles.Garage;

/// <summary>One of the things of an <see cref="Offer"/>.</summary>
public class Offered : Component
{
    public Offer offer = null!;

    public void Come(float later)
    {
        Object.ActiveSelf = true;
        Object.ScaleTo(1, 0.4f).From(new Vector2(0.01f)).Ease(Ease.OutBack).After(later);
    }

    public void Go() => Object.ScaleTo(0.01f, 0.3f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    protected override void OnStart() => Object.ActiveSelf = false;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.2f);
        offer.Take(this);
    }
}
