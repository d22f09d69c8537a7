namespace Velundra.Kit;

/// <summary>
/// A place to which things are carried: a chest takes its key, a bin all that is red. It needs a collider. What doesn't belong here is
/// refused, never scolded. A tap on it calls what belongs here, or puts in what the child has lifted with a tap.
/// <code>&lt;DropPlace takes="apple pear" room="3" /&gt;</code>
/// </summary>
[InBundles]
public sealed class DropPlace : Component
{
    /// <summary>Tags of the things that belong here; without any, all do.</summary>
    public List<string> takes = [];

    /// <summary>So many more.</summary>
    public int room = int.MaxValue;

    /// <summary>A pot of icing, a stream: what was here goes on. Whoever is shown the way doesn't come back here.</summary>
    public bool isOnTheWay;

    /// <summary>Who lets something go on one of these means this place: on whoever sits at the plate, on a thought of apples.</summary>
    public List<SceneObject> also = [];

    public event Action<Carried>? Taken;

    public event Action<Carried>? Refused;

    /// <summary>
    /// Somebody still laughs about what doesn't belong here. What is let go here meanwhile waits, and is judged when that is over: the
    /// right thing is never sent away.
    /// </summary>
    [NotInScene]
    public bool IsBusy { get; set; }

    public bool IsOpen => this.Exists() && Enabled && Object.IsActive && room > 0;

    /// <summary>A tapped thing flew here in vain: the next one is to be carried.</summary>
    internal bool IsWary { get; set; }

    public bool Takes(SceneObject thing) => IsOpen && (takes.Count == 0 || takes.Contains(thing.Tag));

    /// <summary>"Here, perhaps!"</summary>
    public void Call() => Object.Hop(0.1f);

    /// <summary>Where something gets that is let go on this.</summary>
    internal static DropPlace? Of(SceneObject thing) =>
        thing.Get<DropPlace>() ?? Find.All<DropPlace>().FirstOrDefault(place => place.also.Contains(thing));

    internal void Take(Carried thing)
    {
        room--;
        IsWary = false;
        Taken?.Invoke(thing);
    }

    internal void Refuse(Carried thing)
    {
        Object.Refuse();
        Refused?.Invoke(thing);
    }

    protected override void OnClick(Touch touch)
    {
        if (Carried.Lifted is { } lifted)
        {
            // Where places overlap, the finger means the one to which it belongs.
            var under = Physics.AllAt(touch.World).Select(collider => Of(collider.Object));
            lifted.GoTo(under.FirstOrDefault(place => place?.Takes(lifted.Object) == true) ?? this);
            return;
        }
        foreach (var thing in Find.All<Carried>())
        {
            if (!thing.IsAtHome && Takes(thing.Object))
            {
                thing.Object.Hop(0.12f);
            }
        }
    }
}
