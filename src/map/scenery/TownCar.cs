namespace Velundra.Map;

/// <summary>
/// Drives through the streets, turns at the crossings as it likes, and stops for whoever stands before it, man or beast; who
/// doesn't notice it for a while is honked at and goes home. A finger makes it honk as well.
/// </summary>
public sealed class TownCar : Component, IInteractable
{
    /// <summary>The cars "town/car-KIND-left" and its kin.</summary>
    public string kind = "red";
    public float speed = 1.9f;

    /// <summary>Cells from the middle of the street to its lane.</summary>
    public float lane = 0.38f;
    public SoundClip? horn;

    private const int Block = 10;
    private const float Room = 1.5f;
    private const float Patience = 3;
    private static readonly Cell[] Ways = [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    private static readonly List<TownCar> Cars = [];

    private TileMap roads = null!;
    private Picture[] pictures = [];
    private Cell crossing;
    private int heading;
    private float driven;
    private float now;
    private float waited;

    public bool TryInteract()
    {
        AudioManager_Map.Instance?.PlayOneShot(horn, 0.6f, 0.9f, 1.15f);
        Object.Hop(0.12f);
        return true;
    }

    protected override void OnEnable() => Cars.Add(this);

    protected override void OnDisable() => Cars.Remove(this);

    protected override void OnStart()
    {
        roads = TownGround.Instance!.roads;
        // In the order of the ways: to the lower right, the upper right, the upper left, the lower left.
        pictures = [.. new[] { "right", "left-away", "right-away", "left" }.Select(way => Content.Picture($"town/car-{kind}-{way}"))];
        crossing = NearestCrossing();
        heading = Chance.Range(0, Ways.Length);
        Turn();
        driven = Chance.Range(1, Block - 1f);
        Place();
    }

    protected override void OnFrame()
    {
        now += ((IsFree ? speed : 0) - now) * Math.Clamp(Clock.Delta * 5, 0, 1);
        if (now < 0.02f)
        {
            return;
        }
        driven += now * Clock.Delta / (Vector2.Distance(roads.CenterOf(new Cell(0, 0)), roads.CenterOf(new Cell(1, 0))));
        if (driven >= Block)
        {
            driven -= Block;
            crossing += new Cell(Ways[heading].X * Block, Ways[heading].Y * Block);
            Turn();
        }
        Place();
    }

    /// <summary>Nobody stands or drives right before it.</summary>
    private bool IsFree
    {
        get
        {
            var ahead = Vector2.Normalize(roads.CenterOf(crossing + Ways[heading]) - roads.CenterOf(crossing));
            foreach (var other in Cars)
            {
                if (other != this && IsBefore(other.Position, ahead) && (other.heading == heading || string.CompareOrdinal(other.Object.Name, Object.Name) < 0))
                {
                    return false;
                }
            }
            foreach (var person in Townsperson.Awake)
            {
                if (IsBefore(person.Position, ahead))
                {
                    Ask(person);
                    return false;
                }
            }
            return Find.Tagged("Player") is not { } zumi || !IsBefore(zumi.Position, ahead);
        }
    }

    private void Ask(Townsperson person)
    {
        waited += Clock.Delta;
        if (waited > Patience)
        {
            waited = 0;
            TryInteract();
            person.GoHome();
        }
    }

    private bool IsBefore(Vector2 place, Vector2 ahead)
    {
        var way = place - Position;
        var far = Vector2.Dot(way, ahead);
        return far > 0.1f && far < Room && (way - ahead * far).Length() < 0.55f;
    }

    /// <summary>The crossing next to where it stands.</summary>
    private Cell NearestCrossing()
    {
        var (here, nearest, least) = (roads.CellAt(Position), default(Cell), int.MaxValue);
        for (var x = -Block; x <= Block; x++)
        {
            for (var y = -Block; y <= Block; y++)
            {
                var cell = here + new Cell(x, y);
                var ways = 0;
                for (var way = 0; x * x + y * y < least && way < Ways.Length && roads.Has(cell); way++)
                {
                    ways += Leads(cell, Ways[way]) ? 1 : 0;
                }
                if (ways > 2)
                {
                    (nearest, least) = (cell, x * x + y * y);
                }
            }
        }
        return nearest;
    }

    private bool Leads(Cell from, Cell way)
    {
        for (var i = 0; i <= Block; i++)
        {
            if (!roads.Has(from + new Cell(way.X * i, way.Y * i)))
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>Any way but back, unless the street ends.</summary>
    private void Turn()
    {
        var open = Enumerable.Range(0, Ways.Length).Where(way => way != (heading + 2) % 4 && Leads(crossing, Ways[way])).ToList();
        heading = open.Count > 0 ? Chance.Pick(open) : (heading + 2) % 4;
        Need<SpriteRenderer>().Picture = pictures[heading];
    }

    private void Place()
    {
        var way = Ways[heading];
        // On the right, as one drives here.
        var side = new Vector2(way.Y, -way.X) * lane;
        Position = roads.FromCells(crossing.Center + new Vector2(way.X, way.Y) * driven + side);
    }
}
