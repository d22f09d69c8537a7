using Velundra.Ui;

namespace Velundra.Map;

/// <summary>Somebody who lives here, human or animal: strolls about, greets Zumi when he comes by, and answers a finger.</summary>
public sealed class Townsperson : Component, IInteractable
{
    private const float GreetingDistance = 1.7f;
    private const float BetweenGreetings = 30;

    /// <summary>It gets used to him: each time it greets later again.</summary>
    private const float Growth = 1.6f;

    /// <summary>Whoever touches somebody again so soon wants more than a greeting.</summary>
    private const float Again = 3;

    /// <summary>How far it strolls from where it stands at first; 0 stays there.</summary>
    public float roam = 1.6f;
    public List<SoundClip> hello = [];

    /// <summary>What it does now and then; states of its animator.</summary>
    public string[] does = [];

    /// <summary>Those near enough to be seen.</summary>
    internal static readonly List<Townsperson> Awake = [];

    private Figure figure = null!;

    /// <summary>What it feels for who touches it, where it has such a part.</summary>
    private PassingEmote? emote;
    private Vector2? home;
    private Routine? walk;
    private double lastGreeting = float.NegativeInfinity;
    private float pause = BetweenGreetings;
    private double lastTouch = -Again;

    public bool TryInteract()
    {
        var isMeant = Clock.Now - lastTouch >= Again;
        lastTouch = Clock.Now;
        Greet();
        emote?.Feel();
        // The second time Zumi comes, too: perhaps a door behind was meant.
        return isMeant;
    }

    /// <summary>Out of the way.</summary>
    public void GoHome()
    {
        StopAll();
        figure.Stop(walk);
        walk = figure.WalkTo(home!.Value);
        Run(Live());
    }

    protected override void OnCreate()
    {
        figure = Need<Figure>();
        emote = Object.GetBelow<PassingEmote>(inactive: true).FirstOrDefault();
        emote?.IsTold = true;
    }

    protected override void OnDisable() => Awake.Remove(this);

    protected override void OnEnable()
    {
        Awake.Add(this);
        home ??= Position;
        Run(Live());
    }

    protected override void OnFrame()
    {
        if (Clock.Now - lastGreeting > pause && figure is Person && Find.Tagged("Player") is { } zumi
            && zumi.Get<TownBody>() is { } body && body.Velocity != Vector2.Zero && Vector2.Distance(zumi.Position, Position) < GreetingDistance)
        {
            pause *= Growth;
            Greet();
        }
    }

    private void Greet()
    {
        lastGreeting = Clock.Now;
        StopAll();
        figure.Stop(walk);
        figure.Turn(Vector2.Zero);
        if (figure is Animal animal)
        {
            animal.Answer();
        }
        else
        {
            figure.Wave();
            if (hello.Count > 0 && Sounds.Said is null && VoiceManager_Map.Instance is not { IsPlaying: true })
            {
                figure.Say(Deck.Draw(hello));
            }
        }
        Run(Live());
    }

    private IEnumerator<Wait> Live()
    {
        yield return Wait.Seconds(Chance.Range(1f, 5f));
        if (roam > 0)
        {
            Get<Puppet>()?.PrepareViews();
        }
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(2.5f, 6f));
            if (does.Length > 0 && (roam <= 0 || Chance.OneIn(2)))
            {
                figure.Do(Chance.Pick(does));
                continue;
            }
            var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
            var place = home!.Value + new Vector2(cos, sin * 0.6f) * roam;
            if (roam > 0 && TownGround.Instance is { } ground && ground.IsOpen(place) && ground.IsStraight(Position, place))
            {
                walk = figure.WalkTo(place);
                yield return walk;
            }
        }
    }
}

/// <summary>Who is far from sight sleeps, so that a whole town of people costs no more than the few one sees.</summary>
public sealed class TownLife : Component
{
    private const float Beyond = 2.5f;
    private const float Interval = 0.3f;

    private IReadOnlyList<Townsperson> people = [];

    protected override void OnStart()
    {
        people = [.. Object.GetBelow<Townsperson>(inactive: true)];
        Look();
        CallEvery(Look, Interval, Interval);
    }

    private void Look()
    {
        var (middle, half) = (Camera.Main.Position, new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight) + new Vector2(Beyond));
        foreach (var person in people)
        {
            var way = Vector2.Abs(person.Position - middle);
            person.Object.ActiveSelf = way.X < half.X && way.Y < half.Y;
        }
    }
}
