using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Vases;

/// <summary>
/// Three vases and three watering cans: each can is meant for the vase with as many flowers as its number. Later some
/// flowers are open already, and in the end sparrows sit before the numbers.
/// </summary>
public sealed class VaseGameController : ClassicSkillGame
{
    private const int Steps = 3;

    public List<VaseChecker> vase = [];
    public List<SprinklerDragger> sprinkler = [];

    /// <summary>The digits on the cans, and what the flowers look like.</summary>
    public Picture[] Num = [];
    public Picture[] blooms = [];

    public SoundClip[] VaseGameVoice = [];
    public SoundClip? WinSound;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    /// <summary>The birds on the tiles, and where they sit at the end.</summary>
    public List<SceneObject> birds = [];
    public Vector2[] perches = [];

    public ParticleSystem? bees;
    public SoundClip? flight;
    public SoundClip? song;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>Vases watered in this stage.</summary>
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Memory", "Attention"];

    protected override IReadOnlyList<string> Badges => ["MathGenius"];

    protected override bool MarksScenePlayed => true;

    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var can in sprinkler)
        {
            can.Poured += Count;
        }
        foreach (var one in vase)
        {
            // One can at a time: until it has poured, no other is judged.
            one.Need<DropPlace>().Taken += _ => OpenVases(false);
        }
        PlayIntro(audioSource1, VaseGameVoice);
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Build, () => score == vase.Count, Leave);
    }

    /// <summary>From the first can that is still full to its vase.</summary>
    protected override void PointHint()
    {
        foreach (var can in sprinkler)
        {
            if (!can.IsAtHome && vase.Find(one => VaseChecker.TagFor(one.Count) == can.Object.Tag) is { } one)
            {
                Hint?.GetObject(can.Object, one.Object);
                return;
            }
        }
    }

    /// <summary>Bees come for the flowers, and the painted birds fly out of the wall.</summary>
    protected override float Finale()
    {
        Run(Fly());
        return 5.4f;
    }

    private void Build(int stage)
    {
        score = 0;
        OpenVases(true);
        var counts = Enumerable.Range(1, 5 + stage * 2).ToList();
        counts.Shuffle();
        sprinkler.Shuffle();
        for (var i = 0; i < vase.Count; i++)
        {
            blooms.Shuffle();
            vase[i].Fill(counts[i], stage == 0 ? blooms[..1] : blooms[..2], open: stage > 0);
            sprinkler[i].Fill(counts[i], Num[counts[i]], hasSparrow: stage == 2);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void OpenVases(bool open)
    {
        foreach (var one in vase)
        {
            one.Need<DropPlace>().Enabled = open;
        }
    }

    private void Count()
    {
        score++;
        OpenVases(true);
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        return 2;
    }

    private IEnumerator<Wait> Fly()
    {
        winzumy.SayWhenQuiet(surprise);
        bees?.Play();
        for (var i = 0; i < birds.Count; i++)
        {
            var bird = birds[i];
            var wing = bird.Children[0];
            wing.TurnTo(70, 0.13f).From(-20).Ease(Ease.InOutSine).BackAndForth(24);
            GameSounds.Effects?.PlayOneShot(flight, 0.5f);
            bird.Need<SpriteRenderer>().Order = 46;
            wing.Children[0].Need<SpriteRenderer>().Order = 47;
            bird.JumpTo(perches[i], 1.6f, 2.4f).Ease(Ease.InOutSine);
            yield return Wait.Seconds(0.3f);
        }
        yield return Wait.Seconds(1.8f);
        GameSounds.Effects?.PlayOneShot(song);
        foreach (var one in vase)
        {
            one.Bloom();
        }
    }
}
