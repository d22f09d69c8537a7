namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// The pliers bite the nail they come to. It resists a little, pops out, and goes along until it is dropped over the bucket.
/// Let go elsewhere, it stays between the jaws.
/// </summary>
public sealed class Pliers : CarTool
{
    /// <summary>So far one has to pull.</summary>
    private const float Tight = 0.7f;

    public float intractRange = 1.1f;
    public float trashCanIntractRange = 1.9f;
    public SceneObject trashCan = null!;
    public ParticleSystem smokePuff = null!;
    public ParticleSystem succsessEffect = null!;
    public Picture open = null!;
    public Picture shut = null!;
    public SoundClip? bite;
    public SoundClip? pop;
    public SoundClip? drop;

    private Nail? carriedTrash;
    private bool isOut;

    public Pliers()
    {
        tip = new Vector2(-0.62f, 0.78f);
    }

    /// <summary>Nails in the bucket.</summary>
    [NotInScene]
    public int prgrass { get; private set; }

    public bool hasTrash => carriedTrash is not null;

    protected override Vector2? ToDo => hasTrash ? trashCan.Position + new Vector2(0, 1.1f)
        : Car.nails.Count > 0 ? Car.nails.MinBy(nail => Vector2.Distance(nail.head.Position, Position))!.head.Position : null;

    protected override bool HasDone => Car.nails.Count == 0 && !hasTrash;

    /// <summary>It holds still.</summary>
    protected override Vector2 Rub(double time) => Vector2.Zero;

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (carriedTrash is not null)
        {
            Pull(carriedTrash, to);
        }
        else if (Car.nails.Find(nail => Vector2.Distance(nail.head.Position, to) < intractRange * Longer) is { } near)
        {
            carriedTrash = near;
            isOut = false;
            Hit();
            Need<SpriteRenderer>().Picture = shut;
            Sounds.PlayAt(bite, to, 0.6f);
            Succeed();
        }
    }

    private void Pull(Nail nail, Vector2 jaws)
    {
        if (!isOut)
        {
            // It stretches, and the car leans after it.
            var way = jaws - nail.head.Position;
            nail.Object.LocalScale = new Vector2(1 + Math.Min(way.Length(), Tight) * 0.3f);
            if (way.Length() < Tight)
            {
                return;
            }
            isOut = true;
            nail.Object.LocalScale = Vector2.One;
            smokePuff.Position = nail.Position;
            smokePuff.Play();
            Sounds.PlayAt(pop, jaws, 0.9f, 1 + 0.12f * prgrass);
            gms.selectedCar!.Car.Do("Land");
            nail.Object.SetParent(Object);
            nail.Need<SpriteRenderer>().Order = 29;
            nail.Object.MoveLocalTo(tip + nail.Position - nail.head.Position, 0.12f);
            tms.Pulled();
        }
        if (Vector2.Distance(jaws, trashCan.Position + new Vector2(0, 0.9f)) < trashCanIntractRange * Longer)
        {
            Drop(nail);
        }
    }

    private void Drop(Nail nail)
    {
        carriedTrash = null;
        Hit();
        Car.nails.Remove(nail);
        prgrass++;
        Need<SpriteRenderer>().Picture = open;
        nail.Object.SetParent(null);
        nail.Need<SpriteRenderer>().Order = 11;
        nail.Object.JumpTo(trashCan.Position + new Vector2(0, 0.2f), 0.7f, 0.4f).Then(() =>
        {
            nail.Object.Destroy();
            trashCan.Hop(0.12f);
            succsessEffect.Play();
            Sounds.PlayAt(drop, trashCan.Position, 0.8f);
        });
        Succeed();
        tms.Again();
    }
}
