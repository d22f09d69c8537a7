using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Gun;

/// <summary>
/// Lost things rise in soap bubbles. The police looks for one kind of them: the child pops their bubbles, and they land
/// in the police car. Three searches win the game.
/// </summary>
public sealed class GunManager : ClassicSkillGame
{
    /// <summary>The tag of everything that is looked for now.</summary>
    public const string Wanted = "ObjectGun";

    private const int Steps = 3;
    private const int Released = 9;
    private const float Room = 1;

    /// <summary>The lost things: one is looked for, the others fly about as well.</summary>
    public List<SceneObject> listObjectGun = [];

    /// <summary>Where the thing that is looked for is shown; its picture stays there as a reminder.</summary>
    public SceneObject? trLoadShape;

    public float resetInterval = 13;

    /// <summary>Plays on every bubble that is left when a search ends.</summary>
    public ParticleSystem? pe;

    public SoundClip? popSound;

    /// <summary>"Exite" ends the showing, "Start" the search.</summary>
    public Animator? animator;

    /// <summary>What is found goes there.</summary>
    public CarBed? bed;

    /// <summary>What Zumi says after each search.</summary>
    public SoundClip[] stageVoices = [];

    /// <summary>Share of their full speed with which things rise at first.</summary>
    public float pace = 0.5f;
    public float slowest = 0.36f;
    public float fastest = 0.8f;

    /// <summary>Degrees a second by which the things turn.</summary>
    public float turning = 10;

    private readonly List<Vector2> usedPositions = [];
    private readonly List<SceneObject> spawnedObjects = [];
    private SceneObject? taggedObject;
    private int taggedObjectCount;
    private int scenarioCount;
    private int troubles;
    private bool isLoadingScenario2;
    private bool isResetCoroutineRunning;
    private double lessonUntil;
    private SceneObject? pointedAt;

    // Whoever does not know yet what to do sees it with the very first bubble.
    private bool owesHint = true;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude"];

    protected override int FirstScenario => 2;

    protected override float MistakeTimePenalty => 3;

    /// <summary>What rises at the moment.</summary>
    public IReadOnlyList<SceneObject> Flying => spawnedObjects;

    /// <summary>Begins a search.</summary>
    public void LoadScenario1()
    {
        if (listObjectGun.Count == 0 || trLoadShape is null)
        {
            Log.Error("The police game has nothing to look for, or no place to show it");
            return;
        }
        taggedObject = Chance.Pick(listObjectGun);
        Run(Timee());
    }

    /// <summary>A removed thing tells of itself.</summary>
    public void DestroyedObject(SceneObject item)
    {
        if (item.Tag == Wanted)
        {
            taggedObjectCount = Math.Max(0, taggedObjectCount - 1);
        }
        spawnedObjects.Remove(item);
    }

    /// <summary>A right thing leaves its bubble for the car.</summary>
    public void Catch(SpriteRenderer thing) => bed?.Take(thing);

    /// <summary>A wrong one was popped, or a right one got away: the next ones rise more slowly.</summary>
    public void HadTrouble() => troubles++;

    /// <summary>Zumi says again what is looked for.</summary>
    public void AskAgain()
    {
        if (winzumy is not null && Sounds.Said is null && taggedObject?.Get<LostThing>() is { } thing && !hasWon)
        {
            winzumy.Play(thing.search);
        }
    }

    /// <summary>The lamp of the station tells what the police is good for.</summary>
    public void TellLesson()
    {
        if (Clock.NowExact > lessonUntil && playaudiosource is { IsPlaying: false } && !hasWon)
        {
            lessonUntil = Clock.NowExact + 9;
            randomSenario();
        }
    }

    /// <summary>The end of the game; the score is taken on the next frame.</summary>
    public void EndGame()
    {
        if (hasWon)
        {
            return;
        }
        Win();
        if (animator is not null)
        {
            animator.Enabled = false;
        }
        finish = true;
    }

