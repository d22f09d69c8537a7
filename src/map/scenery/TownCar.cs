namespace Velundra.Map;

/// <summary>
/// Drives through the streets, turns at the crossings as it likes, and stops for whoever stands before it, man or beast; who
/// doesn't notice it for a while is honked at and goes home. Whoever stays all the same it passes on the other side, so that
/// the traffic never ends. A finger makes it honk as well.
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

    /// <summary>Zumi waits for his child: no use in honking at him for long.</summary>
    private const float PatienceWithZumi = 1;

    /// <summary>Longer than anybody needs to go home.</summary>
    private const float Longest = 8;

    /// <summary>How far it drives on the other side of the street, and how near it comes before it is there.</summary>
    private const float WayRound = 3.6f;
    private const float Near = 0.8f;

    /// <summary>From its middle to somebody beside it whom it has to wait for; on the other side of the street it drives with care.</summary>
    private const float Wide = 0.55f, Narrow = 0.45f;
    private static readonly Cell[] Ways = [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    private static readonly List<TownCar> Cars = [];

    private TileMap roads = null!;
    private Picture[] pictures = [];
    private Cell crossing;
    private int heading;
    private float driven;
    private float now;
    private float side;
    private float stood;
    private float asked;

    /// <summary>What is left of the way round.</summary>
    private float round;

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
        side = lane;
        Place();
    }

    protected override void OnFrame()
    {
        var isFree = IsFree;
        stood = isFree ? 0 : stood + Clock.Delta;
        if (stood > Longest)
        {
            GoRound();
        }
        now += ((isFree ? speed : 0) - now) * Math.Clamp(Clock.Delta * 5, 0, 1);
        round -= now * Clock.Delta;
        var step = 1.2f * Clock.Delta;
        side += Math.Clamp((round > 0 ? -2 * lane : lane) - side, -step, step);
        if (now < 0.02f && side == lane)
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
            if (Find.Tagged("Player") is not { } zumi || !IsBefore(zumi.Position, ahead))
            {
                return true;
            }
            if (stood > PatienceWithZumi)
            {
                GoRound();
            }
            return false;
        }
    }

    private void GoRound()
    {
        stood = 0;
        round = WayRound;
    }

    private void Ask(Townsperson person)
    {
        asked += Clock.Delta;
        if (asked > Patience)
        {
            asked = 0;
            TryInteract();
            person.GoHome();
        }
    }

    private bool IsBefore(Vector2 place, Vector2 ahead)
    {
        var way = place - Position;
        var far = Vector2.Dot(way, ahead);
        return far > 0.1f && far < (round > 0 ? Near : Room) && (way - ahead * far).Length() < (round > 0 ? Narrow : Wide);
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
        Position = roads.FromCells(crossing.Center + new Vector2(way.X, way.Y) * driven + new Vector2(way.Y, -way.X) * side);
    }
}
