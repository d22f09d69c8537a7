namespace Velundra.Games.Cooking.Icecream;

/// <summary>A scoop: it hangs in the tongs, falls, and comes to rest in its hollow, or slips past the cone.</summary>
public sealed class ScopeDrop : Component
{
    /// <summary>A drop is judged after this time at the latest.</summary>
    private const float Longest = 2;

    /// <summary>So near to its hollow it lies in it, and so slowly it lies still.</summary>
    private const float Near = 0.5f;
    private const float Still = 0.25f;

    /// <summary>After its last fall it lay in its hollow.</summary>
    [NotInScene]
    public bool HasLanded { get; private set; }

    private Body Ball => Need<Body>();

    public void Hold(SceneObject grip, float size)
    {
        Freeze();
        Object.ActiveSelf = true;
        Object.LocalScale = new Vector2(size);
        Object.SetParent(grip);
        Object.LocalPosition = Vector2.Zero;
    }

    /// <summary>It stays where it is, in the air or anywhere.</summary>
    public void Freeze()
    {
        Ball.Kind = BodyKind.Kinematic;
        Ball.Velocity = Vector2.Zero;
    }

    /// <summary>Until it lies still, or is past the cone.</summary>
    /// <param name="hollow">Where it belongs.</param>
    public IEnumerator<Wait> Fall(Vector2 hollow)
    {
        Object.SetParent(null);
        Ball.Kind = BodyKind.Dynamic;
        Ball.Velocity = Vector2.Zero;
        Ball.WakeUp();
        var rest = 0f;
        for (var time = 0f; time < Longest && rest < 0.12f && Position.Y > hollow.Y - 1.5f; time += Clock.Delta)
        {
            yield return Wait.Frame;
            rest = Vector2.Distance(Position, hollow) < Near && Ball.Velocity.Length() < Still ? rest + Clock.Delta : 0;
        }
        HasLanded = Vector2.Distance(Position, hollow) < Near;
    }

    /// <summary>The next one lies in a hollow of its own, a little sunk into this one.</summary>
    public void Settle(Vector2 hollow)
    {
        Ball.Kind = BodyKind.Fixed;
        Need<CircleCollider>().Enabled = false;
        Object.MoveTo(hollow, 0.12f);
        Object.PunchScale(new Vector2(0.1f, -0.1f), 0.5f, 3);
    }
}
