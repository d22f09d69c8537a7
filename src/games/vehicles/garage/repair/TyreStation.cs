/*
 * Runs the wheel change as one long sequence in Mend, which pauses on conditions that other code
 * fulfils: the remote's jackIsLow, the drill's empty bolt list and the count kept by CountTyre.
 * The drill calls Unbolt for a loosened bolt, which throws the old wheel away and opens a gap;
 * OfferWheels then lays new ones on the board. RaiseJack and LowerJack move the car but are not
 * started by Mend, which watches the flag. The order matters: the drill comes once the jack is up,
 * and wheels are offered once both bolts are gone.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>Up with the car, old wheels off and new ones on, and down again.</summary>
public sealed class TyreStation : Station
{
    /// <summary>How far the remote comes down.</summary>
    private static readonly Vector2 Far = new(0, -7.4f);

    /// <summary>Hangs from above, with two buttons.</summary>
    public DaynamicSign remoteControl = null!;
    public JackRemote remote = null!;
    public SceneObject jackLift = null!;
    public SceneObject pistons = null!;
    public TireDrailAllen allen = null!;
    public SceneObject bolt = null!;

    /// <summary>An old wheel, and one to choose.</summary>
    public SceneObject wheel = null!;
    public SceneObject wheelOffer = null!;

    [NotInScene]
    public int tiresFixed { get; private set; }

    private string Who => Car.Car.Who;

    public void CountTyre()
    {
        tiresFixed++;
        Hall.helper.Clap();
    }

    public void WrongWheel(string tag)
    {
        Car.Laugh();
        if (tag is "cheese" or "donut")
        {
            Hall.zumi.SaySoon(Hall.Line(tag));
        }
    }

    /// <summary>The old wheel comes off with its bolt and rolls away.</summary>
    public void Unbolt(SceneObject hub)
    {
        var part = hub.Tag;
        // The drill has already struck this bolt off its list, so zero means the last one: of two
        // bolts, the second brings the remark.
        if (allen.targets.Count == 0)
        {
            Hall.zumi.Remark(Hall.Line("bolted"));
        }
        Sounds.PlayAt(Hall.Line("bolt"), hub.Position);
        hub.SetParent(null);
        hub.JumpTo(Hall.helper.Position + new Vector2(0.8f, 1.6f), 2.4f, 0.7f).Then(() => hub.Destroy());
        var old = wheel.Copy(null, Car.PlaceOf(part));
        old.Need<SpriteRenderer>().Picture = Car.Look(part);
        old.LocalScale = new Vector2(Car.Size);
        Car.Has(part, false);
        // For nokhodi the back and front gaps have names of their own, for other cars both are
        // "wheel". OfferWheels tags the new wheels by the same rule, so change both together.
        Hall.OpenGap(part, Who == "nokhodi" ? part : "wheel");
        old.TurnBy(900, 1.6f);
        old.MoveBy(new Vector2(-17, 0), 1.6f).Ease(Ease.InQuad).Then(() => old.Destroy());
    }

    public IEnumerator<Wait> RaiseJack()
    {
        Sounds.PlayAt(Hall.Line("jack"), jackLift.Position);
        // As a child of the lift the car rises with it, 1.25 in 0.9 seconds.
        Car.Object.SetParent(jackLift);
        pistons.ScaleTo(1, 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, 1.25f), 0.9f).Ease(Ease.InOutSine);
    }

    public IEnumerator<Wait> LowerJack()
    {
        Sounds.PlayAt(Hall.Line("jack"), jackLift.Position);
        pistons.ScaleTo(new Vector2(1, 0.02f), 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, -1.25f), 0.9f).Ease(Ease.InOutSine);
        // The car goes back to its own parent after the lift is down; sooner, it would no longer
        // follow the lift.
        Car.Object.SetParent(Hall.damagedCar.Object);
        Car.Car.Do("Land");
    }

    public override IEnumerator<Wait> Mend()
    {
        var bolts = new[] { "wheel-back", "wheel-front" }.Select(Bolt).ToList();
        remote.Come();
        remoteControl.modifyPos = Far;
        Hall.Ask(() => remote.jackIsLow ? "jack-up" : "bolts2", () => !remote.jackIsLow, () => (remote.Useful, null));
        yield return Wait.Until(() => !remote.jackIsLow);
        Hall.Rest();
        yield return Wait.Seconds(0.7f);
        remoteControl.modifyPos = Vector2.Zero;
        allen.Come(bolts);
        // With two bolts left the line is bolts2, with one bolts1; while the drill works there is
        // nothing to point at.
        Hall.Ask(() => allen.targets.Count > 1 ? "bolts2" : "bolts1", () => allen.targets.Count < 2, () => allen.drailing ? default : (allen.Object, allen.targets.FirstOrDefault()));
        yield return Wait.Until(() => allen.targets.Count == 0);
        Hall.Rest();
        allen.Leave();
        yield return Run(Board.Lower());
        OfferWheels();
        Hall.Ask(() => tiresFixed > 0 ? "tyres1" : "tyres2", () => tiresFixed > 0, NextWheel);
        // The car needs two wheels, so the wait ends when CountTyre has run twice.
        yield return Wait.Until(() => tiresFixed > 1);
        Hall.Rest();
        Hall.zumi.Remark(Hall.Line("shod"));
        Board.Clear();
        remote.Come();
        remoteControl.modifyPos = Far;
        Hall.Ask(() => "jack-down", () => remote.jackIsLow, () => (remote.Useful, null));
        yield return Wait.Until(() => remote.jackIsLow);
        Hall.Rest();
        Hall.TellDone();
        yield return Wait.Seconds(1);
        remoteControl.modifyPos = Vector2.Zero;
    }

    private SceneObject Bolt(string part)
    {
        var made = bolt.Copy(Car.body, Car.PlaceOf(part));
        made.Tag = part;
        return made;
    }

    /// <summary>Two wheels, and two other things that are round.</summary>
    private void OfferWheels()
    {
        foreach (var (i, place) in Board.Places().Index())
        {
            var made = Board.Offer(wheelOffer, place);
            // Places 0 and 1 get the back and front wheel; 2 gets the cheese and later ones the
            // donut, the two names WrongWheel answers to.
            if (i > 1)
            {
                var joke = i == 2 ? "cheese" : "donut";
                made.BeJoke(Car, Content.Picture("repair/" + joke), joke);
                continue;
            }
            var part = i == 0 ? "wheel-back" : "wheel-front";
            made.Be(Car, part, Who == "nokhodi" ? 0.62f : 1.1f);
            made.Object.Tag = Who == "nokhodi" ? part : "wheel";
        }
    }

    private (SceneObject? Thing, SceneObject? Place) NextWheel()
    {
        // Pairs the first thing left on the board that fits an open gap with that gap; what no gap
        // takes is passed over, and default means there is no pair to show.
        var free = Find.All<PartGap>().Where(place => place.Need<DropPlace>().IsOpen).ToList();
        foreach (var wheel in Board.Left)
        {
            if (free.Find(place => place.Need<DropPlace>().Takes(wheel.Object)) is { } place)
            {
                return (wheel.Object, place.Object);
            }
        }
        return default;
    }
}
