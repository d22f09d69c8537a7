namespace Velundra.Games.Vehicles.Common;

/// <summary>
/// Sorting that leads somewhere: at each crossing the child puts three alike cars on each stack, and every stack that is done
/// becomes part of the way on. Who needed few moves gets wider crossings, who needed many gets narrow ones.
/// </summary>
public sealed class CarCrossing_GameManager : StageGame, IKeepsScore
{
    /// <summary>Moves up to which a child finds sorting easy, and from which on it finds it hard.</summary>
    private const int Few = 9, Many = 15;

    /// <summary>Every crossing is as wide as it can be.</summary>
    public bool sameDifficulty;

    /// <summary>"CarCrossingGame" or "RollerCoasterGame".</summary>
    public string gameName = "";

    public CarCrossing_GridManager gridManager = null!;
    public CarCrossing_AudioManager narratorAudioSource = null!;
    public CrossingRide ride = null!;

    /// <summary>Writes whose three stand together.</summary>
    public Caption? title;

    /// <summary>How the stacks of the first crossing are in the first plays and from the third on.</summary>
    public List<string> firstLevels = ["Tutorial", "Easy"];

    /// <summary>At the first crossing all cars are alike; in later plays too.</summary>
    public bool beginsAlike;

    /// <summary>Who has been shown how to sort isn't shown again; without it the first two lessons always show it.</summary>
    public bool teachesOnce;

    /// <summary>Says what there is to do: the first once, the others as reminders.</summary>
    public List<SoundClip> tasks = [];

    /// <summary>How the names of lines begin that ask for one kind, such as "car_crossing/stack-"; without it <see cref="tasks"/> are said again.</summary>
    public string asksFor = "";

    /// <summary>New from the fifth play on: they show only their backs, or wear each other's hats.</summary>
    public bool turnsCars;
    public bool swapsHats;

    /// <summary>Tells what is new in the third play and in the fifth.</summary>
    public SoundClip? thirdPlay;
    public SoundClip? fifthPlay;

    private PlayReport report = null!;
    private int needed;
    private int made;

    /// <summary>Moves that the first crossing takes beyond the single one of the first lesson: they say nothing about the child.</summary>
    private int longer;

    /// <summary>Stacks done at this crossing.</summary>
    [NotInScene]
    public int score { get; private set; }

    /// <summary>The crossing, from 0.</summary>
    [NotInScene]
    public int step { get; private set; }

    /// <summary>Cars moved since the last reckoning.</summary>
    [NotInScene]
    public int moveCount { get; private set; }

    public bool isDragging => Find.All<CarCrossing_Block>().Any(block => block.isBeingDragged);

    public bool gameOver => hasWon;

    bool IKeepsScore.KeepsScore => true;

    public void AddMove()
    {
        moveCount++;
        made++;
    }

    /// <summary>In percent, for whoever leaves midway: each crossing is a quarter of the way.</summary>
    public float CalculateProgress() => 25 * step;

    /// <summary>The cars lie ready.</summary>
    public void BeginSorting()
    {
        needed += gridManager.Guide.MovesLeft;
        longer = step == 0 ? needed - 1 : longer;
        HandTutorial.Here?.ResetValues();
        var isNew = !teachesOnce || !SortingLesson.IsKnown;
        if (step == 1 && teachesOnce)
        {
            SortingLesson.IsKnown = true;
        }
        if (step == 0 || (step == 1 && isNew && Plays.Number == 1))
        {
            var news = Plays.Number switch
            {
                3 => thirdPlay,
                5 => fifthPlay,
                _ => null,
            };
            narratorAudioSource.narratorAudioSource.SayWhenQuiet(news ?? tasks[Math.Min(step, tasks.Count - 1)], () => score > 0);
            if (isNew)
            {
                HandTutorial.Here?.SetTutorial("drag");
            }
        }
    }

