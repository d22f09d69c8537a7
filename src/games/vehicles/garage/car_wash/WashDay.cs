using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// A day at the pool: who comes, how dirty, and what else is found under the dirt. Whoever is clean stands in the arches above,
/// until all six do.
/// </summary>
public sealed class WashDay : Component
{
    private const string Own = "car_wash/";
    private const string Clean = "CarSelectWorkshop_Clean";
    private const string Frogs = "CarSelectWorkshop_Frogs";
    private const int InRow = 4;

    public GarageManager gms = null!;
    public TaskManagement tms = null!;
    public AudioSource zumi = null!;
    public Zumi watcher = null!;

    /// <summary>What sits in the dirt, two of each kind.</summary>
    public List<SceneObject> chunks = [];

    /// <summary>The clean ones, by their numbers.</summary>
    public List<SceneObject> wall = [];

    public SceneObject frog = null!;

    /// <summary>Where frogs sit in the pool.</summary>
    public List<SceneObject> lilies = [];

    /// <summary>Paw prints from the car to whoever has drawn on it.</summary>
    public List<SceneObject> prints = [];
    public PaintPots pots = null!;
    public SceneObject clean = null!;
    public SceneObject hole = null!;

    private Dirt[] kinds = [];

    /// <summary>What a play has besides its five jobs.</summary>
    public IEnumerator<Wait> Surprise(string after)
    {
        if (after == "sponge" && Plays.Bring(3))
        {
            yield return Run(MoveFrog());
        }
        if (after == "napkin" && Plays.Bring(5))
        {
            yield return Run(FollowPrints());
        }
        if (after == "pliers")
        {
            yield return Run(pots.Choose(gms.selectedCar!));
        }
    }

