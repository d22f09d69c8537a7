namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>A barrel. The one with the drop holds oil: over the tank it tips by itself.</summary>
public sealed class OilBarrel : Canister
{
    public CarRepairWorkshopMnagaer crwms = null!;
    public Jet oilFlow = null!;

    /// <summary>Its upper left rim.</summary>
    public SceneObject rim = null!;

    [NotInScene]
    public bool IsPoured { get; private set; }

    protected override BrokenCar Car => crwms.Car;

    protected override void BeTaken(DropPlace place) => Run(Pour(place.Position));

    protected override void BeRefused(DropPlace place) => crwms.Astray();

    private IEnumerator<Wait> Pour(Vector2 tank)
    {
        Object.TurnTo(72, 0.5f).Ease(Ease.InOutSine);
        yield return Object.MoveTo(tank + new Vector2(1.35f, 1.5f), 0.4f).Ease(Ease.OutCubic);
        oilFlow.Open(new Color(0.92f, 0.74f, 0.2f));
        for (var left = 1.3f; left > 0; left -= Clock.Delta)
        {
            oilFlow.Fall(rim.Position, tank);
            yield return Wait.Frame;
        }
        oilFlow.Close();
        IsPoured = true;
        Object.TurnTo(0, 0.4f);
        Object.MoveBy(new Vector2(0, -9), 0.7f).Ease(Ease.InBack).Then(() => Object.Destroy());
    }
}
