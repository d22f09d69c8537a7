using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Garden;

/// <summary>
/// The flowers have lost their colours. A tile shows one of them as it was, and the child wakes all that look like it. For
/// the second stage it turns the tile first, for the third two kinds are on it, and the last flower the child chooses itself.
/// What is awake stays, so that the garden fills with colour; at the end the child opens the fountain and wakes the
/// nightingale. A flower that nobody has asked for sneezes, and the others hide in the earth for a moment. Later a
/// caterpillar sleeps on the tile, a cloud hides the sun, and night falls over flowers that shine.
/// </summary>
public sealed class Garden1GameController : ClassicSkillGame
{
    private const int Steps = 4;
    private const int TurnedTile = 1;
    private const int TwoKinds = 2;
    private const int OwnChoice = 3;

    /// <summary>So long all others hide from a sneeze.</summary>
    private const float Sneeze = 1.9f;

    /// <summary>Pale flowers in a stage, as far as there is room.</summary>
    public int count = 8;

    /// <summary>One for each colour.</summary>
    public List<SceneObject> flower = [];
    public List<SceneObject> spot = [];

    /// <summary>The tile, its back, and where one flower or two are shown on it.</summary>
    public SpriteRenderer tile = null!;
    public Picture? tileBack;
    public List<SpriteRenderer> samples = [];

    public SoundClip? askTurn;
    public SoundClip? askTwo;
    public SoundClip? askOwn;
    public SoundClip? askMore;
    public SoundClip? askFountain;
    public SoundClip? askBird;

    public SoundClip[] ColorsVoice = [];
    public SoundClip[] audioClipsGarden = [];
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;
    public SoundClip? WinSound;
    public ParticleSystem? wrongParticle;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public SceneObject fountain = null!;
    public SceneObject bird = null!;
    public GardenFinale end = null!;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<FlowerOnClick> flowers = [];

    /// <summary>The colours that are looked for; without any, the child may choose.</summary>
    private readonly List<int> selectFlower = [];
    private Picture? front;
    private int stage;

    /// <summary>In this stage.</summary>
    private int woken;
    private bool isTurned;
    private bool isOpen;
    private bool isSinging;
    private double sneezed = -Sneeze;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Promptitude"];

    protected override IReadOnlyList<string> Badges => ["NatureFan"];

    protected override int FirstScenario => 2;

    /// <summary>A tap on the tile.</summary>
    public void TouchTile()
    {
        if (isTurned)
        {
            isTurned = false;
            Hint?.Succeed();
            tile.Object.ScaleTo(new Vector2(0, 1), 0.15f).Then(() =>
            {
                ShowSamples();
                tile.Object.ScaleTo(1, 0.25f).Ease(Ease.OutBack);
            });
            audioSource1.SayNext(ColorsVoice.ElementAtOrDefault(selectFlower[0]));
        }
        else
        {
            Find.First<Reminder>()?.AskAgain();
        }
    }

    /// <summary>A tap on the fountain: it waits for the last flower.</summary>
    public void OpenFountain()
    {
        if (!isOpen && stage == OwnChoice && IsAwake)
        {
            isOpen = true;
            Hint?.Succeed();
            end.OpenFountain();
            audioSource1.SayWhenQuiet(askBird, () => isSinging);
        }
    }

    /// <summary>A tap on the nightingale: it tells something, and sings when the fountain plays.</summary>
    public void TouchBird()
    {
        if (isOpen)
        {
            isSinging = true;
        }
        else
        {
            randomSenario();
        }
    }

    /// <summary>A flower was tapped.</summary>
    /// <returns>Whether it is one of those that are looked for.</returns>
    public bool Check1(FlowerOnClick one)
    {
        if (isTurned || (InTheWay.Now is not null && !selectFlower.Contains(one.shapeNum)))
        {
            // Nobody can know yet, or well.
            return false;
        }
        if (selectFlower.Count == 0)
        {
            selectFlower.Add(one.shapeNum);
            ShowSamples();
            audioSource1?.Play(ColorsVoice.ElementAtOrDefault(one.shapeNum));
            audioSource1.SayWhenQuiet(askMore, () => !flowers.Exists(IsWanted));
        }
        if (selectFlower.Contains(one.shapeNum))
        {
            GameSounds.Effects?.PlayOneShot(CorrectSound);
            CountAloud();
            zumi?.Clap();
            Hint?.Succeed();
            if (stage == OwnChoice && flowers.Count(IsWanted) == 1)
            {
                audioSource1.SayWhenQuiet(askFountain, () => isOpen);
            }
            return true;
        }
        AddTime();
        if (Clock.Now > sneezed + Sneeze)
        {
            Refuse(one);
        }
        return false;
    }

