namespace Velundra.Games.Skill.Common;

/// <summary>
/// What the short skill games share: a clock that becomes a score, stars for finished stages, the narrator's
/// introduction, little lessons, and the win.
/// </summary>
public abstract class ClassicSkillGame : Component
{
    /// <summary>Seconds up to which a play scores 100.</summary>
    public float minTime = 30;

    /// <summary>Seconds from which on a play scores 0.</summary>
    public float maxTime = 120;

    /// <summary>One star for each stage, lit when it is done; those of the tray, unless the scene has others.</summary>
    public List<ImageView> loadMain = [];

    /// <summary>Darkens the game when <see cref="LerpAlpha"/> is called.</summary>
    public SpriteRenderer? paneldark;
    public float targetAlpha = 0.7f;
    public float duration = 3;

    /// <summary>The lesson's opening, then one clip for each scenario.</summary>
    public SoundClip[] lernSound = [];

    public AudioSource? playaudiosource;

    /// <summary>One for all scenarios, or their own: two for the first, one, one, two.</summary>
    public List<ParticleSystem> rewarparticll = [];

    /// <summary>Shows the way, and is glad with the child.</summary>
    public Zumi? zumi;

    /// <summary>Zumi's voice, and what he may say while the child plays.</summary>
    public AudioSource? winzumy;
    public SoundClip[] Sounder = [];

    /// <summary>What Zumi says when a stage is done, one line for each.</summary>
    public SoundClip[] stageVoices = [];

    /// <summary>Hidden when the game begins.</summary>
    public SceneObject? baner;

    /// <summary>The narrator.</summary>
    public AudioSource? audioSource1;

    /// <summary>Effects.</summary>
    public AudioSource? audioSource2;

    /// <summary>Seconds played, and what mistakes cost.</summary>
    [NotInScene]
    public float time1;

    [NotInScene]
    public float result;

    /// <summary>Asks for the score, which is taken on the next frame.</summary>
    [NotInScene]
    public bool finish;

    /// <summary>The score is stored and the clock stands.</summary>
    [NotInScene]
    public bool Final;

    [NotInScene]
    public bool hasWon;

    [NotInScene]
    public bool gameOver;

    private Routine? lesson;

    /// <summary>The skills this game trains, in the order in which its score is added to them.</summary>
    protected abstract IReadOnlyList<string> Skills { get; }

    protected virtual IReadOnlyList<string> Badges => [];

    protected virtual bool MarksScenePlayed => false;

    protected virtual float MistakeTimePenalty => 2;

    protected static HandTutorial? Hint => HandTutorial.Here;

    public void FinalTime()
    {
        result = Score();
        foreach (var skill in Skills)
        {
            SkillRecords.Append(skill, result);
        }
        SkillRecords.CountPlay();
        Final = true;
    }

    /// <summary>The end of the play; a second call pays no second star.</summary>
    public virtual void Win()
    {
        if (hasWon)
        {
            return;
        }
        hasWon = gameOver = true;
        Hint?.PauseTutorial();
        foreach (var badge in Badges)
        {
            SkillRecords.AddBadge(badge);
        }
        if (MarksScenePlayed)
        {
            SkillRecords.MarkPlayed();
        }
        End(Finale());
    }

    /// <summary>A wrong move costs time.</summary>
    public void AddTime() => time1 += MistakeTimePenalty;

    /// <summary>Lights the star of a finished stage.</summary>
    public void ChangeImageColor(int index)
    {
        if (index < 0 || index >= loadMain.Count || loadMain[index].Alpha >= 1)
        {
            return;
        }
        loadMain[index].Alpha = 1;
        loadMain[index].Get<StageStar>()?.Light();
    }

    public void Tutorial() => Run(RunTutorial());

    /// <summary>After a right move the hand gets its next one.</summary>
    public IEnumerator<Wait> RunTutorial()
    {
        yield return Wait.Seconds(1);
        PointHint();
    }

    public void DeactivateAllImages()
    {
        foreach (var image in loadMain)
        {
            if (image.Exists())
            {
                image.Object.ActiveSelf = false;
            }
        }
    }

