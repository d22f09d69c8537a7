namespace Velundra.Games.Daily.Pipes;

/// <summary>A scale in which everything sounds well together.</summary>
public static class Scale
{
    private static readonly int[] Steps = [0, 3, 5, 7, 10, 12, 15, 17, 19];

    public static int Count => Steps.Length;

    /// <summary>Of its notes, beginning anew after the last.</summary>
    public static float Pitch(int note) => MathF.Pow(2, Steps[note % Steps.Length] / 12f);
}
