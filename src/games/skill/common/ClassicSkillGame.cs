namespace Velundra.Games.Skill.Common;

/// <summary>
/// What the short skill games share besides their stages: a clock that becomes a score, the narrator's introduction and
/// little lessons.
/// </summary>
public abstract class ClassicSkillGame : StageGame, IKeepsScore
{
    /// <summary>Seconds up to which a play scores 100.</summary>
    public float minTime = 30;

    /// <summary>Seconds from which on a play scores 0.</summary>
    public float maxTime = 120;

    /// <summary>One star for each stage, lit when it is done; those of the tray, unless the scene has others.</summary>
    public List<ImageView> loadMain = [];

    /// <summary>The lesson's opening, then one clip for each scenario.</summary>
    public SoundClip[] lernSound = [];

    public AudioSource? playaudiosource;

    /// <summary>One for all scenarios, or their own: two for the first, one, one, two.</summary>
    public List<ParticleSystem> rewarparticll = [];

    /// <summary>Zumi's voice, and what he may say while the child plays.</summary>
    public AudioSource? winzumy;
    public SoundClip[] Sounder = [];

    /// <summary>The narrator.</summary>
    public AudioSource? audioSource1;

    /// <summary>Effects.</summary>
    public AudioSource? audioSource2;

    /// <summary>With it the child itself begins the finale, where the game expects that.</summary>
    public Starter? starter;

    /// <summary>Seconds played, and what mistakes cost.</summary>
    [NotInScene]
    public float time1;

    [NotInScene]
    public float result;

    /// <summary>Asks for the score, which is taken on the next frame.</summary>
    [NotInScene]
    public bool finish;

    /// <summary>The last stage is done: the score is stored, and the clock stands.</summary>
    [NotInScene]
    public bool Final;

    bool IKeepsScore.KeepsScore => Skills.Count > 0;

    private Routine? lesson;

    /// <summary>The skills this game trains, in the order in which its score is added to them.</summary>
    protected abstract IReadOnlyList<string> Skills { get; }

    protected virtual IReadOnlyList<string> Badges => [];

    protected virtual bool MarksScenePlayed => false;

    protected virtual float MistakeTimePenalty => 2;

    protected override IReadOnlyList<ImageView> Stars => loadMain;

    protected override AudioSource? ZumiVoice => winzumy;

    public void FinalTime()
    {
        result = Score();
        foreach (var skill in Skills)
        {
            SkillRecords.Append(skill, result);
        }
        if (Skills.Count > 0)
        {
            SkillRecords.KeepResult(Scenes.Active.Name, result);
        }
        SkillRecords.CountPlay();
        Final = true;
    }

    /// <summary>A wrong move costs time.</summary>
    public void AddTime() => time1 += MistakeTimePenalty;

    public override void CountMistake()
    {
        base.CountMistake();
        AddTime();
    }

    /// <summary>A little lesson: an opening, then one of the scenarios with its particles. One at a time, and never into somebody's words.</summary>
    public void randomSenario()
    {
        if (lesson is null or { IsDone: true } && !hasWon && Sounds.Said is null)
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

    /// <param name="finale">Seconds of the game's own surprise, after the child has begun it.</param>
    protected override void End(float finale)
    {
        if (starter is { IsExpected: true })
        {
            Find.Named<WinHandler>("WinManager")?.OnWin(starter.Over(finale));
        }
        else
        {
            base.End(finale);
        }
    }

    protected virtual float Score() => SkillRecords.TimingScore(time1, minTime, maxTime);

    /// <summary>Some games leave out the first scenario.</summary>
    protected virtual int FirstScenario => 1;

    protected override void OnWon()
    {
        foreach (var badge in Badges)
        {
            SkillRecords.AddBadge(badge);
        }
        if (MarksScenePlayed)
        {
            SkillRecords.MarkPlayed();
        }
    }

    /// <summary>The praise costs no time.</summary>
    protected override void OnLastStageDone() => finish = true;

    /// <summary>What the scene doesn't say is found under its usual name.</summary>
    protected override void OnStart()
    {
        base.OnStart();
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

    protected static void PlayIntro(AudioSource? narrator, SoundClip[] voices) => narrator?.Play(Deck.Draw(voices));

    /// <summary>Once in a play, after a while, the mascot may say a word.</summary>
    protected IEnumerator<Wait> TryPlayAudio(float delay = 13, int oneIn = 3)
    {
        yield return Wait.Seconds(delay);
        if (Chance.OneIn(oneIn))
        {
            // Only while all wait for the child: what is just going on would be told next, and cut him off.
            yield return Wait.Until(() => hasWon || (Sounds.Said is null && Hint is { Rested: > 0 }));
            if (!hasWon)
            {
                winzumy.SayWhenQuiet(Deck.Draw(Sounder));
            }
        }
    }

    private IEnumerator<Wait> Scenario(int number)
    {
        yield return Wait.Seconds(2.5f);
        yield return Wait.Until(() => Sounds.Said is null || hasWon);
        if (hasWon)
        {
            yield break;
        }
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
