namespace Velundra.Tests.Engine.Sound;

/// <summary>Listens to what would reach the loudspeaker.</summary>
public class MixDownTests
{
    private readonly MixDown mix = new();

    [Theory]
    [InlineData("beep", 480, 1)]
    [InlineData("beep", 480, 0.5f)]
    [InlineData("beep", 480, 1.7f)]
    [InlineData("tune", 400, 1)]
    public void ALoopSoundsAtItsPitchAndHasNoSeam(string clip, int tone, float pitch)
    {
        var voice = Begin(clip, pitch);
        voice.Loop = true;

        var heard = Listen(clip == "tune" ? 22 : 2);

        var waves = 0;
        for (var i = 1; i < heard.Length; i++)
        {
            waves += heard[i - 1] < 0 && heard[i] >= 0 ? 1 : 0;
        }
        Assert.Equal(tone * pitch, waves / (heard.Length / (float)MixDown.Rate), 1f);
        AssertNoClick(heard, tone * pitch);
    }

    [Fact]
    public void StoppingPausingAndSeekingDoNotClick()
    {
        var voice = Begin("tune");
        var changes = new Action[]
        {
            () => { },
            () => voice.Paused = true,
            () => voice.Paused = false,
            () => voice.Seek(7.0003),
            () => voice.Volume = 0.2f,
            () => voice.Stopped = true,
        };

        var heard = changes.SelectMany(change =>
        {
            change();
            return Listen(0.1f, voice);
        }).ToArray();

        AssertNoClick(heard, 400);
        Assert.Equal(0, Loudest(heard[^2000..]));
        Assert.Equal(0, Loudest(heard[7000..9000])); // paused
        Assert.True(Loudest(heard[17000..19000]) > 0.2f); // after the seek
    }

    [Theory]
    [InlineData(SoundGroup.Music)]
    [InlineData(SoundGroup.Effects)]
    public void EverythingElseStepsBackWhileZumiSpeaks(object group)
    {
        Begin(new Voice(TestClips.Get("tune"), (SoundGroup)group));
        var before = Loudest(Listen(0.5f));
        Begin(new Voice(Silence(1), SoundGroup.Voice));

        Listen(0.5f);
        var during = Loudest(Listen(0.4f));
        Listen(1.5f);
        var after = Loudest(Listen(0.2f));

        Assert.InRange(during / before, 0.25f, 0.4f);
        Assert.Equal(before, after, 0.02f);
    }

    /// <summary>A place that lies nowhere, a speed divided by no time.</summary>
    [Fact]
    public void WhatIsNoNumberNeitherSilencesTheOthersNorEndsTheVoice()
    {
        var voice = Begin("tune");
        var before = Loudest(Listen(0.2f, voice));

        (voice.Volume, voice.Pitch, voice.Pan) = (float.NaN, float.NaN, float.NaN);

        Assert.Equal(before, Loudest(Listen(0.2f, voice)), 0.05f);
        Assert.Equal(0.4, voice.Position, 0.01);
    }

    [Fact]
    public void OfManyEffectsThreeAreHeardTheNewestAmongThem()
    {
        var begun = new List<Voice>();
        // Whole waves lie between them, so that what is heard at once adds up.
        float LoudestWith(float volume)
        {
            begun.Add(Begin(new Voice(TestClips.Get("tune"), SoundGroup.Effects) { Volume = volume }));
            Listen(0.08f, [.. begun]);
            return Loudest(Listen(0.08f, [.. begun]));
        }
        var one = LoudestWith(0.05f);
        for (var i = 0; i < 4; i++)
        {
            LoudestWith(0.05f);
        }

        Assert.Equal(one * 4, LoudestWith(0.1f), one / 5);
    }

    [Fact]
    public void AnEchoComesBackAfterItsTimeAndOutlivesTheClip()
    {
        var voice = Begin("beep");
        (voice.EchoDelay, voice.EchoDecay) = (0.7f, 0.5f);

        var heard = Listen(2.6f, voice);

        var before = Loudest(Part(0.2f, 0.4f));
        Assert.Equal(0, Loudest(Part(0.55f, 0.65f)), 0.01f);
        Assert.Equal(before / 2, Loudest(Part(0.8f, 1.1f)), 0.03f);
        Assert.Equal(before / 4, Loudest(Part(1.5f, 1.8f)), 0.03f);

        float[] Part(float from, float to) => heard[(int)(from * MixDown.Rate)..(int)(to * MixDown.Rate)];
    }

    [Fact]
    public void ThirtySoundsAtOnceAreNeitherCutOffNorGarbage()
    {
        for (var i = 0; i < 30; i++)
        {
            Begin("beep", 1 + (i * 0.01f)).Loop = true;
        }
        var block = new float[MixDown.Block * 2];
        mix.Render(block);
        var garbage = 0L;
        var loudest = 0f;
        for (var i = 0; i < 400; i++)
        {
            garbage -= GC.GetAllocatedBytesForCurrentThread();
            mix.Render(block);
            garbage += GC.GetAllocatedBytesForCurrentThread();
            loudest = Math.Max(loudest, Loudest(block));
        }

        Assert.Equal(0, garbage);
        Assert.InRange(loudest, 0.5f, 0.9999f);
    }

    private static SoundClip Silence(float seconds) => SoundClip.FromSamples("silence", new float[(int)(seconds * 8000)], 1, 8000);

    private Voice Begin(string clip, float pitch = 1) => Begin(new Voice(TestClips.Get(clip), SoundGroup.Music) { Pitch = pitch });

    private Voice Begin(Voice voice)
    {
        voice.Reader = voice.Clip.OpenReader();
        mix.Begin(voice);
        return voice;
    }

    /// <summary>The left ear, while the game's clock runs beside it.</summary>
    private float[] Listen(float seconds, params Voice[] voices)
    {
        var heard = new float[(int)(seconds * MixDown.Rate / MixDown.Block) * MixDown.Block];
        var block = new float[MixDown.Block * 2];
        for (var at = 0; at < heard.Length; at += MixDown.Block)
        {
            mix.LastTick = System.Diagnostics.Stopwatch.GetTimestamp();
            mix.Render(block);
            for (var i = 0; i < MixDown.Block; i++)
            {
                heard[at + i] = block[i * 2];
            }
            foreach (var voice in voices)
            {
                voice.Advance(MixDown.Block / (float)MixDown.Rate);
            }
        }
        return heard;
    }

    private static float Loudest(float[] samples) => samples.Max(Math.Abs);

    /// <summary>A click is a corner: between neighbours, the slope changes more than in any wave of the tone.</summary>
    private static void AssertNoClick(float[] samples, float tone)
    {
        var turn = 2 * MathF.PI * tone / MixDown.Rate;
        var sharpest = (Loudest(samples) * turn * turn * 1.5f) + 0.006f;
        for (var i = 2; i < samples.Length; i++)
        {
            var corner = Math.Abs(samples[i] - (2 * samples[i - 1]) + samples[i - 2]);
            Assert.True(corner < sharpest, $"A click of {corner:0.000} at {i / (float)MixDown.Rate:0.000} s; {sharpest:0.000} is smooth.");
        }
    }
}
