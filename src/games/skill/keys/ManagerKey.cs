using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Keys;

/// <summary>
/// Three locked treasure chests, three keys: the child brings each key to the chest of its colour and shape. From stage to
/// stage more chests are grey, so that only the shape helps. Each hides another toy; the toys gather on the bench, and in
/// the end all of them ride a merry-go-round.
/// </summary>
public sealed class ManagerKey : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>What comes in with these plays: a mouse that has a key, keys on balloons, a rocket.</summary>
    private const int Thief = 2, Balloons = 3, Flight = 5;

    /// <summary>Grey chests in each stage: of the first play, and of all others.</summary>
    private static readonly int[][] Grey = [[0, 1, 3], [1, 2, 3]];

    /// <summary>Keys; the lock at the same place of <see cref="ColorGarbage"/> has the same colour.</summary>
    public List<SceneObject> ballColor = [];

    public List<SceneObject> ColorGarbage = [];

    public SceneObject trCenter = null!;
    public SceneObject trLtr = null!;
    public SceneObject trRtr = null!;
    public SceneObject spawnPoint1 = null!;
    public SceneObject spawnPoint2 = null!;
    public SceneObject spawnPoint3 = null!;

    /// <summary>What the chests may hide.</summary>
    public List<SceneObject> toys = [];

    /// <summary>Where found toys stand to the end.</summary>
    public Heap? bench;

    public MerryGoRound? merryGoRound;
    public SoundClip? rideVoice;

    public CheeseThief? mouse;
    public SoundClip? mouseVoice;
    public SoundClip? balloonVoice;

    public SceneObject? rocket;
    public ParticleSystem? fire;
    public SoundClip? rocketVoice;
    public SoundClip? roar;

    /// <summary>Says that the colour is gone and the shape helps.</summary>
    public SoundClip[] greyVoice = [];

    /// <summary>Plays when a stage is done.</summary>
    public ParticleSystem? pe;

    public SoundClip[] KeyGameVoice = [];

    /// <summary>Zumi's remarks, one for every tap on him.</summary>
    public List<SoundClip> allVocieZumy = [];

    private readonly List<SceneObject> instantiatedBallObjects = [];
    private readonly List<SceneObject> instantiatedGarbageObjects = [];
    private List<SceneObject> hidden = [];

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Attention"];

    protected override int FirstScenario => 2;

    public void StartGame() => PlayStages(Steps, hard, IsAllOpen, Leave);

    public void ResetGame()
    {
        foreach (var thing in instantiatedBallObjects.Concat(instantiatedGarbageObjects))
        {
            thing.Destroy();
        }
        instantiatedBallObjects.Clear();
        instantiatedGarbageObjects.Clear();
    }

    /// <summary>Builds a stage: three colours, their locks in order, their keys mixed.</summary>
    public void hard(int stage)
    {
        ResetGame();
        var colors = Deck.Draw("Keys.colors", [.. Enumerable.Range(0, Math.Min(ballColor.Count, ColorGarbage.Count))], 3);
        if (colors.Count < 3)
        {
            Log.Error("The keys game needs at least three colours of keys and locks");
            return;
        }
        SceneObject[] lockPlaces = [trCenter, trLtr, trRtr];
        SceneObject[] keyPlaces = [spawnPoint1, spawnPoint2, spawnPoint3];
        keyPlaces.Shuffle();
        for (var i = 0; i < 3; i++)
        {
            instantiatedBallObjects.Add(Put(ballColor[colors[i]], keyPlaces[i], $"key{i + 1}", i));
            instantiatedGarbageObjects.Add(Put(ColorGarbage[colors[i]], lockPlaces[i], $"keySpot{i + 1}", i));
            instantiatedGarbageObjects[i].Need<DropPlace>().takes = [$"key{i + 1}"];
            var chest = instantiatedGarbageObjects[i].Need<TreasureChest>();
            chest.toy = hidden.ElementAtOrDefault(stage * 3 + i);
            if (3 - i <= GreyOnes(stage))
            {
                chest.TurnGrey();
            }
        }
        if (stage > 0 && GreyOnes(stage - 1) == 0 && GreyOnes(stage) > 0)
        {
            audioSource1.SayWhenQuiet(greyVoice.FirstOrDefault());
        }
        Surprise(stage);
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
            zumi?.Point(spawnPoint2);
        }
    }

    /// <summary>The newest comes first.</summary>
    private void Surprise(int stage)
    {
        var areFlying = Plays.Bring(Balloons);
        if (stage == 0 && areFlying)
        {
            foreach (var key in instantiatedBallObjects)
            {
                key.Need<DragDropKey>().balloon.Switch(true);
            }
            winzumy.SayWhenQuiet(balloonVoice);
        }
        if (mouse is not null && Plays.Bring(Thief) && stage == (areFlying ? 1 : 0))
        {
            mouse.Steal(instantiatedBallObjects[2].Need<DragDropKey>());
            winzumy.SayWhenQuiet(mouseVoice);
        }
    }

    public void PlayRandomVoice() => winzumy.Remark(allVocieZumy);

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, Tasks(GreyOnes(0) > 0));
        mouse?.GaveBack += PointHint;
        hidden = Deck.Draw("Keys.toys", toys, Steps * 3);
        StartGame();
    }

    /// <summary>From the first key that is left to its lock.</summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove
    {
        get
        {
            for (var i = 1; i <= 3; i++)
            {
                if (Find.Tagged($"key{i}") is { } key)
                {
                    return key.Get<DragDropKey>()?.balloon is { ActiveSelf: true } balloon ? (balloon, null)
                        : mouse?.Has(key) == true ? (mouse.cheese, mouse.Object)
                        : (key, Find.Tagged($"keySpot{i}"));
                }
            }
            return default;
        }
    }

    protected override SoundClip? Asks() => Hint?.NextMove switch
    {
        { Thing: var thing } when thing.Get<Cover>() is not null => balloonVoice,
        { Thing: var thing } when thing == mouse?.cheese => mouseVoice,
        { Place: { } place } when place.Get<TreasureChest>() is { IsGrey: true } => Deck.Draw(greyVoice),
        _ => Deck.Draw(Tasks(Find.All<TreasureChest>().Any(chest => chest.IsGrey))),
    };

    /// <summary>When a balloon has burst, its key is next.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (Hint?.NextMove is { Thing.IsActive: false })
        {
            PointHint();
        }
    }

    protected override float Finale()
    {
        if (Plays.Bring(Flight))
        {
            starter?.Expect();
            Run(FlyAway());
            return 2.9f;
        }
        Run(Ride());
        return 7;
    }

    private static int GreyOnes(int stage) => Grey[Plays.Number > 1 ? 1 : 0][stage];

    /// <summary>A key of a grey chest finds none of its colour: only the last task is true for all.</summary>
    private SoundClip[] Tasks(bool isAnyGrey) => isAnyGrey ? KeyGameVoice[^1..] : KeyGameVoice;

    /// <summary>The last toy has looked out, too, and says its name before anybody praises.</summary>
    private bool IsAllOpen() => !instantiatedBallObjects.Exists(key => key.Exists()) && Find.All<OpenChest>().All(chest => chest.IsOpen);

    private static SceneObject Put(SceneObject template, SceneObject place, string tag, int number)
    {
        var copy = template.Copy(place, place.Position);
        copy.Tag = tag;
        copy.Need<ComeIn>().delay = number * 0.06f;
        return copy;
    }

    private IEnumerator<Wait> Ride()
    {
        if (merryGoRound is null || bench is null)
        {
            yield break;
        }
        OpenChest.LeaveAll(bench, 0.1f);
        yield return Wait.Seconds(1.3f);
        winzumy.SayWhenQuiet(rideVoice);
        merryGoRound.Run(merryGoRound.Turn([.. bench.Object.Children]));
        zumi?.Cheer();
    }

    /// <summary>One toy after the other jumps in, and off they go.</summary>
    private IEnumerator<Wait> FlyAway()
    {
        if (rocket is null || bench is null || starter is null)
        {
            yield break;
        }
        OpenChest.LeaveAll(bench, 0.1f);
        rocket.ActiveSelf = true;
        rocket.MoveYTo(rocket.Position.Y, 0.9f).From(9).Ease(Ease.OutBack);
        yield return Wait.Seconds(1.3f);
        winzumy.SayWhenQuiet(rocketVoice);
        foreach (var toy in bench.Object.Children.ToList())
        {
            toy.Need<SpriteRenderer>().Order = 65;
            toy.ScaleTo(0.2f, 0.6f).Ease(Ease.InQuad);
            toy.JumpTo(rocket.Position + new Vector2(0, 0.9f), 1.4f, 0.6f).Then(() => toy.ActiveSelf = false);
            yield return Wait.Seconds(0.16f);
        }
        yield return Wait.Seconds(0.7f);
        yield return Run(starter.Await());
        fire?.Play();
        GameSounds.Effects?.PlayOneShot(roar);
        yield return rocket.ShakePlace(0.08f, 0.7f);
        rocket.MoveYTo(14, 1.6f).Ease(Ease.InQuad);
        zumi?.Wave();
        yield return Wait.Seconds(1.1f);
        pe?.Play();
    }

    /// <summary>The treasures take a bow and fly off.</summary>
    private float Leave(int stage)
    {
        pe?.Play();
        OpenChest.LeaveAll(bench);
        return OpenChest.Farewell + 0.3f;
    }
}
