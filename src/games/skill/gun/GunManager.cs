using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Gun;

/// <summary>
/// Lost things rise in soap bubbles. The police looks for one kind of them: the child pops their bubbles, and they land
/// in the police car. In the second search things tumble about, in the third only the shadow of what is lost is known.
/// </summary>
public sealed partial class GunManager : ClassicSkillGame
{
    /// <summary>The tag of everything that is looked for now.</summary>
    public const string Wanted = "ObjectGun";

    /// <summary>What each of these plays brings.</summary>
    private const int Captive = 2, FlatTyre = 3, Ride = 5;

    private const int Steps = 3;

    /// <summary>After so many troubles the hand comes.</summary>
    private const int Helpless = 3;

    private static readonly Color Shadow = new(0.13f, 0.09f, 0.22f);

    /// <summary>The lost things: one is looked for, the others fly about as well.</summary>
    public List<SceneObject> listObjectGun = [];

    /// <summary>Where the thing that is looked for is shown; its picture stays there as a reminder.</summary>
    public SceneObject? trLoadShape;

    public float resetInterval = 13;

    /// <summary>Plays on every bubble that is left when a search ends.</summary>
    public ParticleSystem? pe;

    public SoundClip? popSound;
    public SoundClip? wind;

    /// <summary>"Exite" ends the showing, "Start" the search.</summary>
    public Animator? animator;

    /// <summary>What is found goes there.</summary>
    public Heap? bed;

    /// <summary>A bird in a bubble, and the car's tyre when it is flat.</summary>
    public FreedBird bird = null!;
    public FewTouches pump = null!;
    public SceneObject tyre = null!;

    /// <summary>They get their things back in the end.</summary>
    public Owners owners = null!;

    /// <summary>Share of their full speed with which things rise at first.</summary>
    public float pace = 0.5f;
    public float slowest = 0.36f;
    public float fastest = 0.8f;

    /// <summary>Degrees a second by which the things turn.</summary>
    public float turning = 10;

    /// <summary>The same from the second search on.</summary>
    public float tumbling = 45;

    private readonly List<SceneObject> spawnedObjects = [];
    private readonly List<Picture?> returned = [];
    private SceneObject? taggedObject;
    private int taggedObjectCount;
    private int scenarioCount;
    private int troubles;
    private int found;
    private bool isLoadingScenario2;
    private bool isResetCoroutineRunning;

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
        Hint?.ResetValues();
        taggedObject = Deck.Draw("Gun.wanted", listObjectGun);
        returned.Add(taggedObject.Need<SpriteRenderer>().Picture);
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

    /// <summary>A right thing leaves its bubble for the car, and is counted.</summary>
    public void Catch(SpriteRenderer thing)
    {
        bed?.Take(thing);
        audioSource1?.Play(Content.Sound($"Audio/Numbers/{++found}"));
    }

    /// <summary>A wrong one was popped, or a right one got away: the next ones rise more slowly, and now and then the hand shows one.</summary>
    public void HadTrouble()
    {
        troubles++;
        owesHint |= troubles % Helpless == 0;
    }

    /// <summary>Zumi says again what is looked for.</summary>
    public void AskAgain()
    {
        if (!hasWon)
        {
            winzumy.Remark(pump.IsAwaited ? pump.task : taggedObject?.Get<LostThing>()?.search);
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
        animator?.Enabled = false;
        finish = true;
    }

    protected override float Score() => minTime >= maxTime ? 0 : base.Score();

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = () => pump.IsAwaited ? pump.task : taggedObject?.Get<LostThing>()?.search;
        bird.Object.ActiveSelf = Plays.Bring(Captive);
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

    /// <summary>Whoever has lost something gets it back, and later a ride in the police car besides.</summary>
    protected override float Finale()
    {
        if (bird.Object.IsActive)
        {
            bird.BeFree();
        }
        Run(owners.Come(returned, bed!, ride: Plays.Bring(Ride) ? Object : null));
        return Plays.Bring(Ride) ? 10 : 7;
    }

    /// <summary>The car can't drive before the child has pumped up its tyre.</summary>
    private IEnumerator<Wait> PumpUp()
    {
        var pumping = Run(pump.Await());
        Hint?.ResetValues();
        while (pump.IsAwaited)
        {
            tyre.LocalScale = new Vector2(1.1f - 0.1f * pump.Done, 0.6f + 0.4f * pump.Done);
            yield return Wait.Frame;
        }
        tyre.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        yield return pumping;
        Hint?.PauseTutorial();
    }

    /// <summary>Shows the thing to look for.</summary>
    private IEnumerator<Wait> Timee()
    {
        // Popping empty bubbles shortens it.
        var child = new Impatience();
        yield return child.Seconds(1);
        var shown = taggedObject!.Copy(null, trLoadShape!.Position);
        shown.LocalScale = trLoadShape.Scale;
        shown.Add<ComeIn>();
        shown.Need<SpriteRenderer>().Tint = Light;
        shown.Tag = Wanted;
        taggedObjectCount++;
        zumi?.Wonder();
        zumi?.LookAt(trLoadShape.Position, 2);
        // A child may well listen to a lesson or two first.
        winzumy.SayWhenQuiet(taggedObject.Get<LostThing>()?.search, () => hasWon);
        Run(SpawnAndDestroy(shown, child));
    }

    private IEnumerator<Wait> SpawnAndDestroy(SceneObject shown, Impatience child)
    {
        yield return child.Seconds(2);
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
        PraiseStage(scenarioCount++);
        if (scenarioCount == 1 && Plays.Bring(FlatTyre))
        {
            yield return Run(PumpUp());
        }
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

    /// <summary>Who finds everything at once gets quicker bubbles, who has trouble gets slower ones.</summary>
    private void AdaptPace()
    {
        pace = Math.Clamp(pace * (troubles < 2 ? 1.25f : troubles > 4 ? 0.8f : 1), slowest, fastest);
        troubles = 0;
    }

    private Color Light => scenarioCount == Steps - 1 ? Shadow : new Color(1, 1, 1);

    private void ShowReminder(Picture? picture)
    {
        if (trLoadShape?.Get<SpriteRenderer>() is { } reminder)
        {
            (reminder.Picture, reminder.Tint) = (picture, Light);
        }
    }
}
