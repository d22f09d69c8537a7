/*
 * Lets gauge and pedal down, waits for the pedal's success flag, and sends both away again; the
 * hall runs Mend only when it has more than three tasks.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A pedal that fills the tank. It isn't always there.</summary>
public sealed class PetrolStation : Station
{
    public SceneObject pump = null!;
    public GasolineMeter gasMeter = null!;
    public GasolineButton gasButton = null!;

    public override IEnumerator<Wait> Mend()
    {
        LetDown(gasMeter.Object);
        LetDown(gasButton.Object);
        Hall.Ask(() => "gauge", () => gasButton.gassingSuccsess, () => (gasButton.Object, null));
        yield return Wait.Until(() => gasButton.gassingSuccsess);
        Hall.Rest();
        Car.Car.Do("Happy");
        Hall.TellDone();
        gasMeter.Object.MoveBy(new Vector2(0, 11), 0.6f).Ease(Ease.InBack);
        gasButton.Object.MoveBy(new Vector2(0, -9), 0.6f).Ease(Ease.InBack);
        // Longer than the 0.6 seconds of the two moves, so both are over before the hall goes on.
        yield return Wait.Seconds(0.8f);
    }
}
