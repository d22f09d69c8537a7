namespace Velundra.Map;

/// <summary>A round part of the town where somebody may need help.</summary>
public sealed class SpawnZone : Component
{
    /// <summary>Nobody appears right before the mascot: games would open that the child has not asked for.</summary>
    private const float Apart = 2;

    /// <summary>Where a finger looks for somebody who stands there.</summary>
    private static readonly Vector2 Chest = new(0, 0.9f);

    public float radius = 5;

    /// <summary>Somewhere in it where one can stand and be seen, not too near to whoever is there.</summary>
    public Vector2 GetRandomPosition(Vector2 taken)
    {
        for (var i = 0; i < 30; i++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
            var place = Position + new Vector2(cos, sin) * MathF.Sqrt(Chance.Range(0, 1f)) * radius;
            if (Vector2.Distance(place, taken) > Apart && IsOpen(place) && InteractionManager.Instance?.IsBehindSomething(place, place + Chest) != true)
            {
                return place;
            }
        }
        return Position;
    }

    private static bool IsOpen(Vector2 place) => TownGround.Instance is not { } ground || ground.IsOpen(place) && ground.IsDry(place);
}

/// <summary>
/// Now and then, where the mascot comes by, somebody asks for help with a game. The one asked last is there again on the next
/// visit, until the game is won.
/// </summary>
public sealed class DynamicChallengeSpawner : Component
{
    private const string Exists = "PendingSideTaskExists";
    private const string Id = "PendingSideTaskID";
    private const string Zone = "PendingSideTaskZone";
    private const string MiniGame = "PendingSideTaskMiniGame";
    private const string Reward = "PendingSideTaskReward";
    private const float Hearts = 50;

    /// <summary>Where the reward was not remembered.</summary>
    private const float FewestHearts = 15;

    public List<SpawnZone> zones = [];
    public SceneObject challengePrefab = null!;
    public float spawnChance = 0.3f;
    public SceneObject player = null!;

    private readonly HashSet<SpawnZone> spawned = [];
    private readonly HashSet<SpawnZone> inside = [];

    /// <summary>Its side task is done: another may come.</summary>
    public void ResetZone(SpawnZone zone)
    {
        spawned.Remove(zone);
        if (Store.Text(Zone) == zone.Object.Name)
        {
            ClearPendingSideTask();
        }
    }

    protected override void OnStart() => RestorePendingSideTaskIfNeeded();

    protected override void OnFrame()
    {
        foreach (var zone in zones)
        {
            if (Vector2.DistanceSquared(player.Position, zone.Position) > zone.radius * zone.radius)
            {
                inside.Remove(zone);
            }
            else if (inside.Add(zone) && !spawned.Contains(zone) && Chance.Range(0, 1f) <= spawnChance)
            {
                SpawnInZone(zone);
            }
        }
    }

    private void RestorePendingSideTaskIfNeeded()
    {
        // Whoever asks next in the same place is somebody else.
        var helped = Store.Text(SideTaskManager.LastCompletedSideTaskID);
        Store.Delete(SideTaskManager.LastCompletedSideTaskID);
        if (zones.Find(zone => $"SideTask_{zone.Object.Name}" == helped) is { } done)
        {
            // Zumi still stands there: nobody asks before he has come again.
            inside.Add(done);
        }
        if (Store.Int(Exists) != 1)
        {
            return;
        }
        var id = Store.Text(Id);
        if (id == helped)
        {
            ClearPendingSideTask();
            return;
        }
        if (zones.Find(zone => zone.Object.Name == Store.Text(Zone)) is { } known)
        {
            SpawnInZoneWithData(known, new SideTaskDefinition { taskId = id, miniGameSceneName = Store.Text(MiniGame), heartHappiness_Reward = Store.Number(Reward, FewestHearts) });
        }
    }

    private static void ClearPendingSideTask()
    {
        foreach (var key in (string[])[Exists, Id, Zone, MiniGame, Reward])
        {
            Store.Delete(key);
        }
    }

    private void SpawnInZone(SpawnZone zone)
    {
        var games = Catalogue.Games.Where(game => Scenes.CanLoad(game.nameScene)).ToList();
        if (games.Count == 0)
        {
            return;
        }
        var task = new SideTaskDefinition { taskId = $"SideTask_{zone.Object.Name}", miniGameSceneName = Chance.Pick(games).nameScene, heartHappiness_Reward = Hearts };
        SpawnInZoneWithData(zone, task);
        SavePendingSideTask(zone, task);
    }

    private static void SavePendingSideTask(SpawnZone zone, SideTaskDefinition task)
    {
        Store.Set(Id, task.taskId);
        Store.Set(Zone, zone.Object.Name);
        Store.Set(MiniGame, task.miniGameSceneName);
        Store.Set(Reward, task.heartHappiness_Reward);
        Store.Set(Exists, 1);
    }

    private void SpawnInZoneWithData(SpawnZone zone, SideTaskDefinition task)
    {
        spawned.Add(zone);
        // Below whatever stands on the ground, so that it stands among it.
        var thing = challengePrefab.Copy(player.Parent);
        thing.Position = zone.GetRandomPosition(player.Position);
        Find.First<TownLight>()?.ShineOn(thing.GetBelow<Puppet>());
        var call = thing.Need<SideTaskInteractable>();
        (call.sideTaskData, call.sourceZone) = (task, zone);
    }
}
