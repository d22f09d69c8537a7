/*
 * Takes one carrot from thirsty to harvested. WateringStep feeds AddWater frame by frame until
 * IsWatered turns true; from then on a press goes through Harvest into the coroutine ComeOut,
 * which pulls the carrot, perhaps lets it run away, sets IsHarvested and reports back to
 * WateringStep. The flags only ever go from false to true, and hasLegs must be set before ComeOut
 * reads it.
 */
namespace Velundra.Games.Science.Farm;

/// <summary>A carrot in the earth: it grows under the water that falls on it, its hair stands up, and a touch pulls it out with a plop.</summary>
public sealed class CarrotTarget : Component
{
    /// <summary>Of its leaves, while it is thirsty.</summary>
    private const float Limp = 0.42f;
    private const float Rise = 0.62f;

    public WateringStep wateringStep = null!;
    public SceneObject leaves = null!;
    public SceneObject root = null!;

    /// <summary>Glitters when it has drunk, and earth that flies when it is pulled.</summary>
    public ParticleSystem? pa;
    public ParticleSystem? Tap_pa;
    public SoundClip? gulp;
    public SoundClip? plop;
    public SoundClip[] drank = [];
    public SoundClip[] pulled = [];

    /// <summary>A carrot that can run away, and where it does so.</summary>
    public SceneObject runnerTemplate = null!;
    public Heap basket = null!;

    [NotInScene]
    public bool hasLegs;

    /// <summary>
    /// Resting place of the root, stored in OnStart; AddWater measures the rise from here, so
    /// repeated calls don't add up.
    /// </summary>
    private Vector2 buried;
    private float heard;

    [NotInScene]
    public float CurrentWater { get; private set; }

    [NotInScene]
    public bool IsWatered { get; private set; }

    [NotInScene]
    public bool isHarvesting { get; private set; }

    [NotInScene]
    public bool IsHarvested { get; private set; }

    /// <summary>It has legs and isn't caught yet.</summary>
    [NotInScene]
    public SceneObject? Runner { get; private set; }

    /// <summary>What one pulls.</summary>
    public SceneObject Handle => leaves;

    public void AddWater(float amount, float requiredWater)
    {
        if (IsWatered)
        {
            return;
        }
        CurrentWater += amount;
        // With 1.5 of 3 units the share is 0.5: the leaves reach 0.42 + 0.58 * 0.5 = 0.71 of their
        // size, hang at -12 degrees, and the root stands 0.31 higher.
        var share = Math.Clamp(CurrentWater / requiredWater, 0, 1);
        var sway = 0.05f * (float)Math.Sin(Clock.Now * 22);
        leaves.LocalScale = new Vector2(Limp + (1 - Limp) * share + sway, Limp + (1 - Limp) * share - sway);
        leaves.LocalAngle = -24 * (1 - share);
        root.LocalPosition = buried + new Vector2(0, Rise * share);
        heard += amount;
        // Counts water, not calls, so the gulps keep the same distance at any frame rate.
        if (heard > 0.6f)
        {
            heard = 0;
            Sounds.PlayAt(gulp, Position, 1, 0.85f + 0.4f * share);
        }
        if (CurrentWater >= requiredWater)
        {
            IsWatered = true;
            HandTutorial.Here?.Succeed();
            // The last sway would otherwise stay in the scale, and the punch should start from
            // full size.
            leaves.LocalScale = Vector2.One;
            leaves.PunchScale(new Vector2(-0.12f, 0.3f), 0.7f, 4);
            pa?.Play();
            wateringStep.farmGameManager.zumi?.Get<AudioSource>().Remark(drank);
        }
    }

    public void Harvest()
    {
        // A carrot may be pulled as soon as it has drunk itself, even while others are thirsty;
        // isHarvesting keeps a second press from starting ComeOut again.
        if (IsWatered && !isHarvesting)
        {
            isHarvesting = true;
            Run(ComeOut());
        }
    }

    protected override void OnStart()
    {
        buried = root.LocalPosition;
        (leaves.LocalScale, leaves.LocalAngle) = (new Vector2(Limp), -24);
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsWatered)
        {
            root.Hop(0.04f);
        }
        Harvest();
    }

    /// <summary>A tug, another one, plop.</summary>
    private IEnumerator<Wait> ComeOut()
    {
        Need<Collider>().Enabled = false;
        HandTutorial.Here?.Succeed();
        yield return Object.MoveBy(new Vector2(0, 0.22f), 0.16f).Ease(Ease.OutQuad);
        yield return Object.MoveBy(new Vector2(0, -0.16f), 0.12f);
        Sounds.PlayAt(plop, Position);
        // Moved out of the carrot, so that the flying earth stays behind when the carrot shoots
        // up.
        Tap_pa?.Object.SetParent(Object.Parent);
        Tap_pa?.Play();
        wateringStep.farmGameManager.FallOver();
        wateringStep.farmGameManager.zumi?.Get<AudioSource>().Remark(pulled);
        wateringStep.farmGameManager.TellOfCarrots();
        yield return Object.MoveBy(new Vector2(0, 2.5f), 0.3f).Ease(Ease.OutBack);
        if (hasLegs)
        {
            (leaves.ActiveSelf, root.ActiveSelf) = (false, false);
            // The carrot now stands about 2.56 above its bed, so the runner starts 1 lower.
            var runner = runnerTemplate.Copy<RunsAway>(Object.Parent, Position - new Vector2(0, 1));
            Runner = runner.Object;
            // IsHarvested stays false while it runs, so the step can't end before the runner is
            // caught.
            yield return Wait.Until(() => runner.IsCaught);
            Runner = null;
            runner.Object.Destroy();
        }
        else
        {
            var whole = root.Need<SpriteRenderer>();
            whole.Picture = Content.Picture("farm/plank-orange");
            basket.Take(whole);
            (leaves.ActiveSelf, root.ActiveSelf) = (false, false);
        }
        yield return Wait.Seconds(0.5f);
        // Must come before the check, which counts this carrot by that flag.
        IsHarvested = true;
        wateringStep.CheckHarvestCompletion();
    }
}
