namespace Velundra.Games.Science.OceanAnimals;

/// <summary>
/// A night in the reef: the child's finger lights the water and leads Zumi down to a cave. Four friends live on the way and
/// come along to the party; others sleep, and who wakes one frightens a friend away. Who sinks past a friend rides up again on
/// a warm spring.
/// </summary>
public sealed class OceanAnimals_GameManager : Component, IKeepsScore
{
    /// <summary>The route that comes with each of these plays.</summary>
    private const int Seagrass = 2, Caspian = 3, Wreck = 5;

    /// <summary>What a hand can show of the way at once.</summary>
    private const float Arm = 3.4f;

    /// <summary>So much nearer to the next friend, and a touch wasn't in vain.</summary>
    private const float Nearer = 1.5f;

    /// <summary>Who leads him from friend to friend is there after so many seconds, however long it listens.</summary>
    private const float Straight = 80;

    /// <summary>Of an animal in the reef, in units.</summary>
    private const float Widest = 3.2f;

    /// <summary>After so many seconds without a new friend a current goes along with each stroke, so fast, and twice as fast after as many again.</summary>
    private const float Lost = 7, Along = 3;

    /// <summary>Against a stroke it is so fast at the most: who wants to go elsewhere gets there.</summary>
    private const float Against = 2;

    /// <summary>Then the friend itself sets out, too, so many units a second.</summary>
    private const float Comes = 1.8f;

    /// <summary>Sleepers lie below where one swims over to a friend.</summary>
    private const float Lower = 1.4f;

    /// <summary>A stone is so far from its middle to where one swims past it.</summary>
    private static readonly Vector2 PastStone = new(2.7f, 2.2f);

    public UnderwaterPlayerMovement playerMovement = null!;
    public SceneObject player = null!;
    public Zumi zumi = null!;
    public List<RouteData> routes = [];
    public SceneObject animalTemplate = null!;
    public SceneObject sleeperTemplate = null!;

    /// <summary>Show whom one can meet.</summary>
    public ResultItemUI[] tryContainerPoints = [];
    public LevelResultPanel levelResultPanel = null!;
    public SceneObject cave = null!;
    public WarmSpring spring = null!;

    /// <summary>Marks the next bit of the way for the hint hand.</summary>
    public SceneObject ahead = null!;
    public ParticleSystem? p_win;
    public AudioSource music = null!;
    public SoundClip? endMusic;
    public SoundClip? staridk;

    private readonly List<SeaKind> collected = [];
    private readonly List<CollectableItem> friends = [];
    private readonly List<Sleeper> sleepers = [];
    private RouteData activeRoute = null!;
    private double begun;
    private float way;
    private double lastMet;
    private CollectableItem? coming;
    private int? metAtOnce;
    private int woken;
    private bool hasArrived;
    private bool isLevelCompleted;
    private bool isPartyOver;

    /// <summary>Of those whom he hasn't met, the highest.</summary>
    private CollectableItem? Waiting => friends.Where(friend => friend.Exists() && !friend.isCollected).OrderByDescending(friend => friend.Position.Y).FirstOrDefault();

    private AudioSource? Voice => zumi.Get<AudioSource>();

    private bool IsLost => Clock.Now - lastMet > Lost;

    /// <summary>Where he must go: to a friend, or at last to the cave.</summary>
    private Vector2 Goal => Waiting?.Position ?? cave.Position;

    /// <summary>Whoever paddles about for long is carried a little, to where he has to go.</summary>
    /// <param name="stroke">Where he swims himself.</param>
    public Vector2 Current(Vector2 stroke)
    {
        if (!IsLost)
        {
            return Vector2.Zero;
        }
        var way = Vector2.Normalize(ahead.Position - player.Position);
        var speed = Along * Math.Min(2, (float)(Clock.Now - lastMet) / Lost);
        return way * (Vector2.Dot(way, stroke) < 0 ? Math.Min(Against, speed) : speed);
    }

    public RouteData GetActiveRoute() => activeRoute;

    /// <summary>Whoever is nearest, friend or sleeper, or else the cave. After a while he knows better.</summary>
    public Vector2 Nearest(Vector2 from) => IsLost ? Goal : friends.Where(friend => friend.Exists() && !friend.isCollected).Select(friend => friend.Position)
        .Concat(sleepers.Where(sleeper => sleeper.Exists() && sleeper.IsAsleep).Select(sleeper => sleeper.Position))
        .DefaultIfEmpty(cave.Position).MinBy(place => Vector2.Distance(place, from));