    /// <summary>A stack is done: its name is written, its cars speak, and after the last the way leads on.</summary>
    public void ColumnOrganized(int columnIndex, string name, Color color, bool combo)
    {
        score++;
        title?.Show(name, color);
        if (score == 1 || !gridManager.allTheSame)
        {
            narratorAudioSource.PlayClip(CheckForBlockClip(name));
        }
        var isLast = score == gridManager.currentLevel.columns;
        if (isLast)
        {
            Run(GoOn());
        }
        else if (!combo)
        {
            narratorAudioSource.SayVoiceLine("ApplauseVoices");
        }
    }

    public SoundClip? CheckForBlockClip(string name) => gridManager.allTypes.FindLast(type => type.id == name)?.blockClip;

    /// <summary>Chooses the next crossing by how the child has managed so far.</summary>
    public void CheckForDifficulty()
    {
        var next = gridManager.levels[step];
        var (difficulty, open) = (sameDifficulty, step, moveCount - longer) switch
        {
            (true, _, _) => ("Hard", 6),
            (_, 1, _) => ("Tutorial", 0),
            (_, 2, _) => ("Easy", 0),
            (_, _, <= Few) => ("Hard", 6),
            (_, _, < Many) => ("Medium", 3),
            _ => ("Easy", 0),
        };
        Open(next.With(difficulty), open);
        if (difficulty == "Hard")
        {
            narratorAudioSource.SayVoiceLine("SuccessVoices");
        }
        if (sameDifficulty || step > 2)
        {
            moveCount = 0;
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        report = PlayReport.Begin(this, gameName, 5, Find.First<HoldButton>());
        if (Find.First<Reminder>() is { } reminder)
        {
            reminder.Task = Ask;
        }
        gridManager.allTheSame = beginsAlike;
        (gridManager.areTurned, gridManager.haveHats) = (turnsCars && Plays.Bring(5), swapsHats && Plays.Bring(5));
        var first = firstLevels[Plays.Bring(3) ? ^1 : 0];
        Open(gridManager.levels[0].With(first), first == firstLevels[0] ? 0 : 3);
        narratorAudioSource.PlayVoiceLine("StartupNarration");
        // There is something to do at once, while the others still arrive.
        Run(ride.RideTo(0));
        CallLater(gridManager.GenerateSlots, 0.4f);
    }

    protected override void OnWon()
    {
        SkillRecords.KeepScore(100f * Math.Min(1, (float)needed / Math.Max(1, made)));
        SkillRecords.CountPlay();
        report.Progress = 100;
        report.Finish();
    }

    protected override float Finale() => ride.RideAway();

    private void Open(Level level, int tiles)
    {
        gridManager.currentLevel = level;
        for (var i = 0; i < level.removableTile.Count; i++)
        {
            level.removableTile[i].ActiveSelf = i >= tiles;
        }
    }

    private IEnumerator<Wait> GoOn()
    {
        HandTutorial.Here?.PauseTutorial();
        yield return Wait.Until(() => !gridManager.coroutineIsRunning, atMost: 8, "the last stack");
        yield return Speech.Silence(0.5f);
        ChangeImageColor(step);
        score = 0;
        step++;
        report.Progress = CalculateProgress();
        if (step == gridManager.levels.Count)
        {
            Win();
            yield break;
        }
        gridManager.allTheSame = false;
        var moves = moveCount;
        CheckForDifficulty();
        yield return Run(ride.RideTo(step));
        gridManager.GenerateSlots();
        if (moves > Few)
        {
            narratorAudioSource.SayVoiceLine("StepCompleteVoices");
        }
    }

    /// <summary>The whole task as it stands now: which car to take next.</summary>
    private SoundClip? Ask()
    {
        if (!gridManager.IsFree || gridManager.Guide.Nearest is not { } type)
        {
            return null;
        }
        // Where all are alike, nothing is mixed up.
        return asksFor.Length > 0 ? Content.Sound(asksFor + type.who) : gridManager.allTheSame ? tasks[0] : Deck.Draw(tasks);
    }
}
