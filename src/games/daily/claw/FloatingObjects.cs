namespace Velundra.Games.Daily.Claw;

/// <summary>Keeps things drifting about the places where they belong, each a little otherwise: letters that can't sleep.</summary>
public sealed class FloatingObjects : Component
{
    /// <summary>In a hundred, how many turn to a new place each time.</summary>
    private const int Restless = 65;

    public List<SceneObject> objects = [];

    /// <summary>Seconds until they may turn, from and to.</summary>
    public Vector2 intervalDomain = new(0.8f, 1.8f);

    /// <summary>How far they drift, from and to.</summary>
    public Vector2 intensityDomain = new(-0.4f, 0.4f);
    public Vector2 scaleIntensityDomain = new(-0.06f, 0.06f);

    /// <summary>How fast, from and to.</summary>
    public Vector2 smoothnessDomain = new(0.6f, 1.4f);
    public float smoothnessSmoothness = 2;
    public bool doNotChangeScale;

    private (Vector2 Place, Vector2 Scale)[] initial = [];
    private (Vector2 Place, Vector2 Scale)[] targets = [];
    private float smoothness;
    private float current;

    protected override void OnStart()
    {
        initial = [.. objects.Select(thing => (thing.LocalPosition, thing.LocalScale))];
        targets = [.. initial];
        smoothness = Between(smoothnessDomain);
        Run(ChangeDirections());
    }

    protected override void OnFrame()
    {
        current += (smoothness - current) * FrameConsistentSmoothnes.Smoothness(smoothnessSmoothness);
        var part = FrameConsistentSmoothnes.Smoothness(current);
        for (var i = 0; i < objects.Count; i++)
        {
            objects[i].LocalPosition += (targets[i].Place - objects[i].LocalPosition) * part;
            if (!doNotChangeScale)
            {
                objects[i].LocalScale += (targets[i].Scale - objects[i].LocalScale) * part;
            }
        }
    }

    private static float Between(Vector2 domain) => Chance.Range(domain.X, domain.Y);

    private IEnumerator<Wait> ChangeDirections()
    {
        while (true)
        {
            for (var i = 0; i < objects.Count; i++)
            {
                if (Chance.Range(0, 101) <= Restless)
                {
                    targets[i] = (initial[i].Place + new Vector2(Between(intensityDomain), Between(intensityDomain)),
                        initial[i].Scale + new Vector2(Between(scaleIntensityDomain)));
                }
            }
            smoothness = Between(smoothnessDomain);
            yield return Wait.Seconds(Between(intervalDomain));
        }
    }
}
