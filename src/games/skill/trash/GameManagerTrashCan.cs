using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Trash;

/// <summary>
/// The sea washes up one thing after the other, and of two bins one eats it: a tap on the bin throws it in, a finger can
/// carry it there as well. Three things fill a pair of bins, whose lids the child then shuts; the third pair has feet and changes
/// places. At the end a boat is made of it all.
/// </summary>
public sealed class GameManagerTrashCan : ClassicSkillGame
{
    private const int Steps = 3;
    private const int ToFill = 3;

    /// <summary>The flag stands there, on the front of the boat.</summary>
    private static readonly Vector2 Mast = new(-2.4f, -1.1f);

    public List<SceneObject> trashBins = [];

    /// <summary>Each has the tag of the bin that eats it.</summary>
    public List<SceneObject> trashItems = [];

    public SceneObject binSpawnPoint1 = null!;
    public SceneObject binSpawnPoint2 = null!;
    public SceneObject trashSpawnPoint = null!;

    public SoundClip[] intro = [];
    public SoundClip? wave;
    public SoundClip? WinSound;
    public ParticleSystem? splash;
    public ParticleSystem? munch;

    /// <summary>Where Zumi stands on the boat at the end.</summary>
    public SceneObject? deck;
    public SceneObject? boat;
    public SoundClip? horn;

    /// <summary>From the second play on: a bottle with a letter, which becomes the boat's flag.</summary>
    public InTheWay bottle = null!;
    public SceneObject letter = null!;

    /// <summary>From the third play on: lies over what was washed up.</summary>
    public InTheWay mound = null!;

    /// <summary>Plays with what was thrown into the wrong bin.</summary>
    public PlayfulSeal seal = null!;

    /// <summary>From the fifth play on: carries the boat away.</summary>
    public SceneObject whale = null!;
    public SoundClip? surprise;

    private readonly List<TrashBin> bins = [];
    private TrashItem? currentTrash;
    private int correctGuesses;

    /// <summary>Both bins are full, and wait to be shut.</summary>
    private bool isFilled;

    /// <summary>Pairs of bins that are full.</summary>
    private int rounds;

    protected override IReadOnlyList<string> Skills => [];

