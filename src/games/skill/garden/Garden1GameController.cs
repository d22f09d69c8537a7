using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Garden;

/// <summary>
/// The flowers have lost their colours. A tile shows one of them as it was, and the child wakes all that look like it. What
/// is awake stays, so that the garden fills with colour; at the end the fountain plays in all of them.
/// </summary>
public sealed class Garden1GameController : ClassicSkillGame
{
    private const int Steps = 4;

    /// <summary>Flowers of the wanted colour in a stage.</summary>
    private const int Most = 3;

    /// <summary>Pale flowers in a stage, as far as there is room.</summary>
    public int count = 8;

    /// <summary>One for each colour.</summary>
    public List<SceneObject> flower = [];
    public List<SceneObject> spot = [];

    /// <summary>The tile, and the flower on it.</summary>
    public SceneObject? tile;
    public SpriteRenderer sample = null!;

    public SoundClip[] ColorsVoice = [];
    public SoundClip[] audioClipsGarden = [];
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;
    public SoundClip? WinSound;
    public ParticleSystem? wrongParticle;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public SceneObject? fountain;
    public SceneObject? bird;
    public Picture? singing;
    public SoundClip? song;
    public SoundClip? surprise;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<FlowerOnClick> flowers = [];

    /// <summary>The colour that is looked for.</summary>
    private int selectFlower;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude"];

    protected override IReadOnlyList<string> Badges => ["NatureFan"];

    protected override int FirstScenario => 2;

    public void AskAgain() => audioSource1?.Play(ColorsVoice.ElementAtOrDefault(selectFlower));

    /// <summary>A flower was tapped.</summary>
    /// <returns>Whether it is one of those that are looked for.</returns>
    public bool Check1(FlowerOnClick one)
    {
        if (one.shapeNum == selectFlower)
        {
            GameSounds.Effects?.PlayOneShot(CorrectSound);
            VoicePool.MaybePraise(audioSource1);
            zumi?.Clap();
            Hint?.Succeed();
            Tutorial();
            return true;
        }
        AddTime();
        GameSounds.Effects?.PlayOneShot(WrongSound);
        wrongParticle?.Object.Position = one.Position;
        wrongParticle?.Play();
        VoicePool.MaybeEncourage(audioSource1);
        Hint?.AddMistake();
        return false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        audioSource1?.Play(audioClipsGarden.FirstOrDefault());
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Spawner, () => !flowers.Exists(IsWanted), Leave);
    }

    protected override void PointHint()
    {
        if (flowers.Find(IsWanted) is { } one)
        {
            Hint?.GetObject(one.Object, null);
        }
    }

    protected override float Finale()
    {
        winzumy.SayWhenQuiet(surprise);
        foreach (var jet in fountain?.GetBelow<ParticleSystem>() ?? [])
        {
            jet.Play();
        }
        if (bird is not null)
        {
            bird.Get<SpriteRenderer>()?.Picture = singing;
            bird.JumpTo(bird.Position, 0.6f, 2.4f, 4);
            GameSounds.Effects?.PlayOneShot(song);
            CallLater(() => GameSounds.Effects?.PlayOneShot(song), 1.6f);
        }
        foreach (var one in flowers)
        {
            one.Wake();
        }
        return 4.6f;
    }

    private bool IsWanted(FlowerOnClick one) => one.shapeNum == selectFlower && !one.IsAwake;

    private void Spawner(int stage)
    {
        selectFlower = Deck.Draw("Garden.colors", flower.Count);
        sample.Picture = flower[selectFlower].Need<FlowerOnClick>().colored;
        tile?.Hop();
        var free = spot.Where(place => !flowers.Exists(one => one.Object.Parent == place)).ToList();
        free.Shuffle();
        var wanted = Math.Min(stage + 1, Most);
        for (var i = 0; i < count && i < free.Count; i++)
        {
            var color = i < wanted ? selectFlower : (selectFlower + 1 + i % (flower.Count - 1)) % flower.Count;
            var one = flower[color].Copy<FlowerOnClick>(free[i], free[i].Position);
            one.shapeNum = color;
            one.Need<ComeIn>().delay = i * 0.06f;
            flowers.Add(one);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
        else
        {
            audioSource1.SayWhenQuiet(ColorsVoice.ElementAtOrDefault(selectFlower));
        }
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        foreach (var pale in flowers.Where(one => !one.IsAwake))
        {
            pale.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).After(1).Then(() => pale.Object.Destroy());
        }
        flowers.RemoveAll(one => !one.IsAwake);
        return 1.6f;
    }
}
