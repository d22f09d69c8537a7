using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>
/// A car on two flat tyres: the child chooses a pattern and finds its twin for the other wheel, pumps both up, and then the car
/// prints it on a long white cloth.
/// </summary>
public sealed class TIreChangeGameManager : Component
{
    private const string Own = "tyres/";

    /// <summary>One for each car, in the order of their numbers.</summary>
    public SceneObject[] models = [];
    public SceneObject place = null!;
    public SceneObject rack = null!;

    /// <summary>Of which the pump is one.</summary>
    public WindMakers windMakers = null!;
    public Pump airPump = null!;
    public PuncturedTire[] tires = [];
    public List<TireSelect> designs = [];
    public ClothPrint cloth = null!;
    public AudioSource zumi = null!;
    public Zumi watcher = null!;

    private readonly SecondThought<TireSelect> second = new();
    private bool isTrying;
    private Vector2 carPos;
    private float jolt;
    private float tilt;

    /// <summary>Stands on its wheels' ground.</summary>
    [NotInScene]
    public SceneObject Standing { get; private set; } = null!;

    [NotInScene]
    public Car Car { get; private set; } = null!;

    /// <summary>The chosen pattern: fish, bird, pomegranate, cypress, moon or flower.</summary>
    [NotInScene]
    public string Pattern { get; private set; } = "";

    /// <summary>The rack waits for a finger.</summary>
    public bool Chooses => !isTrying && !HasTwin;

    /// <summary>Both wheels wear the pattern.</summary>
    [NotInScene]
    public bool HasTwin { get; private set; }

    public static SoundClip Line(string name) => Content.Sound(Own + name);

    /// <summary>Any will do for the back wheel. The front one wants the same.</summary>
    public void Choose(TireSelect design)
    {
        if (second.Keeps(design) || !Chooses)
        {
            design.Object.Hop();
            return;
        }
        design.BeChosen();
        HandTutorial.Here?.PauseTutorial();
        var tire = tires[Pattern == "" ? 0 : 1];
        tire.Wear(Content.Picture($"{Own}ring-{design.pattern}"));
        if (Pattern == "")
        {
            Pattern = design.pattern;
            Run(Shuffle());
        }
        else if (design.pattern == Pattern)
        {
            HasTwin = true;
            MakeRoom();
        }
        else
        {
            Run(ShakeOff(tire));
        }
    }

    /// <summary>The rack goes, and the pump comes.</summary>
    private void MakeRoom()
    {
        rack.MoveBy(new Vector2(0, 11), 0.8f).Ease(Ease.InBack).After(0.35f).Then(() => rack.ActiveSelf = false);
        Run(BringPump());
    }

    /// <summary>A stroke of air starts it up, and it eases back.</summary>
    public void Jolt(float up, float turn) => (jolt, tilt) = (up, turn);

    /// <summary>A tyre is round.</summary>
    public void Filled(PuncturedTire tire)
    {
        watcher.Clap();
        // While the child counts the strokes, nobody jokes.
        if (tire == tires[1])
        {
            Car.ShowWeakness();
            zumi.SaySoon(Line("tickle"));
        }
        else
        {
            zumi.SaySoon(Line("stroke1"), Line("stroke2"));
        }
        if (tires.All(one => one.isDone))
        {
            Run(Print());
        }
        else
        {
            zumi.SayWhenQuiet(Line("round"));
            GameSounds.Narrator.SayWhenQuiet(Line("bring-second"), () => airPump.isPumping);
        }
    }

    protected override void OnCreate()
    {
        var number = Plays.Number == 1 ? SelectedCar.Number : Deck.Draw("TyreChange.cars", models.Length, card => card != SelectedCar.Number);
        var made = models[number].Copy(place);
        Car = made.GetBelow<Car>().First();
        (Standing, carPos) = (made, made.LocalPosition);
        for (var i = 0; i < 2; i++)
        {
            tires[i].Sit(Car, i);
        }
    }

