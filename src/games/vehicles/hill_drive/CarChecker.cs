namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>Rides on the car and tells the ground of each lap.</summary>
public sealed class CarChecker : Component
{
    public event Action? Passed;

    public GroundManager? Ground { get; private set; }

    protected override void OnStart() => Ground = Find.Named<GroundManager>("Ground");

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Lap" && Ground is not null)
        {
            Ground.Check();
            Ground.OnValidate();
            Passed?.Invoke();
        }
    }
}
