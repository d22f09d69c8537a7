namespace Velundra.Games.Daily.Pipes;

/// <summary>Chooses the ways of this play and lays their jetties on the water, where they come up and turn.</summary>
public sealed class Lagoon : Component
{
    /// <summary>From one jetty to the next.</summary>
    private const float Apart = 1.5f;

    /// <summary>What each of these plays brings: otters that turn jetties, and two forks.</summary>
    private const int Otters = 3, Forks = 5;

    private static readonly string[] Order = ["heron", "coot", "turtle", "otter"];

    /// <summary>One template for each shape, in their order.</summary>
    public List<SceneObject> jetties = [];

    /// <summary>In the order in which Zumi visits them.</summary>
    public List<WaitingFriend> friends = [];
    public SceneObject frog = null!;

    /// <summary>Lies on the jetty of whoever waits.</summary>
    public SpriteRenderer marker = null!;

    /// <summary>What grows where no jetty lies; the last one wakes up in the end.</summary>
    public List<SceneObject> plants = [];
    public Picture? awake;

    /// <summary>An otter dives away.</summary>
    public ParticleSystem? splashes;
    public SoundClip? splash;

    /// <summary>The cell in the middle of the first view.</summary>
    public Vector2 middle = new(-2, 2);

    public float pauseBeforeRotation = 0.6f;
    public float spawnDuration = 0.25f;
    public float spawnScaleMultiplier = 1.2f;
    public float delayBetweenSpawns = 0.1f;
    public SoundClip? appears;

    private readonly List<SceneObject> growing = [];

    [NotInScene]
    public Jetties Jetties { get; } = new();

    [NotInScene]
    public List<PipeRoundSettings> Rounds { get; } = [];

    /// <summary>Zumi's first jetty.</summary>
    [NotInScene]
    public PipeTile Start { get; private set; } = null!;

    public void Lay(List<Way> ways)
    {
        var laid = new Dictionary<Cell, PipeTile>();
        for (var i = 0; i < ways.Count; i++)
        {
            var round = new PipeRoundSettings
            {
                roundName = ways[i].Name,
                pauseBeforeRotation = pauseBeforeRotation,
                friend = friends[i],
            };
            foreach (var jetty in ways[i].Jetties)
            {
                if (!laid.TryGetValue(jetty.Place, out var tile))
                {
                    laid[jetty.Place] = tile = Lay(jetty);
                    Jetties.Add(tile);
                }
                round.tileActions.Add(new TileRoundAction
                {
                    tile = tile,
                    spawnTile = !jetty.Stands,
                    rotateTile = tile.initialDirection != jetty.Facing,
                    targetDirection = jetty.Facing,
                    spinDirection = jetty.Spin,
                });
            }
            round.goalTile = laid[ways[i].Goal];
            foreach (var (place, deadEnd) in ways[i].Frogs)
            {
                var sitting = frog.Copy<Frog>(Object, PlaceOf(place));
                sitting.door = laid[deadEnd];
                sitting.Object.ActiveSelf = false;
                round.frogs.Add(sitting);
            }
            friends[i].Position = PlaceOf(ways[i].Waits);
            friends[i].Object.ActiveSelf = false;
            Rounds.Add(round);
        }
        Start = laid[ways[0].Start];
        Plant([.. laid.Keys, .. ways.Select(way => way.Waits), .. ways.SelectMany(way => way.Frogs).Select(frog => frog.Place)]);
    }

    /// <summary>What is new on this way comes up, one after the other.</summary>
    public IEnumerator<Wait> Spawn(PipeRoundSettings round)
    {
        var coming = round.tileActions.Where(action => action is { spawnTile: true, tile.IsVisible: false }).Select(action => action.tile).ToList();
        coming.Shuffle();
        foreach (var tile in coming)
        {
            tile.Object.LocalScale = Vector2.Zero;
            tile.SetVisible(true);
            Sounds.PlayAt(appears, tile.Position, 0.6f);
            yield return tile.Object.ScaleTo(tile.OriginalScale * spawnScaleMultiplier, spawnDuration).Ease(Ease.Smooth);
            yield return tile.Object.ScaleTo(tile.OriginalScale, spawnDuration * 0.4f).Ease(Ease.Smooth);
            yield return Wait.Seconds(delayBetweenSpawns);
        }
    }

    /// <summary>Otters turn jetties, all at once.</summary>
    public IEnumerator<Wait> Turn(List<TileRoundAction> turns)
    {
        var left = turns.Count;
        turns.ForEach(turn => Run(TurnOne(turn, () => left--)));
        yield return Wait.Until(() => left < 1);
    }

    /// <summary>The flowers that slept are open.</summary>
    public void Wake()
    {
        foreach (var plant in growing.Where(plant => plant.Name.StartsWith(plants[^1].Name, StringComparison.Ordinal)))
        {
            plant.Need<SpriteRenderer>().Picture = awake;
            plant.Hop(0.2f);
        }
    }

    /// <summary>A way to each friend: the easiest at first, then all in turn.</summary>
    public static List<Way> Choose()
    {
        var all = Way.ReadAll();
        return [.. Order.Select(friend => Choose(friend, [.. all.Where(way => way.Friend == friend)]))];
    }

    private static Way Choose(string friend, List<Way> ways)
    {
        var withForks = Plays.Bring(Forks) && friend == Order[^1];
        ways = ways.FindAll(way => way.Name.StartsWith("forks", StringComparison.Ordinal) == withForks);
        return ways[Deck.Draw($"Pipes.{(withForks ? "forks" : friend)}", ways.Count, way => Plays.Number > 1 || way == 0)];
    }

    /// <summary>Two of five free places have something on them.</summary>
    private void Plant(HashSet<Cell> taken)
    {
        for (var x = -7; x <= 12; x++)
        {
            for (var y = -1; y <= 5; y++)
            {
                if (!taken.Contains(new Cell(x, y)) && Chance.Range(0, 5) < 2)
                {
                    var place = PlaceOf(new Cell(x, y)) + new Vector2(Chance.Range(-0.25f, 0.25f), Chance.Range(-0.2f, 0.2f));
                    growing.Add(Chance.Pick(plants).Copy(Object, place));
                }
            }
        }
    }

    private IEnumerator<Wait> TurnOne(TileRoundAction turn, Action then)
    {
        splashes?.Position = turn.tile.Position;
        splashes?.Play();
        Sounds.PlayAt(splash, turn.tile.Position, 0.7f);
        turn.tile.eventTargetDirection = turn.targetDirection;
        yield return Run(turn.tile.RotateToEventTarget(turn.spinDirection, turn.rotationDuration));
        then();
    }

    private Vector2 PlaceOf(Cell cell) => (new Vector2(cell.X, cell.Y) - middle) * Apart;

    private PipeTile Lay(Way.Jetty jetty)
    {
        var tile = jetties[(int)jetty.Shape].Copy<PipeTile>(Object, PlaceOf(jetty.Place));
        tile.Object.Name = $"Jetty{jetty.Place.X},{jetty.Place.Y}";
        tile.gridPosition = jetty.Place;
        tile.startsVisible = jetty.Stands;
        tile.initialDirection = jetty.From is { } whole && Plays.Bring(Otters) ? whole : jetty.Facing;
        tile.InitializeTile(tile.startsVisible);
        return tile;
    }
}
