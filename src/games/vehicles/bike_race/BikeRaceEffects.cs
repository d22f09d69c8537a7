namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>What an answer looks like: wind from behind or in his face, clouds of dust, and a drink that flies into the basket.</summary>
public sealed class BikeRaceEffects : Component
{
    public List<ParticleSystem> wrongParticles = [];
    public List<ParticleSystem> finishParticles = [];

    /// <summary>Played when the reward appears, and when it has arrived.</summary>
    public ParticleSystem? Spawn;
    public ParticleSystem? target;

    /// <summary>The drink on its way to the basket.</summary>
    public SceneObject correctFlyPrefab = null!;
    public SceneObject flySpawnPoint = null!;
    public SceneObject flyTargetPoint = null!;
    public float flySpawnDuration = 0.45f;
    public Ease flySpawnEase = Ease.OutBack;
    public float flyBeforeMoveDelay = 0.2f;
    public float flyMoveDuration = 0.7f;
    public Ease flyMoveEase = Ease.InOutCubic;
    public float flyTargetScaleMultiplier = 0.35f;
    public float flyAfterReachDelay = 0.2f;

    /// <summary>Wind from behind, and wind in his face.</summary>
    public SceneObject correctFlashPrefab = null!;
    public SceneObject correctFlashSpawnPoint = null!;
    public float correctFlashMoveDistance = 2;
    public float correctFlashDuration = 0.4f;
    public SceneObject wrongFlashPrefab = null!;
    public SceneObject flashSpawnPoint = null!;
    public float flashMoveDistance = 2;
    public float flashDuration = 0.4f;

    public void PlayWrongParticles() => Restart(wrongParticles);

    public void StopWrongParticles() => wrongParticles.ForEach(Clear);

    public void PlayFinishParticles() => Restart(finishParticles);

    public void PlayCorrectSingleEffect() => Flash(correctFlashPrefab, correctFlashSpawnPoint, correctFlashMoveDistance, correctFlashDuration);

    public void PlayWrongSingleEffect() => Flash(wrongFlashPrefab, flashSpawnPoint, -flashMoveDistance, flashDuration);

    public IEnumerator<Wait> PlayCorrectFlyRewardEffect(Picture? drink)
    {
        var flying = correctFlyPrefab.Copy(null, flySpawnPoint.Position);
        flying.Need<SpriteRenderer>().Picture = drink;
        Spawn?.Play();
        var size = flying.LocalScale;
        yield return flying.ScaleTo(size, flySpawnDuration).From(Vector2.Zero).Ease(flySpawnEase);
        yield return Wait.Seconds(flyBeforeMoveDelay);
        flying.ScaleTo(size * flyTargetScaleMultiplier, flyMoveDuration).Ease(Ease.InOutSine);
        flying.TurnTo(-15, flyMoveDuration).Ease(flyMoveEase);
        yield return flying.MoveTo(flyTargetPoint.Position, flyMoveDuration).Ease(flyMoveEase);
        target?.Play();
        flying.Destroy();
        yield return Wait.Seconds(flyAfterReachDelay);
    }

    private static void Restart(List<ParticleSystem> all)
    {
        all.ForEach(Clear);
        all.ForEach(particles => particles.Play());
    }

    private static void Clear(ParticleSystem particles)
    {
        particles.Stop();
        particles.Clear();
    }

    private static void Flash(SceneObject prefab, SceneObject from, float distance, float duration)
    {
        var flash = prefab.Copy(null, from.Position);
        flash.Angle = from.Angle;
        foreach (var shown in flash.GetBelow<SpriteRenderer>())
        {
            shown.FadeTo(0, duration);
        }
        flash.MoveBy(new Vector2(distance, 0), duration).Ease(Ease.OutQuad).Then(() => flash.Destroy());
    }
}
