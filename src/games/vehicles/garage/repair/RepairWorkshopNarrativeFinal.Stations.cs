/*
 * Leads the car through the hall as a chain of coroutines: Narrative runs one station after
 * another and waits for each to end, with Travel between them. A station mostly follows one
 * pattern: bring in its things, Ask with functions that read the present state, wait for a flag or
 * counter, Rest, then clear away and move the task signs on. The child's actions change those
 * flags from outside, so nothing here reacts to touches directly. The order matters, as the
 * stations share the board, the signs and the newParts list.
 */
using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The way of a car through the hall.</summary>
public sealed partial class RepairWorkshopNarrativeFinal
{
    /// <summary>Whatever fits nowhere on this Car.</summary>
    private const string Stranger = "stranger";

    /// <summary>How far signs come down.</summary>
    private static readonly Vector2 Down = new(0, -3.3f), Far = new(0, -7.4f);

    private IEnumerator<Wait> Narrative()
    {
        tasks.Show(0);
        yield return Run(Arrive(crate.Object));
        // Not waited for: the truck drives off while the child already works on the parts.
        Run(Park());
        Car.Voice.SayWhenQuiet(Line($"broken-{Car.Car.Who}"), () => DamagedPartsGone > 0);
        dynamicSign.modifyPos = Down;
        yield return Run(ChangeParts());
        yield return Run(PullLever());
        yield return Run(ChangeTyres());
        yield return Run(Travel());
        yield return Run(PourOil());
        // A fourth task means petrol, and with it a third trip on the rails.
        if (tasks.tasks.Count > 3)
        {
            yield return Run(Travel());
            yield return Run(FillUp());
        }
        yield return Run(DriveOut());
    }

    /// <summary>The truck drives ahead and waits in the gate.</summary>
    private IEnumerator<Wait> Park()
    {
        yield return Wait.Until(() => truck.truckBody.Position.X > Camera.Main.Position.X + Camera.Main.HalfWidth + 7);
        truck.Enabled = false;
        // The parent comes first, because the local position and scale set next are measured from
        // it.
        truck.truckBody.SetParent(parked);
        (truck.truckBody.LocalPosition, truck.truckBody.LocalScale) = (Vector2.Zero, new Vector2(0.6f));
        driven.Order = 3;
        towCrane.Need<SpriteRenderer>().Order = 2;
    }

    /// <summary>What is dented comes off, what is new goes on.</summary>
    private IEnumerator<Wait> ChangeParts()
    {
        foreach (var part in damagedParts)
        {
            part.IsFree = true;
        }
        Ask(() => $"off{Math.Max(1, PartsToMend - DamagedPartsGone)}", () => DamagedPartsGone > 0, () => (damagedParts.Find(part => !part.IsOff)?.Object, crate.Object));
        // Being torn off isn't enough: the crate must also have become the parent of all the parts
        // before gaps open in their place.
        yield return Wait.Until(() => DamagedPartsGone >= PartsToMend && damagedParts.TrueForAll(part => part.Object.Parent == crate.Object));
        Rest();
        // One gap for each damaged part, kept so that the hint below can pair a new part with the
        // gap of the same name.
        var gaps = damagedParts.ConvertAll(part => OpenGap(part.Part));
        yield return Run(LowerBoard());
        var places = Deck.Draw("RepairWorkshop.places", partsPLaces, partsPLaces.Length);
        for (var i = 0; i < PartsToMend; i++)
        {
            var part = damagedParts[i].Part;
            Offer(part, places[i]);
        }
        // The fourth thing on the board. It is either a second copy of a part that fits, shown
        // dented, or a door from another car.
        var stranger = Offer(Plays.Bring(5) ? damagedParts[0].Part : "door", places[PartsToMend]);
        stranger.Object.Tag = Stranger;
        if (Plays.Bring(5))
        {
            // The same once more, but for one bend.
            stranger.Need<SpriteRenderer>().Picture = Car.Look(stranger.Part, isDented: true);
            zumi.SayWhenQuiet(Line("twins"), () => DamagedPartsFixed > 0);
        }
        else
        {
            stranger.Need<SpriteRenderer>().Picture = Content.Picture($"cars/{Chance.Pick(SelectedCar.Names.Where(name => name != Car.Car.Who && name != "nokhodi").ToList())}-door");
        }
        // Asks for on3, on2, on1 as parts are fitted. The stranger is left out of the search, so
        // the hint shows a part that has a gap.
        Ask(
            () => $"on{Math.Max(1, PartsToMend - DamagedPartsFixed)}",
            () => DamagedPartsFixed > 0,
            () => newParts.Find(part => part.Exists() && !part.IsAtHome && part.Object.Tag != Stranger) is { } part ? (part.Object, gaps.Find(gap => gap.Exists() && gap.Part == part.Part)?.Object) : default);
        yield return Wait.Until(() => DamagedPartsFixed >= PartsToMend);
        Rest();
        ClearBoard();
        Run(tasks.NextTask());
    }