    /// <summary>The car stands on what air its tyres have.</summary>
    protected override void OnLateFrame()
    {
        if (cloth.IsRolling)
        {
            return;
        }
        (jolt, tilt) = (jolt * MathF.Exp(-6 * Clock.Delta), tilt * MathF.Exp(-5 * Clock.Delta));
        var (back, front) = (tires[0], tires[1]);
        var wide = Math.Max(1, front.Position.X - back.Position.X);
        Standing.LocalPosition = carPos + new Vector2(0, jolt - (back.Drop + front.Drop) / 2);
        Standing.LocalAngle = (back.Drop - front.Drop) / wide * 180 / MathF.PI + tilt;
    }

    protected override void OnStart()
    {
        airPump.Object.ActiveSelf = false;
        Run(Ask());
    }

    private IEnumerator<Wait> Ask()
    {
        HandTutorial.Here?.Point(Chance.Pick(designs).Object);
        zumi.Play(Deck.Draw([Line("start1"), Line("start2"), Line("start3")]));
        yield return Speech.Silence();
        Car.Need<AudioSource>().Play(Line($"flat-{Car.Who}"));
        yield return Speech.Silence(3);
        GameSounds.Narrator.SayWhenQuiet(Line("choose"), () => Pattern != "");
        Find.First<Reminder>()?.Task ??= () => Line("choose");
        if (Pattern == "")
        {
            HandTutorial.Here?.SetTutorial("click");
        }
    }

    /// <summary>The tyres change places, so that the twin has to be looked for.</summary>
    private IEnumerator<Wait> Shuffle()
    {
        isTrying = true;
        yield return Wait.Seconds(0.5f);
        var places = designs.ConvertAll(design => design.LocalPosition);
        places.Shuffle();
        Sounds.PlayAt(Content.Sound("effects/slide"), rack.Position);
        for (var i = 0; i < designs.Count; i++)
        {
            designs[i].Object.JumpTo(rack.ToWorld(places[i]), 0.5f, 0.5f);
        }
        yield return Wait.Seconds(0.55f);
        isTrying = false;
        AskForTwin();
    }

    private void AskForTwin()
    {
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.Point(designs.Find(design => design.pattern == Pattern)!.Object);
        GameSounds.Narrator.SayWhenQuiet(Line("twin"), () => HasTwin);
        Find.First<Reminder>()?.Task = () => Line("twin");
    }

    /// <summary>Two that don't match tickle the car until it hops, and the wrong one is off again.</summary>
    private IEnumerator<Wait> ShakeOff(PuncturedTire tire)
    {
        isTrying = true;
        second.Begin();
        HandTutorial.Here?.CountWrong();
        yield return Wait.Seconds(0.5f);
        zumi.SaySoon(Line("odd1"), Line("odd2"));
        for (var hop = 0; hop < 5; hop++)
        {
            // Higher and higher, until it flies off.
            Jolt(0.5f + 0.16f * hop, hop % 2 == 0 ? 9 : -9);
            Sounds.PlayAt(Content.Sound("effects/boing"), Car.Position, 0.6f, 1 + 0.12f * hop);
            yield return Wait.Seconds(0.45f);
        }
        tire.TakeOff();
        yield return Wait.Seconds(0.3f);
        isTrying = false;
        if (!second.End(design => design.pattern == Pattern, Choose))
        {
            AskForTwin();
        }
    }

    private IEnumerator<Wait> BringPump()
    {
        yield return Wait.Seconds(0.9f);
        yield return Run(windMakers.Choose());
        airPump.Come();
        HandTutorial.Here?.ResetValues();
        GameSounds.Narrator.SayWhenQuiet(Line("bring"), () => airPump.isPumping);
        Find.First<Reminder>()?.Task = () => Line(airPump.isPumping ? "pump-again" : tires.Any(tire => tire.isDone) ? "bring-second" : "bring");
    }

    private IEnumerator<Wait> Print()
    {
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        yield return Wait.Seconds(0.8f);
        Car.Honk();
        yield return Speech.Silence(4);
        Car.Need<AudioSource>().Play(Line($"full-{Car.Who}"));
        yield return Run(cloth.Roll(Car, Pattern));
    }
}
