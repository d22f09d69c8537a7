using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RoadQuiz;

/// <summary>
/// Limoo drives through the leaves and asks how one behaves in the street. What was answered wrongly rattles over a dirt road
/// and is asked once more at the end; the pile of leaves in which all ends is as high as the right answers.
/// </summary>
public sealed class TaxiRide : Component, IKeepsScore
{
    private const string Own = "road_quiz/";

    /// <summary>Units a second, on the road and on dirt.</summary>
    private const float Fast = 12, Slow = 8;

    /// <summary>With which a touch sends him over the bumps.</summary>
    private const float Leap = 40;

    /// <summary>From a right answer to the next question at least.</summary>
    private const float ShortRide = 2.4f;

    /// <summary>So much longer it is for a brisk child, who has heard much.</summary>
    private const float QuietRide = 1;

    /// <summary>So many questions come back at the most: the way shall have an end for whoever only tries.</summary>
    private const int MostBack = 4;

    private static readonly string[] Guests = ["goat", "monkey", "rabbit"];

    public RoadManager road = null!;
    public Zumi zumi = null!;

    /// <summary>Limoo from above, and who speaks for him.</summary>
    public SceneObject taxi = null!;
    public AudioSource voice = null!;
    public ParticleSystem? whirl;
    public ParticleSystem? dust;
    public ParticleSystem? splash;

    /// <summary>Names of questions: for the first play, from the second, and of road signs from the fifth.</summary>
    public List<string> first = [];
    public List<string> later = [];
    public List<string> signs = [];

    /// <summary>Copied for each answer.</summary>
    public AnswerButton card = null!;
    public Element answers = null!;
    public ImageView sign = null!;

    /// <summary>A passenger who does it wrong, until he is touched.</summary>
    public Passenger guest = null!;
    public SceneObject pile = null!;

    /// <summary>Sails along beside them.</summary>
    public SceneObject crow = null!;

    private readonly List<AnswerButton> cards = [];
    private List<string> left = [];
    private string? question;
    private int given;

    /// <summary>What was answered wrongly, and comes back at the end.</summary>
    private readonly List<string> again = [];
    private int rightAtOnce;
    private float speed = Fast;
    private Vector2 crowPlace;
    private bool stops;
    private bool jumps;

    [NotInScene]
    public int Answered { get; private set; }

    /// <summary>Of the present question; the right one has the value 0.</summary>
    public IReadOnlyList<AnswerButton> Cards => cards;

    /// <summary>A touch on Limoo; on the dirt road he leaps, and is out of it sooner.</summary>
    public void Honk()
    {
        taxi.Hop(IsOnDirt ? 0.3f : 0.08f);
        Sounds.PlayAt(Content.Sound("cars/limoo-horn"));
        if (IsOnDirt)
        {
            speed = Leap;
            HandTutorial.Here?.Succeed();
        }
    }

    protected override void OnStart()
    {
        pile.ActiveSelf = false;
        crowPlace = crow.Position;
        Find.First<Reminder>()?.Task = () => guest.Waits is { } who ? Line(who) : IsOnDirt ? Line("leap") : road.IsAsking ? Line($"{question}-ask") : null;
        Run(Drive());
    }

    protected override void OnFrame()
    {
        var (segment, part) = road.At(taxi.Position.Y);
        var isDirt = segment is { isDirt: true };
        speed += ((stops ? 0 : isDirt ? Slow : Fast) - speed) * Math.Min(1, 4 * Clock.Delta);
        road.SetSpeed(speed);
        crow.Position = crowPlace + new Vector2((float)Math.Sin(Clock.Now * 0.7f) * 0.5f, (float)Math.Sin(Clock.Now * 1.1f) * 0.4f);
        if (jumps || segment is null)
        {
            return;
        }
        var shake = isDirt ? (float)Math.Sin(Clock.Now * 47) * 0.06f : 0;
        taxi.Position = taxi.Position with { X = segment.MiddleAt(part) + shake };
        // It looks where it is going.
        var ahead = segment.MiddleAt(Math.Min(1, part + 0.05f)) - segment.MiddleAt(part);
        taxi.Angle = -MathF.Atan2(ahead, 0.05f * road.segmentHeight) * 180 / MathF.PI + shake * 40;
    }