    /// <summary>A bin was tapped: what lies there flies in, if that is right.</summary>
    public void CheckTrash(TrashBin selectedBin)
    {
        if (currentTrash.Exists() && Carried.Lifted is null && !mound.IsAwaited && !seal.IsAwaited)
        {
            currentTrash!.GoTo(selectedBin.Need<DropPlace>());
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Run(Begin());
        Run(TryPlayAudio());
    }

    /// <summary>The sea, the seal and the bins do much by themselves.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    private static SoundClip Line(string name) => Content.Sound($"trash/{name}");

    private IEnumerator<Wait> Begin()
    {
        if (bottle.IsAwaited)
        {
            winzumy.SayWhenQuiet(Line("post"), () => !bottle.IsAwaited);
            Hint?.Show(bottle.Object);
            yield return Wait.Until(() => !bottle.IsAwaited);
            letter.ActiveSelf = true;
            letter.ScaleTo(letter.LocalScale, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
            yield return letter.JumpTo(letter.Position, 2, 0.7f);
        }
        PlayIntro(audioSource1, intro);
        PlayStages(Steps, SpawnBins, () => isFilled && !bins.Exists(bin => bin.IsFull), Leave);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        bottle.IsAwaited ? (bottle.Object, null)
        : mound.IsAwaited ? (mound.Object, null)
        : seal.IsAwaited ? (seal.Object, null)
        : bins.Find(bin => bin.IsFull) is { } full ? (full.Object, null)
        : bins.Exists(bin => bin.IsWalking) ? default
        : currentTrash.Exists() && !currentTrash!.IsAtHome && bins.Find(bin => bin.Object.Tag == currentTrash!.Object.Tag) is { } bin ? (currentTrash!.Object, bin.Object)
        : default;

    protected override SoundClip? Asks() =>
        bottle.IsAwaited ? Line("post")
        : mound.IsAwaited ? Line("dig")
        : seal.IsAwaited ? Line("seal")
        : bins.Exists(bin => bin.IsFull) ? Line("shut")
        : Deck.Draw(intro);

    protected override float Finale()
    {
        Run(Sail());
        return Plays.Bring(5) ? 7 : 5.6f;
    }

    private void SpawnBins(int stage)
    {
        (rounds, correctGuesses, isFilled) = (stage, 0, false);
        foreach (var (template, place) in Deck.Draw("Trash.bins", trashBins, 2).Zip([binSpawnPoint1, binSpawnPoint2]))
        {
            var bin = template.Copy<TrashBin>(place, place.Position);
            bin.Need<DropPlace>().Taken += _ => Eat(bin);
            bins.Add(bin);
        }
        SpawnTrash();
        if (stage == 0)
        {
            PointHint();
            Hint?.SetTutorial("");
        }
    }

    /// <summary>The next wave brings something that one of the two eats.</summary>
    private void SpawnTrash()
    {
        var next = Deck.Draw("Trash.items", trashItems.Count, item => bins.Exists(bin => bin.Object.Tag == trashItems[item].Tag));
        currentTrash = trashItems[next].Copy<TrashItem>(trashSpawnPoint, trashSpawnPoint.Position + new Vector2(0, 1.6f));
        currentTrash.WashUp(trashSpawnPoint.Position);
        splash?.Play();
        GameSounds.Effects?.PlayOneShot(wave, 0.6f);
        if (rounds == 1 && Plays.Bring(3))
        {
            mound.Come();
            if (correctGuesses == 0)
            {
                GameSounds.Narrator.SayWhenQuiet(Line("dig"), () => !mound.IsAwaited);
            }
        }
    }

    private void Eat(TrashBin bin)
    {
        correctGuesses++;
        munch?.Object.Position = bin.Position + new Vector2(0, 1);
        munch?.Play();
        bin.Munch();
        if (correctGuesses < ToFill)
        {
            CallLater(Next, 0.9f);
        }
        else
        {
            CallLater(FillUp, 0.6f);
        }
    }

    private void FillUp()
    {
        bins.ForEach(bin => bin.BeFull());
        isFilled = true;
        GameSounds.Narrator.SayWhenQuiet(Line("shut"), () => rounds > 0 || !bins.Exists(bin => bin.IsFull));
    }

    private void Next()
    {
        if (rounds == Steps - 1)
        {
            // They have feet: look again before you throw.
            bins[0].WalkTo(bins[1].Position);
            bins[1].WalkTo(bins[0].Position);
        }
        SpawnTrash();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        CallLater(RemoveBins, 1.2f);
        return 1.7f;
    }

    private void RemoveBins()
    {
        foreach (var bin in bins)
        {
            bin.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => bin.Object.Destroy());
        }
        bins.Clear();
    }

    private IEnumerator<Wait> Sail()
    {
        RemoveBins();
        if (boat is null || deck is null || zumi is null)
        {
            yield break;
        }
        boat.ActiveSelf = true;
        letter.SetParent(boat);
        letter.JumpLocalTo(Mast, 1, 0.9f);
        yield return boat.MoveXTo(-0.7f, 1.2f).Ease(Ease.OutQuad);
        winzumy.SayWhenQuiet(surprise);
        zumi.Object.SetParent(boat);
        yield return zumi.Object.JumpTo(deck.Position, 2, 0.8f);
        zumi.Cheer();
        GameSounds.Effects?.PlayOneShot(horn);
        yield return Wait.Seconds(0.6f);
        if (Plays.Bring(5))
        {
            whale.ActiveSelf = true;
            whale.ScaleTo(0.8f, 0.7f).From(Vector2.Zero).Ease(Ease.OutBack);
            // Out where the sea is deep enough for it.
            boat.MoveYTo(boat.Position.Y + 0.75f, 0.7f).Ease(Ease.OutBack);
            boat.ScaleTo(0.85f, 0.7f);
            splash?.Position = boat.Position;
            splash?.Play();
            winzumy.SayWhenQuiet(Line("whale"));
            yield return Wait.Seconds(0.8f);
        }
        boat.MoveXTo(-15, 3.2f).Ease(Ease.InQuad);
    }
}
