using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage;

/// <summary>
/// A workshop to which a broken car comes on the hook of a tow truck. What there is to do is said, shown by the hint hand and
/// repeated until it is done:
/// <code>Ask(() => "lever", () => Lever.leverHit, () => (Lever.stick, null));</code>
/// </summary>
public abstract class Workshop : Component
{
    /// <summary>So long the truck rolls in before anybody is asked to push it, in seconds.</summary>
    private const float Watches = 0.6f;

    /// <summary>One for each car, in the order of their numbers.</summary>
    public SceneObject[] models = [];
    public DamagedCarMovement damagedCar = null!;
    public TowTruck truck = null!;

    /// <summary>Who tows, and his crane.</summary>
    public Puppet driven = null!;
    public SceneObject towCrane = null!;

    /// <summary>For each part of the car: a dented one, the gap behind it.</summary>
    public SceneObject dented = null!;
    public SceneObject gap = null!;
    public FollowCamera view = null!;
    public AudioSource zumi = null!;
    public Zumi helper = null!;

    private Func<(SceneObject? Thing, SceneObject? Place)> next = () => default;

    [NotInScene]
    public BrokenCar Car { get; private set; } = null!;

    /// <summary>The game's folder, where its lines are.</summary>
    protected abstract string Own { get; }

    /// <summary>The number of the car with which the first play begins.</summary>
    protected abstract int First { get; }

    public SoundClip Line(string name) => Content.Sound(Own + name);

    protected override void OnCreate()
    {
        var number = Plays.Number == 1 ? First : Deck.Draw($"{Own}cars", models.Length, card => card != First || Plays.Number > 2);
        var made = models[number].Copy(damagedCar.Object);
        made.LocalPosition = Vector2.Zero;
        Car = made.Need<BrokenCar>();
        (damagedCar.lineEnd, truck.ttBS!.lineHookPos) = (Car.nose, Car.nose);
        if (Car.Car.Who == "pahlavoon")
        {
            // Whoever is broken can't tow himself.
            driven.Figure = "cars/nokhodi";
            towCrane.LocalPosition += new Vector2(-0.5f, 0.3f);
        }
    }

    protected override void OnFrame()
    {
        var (thing, place) = next();
        HandTutorial.Here?.Point(thing, place);
    }

    /// <summary>The truck comes, lets the car down, and drives on. The child can push it.</summary>
    /// <param name="ahead">Where the hand shows to push it.</param>
    protected IEnumerator<Wait> Arrive(SceneObject ahead)
    {
        next = () => truck.IsAtStop ? default : (truck.truckBody, ahead);
        Run(Greet());
        yield return Wait.Until(() => truck.JobDone);
        next = () => default;
    }

    /// <summary>A new job: its words, and what the hand shows for it.</summary>
    /// <param name="task">The line that asks for it now, so that it can be repeated.</param>
    /// <param name="isDone">Whether it is too late to ask.</param>
    /// <param name="move">The next right move.</param>
    public void Ask(Func<string> task, Func<bool> isDone, Func<(SceneObject? Thing, SceneObject? Place)> move)
    {
        next = move;
        HandTutorial.Here?.ResetValues();
        GameSounds.Narrator.SayWhenQuiet(Line(task()), isDone);
        Find.First<Reminder>()?.Task = () => Line(task());
        CallLater(() => ShowHand(move, isDone), 1);
    }

    public void Rest()
    {
        next = () => default;
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
    }

    public T Loosen<T>(string part)
        where T : LoosePart
    {
        var loose = dented.Copy().Need<T>();
        loose.Hang(Car, part);
        return loose;
    }

    /// <param name="part">What is missing there.</param>
    /// <param name="takes">What fits there, if that isn't called like the part.</param>
    public PartGap OpenGap(string part, string takes = "")
    {
        var place = gap.Copy().Need<PartGap>();
        place.Open(Car, part, takes);
        return place;
    }

    /// <summary>Whoever doesn't push by itself is asked to first: after the greeting the truck would be there already.</summary>
    private IEnumerator<Wait> Greet()
    {
        var push = Content.Sound("towing/push");
        Find.First<Reminder>()?.Task = () => truck.IsAtStop ? null : push;
        yield return Wait.Seconds(Watches);
        if (truck.Push < 0.1f)
        {
            GameSounds.Narrator?.Play(push);
            HandTutorial.Here?.SetTutorial("drag");
            yield return Speech.Silence();
        }
        zumi.Play(Deck.Draw([Line("start1"), Line("start2"), Line("start3")]));
    }

    private void ShowHand(Func<(SceneObject? Thing, SceneObject? Place)> move, Func<bool> isDone)
    {
        if (next == move && !isDone() && HandTutorial.Here is { IsShowing: false } hand)
        {
            hand.SetTutorial("");
        }
    }
}
