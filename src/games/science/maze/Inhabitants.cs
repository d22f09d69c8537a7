namespace Velundra.Games.Science.Maze;

/// <summary>
/// Who and what stands in a maze: two sights, and at each other place for one somebody who likes a joke. He holds up a painted
/// board of a sight; whoever looks closely sees who is behind it.
/// </summary>
public sealed class Inhabitants : Component
{
    private const int MostSights = 2;

    /// <summary>Painted sights in a maze, and how far they stand from all else.</summary>
    private const int Boards = 4;
    private const float Apart = 1.9f;

    public List<SceneObject> mandatoryPointTemplates = [];
    public SceneObject? mandatorySpawnParticleTemplate;
    public SceneObject[] obstacleTemplates = [];
    public string obstaclePointPrefix = "P_";

    /// <summary>Everything that stands on the ground and covers what is behind it.</summary>
    public SceneObject? things;

    public StagePathfinder pathfinder = null!;

    private readonly List<Joker> spawnedObjects = [];

    public void PlaceObstacles(int stageNumber, MazeLayout layout)
    {
        foreach (var place in layout.Object.Children.Where(child => child.Name.Contains(obstaclePointPrefix)))
        {
            PlaceJoker(stageNumber, place.Position);
        }
    }

    /// <summary>Runs until the sights stand there.</summary>
    /// <param name="stageNumber">Each journey has sights of its own.</param>
    /// <param name="layout">The maze.</param>
    /// <param name="sights">Gets them.</param>
    public IEnumerator<Wait> Spawn(int stageNumber, MazeLayout layout, List<SceneObject> sights)
    {
        var places = layout.Object.Children.Where(child => child.Name.Contains("Point")).Select(child => child.Position).ToList();
        places.Shuffle();
        foreach (var (template, place) in Deck.Draw($"Maze.sights{stageNumber}", mandatoryPointTemplates, Math.Min(MostSights, places.Count)).Zip(places))
        {
            var sight = template.Copy(things, place);
            sights.Add(sight);
            sight.ScaleTo(1, 0.45f).From(Vector2.Zero).Ease(Ease.OutBack);
            spawnedObjects.Find(joker => joker.Position == place)?.Climb(sight);
            if (mandatorySpawnParticleTemplate is not null)
            {
                yield return Wait.Seconds(0.4f);
                Maze_SFXManager.Instance?.Play("place");
                var burst = mandatorySpawnParticleTemplate.Copy<ParticleSystem>(null, place);
                burst.Play();
                burst.Object.Destroy(burst.Duration + burst.LongestLifetime);
            }
        }
        while (spawnedObjects.Count(joker => !joker.HasSeat) < Boards && FreePlace(layout, sights) is { } place)
        {
            PlaceJoker(stageNumber, place);
        }
        var jokers = spawnedObjects.Where(joker => !joker.HasSeat).ToList();
        for (var i = 0; i < jokers.Count; i++)
        {
            jokers[i].HoldUp(sights[i % sights.Count]);
        }
    }

    private void PlaceJoker(int stageNumber, Vector2 place) =>
        spawnedObjects.Add(Deck.Draw($"Maze.jokers{stageNumber}", obstacleTemplates).Copy(things, place).Need<Joker>());

    /// <summary>In a lane through which one needn't go.</summary>
    private Vector2? FreePlace(MazeLayout layout, List<SceneObject> sights)
    {
        var (start, exit) = (layout.Ground.CenterOf(layout.Start), layout.Ground.CenterOf(layout.Exit));
        var goals = sights.ConvertAll(sight => sight.Position);
        var ways = goals.SelectMany(goal => goals.Append(start).Append(exit).SelectMany(from => pathfinder.FindPath(from, goal) ?? [])).ToHashSet();
        var taken = goals.Append(start).Append(exit).Concat(spawnedObjects.Select(joker => joker.Position)).ToList();
        var free = layout.Roads.Select(layout.Ground.CenterOf).Where(place => !ways.Contains(place) && taken.TrueForAll(other => Vector2.Distance(other, place) > Apart)).ToList();
        return free.Count == 0 ? null : Chance.Pick(free);
    }
}
