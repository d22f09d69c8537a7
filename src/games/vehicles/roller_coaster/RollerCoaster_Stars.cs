/*
 * Wraps the listed stars in one FloatingStars at start, which OnFrame then drives, so OnStart must
 * run first.
 */
namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>Neon stars that float over the fair.</summary>
public sealed class RollerCoaster_Stars : Component
{
    public List<SceneObject> backStar = [];
    public float moveRange = 0.3f;
    public float moveSpeed = 1;
    public float scaleSpeed = 2;
    public float rotationSpeed = 30;
    public float scaleAmount = 0.2f;

    private FloatingStars stars = null!;

    protected override void OnStart() => stars = new FloatingStars(backStar);

    /// <summary>
    /// Settings are passed anew on each call, so changing a field takes effect without rebuilding.
    /// </summary>
    protected override void OnFrame() => stars.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);
}
