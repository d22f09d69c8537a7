using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Fishing;

/// <summary>
/// The hook wears a colour, and every fish of that colour wants to come into the boat: a tap sends the hook to it. In the
/// last stage only the hook's sign is left. How fast it went decides how many fish swim here next time; at the end all of
/// them leap home.
/// </summary>
public sealed class Fish2GameController : ClassicSkillGame
{
    private const int Steps = 3;
    private const string Most = "fish2Count";

    public Hook hook = null!;

    /// <summary>Where the hook hangs while nobody bites.</summary>
    public SceneObject home = null!;

    public List<SceneObject> fishPlace = [];

    /// <summary>One for each colour, in the order of the hooks and of the spoken names.</summary>
    public List<SceneObject> fish = [];

    public Picture[] hookTexture = [];
    public Picture[] paleHooks = [];
    public SoundClip[] ColorsVoice = [];
    public SoundClip[] Fish2GameVoice = [];

    public SoundClip? WinSound;
    public SoundClip? CorrectSound;
    public SoundClip? WrongSound;
    public ParticleSystem? Warning;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    /// <summary>Where the caught ones wait.</summary>
    public Heap? bowl;

    public SceneObject? rainbow;
    public SoundClip? leap;
    public SoundClip? surprise;

    private readonly List<FishChecker> swimming = [];
    private readonly List<int> caught = [];

    /// <summary>The colour that the hook wears.</summary>
    private int rand1;

    /// <summary>Seconds until the last fish, without what mistakes cost.</summary>
    private float time;

    protected override IReadOnlyList<string> Skills => ["Promptitude", "Memory", "PersonalSkill"];

    /// <summary>Says the colour that is looked for.</summary>
    public void AskAgain() => audioSource1?.Play(ColorsVoice.ElementAtOrDefault(rand1));

    /// <summary>A fish was tapped: it is called by its colour, and the hook comes if that is its own.</summary>
    public void Choose(FishChecker one)
    {
        audioSource1?.Play(ColorsVoice.ElementAtOrDefault(one.Color));
        if (!hook.IsResting)
        {
            return;
        }
        if (one.Color == rand1)
        {
            hook.Fetch(one, home.Position, () => Check(one));
            return;
        }
        GameSounds.Effects?.PlayOneShot(WrongSound);
        VoicePool.MaybeEncourage(audioSource1);
        Warning?.Object.Position = one.Position;
        Warning?.Play();
        one.Object.Refuse();
        AddTime();
        Hint?.AddMistake();
    }

    public override void Win()
    {
        if (!hasWon)
        {
            LevelRating();
        }
        base.Win();
    }

    /// <summary>A quick child meets more fish next time.</summary>
    public void LevelRating() => Store.Set(Most, time > 60 ? 3 : time > 45 ? 5 : 7);

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, Fish2GameVoice);
        Run(TryPlayAudio());
        PlayStages(Steps, Spawner, () => !swimming.Exists(one => one.Exists() && one.Color == rand1), Leave);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!gameOver)
        {
            time += Clock.Delta;
        }
    }

    protected override void PointHint()
    {
        if (swimming.Find(IsWanted) is { } one)
        {
            Hint?.GetObject(one.Object, null);
        }
    }

    /// <summary>They all leap over the boat, back into their lake.</summary>
    protected override float Finale()
    {
        Run(LeapHome());
        return 5;
    }

    private bool IsWanted(FishChecker one) => one.Exists() && !one.IsCaught && one.Color == rand1;

    private void Spawner(int stage)
    {
        rand1 = Deck.Draw("Fishing.colors", fish.Count);
        hook.Wear(stage == Steps - 1 ? paleHooks[rand1] : hookTexture[rand1]);
        var count = Store.Int(Most) is var stored and >= 2 ? stored : 3;
        // At least one more than in the stage before, and always some of the wanted colour.
        count = Math.Min(fishPlace.Count, count + stage);
        var wanted = 1 + Math.Min(2, (count - 1) / 2);
        fishPlace.Shuffle();
        for (var i = 0; i < count; i++)
        {
            var color = i < wanted ? rand1 : (rand1 + 1 + Chance.Range(0, fish.Count - 1)) % fish.Count;
            var one = fish[color].Copy<FishChecker>(fishPlace[i], fishPlace[i].Position);
            one.Color = color;
            one.Object.LocalScale = new Vector2(Chance.Range(0.5f, 0.68f));
            one.Need<FishMovement>().moveSpeed = Chance.Range(0.5f, 0.9f) * (1 + stage * 0.3f) * (i % 2 == 0 ? 1 : -1);
            one.Need<ComeIn>().delay = i * 0.08f;
            swimming.Add(one);
        }
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
        else
        {
            audioSource1.SayWhenQuiet(ColorsVoice.ElementAtOrDefault(rand1));
        }
    }

    private void Check(FishChecker one)
    {
        caught.Add(one.Color);
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        bowl?.Take(one.Need<SpriteRenderer>());
        one.Object.Destroy();
        VoicePool.MaybePraise(audioSource1);
        zumi?.Clap();
        Tutorial();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        foreach (var one in swimming.Where(one => one.Exists()))
        {
            one.Need<FishMovement>().SwimAway();
        }
        swimming.Clear();
        return 1.6f;
    }

    private IEnumerator<Wait> LeapHome()
    {
        winzumy.SayWhenQuiet(surprise);
        foreach (var one in swimming.Where(one => one.Exists()))
        {
            one.Need<FishMovement>().SwimAway();
        }
        yield return Wait.Seconds(0.9f);
        rainbow.Switch(true);
        rainbow?.Get<SpriteRenderer>()?.FadeTo(1, 0.8f).From(0);
        bowl?.Empty();
        for (var i = 0; i < caught.Count; i++)
        {
            var free = fish[caught[i]].Copy(Object, home.Position + new Vector2(4.8f, 2.2f));
            free.Need<FishMovement>().Enabled = false;
            free.Need<FishChecker>().BeGlad();
            free.LocalScale = new Vector2(0.5f);
            free.TurnTo(80, 1.3f).From(-50).Ease(Ease.Linear);
            free.JumpTo(new Vector2(-6.5f + i % 4 * 1.3f, -0.6f - i % 3 * 0.8f), 3.4f - i % 3 * 0.4f, 1.3f).Then(() =>
            {
                GameSounds.Effects?.PlayOneShot(leap, 0.5f);
                free.TurnTo(0, 0.3f);
                free.MoveBy(new Vector2(-7, 0), 2).Ease(Ease.InQuad);
            });
            yield return Wait.Seconds(0.28f);
        }
    }
}
