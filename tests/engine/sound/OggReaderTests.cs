namespace Velundra.Tests.Engine.Sound;

/// <summary>Looks for places in long sounds, thousands of times in all, and compares what is heard there with the whole.</summary>
public sealed class OggReaderTests
{
    private const int Places = 120;

    public static TheoryData<string> LongSounds => [.. AppSounds.Films, "library/pool/sounds/5.ogg", "kit/sound/music/sounds/playful.ogg"];

    [Theory]
    [MemberData(nameof(LongSounds))]
    public void Any_place_is_found_and_sounds(string file)
    {
        var sound = AppSounds.Read(file);
        var (whole, channels) = (Samples(sound), OggHeader.Read(new MemoryStream(sound)).Channels);
        var reader = OggReader.Open(new MemoryStream(sound));
        var chance = new Random(1);
        for (var i = 0; i < Places; i++)
        {
            var length = reader.Rate / 4;
            var place = i % 10 == 0 ? 0 : chance.Next((whole.Length / channels) - length - 4000);
            reader.Seek(place);
            var heard = new float[length * 2];
            for (int filled = 0, got; filled < heard.Length; filled += got * 2)
            {
                got = reader.Read(heard.AsSpan(filled));
                Assert.True(got > 0, $"After {place} it has ended.");
            }
            // It begins some hundredths of a second beside the place: what lies well within is heard.
            var edge = reader.Rate / 25;
            var wanted = Loudness(whole.AsSpan((place + edge) * channels, (length - (edge * 2)) * channels));
            Assert.True(Loudness(heard) > (wanted * 0.5f) - 0.005f, $"At {place} it is silent.");
        }
    }

    /// <summary>As on a slider, while the sound's thread goes on reading.</summary>
    [Fact]
    public void A_finger_that_seeks_without_end_is_heard_where_it_stops()
    {
        var sound = AppSounds.Read("kit/sound/music/sounds/playful.ogg");
        var reader = OggReader.Open(new MemoryStream(sound), waits: false);
        var pairs = new float[2048];
        var chance = new Random(1);
        var last = (int)OggHeader.Read(new MemoryStream(sound)).Frames - reader.Rate;
        for (var i = 0; i < 300; i++)
        {
            reader.Seek(chance.Next(last));
            reader.Read(pairs);
        }
        var end = Environment.TickCount64 + 20_000;
        while (Loudness(pairs) < 0.001f && Environment.TickCount64 < end)
        {
            Thread.Sleep(1);
            Assert.True(reader.Read(pairs) > 0);
        }
        Assert.True(Loudness(pairs) >= 0.001f, "It stays silent.");
    }

    private static float[] Samples(byte[] sound)
    {
        using var ogg = new NVorbis.VorbisReader(new MemoryStream(sound));
        var all = new List<float>();
        var piece = new float[8192];
        while (ogg.ReadSamples(piece) is > 0 and var count)
        {
            all.AddRange(piece.AsSpan(0, count));
        }
        return [.. all];
    }

    private static float Loudness(ReadOnlySpan<float> samples)
    {
        var sum = 0f;
        foreach (var sample in samples)
        {
            sum += sample * sample;
        }
        return MathF.Sqrt(sum / samples.Length);
    }
}
