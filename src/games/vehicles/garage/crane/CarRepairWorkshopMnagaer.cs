/*
 * Runs the harbour scene as one long coroutine, started in OnStart, whose steps wait for what the
 * child does. Old and new parts report through CountRemoved, CountFixed and TryHorn, and the
 * waiting steps poll the counters and the flag that these set. Pump and nozzle are asked directly
 * whether they are done. Fly takes the car on between the steps, and its count of flights tells
 * OnLateFrame when soft tyres are to be shown.
 */
namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>
/// A harbour by night, where a magnet carries a broken car from place to place: six old parts into the bin, six new ones out of the
/// water, oil, air, petrol. The old parts become the figurehead of the ship on which the car leaves.
/// </summary>
public sealed partial class CarRepairWorkshopMnagaer : Workshop
{
    /// <summary>
    /// The length is the goal for both counters, so a car's own part may replace one of these but
    /// not come on top.
    /// </summary>
    private static readonly string[] Parts = ["door", "headlight", "mirror", "bumper", "tail-light", "horn"];

    public SnappingBin bin = null!;
    public List<SceneObject> rings = [];
    public SceneObject spare = null!;
    public MagnetOperator magnetScript = null!;
    public SceneObject filler = null!;
    public SceneObject barrel = null!;
    public SceneObject[] barrelPlaces = [];
    public AirPump aps = null!;
    public FuleNozzle fns = null!;
    public SceneObject dial = null!;

    /// <summary>From the fifth play on fog comes, and the car's new lamp.</summary>
    public SceneObject fog = null!;
    public SceneObject beam = null!;

    private readonly List<DamagedPart> damagedParts = [];
    private readonly List<FunctioningPart> functioningParts = [];
    /// <summary>
    /// 1 for flat tyres, 0 for full ones; PumpTyres changes it and OnLateFrame shows it.
    /// </summary>
    private float flat;
    private bool hornWasTried;

    /// <summary>Old parts in the bin, new ones on the car.</summary>
    [NotInScene]
    public int damagedPartsRemoved { get; private set; }

    [NotInScene]
    public int fixedParts { get; private set; }

    protected override string Own => "crane/";

    protected override int First => 1;

    /// <summary>
    /// DamagedPart calls this when its jump into the bin has landed, so the count comes a little
    /// after the finger lets go.
    /// </summary>
    public void CountRemoved(DamagedPart part)
    {
        damagedPartsRemoved++;
        SayLeft(Parts.Length - damagedPartsRemoved);
        if (damagedPartsRemoved == 2)
        {
            zumi.SayWhenQuiet(Deck.Draw([Line("bin1"), Line("bin2")]), () => damagedPartsRemoved > 3);
        }
    }

    public void Beside() => zumi.Remark(Line("beside"));

    public void CountFixed(FunctioningPart part)
    {
        fixedParts++;
        helper.Clap();
        // Only odd counts are spoken: after 1, 3 and 5 parts it says that 5, 3 and 1 are left.
        if (fixedParts % 2 == 1)
        {
            SayLeft(Parts.Length - fixedParts);
        }
        if (fixedParts == 2)
        {
            zumi.SayWhenQuiet(Deck.Draw([Line("fitted1"), Line("fitted2")]), () => fixedParts > 3);
        }
    }

    /// <summary>That belongs elsewhere.</summary>
    public void Astray()
    {
        HandTutorial.Here?.CountWrong();
        Car.Laugh();
        Car.Voice.Remark(Line("astray"));
    }

