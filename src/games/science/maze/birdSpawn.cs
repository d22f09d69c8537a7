namespace Velundra.Games.Science.Maze;

/// <summary>Lets birds pass, one after a while after the other, each on one of its ways.</summary>
public class birdSpawn : Component
{
    public SceneObject? template;

    /// <summary>Ways begin at one of these, and end at the one with the same number there.</summary>
    public Vector2[] startPoints = [], endPoints = [];
    public float minSpawnDelay = 10;
    public float maxSpawnDelay = 30;

    protected override void OnStart() => Run(Spawn());

    private IEnumerator<Wait> Spawn()
    {
        while (template is not null && startPoints.Length > 0 && startPoints.Length == endPoints.Length)
        {
            yield return Wait.Seconds(Chance.Range(minSpawnDelay, maxSpawnDelay));
            var way = Chance.Range(0, startPoints.Length);
            template.Copy<WindMover>(null, startPoints[way]).Init(startPoints[way], endPoints[way]);
        }
    }
}

/// <summary>From behind it the wind rolls tumbleweeds through the maze.</summary>
public sealed class Cactus : birdSpawn;
