namespace Velundra.Games.Vehicles.Common;

/// <summary>The car on the hook: it follows softly with its nose up, until it is let down.</summary>
public sealed class DamagedCarMovement : Component
{
    /// <summary>Where it belongs behind the truck, and the height of the ground.</summary>
    public SceneObject damagedCarPosition = null!;
    public float damagaedCarMoveSmoothnes = 9;

    /// <summary>Degrees that its nose hangs up.</summary>
    public float lifted = 9;

    public LineRenderer line = null!;
    public SceneObject lineStart = null!;

    /// <summary>On the car.</summary>
    public SceneObject lineEnd = null!;

    [NotInScene]
    public bool canMove { get; private set; } = true;

    /// <summary>From now on it stands by itself.</summary>
    public void Drop()
    {
        canMove = false;
        Object.TurnTo(0, 0.35f).Ease(Ease.OutBounce);
        line.Visible = false;
        GetBelowCar()?.Do("Land");
    }

    protected override void OnStart()
    {
        Position = damagedCarPosition.Position;
        Object.Angle = lifted;
    }

    protected override void OnLateFrame()
    {
        if (canMove)
        {
            Position = Vector2.Lerp(Position, damagedCarPosition.Position, FrameConsistentSmoothnes.Smoothness(damagaedCarMoveSmoothnes));
            line.Points = [lineStart.Position, lineEnd.Position];
        }
    }

    private Car? GetBelowCar() => Object.GetBelow<Car>().FirstOrDefault();
}
