namespace Velundra.Kit;

/// <summary>How far to follow a target in one frame, so that the pace is the same at every frame rate.</summary>
public static class FrameConsistentSmoothnes
{
    /// <param name="value">The rate per second; 0 stands still.</param>
    public static float Smoothness(float value) => 1 - MathF.Exp(-value * Clock.Delta);

    public static float SmoothnessPhysics(float value) => 1 - MathF.Exp(-value * Clock.FixedDelta);
}