    private IEnumerator<Wait> PullLever()
    {
        Lever.Come();
        Lever.Object.ScaleTo(1, 0.35f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        Ask(() => "lever", () => Lever.leverHit, () => (Lever.stick, null));
        yield return Wait.Until(() => Lever.leverHit);
        yield return Wait.Seconds(0.3f);
        // The lever stays until the trip is over, and shrinks away only then.
        yield return Run(Travel());
        Lever.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => Lever.Object.ActiveSelf = false);
    }

    /// <summary>The rails carry the car on to the next station.</summary>
    private IEnumerator<Wait> Travel()
    {
        // Ends what the last station asked for, before the hall starts to move.
        Rest();
        dynamicSign.modifyPos = Vector2.Zero;
        Sounds.PlayAt(Line("rolling"), Car.Position);
        Car.Car.Honk();
        // The hall moves left by one station, 1920 / 108 or about 17.8 units, while the car stays
        // in view.
        yield return EnviromentAnim.MoveBy(new Vector2(-Apart, 0), Travelling).Ease(Ease.InOutSine);
        // station starts at 1 and is raised after use, so the first trip shows task 1 and the
        // second task 2. Min keeps the index within the list.
        tasks.Show(Math.Min(station++, tasks.tasks.Count - 1));
        dynamicSign.modifyPos = Down;
    }

    private IEnumerator<Wait> ChangeTyres()
    {
        // ToList makes the two bolts at once and just once; a lazy query would copy new ones each
        // time it was read.
        var bolts = new[] { "wheel-back", "wheel-front" }.Select(part =>
        {
            var made = bolt.Copy(Car.body, Car.PlaceOf(part));
            made.Tag = part;
            return made;
        }).ToList();
        remote.Object.ActiveSelf = true;
        remoteControl.modifyPos = Far;
        Ask(() => remote.jackIsLow ? "jack-up" : "bolts2", () => !remote.jackIsLow, () => (remote.Useful, null));
        // The bolts come out only with the car up, so the wrench isn't brought before the jack has
        // left its low state.
        yield return Wait.Until(() => !remote.jackIsLow);
        Rest();
        yield return Wait.Seconds(0.7f);
        remoteControl.modifyPos = Vector2.Zero;
        allen.Come(bolts);
        // With two bolts left it asks for bolts2, then bolts1. While the wrench is drilling there
        // is nothing to show, hence default.
        Ask(() => allen.targets.Count > 1 ? "bolts2" : "bolts1", () => allen.targets.Count < 2, () => allen.drailing ? default : (allen.Object, allen.targets.FirstOrDefault()));
        yield return Wait.Until(() => allen.targets.Count == 0);
        Rest();
        allen.Leave();
        yield return Run(LowerBoard());
        OfferWheels();
        Ask(() => tiresFixed > 0 ? "tyres1" : "tyres2", () => tiresFixed > 0, () => NextWheel());
        // Two wheels make the car whole. The cheese and the donut may still hang there, and
        // ClearBoard takes them away.
        yield return Wait.Until(() => tiresFixed > 1);
        Rest();
        zumi.Remark(Line("shod"));
        ClearBoard();
        remoteControl.modifyPos = Far;
        Ask(() => "jack-down", () => remote.jackIsLow, () => (remote.Useful, null));
        yield return Wait.Until(() => remote.jackIsLow);
        Rest();
        Run(tasks.NextTask());
        // Leaves the remote in sight for a second after the car has been told to come down.
        yield return Wait.Seconds(1);
        remoteControl.modifyPos = Vector2.Zero;
    }

