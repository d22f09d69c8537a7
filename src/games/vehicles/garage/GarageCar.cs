using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage;

/// <summary>A car in the row of a <see cref="GarageManager"/>. One tap chooses it, or two; a finger that goes on leafs.</summary>
public sealed class GarageCar : Component
{
    /// <summary>One tap is enough.</summary>
    public bool singleClick;

    /// <summary>So long the first tap waits for the second one.</summary>
    public float doubleClickDuration = 0.5f;

    /// <summary>From here on a tap is none, in pixels of the view.</summary>
    public float dragThreshold = 15;

    /// <summary>The car itself.</summary>
    public SceneObject body = null!;

    /// <summary>Where the finger was.</summary>
    public ParticleSystem? carSelectEffect;

    private Vector2 mouseDownPosition;
    private double clickUntil;

    /// <summary>The first of two taps.</summary>
    public event Action? Touched;

    [NotInScene]
    public GarageManager gms { get; set; } = null!;

    /// <summary>Its number, as <see cref="SelectedCar"/> keeps it.</summary>
    [NotInScene]
    public int selectedCar { get; set; }

    public Car Car => body.Need<Car>();

    public void SelectCarAction()
    {
        carSelectEffect?.Play();
        gms.Choose(this);
    }

    /// <summary>Another one has been chosen.</summary>
    /// <param name="side">−1 to the left, 1 to the right.</param>
    public void DriveOff(int side)
    {
        Car.Honk();
        Object.MoveLocalTo(LocalPosition + new Vector2(side * 27, 0), 1.6f).Ease(Ease.InQuad).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnPress(Touch touch) => mouseDownPosition = touch.Screen;

    protected override void OnClick(Touch touch)
    {
        if (gms.selectedCar is not null || Vector2.Distance(touch.Screen, mouseDownPosition) > dragThreshold)
        {
            return;
        }
        carSelectEffect?.Position = touch.World;
        if (singleClick || Clock.NowExact < clickUntil)
        {
            SelectCarAction();
        }
        else
        {
            clickUntil = Clock.NowExact + doubleClickDuration;
            Touched?.Invoke();
        }
    }
}
