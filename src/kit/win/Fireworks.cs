namespace Velundra.Kit;

/// <summary>Sparks rise one after the other and open into stars.</summary>
[InBundles]
public sealed class Fireworks : Component
{
    /// <summary>Flies up with its trail.</summary>
    public SceneObject rocket = null!;

    /// <summary>Open where a rocket has arrived.</summary>
    public List<SceneObject> bursts = [];
    public SoundClip? pop;

    /// <summary>Half of the width and height within which they open.</summary>
    public Vector2 area = new(7.5f, 2.4f);
    public float every = 0.42f;
    public float until = 7.5f;

    protected override void OnEnable() => Run(Shoot());

    private IEnumerator<Wait> Shoot()
    {
        var side = 1;
        for (var time = 0f; time < until; time += every)
        {
            side = -side;
            var wide = Math.Min(area.X, Camera.Main.HalfWidth - 0.8f);
            Run(Launch(Position + new Vector2(side * Chance.Range(1.5f, wide), Chance.Range(-area.Y, area.Y))));
            yield return Wait.Seconds(every);
        }
    }

    private IEnumerator<Wait> Launch(Vector2 goal)
    {
        var ground = new Vector2((goal.X - Position.X) * 0.8f, -Camera.Main.HalfHeight - 0.4f);
        var flying = rocket.Copy(Object, Camera.Main.Position + ground);
        yield return flying.MoveTo(goal, 0.55f).Ease(Ease.OutQuad);
        flying.Destroy(0.4f);
        flying.Get<ParticleSystem>()?.Stop();
        Sounds.PlayAt(pop, goal, 0.35f, Chance.Range(0.7f, 1.1f));
        Chance.Pick(bursts).Copy(Object, goal).Destroy(2);
    }
}
