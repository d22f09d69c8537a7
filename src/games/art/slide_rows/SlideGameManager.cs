namespace Velundra.Games.Art.SlideRows;

/// <summary>
/// In the window of the peep-show three rolls turn, with heads, bellies and feet. The child pushes them until all three belong to
/// one Zumi, and wakes him with a touch. Three of them end on a merry-go-round.
/// </summary>
public sealed class SlideGameManager : Component
{
    /// <summary>From the third play on there are more pictures in the rolls, from the fifth on all.</summary>
    private const int More = 3, All = 5;

    /// <summary>Every so many wrong mixtures somebody says something about them.</summary>
    private const int RemarkEvery = 2;

    private const float FinaleTime = 6.5f;

    public Zumi zumi = null!;

    /// <summary>Comes alive in a finished picture.</summary>
    public Zumi hero = null!;

    /// <summary>Sees a touch on him.</summary>
    public SceneObject heroTouch = null!;

    /// <summary>A finished picture with all that is in it.</summary>
    public SceneObject stage = null!;
    public SpriteRenderer stagePicture = null!;

    /// <summary>What happens around him there, a state for each picture.</summary>
    public Animator stageCompletionAnimator = null!;

    /// <summary>All three rolls.</summary>
    public SceneObject gameplayCanvasGroup = null!;
    public StageProgressPanelUI stageProgressPanel = null!;
    public List<ThemeData> themes = [];
    public SliceRowController topRow = null!;
    public SliceRowController middleRow = null!;
    public SliceRowController bottomRow = null!;
    public int totalRounds = 3;

    /// <summary>How many pictures are in the rolls at first.</summary>
    public int themesInRolls = 4;

    public float topSpinDuration = 2.4f;
    public float midSpinDuration = 3.2f;
    public float botSpinDuration = 4;

    public ParticleSystem? globalVictoryParticle;
    public ParticleSystem? p_win;
    public Color completedSliceDimColor = new(0.42f, 0.42f, 0.42f);

    public RollGuide guide = null!;
    public SlideMusicManager musicManager = null!;
    public SceneObject box = null!;
    public Carousel carousel = null!;

    public SoundClip? success;
    public SoundClip? sneeze;
    public SoundClip? fanfare;

    private readonly HashSet<int> completedThemeIndices = [];
    private readonly List<ThemeData> built = [];
    private SliceRowController[] rows = [];
    private List<ThemeData> shown = [];
    private bool isGameReady;
    private bool isAwake;
    private int mixtures;
    private int finished;

    private static HandTutorial? Hint => HandTutorial.Here;

    private AudioSource Voice => zumi.Need<AudioSource>();

    private static SoundClip Line(string name) => Content.Sound($"slide_rows/{name}");

    /// <summary>A touch on whoever sleeps in the picture.</summary>
    public void Wake()
    {
        if (stage.IsActive)
        {
            isAwake = true;
        }
    }

    protected override void OnStart()
    {
        rows = [topRow, middleRow, bottomRow];
        var count = Plays.Bring(All) ? themes.Count : Plays.Bring(More) ? themesInRolls + 1 : themesInRolls;
        shown = Deck.Draw("SlideGame.themes", themes, count);
        foreach (var row in rows)
        {
            row.ApplySlices(shown.Select(theme => theme.Slice(row.row)));
            row.OnSnapCompleted += OnRowSnap;
        }
        foreach (var theme in themes)
        {
            theme.SetCompletedStageActive(false);
        }
        stage.ActiveSelf = false;
        carousel.Object.ActiveSelf = false;
        guide.Begin(rows, Unsolved);
        Find.First<Reminder>()?.Task = Task;
        Run(Play());
    }

    private IEnumerator<Wait> Play()
    {
        Voice.SayWhenQuiet(Deck.Draw([Line("intro1"), Line("intro2")]));
        zumi.Wave();
        for (var round = 1; round <= totalRounds; round++)
        {
            yield return Run(PlayIntroSequenceRoutine());
            if (round == 1)
            {
                GameSounds.Narrator.SayWhenQuiet(Line("push"), () => built.Count > 0);
                Hint?.SetTutorial("drag");
            }
            var before = completedThemeIndices.Count;
            yield return Wait.Until(() => completedThemeIndices.Count > before);
            yield return Run(StageFlowRoutine(shown[finished], round));
        }
        yield return Run(WinRoutine());
    }

    /// <summary>The rolls spin to where no picture is, nor one push away.</summary>
    private IEnumerator<Wait> PlayIntroSequenceRoutine()
    {
        var (top, middle, bottom) = GetUnsolvedStartingIndices();
        GameSounds.Effects?.PlayOneShot(topRow.slide);
        topRow.PlayIntroSpin(top, topSpinDuration, 1);
        middleRow.PlayIntroSpin(middle, midSpinDuration, -1);
        yield return bottomRow.PlayIntroSpin(bottom, botSpinDuration, 1);
        yield return Wait.Seconds(0.15f);
        foreach (var row in rows)
        {
            row.SetLock(false);
        }
        isGameReady = true;
        guide.BeginRound();
    }

    private (int Top, int Middle, int Bottom) GetUnsolvedStartingIndices()
    {
        var places = new List<(int, int, int)>();
        var count = shown.Count;
        for (var i = 0; i < count * count * count; i++)
        {
            var (top, middle, bottom) = (i % count, i / count % count, i / count / count);
            if (guide.PushesLeft(top, middle, bottom) is >= 2 and <= 4)
            {
                places.Add((top, middle, bottom));
            }
        }
        return Chance.Pick(places);
    }

