using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>
/// A hall where rails carry a broken car from station to station: dented parts off and new ones on, wheels, oil. Mended, it drives
/// out through the gate, under its own old parts, which ring.
/// </summary>
public sealed partial class RepairWorkshopNarrativeFinal : Component
{
    private const string Own = "repair/";

    /// <summary>From one station to the next, and how long the rails take.</summary>
    private const float Apart = 1920f / 108, Travelling = 2.1f;

    private const int PartsToMend = 3;

    private static readonly string[] Parts = ["door", "headlight", "mirror", "bumper"];

    /// <summary>One for each car, in the order of their numbers.</summary>
    public SceneObject[] models = [];
    public DamagedCarMovement damagedCar = null!;
    public TowTruck truck = null!;

    /// <summary>Who tows, and where the crane sits on the one who does it when the first is broken itself.</summary>
    public Puppet driven = null!;
    public SceneObject towCrane = null!;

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
    public SceneObject dented = null!;
    public SceneObject gap = null!;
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
    public FollowCamera view = null!;
    public SceneObject cat = null!;
    public AudioSource zumi = null!;
    public Zumi helper = null!;

    private readonly List<CarDamagedPartFinal> damagedParts = [];
    private readonly List<SparePart> newParts = [];
    private readonly List<Picture> oldLooks = [];
    private BrokenCar car = null!;
    private int station = 1;
    private Func<(SceneObject? Thing, SceneObject? Place)> next = () => default;

    /// <summary>Torn off so far, and replaced.</summary>
    [NotInScene]
    public int DamagedPartsGone { get; private set; }

    [NotInScene]
    public int DamagedPartsFixed { get; private set; }

    [NotInScene]
    public int tiresFixed { get; private set; }

    /// <summary>Where the oil goes in.</summary>
    public Vector2 Tank => car.tank.Position;

    public BrokenCar Car => car;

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
        car.Laugh();
        zumi.Remark(Line("misfit1"), Line("misfit2"));
    }

    public void WrongWheel(string tag)
    {
        car.Laugh();
        if (tag is "cheese" or "donut")
        {
            zumi.Remark(Line(tag));
        }
    }

    /// <summary>That was not its oil, or too much petrol.</summary>
    public void Sneeze()
    {
        Sounds.PlayAt(Line("sneeze"), car.Position);
        car.Laugh();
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
        var old = wheel.Copy(null, car.PlaceOf(part));
        old.Need<SpriteRenderer>().Picture = car.Look(part);
        old.LocalScale = new Vector2(car.Size);
        car.Has(part, false);
        OpenGap(part, car.Car.Who == "nokhodi" ? part : "wheel");
        old.TurnBy(900, 1.6f);
        old.MoveBy(new Vector2(-17, 0), 1.6f).Ease(Ease.InQuad).Then(() => old.Destroy());
    }

    public IEnumerator<Wait> RaiseJack()
    {
        Sounds.PlayAt(Line("jack"), jackLift.Position);
        car.Object.SetParent(jackLift);
        pistons.ScaleTo(1, 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, 1.25f), 0.9f).Ease(Ease.InOutSine);
    }

    public IEnumerator<Wait> LowerJack()
    {
        Sounds.PlayAt(Line("jack"), jackLift.Position);
        pistons.ScaleTo(new Vector2(1, 0.02f), 0.9f).Ease(Ease.InOutSine);
        yield return jackLift.MoveBy(new Vector2(0, -1.25f), 0.9f).Ease(Ease.InOutSine);
        car.Object.SetParent(damagedCar.Object);
        car.Car.Do("Land");
    }

    protected override void OnCreate()
    {
        var number = Plays.Number == 1 ? 3 : Deck.Draw("RepairWorkshop.cars", models.Length, card => card != 3 || Plays.Number > 2);
        var made = models[number].Copy(damagedCar.Object);
        made.LocalPosition = Vector2.Zero;
        car = made.Need<BrokenCar>();
        (damagedCar.lineEnd, truck.ttBS!.lineHookPos) = (car.nose, car.nose);
        if (car.Car.Who == "pahlavoon")
        {
            // Whoever is broken can't tow himself.
            driven.Figure = "cars/nokhodi";
            towCrane.LocalPosition += new Vector2(-0.5f, 0.3f);
        }
        foreach (var part in Deck.Draw("RepairWorkshop.parts", Parts, PartsToMend))
        {
            var loose = dented.Copy(null).Need<CarDamagedPartFinal>();
            loose.Hang(car, part);
            damagedParts.Add(loose);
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

    protected override void OnFrame()
    {
        if (HandTutorial.Here is not { } hand)
        {
            return;
        }
        var (thing, place) = next();
        hand.gameType = place is null ? "click" : "drag";
        hand.GetObject(thing, place);
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private ParticleSystem Bubbles => Find.Named<ParticleSystem>("Bubbles")!;

    /// <summary>A new job: its words, and what the hand shows for it.</summary>
    /// <param name="task">The line that asks for it now, so that it can be repeated.</param>
    /// <param name="isDone">Whether it is too late to ask.</param>
    /// <param name="move">The next right move.</param>
    private void Ask(Func<string> task, Func<bool> isDone, Func<(SceneObject? Thing, SceneObject? Place)> move)
    {
        next = move;
        HandTutorial.Here?.ResetValues();
        GameSounds.Narrator.SayWhenQuiet(Line(task()), isDone);
        Find.First<Reminder>()?.Task = () => Line(task());
        CallLater(() => ShowHand(move, isDone), 1);
    }

    private void ShowHand(Func<(SceneObject? Thing, SceneObject? Place)> move, Func<bool> isDone)
    {
        if (next == move && !isDone() && HandTutorial.Here is { IsShowing: false } hand)
        {
            hand.SetTutorial("");
        }
    }

    private void Rest()
    {
        next = () => default;
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
    }

    private PartGap OpenGap(string part, string takes = "")
    {
        var place = gap.Copy(null).Need<PartGap>();
        place.Open(car, part, takes);
        return place;
    }
}
