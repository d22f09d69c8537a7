namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A station on the rails, with all that is done to the car there.</summary>
public abstract class Station : Component
{
    protected RepairWorkshopNarrativeFinal Hall => Need<RepairWorkshopNarrativeFinal>();

    protected PartsBoard Board => Need<PartsBoard>();

    protected BrokenCar Car => Hall.Car;

    public abstract IEnumerator<Wait> Mend();

    /// <summary>Down to its place, from above.</summary>
    public static void LetDown(SceneObject thing)
    {
        thing.ActiveSelf = true;
        thing.MoveTo(thing.Position, 0.55f).From(thing.Position + new Vector2(0, 11)).Ease(Ease.OutBack);
    }
}