    private IEnumerable<int> Unsolved() => Enumerable.Range(0, shown.Count).Where(theme => !completedThemeIndices.Contains(theme));

    private void OnRowSnap(SliceRowController row, int index)
    {
        if (!isGameReady)
        {
            return;
        }
        if (rows.All(other => other.CurrentIndex == index && !other.IsMoving))
        {
            if (completedThemeIndices.Contains(index))
            {
                Voice.Remark(Line("again"));
            }
            else
            {
                OnThemeMatchCompleted(index);
                return;
            }
        }
        else if (rows.All(other => !other.IsMoving) && ++mixtures % RemarkEvery == 0)
        {
            LaughAtMixture();
        }
        guide.ShowFly();
    }

    /// <summary>A head on somebody else's belly tickles.</summary>
    private void LaughAtMixture()
    {
        if (Sounds.Said is null && topRow.CurrentIndex != middleRow.CurrentIndex)
        {
            GameSounds.Effects?.PlayOneShot(sneeze);
            gameplayCanvasGroup.PunchPlace(new Vector2(0, 0.12f), 0.5f, 4);
            Voice.Remark(Line($"head-{shown[topRow.CurrentIndex].themeName}"));
        }
    }

    private void OnThemeMatchCompleted(int theme)
    {
        GameSounds.Effects?.PlayOneShot(success);
        isGameReady = false;
        foreach (var row in rows)
        {
            row.SetLock(true);
        }
        finished = theme;
        built.Add(shown[theme]);
        globalVictoryParticle?.Play();
        guide.HideFly();
        Hint?.Succeed();
        Hint?.GetObject(null, null);
        completedThemeIndices.Add(theme);
    }

    private IEnumerator<Wait> StageFlowRoutine(ThemeData theme, int round)
    {
        GameSounds.Narrator.SayWhenQuiet(theme.Name);
        yield return Wait.Seconds(0.6f);
        ShowCompletedStage(theme);
        GameSounds.Narrator.SayWhenQuiet(round == 1 ? Line("wake") : null, () => isAwake);
        Hint?.Show(heroTouch);
        yield return Wait.Until(() => isAwake);
        Hint?.GetObject(null, null);
        stageProgressPanel.Unlock(round, theme.themeIcon);
        zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(theme.Outfit);
        hero.Do(theme.name_anim);
        musicManager.SwitchTo(theme.themeMusic);
        stageCompletionAnimator.Play(theme.themeName);
        // Who has seen enough brings the next picture.
        var (play, child) = (Run(TellPlay(theme)), new Impatience());
        yield return child.Until(() => play.IsDone, 12);
        Stop(play);
        zumi.Enabled = true;
        if (round < totalRounds)
        {
            Voice.SayWhenQuiet(round == 1 ? Line("next1") : null);
            HideCompletedStage(theme);
        }
    }

    /// <summary>One Zumi moves his mouth, the other marvels.</summary>
    private IEnumerator<Wait> TellPlay(ThemeData theme)
    {
        yield return Speech.Silence(atMost: 3);
        zumi.Enabled = false;
        yield return hero.Say(Deck.Draw(theme.themeVoices));
        zumi.Enabled = true;
        yield return Wait.Until(() => stageCompletionAnimator.State.Progress >= 1, 4, $"the play of the {theme.themeName}");
    }

    /// <summary>The whole picture, in which he has just nodded off.</summary>
    private void ShowCompletedStage(ThemeData theme)
    {
        isAwake = false;
        gameplayCanvasGroup.ActiveSelf = false;
        stagePicture.Picture = theme.backgroundSource;
        stage.ActiveSelf = true;
        theme.SetCompletedStageActive(true);
        hero.Need<CharacterOutfitSwapper>().ApplyOutfit(theme.Outfit);
        hero.Sleep();
    }

    private void HideCompletedStage(ThemeData theme)
    {
        musicManager.ReturnToIntro();
        theme.SetCompletedStageActive(false);
        stage.ActiveSelf = false;
        gameplayCanvasGroup.ActiveSelf = true;
        foreach (var row in rows)
        {
            row.SetSliceThemeColor(shown.IndexOf(theme), completedSliceDimColor, 0.4f);
        }
    }

    /// <summary>The box opens, and the three go round.</summary>
    private IEnumerator<Wait> WinRoutine()
    {
        foreach (var row in rows)
        {
            row.SetPermanentLock();
        }
        guide.KeepScore();
        Find.Named<WinHandler>("WinManager")?.OnWin(FinaleTime);
        musicManager.ReturnToIntro();
        GameSounds.Effects?.PlayOneShot(fanfare);
        p_win?.Play();
        // The last picture folds up with it.
        stage.SetParent(box);
        yield return box.ScaleTo(new Vector2(1.04f, 0), 0.35f).Ease(Ease.InBack);
        box.ActiveSelf = false;
        for (var i = 0; i < carousel.riders.Count; i++)
        {
            carousel.riders[i].Need<Rider>().puppet.Outfit = built[i].Outfit.ToString();
        }
        carousel.Object.ActiveSelf = true;
        carousel.Object.ScaleTo(1, 0.6f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
        zumi.Clap();
        Voice.SayWhenQuiet(Line("win1"));
    }

    private SoundClip? Task()
    {
        if (stage.IsActive)
        {
            return isAwake ? null : Line("wake");
        }
        return isGameReady ? guide.Task() : null;
    }
}
