namespace Velundra.Tests.Engine.Sound;

public class SoundClipTests
{
    [Theory]
    [InlineData("beep", 0.5f, SoundGroup.Auto)]
    [InlineData("words", 2, SoundGroup.Voice)]
    [InlineData("tune", 20, SoundGroup.Auto)]
    public void LengthAndGroupAreKnownWithoutDecoding(string name, float length, SoundGroup group)
    {
        var clip = TestClips.Get(name);

        Assert.Equal(length, clip.Length, 0.0001f);
        Assert.Equal(group, clip.Group);
    }

    [Fact]
    public void ATouchThatIsHeardAgainAndAgainIsNeverQuiteTheSame()
    {
        var folder = Path.Combine(Content.Root, "kit/sound/effects/sounds");
        float[] Pitches(string name) => [.. Enumerable.Range(0, 8).Select(_ => new Voice(SoundClip.FromFile(name, Path.Combine(folder, name + ".ogg")), SoundGroup.Effects).OwnPitch)];

        var touches = Pitches("pick");
        Assert.All(touches.Zip(touches.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.All(touches, pitch => Assert.InRange(pitch, 0.95f, 1.05f));
        Assert.All(Pitches("right"), pitch => Assert.Equal(1, pitch)); // it has a tune
    }

    [Fact]
    public void TheMouthMovesWithTheWords()
    {
        var clip = TestClips.Get("words");

        foreach (var (moment, speaks) in new[] { (0.1f, true), (0.5f, true), (0.7f, false), (0.95f, false), (1.3f, true), (1.8f, false), (2.5f, false) })
        {
            Assert.True(clip.LoudnessAt(moment) > 0.5f == speaks, $"At {moment} s the loudness is {clip.LoudnessAt(moment)}.");
        }
    }

    /// <summary>A fault on a worker or on the sound's thread would close the app before a child's eyes.</summary>
    [Theory]
    [InlineData("beep")]
    [InlineData("tune")]
    public void ABrokenDownloadIsOnlySilent(string name)
    {
        var whole = File.ReadAllBytes(TestClips.PathOf(name));
        var chance = new Random(1);
        var pairs = new float[2048];
        for (var round = 0; round < 60; round++)
        {
            var bytes = whole[..chance.Next(whole.Length / 2, whole.Length)];
            for (var i = 0; i < 5; i++)
            {
                bytes[chance.Next(100, bytes.Length)] = (byte)chance.Next(256);
            }
            var clip = SoundClip.FromOgg(name, () => new MemoryStream(bytes));
            if (clip.Length > 0 && clip.OpenReader() is { } reader)
            {
                reader.Seek(5000);
                for (var read = 0; read < 100 && reader.Read(pairs) > 0; read++)
                {
                }
            }
        }
    }
}
