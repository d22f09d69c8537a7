namespace Velundra.Games.Daily.Pipes;

/// <summary>Everything in this game starts and ends softly.</summary>
internal static class Easing
{
    /// <param name="part">How much of the time has gone.</param>
    /// <returns>How much of the way.</returns>
    public static float At(float part)
    {
        var t = Math.Clamp(part, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