    private IEnumerator<Wait> PourOil()
    {
        yield return Run(LowerBoard());
        filler.ActiveSelf = true;
        filler.SetParent(Car.tank);
        filler.LocalPosition = Vector2.Zero;
        // Matches the tag given to the cans below, so just the can with this car's name is taken.
        filler.Need<DropPlace>().takes = [Car.Car.Who];
        // Drawing four leaves three even when the car's own name is among them. That name is then
        // appended, so it is always the last of four.
        var others = Deck.Draw("RepairWorkshop.cans", SelectedCar.Names, 4).Where(name => name != Car.Car.Who).Take(3);
        var places = Deck.Draw("RepairWorkshop.places", partsPLaces, 4);
        var cans = others.Append(Car.Car.Who).Select((name, i) =>
        {
            var made = can.Copy(null, places[i].Position).Need<OilGallonnFinal>();
            made.Object.Tag = name;
            made.Need<SpriteRenderer>().Picture = Content.Picture($"{Own}can-{name}");
            // Needed as a list: the cans must be copied once, and the right one is picked by its
            // index from the end.
            return made;
        }).ToList();
        var right = cans[^1];
        Ask(() => "can", () => right.oilingPhaze2, () => (right.Object, filler));
        yield return Wait.Until(() => right.oilingPhaze2);
        Rest();
        foreach (var other in cans.Where(other => other != right))
        {
            other.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => other.Object.Destroy());
        }
        // ClearBoard would not find the cans, which were never put into newParts; they are shrunk
        // and destroyed above.
        RaiseBoard();
        LetDown(oilMeter.Object);
        right.canOil = true;
        // Read anew at each call, so the wording changes when the bar rises above green and again
        // when it has drained.
        Ask(() => oilMeter.IsTooMuch ? "level-over" : "level", () => oilMeter.done, () => (right.Object, null));
        // Done needs the oil to have stopped with the bar on green. After too much, it drains by
        // itself and is done once it falls below the upper end.
        yield return Wait.Until(() => oilMeter.done);
        Rest();
        zumi.SayWhenQuiet(Line("level-done"));
        Car.Car.Do("Happy");
        Run(tasks.NextTask());
        right.Object.MoveBy(new Vector2(0, 9), 0.6f).Ease(Ease.InBack).Then(() => right.Object.Destroy());
        oilMeter.Object.MoveBy(new Vector2(0, 11), 0.6f).Ease(Ease.InBack);
        yield return Wait.Seconds(1);
    }

    private IEnumerator<Wait> FillUp()
    {
        LetDown(gasMeter.Object);
        LetDown(gasButton.Object);
        Ask(() => "gauge", () => gasButton.gassingSuccsess, () => (gasButton.Object, null));
        // The pedal decides when the tank is full enough; the gauge itself isn't asked here.
        yield return Wait.Until(() => gasButton.gassingSuccsess);
        Rest();
        Car.Car.Do("Happy");
        Run(tasks.NextTask());
        gasMeter.Object.MoveBy(new Vector2(0, 11), 0.6f).Ease(Ease.InBack);
        gasButton.Object.MoveBy(new Vector2(0, -9), 0.6f).Ease(Ease.InBack);
        yield return Wait.Seconds(0.8f);
    }

    /// <summary>It honks, leaves the rails, and rings its own old parts in the gate. Zumi rides along.</summary>
    private IEnumerator<Wait> DriveOut()
    {
        Find.Named<WinHandler>("WinManager")!.OnWin(finale: 11);
        dynamicSign.modifyPos = Vector2.Zero;
        chimes.Hang(oldLooks);
        chimes.Keep(oldLooks);
        Car.Car.Honk();
        helper.Cheer();
        Car.Voice.SayWhenQuiet(Line($"mended-{Car.Car.Who}"));
        yield return Run(Car.GetIn(helper));
        yield return Speech.Silence(3.4f);
        // The cat is active only if it was woken at the first torn part. It becomes a child of the
        // car after its jump, so that it then rides along.
        if (cat.ActiveSelf)
        {
            yield return cat.JumpTo(Car.PlaceOf("door") + new Vector2(-1.6f, 2.7f), 1.2f, 0.6f);
            cat.SetParent(Car.body);
        }
        (view.offset, view.target) = (Camera.Main.Position - Car.Position, Car.Object);
        var gate = chimes.Position.X;
        // Started but not yet waited for. The ride takes 3.4 seconds and the chimes begin after
        // 2.3, so they ring for about the last 1.1 seconds of the way.
        var ride = Car.Object.MoveBy(new Vector2(gate - Car.Position.X, 0), 3.4f).Ease(Ease.InOutSine);
        zumi.SayWhenQuiet(Line("chimes"));
        yield return Wait.Seconds(2.3f);
        Run(chimes.Ring());
        // Holds the honk back until the car has reached the gate.
        yield return ride;
        driven.Need<Car>().Honk();
        GameSounds.Narrator.SayWhenQuiet(Line("chimes-touch"));
        yield return Wait.Seconds(2.4f);
        zumi.SayWhenQuiet(Line(Chance.OneIn(2) ? "win1" : "win2"));
        Car.Car.Honk();
        // The view lets go first; if it still followed, the car would not drive out of the
        // picture.
        view.target = null;
        Car.Object.MoveBy(new Vector2(26, 0), 3.2f).Ease(Ease.InQuad);
    }

    /// <summary>Somebody slept behind the dented part, and stays with Zumi until the car drives out.</summary>
    private IEnumerator<Wait> WakeCat(Vector2 from)
    {
        // DriveOut checks this later, so a cat that was never woken stays out of the ending.
        cat.ActiveSelf = true;
        cat.Position = from;
        Sounds.PlayAt(Line("meow"), from);
        zumi.SayWhenQuiet(Line("cat"), () => DamagedPartsFixed > 0);
        yield return cat.JumpTo(helper.Position + new Vector2(1.35f, 0.35f), 1.6f, 0.8f);
    }
}
