using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// What happens and what is said on the quilt: Grandfather turns over and snores, the third can earns the star, good driving is
/// praised, and each later play has something more under the quilt.
/// </summary>
public sealed class NightDrive : Component
{
    private const string Own = "hill_drive/";

    /// <summary>With so many cans the star is earned; whoever comes less far has it on arrival.</summary>
    private const int ForTheStar = 3;

    /// <summary>Where the mountain rises, and how high: it is seen from the pillow.</summary>
    private const float Mountain = 68, MountainHeight = 8;

    /// <summary>With so little milk it is time to think of the next can.</summary>
    private const float Low = 22;

    /// <summary>Seconds between two remarks on how one drives.</summary>
    private const float Quiet = 8;

    /// <summary>How far the quilt rises, and in how many seconds it rises and sinks.</summary>
    private const float Breath = 0.22f, BreathTime = 4.6f;

    public CarGameManager game = null!;
    public HillCar car = null!;
    public CarChecker checker = null!;
    public Pedals pedals = null!;
    public GroundManager ground = null!;
    public FollowCamera view = null!;
    public AudioSource zumi = null!;

    /// <summary>Sleeps on the quilt from the second play on.</summary>
    public SceneObject cat = null!;

    /// <summary>The night lights on the way at the top: one for each can.</summary>
    public List<ImageView> lights = [];
    public Picture? lit;

    /// <summary>Dreams of Grandfather's that come from the third play on.</summary>
    public SceneObject sheep = null!;

    /// <summary>Stars from the exhaust of the strong engine.</summary>
    public ParticleSystem exhaust = null!;

    /// <summary>Waits at its can on the way at the top.</summary>
    public ImageView goal = null!;

    /// <summary>The star that has been earned: large before the wall, then it flies to its place.</summary>
    public SceneObject prize = null!;
    public ParticleSystem? starBurst;
    public SoundClip? starSound;

    /// <summary>At first the one who sleeps here is seen, too.</summary>
    private static readonly Vector2 ToThePillow = new(-4.5f, 0);

    private Vector2 standpoint;
    private float away;
    private float sinceRemark;
    private float braking;
    private bool straightened;
    private bool isLow;
    private int laps;
    private bool isStarEarned;

    protected override void OnCreate()
    {
        if (Plays.Bring(3))
        {
            UpgradeLoader.Grant("Engine", 0, 1);
        }
        if (Plays.Bring(5))
        {
            ground.Raise(Mountain, MountainHeight);
        }
        cat.ActiveSelf = Plays.Bring(2);
        sheep.ActiveSelf = Plays.Bring(3);
        game.Refuelled += Refuel;
        game.Arrived += Arrive;
        checker.Passed += () => Say(++laps == 1 ? "turns" : "snores");
        car.Landed += Land;
        car.Fell += () => Say("over1", "over2");
        pedals.Driven += () => HandTutorial.Here?.Succeed();
    }

    protected override void OnStart()
    {
        standpoint = view.offset;
        view.offset += ToThePillow;
        view.Cover();
        Run(Explain());
    }

    protected override void OnFrame()
    {
        // He breathes: the whole quilt rises and sinks before the wall.
        away = Math.Clamp(away + (car.Speed > 1 ? Clock.Delta / 2 : 0), 0, 1);
        view.offset = standpoint + ToThePillow * (1 - Ease.InOutSine.At(away)) + new Vector2(0, Breath * (float)Math.Sin(Clock.Now * MathF.Tau / BreathTime));
        exhaust.Emits = car.Drives && Plays.Bring(3);
        sinceRemark += Clock.Delta;
        straightened |= car.Brakes && !car.IsOnGround;
        braking = car.Brakes && car.IsOnGround && car.Speed > 5 ? braking + Clock.Delta : 0;
        if (braking > 0.4f && MayRemark())
        {
            game.Scenario3();
        }
        var wasLow = isLow;
        isLow = !game.finish && game.fuelSlider.Value < Low;
        if (isLow && !wasLow)
        {
            Say("low");
        }
    }

    private IEnumerator<Wait> Explain()
    {
        HandTutorial.Here?.GetObject(pedals.gas, null);
        zumi.Play(Plays.Number switch
        {
            3 => Line("strong"),
            5 => Line("mountain"),
            _ => Line("start1", "start2", "start3"),
        });
        yield return Speech.Silence(4);
        if (car.Position.X < 12)
        {
            GameSounds.Narrator.SayWhenQuiet(Line("drive1"));
            HandTutorial.Here?.SetTutorial("click");
        }
        yield return Wait.Until(() => car.Position.X > 60);
        GameSounds.Narrator.SayWhenQuiet(Line("brake"), () => car.Brakes);
        pedals.brake.Hop(0.2f);
    }

    private void Refuel(int number)
    {
        if (number <= lights.Count)
        {
            lights[number - 1].Picture = lit;
            lights[number - 1].Object.PunchScale(0.6f, 0.7f, 3);
        }
        if (number == ForTheStar)
        {
            EarnStar();
        }
        Say("milk1", "milk2");
    }

    private void Arrive()
    {
        if (game.Reached > 0)
        {
            EarnStar();
        }
    }

    private void EarnStar()
    {
        if (!isStarEarned)
        {
            isStarEarned = true;
            Need<targetFrameRate>().GrantWinReward();
            Run(ShowStar());
        }
    }

    private IEnumerator<Wait> ShowStar()
    {
        Sounds.PlayAt(starSound);
        prize.ActiveSelf = true;
        prize.TurnTo(0, 0.6f).From(-120).Ease(Ease.OutBack);
        yield return prize.ScaleTo(1, 0.5f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        yield return Wait.Seconds(1);
        prize.ScaleTo(0.15f, 0.5f);
        yield return prize.MoveLocalTo(prize.Parent!.ToLocal(goal.Position), 0.5f).Ease(Ease.InOutSine);
        prize.ActiveSelf = false;
        goal.Alpha = 1;
        goal.Object.PunchScale(0.6f, 0.7f, 3);
        starBurst?.Play();
    }

    private void Land(float seconds, float fall)
    {
        var (wasStraightened, isSoft) = (straightened, fall < 6.5f);
        straightened = false;
        Sounds.PlayAt(Content.Sound(isSoft ? "effects/drop-soft" : Own + "plump"), car.Position);
        if ((!isSoft && seconds < 0.9f) || !MayRemark())
        {
            return;
        }
        if (wasStraightened)
        {
            game.Scenario4();
        }
        else if (seconds >= 0.9f)
        {
            game.Scenario2();
        }
        else if (Chance.OneIn(2))
        {
            game.Scenario1();
        }
        else
        {
            var who = car.shown.Need<Car>();
            who.Need<AudioSource>().Remark(Line($"soft-{who.Who}"));
        }
    }

    /// <summary>Not every hill is worth a word.</summary>
    private bool MayRemark()
    {
        if (sinceRemark < Quiet || game.finish || Sounds.Said is not null)
        {
            return false;
        }
        sinceRemark = 0;
        return true;
    }

    /// <summary>What has just happened is told soon or never.</summary>
    private void Say(params string[] lines)
    {
        var latest = Clock.Now + 3;
        zumi.SayWhenQuiet(Line(lines), () => Clock.Now > latest || game.finish);
    }

    private static SoundClip? Line(params string[] names) => Deck.Draw([.. names.Select(name => Content.Sound(Own + name))]);
}