    private IEnumerator<Wait> Drive()
    {
        left = Choose();
        var asked = left.Count;
        zumi.Get<AudioSource>()?.Play(Plays.Number == 5 ? Line("signs") : null);
        voice.SayWhenQuiet(Deck.Draw([Line("start1"), Line("start3")]));
        // Who honks hears the first question sooner.
        HandTutorial.Here?.Point(taxi);
        yield return Wait.Seconds(0.5f);
        yield return new Impatience().Quiet(4);
        while (left.Count > 0)
        {
            question = left[0];
            left.RemoveAt(0);
            var isBack = again.Contains(question);
            if (isBack)
            {
                voice.SayNext(Line("back"));
                yield return Speech.Silence(4);
            }
            yield return Run(Ask());
            Answered++;
            yield return Run(road.RouteIsWrong ? TakeDirtRoad(isBack) : DriveOn(isBack));
            if (Plays.Bring(3) && Answered == 3)
            {
                yield return Run(TakeGuest());
            }
        }
        SkillRecords.KeepScore(100f * rightAtOnce / asked);
        Find.Named<WinHandler>("WinManager")?.OnWin(Run(JumpIntoLeaves()));
    }

    private IEnumerator<Wait> DriveOn(bool isBack)
    {
        rightAtOnce += isBack ? 0 : 1;
        whirl?.Play();
        var end = Clock.Now + ShortRide + (Speech.IsBrisk ? QuietRide : 0);
        // Who answers into the question hears its end while the taxi drives on already, and after it a quiet stretch of road.
        yield return Speech.Silence();
        yield return voice.Tell(Line($"{question}-right"));
        yield return Wait.Until(() => Clock.Now > end);
    }

    /// <summary>The question comes back; whoever didn't know it twice, or too many, is told.</summary>
    private IEnumerator<Wait> TakeDirtRoad(bool isBack)
    {
        Run(Laugh(Line($"{question}-wrong{given}")));
        yield return Run(Rattle());
        if (isBack || again.Count >= MostBack)
        {
            voice.Play(Line($"{question}-right"));
            yield return Speech.Silence(4);
        }
        else
        {
            left.Add(question!);
            again.Add(question!);
        }
    }

    private IEnumerator<Wait> Laugh(SoundClip joke)
    {
        yield return Speech.Silence();
        voice.Play(joke);
    }

    /// <summary>As many as there are for the first play: all that are new in this one, or else whatever is known by now, in turns.</summary>
    private List<string> Choose()
    {
        List<string> known = [.. first, .. Plays.Bring(2) ? later : [], .. Plays.Bring(5) ? signs : []];
        List<string> chosen = Plays.Number switch
        {
            2 => [.. later],
            5 => [.. signs],
            _ => Deck.Draw($"RoadQuiz.known{known.Count}", known, first.Count),
        };
        chosen.Shuffle();
        return chosen;
    }

    private IEnumerator<Wait> Ask()
    {
        road.StartRide();
        yield return Wait.Until(() => road.IsAsking);
        var hasSign = signs.Contains(question!);
        sign.Object.ActiveSelf = hasSign;
        sign.Picture = hasSign ? Content.Picture($"{Own}{question}-sign") : null;
        answers.AnchoredPosition = new Vector2(0, hasSign ? -420 : -250);
        cards.ForEach(old => old.Object.Destroy());
        cards.Clear();
        List<int> order = hasSign ? [0, 1, 2] : [0, 1];
        order.Shuffle();
        foreach (var answer in order)
        {
            var made = card.Object.Copy<AnswerButton>(answers.Object);
            made.Setup(answer, Content.Picture($"{Own}{question}-{(answer == 0 ? "right" : $"wrong{answer}")}"), Answer);
            cards.Add(made);
        }
        voice.SayNext(Line($"{question}-ask"));
        if (Answered == 0)
        {
            GameSounds.Narrator.SayWhenQuiet(Line(hasSign ? "touch3" : "touch2"), () => !road.IsAsking);
        }
        Show(cards.Find(made => made.Value == 0)!.Object);
        yield return Wait.Until(() => !road.IsAsking);
    }

