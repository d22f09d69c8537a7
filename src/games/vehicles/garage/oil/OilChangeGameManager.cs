using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>
/// Breakfast for a car: open the bonnet, oil through the funnel, petrol to the green. Then it purrs so smoothly that a full glass
/// of tea rides on it, and one drop spills for each burp.
/// </summary>
public sealed class OilChangeGameManager : Component
{
    private const string Own = "oil/";

    /// <summary>So many of the three it thinks of, one after the other.</summary>
    private const int Tastes = 2;

    /// <summary>One for each car, in the order of their numbers.</summary>
    public SceneObject[] models = [];
    public SceneObject place = null!;
    public SceneObject lidUp = null!;
    public SceneObject mouthPlace = null!;
    public SceneObject fillerPlace = null!;
    public OilCone funnel = null!;
    public OilGlass jug = null!;
    public OilGallon can = null!;

    /// <summary>Of which the car wants one.</summary>
    public OilCans cans = null!;
    public FuleNozzle nozzle = null!;

    /// <summary>From the third play on it hangs beside the petrol.</summary>
    public SoapNozzle soap = null!;
    public SceneObject glass = null!;
    public SceneObject drop = null!;
    public SceneObject dial = null!;
    public AudioSource zumi = null!;
    public Zumi host = null!;

    /// <summary>From the fifth play on the lamp fails, and a waiting car has light.</summary>
    public SpriteRenderer dark = null!;
    public SceneObject waiting = null!;
    public SceneObject beam = null!;

    private Car car = null!;
    private HungryCar hungry = null!;

    /// <summary>What there is to do now, by the name of its line.</summary>
    private string job = "";
    private int burps;
    private double chewsAt;
    private bool isDark;

    /// <summary>The one whose turn it is.</summary>
    [NotInScene]
    public Component? Tool { get; private set; }

    /// <summary>What asks for the nozzle: from the third play on there are two.</summary>
    private static string Petrol => Plays.Bring(3) ? "nozzle-green" : "nozzle";

    /// <summary>Of the tank, where the nozzle's tip belongs.</summary>
    public Vector2 Filler => fillerPlace.Position;

    /// <summary>The funnel was let go beside the engine.</summary>
    public void Miss() => zumi.Remark(Line("miss"));

    /// <summary>The engine gulps what runs into the funnel.</summary>
    public void Swallow()
    {
        HandTutorial.Here?.Succeed();
        if (Clock.Now > chewsAt)
        {
            chewsAt = Clock.Now + 0.45;
            hungry.engine.PunchScale(new Vector2(0.05f, -0.08f), 0.4f, 3);
            Sounds.PlayAt(Content.Sound(Own + "glug"), car.Position, 0.7f, Chance.Range(0.9f, 1.15f));
        }
    }

    private void Drink()
    {
        if (Clock.Now > chewsAt)
        {
            chewsAt = Clock.Now + 0.55;
            car.Do("Land");
        }
    }

    private void TooEarly() => zumi.Remark(Line("early"));

    private void Burp()
    {
        burps++;
        car.Do("Honk");
        Sounds.PlayAt(Content.Sound(Own + "belch"), car.Position);
        if (car.Who == "bibi")
        {
            car.Need<AudioSource>().SayWhenQuiet(Line("burp-bibi"));
        }
        zumi.SayWhenQuiet(Line("burp"), () => nozzle.filling);
    }

    protected override void OnCreate()
    {
        var number = Plays.Number == 1 ? 3 : Deck.Draw("OilChange.cars", models.Length, card => card != 3 || Plays.Number > 2);
        var made = models[number].Copy(place);
        (car, hungry) = (made.GetBelow<Car>().First(), made.Need<HungryCar>());
        nozzle.addFuleAmount *= Plays.Bring(3) ? 1.5f : 1;
        nozzle.Filled += Drink;
        nozzle.LetGoEarly += TooEarly;
        nozzle.Overflowed += Burp;
        hungry.lid.Fell += () => GameSounds.Narrator.Remark(Line("bonnet-fell"));
    }

    protected override void OnStart()
    {
        isDark = Plays.Bring(5);
        waiting.ActiveSelf = isDark;
        beam.ActiveSelf = false;
        dark.Alpha = 0;
        glass.ActiveSelf = dial.ActiveSelf = nozzle.Object.ActiveSelf = nozzle.hose.Object.ActiveSelf = false;
        Run(Breakfast());
    }

