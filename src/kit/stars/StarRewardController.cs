namespace Velundra.Kit;

/// <summary>
/// A star that was just won: it shows itself and then flies to its place in the row, or into the jar once the row is
/// full.
/// </summary>
public sealed class StarRewardController : Component
{
    private StarTargetManager? targetManager;
    private StarContainer? starContainer;
    private SceneObject? target;
    private bool isRewarded;
    private bool starBarIsFull;
    private bool isCalled;

    /// <summary>Triggers of the star's animator; nothing where there is no animation for that moment.</summary>
    public string rewardTriggerName = "";
    public string rotateTriggerName = "";
    public string spawnTriggerName = "";
    public string T_inTriggerName = "";
    public string T_outTriggerName = "";
    public ParticleSystem? rewardParticle;

    /// <summary>Follows the star in flight.</summary>
    public ParticleSystem? trailParticle;
    public ParticleSystem? baner;

    /// <summary>Sparkles while the star waits.</summary>
    public ParticleSystem? Idle_Y;
    public float moveDuration = 1.5f;
    public float curveHeight = 1;
    public SoundClip? landing;

    /// <summary>It has arrived in the row or in the jar.</summary>
    [NotInScene]
    public bool HasLanded { get; private set; }

    /// <summary>There was no place left in the row.</summary>
    [NotInScene]
    public bool GoesToJar => starBarIsFull;

    /// <summary>Once for each star.</summary>
    public void PlayReward()
    {
        if (isRewarded)
        {
            return;
        }
        isRewarded = true;
        Fire(rewardTriggerName);
        rewardParticle?.Play();
        target = Find.Tagged("StarBar").Exists() ? targetManager?.GetFirstEmptyTarget() : null;
        starBarIsFull = target is null;
    }

    /// <summary>A star flies only once.</summary>
    public void StartMoveToTarget()
    {
        Fire(rotateTriggerName);
        if (trailParticle is not null)
        {
            trailParticle.Object.Position = Position;
            trailParticle.Play();
        }
        if (!starBarIsFull && Find.Tagged("StarBar")?.Child("Stars") is { } holder)
        {
            Object.SetParent(holder);
        }
        if (isCalled)
        {
            return;
        }
        isCalled = true;
        Run(starBarIsFull ? MoveToJar() : MoveToRow());
    }

    public void SetT_inTrigger() => Fire(T_inTriggerName);

    public void SetT_outTrigger() => Fire(T_outTriggerName);

    public void playBaner() => baner?.Play();

    protected override void OnCreate()
    {
        targetManager = Find.First<StarTargetManager>(inactive: true);
        starContainer = Find.First<StarContainer>(inactive: true);
    }

    private IEnumerator<Wait> MoveToRow()
    {
        if (target is null)
        {
            yield break;
        }
        yield return Run(StarFlight.Along(Object, Position, MiddleOf(target), curveHeight, moveDuration, trailParticle?.Object));
        trailParticle?.Stop();
        Fire(spawnTriggerName);
        Sounds.PlayAt(landing);
        HasLanded = true;
    }

    private IEnumerator<Wait> MoveToJar()
    {
        if (starContainer is not { } jar)
        {
            yield break;
        }
        yield return Wait.Seconds(0.25f);
        jar.ShowContainer();
        yield return Wait.Until(() => jar.IsReady, 5, "the jar");
        jar.OpenLid();
        yield return Wait.Seconds(1);
        var flight = jar.StartMoveToJar(Object);
        jar.StartCloseDelay();
        yield return flight;
        trailParticle?.Stop();
        HasLanded = true;
        jar.HideCountSoon();
    }

    /// <summary>An element's place is its pivot; a star lands in its middle.</summary>
    private static Vector2 MiddleOf(SceneObject place) =>
        place.Get<Element>() is { } element ? place.ToWorld((new Vector2(0.5f) - element.Pivot) * element.Size) : place.Position;

    private void Fire(string trigger)
    {
        if (trigger.Length > 0)
        {
            Get<Animator>()?.Trigger(trigger);
        }
    }
}
