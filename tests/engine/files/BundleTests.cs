/*
 * Packs a small game into a bundle, opens it in a program with other content and checks what it
 * adds and why it may be refused. The constructor writes the sources of two games, opens Content
 * on them and packs only games/fish, as Pack takes its files from the opened Content. BeElsewhere
 * swaps in content without that game, which a test needs before the bundle can be accepted.
 * Content and the mounted bundles are static, so Dispose puts both back before it deletes the
 * folder.
 */
using System.IO.Compression;

namespace Velundra.Tests.Engine.Files;

[Collection("engine")]
public sealed class BundleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bundle").FullName;

    public BundleTests()
    {
        Put("src/games/fish/FishGame.xml", "<Scene name='FishGame'/>");
        Put("src/games/fish/FishGame.cs", "code stays at home");
        Put("src/games/fish/sounds/splash.ogg", "new");
        Put("src/games/fish/sounds/bell.ogg", "other");
        Put("src/games/boat/BoatGame.xml", "<Scene name='BoatGame'/>");
        Content.Open(Path.Combine(folder, "src"));
        Bundle.Pack(Place, "fish", 4, "games/fish");
    }

    private string Place => Path.Combine(folder, "fish");

    public void Dispose()
    {
        Bundle.UnmountAll();
        Content.Open();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_bundle_adds_its_scenes_and_replaces_nothing_that_is_there()
    {
        BeElsewhere();
        var bundle = Bundle.Open(Place)!;
        Assert.Equal(("fish", 4, "FishGame"), (bundle.Name, bundle.Version, Assert.Single(bundle.Scenes)));
        Assert.False(Content.HasScene("FishGame"));

        bundle.Mount();
        var splash = Content.Find(ContentKind.Sound, "fish/splash")!;
        Assert.Equal("games/fish", Content.Scene("FishGame")?.Folder);
        Assert.Equal("new", splash.ReadText());
        // Both have fish/bell: the bundle's says other, the program's own says kept and wins.
        Assert.Equal("kept", Content.Find(ContentKind.Sound, "fish/bell")!.ReadText());

        Bundle.UnmountAll();
        Assert.False(Content.HasScene("FishGame"));
        Assert.Null(Content.Find(ContentKind.Sound, "fish/splash"));
        // A file found earlier can still be read after its bundle was unmounted.
        Assert.Equal("new", splash.ReadText());
    }

    [Theory]
    [InlineData("games/fish/Fish.dll", "neither scene")]
    [InlineData("games/fish/sounds/../../../evil.ogg", "outside")]
    [InlineData("/etc/fish/Evil.xml", "outside")]
    [InlineData("games/fish/sounds/unlisted.ogg", "damaged")]
    public void A_bundle_with_anything_strange_in_it_is_refused(string entry, string problem)
    {
        // The archive is written when it is disposed, so this block has to end before Problem
        // reads it. Of the entries, games/fish/sounds/../../../evil.ogg climbs to evil.ogg,
        // outside games/fish, while unlisted.ogg has a good kind and place but came after the
        // packing.
        using (var archive = ZipFile.Open(Place, ZipArchiveMode.Update))
        {
            using var stream = archive.CreateEntry(entry).Open();
            stream.Write("strange"u8);
        }
        Assert.Contains(problem, Bundle.Problem(Place));
    }

    [Fact]
    public void A_bundle_that_wants_too_much_is_refused()
    {
        // The program here has the scene itself.
        Assert.Contains("FishGame", Bundle.Problem(Place));

        Bundle.Pack(Place, "fish", int.MaxValue, "games/fish");
        var picture = Path.Combine(folder, "src/games/fish/pictures/sea.png");
        Directory.CreateDirectory(Path.GetDirectoryName(picture)!);
        using (var sea = new SKBitmap(new SKImageInfo(20_000, 1000, SKColorType.Gray8)))
        using (var file = File.Create(picture))
        {
            sea.Encode(file, SKEncodedImageFormat.Png, 10);
        }
        Content.Open(Path.Combine(folder, "src"));
        // Pack itself refuses a picture of 20,000 by 1000, twenty million pixels, while the
        // version is refused only by the reader. The other place leaves the bundle with version
        // int.MaxValue as it is for the check below.
        Assert.Throws<InvalidDataException>(() => Bundle.Pack(Place + "2", "fish", 1, "games/fish"));

        BeElsewhere();
        Assert.Contains("version", Bundle.Problem(Place));
    }

    [Fact]
    public void A_damaged_or_cut_off_bundle_is_refused()
    {
        BeElsewhere();
        var whole = File.ReadAllBytes(Place);
        Assert.Null(Bundle.Problem(Place));

        // The half lacks the zip's directory, which stands at the end.
        File.WriteAllBytes(Place, whole[..(whole.Length / 2)]);
        Assert.NotNull(Bundle.Problem(Place));

        // One letter of the sound, which lies there as it is.
        var at = whole.AsSpan().IndexOf("new"u8);
        // The length stays the same and the zip's directory is whole, so only a check of the
        // content can notice it.
        whole[at] = (byte)'N';
        File.WriteAllBytes(Place, whole);
        Assert.NotNull(Bundle.Problem(Place));
        Assert.NotNull(Bundle.Problem(Place + ".missing"));
    }

    /// <summary>A program without that game.</summary>
    private void BeElsewhere()
    {
        Put("other/fish/sounds/bell.ogg", "kept");
        Content.Open(Path.Combine(folder, "other"));
    }

    private void Put(string path, string text)
    {
        var place = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }
}
