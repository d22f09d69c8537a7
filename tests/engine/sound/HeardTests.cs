namespace Velundra.Tests.Engine.Sound;

/// <summary>Listens to the app's own films, tunes and books through the mixer, as a child does.</summary>
[Collection("engine")]
public sealed class HeardTests : IDisposable
{
    private readonly Play play = new();
    private readonly Ear ear;

    public HeardTests() => ear = new Ear(play);

    public static TheoryData<string> Films => [.. AppSounds.Films];

    public static TheoryData<string> Tunes => [.. AppSounds.Tunes];

    public void Dispose()
    {
        ear.Dispose();
        play.Dispose();
    }

    [Theory]
    [MemberData(nameof(Films))]
    public void A_film_is_heard_from_its_beginning_and_wherever_a_finger_puts_it(string file)
    {
        var player = Show(file);
        player.Play();
        Assert.True(ear.Hear(4) > -45, "It begins in silence.");

        player.Time = player.Length / 2;
        Assert.True(ear.Hear(4) > -45, "It is silent in its middle.");

        player.Stop();
        player.Play();
        Assert.True(ear.Hear(4) > -45, "It is silent when it begins again.");
    }

    [Theory]
    [MemberData(nameof(Tunes))]
    public void A_tune_is_music_and_is_heard_round_after_round(string file)
    {
        var tune = SoundClip.FromFile(file, Path.Combine(Content.Root, file));
        Assert.Equal(SoundGroup.Music, tune.Group);
        var source = new SceneObject("Music").Add<AudioSource>();
        (source.Loop, source.Time) = (true, tune.Length - 1);
        source.Play(tune);
        source.Time = tune.Length - 1;

        Assert.True(ear.Hear(1) > -60, "Its end is silent.");
        Assert.True(ear.Hear(4) > -45, "It is silent in the second round.");
    }

    [Fact]
    public void Effects_with_notes_keep_to_the_key_of_the_music()
    {
        float Pitch(string tune, string effect)
        {
            var music = Sounding(tune, loops: true);
            var pitch = new Voice(Content.Sound(effect), SoundGroup.Effects).OwnPitch;
            music.Destroy();
            return pitch;
        }
        Assert.Equal(1, Pitch("music/toys", "effects/right"));
        Assert.Equal(MathF.Pow(2, 2 / 12f), Pitch("music/town", "effects/right"), 0.001f);
    }

    [Theory]
    [InlineData("music", "tune")]
    [InlineData("effects", "effect")]
    [InlineData("voice", "voice")]
    [InlineData("music effects", "tune effect")]
    [InlineData("music effects voice", "tune effect voice film")]
    public void The_familys_switches_silence_what_they_name_and_nothing_else(string off, string silent)
    {
        (Mixer.MusicOn, Mixer.EffectsOn, Mixer.VoiceOn) = (!off.Contains("music"), !off.Contains("effects"), !off.Contains("voice"));
        var heard = new List<string>();
        foreach (var (kind, begin) in new (string, Func<SceneObject>)[]
        {
            ("tune", () => Sounding("music/playful", loops: true)),
            ("effect", () => Sounding("effects/win")),
            ("voice", () => Sounding("keys/intro1")),
            ("film", () => { var player = Show(AppSounds.Films.First()); player.Play(); return player.Object; }),
        })
        {
            ear.Hear(0.1f);
            var thing = begin();
            if (ear.Hear(1.5f) < -80)
            {
                heard.Add(kind);
            }
            thing.Destroy();
            ear.Hear(2);
        }

        Assert.Equal(silent.Split(' '), heard);
    }

    private static SceneObject Sounding(string name, bool loops = false)
    {
        var source = new SceneObject(name).Add<AudioSource>();
        source.Loop = loops;
        source.Play(Content.Sound(name, "games/skill/keys"));
        return source.Object;
    }

    private static FilmPlayer Show(string file)
    {
        var screen = new SceneObject("Screen");
        screen.Add<Canvas>();
        var place = new SceneObject("Film", screen);
        place.Add<Element>().SizeDelta = new Vector2(1920, 1080);
        var player = place.Add<FilmPlayer>();
        player.Film = Velundra.Engine.Film.FromFile(file, Path.Combine(Content.Root, file));
        return player;
    }
}
