namespace Velundra.Map;

/// <summary>How plants and playthings of some names answer a finger: see <see cref="MapInteractable"/>.</summary>
public sealed class SceneryKind
{
    public string[] names = [];
    public SoundClip? sound;
    public SceneObject? effect;
    public float effectHeight;
    public float punch = 0.12f;
    public bool isFlower;
}

/// <summary>
/// Nothing in the town is dead, but hundreds of things that each wait for a finger would hold up its opening. So whatever is
/// touched learns to answer at that moment.
/// </summary>
public sealed class TownScenery : Component
{
    // A picture's corners are air.
    private const float Width = 0.3f;
    private const float Low = 0.05f;
    private const float High = 0.85f;

    public List<SceneryKind> kinds = [];

    [NotInScene]
    public static TownScenery? Instance { get => Only<TownScenery>.Here; private set => Only<TownScenery>.Here = value; }

    /// <summary>The nearest plant or plaything at a place.</summary>
    public MapInteractable? At(Vector2 place)
    {
        (SceneObject Thing, SceneryKind Kind)? nearest = null;
        foreach (var thing in Object.Children)
        {
            if (nearest is { } known && known.Thing.Position.Y <= thing.Position.Y)
            {
                continue;
            }
            if (Contains(thing, place) && kinds.Find(kind => kind.names.Contains(thing.Name)) is { } kind)
            {
                nearest = (thing, kind);
            }
        }
        return nearest is { } touched ? touched.Thing.Get<MapInteractable>() ?? Teach(touched.Thing, touched.Kind) : null;
    }

    /// <summary>Something stands there that answers a finger.</summary>
    public bool Has(Vector2 place) => Object.Children.Any(thing => Contains(thing, place) && kinds.Exists(kind => kind.names.Contains(thing.Name)));

    public bool Hides(Vector2 feet, Vector2 chest) => Object.Children.Any(thing => thing.Position.Y < feet.Y && Contains(thing, chest));

    protected override void OnCreate() => Instance = this;

    private static bool Contains(SceneObject thing, Vector2 place)
    {
        if (thing.Get<SpriteRenderer>() is not { Picture: { } picture } shown)
        {
            return false;
        }
        var size = new Vector2(picture.Width, picture.Height) / Screen.PixelsPerUnit;
        var way = place - thing.Position + size * shown.Pivot;
        var (x, y) = (way.X / size.X - 0.5f, way.Y / size.Y);
        return MathF.Abs(x) < Width && y is > Low and < High;
    }

    private static MapInteractable Teach(SceneObject thing, SceneryKind kind) => (MapInteractable)thing.Add(new MapInteractable
    {
        interactionSfxClips = kind.sound is null ? [] : [kind.sound],
        interactionEffectPrefab = kind.effect,
        vfxYOffset = kind.effectHeight,
        punchAmount = kind.punch,
        Flower = kind.isFlower,
    });
}
