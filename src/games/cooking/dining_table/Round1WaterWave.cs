/*
 * Keeps a row of heights that Round1Water draws as its surface. RippleOn starts a RunOver at
 * random intervals, and each RunOver lifts the targets in wanted one after another, from left to
 * right. OnFrame lets those targets sink back to zero while seen follows them, which turns each
 * sudden lift into a soft swell.
 */
namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Now and then a ripple runs over the drink from left to right.</summary>
public sealed class Round1WaterWave : Component
{
    private const int Points = 9;
    private const float Still = 0.001f;

    public float waveSmoothness = 8;
    public float waveReturnSmoothness = 4;

    /// <summary>The least and the longest time between two ripples.</summary>
    public Vector2 waveFrequency = new(1, 3);
    public float waveIntensity = 0.09f;

    /// <summary>From one point to the next.</summary>
    public float pointDelay = 0.1f;

    private readonly float[] wanted = new float[Points];
    private readonly float[] seen = new float[Points];
    private Round1Water water = null!;

    protected override void OnStart()
    {
        water = Need<Round1Water>();
        // The water holds this very array, so what OnFrame writes into seen is drawn without being
        // handed over again.
        water.Waves = seen;
        Run(RippleOn());
    }

    protected override void OnFrame()
    {
        var moves = false;
        for (var i = 0; i < Points; i++)
        {
            wanted[i] -= wanted[i] * FrameConsistentSmoothnes.Smoothness(waveReturnSmoothness);
            seen[i] += (wanted[i] - seen[i]) * FrameConsistentSmoothnes.Smoothness(waveSmoothness);
            moves |= Math.Abs(seen[i]) > Still;
        }
        // Once all points are nearly flat, no redraw is asked for.
        if (moves)
        {
            water.Changed();
        }
    }

    private IEnumerator<Wait> RippleOn()
    {
        while (true)
        {
            Run(RunOver());
            yield return Wait.Seconds(Chance.Range(waveFrequency.X, waveFrequency.Y));
        }
    }

    private IEnumerator<Wait> RunOver()
    {
        for (var i = 0; i < Points; i++)
        {
            // Added, not set, so ripples that overlap pile up; by default one crosses in 9 × 0.1 =
            // 0.9 s.
            wanted[i] += waveIntensity;
            yield return Wait.Seconds(pointDelay);
        }
    }
}
