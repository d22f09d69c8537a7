namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>Water with a surface along which waves run. It fills the width of the view, wherever that is.</summary>
public sealed class LiquidSimulator : Renderer
{
    /// <summary>Units from one point of the surface to the next, and seconds that a wave takes for it.</summary>
    private const float Apart = 1.5f, Running = 0.13f;

    private readonly SKPathBuilder path = new();
    private readonly float[] wavePoints = new float[34];
    private readonly float[] shown = new float[34];

    /// <summary>Waves are slow: every second picture is enough for them.</summary>
    private readonly float[] drawn = new float[34];
    private int drawnAt;

    public float waveSmoothness = 5;
    public float waveReturnSmoothness = 1.6f;

    /// <summary>Seconds between two waves, from and to.</summary>
    public Vector2 waveFrequency = new(1.1f, 2.4f);

    /// <summary>So high one lifts the surface, in units.</summary>
    public float waveIntensity = 0.3f;

    /// <summary>Down from the surface.</summary>
    public float depth = 3;

    public Color Color { get; set => Change(ref field, value); } = new(0.25f, 0.39f, 0.82f);

    public Color Crest { get; set => Change(ref field, value); } = new(0.7f, 0.8f, 1);

    protected override SKRect? Bounds => new SKRect(-Half, -depth, Half, 0.6f);

    protected override int? Look => HashCode.Combine(Changes, drawnAt);

    private float Half => Apart * (shown.Length - 1) / 2;

    /// <summary>How much higher than at rest the water stands there.</summary>
    public float HeightAt(float x)
    {
        var at = Math.Clamp((x - Position.X + Half) / Apart, 0, shown.Length - 1.001f);
        return shown[(int)at] + (shown[(int)at + 1] - shown[(int)at]) * (at - (int)at);
    }

    public override void Draw(Painter painter)
    {
        Surface();
        path.LineTo(Half, -depth);
        path.LineTo(-Half, -depth);
        path.Close();
        using var body = path.Detach();
        painter.Canvas.DrawPath(body, painter.Filled(Color));
        // Moonlight runs along the crests.
        Surface();
        for (var i = drawn.Length - 1; i >= 0; i--)
        {
            path.LineTo(i * Apart - Half, drawn[i] * 0.6f - 0.07f);
        }
        path.Close();
        using var crest = path.Detach();
        painter.Canvas.DrawPath(crest, painter.Filled(Crest));
    }

    protected override void OnStart() => Run(CreateWave());

    protected override void OnFrame()
    {
        for (var i = 1; i < shown.Length - 1; i++)
        {
            wavePoints[i] -= wavePoints[i] * FrameConsistentSmoothnes.Smoothness(waveReturnSmoothness);
            shown[i] += (wavePoints[i] - shown[i]) * FrameConsistentSmoothnes.Smoothness(waveSmoothness);
        }
        if ((int)(Clock.Now * 30) is var now && now != drawnAt)
        {
            drawnAt = now;
            shown.CopyTo(drawn, 0);
        }
    }

    /// <summary>
    /// From the left end to the right one, in curves from the middle of each piece to the next. Of short straight pieces: a curve
    /// that is drawn in part lies a little beside the whole one.
    /// </summary>
    private void Surface()
    {
        path.MoveTo(-Half, 0);
        for (var i = 1; i < drawn.Length - 1; i++)
        {
            var (from, to) = ((drawn[i - 1] + drawn[i]) / 2, (drawn[i] + drawn[i + 1]) / 2);
            for (var part = 0f; part < 1; part += 0.25f)
            {
                var rest = 1 - part;
                path.LineTo((i - 0.5f + part) * Apart - Half, rest * rest * from + 2 * rest * part * drawn[i] + part * part * to);
            }
        }
        path.LineTo(Half, 0);
    }

    private IEnumerator<Wait> CreateWave()
    {
        while (true)
        {
            Run(SimulateCurrentWave());
            yield return Wait.Seconds(Chance.Range(waveFrequency.X, waveFrequency.Y));
        }
    }

    private IEnumerator<Wait> SimulateCurrentWave()
    {
        for (var i = 1; i < wavePoints.Length - 1; i++)
        {
            wavePoints[i] += waveIntensity;
            yield return Wait.Seconds(Running);
        }
    }
}
