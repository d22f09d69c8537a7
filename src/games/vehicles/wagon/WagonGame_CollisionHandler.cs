using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Wagon;

/// <summary>
/// What falls on the bus: who is wanted plumps onto its roof and takes a seat; a pillow puts it to sleep, ice freezes it, a
/// magnet draws the umbrellas over. Whoever is not wanted hops off again.
/// </summary>
public sealed class WagonGame_CollisionHandler : Component
{
    private const float Seat = 0.82f;

    /// <summary>A pulled one is let go so far above the roof.</summary>
    private const float Above = 1.1f;

    public WagonGame_GameManager gameManager = null!;
    public WagonGame_Controller controller = null!;
    public Catcher roof = null!;
    public Car bus = null!;

    /// <summary>Where the feet of the passengers stand, from the middle of the bus.</summary>
    public float floor = 1.35f;
    public float asleep = 3;
    public float frozen = 3;
    public float magnetDuration = 5;
    public float magnetPullSpeed = 8;

    /// <summary>How far the magnet reaches.</summary>
    public float magnetReach = 6;

    public SceneObject zParent = null!;
    public SpriteRenderer frost = null!;
    public SceneObject magnet = null!;
    public SoundClip? plump;
    public SoundClip? snore;
    public SoundClip? freeze;
    public SoundClip? pull;

    private readonly List<WagonGame_Item> passengers = [];
    private double magnetEnds;
    private int blocks;

    /// <summary>Something that isn't wanted has touched the bus: its tag, or nothing for an animal.</summary>
    public event Action<string>? Touched;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<WagonGame_Item> Passengers => passengers;

    /// <summary>They get off.</summary>
    public void Empty()
    {
        foreach (var passenger in passengers)
        {
            passenger.Object.Destroy();
        }
        passengers.Clear();
        roof.Unload();
    }

    protected override void OnCreate() => roof.Caught += Settle;

    protected override void OnFrame()
    {
        magnet.Switch(Clock.Now < magnetEnds && (Clock.Now < magnetEnds - 1.2f || Clock.Now % 0.2f < 0.1f));
        if (Clock.Now < magnetEnds)
        {
            Pull();
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<WagonGame_Item>() is not { IsInTheAir: true } item)
        {
            return;
        }
        Touched?.Invoke(item.kind.tag);
        switch (item.kind.tag)
        {
            case "Pillow":
                Attach(item);
                Run(Sleep());
                break;
            case "Ice":
                Attach(item);
                Run(Freeze());
                break;
            case "Magnet":
                Attach(item);
                magnetEnds = Clock.Now + magnetDuration;
                Sounds.PlayAt(pull, Position);
                break;
            case "Target":
                // Who had come from above would sit by now: it slides down the window.
                break;
            default:
                // Not their bus: they bounce off.
                Sounds.PlayAt(Content.Sound("effects/boing"), item.Position, 0.6f);
                item.FlyOff(item.Position.X < Position.X ? -1 : 1);
                break;
        }
    }

    /// <summary>Plumps down, and shuffles to the free seat that is nearest.</summary>
    private void Settle(SceneObject thing)
    {
        var item = thing.Need<WagonGame_Item>();
        item.Need<Collider>().Enabled = false;
        item.LoseUmbrella();
        var taken = passengers.Select(passenger => passenger.seat).ToHashSet();
        var x = thing.Position.X - Position.X;
        item.seat = Enumerable.Range(-2, 5).Where(seat => !taken.Contains(seat)).DefaultIfEmpty(0).MinBy(seat => Math.Abs(seat * Seat - x));
        passengers.Add(item);
        Sounds.PlayAt(plump, Position);
        bus.Object.PunchScale(new Vector2(0.02f, -0.06f), 0.4f, 2);
        thing.JumpLocalTo(Object.ToLocal(Position + new Vector2(item.seat * Seat, floor)), 0.7f, 0.4f);
        gameManager.AddScore();
    }

    /// <summary>All who are wanted and near come to the roof by themselves.</summary>
    private void Pull()
    {
        foreach (var item in Find.All<WagonGame_Item>())
        {
            if (item is not { IsInTheAir: true, kind.tag: "Target" } || item.Get<Body>() is null || Vector2.Distance(item.Position, Position) > magnetReach || item.Position.Y < Position.Y + floor)
            {
                continue;
            }
            var way = Position.X - item.Position.X;
            item.Position += new Vector2(Math.Clamp(way, -magnetPullSpeed * Clock.Delta, magnetPullSpeed * Clock.Delta), Math.Abs(way) < Above ? -2 * Clock.Delta : 0);
        }
    }

    /// <summary>It sticks to the bus, blinks and is gone.</summary>
    private void Attach(WagonGame_Item item)
    {
        item.Need<Collider>().Enabled = false;
        item.Get<Body>()?.Destroy();
        item.LoseUmbrella();
        item.Object.SetParent(Object);
        item.Object.MoveLocalTo(new Vector2(0, 0.9f), 0.4f).Ease(Ease.InOutSine);
        item.Object.ScaleTo(0, 0.3f).After(0.7f).Then(() => item.Object.Destroy());
    }

    private IEnumerator<Wait> Sleep()
    {
        Block(true);
        zParent.ActiveSelf = true;
        bus.Do("Sleep");
        Sounds.PlayAt(snore, Position);
        yield return Wait.Seconds(asleep);
        zParent.ActiveSelf = false;
        bus.Rest();
        Block(false);
    }

    private IEnumerator<Wait> Freeze()
    {
        Block(true);
        Sounds.PlayAt(freeze, Position);
        frost.Object.ActiveSelf = true;
        yield return frost.FadeTo(1, frozen * 0.15f).Ease(Ease.OutQuad);
        bus.Object.PunchPlace(new Vector2(0.05f, 0), frozen * 0.6f, 24, 0.2f);
        yield return Wait.Seconds(frozen * 0.55f);
        yield return frost.FadeTo(0, frozen * 0.3f);
        frost.Object.ActiveSelf = false;
        Block(false);
    }

    /// <summary>Asleep and frozen at once: it drives again when both are over.</summary>
    private void Block(bool on)
    {
        blocks += on ? 1 : -1;
        if (!gameManager.IsParking)
        {
            controller.canDrive = blocks == 0;
        }
    }
}