    public void LerpAlpha() => paneldark?.FadeTo(targetAlpha, duration).Ease(Ease.Linear);

    /// <summary>A little lesson: an opening, then one of the scenarios with its particles. One at a time, however often it is tapped.</summary>
    public void randomSenario()
    {
        if (lesson is null or { IsDone: true } && !hasWon)
        {
            playeMusic(0);
            lesson = Run(Scenario(Chance.Range(FirstScenario, 5)));
        }
    }

    public virtual void playeMusic(int number)
    {
        if (lernSound.ElementAtOrDefault(number) is { } clip)
        {
            playaudiosource?.Play(clip);
        }
    }

    protected virtual float Score() => SkillRecords.TimingScore(time1, minTime, maxTime);

    /// <summary>Some games leave out the first scenario.</summary>
    protected virtual int FirstScenario => 1;

    /// <summary>The game's own surprise, before everybody celebrates.</summary>
    /// <returns>How many seconds it takes.</returns>
    protected virtual float Finale() => 0;

    /// <param name="finale">Seconds of the game's own surprise.</param>
    protected virtual void End(float finale) => Find.Named<WinHandler>("WinManager")?.OnWin(finale);

    /// <summary>Shows the hint hand the next move.</summary>
    protected virtual void PointHint()
    {
    }

    /// <summary>What the scene doesn't say is found under its usual name.</summary>
    protected override void OnStart()
    {
        baner.Switch(false);
        zumi ??= Find.Named<Zumi>("Zumi");
        winzumy ??= zumi?.Get<AudioSource>();
        audioSource1 ??= GameSounds.Narrator;
        if (loadMain.Count == 0 && Find.First<StageStars>() is { } tray)
        {
            loadMain = tray.Stars;
        }
    }

    protected override void OnFrame()
    {
        if (Final)
        {
            return;
        }
        if (finish)
        {
            FinalTime();
            finish = false;
        }
        else
        {
            time1 += Clock.Delta;
        }
    }

    /// <summary>Stage after stage; each lights its star, and the last wins the game. See <see cref="Stages"/>.</summary>
    /// <param name="count">How many stages.</param>
    /// <param name="build">Lays out a stage, numbered from 0, and aims the hint hand.</param>
    /// <param name="isDone">Whether the child has done all there is to do in it.</param>
    /// <param name="leave">Clears a stage away; the next is built so many seconds later.</param>
    protected Routine PlayStages(int count, Action<int> build, Func<bool> isDone, Func<int, float> leave)
    {
        return Run(Stages.Play(count, build, isDone, Praise, Win));

        float Praise(int stage)
        {
            finish = stage == count - 1;
            PraiseStage(stage);
            return finish ? 1 : leave(stage);
        }
    }

    /// <summary>A stage is done: its star is lit, and Zumi is glad.</summary>
    protected void PraiseStage(int index)
    {
        ChangeImageColor(index);
        zumi?.Cheer();
        if (stageVoices.ElementAtOrDefault(index) is { } line)
        {
            winzumy.SayWhenQuiet(line);
        }
    }

    protected static void PlayIntro(AudioSource? narrator, SoundClip[] voices) => narrator?.Play(Deck.Draw(voices));

    /// <summary>Once in a play, after a while, the mascot may say a word.</summary>
    protected IEnumerator<Wait> TryPlayAudio(float delay = 13, int oneIn = 3)
    {
        yield return Wait.Seconds(delay);
        if (Chance.OneIn(oneIn))
        {
            winzumy.Remark(Sounder);
        }
    }

    private IEnumerator<Wait> Scenario(int number)
    {
        yield return Wait.Seconds(2.5f);
        playeMusic(number);
        var (first, last, seconds) = number switch
        {
            1 => (0, 1, 9.5f),
            2 => (2, 2, 6f),
            3 => (3, 3, 9.5f),
            _ => (4, 5, 6f),
        };
        var particles = rewarparticll.Count == 1 ? [.. rewarparticll] : rewarparticll.Skip(first).Take(last - first + 1).ToArray();
        foreach (var one in particles)
        {
            one.Play();
        }
        yield return Wait.Seconds(seconds);
        foreach (var one in particles)
        {
            one.Stop();
        }
    }
}
