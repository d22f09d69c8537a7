namespace Velundra.Games.Science.Maze;

/// <summary>Lets birds pass, one after a while after the other, each on one of its ways.</summary>
public class birdSpawn : Component
{
    public SceneObject? template;

    /// <summary>Ways begin at one of these, seen from here, and end at the one with the same number there.</summary>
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
            SetOff(Position + startPoints[way], Position + endPoints[way]);
        }
    }

    protected virtual void SetOff(Vector2 from, Vector2 to) => template!.Copy<WindMover>(null, from).Init(from, to);
}

/// <summary>A thorn bush: the wind tears its ball of twigs off and rolls it through the maze, and another one grows.</summary>
public sealed class Cactus : birdSpawn
{
    private const float Growing = 2.5f;

    public SceneObject ball = null!;
    public SoundClip? sound;

    protected override void OnPress(Touch touch)
    {
        Object.PunchTurn(7, 0.6f, 4);
        GameSounds.Effects?.PlayOneShot(sound);
    }

    protected override void SetOff(Vector2 from, Vector2 to)
    {
        base.SetOff(from, to);
        ball.ScaleTo(ball.LocalScale, Growing).From(Vector2.Zero).Ease(Ease.OutBack);
    }
}
