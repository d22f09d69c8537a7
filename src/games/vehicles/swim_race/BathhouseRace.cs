using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>
/// Who swims today, what is said under the dome, and the end: the stars that were counted become the winner's medal, and the
/// child's own swimmer is hugged, first or not. Zumi runs along the pool and holds the rope.
/// </summary>
public sealed class BathhouseRace : Component
{
    private const string Own = "swim_race/";

    /// <summary>How far the stars sway, and how much more with each right answer, in design pixels.</summary>
    private const float Sway = 4, MoreSway = 4;

    /// <summary>Zumi's place beside the view's middle, and how far behind the rope he stands.</summary>
    private const float Beside = 5.6f, BehindRope = 4.6f;

    /// <summary>A medal of one star, each further one, and what has room over the water.</summary>
    private const float SmallMedal = 0.34f, MoreMedal = 0.045f, LargeMedal = 0.95f;

    public SwimRaceGameManager race = null!;
    public SwimRaceQuizManager quiz = null!;
    public SwimCharacterController swimmers = null!;
    public SwimTrackScroller track = null!;

    /// <summary>All who may swim: three of them do.</summary>
    public List<SceneObject> cast = [];

    /// <summary>Where they swim, and their portraits on the buttons.</summary>
    public List<SceneObject> lanes = [];
    public List<ImageView> portraits = [];

    public Zumi zumi = null!;
    public SceneObject view = null!;
    public SwimRaceCameraController cameraController = null!;

    /// <summary>Drops on the glass before the child's eyes.</summary>
    public ParticleSystem? splashes;

    public WonStar star = null!;
    public SceneObject medal = null!;
    public SceneObject medalStar = null!;

    public TeaGlass tea = null!;

    /// <summary>What comes between: soap, a shower, a bath mitt.</summary>
    public Mishap mishap = null!;

    /// <summary>The medal as the winner wears it.</summary>
    public SceneObject worn = null!;
    public ParticleSystem? hearts;

    private readonly List<string> names = [];
    private int counted;
    private float zumiSpeed;
    private bool isRunning;

    /// <summary>A touch on Zumi: wet feet, and the task once more.</summary>
    public void Whistle()
    {
        Sounds.PlayAt(Content.Sound(Own + "wet"), zumi.Position);
        Find.First<Reminder>()?.AskAgain();
    }

    protected override void OnCreate()
    {
        var number = Plays.Number;
        List<int> today = number == 1 ? [0, 1, 2] : number == 2 ? [3, 4, 5] : Deck.Draw("SwimRace.cast", [.. Enumerable.Range(0, cast.Count)], lanes.Count);
        for (var i = 0; i < lanes.Count; i++)
        {
            var swimmer = cast[today[i]];
            names.Add(swimmer.Name);
            // "Tap on him!": in the water as well as on his picture, as long as that is there.
            swimmer.Copy(lanes[i], lanes[i].Position).Need<Handle>().of = race.choices[i].Object;
            portraits[i].Picture = Content.Picture(Own + swimmer.Name);
        }
        if (Plays.Bring(5))
        {
            race.playerAge = 7;
        }
        quiz.HasSteam = Plays.Bring(3);
        ChooseQuestions();
        race.Chosen += Greet;
        race.Answered += Answer;
        race.Ended += ShowRope;
        race.Dawdle = DrinkTea;
        race.Finale = Finale;
    }

    protected override void OnStart()
    {
        zumi.Turn(Vector2.Zero);
        zumi.Need<AudioSource>().Play(Plays.Number == 2 ? Line("new-swimmers") : Plays.Number == 5 ? Line("many") : Line("start1", "start2", "start3"));
        GameSounds.Narrator.SayWhenQuiet(Line("choose"), () => race.SelectedOptionIndex >= 0);
        Find.First<Reminder>()?.Task = () => race.SelectedOptionIndex < 0 ? Line("choose-again") : quiz.Task();
        HandTutorial.Here?.GetObject(race.choices[Chance.Range(0, race.choices.Count)].Object, null, () => Line("choose-again"));
        race.Started += () => HandTutorial.Here?.PauseTutorial();
        quiz.questionView!.Sway = Sway;
    }