    protected override void OnStart()
    {
        base.OnStart();
        front = tile.Picture;
        Find.First<Reminder>()?.Task = Task;
        audioSource1?.Play(audioClipsGarden.FirstOrDefault());
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Spawner, () => IsAwake && InTheWay.Now is null && (stage < OwnChoice || isSinging), Leave);
        Hint?.SetTutorial("");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        PointHint();
    }

    protected override void PointHint() => Hint?.GetObject(
        InTheWay.Now?.Object ?? (isTurned ? tile.Object : isOpen ? bird : IsAwake ? fountain : flowers.Find(one => !one.IsAwake && (selectFlower.Count == 0 || IsWanted(one)))?.Object),
        null);

    protected override float Finale()
    {
        foreach (var one in flowers)
        {
            one.Wake();
        }
        return end.Begin(flowers);
    }

    /// <summary>A wrong flower sneezes, and all others hide for a while.</summary>
    private void Refuse(FlowerOnClick one)
    {
        sneezed = Clock.Now;
        foreach (var other in flowers.Where(other => other != one && !other.IsAwake))
        {
            other.Hide(Sneeze - 0.7f);
        }
        GameSounds.Effects?.PlayOneShot(WrongSound);
        wrongParticle?.Object.Position = one.Position;
        wrongParticle?.Play();
        VoicePool.MaybeEncourage(audioSource1);
        Hint?.AddMistake();
    }

    /// <summary>The first one chosen has its colour said instead.</summary>
    private void CountAloud()
    {
        if (++woken > 1 || stage != OwnChoice)
        {
            audioSource1.SayNext(Content.Sound($"Audio/Numbers/{woken}"));
        }
    }

    /// <summary>All that are looked for.</summary>
    private bool IsAwake => selectFlower.Count > 0 && !flowers.Exists(IsWanted);

    private bool IsWanted(FlowerOnClick one) => selectFlower.Contains(one.shapeNum) && !one.IsAwake;

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() =>
        InTheWay.Now is { } thing ? thing.task
        : isTurned ? askTurn
        : selectFlower.Count == 0 ? askOwn
        : isOpen ? askBird
        : IsAwake ? askFountain
        : stage == TwoKinds ? askTwo
        : audioClipsGarden.FirstOrDefault();

    private void ShowSamples()
    {
        tile.Picture = isTurned ? tileBack : front;
        var shown = selectFlower.ConvertAll(color => flower[color].Need<FlowerOnClick>().colored);
        for (var i = 0; i < samples.Count; i++)
        {
            // One in the middle, or one on each side.
            samples[i].Picture = isTurned ? null : shown.Count == 1 ? (i == 0 ? shown[0] : null) : shown.ElementAtOrDefault(i - 1);
        }
    }

    private void Spawner(int number)
    {
        (stage, woken) = (number, 0);
        List<int> all = [.. Enumerable.Range(0, flower.Count)];
        var colors = Deck.Draw("Garden.colors", all, stage < TwoKinds ? 1 : 2);
        selectFlower.Clear();
        selectFlower.AddRange(stage == OwnChoice ? [] : colors);
        all.Shuffle();
        colors.AddRange(all.Except(colors).ToList());
        isTurned = stage == TurnedTile;
        ShowSamples();
        tile.Object.Hop();
        var free = spot.Where(place => !flowers.Exists(one => one.Object.Parent == place)).ToList();
        free.Shuffle();
        for (var i = 0; i < count && i < free.Count; i++)
        {
            var color = Lies(i, colors);
            var one = flower[color].Copy<FlowerOnClick>(free[i], free[i].Position);
            one.shapeNum = color;
            one.Need<ComeIn>().delay = i * 0.06f;
            flowers.Add(one);
        }
        PointHint();
        if (stage > 0)
        {
            audioSource1.SayWhenQuiet(Task());
        }
    }

    /// <summary>The first flowers are those that are looked for: two, three, or two of each kind. Of the last, there are some of each.</summary>
    private int Lies(int place, List<int> colors) => stage switch
    {
        OwnChoice => colors[place % 2],
        TwoKinds => place < 4 ? colors[place % 2] : colors[2 + place % 3],
        _ => place < 2 + stage ? colors[0] : colors[1 + place % 4],
    };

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
