namespace Velundra.Games.Vehicles.Wagon;

/// <summary>Lets it rain animals: mostly those who are wanted, now and then others, and things that do something to the bus.</summary>
public sealed class WagonGame_Spawner : Component
{
    /// <summary>Two that follow each other fall at least so far apart.</summary>
    private const float Apart = 2.4f;

    /// <summary>How far the bus gets while somebody falls.</summary>
    private const float Reach = 6.5f;

    /// <summary>Nearer than this they fall onto a bus that stands still; only one in <see cref="Lucky"/> does, and none while nobody drives.</summary>
    private const float Onto = 2.9f;
    private const int Lucky = 5;

    /// <summary>Of so many wanted ones in a full bag, one has each other thing for company.</summary>
    public int targetFrequency = 8;
    public List<Item> items = [];
    public SceneObject itemPrefab = null!;
    public SceneObject wagon = null!;
    public SceneObject? despawnParticle;
    public float spawnInterval = 1.8f;

    /// <summary>Half of the width in which they fall, and the height.</summary>
    public Vector2 fallArea = new(7.4f, 5.9f);

    /// <summary>The road ends here.</summary>
    public float farthest = 9.6f;

    [NotInScene]
    public bool startSpawn;

    [NotInScene]
    public bool gameIsFinished;

    /// <summary>It is dark: they carry lanterns.</summary>
    [NotInScene]
    public bool haveLanterns;

    /// <summary>Their umbrellas hide them but for their feet.</summary>
    [NotInScene]
    public bool areHidden;

    private readonly List<Item> bag = [];
    private float last;

    public event Action<WagonGame_Item>? Missed;

    public Item Target { get; private set; } = null!;

    public IEnumerable<WagonGame_Item> Falling => Find.All<WagonGame_Item>().Where(item => item.IsInTheAir);

    /// <summary>The animal that is wanted now; the one before is like all others again.</summary>
    public void SetTargetItem(int index)
    {
        foreach (var item in items.Where(item => item.index >= 0))
        {
            (item.frequency, item.tag) = item.index == index ? (targetFrequency, "Target") : (1, "");
        }
        Target = items.Find(item => item.index == index)!;
        bag.Clear();
    }

    /// <summary>Whoever is still in the air pops out of the picture.</summary>
    public void DespawnItems()
    {
        foreach (var item in Falling.ToList())
        {
            despawnParticle?.Copy(null, item.Position).Destroy(2);
            item.Object.Destroy();
        }
    }

    protected override void OnStart() => Run(Rain());

    private IEnumerator<Wait> Rain()
    {
        while (true)
        {
            yield return Wait.Until(() => startSpawn && !gameIsFinished);
            Spawn(Next());
            yield return Wait.Seconds(spawnInterval);
        }
    }

    /// <summary>As often as its frequency says, but without a drought: all come before any comes again.</summary>
    private Item Next()
    {
        if (bag.Count == 0)
        {
            var others = items.Where(item => item.index >= 0 && item != Target).ToList();
            Chance.Shuffle(others);
            bag.AddRange(items.Where(item => item.index < 0).Concat(others.Take(5)));
            Chance.Shuffle(bag);
            for (var i = 0; i < Target.frequency; i++)
            {
                // Every other one, more or less.
                bag.Insert(Math.Min(bag.Count, i * 2 + Chance.Range(0, i > 0 ? 2 : 1)), Target);
            }
        }
        var next = bag[0];
        bag.RemoveAt(0);
        return next;
    }

    private void Spawn(Item kind)
    {
        var (left, right) = (Camera.Main.Position.X - fallArea.X, Camera.Main.Position.X + fallArea.X);
        var x = last;
        var least = (kind == Target && !Chance.OneIn(Lucky)) || wagon.Need<WagonGame_Controller>().IsAlone ? Onto : 0;
        for (var trial = 0; trial < 20 && (trial == 0 || Math.Abs(x - last) < Apart || Math.Abs(x - wagon.Position.X) > Reach || Math.Abs(x - wagon.Position.X) < least); trial++)
        {
            x = Chance.Range(Math.Max(left, -farthest), Math.Min(right, farthest));
        }
        last = x;
        Make(kind, new Vector2(x, fallArea.Y));
    }

    public WagonGame_Item Make(Item kind, Vector2 place)
    {
        var item = itemPrefab.Copy<WagonGame_Item>(null, place);
        item.kind = kind;
        item.fall = Chance.Range(kind.minGravity, kind.maxGravity);
        item.Object.Tag = kind.tag;
        item.figure.Picture = kind.picture;
        item.umbrella.Picture = kind.umbrella;
        item.lantern.ActiveSelf = haveLanterns && kind.index >= 0;
        item.Need<Collider>().IsTrigger = kind.tag != "Target";
        item.Missed += missed => Missed?.Invoke(missed);
        if (areHidden && kind.index >= 0)
        {
            (item.umbrella.Order, item.umbrella.Object.LocalPosition) = (item.figure.Order + 1, new Vector2(0, -0.05f));
            item.umbrella.Object.LocalScale = new Vector2(1.2f, 1.9f);
        }
        return item;
    }
}