    private void Answer(int answer)
    {
        if (!road.IsAsking)
        {
            return;
        }
        HandTutorial.Here?.PauseTutorial();
        given = answer;
        Sounds.PlayAt(Content.Sound(answer == 0 ? "effects/star" : "effects/boing"));
        if (answer == 0)
        {
            zumi.Cheer();
            road.AnswerCorrect();
        }
        else
        {
            road.AnswerWrong();
        }
    }

    /// <summary>Over the dirt road, to its end.</summary>
    private IEnumerator<Wait> Rattle()
    {
        yield return Wait.Until(() => IsOnDirt, 8, "the dirt road");
        dust?.Play();
        Show(taxi);
        GameSounds.Narrator.SayWhenQuiet(Line("leap"), () => !IsOnDirt);
        var rattled = false;
        while (IsOnDirt)
        {
            Sounds.PlayAt(Content.Sound(Own + "rattle"));
            if (!rattled && Sounds.Said is null)
            {
                rattled = true;
                (Chance.OneIn(2) ? voice : zumi.Get<AudioSource>())?.Play(Deck.Draw([Line("rattle1"), Line("rattle2")]));
            }
            var next = Clock.Now + 1.2f;
            yield return Wait.Until(() => !IsOnDirt || Clock.Now > next);
        }
        dust?.Stop();
        HandTutorial.Here?.PauseTutorial();
        yield return Speech.Silence(3);
    }

    private bool IsOnDirt => road.At(taxi.Position.Y).Segment is { isDirt: true };

    private IEnumerator<Wait> TakeGuest()
    {
        var who = Deck.Draw("RoadQuiz.guests", Guests);
        guest.GetIn(who);
        GameSounds.Narrator.SayNext(Line(who));
        Show(guest.Help, guest.Help == guest.Object ? null : guest.Object);
        yield return Wait.Until(() => guest.Waits is null);
        HandTutorial.Here?.PauseTutorial();
        yield return Wait.Seconds(0.6f);
        yield return Speech.Silence(3);
        yield return voice.Tell(Line($"{who}-thanks"));
        yield return Run(guest.GetOut());
    }

    private IEnumerator<Wait> JumpIntoLeaves()
    {
        stops = true;
        pile.ActiveSelf = true;
        pile.LocalScale = new Vector2(0.6f + 0.07f * rightAtOnce);
        var place = pile.Position;
        zumi.Get<AudioSource>().SayNext(Line("leaves"));
        yield return pile.MoveTo(place, 1.2f).From(place + new Vector2(0, 8)).Ease(Ease.OutCubic);
        yield return Speech.Silence(4);
        jumps = true;
        taxi.TurnTo(0, 0.2f);
        // Towards the crow, and down again.
        taxi.ScaleTo(1.7f, 0.5f).Ease(Ease.OutQuad).Then(() => taxi.ScaleTo(0.9f, 0.4f).Ease(Ease.InQuad));
        yield return taxi.MoveTo(place, 0.9f).Ease(Ease.InOutSine);
        splash?.Play();
        pile.PunchScale(0.25f, 0.7f, 3);
        Sounds.PlayAt(Content.Sound(Own + "heap"));
        voice.Play(Line("splash"));
        zumi.Cheer();
        yield return Wait.Seconds(0.5f);
        yield return Speech.Silence(4);
        Sounds.PlayAt(Content.Sound(Own + "crow"));
        yield return Wait.Seconds(0.6f);
        (Plays.Number % 2 == 0 ? voice : zumi.Get<AudioSource>())?.Play(Line(Plays.Number % 2 == 0 ? "win2" : "win1"));
        yield return Speech.Silence(4);
    }

    private static void Show(SceneObject thing, SceneObject? place = null)
    {
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(thing, place);
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);
}
