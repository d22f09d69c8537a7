/*
 * Lays files into a temporary root, opens Content on it and checks how files get their names,
 * which of several wins, and how pictures are loaded, dropped and changed. Put has to write the
 * files before Content.Open, which takes stock of them; later changes are noticed after
 * Content.Watch and passed on by Content.Frame. Content and Log are static, so Dispose takes Note,
 * which collects the errors, off the log and opens Content without the root again.
 */
using System.IO.Compression;

namespace Velundra.Tests.Engine.Files;

[Collection("engine")]
public sealed class ContentTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly List<string> errors = [];

    public ContentTests()
    {
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Content.Open();
        Directory.Delete(root, recursive: true);
    }

    [Fact]
    public void Files_are_known_by_their_feature_and_name()
    {
        // A name is the feature's folder and what follows the kind's folder, without the ending:
        // games/skill/keys/pictures/workshop.webp becomes keys/workshop. The files may be empty,
        // as nothing is decoded here.
        Put("games/skill/keys/pictures/workshop.webp", []);
        Put("kit/Audio/sounds/CorrectVoices/CorrectVoice1.ogg", []);
        Put("games/skill/keys/KeysGame.xml", "<Scene/>"u8.ToArray());
        Put("games/skill/keys/lines.tsv", "سلام"u8.ToArray());
        Put("games/skill/keys/drawings.js", []);
        Put("bin/Debug/keys/Old.xml", []);
        Content.Open(root);

        Assert.True(Content.HasPicture("keys/workshop"));
        Assert.True(Content.HasSound("Audio/CorrectVoices/CorrectVoice1"));
        var scene = Content.Scene("KeysGame");
        Assert.Equal(("games/skill/keys", "<Scene/>"), (scene?.Folder, scene?.Text));
        Assert.Equal("سلام", Content.Text("keys/lines"));
        Assert.Null(Content.Text("keys/drawings"));
        // Only KeysGame counts, for Old.xml lies below bin.
        Assert.Single(Content.All(ContentKind.Scene));
    }

    [Fact]
    public void A_table_is_the_same_whatever_it_was_edited_with()
    {
        // Has both kinds of line end, a comment, an empty line and a space after the 3. The tab
        // after that space opens a third cell, so hat gets an empty remark and not just two cells.
        Put("games/hats/hats.tsv", "# name\tcount\tremark\r\nhat\t3 \t\r\n\r\ncap\t4\tnew\n"u8.ToArray());
        Content.Open(root);

        Assert.Equal([["hat", "3", ""], ["cap", "4", "new"]], Content.Table("hats/hats"));
        Assert.Empty(Content.Table("hats/caps"));
    }

    /// <summary>Not so what an older version has left there, over which this one was unpacked.</summary>
    [Fact]
    public void What_families_have_in_one_archive_is_there_as_if_it_lay_beside_it()
    {
        Put("games/keys/films/lesson.webm", [1]);
        // One byte and no scene: if this file won over the archive's, the text below would differ.
        Put("games/keys/KeysGame.xml", [1]);
        Put("games/OldGame.xml", "<Scene/>"u8.ToArray());
        using (var archive = ZipFile.Open(Path.Combine(root, "all.zip"), ZipArchiveMode.Create))
        {
            using var writer = new StreamWriter(archive.CreateEntry("games/keys/KeysGame.xml", CompressionLevel.NoCompression).Open());
            writer.Write("<Scene/>");
        }
        Content.Open(root);

        Assert.Equal("<Scene/>", Content.Scene("KeysGame")?.Text);
        // OldGame.xml lies only on the disk and is left out, though the film there is still found.
        Assert.Single(Content.All(ContentKind.Scene));
        Assert.True(File.Exists(Content.Find(ContentKind.Film, "keys/lesson")?.PlaceOnDisk));
    }

    [Fact]
    public void An_archive_that_was_cut_off_is_told_and_leaves_the_rest_in_its_place()
    {
        Put("games/keys/lines.tsv", [1]);
        // Begins like a zip and breaks off, so it cannot be opened; the loose files then count as
        // if there were no archive.
        Put("all.zip", [.. "PK"u8, 3, 4, 0, 0]);
        Content.Open(root);
        Assert.False(Content.HasScene("KeysGame"));
        Assert.NotNull(Content.Text("keys/lines"));
        Assert.Contains("all.zip", Assert.Single(errors));
    }

    [Theory]
    [InlineData("none/there", null)]
    [InlineData("game/broken", "no picture at all")]
    public void A_missing_or_broken_picture_is_told_once_and_the_game_goes_on(string name, string? bytes)
    {
        if (bytes is not null)
        {
            Put("game/pictures/broken.webp", System.Text.Encoding.ASCII.GetBytes(bytes));
        }
        Content.Open(root);
        for (var i = 0; i < 3; i++)
        {
            // Even without a usable file there is an image to show, and asking three times must
            // leave one error.
            Assert.True(Content.Picture(name).Image.Width > 50);
        }
        Assert.Contains(name, Assert.Single(errors));
    }

    [Fact]
    public void Pictures_stay_while_a_scene_uses_them_and_go_afterwards()
    {
        // These are PNG bytes under a webp name: the content decides how it is read, not the
        // ending.
        Put("game/pictures/red.webp", Drawn(SKColors.Red, 300, 200));
        Put("game/pictures/blue.png", Drawn(SKColors.Blue, 50, 60));
        Content.Open(root);
        var (red, blue) = (Content.Picture("game/red"), Content.Picture("game/blue"));
        var preparation = Content.Prepare(["game/red", "game/blue"]);
        Eventually.True(() => preparation.IsDone);
        var (firstRed, firstBlue) = (red.Image, blue.Image);

        Content.BeginScene();
        for (var i = 0; i < 100; i++)
        {
            // Only blue is asked for in these frames, so red's image is let go and made anew when
            // next wanted.
            Content.Frame();
            _ = blue.Image;
        }
        Assert.Same(firstBlue, blue.Image);
        Assert.NotSame(firstRed, red.Image);
        Assert.Equal((300, 200, SKColors.Red), (red.Width, red.Height, Pixel(red)));
    }

    [Fact]
    public void An_edited_picture_changes_while_it_is_shown()
    {
        Put("game/pictures/ball.png", Drawn(SKColors.Red, 20, 20));
        Content.Open(root);
        var ball = Content.Picture("game/ball");
        Assert.Equal(SKColors.Red, Pixel(ball));

        Content.Watch();
        var changed = new List<string>();
        // The method group below makes a new delegate, but two with the same list and method are
        // equal, so the -= finds this one.
        Content.Changed += changed.AddRange;
        Put("game/pictures/ball.png", Drawn(SKColors.Lime, 30, 20));
        Put("game/pictures/new.png", Drawn(SKColors.Lime, 30, 20));
        Eventually.True(() =>
        {
            // Changes are told from within Content.Frame, so waiting without it would not see
            // them.
            Content.Frame();
            return changed.Count == 2;
        });
        Content.Changed -= changed.AddRange;
        Assert.Equal((30, SKColors.Lime), (ball.Width, Pixel(ball)));
        Assert.True(Content.HasPicture("game/new"));
    }

    private static byte[] Drawn(SKColor color, int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(color);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    private static SKColor Pixel(Picture picture)
    {
        using var bitmap = SKBitmap.FromImage(picture.Image);
        return bitmap.GetPixel(10, 10);
    }

    private void Put(string path, byte[] bytes)
    {
        var place = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllBytes(place, bytes);
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
        {
            errors.Add(text);
        }
    }
}
