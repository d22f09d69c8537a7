namespace Velundra.App;

/// <summary>The land around the child's home, hill behind hill, in the light of the hour. It can pass by.</summary>
public sealed class Landscape : Component
{
    // Picture, the middle of it in the design drawing, and its share of the speed.
    private static readonly (string Name, float X, float Y, float Share)[] Layers =
    [
        ("sky", 960, 380, 0),
        ("ranges", 960, 520, 0.04f),
        ("peak", 795, 430, 0),
        ("hills-far", 960, 600, 0.16f),
        ("hills", 960, 790, 0.4f),
        ("meadow", 960, 830, 1),
    ];

    private readonly List<(SceneObject Layer, float Share)> moving = [];

    /// <summary>Units in a second by which the ground goes to the left.</summary>
    public float speed;

    /// <summary>morning, day, evening or night.</summary>
    public static string Hour => Clock.Time.Hour switch
    {
        >= 5 and < 10 => "morning",
        >= 10 and < 17 => "day",
        >= 17 and < 20 => "evening",
        _ => "night",
    };

    protected override void OnCreate()
    {
        // A portrait view is as much taller as it is narrower: the drawing has to fill it.
        var fits = Math.Max(1, Screen.Height / 1080);
        Object.LocalScale = new Vector2(fits);
        for (var i = 0; i < Layers.Length; i++)
        {
            var (name, x, y, share) = Layers[i];
            var layer = new SceneObject(name, Object) { LocalPosition = Screen.FromDesign(new Vector2(x, y), View.Landscape) };
            Show(layer, name, i);
            if (speed > 0 && share > 0)
            {
                var next = new SceneObject(name, layer) { LocalPosition = new Vector2(Width, 0) };
                Show(next, name, i);
                moving.Add((layer, share));
            }
        }
    }

    protected override void OnFrame()
    {
        foreach (var (layer, share) in moving)
        {
            var place = layer.LocalPosition;
            layer.LocalPosition = place with { X = (place.X - speed * share * Clock.Delta) % Width };
        }
    }

    private static float Width => 1920 / Screen.PixelsPerUnit;

    private static void Show(SceneObject layer, string name, int order)
    {
        var sprite = layer.Add<SpriteRenderer>();
        sprite.Picture = Content.Picture($"hub/{Hour}/{name}");
        sprite.SortingLayer = "Background";
        sprite.Order = order;
    }
}