    /// <summary>Where he has to swim next from there to get to a place: past a stone, or straight on.</summary>
    public Vector2 Towards(Vector2 from, Vector2 goal)
    {
        var down = MathF.Sign(goal.Y - from.Y);
        var stone = Find.AllTagged("Platform").Select(thing => thing.Position)
            .Where(place => (place.Y - from.Y) * down > -PastStone.Y * 0.9f && (goal.Y - place.Y) * down > 0.5f)
            .OrderBy(place => MathF.Abs(place.Y - from.Y)).Cast<Vector2?>().FirstOrDefault();
        var next = stone is { } rock ? Past(rock, from, down) : goal;
        var way = next - from;
        return way.Length() > Arm ? from + Vector2.Normalize(way) * Arm : next;
    }

    /// <summary>He is before the cave: a friend who still waits up there is worth a ride.</summary>
    /// <returns>Whether he rides.</returns>
    public bool GoBackFor()
    {
        metAtOnce ??= collected.Count;
        if (Waiting is not { } friend || !spring.Lift(playerMovement, friend.Position))
        {
            return false;
        }
        // Told late, the number would be wrong.
        var count = collected.Count;
        GameSounds.Narrator.SayWhenQuiet(Task(), () => hasArrived || collected.Count != count);
        return true;
    }

    /// <summary>He is at the cave: the star is safe, and the party may take as long as it likes.</summary>
    public void Arrive()
    {
        hasArrived = true;
        // Who only sinks is carried from friend to friend, and has looked for none.
        if (ReturnProtocol.WasPlayed)
        {
            SkillRecords.KeepScore(MathF.Round(100f * (metAtOnce ?? 0) / (activeRoute.spawnPoints.Length + woken) * Straight / Math.Max(Straight, (float)(Clock.Now - begun))));
            SkillRecords.CountPlay();
        }
        Find.Named<WinHandler>("WinManager")!.OnWin(Wait.Until(() => isPartyOver));
        Voice.SayWhenQuiet(Line(collected.Count == 0 ? "found0" : "end1"));
    }

    public void TriggerEndLevel()
    {
        if (!isLevelCompleted)
        {
            isLevelCompleted = true;
            Run(Party());
        }
    }

    /// <summary>A stone has pushed him off.</summary>
    public void Bump() => Voice.Remark(Line("bump1"), Line("bump2"));

    /// <summary>He has swum at somebody who slept: a whirl, a fright, and the friend who came last is at home again.</summary>
    public void Wake(SeaKind kind)
    {
        woken++;
        HandTutorial.Here?.AddMistake();
        var up = player.Position + new Vector2(0, 2);
        var hadFriend = collected.Count > 0;
        if (hadFriend)
        {
            var lost = collected[^1];
            collected.RemoveAt(collected.Count - 1);
            var slot = Array.FindIndex(tryContainerPoints, place => place.itemId == lost.Name);
            tryContainerPoints[slot].Lock();
            up = Place(lost, slot).Position;
        }
        ShowName(kind);
        // Whoever loses a friend must hear why.
        Voice.SayWhenQuiet(Line(hadFriend ? "woke2" : "woke1"), () => hasArrived);
        spring.Whirl(playerMovement, up);
    }

