namespace Velundra.Engine;

/// <summary>
/// By this another thing is taken: the sauce by its ladle, the board by its knife, the sponge by whatever is to be washed. A finger on it
/// means that thing; when that one hears no fingers, it is touched itself.
/// <code>&lt;Handle of="Board" /&gt;</code>
/// </summary>
[InBundles]
public sealed class Handle : Component
{
    public SceneObject? of;

    internal SceneObject? Taken => of is { IsActive: true } && TouchHandlers.Has(of, Callbacks.Touches) ? of : null;
}
