namespace Velundra.Engine;

/// <summary>Everything that the <see cref="AudioSource"/> of the same object plays comes back once more, and again, ever quieter.</summary>
[InBundles]
public sealed class EchoFilter : Component
{
    /// <summary>Seconds, at most one.</summary>
    public float Delay { get; set { field = Math.Clamp(value, 0.005f, 1); Tell(); } } = 0.5f;

    /// <summary>How much of it is left each time, from 0 to below 1.</summary>
    public float Decay { get; set { field = Math.Clamp(value, 0, 0.9f); Tell(); } } = 0.5f;

    internal bool IsOn => Enabled && !IsDestroyed;

    protected internal override void OnEnable() => Tell();

    protected internal override void OnDisable() => Tell();

    private void Tell() => Object?.Get<AudioSource>()?.FilterChanged(this);
}

/// <summary>Makes the <see cref="AudioSource"/> of the same object sound as if out of a tin.</summary>
[InBundles]
public sealed class DistortionFilter : Component
{
    /// <summary>From 0, clean, to 1.</summary>
    public float Level { get; set { field = Math.Clamp(value, 0, 1); Tell(); } } = 0.5f;

    internal bool IsOn => Enabled && !IsDestroyed;

    protected internal override void OnEnable() => Tell();

    protected internal override void OnDisable() => Tell();

    private void Tell() => Object?.Get<AudioSource>()?.FilterChanged(this);
}

/// <summary>Distortion and echo of one voice, in the mixer.</summary>
internal sealed class VoiceEffects
{
    /// <summary>An echo quieter than this is not heard any more.</summary>
    private const float Silence = 0.003f;

    private readonly float[] own = new float[MixDown.Block * 2];
    private readonly float[] line = new float[MixDown.Rate * 2];
    private int next;
    private float loudest;

    /// <summary>What was said still comes back, though the clip is over.</summary>
    public bool IsSounding => loudest > Silence;

    public void Clear()
    {
        if (loudest > 0)
        {
            Array.Clear(line);
            loudest = 0;
        }
    }

    /// <summary>Where the voice goes by itself.</summary>
    public Span<float> Begin()
    {
        Array.Clear(own);
        return own;
    }

    public void Add(Span<float> mix, Voice voice, bool isOver)
    {
        Distort(voice.Distortion);
        var (decay, delay) = (voice.EchoDecay, Math.Clamp((int)(voice.EchoDelay * MixDown.Rate) * 2, 2, line.Length));
        if (decay <= 0)
        {
            Clear();
        }
        var peak = 0f;
        for (var i = 0; i < mix.Length; i++)
        {
            var from = next - delay;
            var sample = own[i] + (line[from < 0 ? from + line.Length : from] * decay);
            line[next] = decay > 0 ? sample : 0;
            next = next + 1 == line.Length ? 0 : next + 1;
            mix[i] += sample;
            peak = Math.Max(peak, Math.Abs(sample));
        }
        // A pause between two words is not the end of their echo.
        loudest = decay <= 0 ? 0 : Math.Max(peak, loudest * (isOver ? MathF.Pow(decay, mix.Length / (float)delay) : 1));
    }

    private void Distort(float level)
    {
        if (level <= 0)
        {
            return;
        }
        var bend = 2 * Math.Min(level, 0.98f) / (1 - Math.Min(level, 0.98f));
        foreach (ref var sample in own.AsSpan())
        {
            sample = (1 + bend) * sample / (1 + (bend * Math.Abs(sample)));
        }
    }
}
