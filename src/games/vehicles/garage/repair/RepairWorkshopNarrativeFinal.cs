namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>
/// A hall where rails carry a broken car from station to station: dented parts off and new ones on, wheels, oil. Mended, it drives
/// out through the gate, under its own old parts, which ring.
/// </summary>
public sealed partial class RepairWorkshopNarrativeFinal : Workshop
{
    /// <summary>From one station to the next, and how long the rails take.</summary>
    private const float Apart = 1920f / 108, Travelling = 2.1f;

    private const int PartsToMend = 3;

    private static readonly string[] Parts = ["door", "headlight", "mirror", "bumper"];

    public DaynamicSign dynamicSign = null!;
    public DaynamicSign remoteControl = null!;
    public DynamicTaskManager tasks = null!;

    /// <summary>The hall goes by, and the car stays where the child has it.</summary>
    public SceneObject EnviromentAnim = null!;

    /// <summary>Comes after the last station; there the tow truck waits.</summary>
    public SceneObject gatePlace = null!;
    public SceneObject parked = null!;

    /// <summary>A board on ropes, with what the child chooses from.</summary>
    public SceneObject darkBackdropAnim = null!;
    public SceneObject[] partsPLaces = [];
    public SceneObject spare = null!;
    public Heap crate = null!;

    public WorkshopLever Lever = null!;
    public JackRemote remote = null!;
    public SceneObject jackLift = null!;
    public SceneObject pistons = null!;
    public TireDrailAllen allen = null!;
    public SceneObject bolt = null!;
    public SceneObject wheel = null!;
    public SceneObject wheelOffer = null!;

    public SceneObject filler = null!;
    public SceneObject can = null!;
    public OilMeter oilMeter = null!;
    public GasolineMeter gasMeter = null!;
    public GasolineButton gasButton = null!;

    /// <summary>Of the last station, which isn't always there.</summary>
    public SceneObject pump = null!;

    public Chimes chimes = null!;
    public SceneObject cat = null!;

    private readonly List<CarDamagedPartFinal> damagedParts = [];
    private readonly List<SparePart> newParts = [];
    private readonly List<Picture> oldLooks = [];
    private int station = 1;

    /// <summary>Torn off so far, and replaced.</summary>
    [NotInScene]
    public int DamagedPartsGone { get; private set; }

    [NotInScene]
    public int DamagedPartsFixed { get; private set; }

    [NotInScene]
    public int tiresFixed { get; private set; }

    /// <summary>Where the oil goes in.</summary>
    public Vector2 Tank => Car.tank.Position;

    protected override string Own => "repair/";

    protected override int First => 3;

    public void CountGone(CarDamagedPartFinal part)
    {
        DamagedPartsGone++;
        oldLooks.Add(part.Need<SpriteRenderer>().Picture!);
        if (DamagedPartsGone == 1 && Plays.Bring(2))
        {
            Run(WakeCat(part.Position));
        }
        else if (DamagedPartsGone == PartsToMend)
        {
            zumi.Remark(Line("ripped"));
        }
    }

    public void CountFixed()
    {
        DamagedPartsFixed++;
        helper.Clap();
        if (DamagedPartsFixed == 1)
        {
            zumi.Remark(Line("fitted"));
        }
    }

    public void CountTyre()
    {
        tiresFixed++;
        helper.Clap();
    }

    public void Misfit()
    {
        Car.Laugh();
        zumi.Remark(Line("misfit1"), Line("misfit2"));
    }

    public void WrongWheel(string tag)
    {
        Car.Laugh();
        if (tag is "cheese" or "donut")
        {
            zumi.Remark(Line(tag));
        }
    }

    /// <summary>That was not its oil, or too much petrol.</summary>
    public void Sneeze()
    {
        Sounds.PlayAt(Line("sneeze"), Car.Position);
        Car.Laugh();
        Bubbles.Position = Tank;
        Bubbles.Play();
        zumi.Remark(Line("can-wrong"));
    }

    /// <summary>The old wheel comes off with its bolt and rolls away.</summary>
    public void Unbolt(SceneObject hub)
    {
        var part = hub.Tag;
        if (allen.targets.Count == 0)
        {
            zumi.Remark(Line("bolted"));
        }
        Sounds.PlayAt(Line("bolt"), hub.Position);
        hub.SetParent(null);
        hub.JumpTo(helper.Position + new Vector2(0.8f, 1.6f), 2.4f, 0.7f).Then(() => hub.Destroy());
        var old = wheel.Copy(null, Car.PlaceOf(part));
        old.Need<SpriteRenderer>().Picture = Car.Look(part);
        old.LocalScale = new Vector2(Car.Size);
        Car.Has(part, false);
        OpenGap(part, Car.Car.Who == "nokhodi" ? part : "wheel");
        old.TurnBy(900, 1.6f);
        old.MoveBy(new Vector2(-17, 0), 1.6f).Ease(Ease.InQuad).Then(() => old.Destroy());
    }

    public IEnumerator<Wait> RaiseJack()
    {
        Sounds.PlayAt(Line("jack"), jackLift.Position);
        Car.Object.SetParent(jackLift);
        pistons.ScaleTo(1, 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, 1.25f), 0.9f).Ease(Ease.InOutSine);
    }

    public IEnumerator<Wait> LowerJack()
    {
        Sounds.PlayAt(Line("jack"), jackLift.Position);
        pistons.ScaleTo(new Vector2(1, 0.02f), 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, -1.25f), 0.9f).Ease(Ease.InOutSine);
        Car.Object.SetParent(damagedCar.Object);
        Car.Car.Do("Land");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var part in Deck.Draw("RepairWorkshop.parts", Parts, PartsToMend))
        {
            damagedParts.Add(Loosen<CarDamagedPartFinal>(part));
        }
        tasks.Leave(Plays.Bring(3) ? 4 : 3);
        pump.ActiveSelf = tasks.tasks.Count > 3;
        gatePlace.LocalPosition = new Vector2(tasks.tasks.Count * Apart, 0);
    }

    protected override void OnStart()
    {
        foreach (var later in new[] { darkBackdropAnim, Lever.Object, allen.Object, filler, oilMeter.Object, gasMeter.Object, gasButton.Object, cat, remote.Object })
        {
            later.ActiveSelf = false;
        }
        Run(Narrative());
    }

    private ParticleSystem Bubbles => Find.Named<ParticleSystem>("Bubbles")!;
}
