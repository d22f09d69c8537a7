namespace Velundra.Kit;

/// <summary>
/// What falls on it rides along, and what falls on that as well: a roof rack, a cart. A caught thing loses its
/// <see cref="Body"/> and hangs on this object, which has one itself: as a body it would slide off at the first stop.
/// <code>&lt;Body kind="Kinematic" /&gt; &lt;BoxCollider size="4 0.3" /&gt; &lt;Catcher takes="mouse" /&gt;</code>
/// </summary>
[InBundles]
public sealed class Catcher : Component
{
    /// <summary>Tags of what it catches; the rest bounces off. Without any, it catches all that falls.</summary>
    public List<string> takes = [];

    private readonly List<SceneObject> load = [];

    public event Action<SceneObject>? Caught;

    /// <summary>In the order in which it came.</summary>
    public IReadOnlyList<SceneObject> Load => load;

    /// <summary>Hands over what it has caught, to be shown elsewhere.</summary>
    public List<SceneObject> Unload()
    {
        List<SceneObject> all = [.. load];
        load.Clear();
        return all;
    }

    protected override void OnContactEnter(Collider other)
    {
        // What comes from the side or from below has bumped into it.
        if (other.IsTrigger || Contact.Now.Normal.Y > -0.5f || other.Object.GetAbove<Body>() is not { Kind: BodyKind.Dynamic } body
            || body.Object == Object || (takes.Count > 0 && !takes.Contains(body.Object.Tag)))
        {
            return;
        }
        var thing = body.Object;
        body.Destroy();
        thing.SetParent(Object);
        load.Add(thing);
        Caught?.Invoke(thing);
    }
}
