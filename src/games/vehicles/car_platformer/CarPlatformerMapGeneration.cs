using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>
/// The race along the salt road: puts slabs, mud and letters before the car, and at the end the stand with the flamingos. Nobody
/// loses: when the time is up, the words are as far as the child has brought them.
/// </summary>
public sealed partial class CarPlatformerMapGeneration : Component, IKeepsScore
{
    private const string GameName = "CarPlatformerGame";
    private const int GameIndex = 8;
    private const string Own = "car_platformer/";

    /// <summary>From the car to where a tap still brings it to a letter above.</summary>
    private const float Nearest = 1.4f, Farthest = 7;

    /// <summary>The same for mud; up to <see cref="Landing"/> the car would come down in it.</summary>
    private const float NearestMud = 2.4f, FarthestMud = 4.6f, Landing = 10;

    /// <summary>With something to jump for so near, nobody talks just for fun.</summary>
    private const float Soon = 20;

    /// <summary>After so many seconds without a finger nobody drives, and the car waits.</summary>
    private const float Alone = 18;

    public FollowCamera cam = null!;

    /// <summary>Where the camera looks when the car stands at the flamingos.</summary>
    public Vector2 endGameCamOffset;

    public CarPlatformerTaskManager cptms = null!;
    public ResultPanel rps = null!;
    public StartCount countdown = null!;
    public PlatformerCar car = null!;

    /// <summary>In the first play the word's picture lies on the road, later its letters.</summary>
    [NotInScene]
    public bool spawnIcons { get; private set; }

    /// <summary>Seconds of the game besides those for its words, for each letter, and for each word.</summary>
    public float gameTime = 16;
    public float wordTime = 3;
    public float eachWordOffset = 3;

    public SceneObject AudiencePlatform = null!;
    public AudioSource audio = null!;
    public SoundClip[] insializeClips = [];
    public SoundClip[] victoryClips = [];
    public HoldButton holdButton = null!;

    /// <summary>The hand taps here when it is time to jump.</summary>
    public SceneObject tapHere = null!;

    private PlayReport report = null!;
    private bool isTaught;
    private bool isWaiting;
    private bool carStopped;

    [NotInScene]
    public float currentGameTime { get; set; }

    [NotInScene]
    public bool gameWon { get; private set; }

    public float CalculateProgress() => (cptms.Words.Count - cptms.wordIndex) switch
    {
        0 => 100,
        1 => 60,
        2 => 30,
        3 => 10,
        _ => 0,
    };

    public void LetterCollected()
    {
        currentCollectable = null;
        HandTutorial.Here?.Succeed();
    }

    public void WordDone(Word word)
    {
        if (!cptms.gameEnded)
        {
            // The first words have a line of their own.
            var own = $"{Own}done-{word.Name}";
            var praise = Content.HasSound(own) ? Content.Sound(own) : Deck.Draw(cptms.bravoClips);
            if (Sounds.Said is null)
            {
                // Before the next word is asked for.
                audio.Play(praise);
            }
            else
            {
                audio.SayWhenQuiet(praise, () => gameWon);
            }
        }
    }

    /// <summary>Another word: what lies on the road already belongs to it.</summary>
    public void ShowLetters()
    {
        if (currentCollectable.Exists())
        {
            currentCollectable.Show(cptms);
        }
        AskFor(cptms.Current);
    }

    /// <summary>There is time for a word by the way.</summary>
    public bool IsRoadFree => !IsBefore(NextMud, Soon) && !(currentCollectable.Exists() && !currentCollectable.IsTaken && IsBefore(currentCollectable.Object, Soon));

    public void StuckInMud(Car who) => who.Need<AudioSource>().Remark(Content.Sound($"{Own}mud-{who.Who}"));

    protected override void OnCreate()
    {
        spawnIcons = Plays.Number == 1;
        cptms.numberOfWords = Plays.Bring(5) ? 4 : 3;
        car.jm = Plays.Bring(5) ? jumpMode.holdAndAngled : Plays.Bring(3) ? jumpMode.hold : jumpMode.angled;
        report = PlayReport.Begin(this, GameName, GameIndex, holdButton);
    }

    protected override void OnStart()
    {
        currentGameTime = gameTime + cptms.Choose(wordTime, eachWordOffset);
        AudiencePlatform.ActiveSelf = false;
        Run(Open());
    }

    protected override void OnFrame()
    {
        report.Progress = CalculateProgress();
        if (!car.Races && !gameWon)
        {
            AnswerOnTheSpot();
            return;
        }
        currentGameTime -= isWaiting ? 0 : Clock.Delta;
        if (currentGameTime <= 0 || cptms.gameEnded)
        {
            Finish();
        }
        else
        {
            Watch();
            Teach();
        }
    }

