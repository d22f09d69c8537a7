namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>Shows how much oil the car has. Let go on green, it is right; what was too much drains slowly.</summary>
public sealed class OilMeter : Component
{
    private const float Fullest = 1;

    /// <summary>Green: its lower end belongs to it.</summary>
    public Vector2 correctDomain = new(0.62f, 0.9f);

    /// <summary>The bar; it grows to the right.</summary>
    public SceneObject oil = null!;
    public float scalingaSmoothness = 9;
    public float initialScale = 0.02f;

    /// <summary>Shares of the bar in a second.</summary>
    public float fillSpeed = 0.34f;
    public float drainSpeed = 0.14f;

    private bool wasTooMuch;

    /// <summary>It has risen above green.</summary>
    public event Action? Overfilled;

    [NotInScene]
    public float currentScale { get; private set; }

    /// <summary>It was let go on green.</summary>
    [NotInScene]
    public bool done { get; private set; }

    [NotInScene]
    public bool Oiling { get; set; }

    public bool IsTooMuch => currentScale >= correctDomain.Y;

    protected override void OnStart()
    {
        currentScale = initialScale;
        oil.LocalScale = new Vector2(initialScale, 1);
    }

    protected override void OnFrame()
    {
        if (!done)
        {
            currentScale = Math.Clamp(currentScale + Clock.Delta * (Oiling ? fillSpeed : IsTooMuch ? -drainSpeed : 0), initialScale, Fullest);
            if (IsTooMuch && !wasTooMuch)
            {
                Overfilled?.Invoke();
            }
            wasTooMuch = IsTooMuch;
            done = !Oiling && currentScale >= correctDomain.X && currentScale < correctDomain.Y;
        }
        oil.LocalScale += new Vector2((currentScale - oil.LocalScale.X) * FrameConsistentSmoothnes.Smoothness(scalingaSmoothness), 0);
    }
}
