namespace Velundra.Kit;

/// <summary>
/// Where found things gather: they fly there in a bow, fall behind the front of whatever holds them, and lie one upon
/// the other.
/// </summary>
[InBundles]
public sealed class Heap : Component
{
    /// <summary>Where things come to lie.</summary>
    public Vector2[] places = [];

    /// <summary>Of what lies here, as a share of its size before.</summary>
    public float size = 0.62f;

    /// <summary>Their drawing order in the air, and that of the lowest that lies; the front stands between the two.</summary>
    public int flying = 30;
    public int lying = 12;

    /// <summary>Degrees by which things may lie askew.</summary>
    public float tilt = 20;

    public SoundClip? landing;

    private readonly List<SceneObject> load = [];

    /// <summary>Its picture flies on; the thing itself is the caller's to hide or to remove.</summary>
    public void Take(SpriteRenderer thing)
    {
        var copy = new SceneObject(thing.Object.Name) { Position = thing.Position, Angle = thing.Object.Angle, LocalScale = thing.Object.Scale };
        copy.Add<SpriteRenderer>().Picture = thing.Picture;
        Gather(copy);
    }

    /// <summary>The thing itself comes, and whatever it can do it does here as well.</summary>
    public void Gather(SceneObject thing)
    {
        thing.SetParent(Object);
        var sprite = thing.Need<SpriteRenderer>();
        sprite.Order = flying;
        var place = places[load.Count % places.Length];
        load.Add(thing);
        thing.JumpLocalTo(place, 1.6f, 0.75f).Then(() => Land(thing));
        thing.ScaleTo(size, 0.75f);
        thing.TurnShortTo(Chance.Range(-tilt, tilt), 0.75f);
        // On its way down it falls behind the front.
        var order = lying + load.Count;
        CallLater(() => sprite.Order = order, 0.5f);
    }

    /// <summary>Out of sight everything finds its child.</summary>
    public void Empty()
    {
        foreach (var thing in load)
        {
            thing.Destroy();
        }
        load.Clear();
    }

    private void Land(SceneObject thing)
    {
        thing.PunchScale(new Vector2(0.08f, -0.1f), 0.35f, 2);
        Sounds.PlayAt(landing, Position);
    }
}
