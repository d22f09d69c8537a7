namespace Velundra.Games.Art.Drawing;

/// <summary>It comes over the roof in gusts, from the left.</summary>
public static class Wind
{
    /// <summary>From about -1 to 1.</summary>
    public static float At(float x)
    {
        var time = Clock.Now - x * 0.16f;
        return 0.55f * (float)Math.Sin(time * 1.1f) + 0.3f * (float)Math.Sin(time * 2.7f + 1) + 0.15f * (float)Math.Sin(time * 6.1f);
    }
}
