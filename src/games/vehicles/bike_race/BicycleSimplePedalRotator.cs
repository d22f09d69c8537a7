namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>The pedals go round with the road; the plates under the feet stay level.</summary>
public sealed class BicycleSimplePedalRotator : Component
{
    private const float Still = 0.01f;

    public ChunkTrackScroller? trackScroller;
    public SceneObject? frontFootPlate;
    public SceneObject? backFootPlate;

    /// <summary>Degrees for each unit of road.</summary>
    public float pedalSpeedMultiplier = 52;
    public bool clockwise = true;

    protected override void OnFrame()
    {
        if (trackScroller is null || Math.Abs(trackScroller.currentSpeed) <= Still)
        {
            return;
        }
        Object.LocalAngle += Clock.Delta * pedalSpeedMultiplier * trackScroller.currentSpeed * (clockwise ? -1 : 1);
        frontFootPlate?.LocalAngle = -Object.LocalAngle;
        backFootPlate?.LocalAngle = -Object.LocalAngle;
    }
}