    protected override void OnFrame()
    {
        lidUp.Position = hungry.engine.Position + new Vector2(-1.7f, 2.1f);
        mouthPlace.Position = hungry.mouth.Position + new Vector2(0, 0.92f);
        fillerPlace.Position = hungry.filler.Position;
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    /// <summary>The whole game, one job after the other.</summary>
    private IEnumerator<Wait> Breakfast()
    {
        Greet();
        yield return Run(Do("bonnet", hungry.lid, lidUp, () => hungry.lid.IsOpen));
        yield return Run(Do("funnel", funnel, mouthPlace, () => funnel.cannotMove));
        yield return Run(Do("jug", jug, jug.target, () => jug.cannotMove));
        yield return Run(FindOil());
        yield return Run(Do("can", can, can.target, () => jug.hasOil));
        yield return Run(Do("pour", jug, jug.target, () => funnel.jobDone));
        Thank();
        yield return Run(Do("funnel-home", funnel, funnel.target, () => funnel.IsHome));
        // First it is said where it belongs, then until when.
        var filling = Run(Do("nozzle", nozzle, fillerPlace, () => nozzle.IsDone));
        BringPetrol();
        yield return filling;
        host.Cheer();
        yield return Run(DriveOut());
    }

    /// <param name="name">That of the line that asks for it.</param>
    /// <param name="tool">What the child drags.</param>
    /// <param name="goal">Where it goes.</param>
    /// <param name="isDone">Then the next job comes.</param>
    private IEnumerator<Wait> Do(string name, Component tool, SceneObject goal, Func<bool> isDone)
    {
        (job, Tool) = (name, tool);
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.Point(tool.Object, goal);
        GameSounds.Narrator.SayWhenQuiet(Line(name == "nozzle" ? Petrol : name), () => job != name);
        Find.First<Reminder>()?.Task = AskAgain;
        CallLater(ShowHand, 1.2f);
        yield return Wait.Until(isDone);
        CancelCalls(ShowHand);
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/right"));
        hand?.PauseTutorial();
        Tool = null;
    }

    private static void ShowHand() => HandTutorial.Here?.SetTutorial("drag");

    private SoundClip AskAgain() => job == "nozzle" ? Line(nozzle.currentFule > -80 ? "stop" : Petrol)
        : Line(Content.HasSound($"{Own}{job}-again") ? $"{job}-again" : job);

    private void Greet()
    {
        zumi.Play(Deck.Draw([Line("start1"), Line("start2"), Line("start3")]));
        car.Need<AudioSource>().SayWhenQuiet(Line($"hungry-{car.Who}"), () => hungry.lid.IsOpen);
    }

    private void Thank()
    {
        zumi.SayWhenQuiet(Line("poured"));
        if (car.Who == "bibi")
        {
            car.Need<AudioSource>().SayWhenQuiet(Line("smack"));
        }
        host.Clap();
    }

    /// <summary>The nozzle comes down, and its dial shows when it is enough.</summary>
    private void BringPetrol()
    {
        nozzle.IsWanted = true;
        nozzle.ComeDown();
        if (Plays.Bring(3))
        {
            soap.Come(car);
        }
        dial.ActiveSelf = true;
        dial.ScaleTo(1, 0.4f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        hungry.Uncap();
        GameSounds.Narrator.SayWhenQuiet(Line("stop"), () => nozzle.IsDone);
        if (Plays.Number == 3)
        {
            zumi.SayWhenQuiet(Line("fast"), () => nozzle.IsDone);
        }
    }

    private IEnumerator<Wait> FindOil()
    {
        if (isDark)
        {
            yield return Run(LoseLight());
        }
        // A mixture tastes best.
        for (var taste = 0; taste < Tastes; taste++)
        {
            yield return Run(cans.Choose(car));
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>A touch on the waiting car's headlight brings it back.</summary>
    private IEnumerator<Wait> LoseLight()
    {
        Sounds.PlayAt(Content.Sound("effects/tick"), Position);
        yield return dark.FadeTo(0.72f, 0.2f);
        GameSounds.Narrator.SayWhenQuiet(Line("dark"), () => beam.ActiveSelf);
        var hand = HandTutorial.Here;
        hand?.Show(waiting, () => Line("dark"));
        yield return Wait.Until(() => waiting.Need<LampCar>().IsLit);
        hand?.PauseTutorial();
        beam.ActiveSelf = true;
        dark.FadeTo(0.12f, 0.3f);
        yield return Wait.Seconds(0.5f);
    }

    private IEnumerator<Wait> DriveOut()
    {
        Find.First<Reminder>()?.Forget();
        Find.Named<WinHandler>("WinManager")!.OnWin(finale: 15);
        zumi.SayWhenQuiet(Line("stopped"));
        dark.FadeTo(0, 0.4f);
        nozzle.Leave();
        soap.Leave();
        dial.ScaleTo(0, 0.4f).Ease(Ease.InBack).After(1.2f);
        hungry.lid.Shut();
        yield return Wait.Seconds(0.35f);
        Sounds.PlayAt(Content.Sound(Own + "clap"), car.Position);
        car.Do("Land");
        yield return Speech.Silence(6);
        car.Need<AudioSource>().Play(Line($"full-{car.Who}"));
        yield return Run(BalanceTea());
        car.Honk();
        host.Wave();
        zumi.SayWhenQuiet(Line(Chance.OneIn(2) ? "win1" : "win2"));
        place.MoveBy(new Vector2(24, 0), 3.4f).Ease(Ease.InQuad);
    }

    /// <summary>The full glass rides on the roof and stands still, but for a drop for each burp.</summary>
    private IEnumerator<Wait> BalanceTea()
    {
        var top = hungry.roof.Position + new Vector2(0, 0.62f);
        glass.ActiveSelf = true;
        yield return glass.JumpTo(top, 1.4f, 0.7f);
        Sounds.PlayAt(Content.Sound("effects/ding"), top, 0.6f);
        glass.SetParent(hungry.roof);
        var purr = car.Object.Add<AudioSource>();
        purr.Loop = true;
        purr.Play(Content.Sound(Own + "purr"));
        yield return Speech.Silence(3);
        zumi.Play(Line(burps > 0 ? "drops" : "glass"));
        for (var i = 0; i < burps; i++)
        {
            var spilt = drop.Copy(null, glass.Position + new Vector2(0.4f, 0.3f));
            spilt.MoveBy(new Vector2(0.5f, -4), 0.8f).Ease(Ease.InQuad).Then(() => spilt.Destroy());
            yield return Wait.Seconds(0.35f);
        }
        yield return Speech.Silence(3);
    }
}
