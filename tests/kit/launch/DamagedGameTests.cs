using System.IO.Compression;
using System.Text;
using Velundra.Kit;

namespace Velundra.Tests.Kit.Launch;

/// <summary>A disk has spoilt one file of the installed app, which lies in one archive.</summary>
public sealed class DamagedGameTests : IDisposable
{
    private const string Hub = """
        <Scene name="Category" gamesReturn="yes">
          {0}
          <Object name="Spoilt" at="-6 -3"><BoxCollider size="2 2" isTrigger="true" /><Tappable click="{1}(SpoiltGame)" /></Object>
          <Object name="Good" at="6 -3"><BoxCollider size="2 2" isTrigger="true" /><Tappable click="{1}(GoodGame)" /></Object>
        </Scene>
        """;

    private readonly TestContent content = new(["kit"]);

    public void Dispose() => content.Dispose();

    /// <summary>Every button is tried twice: what was asked for in vain must not hold up anything.</summary>
    [Theory]
    [InlineData("<Use template=\"Launcher\" />", "Launcher.OnPurchaseButtonClick")]
    [InlineData("<Object name=\"Chooser\"><OpensOnce /></Object>", "Chooser.Choose")]
    [InlineData("<Use template=\"Launcher\" /><Object name=\"Chooser\"><OpensOnce /></Object>", "Chooser.Choose")]
    public void A_game_that_cannot_be_read_leaves_the_child_where_it_is_and_all_others_open(string chooser, string choose)
    {
        Pack(
            ("hub/Category.xml", string.Format(Hub, chooser, choose)),
            ("games/skill/spoilt/SpoiltGame.xml", "<Scene name=\"SpoiltGame\"><Object name=\"Spoilt\" /></Scene>"),
            ("games/skill/spoilt/catalogue.tsv", "SpoiltGame\tskill\tخراب\t\t\n"),
            ("games/skill/good/GoodGame.xml", "<Scene name=\"GoodGame\"><Object name=\"Good\" /></Scene>"),
            ("games/skill/good/catalogue.tsv", "GoodGame\tskill\tخوب\t\t\n"));
        using var play = new Play("Category");
        KindWord.Listen();
        play.Tap(Find.Named("Spoilt")!);
        play.RunUntil(() => Sounds.Said?.Name == "launch/broken", "a kind word", 3);
        Assert.Equal("Category", Scenes.Active.Name);
        play.Run(7);
        Assert.Contains(play.TakeErrors(), error => error.Contains("SpoiltGame"));
        play.Tap(Find.Named("Good")!);
        play.RunUntil(() => Scenes.Active.Name == "GoodGame", "the other game", 3);
    }

    /// <summary>Then the family is told at the start, before a child finds nothing but broken games.</summary>
    [Fact]
    public void What_every_game_needs_is_looked_through_at_the_start()
    {
        Pack(("kit/frame/GameFrame.xml", "<Part><Object name=\"Spoilt\" /></Part>"), ("games/skill/spoilt/SpoiltGame.xml", "<Scene name=\"Spoilt\" />"));
        Content.Check("hub");
        Assert.Null(Content.Damaged);
        Content.Check("hub", "kit");
        Assert.Equal("kit/frame/GameFrame.xml", Content.Damaged);
    }

    /// <summary>Among them, whatever says "Spoilt" in a scene is changed by one letter.</summary>
    private static void Pack(params (string Place, string Text)[] files)
    {
        var place = Path.Combine(Content.Root, "all.zip");
        // This also waits for the thread that looks through the folder: it would open the archive while that is being written.
        var others = new[] { ContentKind.Scene, ContentKind.Sound, ContentKind.Picture }.SelectMany(Content.All).Where(file => files.All(one => one.Place != file.Path)).ToList();
        using (var archive = ZipFile.Open(place, ZipArchiveMode.Create))
        {
            foreach (var file in others)
            {
                archive.CreateEntryFromFile(file.PlaceOnDisk!, file.Path, CompressionLevel.NoCompression);
            }
            foreach (var (name, text) in files)
            {
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }
        var bytes = File.ReadAllBytes(place);
        var spoilt = "<Object name=\"Spoilt\" />"u8;
        for (var at = 0; bytes.AsSpan(at).IndexOf(spoilt) is >= 0 and var next; at++)
        {
            at += next;
            bytes[at + 2]++;
        }
        File.WriteAllBytes(place, bytes);
        Content.Open(Content.Root);
    }
}

/// <summary>As many rooms do it: whoever has chosen is deaf from then on.</summary>
public sealed class OpensOnce : Component
{
    private bool hasChosen;

    public void Choose(string scene)
    {
        if (!hasChosen)
        {
            hasChosen = true;
            Scenes.Load(scene);
        }
    }
}
