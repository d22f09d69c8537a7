using Velundra.Engine;
using Xunit;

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
    public void TheMouthMovesWithTheWords()
    {
        var clip = TestClips.Get("words");

        foreach (var (moment, speaks) in new[] { (0.1f, true), (0.5f, true), (0.7f, false), (0.95f, false), (1.3f, true), (1.8f, false), (2.5f, false) })
        {
            Assert.True(clip.LoudnessAt(moment) > 0.5f == speaks, $"At {moment} s the loudness is {clip.LoudnessAt(moment)}.");
        }
    }
}
