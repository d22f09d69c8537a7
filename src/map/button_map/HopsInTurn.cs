namespace Velundra.Map;

/// <summary>The buttons of a map hop one after the other, to say that they can be touched.</summary>
public sealed class HopsInTurn : Component
{
    public float every = 2.4f;

    protected override void OnEnable() => CallEvery(Next, every, every);

    protected override void OnDisable() => CancelCalls();

    private void Next()
    {
        var view = Camera.Main;
        var seen = Object.Children.Where(place => place.IsActive && Math.Abs(place.Position.X - view.Position.X) < view.HalfWidth).ToList();
        if (seen.Count > 0 && Touches.All.Count == 0)
        {
            Deck.Draw("MapHops", seen).Hop(0.06f);
        }
    }
}
