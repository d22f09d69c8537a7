namespace Velundra.Engine;

/// <summary>How a movement gains and loses speed.</summary>
public enum Ease
{
    Linear,

    /// <summary>Softly off and on: three squares less two cubes.</summary>
    Smooth,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
    InBounce,
    OutBounce,
    InOutBounce,
}

/// <summary>How far a movement is at each moment.</summary>
public static class Eases
{
    /// <summary>How far the "back" eases swing past their ends: a tenth of the way.</summary>
    public const float Overshoot = 1.70158f;

    /// <summary>Where a movement is, from 0 to 1, after the share <paramref name="t"/> of its time.</summary>
    public static float At(this Ease ease, float t, float overshoot = Overshoot) => ease switch
    {
        _ when t <= 0 => 0,
        _ when t >= 1 => 1,
        Ease.Linear => t,
        Ease.Smooth => t * t * (3 - 2 * t),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => MathF.Pow(2, 10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        Ease.OutBounce => Bounce(t),
        Ease.InBounce => 1 - Bounce(1 - t),
        Ease.InOutBack => Both(Ease.InBack, t, overshoot * 1.525f),
        Ease.OutQuad or Ease.OutCubic or Ease.OutQuart or Ease.OutQuint or Ease.OutExpo or Ease.OutCirc
            or Ease.OutBack or Ease.OutElastic => 1 - (ease - 1).At(1 - t, overshoot),
        _ => Both(ease - 2, t, overshoot),
    };

    /// <summary>The "in" ease to the middle, then the same backwards.</summary>
    private static float Both(Ease start, float t, float overshoot) =>
        t < 0.5f ? start.At(t * 2, overshoot) / 2 : 1 - start.At(2 - t * 2, overshoot) / 2;

    private static float Bounce(float t)
    {
        const float strength = 7.5625f;
        var (middle, height) = t switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return strength * (t - middle) * (t - middle) + height;
    }
}
