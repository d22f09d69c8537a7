namespace Velundra.Tests.Engine.Sound;

/// <summary>Without a loudspeaker, every sound takes its time on the game's clock.</summary>
[Collection("engine")]
public sealed class AudioSourceTests : IDisposable
{
    private readonly SoundClip words = TestClips.Get("words"); // 2 s
    private readonly SoundClip beep = TestClips.Get("beep"); // 0.5 s
    private readonly AudioSource source;

    public AudioSourceTests()
    {
        Game.Begin(new GameSetup());
        source = new SceneObject("Zumi").Add<AudioSource>();
    }

    public void Dispose() => Game.End();

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void AVoiceEndsAfterItsLength(float pitch, float seconds)
    {
        source.Pitch = pitch;
        source.Play(words);

        Assert.True(source.IsPlaying);
        Assert.Equal(seconds, SecondsToTheEnd(), 0.05f);
        Assert.Equal(0, source.Time);
    }

    [Fact]
    public void OneShotsCountAsPlayingAndOutliveTheClip()
    {
        source.Play(beep);
        source.PlayOneShot(words);
        source.Clip = null;

        Assert.Equal(2, SecondsToTheEnd(), 0.05f);
    }

    [Fact]
    public void Nobody_talks_into_anybodys_words()
    {
        var other = new SceneObject("Narrator").Add<AudioSource>();
        source.Group = other.Group = SoundGroup.Voice;
        source.Play(words);
        Run(0.5f);
        Sounds.PlayAt(beep);
        Assert.True(source.IsPlaying);

        other.Play(words);

        Assert.False(source.IsPlaying);
        Assert.True(other.IsPlaying);
    }

    [Fact]
    public void The_music_of_a_scene_that_goes_sinks_slowly()
    {
        (source.Group, source.Loop, source.Volume) = (SoundGroup.Music, true, 0.5f);
        source.Play(words);
        Run(0.2f);
        source.Object.Destroy();
        float HeardIn(float seconds)
        {
            var loudest = 0f;
            for (var time = 0f; time < seconds; time += 0.05f)
            {
                Run(0.05f);
                loudest = Math.Max(loudest, Sounds.Loudness(_ => true));
            }
            return loudest;
        }

        Assert.True(HeardIn(0.5f) > 0);
        Run(0.5f);
        Assert.Equal(0, HeardIn(2));
    }

    [Fact]
    public void A_tune_goes_on_in_the_next_place_and_where_it_was_left()
    {
        var tune = TestClips.Get("tune"); // 20 s
        AudioSource Enter()
        {
            var music = new SceneObject("Music").Add<AudioSource>();
            (music.Group, music.Loop) = (SoundGroup.Music, true);
            music.Play(tune);
            return music;
        }
        var first = Enter();
        Run(3);
        first.Object.Destroy();
        Run(0.1f);

        var second = Enter();
        Assert.Equal(3.1f, second.Time, 0.1f);
        Run(1);
        second.Object.Destroy();
        Run(5);

        Assert.InRange(Enter().Time, 4, 6);
    }

    [Fact]
    public void PausedSoundsGoOnWhereTheyWere()
    {
        source.Play(words);
        Run(0.5f);
        source.Pause();
        Run(5);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, source.Loudness);

        source.Play();

        Assert.Equal(0.5f, source.Time, 0.02f);
        Assert.Equal(1.5f, SecondsToTheEnd(), 0.05f);
    }

    /// <summary>Else all touches of that time would sound together when it goes on.</summary>
    [Fact]
    public void What_begins_beside_a_paused_clip_is_heard_at_once()
    {
        source.Play(words);
        Run(0.5f);
        source.Pause();
        source.PlayOneShot(beep);

        Assert.Equal(0.5f, SecondsToTheEnd(), 0.05f);
        Assert.Equal(0.5f, source.Time, 0.02f);
    }

    [Fact]
    public void ALoopRunsUntilStoppedAndSeeksWithinItself()
    {
        source.Loop = true;
        source.Time = 1.5f;
        source.Play(words);
        source.Time = 1.5f;
        Run(601);
        Assert.Equal(0.5f, source.Time, 0.05f);

        source.Loop = false;
        Assert.Equal(1.5f, SecondsToTheEnd(), 0.05f);
    }

    [Fact]
    public void ANewClipStopsTheOldAndWaitsForPlay()
    {
        source.Play(words);
        source.Clip = words;
        Assert.True(source.IsPlaying);

        source.Clip = beep;
        Assert.False(source.IsPlaying);

        source.Play();
        Assert.Equal(0.5f, SecondsToTheEnd(), 0.05f);
    }

    [Fact]
    public void SwitchingTheObjectOffIsSilenceAndOnStartsAgain()
    {
        source.Clip = words;
        source.PlayOnStart = true;
        Run(0.1f);
        Assert.True(source.IsPlaying);

        source.Object.ActiveSelf = false;
        source.PlayOneShot(beep);
        Assert.False(source.IsPlaying);

        source.Object.ActiveSelf = true;
        Assert.True(source.IsPlaying);
        source.Object.Destroy();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void TheMouthMovesAndTheVolumeFades()
    {
        source.Play(words);
        source.FadeTo(0, 0.5f);
        Run(0.25f);
        Assert.True(source.Loudness > 0.5f);
        Assert.Equal(0.5f, source.Volume, 0.04f);

        Run(0.55f);
        Assert.True(source.Loudness < 0.1f); // between two words
        Assert.Equal(0, source.Volume);
        Assert.True(source.IsPlaying);
    }

    private static void Run(float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            Game.Frame();
        }
    }

    private float SecondsToTheEnd()
    {
        var start = Clock.Now;
        while (source.IsPlaying && Clock.Now - start < 60)
        {
            Game.Frame();
        }
        return (float)(Clock.Now - start);
    }
}
