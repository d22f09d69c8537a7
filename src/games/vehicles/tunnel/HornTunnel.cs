using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Tunnel;

/// <summary>
/// The tunnel remembers every horn that it has heard, answers it lower and twice, and sings them all back at its gate. That opens
/// on the first light, sooner where it is touched, and behind it the stable lies.
/// </summary>
public sealed class HornTunnel : Component
{
    private const string Own = "tunnel/";
    private const int LongestSong = 9;

    public TowTruck truck = null!;
    public FollowCamera view = null!;

    /// <summary>Cars that may hang on the hook, in the order of their numbers; nobody where the truck itself would be.</summary>
    public List<SceneObject> hooked = [];
    public SceneObject place = null!;
    public DamagedCarMovement towed = null!;
    public SceneObject gate = null!;

    /// <summary>Lies over the land behind the gate.</summary>
    public SpriteRenderer night = null!;
    public SceneObject bat = null!;
    public SceneObject ladybird = null!;
    public SceneObject ahead = null!;
    public SceneObject fan = null!;
    public ParticleSystem wind = null!;
    public AudioSource zumi = null!;
    public Puppet driver = null!;
    public Puppet pahlavoon = null!;

    private readonly List<SoundClip> song = [];
    private Car hanging = null!;
    private bool isSaid;
    private bool isHornAsked;
    private bool isOpen;
    private bool hasBat;
    private bool hasLadybird;

    /// <summary>What the tunnel will sing, in the child's order.</summary>
    public IReadOnlyList<SoundClip> Song => song;

    /// <summary>The race at the end of this way counts: the way itself has no star.</summary>
    private static int Number => Plays.Won("CarPlatformer") + 1;

    /// <summary>A car was touched: it honks, and the tunnel answers.</summary>
    public void Honk(Car car)
    {
        HandTutorial.Here?.Succeed();
        car.Honk();
        if (truck.IsAtStop)
        {
            // It sings already, and they are leaving.
            return;
        }
        var horn = car.Voice("horn")!;
        song.Add(horn);
        if (song.Count > LongestSong)
        {
            song.RemoveAt(0);
        }
        Run(Echo(horn));
        var isTruck = car.Who == "pahlavoon";
        CallLater(() => car.Need<AudioSource>().Remark(isTruck ? Deck.Draw([Line("truck1"), Line("truck2")]) : Line($"hook-{car.Who}")), 1.7f);
    }

    protected override void OnCreate() => truck.Gate = Open;

    protected override void OnStart()
    {
        var who = Number == 1 ? 1 : Deck.Draw("TowTruck.hook", hooked.Count, number => number != 2);
        var made = hooked[who].Copy(place);
        hanging = made.GetBelow<Car>().First();
        // Its nose is where the hook is.
        towed.lineEnd = made.Child("Nose")!;
        (hasBat, hasLadybird) = (Number >= 3, Number >= 5);
        bat.ActiveSelf = hasBat;
        ladybird.ActiveSelf = hasLadybird;
        Run(Explain());
    }

    protected override void OnFrame()
    {
        var wantsHorn = isOpen || (isHornAsked && song.Count == 0);
        if (truck.IsAtStop && !isOpen)
        {
            HandTutorial.Here?.Point(gate);
        }
        else
        {
            HandTutorial.Here?.Point(truck.truckBody, wantsHorn ? null : ahead, () => Line(wantsHorn ? "honk" : "push-again"));
        }
        var near = Math.Clamp(1.6f - Math.Abs(truck.truckBody.Position.X - fan.Position.X) / 3, 0, 1);
        fan.Angle -= (60 + 700 * near) * Clock.Delta;
        wind.Rate = 26 * near;
        foreach (var ear in new[] { "ear-left", "ear-right" })
        {
            driver.Joint(ear).MoreTurn = -near * (30 + 9 * (float)Math.Sin(Clock.Now * 30));
        }
        // On tiptoe, so that nobody wakes.
        pahlavoon.Rise = hasLadybird && truck.canMove ? 14 * MathF.Abs(MathF.Sin(truck.truckBody.Position.X * 3)) : 0;
        if (near > 0.6f && !isSaid)
        {
            isSaid = true;
            zumi.SayWhenQuiet(Line("fan"), () => truck.IsAtStop);
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private IEnumerator<Wait> Explain()
    {
        zumi.Play(Deck.Draw([Line("start1"), Line("start2")]));
        yield return Speech.Silence();
        if (truck.Push < 0.1f)
        {
            GameSounds.Narrator?.Play(Line("push"));
            HandTutorial.Here?.SetTutorial("drag");
        }
        yield return Wait.Until(() => truck.truckBody.Position.X > -38);
        if (hasLadybird)
        {
            pahlavoon.Need<AudioSource>().SayWhenQuiet(Line("ladybird"));
            zumi.SayWhenQuiet(Line("tiptoe"));
        }
        else
        {
            zumi.SayWhenQuiet(Line("lamps"), () => truck.IsAtStop);
        }
        isHornAsked = true;
        GameSounds.Narrator.SayWhenQuiet(Line("honk"), () => song.Count > 0 || truck.IsAtStop);
    }

    private IEnumerator<Wait> Echo(SoundClip horn)
    {
        yield return Wait.Seconds(0.65f);
        if (hasBat)
        {
            bat.Position = Camera.Main.Position + new Vector2(Chance.Range(-5f, 5f), 2.6f);
            bat.Hop(0.25f);
            Sounds.PlayAt(Content.Sound("cars/barfi-horn"), bat.Position, 0.5f, 1.5f);
            zumi.Remark(Line("bat"));
            yield break;
        }
        Sounds.PlayAt(horn, Camera.Main.Position + new Vector2(6, 0), 0.5f, 0.75f);
        yield return Wait.Seconds(0.65f);
        Sounds.PlayAt(horn, Camera.Main.Position + new Vector2(9, 0), 0.28f, 0.56f);
    }

    /// <summary>Note by note the gate goes up.</summary>
    private IEnumerator<Wait> Open()
    {
        Find.First<Reminder>()?.Forget();
        // On to the gate.
        (view.offset, view.softness) = (view.offset with { X = 2 }, new Vector2(0.6f, 0));
        if (song.Count == 0)
        {
            song.AddRange([pahlavoon.Need<Car>().Voice("horn")!, hanging.Voice("horn")!, pahlavoon.Need<Car>().Voice("horn")!]);
        }
        var step = 8.4f / song.Count;
        Sounds.PlayAt(Line("gate"), gate.Position);
        var child = new Impatience();
        foreach (var horn in song.ToList())
        {
            Sounds.PlayAt(horn, Camera.Main.Position, 0.8f, 0.84f);
            gate.MoveBy(new Vector2(0, step), 0.4f).Ease(Ease.OutCubic);
            night.FadeTo(Math.Max(0, night.Alpha - 0.9f / song.Count), 0.4f);
            yield return child.Next(0.2f, 0.45f);
        }
        isOpen = true;
        night.FadeTo(0, 0.3f);
        var latest = Clock.Now + 0.6f;
        zumi.SayWhenQuiet(Line(song.Count > 3 ? "end1" : "end2"), () => Clock.Now >= latest);
        yield return Wait.Until(() => Clock.Now >= latest);
        yield return new Impatience().Quiet(4);
    }
}
