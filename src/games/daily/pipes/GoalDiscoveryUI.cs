/*
 * Shows progress as a row of pictures that slides in, reveals one more and slides out again. On
 * creation the row is hidden, the pictures are darkened and their resting scales and angles are
 * stored by index. Each run of RevealNextGoal then chains the tweens on the picture at
 * nextGoalIndex: panel in, shrink and shake, grow into colour, panel out. The stored arrays share
 * their index with goalImages, so that list must keep its order and length after creation.
 */
namespace Velundra.Games.Daily.Pipes;

/// <summary>
/// Who has got tea already: a row of friends, dark until Zumi was with them. With each that he reaches the row looks in, and one
/// more comes into its colours. A slowed clock doesn't slow it.
/// </summary>
public sealed class GoalDiscoveryUI : Component
{
    private const float Shaking = 8;

    private static readonly Color Dark = new(0, 0, 0, 150 / 255f);

    public Element? panel;
    public Vector2 hiddenPosition;
    public Vector2 shownPosition;
    public float panelMoveDuration = 0.45f;

    /// <summary>Discovered in this order.</summary>
    public List<ImageView?> goalImages = [null, null, null, null];
    public float smallScaleMultiplier = 0.15f;
    public float shrinkDuration = 0.25f;
    public float growDuration = 0.4f;

    /// <summary>Radians a second.</summary>
    public float shakeFrequency = 100;
    public ParticleSystem? discoveryParticle;

    /// <summary>Heard when a picture comes into its colours.</summary>
    public SoundClip? discovery;

    private Vector2[] originalScales = [];
    private float[] originalRotations = [];

    [NotInScene]
    public int nextGoalIndex { get; private set; }

    [NotInScene]
    public bool isPlaying { get; private set; }

    /// <summary>A call while one is being revealed is dropped.</summary>
    public IEnumerator<Wait> RevealNextGoal()
    {
        var index = nextGoalIndex;
        // Past the end of the list, or at an empty slot, it ends here and the index stays as it
        // is.
        if (isPlaying || panel is null || goalImages.ElementAtOrDefault(index) is not { } image)
        {
            yield break;
        }
        isPlaying = true;
        yield return MovePanel(hiddenPosition, shownPosition);
        yield return AnimateShrinkAndShake(image, index);
        GameSounds.Effects?.PlayOneShot(discovery);
        yield return AnimateGrowAndReveal(image, index);
        PlayParticleAtImage(image);
        // Counts once the picture is in its colours, while isPlaying still blocks a new call until
        // the panel is hidden.
        nextGoalIndex++;
        yield return Wait.RealSeconds(0.5f);
        yield return MovePanel(shownPosition, hiddenPosition);
        isPlaying = false;
    }

    protected override void OnCreate()
    {
        panel?.AnchoredPosition = hiddenPosition;
        originalScales = [.. goalImages.Select(image => image?.Object.LocalScale ?? Vector2.One)];
        originalRotations = [.. goalImages.Select(image => image?.Object.LocalAngle ?? 0)];
        goalImages.ForEach(image => image?.Color = Dark);
        discoveryParticle?.Stop();
        discoveryParticle?.Clear();
    }

    private Tween MovePanel(Vector2 from, Vector2 to) =>
        this.Change(from, to, Math.Max(0.01f, panelMoveDuration), place => panel!.AnchoredPosition = place).Ease(Ease.Smooth).InRealTime();

    private Tween AnimateShrinkAndShake(ImageView image, int index)
    {
        // The lower bound keeps the division by duration in Shrink away from zero.
        var (duration, scale, angle) = (Math.Max(0.01f, shrinkDuration), originalScales[index], originalRotations[index]);
        // Runs linearly in seconds because the sine needs elapsed time; Shrink eases the scale
        // itself. The last shake leaves the picture tilted, so the angle is put back at the end.
        return this.Change(0, duration, duration, Shrink).Ease(Ease.Linear).InRealTime().Then(() => image.Object.LocalAngle = angle);

        void Shrink(float elapsed)
        {
            image.Object.LocalScale = Vector2.Lerp(scale, scale * smallScaleMultiplier, Ease.Smooth.At(elapsed / duration));
            // Only the sign of the sine counts, so the picture jumps between two tilts: at 100
            // radians a second about every 0.031 seconds.
            image.Object.LocalAngle = angle + (MathF.Sin(elapsed * shakeFrequency) >= 0 ? Shaking : -Shaking);
        }
    }

    private Tween AnimateGrowAndReveal(ImageView image, int index)
    {
        // Alpha is read once before the tween, since Grow overwrites it: from 150/255, about 0.59,
        // half way gives about 0.79.
        var (scale, alpha) = (originalScales[index], image.Alpha);
        return this.Change(0, 1, Math.Max(0.01f, growDuration), Grow).Ease(Ease.Smooth).InRealTime();

        void Grow(float part)
        {
            image.Object.LocalScale = Vector2.Lerp(scale * smallScaleMultiplier, scale, part);
            image.Color = new Color(part, part, part, alpha + part * (1 - alpha));
        }
    }

    private void PlayParticleAtImage(ImageView image)
    {
        discoveryParticle?.Position = image.Position;
        discoveryParticle?.Clear();
        discoveryParticle?.Play();
    }
}
