namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>Both wheels turn as fast as the road passes.</summary>
public sealed class BicycleWheelSpinner : Component
{
    private const float Still = 0.01f;

    public SceneObject? frontWheel;
    public SceneObject? backWheel;
    public ChunkTrackScroller? trackScroller;

    /// <summary>Degrees for each unit of road.</summary>
    public float rotationSpeedMultiplier = 360;
    public bool clockwise = true;

    protected override void OnFrame()
    {
        if (trackScroller is null || Math.Abs(trackScroller.currentSpeed) <= Still)
        {
            return;
        }
        var angle = Clock.Delta * rotationSpeedMultiplier * trackScroller.currentSpeed * (clockwise ? -1 : 1);
        frontWheel?.LocalAngle += angle;
        backWheel?.LocalAngle += angle;
    }
}
