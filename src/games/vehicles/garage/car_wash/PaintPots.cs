namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// Three pots of paint, of which one has the car's own colour. Another one makes it spotted like a ladybird, until it shakes the
/// spots off.
/// </summary>
public sealed class PaintPots : Offer
{
    private const int Spots = 9;

    /// <summary>Knows the colours of all cars.</summary>
    public ColorSprayController spray = null!;

    /// <summary>A spot on the car, to be coloured.</summary>
    public SceneObject spot = null!;

    private DirtyCar car = null!;

    /// <summary>Wait for it with <c>yield return</c>.</summary>
    public IEnumerator<Wait> Choose(GarageCar chosen)
    {
        car = chosen.Need<DirtyCar>();
        var wanted = spray.carColor[chosen.selectedCar];
        var others = spray.carColor.Where(colour => colour != wanted).ToList();
        others.Shuffle();
        foreach (var (pot, colour) in things.Zip(others.Prepend(wanted)))
        {
            ((PaintPot)pot).paint.Tint = colour;
        }
        return Choose(things[0], Line("colour"));
    }

    protected override IEnumerator<Wait> Laugh(Offered wrong)
    {
        var made = new List<SceneObject>();
        for (var i = 0; i < Spots; i++)
        {
            var place = car.Center + new Vector2((i % 5 - 2) * 1.05f + i / 5 * 0.5f, i / 5 * 0.9f - 0.5f);
            var one = spot.Copy(car.Object, place);
            one.Need<SpriteRenderer>().Tint = ((PaintPot)wrong).paint.Tint;
            one.ScaleTo(Chance.Range(0.2f, 0.3f), 0.25f).From(new Vector2(0.02f)).Ease(Ease.OutBack);
            made.Add(one);
            yield return Wait.Seconds(0.04f);
        }
        zumi.SaySoon(Line("spots1"), Line("spots2"));
        yield return Wait.Seconds(0.9f);
        car.Need<GarageCar>().Car.Do("Happy");
        foreach (var one in made)
        {
            one.FadeTo(0, 0.6f);
            one.MoveBy(new Vector2(0, -1.6f), 0.6f).Ease(Ease.InQuad).Then(() => one.Destroy());
        }
        yield return Wait.Seconds(0.6f);
    }

    private static SoundClip Line(string name) => Content.Sound($"car_wash/{name}");
}
