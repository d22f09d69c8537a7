namespace Velundra.Engine;

/// <summary>Plays one voice: resamples it for its pitch, keeps it beside the game's clock, and fades wherever a cut would click.</summary>
internal sealed class Channel
{
    // A full change of loudness takes two blocks, about 10 ms.
    private const float LargestGainStep = 0.5f;
    private const int MostSteps = 16; // clip frames for one output frame: four times the pitch of a clip with four times the rate

    private readonly float[] window = new float[((MixDown.Block * MostSteps) + 8) * 2];
    private SampleReader reader = null!;
    private int filled; // pairs in the window
    private int spare; // of these, silence behind the clip's end
    private double at; // place in the window
    private double played; // clip frames before that place, for voices that don't loop
    private float left;
    private float right;
    private int seeks;
    private bool jumps;
    private VoiceEffects? effects;

    public Voice? Voice { get; private set; }

    /// <summary>Fades and falls silent, though its voice takes its time in the game.</summary>
    public bool Yields { get; set; }

    /// <summary>How much of it was heard last.</summary>
    public float Loudness { get; private set; }

    public void Start(Voice voice, float level)
    {
        Voice = voice;
        reader = voice.Reader!;
        (Yields, Loudness) = (false, 1);
        effects?.Clear();
        // Decoding took a moment: a word is heard from its first letter all the same. A device that comes late joins in.
        var from = voice.Seeks == 0 && voice.Position < 0.5 ? 0 : voice.Position;
        Jump(from);
        (left, right) = Sides(voice, from > 0 || voice.Stopped || voice.Paused ? 0 : voice.Volume * level);
    }

    public void Free() => Voice = null;

    public void Render(Span<float> mix, float level, bool held)
    {
        var voice = Voice!;
        var drift = voice.Loop || voice.Ended ? 0 : (played / reader.Rate) - voice.Position;
        jumps |= seeks != voice.Seeks || drift < -0.5 || (held && drift > 0.1);
        var quiet = voice.Stopped || voice.Paused || held || jumps || Yields;
        var (toLeft, toRight) = Sides(voice, quiet ? 0 : voice.Volume * level);
        if (quiet && left == 0 && right == 0)
        {
            if (voice.Stopped || Yields)
            {
                Free();
            }
            else if (jumps && !held)
            {
                Jump(voice.Position);
            }
            return;
        }
        toLeft = left + Math.Clamp(toLeft - left, -LargestGainStep, LargestGainStep);
        toRight = right + Math.Clamp(toRight - right, -LargestGainStep, LargestGainStep);
        // Half a per cent is not heard as a change of pitch, and brings clocks together that run apart.
        var nudge = Math.Abs(drift) > 0.04 ? 1 - Math.Clamp(drift * 0.05, -0.005, 0.005) : 1;
        var step = Math.Min(voice.Pitch * nudge * reader.Rate / MixDown.Rate, MostSteps);
        Fill((int)(at + (step * MixDown.Block)) + 4, voice.Loop);
        var isOver = filled - spare <= 1 && spare > 0;
        if (voice.EchoDecay > 0 || voice.Distortion > 0 || effects is { IsSounding: true })
        {
            effects ??= new VoiceEffects();
            Resample(effects.Begin(), step, toLeft, toRight);
            effects.Add(mix, voice, isOver);
        }
        else
        {
            Resample(mix, step, toLeft, toRight);
        }
        Shift();
        if (filled - spare <= 1 && spare > 0 && effects is not { IsSounding: true })
        {
            Free();
        }
    }

    private static (float Left, float Right) Sides(Voice voice, float gain) =>
        (gain * Math.Min(1, 1 - voice.Pan), gain * Math.Min(1, 1 + voice.Pan));

    private void Jump(double seconds)
    {
        seeks = Voice!.Seeks;
        jumps = false;
        played = Math.Round(seconds * reader.Rate);
        reader.Seek((long)played);
        // One silent pair before the first, since the curve between two samples looks one back.
        window.AsSpan(0, 2).Clear();
        filled = 1;
        spare = 0;
        at = 1;
    }

    private void Fill(int wanted, bool loop)
    {
        var empty = false;
        while (filled < wanted)
        {
            var got = spare > 0 ? 0 : reader.Read(window.AsSpan(filled * 2, (wanted - filled) * 2));
            if (got == 0 && loop && !empty && spare == 0)
            {
                reader.Seek(0);
                empty = true;
                continue;
            }
            if (got == 0)
            {
                window.AsSpan(filled * 2, (wanted - filled) * 2).Clear();
                spare += wanted - filled;
                filled = wanted;
                return;
            }
            empty = false;
            filled += got;
        }
    }

    private void Resample(Span<float> mix, double step, float toLeft, float toRight)
    {
        var leftStep = (toLeft - left) / MixDown.Block;
        var rightStep = (toRight - right) / MixDown.Block;
        for (var i = 0; i < mix.Length; i += 2)
        {
            left += leftStep;
            right += rightStep;
            var index = (int)at;
            var t = (float)(at - index);
            var near = window.AsSpan((index - 1) * 2, 8);
            mix[i] += left * Curve(near[0], near[2], near[4], near[6], t);
            mix[i + 1] += right * Curve(near[1], near[3], near[5], near[7], t);
            at += step;
        }
        left = toLeft;
        right = toRight;
        played += step * MixDown.Block;
        var loudest = 0f;
        for (var i = 2; i < (int)at * 2; i += 32)
        {
            loudest = Math.Max(loudest, Math.Abs(window[i]));
        }
        Loudness = Math.Max(loudest * (left + right), Loudness * 0.9f);
    }

    // A smooth curve through four samples.
    private static float Curve(float before, float from, float to, float after, float t)
    {
        var slope = (to - before) * 0.5f;
        var bend = before - (2.5f * from) + (2 * to) - (0.5f * after);
        var twist = ((after - before) * 0.5f) + (1.5f * (from - to));
        return (((((twist * t) + bend) * t) + slope) * t) + from;
    }

    private void Shift()
    {
        var gone = Math.Min((int)at - 1, filled);
        window.AsSpan(gone * 2, (filled - gone) * 2).CopyTo(window);
        filled -= gone;
        at -= gone;
    }
}