    protected override float Score() => minTime >= maxTime ? 0 : base.Score();

    protected override void OnStart()
    {
        base.OnStart();
        LoadScenario1();
        Run(TryPlayAudio(resetInterval));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Hint is { } hand)
        {
            Guide(hand);
        }
    }

    /// <summary>The hand shows what can still be reached, and lets go of what leaves.</summary>
    private void Guide(HandTutorial hand)
    {
        if (hand.IsShowing)
        {
            if (pointedAt.Exists() && pointedAt.Position.Y > 4)
            {
                hand.CancelTutorialVisuals();
                hand.StopTutorialRoutine();
            }
            return;
        }
        pointedAt = Reachable();
        hand.GetObject(pointedAt, null);
        if (owesHint && pointedAt is { Position.Y: < 0 })
        {
            owesHint = false;
            hand.ResetValues();
            hand.SetTutorial("");
        }
    }

    /// <summary>Shows the thing to look for.</summary>
    private IEnumerator<Wait> Timee()
    {
        yield return Wait.Seconds(1);
        var shown = taggedObject!.Copy(null, trLoadShape!.Position);
        shown.LocalScale = trLoadShape.Scale;
        shown.Add<ComeIn>();
        shown.Tag = Wanted;
        taggedObjectCount++;
        // At its corner: a paw cannot point through the own head.
        Find.Tagged("ZumyHelpMe")?.Get<Zumi>()?.Point(trLoadShape.Position - new Vector2(1.5f, 0.9f));
        Run(Ask());
        Run(SpawnAndDestroy(shown));
    }

    private IEnumerator<Wait> SpawnAndDestroy(SceneObject shown)
    {
        yield return Wait.Seconds(2);
        if (shown.Exists())
        {
            taggedObjectCount = Math.Max(0, taggedObjectCount - 1);
            ShowReminder(shown.Get<SpriteRenderer>()?.Picture);
            shown.Destroy();
        }
        animator?.Trigger("Exite");
        if (!isLoadingScenario2)
        {
            Run(LoadScenario2());
        }
    }

    /// <summary>Lets the things rise, one after the other.</summary>
    private IEnumerator<Wait> LoadScenario2()
    {
        isLoadingScenario2 = true;
        usedPositions.Clear();
        taggedObjectCount = 0;
        Hint?.ResetValues();
        foreach (var thing in Mixture())
        {
            var place = GetUniquePosition();
            yield return Wait.Seconds(Chance.Range(1f, 2f));
            Release(thing, place);
        }
        yield return Wait.EndOfFrame;
        owesHint = true;
        isLoadingScenario2 = false;
        if (!isResetCoroutineRunning)
        {
            Run(ResetWithDelay());
        }
    }

    private List<SceneObject> Mixture()
    {
        var wanted = (int)MathF.Ceiling(WeightedRandomRepeats() * 1.58f);
        var mixture = Enumerable.Repeat(taggedObject!, wanted).ToList();
        var others = listObjectGun.ToList();
        others.Remove(taggedObject!);
        others.Shuffle();
        mixture.AddRange(others.Take(Released - wanted));
        while (mixture.Count < Released)
        {
            mixture.Add(Chance.Pick(listObjectGun));
        }
        mixture.Shuffle();
        return mixture;
    }

    private static int WeightedRandomRepeats() => Chance.Range(0f, 1f) switch
    {
        < 0.1f => 1,
        < 0.3f => 2,
        < 0.5f => 3,
        < 0.7f => 4,
        _ => 5,
    };

    private Vector2 GetUniquePosition()
    {
        var place = Vector2.Zero;
        for (var tries = 0; tries < 5000; tries++)
        {
            place = new Vector2(Chance.Range(-8f, 4.25f), Chance.Range(-10f, -7.5f));
            if (!CheckPositionUsed(place))
            {
                break;
            }
        }
        usedPositions.Add(place);
        return place;
    }

    private bool CheckPositionUsed(Vector2 place) => usedPositions.Exists(used => Vector2.Distance(used, place) < Room);

    private void Release(SceneObject thing, Vector2 place)
    {
        var copy = thing.Copy(null, place);
        if (copy.Get<ClickableObject>() is null)
        {
            copy.Add<ClickableObject>();
        }
        (copy.Get<Body>() ?? copy.Add<Body>()).GravityScale = 0;
        var motion = copy.Get<MoveShape>() ?? copy.Add<MoveShape>();
        motion.moveSpeed = 3;
        motion.dirX = pace;
        motion.rotationSpeed = turning;
        copy.Get<LostThing>()?.Wrap(inFront: thing == taggedObject);
        if (thing == taggedObject)
        {
            copy.Tag = Wanted;
            taggedObjectCount++;
        }
        spawnedObjects.Add(copy);
    }

    /// <summary>The wanted thing that can be reached longest: the lowest that has come up, or is about to.</summary>
    private SceneObject? Reachable()
    {
        var best = (SceneObject?)null;
        foreach (var thing in spawnedObjects)
        {
            if (thing.Tag == Wanted && thing.Exists() && thing.Position.Y is > -3.6f and < 2 && thing.Get<ClickableObject>() is { IsFound: false }
                && (best is null || thing.Position.Y < best.Position.Y))
            {
                best = thing;
            }
        }
        return best;
    }

    private IEnumerator<Wait> ResetWithDelay()
    {
        isResetCoroutineRunning = true;
        yield return Wait.Until(() => taggedObjectCount < 1);
        Hint?.PauseTutorial();
        yield return Wait.Seconds(1);
        if (rewarparticll.Count > 6)
        {
            rewarparticll[6].Play();
        }
        playeMusic(5);
        yield return Run(DestroyObjectsOneByOne());
        ChangeImageColor(scenarioCount);
        scenarioCount++;
        Praise();
        animator?.Trigger("Start");
        ShowReminder(null);
        AdaptPace();
        isResetCoroutineRunning = false;
        if (scenarioCount < Steps)
        {
            LoadScenario1();
        }
        else
        {
            EndGame();
        }
    }

    private IEnumerator<Wait> DestroyObjectsOneByOne()
    {
        foreach (var thing in spawnedObjects.Where(thing => thing.Exists()).ToArray())
        {
            if (pe is not null)
            {
                pe.Position = thing.Position;
                pe.Play();
            }
            Sounds.PlayAt(popSound, thing.Position, 0.4f, Chance.Range(0.8f, 1.3f));
            thing.Destroy();
            yield return Wait.Frame;
        }
        spawnedObjects.Clear();
    }

    private void Praise()
    {
        Find.Tagged("ZumyHelpMe")?.Get<Zumi>()?.Cheer();
        if (winzumy is not null && scenarioCount <= stageVoices.Length)
        {
            winzumy.Play(stageVoices[scenarioCount - 1]);
        }
    }

    /// <summary>Who finds everything at once gets quicker bubbles, who has trouble gets slower ones.</summary>
    private void AdaptPace()
    {
        pace = Math.Clamp(pace * (troubles < 2 ? 1.25f : troubles > 4 ? 0.8f : 1), slowest, fastest);
        troubles = 0;
    }

    private void ShowReminder(Picture? picture)
    {
        if (trLoadShape?.Get<SpriteRenderer>() is { } reminder)
        {
            reminder.Picture = picture;
        }
    }

    /// <summary>As soon as nobody else speaks.</summary>
    private IEnumerator<Wait> Ask()
    {
        var latest = Clock.NowExact + 7;
        yield return Wait.Until(() => Clock.NowExact > latest || (audioSource1 is not { IsPlaying: true } && winzumy is not { IsPlaying: true }));
        AskAgain();
    }
}
