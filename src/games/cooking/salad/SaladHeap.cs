namespace Velundra.Games.Cooking.Salad;

/// <summary>
/// All that lies in a bowl, each bit by itself. What comes in falls where there is room; a spoon takes along what it meets,
/// so that the salad is mixed just as the child has stirred it.
/// </summary>
public sealed class SaladHeap : Component
{
    /// <summary>How far a spoon is felt.</summary>
    private const float Spoon = 1.1f;

    /// <summary>Below this number of the drawing order lies lettuce.</summary>
    private const int Leaves = 40;
    private const string Leaf = "Leaf";

    /// <summary>Of the bowl, in its own units.</summary>
    public float radius = 2.3f;

    /// <summary>Lettuce, on which the rest lies.</summary>
    public Picture? leaf;
    public int leaves = 11;

    private readonly List<SceneObject> bits = [];

    /// <summary>Where each lies, or will in a moment; in radii.</summary>
    private readonly Dictionary<SceneObject, Vector2> places = [];
    private int top = Leaves;
    private int low = 1;

    /// <summary>Something falls in.</summary>
    /// <param name="picture">What.</param>
    /// <param name="from">Where it comes from, in the world.</param>
    /// <param name="size">As a share of its picture's.</param>
    public void Add(Picture? picture, Vector2 from, float size)
    {
        var bit = new SceneObject("Bit", Object) { Position = from, LocalScale = new Vector2(size) };
        bit.Add<SpriteRenderer>().Picture = picture;
        Receive(bit, bit.LocalScale);
    }

    /// <summary>Something that lay elsewhere, in this size there.</summary>
    public void Receive(SceneObject bit, Vector2 size)
    {
        bit.StopTweens();
        bit.SetParent(Object);
        bit.LocalScale = size;
        bits.Add(bit);
        bit.Need<SpriteRenderer>().Order = bit.Tag == Leaf ? low++ : top++;
        places[bit] = Common.KitchenItem.FreeSpot(places.Values) * 1.16f;
        bit.MoveLocalTo(places[bit] * radius, Chance.Range(0.25f, 0.45f)).Ease(Ease.InQuad);
        bit.TurnTo(Chance.Range(0f, 360), 0.4f);
    }

    /// <summary>One of so many scoops, with something of everything.</summary>
    public List<SceneObject> Take(int scoops)
    {
        var taken = bits.Where((_, i) => i % Math.Max(1, scoops) == 0).ToList();
        bits.RemoveAll(taken.Contains);
        taken.ForEach(bit => places.Remove(bit));
        return taken;
    }

    /// <param name="at">The spoon, in the world.</param>
    /// <param name="way">Its way since the last frame.</param>
    public void Stir(Vector2 at, Vector2 way)
    {
        var (place, step) = (Object.ToLocal(at), way / Object.Scale);
        foreach (var bit in bits)
        {
            var near = 1 - Vector2.Distance(bit.LocalPosition, place) / Spoon;
            if (near <= 0)
            {
                continue;
            }
            bit.StopTweens();
            var swirl = new Vector2(-step.Y, step.X) * Chance.Range(-0.6f, 0.6f);
            bit.LocalPosition = Within(bit.LocalPosition + (step + swirl) * near);
            places[bit] = bit.LocalPosition / radius;
            bit.LocalAngle += 60 * near * step.Length();
            if (bit.Tag != Leaf && Chance.OneIn(14))
            {
                // What lay below comes up.
                bit.Need<SpriteRenderer>().Order = Chance.Range(Leaves, top);
            }
        }
    }

    protected override void OnStart()
    {
        for (var i = 0; i < leaves; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var lettuce = new SceneObject("Bit", Object) { LocalPosition = new Vector2(cos, sin) * radius * 0.78f * MathF.Sqrt((i + 0.5f) / leaves), LocalAngle = i * 71 };
            var sprite = lettuce.Add<SpriteRenderer>();
            (sprite.Picture, sprite.Order, lettuce.Tag) = (leaf, low++, Leaf);
            bits.Add(lettuce);
        }
    }

    private Vector2 Within(Vector2 place)
    {
        var most = radius * 0.92f;
        return place.Length() > most ? Vector2.Normalize(place) * most : place;
    }
}
