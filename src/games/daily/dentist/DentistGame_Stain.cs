namespace Velundra.Games.Daily.Dentist;

/// <summary>A spot on a tooth. The hose swallows it after a moment; some stick, and fade while it is held on them.</summary>
public sealed class DentistGame_Stain : Component
{
    private const float disappearDuration = 0.3f;

    /// <summary>It sticks.</summary>
    public bool fade;

    /// <summary>Seconds until a sticking one is gone, and until another one lets go.</summary>
    public float requiredTime = 1;
    public float nonFadeRequiredTime = 0.22f;

    private float cleanProgress;

    /// <summary>Already on its way.</summary>
    [NotInScene]
    public bool shrinking { get; private set; }

    /// <summary>In every frame in which the hose is on it. It remembers how far that was.</summary>
    public void Clean(DentistHose hose)
    {
        cleanProgress += Clock.Delta;
        if (fade)
        {
            Need<SpriteRenderer>().Alpha = Math.Clamp(1 - cleanProgress / requiredTime, 0, 1);
            if (cleanProgress > requiredTime * 0.3f && cleanProgress - Clock.Delta <= requiredTime * 0.3f)
            {
                GameSounds.Narrator.Remark(Content.Sound("dentist/clean-sticky"));
            }
        }
        else
        {
            Object.Angle = 9 * MathF.Sin(cleanProgress * 50);
        }
        if (cleanProgress >= (fade ? requiredTime : nonFadeRequiredTime))
        {
            shrinking = true;
            Run(ShrinkToCircle(hose));
        }
    }

    protected override void OnStart() => Need<SpriteRenderer>().Tint = Find.First<DentistGame_GameManager>()!.FoodColor;

    private IEnumerator<Wait> ShrinkToCircle(DentistHose hose)
    {
        VoiceLineBank.Instance?.PlaySFX("SuctionPop");
        var (start, scale) = (Position, Object.LocalScale);
        for (var time = 0f; time < disappearDuration; time += Clock.Delta)
        {
            var share = Ease.OutCubic.At(time / disappearDuration);
            Position = Vector2.Lerp(start, hose.Tip, share);
            Object.LocalScale = scale * (1 - share);
            yield return Wait.Frame;
        }
        Find.First<StainStep>()!.StainGone();
        Object.Destroy();
    }
}
