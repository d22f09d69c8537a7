namespace Velundra.Kit;

/// <summary>Pictures of a single thing with all that lies on it, and of nothing else.</summary>
public static class Portraits
{
    /// <summary>Of the world's layers, the one that a thing stands on for its portrait.</summary>
    private const int Layer = 8;

    /// <summary>To be taken at a frame's end, when all has its place.</summary>
    /// <param name="thing">What is seen.</param>
    /// <param name="pixels">The picture's width and height.</param>
    /// <param name="size">Half of the height that it shows, in units; 0 shows all of the thing.</param>
    public static SKBitmap Take(SceneObject thing, int pixels, float size = 0)
    {
        var layers = new Dictionary<SceneObject, int>();
        Show(thing, layers);
        var camera = new SceneObject("PortraitCamera") { Position = thing.Position }.Add<OffScreenCamera>();
        camera.Sees = Layers.Mask(Layer);
        camera.Size = size;
        if (size == 0)
        {
            camera.Frame(thing);
        }
        var portrait = camera.Shoot(pixels, pixels);
        camera.Object.Destroy();
        foreach (var (part, layer) in layers)
        {
            part.Layer = layer;
        }
        return portrait;
    }

    private static void Show(SceneObject thing, Dictionary<SceneObject, int> layers)
    {
        layers[thing] = thing.Layer;
        thing.Layer = Layer;
        foreach (var child in thing.Children)
        {
            Show(child, layers);
        }
    }
}
