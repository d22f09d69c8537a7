namespace Velundra.Map;

/// <summary>The buttons of a map hop one after the other, to say that they can be touched.</summary>
public sealed class HopsInTurn : Component
{
    /// <summary>Nearer to the edge of the view a place isn't whole.</summary>
    private const float Edge = 1;

    public float every = 2.4f;

    /// <summary>Those that a finger can reach now.</summary>
    public IReadOnlyList<SceneObject> Seen
    {
        get
        {
            var (middle, half) = (Camera.Main.Position, new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight) - new Vector2(Edge));
            return [.. Object.Children.Where(place => place.IsActive && Math.Abs(place.Position.X - middle.X) < half.X && Math.Abs(place.Position.Y - middle.Y) < half.Y
                && Touches.InFrontOf(place, place.Position) is null)];
        }
    }

    protected override void OnEnable() => CallEvery(Next, every, every);

    protected override void OnDisable() => CancelCalls();

    private void Next()
    {
        if (Touches.AreAtRest && Seen is { Count: > 0 } seen)
        {
            Deck.Draw("MapHops", seen).Hop(0.06f);
        }
    }
}
