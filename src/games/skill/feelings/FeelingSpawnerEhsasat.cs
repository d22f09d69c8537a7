using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Feelings;

/// <summary>
/// A puppet theatre that plays feelings. Four cards say what they are, one of them is looked for, and what the child puts
/// into the box is played. At the end all puppets bow, and roses fly.
/// </summary>
public sealed class FeelingSpawnerEhsasat : ClassicSkillGame
{
    private const int Steps = 3;

    /// <summary>A card for each feeling.</summary>
    public List<SceneObject> feelingPrefabs = [];
    public List<SceneObject> spawnPoints = [];

    /// <summary>The names in the order of the cards, then how the question begins and how it ends.</summary>
    public SoundClip[] audioClips = [];

    /// <summary>What Zumi says to the second and the third task.</summary>
    public SoundClip[] twists = [];

    public CartonReplacsing carton = null!;

    /// <summary>Plays with each point.</summary>
    public ParticleSystem? pe;
    public SoundClip? WinSound;

    public ParticleSystem? roses;
    public SoundClip? applause;
    public SoundClip? surprise;

    private readonly List<SceneObject> spawnedFeelings = [];
    private int pointTOwin;

    /// <summary>The stage that is played, from 0, and the feeling that is looked for in it.</summary>
    private int asked;
    private int selected;
    private Routine? step;

    protected override IReadOnlyList<string> Skills => ["Memory", "SocialSkill"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 3;

    protected override int FirstScenario => 2;

    /// <summary>The right card is in the box.</summary>
    public void AddPoint()
    {
        pointTOwin++;
        Stop(step);
        zumi?.Clap();
        pe?.Play();
    }

    /// <summary>Asks once more.</summary>
    public void AskAgain()
    {
        if (pointTOwin < Steps)
        {
            Run(PlayAudioSequentially());
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        Run(TryPlayAudio(20));
        PlayStages(Steps, SpawnFeelings, () => pointTOwin > asked, Leave);
    }

    protected override void PointHint() =>
        Hint?.GetObject(spawnedFeelings.Find(card => card.Exists() && card.Tag == feelingPrefabs[selected].Tag), carton.Object);

    protected override float Finale()
    {
        Run(Bow());
        return 8;
    }

    private void SpawnFeelings(int stage)
    {
        asked = stage;
        step = Run(LayOut(stage));
    }

    private IEnumerator<Wait> LayOut(int stage)
    {
        // The theatre opens when Zumi has had his say.
        yield return Wait.Until(() => Sounds.Said is null, 5, "Zumi's remark");
        selected = Deck.Draw("Feelings.asked", feelingPrefabs.Count);
        var others = feelingPrefabs.Where((_, i) => i != selected).ToList();
        others.Shuffle();
        List<SceneObject> cards = [feelingPrefabs[selected], .. others.Take(spawnPoints.Count - 1)];
        cards.Shuffle();
        var box = carton.Need<DropPlace>();
        (box.takes, box.room) = ([feelingPrefabs[selected].Tag], 1);
        var wait = carton.Await(feelingPrefabs[selected].Need<DraggingEhs>(), stage);
        if (stage > 0)
        {
            winzumy?.Play(twists.ElementAtOrDefault(stage - 1));
            wait += twists.ElementAtOrDefault(stage - 1)?.Length ?? 0;
        }
        for (var i = 0; i < cards.Count; i++)
        {
            spawnedFeelings.Add(cards[i].Copy(null, spawnPoints[i].Position));
            spawnedFeelings[i].Need<ComeIn>().delay = i * 0.12f;
        }
        PointHint();
        yield return Wait.Seconds(wait);
        foreach (var card in spawnedFeelings)
        {
            var name = audioClips[feelingPrefabs.FindIndex(one => one.Tag == card.Tag)];
            card.Hop(0.12f);
            audioSource1?.Play(name);
            yield return Wait.Seconds(name.Length + 0.1f);
        }
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
        yield return Run(PlayAudioSequentially());
    }

    private IEnumerator<Wait> PlayAudioSequentially()
    {
        foreach (var clip in new[] { audioClips[^2], audioClips[selected], audioClips[^1] })
        {
            audioSource1?.Play(clip);
            yield return Wait.Seconds(clip.Length - 0.1f);
        }
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        CallLater(Remove, 2.8f);
        return 3.4f;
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
        yield return Wait.Seconds(1.8f);
        Remove();
        carton.Bow();
        GameSounds.Effects?.PlayOneShot(applause);
        roses?.Play();
        zumi?.Cheer();
        winzumy.SayWhenQuiet(surprise);
    }
}
