using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Apples;

/// <summary>
/// A donkey wishes for so many apples of one kind, and the child counts them into the basket on its back. Three wishes win
/// the game; how fast they were fulfilled decides how many apples are wished for next time.
/// </summary>
public sealed class AppleSpawner : ClassicSkillGame
{
    private const int Steps = 3;
    private const string Most = "appleCount";

    /// <summary>The kinds of apples, as templates.</summary>
    public List<SceneObject> apples = [];

    /// <summary>Where they hang, taken in order.</summary>
    public List<SceneObject> trAplles = [];

    /// <summary>The beginning; "one" to "nine"; a name for each kind; what to do with them.</summary>
    public SoundClip[] narratorDialogues = [];

    /// <summary>Counts the apples that land in the basket.</summary>
    public SoundClip[] numbers = [];

    public AppleSlot basket = null!;
    public Donkey donkey = null!;
    public AppleWish wish = null!;

    public SoundClip? WinSound;
    public ParticleSystem? Warning;
    public ParticleSystem? winParticlle;

    /// <summary>Leaves that a touch on the tree sends down.</summary>
    public ParticleSystem? gust;

    /// <summary>The apples that fall at the end.</summary>
    public ParticleSystem? rain;

    /// <summary>Those that lie on the grass afterwards.</summary>
    public SceneObject? feast;

    public SoundClip? sneezing;
    public SoundClip? raining;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<SceneObject> hanging = [];

    /// <summary>Apples that are wished for in this stage, and those that lie in the basket.</summary>
    private int appleCount;
    private int score;

    /// <summary>The kind that is wished for.</summary>
    private int num;

    /// <summary>Seconds that the second and the third wish took.</summary>
    private float time;

    private int stage;
    private Routine? asking;

    protected override IReadOnlyList<string> Skills => ["Attention", "PersonalSkill"];

    protected override IReadOnlyList<string> Badges => ["NatureFan", "MathGenius"];

    protected override bool MarksScenePlayed => true;

    protected override int FirstScenario => 2;

    /// <summary>Says again how many of which.</summary>
    public void AskAgain()
    {
        Stop(asking);
        asking = Run(Ask());
    }

    public void LoseLeaves() => gust?.Play();

    /// <summary>How many apples may be wished for next time: fewer after a slow play.</summary>
    public void LevelRating() => Store.Set(Most, time > 120 ? 4 : time > 80 ? 6 : 10);

    public override void Win()
    {
        if (!hasWon)
        {
            LevelRating();
        }
        base.Win();
    }

    protected override void OnStart()
    {
        base.OnStart();
        var place = basket.Need<DropPlace>();
        place.Taken += Count;
        place.Refused += _ => Warning?.Play();
        audioSource1?.Play(narratorDialogues.FirstOrDefault());
        Run(TryPlayAudio(resetInterval, 1));
        PlayStages(Steps, Spawn, () => score == appleCount, Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (stage > 0 && !gameOver)
        {
            time += Clock.Delta;
        }
    }

    /// <summary>From the last apple of the right kind to the basket.</summary>
    protected override void PointHint()
    {
        if (hanging.FindLast(apple => apple.Exists() && IsWished(apple)) is { } apple)
        {
            Hint?.GetObject(apple, basket.middle);
        }
    }

    /// <summary>The donkey has an apple stalk in its nose.</summary>
    protected override float Finale()
    {
        Run(Sneeze());
        return 5;
    }

    private bool IsWished(SceneObject apple) => apple.Tag == apples[num].Tag;

    private void Spawn(int number)
    {
        (stage, score) = (number, 0);
        var most = Store.Int(Most) is var stored and >= 2 ? stored : 4;
        // The wishes grow in a play, up to one less than the number that is stored.
        var top = Math.Min(most - 1, ((most - 1) * (stage + 2) + Steps) / (Steps + 1));
        appleCount = Chance.Range(Math.Clamp(top * 2 / 3, Math.Min(appleCount + 1, top), top), top + 1);
        num = Deck.Draw("Apples.kind", apples.Count);
        basket.Await(apples[num].Tag, appleCount);
        wish.Show(apples[num].Need<SpriteRenderer>().Picture, appleCount);
        // Beside them hang as many of each kind, so that there is always something to choose.
        var kinds = Enumerable.Range(0, trAplles.Count).Select(i => i < appleCount ? num : (num + 1 + i - appleCount) % apples.Count).ToList();
        kinds.Shuffle();
        for (var i = 0; i < kinds.Count; i++)
        {
            var apple = apples[kinds[i]].Copy(trAplles[i], trAplles[i].Position);
            apple.Need<ComeIn>().delay = i * 0.05f;
            hanging.Add(apple);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
            zumi?.Point(basket.Object);
        }
        AskAgain();
    }

    /// <summary>"Three … red apples … into the basket!"</summary>
    private IEnumerator<Wait> Ask()
    {
        foreach (var words in new[] { appleCount, 10 + num, 12 })
        {
            yield return Speech.Silence();
            audioSource1?.Play(narratorDialogues.ElementAtOrDefault(words));
        }
    }

    private void Count(Carried apple)
    {
        Stop(asking);
        audioSource1?.Play(numbers.ElementAtOrDefault(score));
        wish.Fulfil(score);
        score++;
        Tutorial();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        winParticlle?.Play();
        donkey.Thank();
        Run(Clear());
        return 2;
    }

    private IEnumerator<Wait> Clear()
    {
        yield return Wait.Seconds(1.2f);
        basket.Sink();
        foreach (var apple in hanging.Where(apple => apple.Exists()))
        {
            apple.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => apple.Destroy());
        }
        hanging.Clear();
    }

    private IEnumerator<Wait> Sneeze()
    {
        winzumy?.Play(sneezing);
        donkey.Sneeze();
        yield return Wait.Seconds(1.5f);
        gust?.Play();
        rain?.Play();
        foreach (var apple in hanging.Where(apple => apple.Exists()))
        {
            apple.MoveBy(new Vector2(0, -9), Chance.Range(0.7f, 1.1f)).Ease(Ease.InQuad);
        }
        yield return Wait.Seconds(0.8f);
        feast.Switch(true);
        winzumy.SayWhenQuiet(raining);
    }
}
