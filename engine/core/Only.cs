namespace Velundra.Engine;

/// <summary>
/// The only component of its kind, for a static that leads to it; null when it has gone. A plain static would hold all of its scene
/// until the next of its kind comes.
/// </summary>
public static class Only<T>
    where T : Component
{
    private static readonly WeakReference<T?> known = new(null);

    public static T? Here
    {
        get => known.TryGetTarget(out var thing) && thing.Exists() ? thing : null;
        set => known.SetTarget(value);
    }
}
