namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Turns a hanging car for as long as a button is held.</summary>
public sealed class CarStacking_RotationController : Component
{
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 120;

    private int rotateDirection;
    private bool canRotate = true;

    /// <summary>Against the clock.</summary>
    public void StartRotateLeft() => rotateDirection = canRotate ? -1 : 0;

    public void StartRotateRight() => rotateDirection = canRotate ? 1 : 0;

    public void StopRotate() => rotateDirection = 0;

    public bool IsTurning(int direction) => rotateDirection == direction;

    public void DisableRotation() => (canRotate, rotateDirection) = (false, 0);

    public void EnableRotation() => canRotate = true;

    protected override void OnFrame()
    {
        if (canRotate && rotateDirection != 0)
        {
            Object.Angle -= rotationSpeed * rotateDirection * Clock.Delta;
        }
    }
}
