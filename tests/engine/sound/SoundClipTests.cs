using Velundra.Engine;
using Xunit;

namespace Velundra.Tests.Engine.Sound;

public class SoundClipTests
{
    [Theory]
    [InlineData("beep", 0.5f, "")]
    [InlineData("words", 2, "zumi")]
    [InlineData("tune", 20, "")]
    public void LengthAndSpeakerAreKnownWithoutDecoding(string name, float length, string speaker)
    {
        var clip = TestClips.Get(name);

        Assert.Equal(length, clip.Length, 0.0001f);
        Assert.Equal(speaker, clip.Speaker);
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
}
