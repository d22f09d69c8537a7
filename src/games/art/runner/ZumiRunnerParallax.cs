namespace Velundra.Games.Art.Runner;

/// <summary>Something that comes by over the valley.</summary>
public sealed class ParallaxObject
{
    public SceneObject obj = null!;

    /// <summary>From the runner to where it comes in.</summary>
    public Vector2 offset;

    /// <summary>It drifts towards the opposite of this.</summary>
    public Vector2 movePos;
}

/// <summary>Birds and kites over the valley: every now and then one comes in, and falls behind as long as the runner runs.</summary>
public sealed class ZumiRunnerParallax : Component
{
    /// <summary>Slower than this he stands.</summary>
    private const float Runs = 0.1f;

    public ZumiRunnerController player = null!;
    public List<ParallaxObject> parallaxObjectsPrefabs = [];

    /// <summary>Seconds between two of them, and how often one really comes, in percent.</summary>
    public float generateParallaxFrequency = 2.6f;
    public float parallaxGenerateChance = 75;

    /// <summary>So far behind the runner it is gone.</summary>
    public float destroyParallaxDistance = 10;

    /// <summary>How fast they fall behind, and how large they are.</summary>
    public Vector2 moveSmoothnessDomain = new(0.05f, 0.11f);
    public Vector2 parallaxScaleDomain = new(0.6f, 1.1f);

    private readonly List<(SceneObject Thing, Vector2 Goal, float Smoothness)> generatedParallaxes = [];

    protected override void OnStart() => Run(GenerateParallaxObject());

    protected override void OnLateFrame()
    {
        if (player.Velocity <= Runs)
        {
            return;
        }
        Position = new Vector2(player.Position.X, 0);
        for (var i = generatedParallaxes.Count - 1; i >= 0; i--)
        {
            var (thing, goal, smoothness) = generatedParallaxes[i];
            thing.LocalPosition += (goal - thing.LocalPosition) * FrameConsistentSmoothnes.Smoothness(smoothness);
            if (thing.LocalPosition.X <= -destroyParallaxDistance)
            {
                thing.Destroy();
                generatedParallaxes.RemoveAt(i);
            }
        }
    }

    private IEnumerator<Wait> GenerateParallaxObject()
    {
        while (true)
        {
            yield return Wait.Seconds(generateParallaxFrequency);
            if (player.Velocity > Runs && Chance.Range(0f, 100) <= parallaxGenerateChance)
            {
                var next = Deck.Draw("Runner.valley", parallaxObjectsPrefabs);
                var thing = next.obj.Copy(Object, Position + next.offset);
                thing.LocalScale *= Chance.Range(parallaxScaleDomain.X, parallaxScaleDomain.Y);
                generatedParallaxes.Add((thing, -next.movePos, Chance.Range(moveSmoothnessDomain.X, moveSmoothnessDomain.Y)));
            }
        }
    }
}
