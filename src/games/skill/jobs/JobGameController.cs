using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Jobs;

/// <summary>
/// Two people at work in a bazaar, and their tools lie mixed up. In three stages everybody gets theirs; then all go to work
/// at once, and what they make together is for Zumi. In later plays the child opens the shops itself, and builds something.
/// </summary>
public sealed class JobGameController : ClassicSkillGame
{
    /// <summary>What each of these plays brings.</summary>
    private const int Shutters = 2, Hammering = 3, Robot = 5;

    /// <summary>So many tools of each job lie there in each stage.</summary>
    private static readonly int[] ToolsOfJob = [2, 2, 3];

    /// <summary>The places of the two counters and of the six tools.</summary>
    public List<SceneObject> BoxSpot = [];
    public List<SceneObject> ObjectSpot = [];

    /// <summary>A counter for each job, and its tools.</summary>
    public List<SceneObject> Box = [];
    public List<SceneObject> MedicObjects = [];
    public List<SceneObject> SewingObjects = [];
    public List<SceneObject> FireFighterObjects = [];
    public List<SceneObject> PoliceObjects = [];
    public List<SceneObject> ToolsObjects = [];
    public List<SceneObject> FoodObjects = [];

    public SoundClip[] JobGameVoice = [];
    public SoundClip? WinSound;
    public ParticleSystem? Warning;

    /// <summary>Hides how a stage goes, and in the end how everybody works.</summary>
    public ParticleSystem? dissapearClouds;
    public ParticleSystem? work;
    public SoundClip[] noises = [];

    public List<Shutter> shutters = [];
    public BirdHouse birdHouse = null!;

    public SceneObject? car;
    public SceneObject robot = null!;
    public SoundClip? horn;
    public SoundClip? surprise;
    public SoundClip? machine;

    private readonly List<SceneObject> tools = [];
    private readonly List<JobBox> boxes = [];

    private readonly List<FewTouches> awaited = [];

    /// <summary>Right drops of this stage, and how many there will be.</summary>
    private int score;
    private int most = 1;

    protected override IReadOnlyList<string> Skills => ["Attention", "SocialSkill"];

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = () => awaited.Find(one => one.IsAwaited)?.task ?? Deck.Draw(JobGameVoice);
        awaited.AddRange(shutters.Select(one => one.Need<FewTouches>()));
        awaited.Add(birdHouse.Need<FewTouches>());
        if (!Plays.Bring(Shutters))
        {
            PlayIntro(audioSource1, JobGameVoice);
        }
        PlayStages(ToolsOfJob.Length, Spawner, () => score == most, Leave);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        awaited.Find(one => one.IsAwaited) is { } touched ? (touched.Hand, null)
        : tools.Find(one => one.Exists() && one.Get<ObjectDragger>() is { IsAtHome: false }) is { } tool ? (tool, boxes.Find(box => box.Object.Tag == tool.Tag)?.Object)
        : default;

    protected override float Finale()
    {
        Run(WorkTogether());
        return Plays.Bring(Robot) ? 9 : 8;
    }

    private void Spawner(int stage)
    {
        (score, most) = (0, 2 * ToolsOfJob[stage]);
        Run(Begin(stage));
    }

    private IEnumerator<Wait> Begin(int stage)
    {
        if (stage == 0 && Plays.Bring(Shutters))
        {
            OpenShops(stage);
            // Nobody reaches through a shutter.
            boxes.ForEach(box => box.Need<Collider>().Enabled = false);
            foreach (var one in shutters.ConvertAll(one => Run(one.Await())))
            {
                PointHint();
                Hint?.SetTutorial("");
                yield return one;
            }
            boxes.ForEach(box => box.Need<Collider>().Enabled = true);
            PlayIntro(audioSource1, JobGameVoice);
        }
        else
        {
            if (stage == 2 && Plays.Bring(Hammering))
            {
                var building = Run(birdHouse.Await());
                PointHint();
                yield return building;
            }
            OpenShops(stage);
        }
        LayOut(stage);
    }

