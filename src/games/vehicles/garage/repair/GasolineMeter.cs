namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The petrol gauge: while the pedal is held its needle climbs, and begins anew when it was held too long.</summary>
public sealed class GasolineMeter : Component
{
    private const float Full = 176;

    /// <summary>Green, in degrees from the left; its upper end belongs to it.</summary>
    public Vector2 correctDomain = new(108, 162);
    public SceneObject indicator = null!;
    public float inidcatorSmoothness = 12;

    private float shown;

    /// <summary>Where the needle is going.</summary>
    [NotInScene]
    public float currentIndicatorEuler { get; private set; }

    public bool IsCorrect => currentIndicatorEuler > correctDomain.X && currentIndicatorEuler <= correctDomain.Y;

    /// <returns>Whether it has run over.</returns>
    public bool Add(float degrees)
    {
        currentIndicatorEuler += degrees;
        if (currentIndicatorEuler < Full)
        {
            return false;
        }
        currentIndicatorEuler = 0;
        return true;
    }

    protected override void OnFrame()
    {
        shown += (currentIndicatorEuler - shown) * FrameConsistentSmoothnes.Smoothness(inidcatorSmoothness);
        indicator.LocalAngle = 90 - shown;
    }
}
