namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Shows after a fall how a car is popped, unless the child has already understood.</summary>
public sealed class PoppingHand : Component
{
    public SpriteRenderer handTutorial = null!;
    public Picture? handSp1;
    public Picture? handSp2;

    public IEnumerator<Wait> Show(CarStacking_BlockSpawner tower)
    {
        yield return Wait.Seconds(2.5f);
        if (tower.Cars.FirstOrDefault() is not { } car)
        {
            yield break;
        }
        var hand = handTutorial.Object;
        hand.Position = car.Position;
        handTutorial.Visible = true;
        handTutorial.Picture = handSp1;
        // A car may still be falling, and the camera still be on its way.
        for (var time = 0f; time < 1 && car.Exists() && hand.ActiveSelf; time += Clock.Delta)
        {
            hand.Position = car.Position;
            yield return Wait.Frame;
        }
        handTutorial.Picture = handSp2;
        if (!hand.ActiveSelf)
        {
            yield break;
        }
        if (car.Exists())
        {
            tower.PopCar(car);
            tower.SFXAudioSource.PlayOneShot(tower.dropSpund);
        }
        yield return Wait.Seconds(0.7f);
        handTutorial.Picture = handSp1;
        yield return Wait.Seconds(0.5f);
        handTutorial.Visible = false;
    }
}