    private void OpenShops(int stage)
    {
        List<int> jobs = [.. Enumerable.Range(0, Box.Count)];
        var chosen = Deck.Draw("Jobs", jobs, BoxSpot.Count);
        for (var i = 0; i < chosen.Count; i++)
        {
            var box = Box[chosen[i]].Copy<JobBox>(null, BoxSpot[i].Position);
            box.Open(stage);
            box.Need<DropPlace>().Taken += _ => score++;
            box.Need<DropPlace>().Refused += Warn;
            boxes.Add(box);
        }
    }

    private void LayOut(int stage)
    {
        List<List<SceneObject>> all = [MedicObjects, SewingObjects, FireFighterObjects, PoliceObjects, ToolsObjects, FoodObjects];
        ObjectSpot.Shuffle();
        foreach (var box in boxes)
        {
            var own = all.Find(tools => tools[0].Tag == box.Object.Tag)!.ToList();
            own.Shuffle();
            foreach (var template in own.Take(ToolsOfJob[stage]))
            {
                var spot = ObjectSpot[tools.Count];
                var tool = template.Copy(null, spot.Position);
                tool.Need<ComeIn>().delay = 0.2f + (spot.Position.X + 8) * 0.05f;
                tools.Add(tool);
            }
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Warn(Carried tool)
    {
        Warning?.Object.Position = tool.Position;
        Warning?.Play();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        Cheer();
        CallLater(Remove, 1.8f);
        return 2.4f;
    }

    private void Cheer()
    {
        foreach (var box in boxes)
        {
            box.Celebrate();
        }
    }

    private void Remove()
    {
        dissapearClouds?.Play();
        foreach (var box in boxes)
        {
            box.Object.Destroy(0.35f);
        }
        boxes.Clear();
        tools.Clear();
    }

    /// <summary>A cloud of dust, noise and flying tools; then it stands there, and Zumi drives off in it.</summary>
    private IEnumerator<Wait> WorkTogether()
    {
        zumi?.Wonder();
        work?.Play();
        foreach (var noise in noises)
        {
            dissapearClouds?.Play();
            GameSounds.Effects?.PlayOneShot(noise);
            yield return Wait.Seconds(0.5f);
        }
        if (Plays.Bring(Robot))
        {
            yield return Run(Dance());
            yield break;
        }
        if (car is null || zumi is null)
        {
            yield break;
        }
        car.ActiveSelf = true;
        Cheer();
        winzumy.SayWhenQuiet(surprise);
        zumi.Cheer();
        yield return Wait.Seconds(1.5f);
        yield return zumi.Object.JumpTo(car.Position + new Vector2(-0.1f, -0.75f), 1.6f, 0.6f);
        zumi.Object.SetParent(car);
        zumi.Wave();
        GameSounds.Effects?.PlayOneShot(horn);
        car.PunchScale(new Vector2(0.05f, -0.07f), 0.6f, 4);
        yield return Wait.Seconds(0.8f);
        GameSounds.Effects?.PlayOneShot(horn);
        car.MoveXTo(15, 2).Ease(Ease.InQuad);
    }

    /// <summary>All tools together are a robot with a pot for a head, and it can dance.</summary>
    private IEnumerator<Wait> Dance()
    {
        robot.ActiveSelf = true;
        winzumy.SayWhenQuiet(machine);
        yield return Wait.Seconds(0.8f);
        for (var beat = 0; beat < 9; beat++)
        {
            var side = beat % 2 == 0 ? 1 : -1;
            robot.JumpTo(robot.Position + new Vector2(side * 0.9f, 0), 0.8f, 0.45f);
            robot.TurnTo(side * 7, 0.45f).Ease(Ease.InOutSine);
            GameSounds.Effects?.PlayOneShot(noises[beat % noises.Length], 0.4f);
            if (beat % 3 == 0)
            {
                zumi?.Cheer();
                Cheer();
            }
            yield return Wait.Seconds(0.55f);
        }
    }
}
