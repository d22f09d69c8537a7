namespace Velundra.Kit;

/// <summary>
/// The land around the child's home, hill behind hill, in the light of the hour. It can pass by. Beside an upright view
/// it goes on to the edges of the window.
/// </summary>
[InBundles]
public sealed class Landscape : Component
{
    private const float Width = 1920 / Screen.PixelsPerUnit;

    // One design pixel over each other: between two that only touch, the sky would shine through.
    private const float Repeat = Width - 1 / Screen.PixelsPerUnit;

    // Picture, the middle of it in the design drawing, and its share of the speed; from far to near.
    private static readonly (string Name, float X, float Y, float Share)[] Land =
    [
        ("ranges", 960, 430, 0.04f),
        ("peak", 795, 335, 0),
        ("hills-far", 960, 495, 0.16f),
        ("hills", 960, 595, 0.4f),
        ("meadow", 960, 830, 1),
    ];

    private static readonly (string Name, float X, float Y)[] Clouds = [("cloud-1", 1430, 190), ("cloud-2", 420, 300), ("cloud-3", 1660, 330)];

    private readonly List<(SceneObject Layer, float Share)> moving = [];
    private readonly List<SceneObject> clouds = [];
    private int order;
    private bool isUpright;

    /// <summary>Somebody who walks to the right on the spot: the ground goes by under the feet.</summary>
    public Puppet? walker;

    /// <summary>morning, day, evening or night: the hub's pictures of the land are there for each.</summary>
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
        Object.LocalScale = new Vector2(Math.Max(1, Screen.Height / 1080));
        var hour = Hour;
        var isNight = hour == "night";
        Add($"{hour}/sky", 960, 240);
        if (isNight)
        {
            Add("night-stars", 960, 250);
        }
        Add(isNight ? "moon" : "sun", 290, hour is "morning" or "evening" ? 330 : 230);
        clouds.AddRange(Clouds.Select(cloud => Add($"{hour}/{cloud.Name}", cloud.X, cloud.Y)));
        foreach (var (name, x, y, share) in Land)
        {
            var layer = Add($"{hour}/{name}", x, y);
            if (walker is not null && share > 0)
            {
                Show(new SceneObject(name, layer) { LocalPosition = new Vector2(Repeat, 0) }, $"{hour}/{name}", order);
                moving.Add((layer, share));
            }
        }
        isUpright = Screen.Height > Screen.Width;
        if (isUpright)
        {
            GoOnBesideView();
        }
    }

    private void GoOnBesideView()
    {
        const int Own = 31;
        foreach (var layer in Object.Children)
        {
            layer.Layer = Own;
        }
        var camera = new SceneObject("Wide", Object).Add<OffScreenCamera>();
        (camera.Size, camera.Sees) = (Screen.Height / Screen.PixelsPerUnit / 2, Layers.Mask(Own));
        var surround = Object.Add<Surround>();
        (surround.Picture, surround.HasShadow) = (Content.MakePicture(camera.Shoot(1920, 1080)), false);
    }

    protected override void OnFrame()
    {
        if (isUpright)
        {
            // A cloud could not drift out of the view into the still picture beside it.
            return;
        }
        var speed = walker?.WalkSpeed ?? 0;
        foreach (var (layer, share) in moving)
        {
            Shift(layer, speed * share, -Repeat, Repeat);
        }
        foreach (var cloud in clouds)
        {
            Shift(cloud, 0.12f + speed * 0.02f, -Width * 0.6f, Width * 1.2f);
        }
    }

    /// <summary>Leftwards, and from beyond the edge back to the other side.</summary>
    private static void Shift(SceneObject layer, float speed, float edge, float back)
    {
        var place = layer.LocalPosition;
        place.X -= speed * Clock.Delta;
        layer.LocalPosition = place.X < edge ? place with { X = place.X + back } : place;
    }

    private SceneObject Add(string picture, float x, float y)
    {
        var layer = new SceneObject(picture, Object) { LocalPosition = Screen.FromDesign(new Vector2(x, y), View.Landscape) };
        Show(layer, picture, ++order);
        return layer;
    }

    private static void Show(SceneObject layer, string picture, int order)
    {
        var sprite = layer.Add<SpriteRenderer>();
        sprite.Picture = Content.Picture($"land/{picture}");
        sprite.SortingLayer = "Background";
        sprite.Order = order;
    }
}
