namespace Velundra.Games.Vehicles.CarStacking;

public enum EnvObjects
{
    balloon,
    gameManager,
}

/// <summary>Balloons that drift past the tower and float away when they are touched; and what sends them.</summary>
public sealed class CarStacking_Env : Component
{
    /// <summary>A balloon, half.</summary>
    private const float HalfBalloon = 0.6f;

    public EnvObjects envObjects;
    public List<SceneObject> balloons = [];
    public CarStacking_BlockSpawner? blockSpawner;
    public float spawnDelay = 8;
    public bool randomOffset = true;
    public Vector2 offsetRange = Vector2.One;

    /// <summary>How far aside at least, and how far above the top of the tower.</summary>
    public Vector2 initialPos = new(4, 0);

    public int poolSize = 10;
    public SoundClip? touchSound;

    private readonly List<SceneObject> pool = [];
    private int poolIndex;
    private bool interacted;

    /// <summary>So far from the middle nobody sees a balloon, however wide the window is and however far the camera has stepped back.</summary>
    private static float OutOfSight => Camera.Main.HalfWidth + HalfBalloon;

    /// <summary>It has left the picture on the other side.</summary>
    private bool IsPast => Math.Abs(Position.X) > OutOfSight && Position.X * Need<Body>().Velocity.X > 0;

    public void SpawnInteractableObjects(string kind)
    {
        if (kind == "balloon" && envObjects == EnvObjects.gameManager)
        {
            Run(SendBalloons());
        }
    }

    public void BalloonInteraction()
    {
        if (interacted)
        {
            return;
        }
        interacted = true;
        if (Get<Body>() is { } body)
        {
            body.GravityScale = -0.6f;
            Sounds.PlayAt(touchSound);
        }
        else
        {
            Log.Warn($"{Object.Name} has no body and cannot rise");
        }
    }

    public void SpawnFromPool()
    {
        var balloon = pool[poolIndex];
        if (balloon.ActiveSelf)
        {
            return;
        }
        var shift = randomOffset
            ? new Vector2(Chance.Range(-offsetRange.X, offsetRange.X), Chance.Range(-offsetRange.Y, offsetRange.Y))
            : Vector2.Zero;
        var side = Chance.OneIn(2) ? -1 : 1;
        balloon.Position = new Vector2(side * Math.Max(initialPos.X, OutOfSight + offsetRange.X), initialPos.Y + (blockSpawner?.highestY ?? 0)) + shift;
        balloon.ActiveSelf = true;
        var body = balloon.Need<Body>();
        (body.GravityScale, body.Velocity) = (0, new Vector2(-side, 0));
        poolIndex = (poolIndex + 1) % poolSize;
    }

    protected override void OnCreate()
    {
        for (var i = 0; envObjects == EnvObjects.gameManager && i < poolSize; i++)
        {
            var balloon = Chance.Pick(balloons).Copy();
            balloon.ActiveSelf = false;
            pool.Add(balloon);
        }
    }

    protected override void OnEnable() => interacted = false;

    protected override void OnPress(Touch touch)
    {
        if (envObjects == EnvObjects.balloon)
        {
            BalloonInteraction();
        }
    }

    protected override void OnFrame()
    {
        // Back into the pool.
        if (envObjects == EnvObjects.balloon
            && (IsPast || Position.Y > Camera.Main.Position.Y + 2 * OutOfSight))
        {
            Object.ActiveSelf = false;
        }
    }

    private IEnumerator<Wait> SendBalloons()
    {
        while (blockSpawner is { gameOver: false })
        {
            SpawnFromPool();
            yield return Wait.Seconds(spawnDelay);
        }
    }
}
