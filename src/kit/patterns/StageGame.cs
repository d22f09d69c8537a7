namespace Velundra.Kit;

/// <summary>
/// A game of a few stages: each that is done lights its star on the tray, Zumi is glad, and after the last the game is won. A
/// game says how a stage is laid out, when it is done, and what the hint hand shows. Its object is the scene's manager.
/// <code>protected override void OnStart() { base.OnStart(); PlayStages(3, Build, () => left == 0, Leave); }</code>
/// </summary>
public abstract class StageGame : Component
{
    /// <summary>Shows the way, and is glad with the child.</summary>
    public Zumi? zumi;

    /// <summary>What Zumi says when a stage is done, one line for each.</summary>
    public SoundClip[] stageVoices = [];

    [NotInScene]
    public bool hasWon { get; private set; }

    /// <summary>Wrong moves so far.</summary>
    [NotInScene]
    public int WrongMoves { get; private set; }

    private Func<SoundClip?>? asks;

    protected static HandTutorial? Hint => HandTutorial.Here;

    /// <summary>One for each stage, dim until it is done.</summary>
    protected virtual IReadOnlyList<ImageView> Stars => Find.First<StageStars>()?.Stars ?? [];

    /// <summary>The next right move: what is tapped, or carried to which place.</summary>
    protected virtual (SceneObject? Thing, SceneObject? Place) NextMove => default;

    /// <summary>What a child who waits is told for <see cref="NextMove"/>; null is the line that asked last.</summary>
    protected virtual SoundClip? Asks() => null;

    protected virtual AudioSource? ZumiVoice => zumi?.Get<AudioSource>();

    /// <summary>The end of the play; a second call pays no second star.</summary>
    public virtual void Win()
    {
        if (hasWon)
        {
            return;
        }
        hasWon = true;
        Hint?.PauseTutorial();
        OnWon();
        End(Finale());
    }

    /// <summary>A wrong move. Whoever keeps a score counts it there.</summary>
    public virtual void CountMistake() => WrongMoves++;

    /// <summary>How much was thought and how much guessed, up to 1.</summary>
    /// <param name="right">So many right moves were needed.</param>
    protected float Care(int right) => right / (float)(right + WrongMoves);

    /// <summary>Lights the star of a finished stage.</summary>
    public void ChangeImageColor(int index)
    {
        if (Stars.ElementAtOrDefault(index) is { Alpha: < 1 } star)
        {
            star.Alpha = 1;
            star.Get<StageStar>()?.Light();
        }
    }

    /// <summary>After a right move the hand gets its next one.</summary>
    public void Tutorial() => Run(RunTutorial());

    public IEnumerator<Wait> RunTutorial()
    {
        yield return Wait.Seconds(1);
        PointHint();
    }

    /// <summary>What is written down at the moment of the win.</summary>
    protected virtual void OnWon()
    {
    }

    /// <summary>The game's own surprise, before everybody celebrates.</summary>
    /// <returns>How many seconds it takes.</returns>
    protected virtual float Finale() => 0;

    /// <param name="finale">Seconds of the game's own surprise.</param>
    protected virtual void End(float finale) => Find.Named<WinHandler>("WinManager")?.OnWin(finale);

    /// <summary>Tells the hint hand the next move. A game in which much happens by itself does so in each frame.</summary>
    protected virtual void PointHint()
    {
        if (!hasWon)
        {
            var (thing, place) = NextMove;
            Hint?.Point(thing, place, asks ??= Asks);
        }
    }

    protected override void OnStart() => zumi ??= Find.Named<Zumi>("Zumi");

    /// <summary>Stage after stage; each lights its star, and the last wins the game. See <see cref="Stages"/>.</summary>
    /// <param name="count">How many stages.</param>
    /// <param name="build">Lays out a stage, numbered from 0. The hint hand is aimed then, unless it was already.</param>
    /// <param name="isDone">Whether the child has done all there is to do in it.</param>
    /// <param name="leave">Clears a stage away; the next is built so many seconds later.</param>
    protected Routine PlayStages(int count, Action<int> build, Func<bool> isDone, Func<int, float> leave)
    {
        return Run(Stages.Play(count, Build, isDone, Praise, Win));

        void Build(int stage)
        {
            build(stage);
            if (Hint?.NextMove is null)
            {
                PointHint();
            }
        }

        float Praise(int stage)
        {
            var isLast = stage == count - 1;
            if (isLast)
            {
                OnLastStageDone();
            }
            PraiseStage(stage);
            return isLast ? 1 : leave(stage);
        }
    }

    /// <summary>Nothing is left to do; the praise comes next, and then the win.</summary>
    protected virtual void OnLastStageDone()
    {
    }

    /// <summary>A stage is done: its star is lit, and Zumi is glad.</summary>
    protected void PraiseStage(int index)
    {
        ChangeImageColor(index);
        zumi?.Cheer();
        if (stageVoices.ElementAtOrDefault(index) is not { } line)
        {
            return;
        }
        if (Speech.IsBrisk)
        {
            // Later it would come into the next stage.
            ZumiVoice.Remark(line);
        }
        else
        {
            ZumiVoice.SayWhenQuiet(line);
        }
    }
}
