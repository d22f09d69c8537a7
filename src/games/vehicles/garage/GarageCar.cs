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

    /// <summary>The curtain to another scene, where the choice leads to one.</summary>
    public SceneObject? trans;
    public string loadSceneName = "";

    /// <summary>From the choice to the curtain.</summary>
    public float leaving = 2.25f;

    private Vector2 mouseDownPosition;
    private double clickUntil;
    private int clicks;

    /// <summary>A tap that has not chosen it yet.</summary>
    public event Action<int>? Touched;

    /// <summary>Who is very tired needs more taps.</summary>
    [NotInScene]
    public int MoreClicks { get; set; }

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
        if (trans is not null)
        {
            gms.Run(Leave(trans));
        }
    }

    /// <summary>Another one has been chosen.</summary>
    /// <param name="side">−1 to the left, 1 to the right.</param>
    public void DriveOff(int side)
    {
        Car.Honk();
        Object.MoveLocalTo(LocalPosition + new Vector2(side * 27, 0), 1.6f).Ease(Ease.InQuad).Then(() => Object.ActiveSelf = false);
    }

    private IEnumerator<Wait> Leave(SceneObject curtain)
    {
        var chosen = Clock.Now;
        yield return Wait.Until(() => Clock.Now >= chosen + leaving);
        yield return new Impatience().Quiet(3);
        yield return gms.Run(TransitionInitiation.initiate(curtain, 0, 0, loadSceneName));
    }

    protected override void OnPress(Touch touch) => mouseDownPosition = touch.Screen;

    protected override void OnClick(Touch touch)
    {
        if (gms.selectedCar is not null || Vector2.Distance(touch.Screen, mouseDownPosition) > dragThreshold)
        {
            return;
        }
        carSelectEffect?.Position = touch.World;
        clicks = Clock.Now < clickUntil ? clicks + 1 : 1;
        clickUntil = Clock.Now + doubleClickDuration;
        if (clicks >= (singleClick ? 1 : 2) + MoreClicks)
        {
            SelectCarAction();
        }
        else
        {
            Touched?.Invoke(clicks);
        }
    }
}
