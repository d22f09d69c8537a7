using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Jobs;

/// <summary>
/// Two people at work in a bazaar, and their tools lie mixed up. In three stages everybody gets theirs; then all go to work
/// at once, and what they make together is for Zumi.
/// </summary>
public sealed class JobGameController : ClassicSkillGame
{
    private const int Steps = 3;
    private const int ToolsOfJob = 3;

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
    public ParticleSystem? clouds;
    public ParticleSystem? work;
    public SoundClip[] noises = [];

    public SceneObject? car;
    public SoundClip? horn;
    public SoundClip? surprise;

    private readonly List<SceneObject> tools = [];
    private readonly List<JobBox> boxes = [];

    /// <summary>Right drops of this stage.</summary>
    private int score;

    protected override IReadOnlyList<string> Skills => ["Attention", "SocialSkill"];

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, JobGameVoice);
        PlayStages(Steps, Spawner, () => score == 2 * ToolsOfJob, Leave);
    }

    protected override void PointHint()
    {
        if (tools.Find(tool => tool.Exists() && !tool.Need<ObjectDragger>().IsAtHome) is { } tool)
        {
            Hint?.GetObject(tool, boxes.Find(box => box.Object.Tag == tool.Tag)?.Object);
        }
    }

    protected override float Finale()
    {
        Run(WorkTogether());
        return 8;
    }

    private void Spawner(int stage)
    {
        score = 0;
        List<List<SceneObject>> all = [MedicObjects, SewingObjects, FireFighterObjects, PoliceObjects, ToolsObjects, FoodObjects];
        List<int> jobs = [.. Enumerable.Range(0, Box.Count)];
        var chosen = Deck.Draw("Jobs", jobs, BoxSpot.Count);
        ObjectSpot.Shuffle();
        for (var i = 0; i < chosen.Count; i++)
        {
            var box = Box[chosen[i]].Copy<JobBox>(null, BoxSpot[i].Position);
            box.Open(stage);
            box.Need<DropPlace>().Taken += _ => score++;
            box.Need<DropPlace>().Refused += Warn;
            boxes.Add(box);
            for (var k = 0; k < ToolsOfJob; k++)
            {
                var spot = ObjectSpot[i * ToolsOfJob + k];
                var tool = all[chosen[i]][k].Copy(null, spot.Position);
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
        clouds?.Play();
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
            clouds?.Play();
            GameSounds.Effects?.PlayOneShot(noise);
            yield return Wait.Seconds(0.5f);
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
}
