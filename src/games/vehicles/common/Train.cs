namespace Velundra.Games.Vehicles.Common;

/// <summary>Cars on a rail: downhill they hurry, uphill they toil, through loops they fly, and they always arrive.</summary>
public sealed class Train : Component
{
    private const float Gravity = 9.81f;
    private const float Brakes = 12;

    /// <summary>Its motor, which helps everywhere.</summary>
    private const float Push = 2;

    /// <summary>What one cheer adds, in units a second.</summary>
    private const float Spur = 4;

    public Track track = null!;

    /// <summary>From the first to the last. They stand with their wheels on the rail.</summary>
    public List<SceneObject> cars = [];

    public float gap = 1.5f;

    /// <summary>Units a second; so it comes over every hill.</summary>
    public float slowest = 4;
    public float fastest = 16;

    /// <summary>Where it stops next, along the rail.</summary>
    public float stop;

    private float way;

    public event Action? Arrived;

    public float Speed { get; private set; }

    public bool IsThere => way >= stop;

    /// <summary>Of the first car, along the rail.</summary>
    public float Way
    {
        get => way;
        set
        {
            way = value;
            Show();
        }
    }

    /// <summary>Somebody cheers it on: for a while it goes faster.</summary>
    public void Hurry()
    {
        if (Speed > 0)
        {
            Speed += Spur;
        }
    }

    protected override void OnStart() => Way = Math.Max(way, gap * (cars.Count - 1));

    protected override void OnFrame()
    {
        if (IsThere)
        {
            return;
        }
        var pull = 0f;
        for (var i = 0; i < cars.Count; i++)
        {
            pull -= MathF.Sin(track.At(way - i * gap).Angle * MathF.PI / 180) * Gravity / cars.Count;
        }
        // As fast as it can still stop, and a crawl at the end.
        var most = Math.Min(fastest, 0.5f + MathF.Sqrt(2 * Brakes * (stop - way)));
        Speed = Math.Min(most, Math.Max(slowest, Speed + (pull + Push) * Clock.Delta));
        Way = Math.Min(stop, way + Speed * Clock.Delta);
        if (IsThere)
        {
            Speed = 0;
            Arrived?.Invoke();
        }
    }

    private void Show()
    {
        for (var i = 0; i < cars.Count; i++)
        {
            (cars[i].Position, cars[i].Angle) = track.At(way - i * gap);
        }
    }
}
