namespace Velundra.Games.Art.Drawing;

/// <summary>It comes over the roof in gusts, from the left.</summary>
public static class Wind
{
    /// <summary>How strongly it tugs at what hangs low: from 0, between two gusts, to 1.</summary>
    public static float GustAt(float x) => Math.Clamp(0.5f + (float)Math.Sin((Clock.Now - x * 0.16f) * 1.4f), 0, 1);

    /// <summary>From about -1 to 1.</summary>
    public static float At(float x)
    {
        var time = Clock.Now - x * 0.16f;
        return 0.55f * (float)Math.Sin(time * 1.1f) + 0.3f * (float)Math.Sin(time * 2.7f + 1) + 0.15f * (float)Math.Sin(time * 6.1f);
    }
}
