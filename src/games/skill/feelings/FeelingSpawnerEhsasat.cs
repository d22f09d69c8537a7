using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Feelings;

/// <summary>
/// A puppet theatre that plays feelings. The child pulls the cord, four cards say what they are, two of them are looked for,
/// one after the other, and what the child puts into the box is played. At the end all puppets come out, and roses fly.
/// </summary>
public sealed class FeelingSpawnerEhsasat : ClassicSkillGame
{
    /// <summary>What each of these plays brings.</summary>
    private const int Drumming = 2, Breathing = 3, Dancing = 5;

    private const int Steps = 3;

    /// <summary>Feelings in each.</summary>
    private const int Scenes = 2;
    private const float Breath = 0.06f;

    /// <summary>From card to card, where a brisk child is spared their names.</summary>
    private const float Beat = 0.25f;

    /// <summary>A card for each feeling.</summary>
    public List<SceneObject> feelingPrefabs = [];
    public List<SceneObject> spawnPoints = [];

    /// <summary>The names in the order of the cards.</summary>
    public SoundClip[] audioClips = [];

    /// <summary>What Zumi says to the second and the third task.</summary>
    public SoundClip[] twists = [];

    public CartonReplacsing carton = null!;

    /// <summary>Opens the curtain, calls to the second scene, and calms whoever feels bad.</summary>
    public FewTouches cord = null!;
    public FewTouches drum = null!;
    public FewTouches breath = null!;

    /// <summary>"Once more: they all want to come out!"</summary>
    public SoundClip? lastPull;
    public SoundClip? relief;

    /// <summary>Plays with each point.</summary>
    public ParticleSystem? pe;
    public SoundClip? WinSound;

    public ParticleSystem? roses;
    public SoundClip? applause;
    public SoundClip? surprise;
    public SoundClip? dance;

    private readonly List<SceneObject> spawnedFeelings = [];

    /// <summary>What is looked for now, and what comes after it.</summary>
    private List<SceneObject> wanted = [];
    private int pointTOwin;

    /// <summary>The stage that is played, from 0.</summary>
    private int asked;
    private Routine? step;

