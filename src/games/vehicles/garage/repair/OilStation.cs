/*
 * Runs the oil stop as one coroutine: Mend offers four cans, waits until the car's own can is at
 * the tank, then brings in the gauge and waits until that is done. OfferCans puts the right can
 * last in its list, and Mend relies on that. The can tells the gauge frame by frame whether oil
 * runs, while Mend watches the flags of both.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The can with the car's own picture, and so much of it that the gauge is green.</summary>
public sealed class OilStation : Station
{
    private const int Cans = 4;

    /// <summary>Where the can belongs, on the car's tank.</summary>
    public SceneObject filler = null!;
    public SceneObject can = null!;
    public OilMeter oilMeter = null!;

    public override IEnumerator<Wait> Mend()
    {
        yield return Run(Board.Lower());
        filler.ActiveSelf = true;
        filler.SetParent(Car.tank);
        filler.LocalPosition = Vector2.Zero;
        // The cans carry a car's name as their tag, so this lets in the one with this car's name.
        filler.Need<DropPlace>().takes = [Car.Car.Who];
        var cans = OfferCans();
        var right = cans[^1];
        Hall.Ask(() => "can", () => right.oilingPhaze2, () => (right.Object, filler));
        yield return Wait.Until(() => right.oilingPhaze2);
        Hall.Rest();
        foreach (var other in cans.Where(other => other != right))
        {
            other.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => other.Object.Destroy());
        }
        // Raise and not Clear: the cans never entered the board's own list, so they are destroyed
        // here.
        Board.Raise();
        LetDown(oilMeter.Object);
        // Until this is set the can pours nothing, even when held at the tank.
        right.canOil = true;
        Hall.Ask(() => "level", () => oilMeter.done, () => (right.Object, null));
        oilMeter.Overfilled += WarnOfTooMuch;
        yield return Wait.Until(() => oilMeter.done);
        Hall.Rest();
        Hall.zumi.SayWhenQuiet(Hall.Line("level-done"));
        Car.Car.Do("Happy");
        Hall.TellDone();
        right.Object.MoveBy(new Vector2(0, 9), 0.6f).Ease(Ease.InBack).Then(() => right.Object.Destroy());
        oilMeter.Object.MoveBy(new Vector2(0, 11), 0.6f).Ease(Ease.InBack);
        yield return Wait.Seconds(1);
    }

    /// <summary>
    /// Raised once per rise above green. The condition turns true when the bar has drained below
    /// the upper end again.
    /// </summary>
    private void WarnOfTooMuch() => Hall.zumi.SayWhenQuiet(Hall.Line("level-over"), () => !oilMeter.IsTooMuch);

    /// <summary>Those of other cars, and last its own.</summary>
    private List<OilGallonnFinal> OfferCans()
    {
        // Four are drawn because the car's own name may be among them: without it three remain,
        // and if it wasn't there, Take drops the fourth.
        var others = Deck.Draw("RepairWorkshop.cans", SelectedCar.Names, Cans).Where(name => name != Car.Car.Who).Take(Cans - 1);
        var places = Board.Places();
        return [.. others.Append(Car.Car.Who).Select((name, i) =>
        {
            var made = can.Copy(null, places[i].Position).Need<OilGallonnFinal>();
            made.Object.Tag = name;
            made.Need<SpriteRenderer>().Picture = Content.Picture($"repair/can-{name}");
            return made;
        })];
    }
}