    public IEnumerator<Wait> GameEnded()
    {
        var (chosen, car) = (gms.selectedCar!, gms.selectedCar!.Car);
        var done = CleanOnes().Append(chosen.selectedCar).Distinct().ToList();
        Store.Set(Clean, string.Join('|', done));
        Find.Named<WinHandler>("WinManager")!.OnWin(finale: 13);
        clean.Position = car.Position + new Vector2(1.9f, 3.3f);
        clean.ActiveSelf = true;
        clean.ScaleTo(1, 0.5f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        car.Honk();
        watcher.Cheer();
        yield return Wait.Seconds(0.9f);
        yield return Speech.Silence(3);
        car.Need<AudioSource>().Play(Line($"clean-{car.Who}"));
        yield return Speech.Silence(4);
        // The dirty one of before is still in the water.
        chosen.Need<DirtyCar>().LookBack(Twin.Waving);
        chosen.Need<Twin>().Wave();
        zumi.Play(Line("end"));
        yield return Wait.Seconds(1.2f);
        car.Do("Happy");
        yield return Speech.Silence(4);
        clean.FadeTo(0, 0.4f);
        car.Honk();
        watcher.Wave();
        gms.Enabled = false;
        chosen.Object.MoveBy(new Vector2(19, 0), 1.7f).Ease(Ease.InQuad);
        yield return Wait.Seconds(1.3f);
        var place = wall[chosen.selectedCar];
        place.ActiveSelf = true;
        place.ScaleTo(1, 0.5f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        Sounds.PlayAt(Content.Sound("effects/sparkle"), place.Position);
        zumi.Remark(Line(done.Count == SelectedCar.Names.Count ? "all-six" : Chance.OneIn(2) ? "win1" : "win2"));
        foreach (var other in wall.Where(other => other.ActiveSelf))
        {
            other.GetBelow<Car>().First().Do("Happy");
        }
    }

    protected override void OnStart()
    {
        var ready = CleanOnes();
        for (var i = 0; i < wall.Count; i++)
        {
            wall[i].ActiveSelf = ready.Contains(i);
        }
        for (var i = 0; i < lilies.Count; i++)
        {
            lilies[i].ActiveSelf = i < Store.Int(Frogs);
        }
        foreach (var print in prints)
        {
            print.ActiveSelf = false;
        }
        gms.Fill(Deck.Draw("CarWash.row", [.. Enumerable.Range(0, SelectedCar.Names.Count).Except(ready)], InRow));
        kinds = [.. gms.cars.Select(_ => Plays.Bring(2) ? Deck.Draw("CarWash.dirt", new[] { Dirt.Jam, Dirt.Leaves, Dirt.Ink }) : Dirt.Mud)];
        for (var i = 0; i < gms.cars.Count; i++)
        {
            gms.cars[i].Need<DirtyCar>().InitiateCarDirts(kinds[i], chunks.GetRange((int)kinds[i] * 2, 2));
        }
        gms.Chosen += Begin;
        Run(Ask());
    }

    protected override void OnFrame()
    {
        if (gms.selectedCar is null)
        {
            HandTutorial.Here?.GetObject(gms.Front?.Object, null);
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    /// <summary>Once all are clean, they get dirty again.</summary>
    private static List<int> CleanOnes()
    {
        var known = Store.Text(Clean).Split('|');
        var clean = Enumerable.Range(0, SelectedCar.Names.Count).Where(who => known.Contains($"{who}")).ToList();
        return clean.Count == SelectedCar.Names.Count ? [] : clean;
    }

    private IEnumerator<Wait> Ask()
    {
        zumi.Play(Deck.Draw([Line("start1"), Line("start2"), Line("start3")]));
        yield return Speech.Silence();
        if (gms.selectedCar is null)
        {
            GameSounds.Narrator.SayWhenQuiet(Line("choose"), () => gms.selectedCar is not null);
            Find.First<Reminder>()?.Task = () => Line("choose-again");
            HandTutorial.Here?.SetTutorial("click");
        }
    }

    private void Begin(GarageCar chosen)
    {
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        chosen.Car.Honk();
        chosen.Need<DirtyCar>().GetReady();
        Run(Greet(chosen));
    }

    private IEnumerator<Wait> Greet(GarageCar chosen)
    {
        var words = Line($"dirty-{chosen.Car.Who}");
        yield return Wait.Seconds(0.7f);
        // Whoever wants to wash needn't hear all of it.
        var child = new Impatience();
        yield return child.Quiet(2.5f);
        chosen.Car.Need<AudioSource>().Play(words);
        var kind = kinds[gms.cars.ToList().IndexOf(chosen)];
        if (kind != Dirt.Mud)
        {
            zumi.SayWhenQuiet(Line(kind.ToString().ToLowerInvariant()), () => tms.Tool is { Works: true });
        }
        yield return child.Next(0.3f, Math.Min(2.2f, words.Length));
        tms.InitializeTasks();
    }

    /// <summary>It lived under the dirt. The child takes it to the pool, where it stays.</summary>
    private IEnumerator<Wait> MoveFrog()
    {
        var made = frog.Copy(null, gms.selectedCar!.Need<DirtyCar>().Center + new Vector2(-0.4f, 2.4f));
        made.ScaleTo(1, 0.4f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        zumi.SayWhenQuiet(Line("frog"));
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.GetObject(made, hole, () => Line("frog-home"));
        hand?.SetTutorial("drag");
        var home = made.Need<MoveObjToTarget>();
        home.target = hole;
        while (!home.isDone)
        {
            // The pool is as broad as the yard.
            hole.Position = hole.Position with { X = made.Position.X };
            yield return Wait.Frame;
        }
        hand?.PauseTutorial();
        var lily = Math.Clamp(Store.Int(Frogs), 0, lilies.Count - 1);
        Store.Set(Frogs, lily + 1);
        yield return made.JumpTo(lilies[lily].Position, 1.2f, 0.5f);
        Sounds.PlayAt(Content.Sound("effects/splash"), made.Position);
        made.Destroy();
        lilies[lily].ActiveSelf = true;
        zumi.SayWhenQuiet(Line("frog-pool"));
        yield return Wait.Seconds(1);
    }

    /// <summary>One wet print after the other, to the one whose paws they are.</summary>
    private IEnumerator<Wait> FollowPrints()
    {
        gms.selectedCar!.Need<DirtyCar>().ShowSketch();
        yield return Speech.Silence(3);
        zumi.Play(Line("drawing"));
        GameSounds.Narrator.SayWhenQuiet(Line("prints"), () => prints[^1].ActiveSelf);
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        for (var i = 0; i < prints.Count; i++)
        {
            var print = prints[i];
            print.ActiveSelf = true;
            print.ScaleTo(print.LocalScale, 0.3f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
            hand?.GetObject(print, null, () => Line("prints"));
            if (i == 0)
            {
                hand?.SetTutorial("click");
            }
            yield return Wait.Until(() => print.Need<Print>().IsFound);
            Sounds.PlayAt(Content.Sound("effects/count"), print.Position, 1, 1 + 0.12f * i);
        }
        hand?.PauseTutorial();
        watcher.Wonder();
        yield return Speech.Silence(3);
        zumi.Play(Line("prints-end"));
    }
}
