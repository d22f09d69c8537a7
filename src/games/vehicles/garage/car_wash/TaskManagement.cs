namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// The jobs on a car, one after the other. Their tools lie on the tray at the top: the voice says what is to do, and the child
/// takes the tool for it. Another one plays a trick on Zumi first.
/// </summary>
public sealed class TaskManagement : Component
{
    private const string Own = "car_wash/";

    /// <summary>From one tool to the next.</summary>
    private const float Between = 1.7f;

    /// <summary>From Zumi's feet to his nose.</summary>
    private static readonly Vector2 Nose = new(-0.3f, 2.3f);

    public sealed class Task
    {
        /// <summary>Its lines begin so: sponge, sponge-task, sponge-again, sponge-done.</summary>
        public string taskName = "";

        public CarTool taskObject = null!;

        /// <summary>On the tray: there until it is taken, and pale when its job is done.</summary>
        public ImageView taskIcon = null!;
    }

    public GarageManager gms = null!;
    public WashDay day = null!;
    public List<Task> tasks = [];
    public SceneObject spot = null!;
    public ParticleSystem completedEffect = null!;
    public AudioSource zumi = null!;
    public SoundClip? done;

    /// <summary>The wrong tool, on its way to Zumi.</summary>
    public SpriteRenderer trick = null!;

    /// <summary>A tool is to be taken. Otherwise fingers reach through the tray: the shower hangs behind it.</summary>
    private bool IsAsking
    {
        get;
        set
        {
            field = value;
            tasks.ForEach(task => task.taskIcon.CatchesTouches = value);
        }
    }

    [NotInScene]
    public int currentTask { get; private set; }

    /// <summary>What the child has in its hand now.</summary>
    public CarTool? Tool => gms.selectedCar is not null && tasks[currentTask].taskObject is { Object.IsActive: true, Enabled: true } tool ? tool : null;

    private DirtyCar Car => gms.selectedCar!.Need<DirtyCar>();

    public void InitializeTasks() => Ask(0);

    /// <summary>The tool in hand has done its work.</summary>
    public IEnumerator<Wait> NextTask()
    {
        var task = tasks[currentTask];
        Complete(task);
        yield return Wait.Seconds(Between);
        yield return Run(day.Surprise(task.taskName));
        Ask(currentTask + 1);
    }

    /// <summary>The last one has.</summary>
    public void Complete()
    {
        Complete(tasks[currentTask]);
        day.Run(day.GameEnded());
    }

    /// <summary>A finger on the tray.</summary>
    /// <returns>The tool, if it was the right one.</returns>
    public CarTool? Take(ToolSign sign)
    {
        var task = tasks.Find(task => task.taskIcon.Object == sign.Object)!;
        if (!IsAsking || task.taskIcon.Alpha < 1)
        {
            return null;
        }
        IsAsking = false;
        if (task != tasks[currentTask])
        {
            Run(PlayTrick(task));
            return null;
        }
        Begin(task);
        return task.taskObject;
    }

    /// <summary>A nail is out. With the others it is said how many are left.</summary>
    public void Pulled()
    {
        if (Car.nails.Count == 1)
        {
            zumi.SaySoon(Line("pulled1"), Line("pulled2"));
        }
    }

    /// <summary>The tool works beside the car: somebody else is glad.</summary>
    public void Missed()
    {
        var line = $"{Own}beside-{tasks[currentTask].taskName}";
        if (Content.HasSound(line))
        {
            zumi.SaySoon(Content.Sound(line));
        }
    }

    /// <summary>There is one less to do: how many are left?</summary>
    public void Again()
    {
        var task = tasks[currentTask];
        if (LeftToDo() is { } line)
        {
            GameSounds.Narrator.SayWhenQuiet(line, () => LeftToDo() != line || task.taskObject.cannotMove);
        }
    }

    protected override void OnStart()
    {
        trick.Object.ActiveSelf = IsAsking = false;
        foreach (var task in tasks)
        {
            task.taskObject.Object.ActiveSelf = false;
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    /// <summary>The tool for the next job is to be found.</summary>
    private void Ask(int index)
    {
        (currentTask, IsAsking) = (index, true);
        var task = tasks[index];
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.Point(task.taskIcon.Object);
        GameSounds.Narrator.SayWhenQuiet(LeftToDo() ?? Line($"{task.taskName}-task"), () => tasks[currentTask] != task || task.taskObject.cannotMove);
        Find.First<Reminder>()?.Task = () => LeftToDo() ?? Line($"{task.taskName}-again");
        if (index == 0)
        {
            CallLater(() => ShowHand(IsAsking), 2);
        }
    }

    private void Begin(Task task)
    {
        var tool = task.taskObject;
        tool.ComeFrom(task.taskIcon.Position - tool.Position);
        Car.Need<Handle>().of = tool.Object;
        task.taskIcon.Alpha = 0;
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.Point(tool.Object, spot);
        CallLater(() => ShowHand(!tool.Works && !tool.cannotMove), 1.5f);
    }

    private static void ShowHand(bool isNeeded)
    {
        if (isNeeded)
        {
            HandTutorial.Here?.SetTutorial("");
        }
    }

    /// <summary>That wasn't it: it says its name, and Zumi gets what the car should have had.</summary>
    private IEnumerator<Wait> PlayTrick(Task task)
    {
        HandTutorial.Here?.CountWrong();
        GameSounds.Narrator.SayNext(Line(task.taskName));
        zumi.SayWhenQuiet(Line($"trick-{task.taskName}"), () => IsAsking);
        var (thing, tray) = (trick.Object, task.taskIcon.Position);
        (trick.Picture, thing.Position, thing.ActiveSelf, task.taskIcon.Alpha) = (Content.Picture(Own + task.taskName), tray, true, 0);
        yield return thing.JumpTo(day.watcher.Position + Nose, 0.8f, 0.5f);
        day.watcher.Wonder();
        Sounds.PlayAt(Content.Sound("effects/boing"), thing.Position, 0.6f);
        yield return thing.ShakePlace(0.25f, 1.6f, 11);
        yield return thing.JumpTo(tray, 0.8f, 0.4f);
        (thing.ActiveSelf, task.taskIcon.Alpha, IsAsking) = (false, 1, true);
    }

    private void Complete(Task task)
    {
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        var tool = task.taskObject.Object;
        tool.MoveBy(new Vector2(0, 9), 0.7f).Ease(Ease.InBack).Then(() => tool.ActiveSelf = false);
        completedEffect.Position = Car.Center;
        completedEffect.Play();
        GameSounds.Effects?.PlayOneShot(done);
        gms.selectedCar!.Car.Do("Happy");
        task.taskIcon.Alpha = 0.4f;
        task.taskIcon.Object.PunchScale(0.5f, 0.7f, 3);
        if (Content.HasSound($"{Own}{task.taskName}-done"))
        {
            zumi.SayWhenQuiet(Line($"{task.taskName}-done"));
        }
    }

    /// <summary>"Two nails are left!", where things are counted.</summary>
    private SoundClip? LeftToDo() => tasks[currentTask].taskObject switch
    {
        Pliers when Car.nails.Count is > 0 and < 4 => Line($"pull{Car.nails.Count}"),
        ColorSprayController when Car.generatedCarDamages.Count is > 0 and < 4 => Line($"spray{Car.generatedCarDamages.Count}"),
        _ => null,
    };
}
