using Velundra.Ui;

namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>A tool that washes the car, and stays where it was let go. Its work done, the next one comes.</summary>
public abstract class CarTool : HandTool
{
    /// <summary>Its written name.</summary>
    public string caption = "";
    public GarageManager gms = null!;
    public TaskManagement tms = null!;

    /// <summary>Farther away it washes the yard.</summary>
    public float cleanDistanceThreshhold = 6;

    private float beside;
    private int misses;

    protected CarTool()
    {
        moveSmoothness = 22;
        resetLocationOnrelease = false;
    }

    protected DirtyCar Car => gms.selectedCar!.Need<DirtyCar>();

    protected abstract bool HasDone { get; }

    /// <summary>Each time that it was let go in vain it reaches farther: a small hand gets there, too.</summary>
    protected float Longer => 1 + 0.8f * misses;

    /// <summary>From above to the place where it waits.</summary>
    public void ComeDown() => ComeFrom(new Vector2(0, 8));

    protected void Hit() => misses = 0;

    protected override void PickUp()
    {
        base.PickUp();
        ObjectIdentfier.ShowObjectName(caption);
    }

    protected override void PutDown() => misses++;

    protected override void OnFrame()
    {
        if (cannotMove || gms.selectedCar is null)
        {
            return;
        }
        base.OnFrame();
        beside = IsHeld && Vector2.Distance(Position, Car.Center) > cleanDistanceThreshhold ? beside + Clock.Delta : 0;
        if (beside > 1.2f)
        {
            beside = -12;
            tms.Missed();
        }
        if (HasDone)
        {
            Rest();
            Finish();
        }
    }

    /// <summary>All is done; the next tool comes.</summary>
    protected virtual void Finish() => tms.Run(tms.NextTask());
}