    /// <summary>The whale shark has taken him on its back: he isn't lost, and may hear who it is.</summary>
    public void Ride()
    {
        lastMet = Clock.Now;
        var shark = SeaKind.All.First(kind => kind.Name == "whale-shark");
        ShowName(shark);
        GameSounds.Narrator.SayWhenQuiet(shark.Line("collect"));
        Voice.SayWhenQuiet(Line("ride"));
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw([shark.Line("more"), shark.Line("explanation")]), () => hasArrived);
    }

    protected override void OnEnable() => CollectableItem.OnItemCollected += HandleItemCollected;

    protected override void OnDisable() => CollectableItem.OnItemCollected -= HandleItemCollected;

    protected override void OnStart()
    {
        zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(OutfitType.Swim);
        begun = lastMet = Clock.Now;
        activeRoute = routes[ChooseRoute()];
        foreach (var route in routes)
        {
            route.routeRoot.ActiveSelf = route == activeRoute;
        }
        player.Position = activeRoute.startPoint.Position;
        PlaceAnimals();
        zumi.Do("Float");
        Find.First<Reminder>()?.Task = Task;
        Voice.SayWhenQuiet(Deck.Draw([Line("start1"), Line("start2")]));
        GameSounds.Narrator.SayWhenQuiet(Line(activeRoute.hides ? "hide" : "swim1"), () => collected.Count > 0);
        HandTutorial.Here?.SetTutorial("drag");
    }

    protected override void OnFrame()
    {
        if (hasArrived)
        {
            return;
        }
        if (Clock.Now - lastMet > 2 * Lost && playerMovement.WasLed && Waiting is { } friend)
        {
            coming = friend;
            friend.Need<SeaAnimal>().SwimTo(player.Position, Comes);
        }
        ahead.Position = Towards(player.Position, Goal);
        var left = Vector2.Distance(player.Position, Goal);
        if (left < way - Nearer)
        {
            HandTutorial.Here?.Succeed();
        }
        way = left < way - Nearer || left > way ? left : way;
        HandTutorial.Here?.GetObject(playerMovement.IsMovementLocked ? null : player, ahead);
    }

    private static SoundClip Line(string name) => Content.Sound($"ocean_animals/{name}");

    private static void ShowName(SeaKind kind) =>
        Find.First<Caption>()?.Show(Speakers.Words(kind.Line("collect")), new Color(0.08f, 0.2f, 0.45f));

    private static int ChooseRoute() => Plays.Number switch
    {
        < Seagrass => 0,
        < Caspian => 1,
        Caspian => 2,
        Wreck => 3,
        _ => Deck.Draw("OceanGame.routes", Plays.Number > Wreck ? 4 : 3),
    };

    /// <summary>On whichever side of the stone there is room, and then straight on.</summary>
    private static Vector2 Past(Vector2 stone, Vector2 from, int down)
    {
        if (MathF.Abs(from.X - stone.X) >= PastStone.X - 0.4f)
        {
            return new Vector2(from.X, stone.Y + down * (PastStone.Y + 0.4f));
        }
        var side = from.X >= stone.X ? 1 : -1;
        side = MathF.Abs(stone.X + side * PastStone.X) < Lane.Half - 0.6f ? side : -side;
        return new Vector2(stone.X + side * PastStone.X, MathF.Abs(from.Y - stone.Y) < PastStone.Y ? from.Y : stone.Y - down * PastStone.Y);
    }

    private void PlaceAnimals()
    {
        var kinds = SeaKind.All.Where(kind => kind.Sea == activeRoute.sea && kind.Name != "whale-shark").ToList();
        var places = activeRoute.spawnPoints;
        var drawn = Deck.Draw($"OceanGame.{activeRoute.sea}", kinds, places.Length);
        for (var i = 0; i < drawn.Count; i++)
        {
            Place(drawn[i], i);
            tryContainerPoints[i].Show(drawn[i]);
        }
        // On the other side of the lane, a little lower, somebody sleeps.
        var others = kinds.Except(drawn).ToList();
        others.Shuffle();
        foreach (var (kind, place) in others.Zip(places))
        {
            var sleeper = sleeperTemplate.Copy<Sleeper>(activeRoute.routeRoot, new Vector2(-place.Position.X, place.Position.Y - Lower));
            sleeper.Need<SeaAnimal>().Sleeps = true;
            sleeper.Need<SeaAnimal>().Be(kind, Widest);
            sleepers.Add(sleeper);
        }
    }

    private CollectableItem Place(SeaKind kind, int slot)
    {
        var home = activeRoute.spawnPoints[slot];
        var friend = animalTemplate.Copy<CollectableItem>(home, home.Position);
        var animal = friend.Need<SeaAnimal>();
        animal.hides = activeRoute.hides;
        animal.Be(kind, Widest);
        friends.Add(friend);
        return friend;
    }

    private void HandleItemCollected(CollectableItem item)
    {
        collected.Add(item.Kind);
        lastMet = Clock.Now;
        SkillRecords.CountFound(isAlone: !playerMovement.FollowsHisNose && item != coming);
        tryContainerPoints.First(place => place.itemId == item.Kind.Name).PlayUnlockAnimation();
        HandTutorial.Here?.Succeed();
        var (kind, count) = (item.Kind, collected.Count);
        ShowName(kind);
        GameSounds.Narrator.SayWhenQuiet(kind.Line("collect"), () => collected.Count > count);
        Voice.SayWhenQuiet(count == 1 ? Line("joined1") : null, () => collected.Count > count);
        GameSounds.Narrator.SayWhenQuiet(kind.Line("more"), () => collected.Count > count || isLevelCompleted);
    }

    private IEnumerator<Wait> Party()
    {
        music.Play(endMusic);
        yield return Run(levelResultPanel.ShowResults(collected));
        GameSounds.Effects?.PlayOneShot(staridk);
        p_win?.Play();
        zumi.Cheer();
        Voice.SayWhenQuiet(Line("win1"));
        yield return Run(levelResultPanel.DrawRings(cave.Position));
        isPartyOver = true;
    }

    private SoundClip? Task()
    {
        var left = friends.Count(friend => friend.Exists());
        return hasArrived ? null : Line(left switch
        {
            0 => "to-end",
            1 => "left1",
            2 => "left2",
            3 => "left3",
            _ => "swim1",
        });
    }
}