    /// <summary>He runs along with them, and ahead to the rope when it is time.</summary>
    protected override void OnLateFrame()
    {
        var runs = track.currentSpeed > 0.6f;
        if (runs != isRunning)
        {
            isRunning = runs;
            zumi.Turn(runs ? Vector2.UnitX : Vector2.Zero);
            zumi.Do(runs ? "Run" : "Idle");
        }
        var goal = track.finishLineChunk is { ActiveSelf: true } finish ? finish.Position.X + BehindRope : view.Position.X + Beside;
        zumi.Position = new Vector2(Smooth.Damp(zumi.Position.X, goal, ref zumiSpeed, 0.3f, Clock.Delta), zumi.Position.Y);
    }

    /// <summary>Whoever swims for the first time gets numbers that lie far apart.</summary>
    private void ChooseQuestions()
    {
        var isLong = race.playerAge >= 7;
        var most = isLong ? 8 : 5;
        race.questions = Deck.Draw($"SwimRace.counts{most}", [.. race.questions.Where(question => question.starCount <= most)], isLong ? 5 : 4);
        if (Plays.Bring(2))
        {
            race.questions.ForEach(question => question.customChoices.Clear());
        }
    }

    /// <summary>It says who it is, and stays a little larger than the others: one sees whom one has chosen. Until it sets off, each touch brings the start nearer.</summary>
    private void Greet(int index)
    {
        lanes[index].GetBelow<AudioSource>().FirstOrDefault()?.Play(Content.Sound(Own + names[index]));
        lanes[index].ScaleTo(1.14f, 0.4f).Ease(Ease.OutBack);
        HandTutorial.Here?.Show(lanes[index]);
    }