    /// <summary>A ship far out answers.</summary>
    public void TryHorn()
    {
        hornWasTried = true;
        Car.Car.Honk();
        CallLater(() => Sounds.PlayAt(Line("foghorn"), ship.Position, 0.6f), 0.7f);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var part in Parts)
        {
            // This car loses its steering wheel instead of the tail-light, so there are still six.
            damagedParts.Add(Loosen<DamagedPart>(Car.Car.Who == "nokhodi" && part == "tail-light" ? "steering-wheel" : part));
        }
    }

    protected override void OnStart()
    {
        // Hidden until their turn: LightFog shows fog and beam, PourOil the filler, PumpTyres the
        // pump, FillUp the dial, and Catch a stray.
        foreach (var later in strays.Concat([filler, aps.Object, fns.Object, fns.hose.Object, dial, fog, beam]))
        {
            later.ActiveSelf = false;
        }
        Run(Narretive());
    }

    protected override void OnLateFrame()
    {
        // Below the car in the tree it would lift it before what lies on it.
        beam.Position = Car.PlaceOf("headlight");
        // As the beam is no child of the car, its turn and size must be copied too.
        beam.Angle = Car.body.Angle;
        beam.LocalScale = Car.Object.Scale;
        // True from the start of the second flight to that of the third; flat is still 0 until
        // PumpTyres, so the flight itself lowers nothing.
        if (flights != 2)
        {
            return;
        }
        // On soft tyres it stands lower.
        foreach (var wheel in new[] { "wheel-back", "wheel-front" })
        {
            Car.Flatten(wheel, 0.3f * flat);
        }
        Car.body.LocalPosition = new Vector2(0, -0.2f * flat);
    }

    /// <summary>
    /// PumpTyres must follow the second Fly, as OnLateFrame shows soft tyres only while flights is
    /// 2.
    /// </summary>
    private IEnumerator<Wait> Narretive()
    {
        yield return Run(Arrive(bin.Object));
        yield return Run(ChangeParts());
        yield return Run(Fly());
        if (Plays.Bring(5))
        {
            yield return Run(LightFog());
        }
        yield return Run(PourOil());
        yield return Run(Fly());
        yield return Run(PumpTyres());
        yield return Run(Fly());
        yield return Run(FillUp());
        yield return Run(SailOff());
    }

    private void SayLeft(int left)
    {
        if (left > 0)
        {
            GameSounds.Narrator.SayNext(Line($"left{left}"));
        }
    }

    private IEnumerator<Wait> ChangeParts()
    {
        damagedParts.ForEach(part => part.IsFree = true);
        Ask(() => "off", () => damagedPartsRemoved > 0, () => (damagedParts.Find(part => !part.IsOff)?.Object, bin.Object));
        yield return Wait.Until(() => damagedPartsRemoved >= Parts.Length);
        Rest();
        bin.Leave();
        // A place is read for each old part, so there must be at least six rings.
        var places = Deck.Draw("CraneWorkshop.rings", rings, rings.Count);
        var gaps = damagedParts.ConvertAll(part => OpenGap(part.Part));
        for (var i = 0; i < damagedParts.Count; i++)
        {
            var part = damagedParts[i].Part;
            var made = spare.Copy().Need<FunctioningPart>();
            made.Be(Car, part, part switch { "door" => 0.55f, "bumper" => 1.1f, "horn" or "steering-wheel" => 0.42f, _ => 1.6f });
            made.Float(places[i]);
            functioningParts.Add(made);
        }
        // Points at the first new part not yet fitted and at the gap of the same name; when none
        // is left the pair is default, both null.
        Ask(() => "on", () => fixedParts > 0, () => functioningParts.Find(part => part.Exists() && !part.IsAtHome) is { } part ? (part.Object, gaps.Find(gap => gap.Exists() && gap.Part == part.Part)?.Object) : default);
        yield return Wait.Until(() => fixedParts >= Parts.Length);
        Rest();
        if (Plays.Bring(2))
        {
            // There is one new part for each old one, and the horn is never swapped for another,
            // so Find has a result.
            var horn = functioningParts.Find(part => part.Part == "horn")!;
            Ask(() => "new-horn", () => hornWasTried, () => (horn.Object, null));
            // If the horn was tried while other parts still floated, the flag is set already and
            // this wait holds nothing up.
            yield return Wait.Until(() => hornWasTried);
            Rest();
            yield return Wait.Seconds(1.5f);
        }
    }

    private IEnumerator<Wait> LightFog()
    {
        fog.ActiveSelf = true;
        fog.FadeTo(1, 1.2f);
        Ask(() => "fog", () => beam.ActiveSelf, () => (beam, null));
        yield return Wait.Until(() => Car.IsTouched);
        Rest();
        beam.ActiveSelf = true;
        // A thin haze stays through the next steps until SailOff fades it to 0.
        fog.FadeTo(0.25f, 0.6f);
        yield return Wait.Seconds(0.4f);
    }

    private IEnumerator<Wait> PourOil()
    {
        filler.ActiveSelf = true;
        // It must stay on the tank after the oil, because FillUp shows it again without placing it
        // anew.
        filler.SetParent(Car.tank);
        filler.LocalPosition = Vector2.Zero;
        var places = Deck.Draw("CraneWorkshop.barrels", barrelPlaces, barrelPlaces.Length);
        var barrels = new[] { "oil", "fish", "flower" }.Select((name, i) =>
        {
            var made = barrel.Copy(null, places[i].Position).Need<OilBarrel>();
            made.Object.Tag = name;
            made.Need<SpriteRenderer>().Picture = Content.Picture($"{Own}barrel-{name}");
            return made;
        }).ToList();
        // The list keeps the order of the names, so the first is the oil, wherever its barrel was
        // put.
        var right = barrels[0];
        Ask(() => "oil", () => right.IsAtHome, () => (right.Object, filler));
        yield return Wait.Until(() => right.IsPoured);
        Rest();
        Car.Car.Do("Happy");
        zumi.Remark(Line("oiled"));
        filler.ActiveSelf = false;
        foreach (var other in barrels.Skip(1))
        {
            other.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => other.Object.Destroy());
        }
    }

    private IEnumerator<Wait> PumpTyres()
    {
        Sounds.PlayAt(Line("stroke"), Car.Position, 0.8f, 0.6f);
        yield return this.Change(0, 1, 0.5f, value => flat = value);
        // Shown only when the tyres have sunk, so that no stroke changes flat while the tween
        // above still does.
        aps.Object.ActiveSelf = true;
        aps.Stroke += () =>
        {
            // With two strokes to do, the first brings flat from 1 to 1 - 1/2 = 0.5 and the second
            // to 0.
            this.Change(flat, 1 - (float)aps.winTries / aps.totalWinTries, 0.35f, value => flat = value).Ease(Ease.OutBack);
            Car.Car.Do("Land");
        };
        Ask(() => aps.winTries > 0 ? "pump1" : "pump2", () => aps.winTries > 0, () => (aps.Object, null));
        yield return Wait.Until(() => aps.isDone);
        Rest();
        zumi.Remark(Line("pumped"));
        // Longer than the 0.35 seconds of the last stroke's tween: the next flight ends the
        // updates in OnLateFrame, and the tyres would stay partly flat.
        yield return Wait.Seconds(0.6f);
    }

    private IEnumerator<Wait> FillUp()
    {
        fns.filler = Car.tank;
        // The oil's own mouth has a drop on it.
        filler.Need<SpriteRenderer>().Picture = Content.Picture("oil/filler");
        filler.LocalScale = new Vector2(1.3f);
        filler.ActiveSelf = true;
        fns.IsWanted = true;
        fns.ComeDown();
        dial.ActiveSelf = true;
        // The present scale is the goal, so the dial grows from a tenth to its own size.
        dial.ScaleTo(dial.LocalScale, 0.4f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        Ask(() => "fuel", () => fns.IsDone, () => (fns.Object, Car.tank));
        yield return Wait.Until(() => fns.IsDone);
        Rest();
        filler.ActiveSelf = false;
        fns.Leave();
        dial.ScaleTo(0, 0.3f).Ease(Ease.InBack);
    }
}
