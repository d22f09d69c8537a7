namespace Velundra.Games.Vehicles.Garage.CarWash;

/// <summary>
/// The jobs on a car, one after the other. Each has its tool and its sign in the bar at the top. The voice says what is to do,
/// the hand shows it.
/// </summary>
public sealed class TaskManagement : Component
{
    private const string Own = "car_wash/";

    /// <summary>From one tool to the next.</summary>
    private const float Between = 1.7f;

    public sealed class Task
    {
        /// <summary>Its lines begin so: sponge, sponge-task, sponge-again, sponge-done.</summary>
        public string taskName = "";

        public CarTool taskObject = null!;

        public ImageView taskIcon = null!;
    }

    public GarageManager gms = null!;
    public WashDay day = null!;
    public List<Task> tasks = [];
    public SceneObject spot = null!;
    public ParticleSystem completedEffect = null!;
    public AudioSource zumi = null!;
    public SoundClip? done;

    [NotInScene]
    public int currentTask { get; private set; }

    /// <summary>What the child has in its hand now.</summary>
    public CarTool? Tool => gms.selectedCar is not null && tasks[currentTask].taskObject is { Object.IsActive: true, Enabled: true } tool ? tool : null;

    private DirtyCar Car => gms.selectedCar!.Need<DirtyCar>();

    public IEnumerator<Wait> InitializeTasksDelayed(float delay)
    {
        yield return Wait.Seconds(delay);
        Begin(0);
    }

    /// <summary>The tool in hand has done its work.</summary>
    public IEnumerator<Wait> NextTask()
    {
        var task = tasks[currentTask];
        Complete(task);
        yield return Wait.Seconds(Between);
        yield return Run(day.Surprise(task.taskName));
        Begin(currentTask + 1);
    }

    /// <summary>The last one has.</summary>
    public void Complete()
    {
        Complete(tasks[currentTask]);
        day.Run(day.GameEnded());
    }

    public void Pulled() => zumi.Remark(Line("pulled1"), Line("pulled2"));

    /// <summary>The tool works beside the car: somebody else is glad.</summary>
    public void Missed()
    {
        var line = $"{Own}beside-{tasks[currentTask].taskName}";
        if (Content.HasSound(line))
        {
            zumi.Remark(Content.Sound(line));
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
        foreach (var task in tasks)
        {
            task.taskObject.Object.ActiveSelf = false;
            task.taskIcon.Alpha = 0.35f;
        }
    }

    private static SoundClip Line(string name) => Content.Sound(Own + name);

    private void Begin(int index)
    {
        currentTask = index;
        var task = tasks[index];
        var tool = task.taskObject.Object;
        tool.ActiveSelf = true;
        task.taskObject.ComeDown();
        task.taskIcon.FadeTo(0.8f, 0.3f);
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.GetObject(tool, spot);
        GameSounds.Narrator.SayWhenQuiet(LeftToDo() ?? Line($"{task.taskName}-task"), () => tasks[currentTask] != task || task.taskObject.cannotMove);
        Find.First<Reminder>()?.Task = () => LeftToDo() ?? Line($"{task.taskName}-again");
        CallLater(() => hand?.SetTutorial("drag"), 0.7f);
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
        task.taskIcon.Alpha = 1;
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
