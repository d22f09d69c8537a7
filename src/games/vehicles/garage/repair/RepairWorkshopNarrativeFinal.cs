using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>
/// A hall where rails carry a broken car from station to station. Mended, it drives out through the gate, under its own old parts,
/// which ring.
/// </summary>
public sealed class RepairWorkshopNarrativeFinal : Workshop
{
    /// <summary>From one station to the next, and how long the rails take.</summary>
    private const float Apart = 1920f / 108, Travelling = 2.1f;

    /// <summary>How far the sign comes down.</summary>
    private static readonly Vector2 Down = new(0, -3.3f);

    public DaynamicSign dynamicSign = null!;
    public DynamicTaskManager tasks = null!;

    /// <summary>The hall goes by, and the car stays where the child has it.</summary>
    public SceneObject EnviromentAnim = null!;

    /// <summary>Comes after the last station; there the tow truck waits.</summary>
    public SceneObject gatePlace = null!;
    public SceneObject parked = null!;
    public Chimes chimes = null!;
    public WorkshopLever Lever = null!;

    /// <summary>What comes only when it is needed.</summary>
    public SceneObject[] later = [];

    private int station = 1;

    /// <summary>Where the oil goes in.</summary>
    public Vector2 Tank => Car.tank.Position;

    protected override string Own => "repair/";

    protected override int First => 3;

    private PartsStation Parts => Need<PartsStation>();

    private bool HasPetrol => tasks.tasks.Count > 3;

    /// <summary>The signs show that another station is done; the car goes on meanwhile.</summary>
    public void TellDone() => Run(tasks.NextTask());

    /// <summary>That was not its oil, or too much petrol.</summary>
    /// <param name="line">Tells which.</param>
    public void Sneeze(string line)
    {
        Sounds.PlayAt(Line("sneeze"), Car.Position);
        Car.Laugh();
        var bubbles = Find.Named<ParticleSystem>("Bubbles")!;
        bubbles.Position = Tank;
        bubbles.Play();
        // Whoever asks for it may still be speaking.
        zumi.SayWithin(5, Line(line));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Parts.Dent();
        tasks.Leave(Plays.Bring(3) ? 4 : 3);
        Need<PetrolStation>().pump.ActiveSelf = HasPetrol;
        gatePlace.LocalPosition = new Vector2(tasks.tasks.Count * Apart, 0);
    }

    protected override void OnStart()
    {
        foreach (var thing in later)
        {
            thing.ActiveSelf = false;
        }
        Run(Narrative());
    }

    private IEnumerator<Wait> Narrative()
    {
        tasks.Show(0);
        yield return Run(Arrive(Parts.crate.Object));
        Run(Park());
        Car.Voice.SayWhenQuiet(Line($"broken-{Car.Car.Who}"), () => Parts.DamagedPartsGone > 0);
        dynamicSign.modifyPos = Down;
        yield return Run(Parts.Mend());
        yield return Run(PullLever());
        yield return Run(Need<TyreStation>().Mend());
        yield return Run(Travel());
        yield return Run(Need<OilStation>().Mend());
        if (HasPetrol)
        {
            yield return Run(Travel());
            yield return Run(Need<PetrolStation>().Mend());
        }
        // The party waits until the car has gone.
        Find.Named<WinHandler>("WinManager")!.OnWin(Run(DriveOut()));
    }

    /// <summary>The truck drives ahead and waits in the gate.</summary>
    private IEnumerator<Wait> Park()
    {
        yield return Wait.Until(() => truck.truckBody.Position.X > Camera.Main.Position.X + Camera.Main.HalfWidth + 7);
        truck.Enabled = false;
        truck.truckBody.SetParent(parked);
        (truck.truckBody.LocalPosition, truck.truckBody.LocalScale) = (Vector2.Zero, new Vector2(0.6f));
        driven.Order = 3;
        towCrane.Need<SpriteRenderer>().Order = 2;
    }

    /// <summary>The first time the child itself starts the rails.</summary>
    private IEnumerator<Wait> PullLever()
    {
        Lever.Come();
        Lever.Object.ScaleTo(1, 0.35f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        Ask(() => "lever", () => Lever.leverHit, () => (Lever.stick, null));
        yield return Wait.Until(() => Lever.leverHit);
        yield return Wait.Seconds(0.3f);
        yield return Run(Travel());
        Lever.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => Lever.Object.ActiveSelf = false);
    }

    /// <summary>The rails carry the car on to the next station.</summary>
    private IEnumerator<Wait> Travel()
    {
        Rest();
        dynamicSign.modifyPos = Vector2.Zero;
        Sounds.PlayAt(Line("rolling"), Car.Position);
        Car.Car.Honk();
        yield return EnviromentAnim.MoveBy(new Vector2(-Apart, 0), Travelling).Ease(Ease.InOutSine);
        tasks.Show(Math.Min(station++, tasks.tasks.Count - 1));
        dynamicSign.modifyPos = Down;
    }

    /// <summary>It honks, leaves the rails, and rings its own old parts in the gate. Zumi rides along.</summary>
    private IEnumerator<Wait> DriveOut()
    {
        dynamicSign.modifyPos = Vector2.Zero;
        chimes.Hang(Parts.OldLooks);
        chimes.Keep(Parts.OldLooks);
        Car.Car.Honk();
        helper.Cheer();
        Car.Voice.SayWhenQuiet(Line($"mended-{Car.Car.Who}"));
        yield return Run(Car.GetIn(helper));
        yield return Speech.Silence(3.4f);
        if (Parts.cat is { ActiveSelf: true } cat)
        {
            yield return cat.JumpTo(Car.PlaceOf("door") + new Vector2(-1.6f, 2.7f), 1.2f, 0.6f);
            cat.SetParent(Car.body);
        }
        yield return Run(Ring());
        zumi.SayWhenQuiet(Line(Chance.OneIn(2) ? "win1" : "win2"));
        Car.Car.Honk();
        view.target = null;
        yield return Car.Object.MoveBy(new Vector2(26, 0), 3.2f).Ease(Ease.InQuad);
    }

    private IEnumerator<Wait> Ring()
    {
        (view.offset, view.target) = (Camera.Main.Position - Car.Position, Car.Object);
        var ride = Car.Object.MoveBy(new Vector2(chimes.Position.X - Car.Position.X, 0), 3.4f).Ease(Ease.InOutSine);
        zumi.SayWhenQuiet(Line("chimes"));
        yield return Wait.Seconds(2.3f);
        Run(chimes.Ring());
        yield return ride;
        driven.Need<Car>().Honk();
        GameSounds.Narrator.SayWhenQuiet(Line("chimes-touch"));
        yield return Wait.Seconds(2.4f);
    }
}
