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
    public void A_bundle_brings_its_scenes_on_top_of_what_is_there()
    {
        Put("other/fish/sounds/splash.ogg", "old");
        Content.Open(Path.Combine(folder, "other"));
        var bundle = Bundle.Open(Place)!;
        Assert.Equal(("fish", 4, "FishGame"), (bundle.Name, bundle.Version, Assert.Single(bundle.Scenes)));
        Assert.False(Content.HasScene("FishGame"));

        bundle.Mount();
        var splash = Content.Find(ContentKind.Sound, "fish/splash")!;
        Assert.Equal("games/fish", Content.Scene("FishGame")?.Folder);
        Assert.Equal("new", splash.ReadText());

        Bundle.UnmountAll();
        Assert.False(Content.HasScene("FishGame"));
        Assert.Equal("old", Content.Find(ContentKind.Sound, "fish/splash")!.ReadText());
        Assert.Equal("new", splash.ReadText());
    }

    [Theory]
    [InlineData("games/fish/Fish.dll", "neither scene")]
    [InlineData("games/fish/sounds/../../../evil.ogg", "outside")]
    [InlineData("/etc/fish/Evil.xml", "outside")]
    [InlineData("games/fish/sounds/unlisted.ogg", "damaged")]
    public void A_bundle_with_anything_strange_in_it_is_refused(string entry, string problem)
    {
        using (var archive = ZipFile.Open(Place, ZipArchiveMode.Update))
        {
            using var stream = archive.CreateEntry(entry).Open();
            stream.Write("strange"u8);
        }
        Assert.Contains(problem, Bundle.Problem(Place));
    }

    [Fact]
    public void A_damaged_or_cut_off_bundle_is_refused()
    {
        var whole = File.ReadAllBytes(Place);
        Assert.Null(Bundle.Problem(Place));

        File.WriteAllBytes(Place, whole[..(whole.Length / 2)]);
        Assert.NotNull(Bundle.Problem(Place));

        // One letter of the sound, which lies there as it is.
        var at = whole.AsSpan().IndexOf("new"u8);
        whole[at] = (byte)'N';
        File.WriteAllBytes(Place, whole);
        Assert.NotNull(Bundle.Problem(Place));
        Assert.NotNull(Bundle.Problem(Place + ".missing"));
    }

    private void Put(string path, string text)
    {
        var place = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }
}