    /// <summary>In the middle of the race there is tea, until it is drunk: each touch is a sip.</summary>
    private IEnumerator<Wait> DrinkTea()
    {
        var own = lanes[race.SelectedOptionIndex];
        swimmers.SetAnimationTrigger(swimmers.PlayerSwimmer!, swimmers.idleTrigger);
        tea.Object.Position = own.Position + new Vector2(1.7f, 0.5f);
        tea.Object.ActiveSelf = true;
        tea.Object.ScaleTo(1, 0.4f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        Say("last");
        yield return Wait.Until(() => tea.IsEmpty);
        yield return Wait.Seconds(0.5f);
        tea.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        swimmers.SetAnimationTrigger(swimmers.PlayerSwimmer!, swimmers.runTrigger);
        yield return Wait.Seconds(0.4f);
    }

    private void Answer(bool isRight)
    {
        if (isRight)
        {
            counted += quiz.Question?.starCount ?? 0;
            splashes?.Play();
            Sounds.PlayAt(Content.Sound(Own + "stroke"), Camera.Main.Position);
            quiz.questionView!.Sway = Sway + MoreSway * race.Rounds!.Right;
            Say(race.Rounds.Right == 2 ? ["sway"] : ["stroke1", "stroke2", "stroke3"]);
        }
        else
        {
            lanes[race.SelectedOptionIndex].Refuse();
            if (!race.Rounds!.IsOver || race.Rounds.Right > 0)
            {
                Run(ThrowBack());
            }
        }
    }

    private IEnumerator<Wait> ThrowBack()
    {
        yield return Wait.On(quiz.Counting);
        var which = Deck.Draw("SwimRace.mishaps", 3);
        mishap.Befall(lanes[race.SelectedOptionIndex].Position, which);
        RaceQuiz.TellMistake(zumi.Need<AudioSource>(), Line($"back{which + 1}"));
    }

    private void ShowRope()
    {
        Say("rope");
        // Until it is cut, one can touch who swims there.
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(lanes[race.SelectedOptionIndex]);
    }

    private IEnumerator<Wait> Finale()
    {
        zumi.Cheer();
        yield return Run(star.Shine());
        var winner = swimmers.GetWinner()?.swimmerTransform ?? lanes[0];
        yield return Run(MakeMedal(winner));
        var own = swimmers.PlayerSwimmer?.swimmerTransform ?? winner;
        yield return Run(Hug(own, winner));
        zumi.Cheer();
        zumi.Say(Line("win1", "win2"));
        yield return Speech.Silence();
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>All stars that were counted slide together: the more, the larger.</summary>
    private IEnumerator<Wait> MakeMedal(SceneObject winner)
    {
        yield return Speech.Silence(2);
        zumi.Say(Line("medal"));
        medal.ActiveSelf = true;
        medal.LocalScale = new Vector2(0.1f);
        var stars = Math.Max(2, counted);
        for (var i = 0; i < stars; i++)
        {
            var flying = medalStar.Copy(medalStar.Parent);
            flying.ActiveSelf = true;
            var angle = i * 2.4f;
            var element = flying.Need<Element>();
            var size = Math.Min(SmallMedal + MoreMedal * i, LargeMedal);
            var pitch = MathF.Pow(2, Math.Min(i, 14) / 12f);
            element.MoveTo(medal.Need<Element>().AnchoredPosition, 0.5f).From(new Vector2(MathF.Cos(angle) * 820, -420 + MathF.Abs(MathF.Sin(angle)) * 260)).Ease(Ease.InQuad).Then(() =>
            {
                flying.Destroy();
                medal.ScaleTo(size, 0.14f).Ease(Ease.OutBack);
                Sounds.PlayAt(Content.Sound("effects/count"), Camera.Main.Position, 0.7f, pitch);
            });
            yield return Wait.Seconds(0.13f);
        }
        yield return Wait.Seconds(1.2f);
        yield return Speech.Silence(2);
        // Round the neck of whoever was first.
        medal.ScaleTo(0.22f, 0.5f).Ease(Ease.InOutSine);
        yield return medal.MoveTo(winner.Position + new Vector2(0.1f, 0), 0.5f).Ease(Ease.InOutSine);
        medal.ActiveSelf = false;
        worn.SetParent(winner);
        worn.Position = winner.Position + new Vector2(0.1f, 0);
        worn.ActiveSelf = true;
        worn.PunchScale(0.1f, 0.5f, 3);
    }

    private IEnumerator<Wait> Hug(SceneObject own, SceneObject winner)
    {
        var isFirst = own == winner;
        zumi.Say(Line(isFirst ? "first" : "not-first"));
        cameraController.FocusOn(own);
        foreach (var swimmer in swimmers.GetAllSwimmers())
        {
            swimmer.bobbingTween?.Stop();
            swimmer.moveTween?.Stop();
            swimmers.SetAnimationTrigger(swimmer, swimmers.happyTrigger);
        }
        // The others come to it, whoever has won.
        var side = -1;
        foreach (var other in lanes.Where(lane => lane != own))
        {
            // Each in its own lane, or it would lie under the water of another.
            other.MoveXTo(own.Position.X + side * 0.7f, 0.8f).Ease(Ease.OutQuad);
            side = -side;
        }
        yield return Wait.Seconds(0.8f);
        hearts?.Object.Position = own.Position + new Vector2(0, 0.9f);
        hearts?.Play();
        own.PunchScale(0.14f, 0.8f, 4);
        Sounds.PlayAt(Content.Sound("effects/chime"), own.Position);
        yield return Speech.Silence();
        yield return Wait.Seconds(0.6f);
    }

    /// <summary>What has just happened is told soon or never.</summary>
    private void Say(params string[] lines) => zumi.Need<AudioSource>().SaySoon(Line(lines));

    private static SoundClip? Line(params string[] names) => Deck.Draw([.. names.Select(name => Content.Sound(Own + name))]);
}