    protected override IReadOnlyList<string> Skills => ["Memory", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    private FewTouches? Awaited => new[] { cord, drum, breath }.FirstOrDefault(one => one.IsAwaited);

    /// <summary>The right card is in the box.</summary>
    public void AddPoint()
    {
        wanted.RemoveAt(0);
        Stop(step);
        zumi?.Clap();
        pe?.Play();
        step = Run(GoOn());
    }

    /// <summary>Asks once more.</summary>
    public void AskAgain() => Find.First<Reminder>()?.AskAgain();

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        drum.Object.ActiveSelf = Plays.Bring(Drumming);
        Run(TryPlayAudio(20));
        PlayStages(Steps, SpawnFeelings, () => pointTOwin > asked, Leave);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        Awaited is { } touched ? (touched.Hand, null)
        : spawnedFeelings.Find(card => card.Exists() && card.Tag == wanted.FirstOrDefault()?.Tag) is { } card ? (card, carton.Object)
        : default;

    protected override float Finale()
    {
        Run(Bow());
        return Plays.Bring(Dancing) ? 10 : 7;
    }

    private void SpawnFeelings(int stage)
    {
        asked = stage;
        step = Run(SpawnFeelingsAndSelectTag(stage));
    }

    private IEnumerator<Wait> SpawnFeelingsAndSelectTag(int stage)
    {
        if (stage == 0)
        {
            yield return Run(Help(cord));
        }
        // The theatre opens when Zumi has had his say.
        yield return Wait.Until(() => Sounds.Said is null, 5, "Zumi's remark");
        if (stage == 1 && Plays.Bring(Drumming))
        {
            yield return Run(Help(drum));
        }
        RandomCart(stage);
        PointHint();
        if (stage > 0)
        {
            yield return Said(winzumy, twists.ElementAtOrDefault(stage - 1));
        }
        yield return Wait.Seconds(Show());
        // Later on each still says its name when it is taken.
        foreach (var card in spawnedFeelings.Where(_ => stage == 0))
        {
            card.Hop(0.12f);
            yield return Said(audioSource1, Name(card));
        }
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
        audioSource1?.Play(stage > 0 && Speech.IsBrisk ? Name(wanted[0]) : Task());
    }

    private SoundClip Name(SceneObject card) => audioClips[feelingPrefabs.FindIndex(one => one.Tag == card.Tag)];

    /// <summary>One line follows the other without a pause in which somebody else would begin, and at once for whoever can't wait.</summary>
    private static Wait Said(AudioSource? speaker, SoundClip? line)
    {
        if (Speech.IsEnough)
        {
            return Wait.Seconds(Beat);
        }
        speaker?.Play(line);
        return new Impatience().Next(Beat, (line?.Length ?? 0) - Breath);
    }

    /// <summary>The cards of a stage, and which of them are looked for.</summary>
    private void RandomCart(int stage)
    {
        wanted = Deck.Draw("Feelings.asked", feelingPrefabs, Scenes);
        if (stage == 1 && Plays.Bring(Breathing) && !wanted[^1].Need<DraggingEhs>().hurts)
        {
            // Somebody has to feel bad to feel better.
            wanted[^1] = feelingPrefabs[Deck.Draw("Feelings.bad", feelingPrefabs.Count, i => feelingPrefabs[i].Need<DraggingEhs>().hurts && feelingPrefabs[i] != wanted[0])];
        }
        var others = feelingPrefabs.Except(wanted).ToList();
        others.Shuffle();
        List<SceneObject> cards = [.. wanted, .. others.Take(spawnPoints.Count - Scenes)];
        cards.Shuffle();
        for (var i = 0; i < cards.Count; i++)
        {
            spawnedFeelings.Add(cards[i].Copy(null, spawnPoints[i].Position));
            spawnedFeelings[i].Need<ComeIn>().delay = i * 0.12f;
        }
    }

    /// <summary>The theatre shows as much of the next feeling as the stage allows.</summary>
    /// <returns>Seconds until somebody else may speak.</returns>
    private float Show()
    {
        var box = carton.Need<DropPlace>();
        (box.takes, box.room) = ([wanted[0].Tag], 1);
        PointHint();
        return carton.Await(wanted[0].Need<DraggingEhs>(), asked);
    }

    /// <summary>After a feeling was played comes the next one, and after the last whatever else there is to do.</summary>
    private IEnumerator<Wait> GoOn()
    {
        PointHint();
        // Who takes the next card has seen enough.
        yield return new Impatience().Until(() => !carton.IsPlaying, 9);
        if (wanted.Count > 0)
        {
            yield return Wait.Seconds(Show());
            // Who is on the way with a card needn't be asked for it.
            yield return Wait.Until(() => Touches.AreAtRest, 12, "the child's hand");
            // Who plays on knows the question by now.
            audioSource1.SayNext(Speech.IsBrisk ? Name(wanted[0]) : Task());
            yield break;
        }
        if (asked == 1 && Plays.Bring(Breathing))
        {
            carton.Calm();
            yield return Run(Help(breath));
            yield return Run(carton.Relax(relief));
        }
        else if (asked == Steps - 1)
        {
            Remove();
            carton.Close();
            cord.task = lastPull;
            yield return Run(Help(cord));
            carton.Bow();
        }
        pointTOwin++;
    }

    private IEnumerator<Wait> Help(FewTouches with)
    {
        var helping = Run(with.Await());
        PointHint();
        Hint?.SetTutorial("");
        yield return helping;
        PointHint();
    }

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() => Awaited?.task ?? wanted.FirstOrDefault()?.Need<DraggingEhs>().ask;

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        Remove();
        return 1.4f;
    }

    private void Remove()
    {
        foreach (var card in spawnedFeelings)
        {
            card.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => card.Destroy());
        }
        spawnedFeelings.Clear();
    }

    private IEnumerator<Wait> Bow()
    {
        GameSounds.Effects?.PlayOneShot(applause);
        roses?.Play();
        zumi?.Cheer();
        winzumy.SayWhenQuiet(surprise);
        if (Plays.Bring(Dancing))
        {
            yield return Wait.Seconds(3);
            winzumy.SayWhenQuiet(dance);
            yield return Run(carton.Dance());
        }
    }
}
