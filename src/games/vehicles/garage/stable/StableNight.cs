/*
 * Lays out a row of four sleeping cars and talks the child through waking one. OnStart picks the
 * row by Number, ties each car's touch to Stir and the garage's Chosen to Wake, then lets Ask
 * speak. Stir remembers the last touched car in stirred, and OnFrame reads it to pick the hint for
 * the front car. Once gms.selectedCar is set, the hints and the honking stop.
 */
namespace Velundra.Games.Vehicles.Garage.Stable;

/// <summary>Four of the six cars sleep here. The child wakes the one that shall go with it on the salt road; every choice is right.</summary>
public sealed class StableNight : Component
{
    private const string Own = "stable/";
    private const int InRow = 4;

    /// <summary>Seconds until somebody calls by itself.</summary>
    private readonly Patience patience = new(8);

    public GarageManager gms = null!;
    public AudioSource zumi = null!;

    /// <summary>Sleeps on somebody's roof.</summary>
    public SceneObject hen = null!;
    public Picture henAwake = null!;

    private GarageCar? tired;
    private GarageCar? withHen;

    /// <summary>Was touched last, and wakes at the next touch.</summary>
    private GarageCar? stirred;

    /// <summary>The race behind the door counts: this here has no star.</summary>
    private static int Number => Plays.Won("CarPlatformer") + 1;

    protected override void OnStart()
    {
        // Numbers 1 and 2 have fixed rows, 2 0 1 3 and 5 4 0 1, which together show all six cars.
        // From 3 on the deck draws four of the six.
        gms.Fill(Number == 1 ? [2, 0, 1, 3] : Number == 2 ? [5, 4, 0, 1] : Deck.Draw("CarSelect.row", [0, 1, 2, 3, 4, 5], InRow));
        foreach (var car in gms.cars)
        {
            car.Touched += clicks => Stir(car, clicks);
        }
        gms.Chosen += Wake;
        if (Number >= 3 && SelectedCar.IsChosen)
        {
            // Stays null when the car chosen last isn't in this row; then Stir takes its other
            // branch for every car.
            tired = gms.cars.FirstOrDefault(car => car.selectedCar == SelectedCar.Number);
            tired?.MoreClicks = 1;
        }
        withHen = Number >= 5 ? gms.cars[^1] : null;
        hen.ActiveSelf = withHen is not null;
        if (withHen is not null)
        {
            // The parent comes first, as the offset below is meant from this car's body.
            hen.SetParent(withHen.body);
            hen.LocalPosition = new Vector2(-0.9f, 4.5f);
        }
        Run(Ask());
    }

    protected override void OnFrame()
    {
        if (gms.selectedCar is not null || gms.Front is not { } front)
        {
            return;
        }
        // The line is handed over as a function, so stirred is read when it is called and not now.
        HandTutorial.Here?.GetObject(front.Object, null, () => Line(front == stirred ? "wake" : "choose"));
        if (patience.IsOver())
        {
            front.Car.Honk();
            if (front.Car.Who == "fandogh")
            {
                front.Car.Need<AudioSource>().Play(Line("fandogh-calls"));
            }
            HandTutorial.Here?.SetTutorial("click");
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private IEnumerator<Wait> Ask()
    {
        zumi.Play(Deck.Draw([Line("start1"), Line("start2"), Line("start3")]));
        yield return Speech.Silence();
        if (Number == 2)
        {
            zumi.Play(Line("new-cars"));
            yield return Speech.Silence();
        }
        // Each line has its own condition: a touch settles "swipe", while "choose" stays open
        // until a car is chosen.
        GameSounds.Narrator.SayWhenQuiet(Line("choose"), () => gms.selectedCar is not null);
        GameSounds.Narrator.SayWhenQuiet(Line("swipe"), () => stirred is not null);
    }

    private void Stir(GarageCar car, int clicks)
    {
        stirred = car;
        HandTutorial.Here?.Succeed();
        car.Need<Sleeper>().Stir(Line($"asleep-{car.Car.Who}"));
        // Exactly the second click, so a third one doesn't bring the same complaint again.
        if (car == tired && clicks == 2)
        {
            zumi.SayWhenQuiet(Line("tired"), () => gms.selectedCar is not null);
        }
        else
        {
            GameSounds.Narrator.SayWhenQuiet(Line("wake"), () => gms.selectedCar is not null);
        }
    }

    private void Wake(GarageCar car)
    {
        // One more touch, and it gallops.
        HandTutorial.Here?.Point(car.Object);
        Find.First<Reminder>()?.Forget();
        car.Need<Sleeper>().Wake(Line($"awake-{car.Car.Who}"));
        if (car == withHen)
        {
            hen.Get<SpriteRenderer>()!.Picture = henAwake;
            hen.Hop(0.3f);
            Sounds.PlayAt(Content.Sound("effects/bird"), hen.Position);
        }
        // Later the door is shut behind them.
        zumi.SayWithin(car.leaving, car == withHen ? Line("hen") : Deck.Draw([Line("go1"), Line("go2")]));
    }
}
