/*
 * Checks film playback in a running game, by the player's state, its events and the colour it
 * draws. The constructor has ffmpeg make the film, so ffmpeg must be on the path, and then puts
 * the player on an element below a canvas. The three events are written to one list in the order
 * they come. Tests move time on with play.Run and look at the picture through Shown.
 */
namespace Velundra.Tests.Engine.Films;

using Film = Velundra.Engine.Film;

/// <summary>Plays a small film of two seconds: red in its first, blue in its second, with a tone.</summary>
[Collection("engine")]
public sealed class FilmPlayerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("films").FullName;
    private readonly Play play = new();
    private readonly FilmPlayer player;
    private readonly List<string> heard = [];

    public FilmPlayerTests()
    {
        Make("good.webm", "-t", "2");
        var screen = new SceneObject("Screen");
        screen.Add<Canvas>();
        var place = new SceneObject("Film", screen);
        place.Add<Element>().SizeDelta = new Vector2(1920, 1080);
        player = place.Add<FilmPlayer>();
        player.Prepared += () => heard.Add("prepared");
        player.Ended += () => heard.Add("ended");
        player.Failed += () => heard.Add("failed");
    }

    private string Good => Path.Combine(folder, "good.webm");

    public void Dispose()
    {
        play.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void It_plays_holds_seeks_ends_and_begins_again()
    {
        player.Film = Film.FromFile("good", Good);
        player.Play();
        Assert.True(player.IsPlaying);
        play.Run(0.5f);
        Assert.Equal(2, player.Length, 0.1f);
        Assert.Equal(SKColors.Red, Shown());
        // The time may lag behind the half second that ran, since opening the film can cost some
        // of it.
        Assert.InRange(player.Time, 0.3f, 0.55f);

        player.Pause();
        var held = player.Time;
        play.Run(1);
        Assert.Equal((held, false), (player.Time, player.IsPlaying));

        // The player is paused here, and a seek must still bring the picture of the new time,
        // which lies in the blue second.
        player.Time = 1.5f;
        play.Run(0.05f);
        Assert.Equal(SKColors.Blue, Shown());
        player.Play();
        // From 1.5 only 0.5 seconds are left, so 0.7 runs past the end. Neither the pause nor the
        // seek may report "prepared" again.
        play.Run(0.7f);
        Assert.Equal(["prepared", "ended"], heard);
        Assert.False(player.IsPlaying);

        // Play after the end starts from the beginning, so the picture is red again.
        player.Play();
        play.Run(0.2f);
        Assert.Equal(SKColors.Red, Shown());
        player.Object.ActiveSelf = false;
        Assert.False(player.IsPlaying);
    }

    [Theory]
    [InlineData("nothing.webm", "")]
    [InlineData("words.webm", "this is no film")]
    // A list of other files in a film's clothes must not open them.
    [InlineData("list.webm", "ffconcat version 1.0\nfile good.webm\n")]
    public void What_is_no_film_is_told_and_nothing_waits_for_it(string name, string text)
    {
        var file = Path.Combine(folder, name);
        // Without a text no file is written, which is the case of a missing film. The list names
        // good.webm, which does exist, so opening the list would play instead of failing.
        if (text.Length > 0)
        {
            File.WriteAllText(file, text);
        }
        player.Film = Film.FromFile(name, file);
        player.Play();
        play.Run(0.1f);
        Assert.Equal(["failed"], heard);
        Assert.True(player.HasFailed && !player.IsPlaying);

        // A failure must not stick to the player: the same one takes a good film and plays it.
        player.Film = Film.FromFile("good", Good);
        player.Play();
        play.Run(0.2f);
        Assert.True(player.IsPlaying);
    }

    [Fact]
    public void A_film_that_was_cut_off_ends_where_its_pictures_end()
    {
        Make("long.webm", "-t", "20");
        var bytes = File.ReadAllBytes(Path.Combine(folder, "long.webm"));
        File.WriteAllBytes(Path.Combine(folder, "cut.webm"), bytes[..(bytes.Length / 2)]);
        player.Film = Film.FromFile("cut", Path.Combine(folder, "cut.webm"));
        player.Play();
        // The limit of 14 is less than the 20 seconds of the whole film, so a player that waits
        // for the full length fails here.
        play.RunUntil(() => heard.Contains("ended"), "the end", atMost: 14);
    }

    /// <summary>The middle of what the player draws.</summary>
    private static SKColor Shown()
    {
        using var bitmap = new SKBitmap(64, 36);
        using var canvas = new SKCanvas(bitmap);
        Game.Draw(canvas, 64, 36);
        var seen = bitmap.GetPixel(32, 18);
        // Encoding shifts colours a little, so a pixel such as (250, 10, 5) counts as red. Any
        // other colour is returned as it is and shows up in the failed assertion.
        return seen.Red > 200 && seen.Blue < 60 ? SKColors.Red : seen.Blue > 200 && seen.Red < 60 ? SKColors.Blue : seen;
    }

    private void Make(string name, params string[] length)
    {
        // The inputs are a red picture and a tone of 440 Hz, and from second 1 on a blue box
        // covers the picture. Both sources are endless, so the length given before the output name
        // is what ends the film.
        string[] arguments =
        [
            "-v", "error", "-f", "lavfi", "-i", "color=red:s=64x36:r=30", "-f", "lavfi", "-i", "sine=440",
            "-vf", "drawbox=color=blue:t=fill:enable='gte(t,1)'", "-c:v", "libvpx", "-c:a", "libvorbis", .. length, Path.Combine(folder, name),
        ];
        using var made = System.Diagnostics.Process.Start("ffmpeg", arguments);
        made.WaitForExit();
        Assert.Equal(0, made.ExitCode);
    }
}