    private IEnumerator<Wait> Open()
    {
        // What is new is told the first time.
        audio.Play(Plays.Number switch
        {
            2 => Content.Sound(Own + "letters"),
            5 => Content.Sound(Own + "four"),
            _ => Deck.Draw(insializeClips),
        });
        HandTutorial.Here?.Show(tapHere);
        // It can hardly wait.
        countdown.Counted += () => car.shown.Hop(0.05f);
        yield return Run(countdown.CountDown());
        (car.Races, car.carSpeed) = (true, car.carSpeedNormal);
        AskFor(cptms.Current);
        Run(SpawnObsticals());
        yield return Wait.Seconds(4);
        if (car.jm is jumpMode.hold or jumpMode.holdAndAngled)
        {
            GameSounds.Narrator.SayWhenQuiet(Content.Sound(Own + "hold"));
        }
        yield return Wait.Seconds(6);
        var who = car.shown.Need<Car>();
        who.Need<AudioSource>().SayWhenQuiet(Content.Sound($"{Own}drive-{who.Who}"), () => gameWon);
    }

    /// <summary>Before the race it may not jump yet: it answers each touch where it stands.</summary>
    private void AnswerOnTheSpot()
    {
        if (Touches.First is { Phase: TouchPhase.Began } touch && !Touches.IsOverInterface(touch.Id))
        {
            HandTutorial.Here?.Succeed();
            car.shown.Hop();
            car.shown.Need<Car>().Honk();
        }
    }

    private void AskFor(Word? word)
    {
        var ask = $"{Own}ask-{word?.Name}";
        GameSounds.Narrator.SayWhenQuiet(word is not null && Content.HasSound(ask) ? Content.Sound(ask) : word?.Voice, () => cptms.Current != word);
    }

    /// <summary>A letter that was missed comes again.</summary>
    private void Watch()
    {
        PassMud();
        if (currentCollectable.Exists() && !currentCollectable.IsTaken && currentCollectable.Position.X < car.Position.X - Behind)
        {
            currentCollectable = null;
            missed++;
            if (IsRoadFree)
            {
                audio.Remark(Content.Sound(Own + "passed"));
            }
        }
    }

    /// <summary>The hand taps when a jump brings something. Before the very first one the car waits for the child, and whenever nobody is there.</summary>
    private void Teach()
    {
        var isTime = car.grounded && (IsBefore(NextMud, FarthestMud, NearestMud)
            || (currentCollectable.Exists() && currentCollectable.Position.Y > road + 2 && IsBefore(currentCollectable.Object) && !IsBefore(NextMud, Landing)));
        HandTutorial.Here?.GetObject(isTime || isWaiting ? tapHere : null, null, JumpLine);
        if (!isWaiting && ((isTime && !isTaught && Plays.Number == 1) || car.Untouched > Alone))
        {
            isTaught = true;
            Run(WaitForJump());
        }
    }

    /// <summary>Over mud, or for a letter.</summary>
    private SoundClip? JumpLine() => Content.Sound(Own + (spawnIcons || IsBefore(NextMud, FarthestMud) ? "jump1" : "jump2"));

    private IEnumerator<Wait> WaitForJump()
    {
        const float Longest = 7;
        isWaiting = true;
        for (car.carSpeed = 0.6f; car.grounded; car.carSpeed = 0)
        {
            var end = Clock.Now + Longest;
            GameSounds.Narrator.SayWhenQuiet(JumpLine(), () => !car.grounded);
            HandTutorial.Here?.Point(tapHere, null, JumpLine);
            HandTutorial.Here?.SetTutorial("click");
            yield return Wait.Until(() => !car.grounded || Clock.Now > end);
            if (car.Untouched < Alone)
            {
                // Somebody is there, and has seen it.
                break;
            }
        }
        isWaiting = false;
        car.carSpeed = car.carSpeedNormal;
    }

    private bool IsBefore(SceneObject? thing, float farthest = Farthest, float nearest = Nearest) =>
        thing.Exists() && thing.Position.X - car.Position.X is var far && far > nearest && far < farthest;

    private void Finish()
    {
        if (!gameWon)
        {
            gameWon = true;
            car.Races = false;
            car.carSpeed = car.carSpeedNormal;
            StopAll();
            audio.SayWhenQuiet(Deck.Draw(victoryClips));
            var right = Camera.Main.Position.X + Camera.Main.HalfWidth;
            foreach (var item in generatedItems)
            {
                if (item.Exists() && (item.Position.X > Camera.Main.Position.X - Camera.Main.HalfWidth || item.Tag == "LetterReward"))
                {
                    item.ActiveSelf = item.Position.X < right && item.Tag != "LetterReward";
                }
            }
            AudiencePlatform.Position = new Vector2(right + 9, AudiencePlatform.Position.Y);
            AudiencePlatform.ActiveSelf = true;
            rps.Build(cptms.Words.Count);
            // Of all letters and pools of mud that came, what was caught and leapt over.
            var done = cptms.Collected.Sum() + leapt;
            SkillRecords.KeepScore(MathF.Round(100f * done / Math.Max(1, done + missed + stuck)));
            Find.Named<WinHandler>("WinManager")!.OnWin(finale: 7 + 2.6f * cptms.Words.Count);
            report.Finish();
        }
        if (!carStopped && car.Position.X > AudiencePlatform.Position.X - 11.5f)
        {
            carStopped = true;
            cam.offset = endGameCamOffset;
            car.Run(car.StopCar());
            // The flamingos hold it up now.
            cptms.panel.Get<Group>()?.FadeTo(0, 0.5f);
            rps.Show(cptms);
        }
    }
}
