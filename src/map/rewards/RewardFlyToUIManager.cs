/*
 * Sends heart images out of a point in a short burst and then along an arc into the heart bar,
 * where each arrival pays in its happiness. PlayHeartFlyEffect is a coroutine that launches ten
 * hearts and waits for them; PlayFruitBasketHeartReward launches one and returns at once. Both go
 * through Fly, which builds the tween chain and calls back on landing. BeginEffect and EndEffect
 * bracket an effect and share a counter, so overlapping effects keep the bar's panel open until
 * the last of them has ended.
 */
namespace Velundra.Map;

/// <summary>Hearts burst out of somebody or something and fly to the heart bar, each with its share of happiness.</summary>
public sealed class RewardFlyToUIManager : Component
{
    private const int Hearts = 10;

    /// <summary>Canvas in whose pixels they fly.</summary>
    public SceneObject rootCanvas = null!;
    public SceneObject targetUI = null!;
    public SceneObject heartPrefab = null!;
    public HeartBarUI? heartBarUI;
    public ParticleSystem? pa;
    public SoundClip? SpawnSfx;
    public float Volume = 0.5f;
    public float startYOffset = 55;
    public float minExplosionRadius = 60;
    public float maxExplosionRadius = 130;
    public float burstDuration = 0.5f;
    public Vector2 heartScaleRange = new(0.7f, 1.2f);
    public float burstOvershoot = 15;
    public float pauseBeforeFly = 0.35f;
    public float flyDuration = 0.85f;
    public float arcPower = 150;
    public float hidePanelDelay = 0.35f;

    /// <summary>
    /// Effects begun and not yet ended. The panel may go when this is back at zero, so a
    /// BeginEffect needs its EndEffect.
    /// </summary>
    private int activeRewardEffects;

    [NotInScene]
    public static RewardFlyToUIManager? Instance { get => Only<RewardFlyToUIManager>.Here; private set => Only<RewardFlyToUIManager>.Here = value; }

    /// <summary>Ten hearts for happiness that is already booked.</summary>
    public IEnumerator<Wait> PlayHeartFlyEffect(SceneObject player, float totalReward)
    {
        yield return Wait.Seconds(1);
        BeginEffect();
        var arrived = 0;
        for (var i = 0; i < Hearts; i++)
        {
            // The place is read anew for each heart, so the burst follows a walking player, and
            // the camera's place serves once the player is gone.
            Fly(player.Exists() ? player.Position : Camera.Main.Position, () =>
            {
                // An equal share per heart: a reward of 25 arrives as ten times 2.5. The total is
                // booked already, hence ArriveHappiness here and AddHappiness for the single
                // heart.
                PlayerDataManager.Instance?.ArriveHappiness(totalReward / Hearts);
                arrived++;
            });
            yield return Wait.Seconds(0.01f);
        }
        yield return Wait.Until(() => arrived >= Hearts, 10, "the last heart");
        EndEffect();
    }

    /// <summary>One heart for something small, which it brings along.</summary>
    public void PlayFruitBasketHeartReward(Vector2 start, float rewardValue)
    {
        BeginEffect();
        Fly(start, () =>
        {
            PlayerDataManager.Instance?.AddHappiness(rewardValue);
            EndEffect();
        });
    }

    protected override void OnCreate() => Instance = this;

    private void BeginEffect()
    {
        activeRewardEffects++;
        // A hide left over from an effect that has just ended would otherwise close the panel
        // under the new hearts.
        CancelCalls(HideBar);
        heartBarUI?.ShowPanel();
    }

    private void EndEffect()
    {
        activeRewardEffects = Math.Max(0, activeRewardEffects - 1);
        if (activeRewardEffects == 0)
        {
            CallLater(HideBar, hidePanelDelay);
        }
    }

    private void HideBar() => heartBarUI?.HidePanel();

    private void Fly(Vector2 from, Action arrive)
    {
        AudioManager_Map.Instance?.PlayOneShot2(SpawnSfx, Volume, 0.95f, 1.05f);
        var heart = heartPrefab.Copy(rootCanvas);
        var angle = Chance.Range(0, MathF.Tau);
        var distance = Chance.Range(minExplosionRadius, maxExplosionRadius);
        var size = Chance.Range(heartScaleRange.X, heartScaleRange.Y);
        // The 0.2 bends the burst upwards: an angle of 0 gives (1, 0.2) instead of (1, 0).
        // Normalising afterwards keeps the length at the chosen distance.
        var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle) + 0.2f).Normal();
        var start = rootCanvas.ToLocal(from) + new Vector2(0, startYOffset);
        var burst = start + direction * distance;
        heart.LocalPosition = start;
        heart.LocalScale = Vector2.Zero;
        heart.LocalAngle = Chance.Range(-30f, 30f);
        var tilt = heart.LocalAngle;
        Tweens.Sequence(heart.Need<ImageView>())
            .Append(heart.ScaleTo(size, 0.4f * burstDuration).Ease(Ease.OutBack))
            .Join(heart.MoveLocalTo(burst, burstDuration).Ease(Ease.OutCubic))
            .Append(heart.MoveLocalTo(burst + direction * burstOvershoot, 0.1f).Ease(Ease.OutQuad))
            .Append(heart.MoveLocalTo(burst, 0.1f).Ease(Ease.InQuad))
            .Wait(pauseBeforeFly)
            .Append(this.Change(0, 1, flyDuration, t =>
            {
                // Asked again at every step, so the heart still lands on the target if that moves
                // or the canvas shifts during the flight.
                var goal = rootCanvas.ToLocal(targetUI.Position);
                heart.LocalPosition = Bow.At(burst, goal, arcPower, t);
                heart.LocalAngle = tilt * (1 - Math.Clamp(t, 0, 1));
                // Blends from the heart's own size to 0.5: a heart of 1.2 is at 0.85 when t is
                // 0.5. InBack first runs below 0, and the clamp keeps the heart from swelling
                // then.
                heart.LocalScale = new Vector2(size + Math.Clamp(t, 0, 1) * (0.5f - size));
            }).Ease(Ease.InBack))
            .Then(() =>
            {
                targetUI.Hop(0.25f);
                pa?.Play();
                heart.Destroy();
                arrive();
            });
    }
}

/// <summary>
/// Computes a quadratic curve by blending twice, first along the two legs over a raised middle
/// point and then between the results. The curve reaches half of the height: from (0, 0) to (100,
/// 0) with 150, the middle point is (50, 150) and progress 0.5 gives (50, 75). Progress outside 0
/// to 1 is clamped, so an easing that overshoots stays on the ends.
/// </summary>
internal static class Bow
{
    /// <summary>A point of the bow from one place to another, so much higher than the straight way in its middle.</summary>
    public static Vector2 At(Vector2 from, Vector2 to, float height, float progress)
    {
        var t = Math.Clamp(progress, 0, 1);
        var top = (from + to) / 2 + new Vector2(0, height);
        return Vector2.Lerp(Vector2.Lerp(from, top, t), Vector2.Lerp(top, to, t), t);
    }
}
