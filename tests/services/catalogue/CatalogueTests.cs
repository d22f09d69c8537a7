/*
 * Checks the catalogue of games, which is read from the catalogue.tsv files beside the scenes. Two
 * tests build a small content folder with TestContent, one full of mistakes and one with a new
 * section, and the third looks at the banners of the real content. What they compare are the
 * problems found, the games listed and the row a player sees.
 */
namespace Velundra.Tests.Services;

public sealed class CatalogueTests
{
    [Fact]
    public void The_check_finds_what_a_child_would_miss()
    {
        using var content = new TestContent(
            ["kit/look"],
            ("games/skill/fish/catalogue.tsv", """
                # scene	section	title	order
                FishGame	skill	ماهی	20	finds=9	house=Fishpond Pond
                FishGame	skill	ماهی
                GoneGame	skil	رفته
                FishPond	inner	FishGame
                FishTank	inner	FishGam
                Crooked line
                FishBowl	skill	ماهی	30	hous=Photo
                """),
            ("games/skill/fish/FishGame.xml", "<Scene name='FishGame'/>"),
            ("games/skill/fish/FishPond.xml", "<Scene name='FishPond'><Object name='Pond'/></Scene>"),
            ("games/skill/fish/FishTank.xml", "<Scene name='FishTank'/>"),
            ("games/skill/fish/pictures/banner.webp", ""),
            ("games/skill/fish/pictures/icon.webp", ""),
            ("games/art/boat/catalogue.tsv", "BoatGame	art		10"),
            ("games/art/boat/BoatGame.xml", "<Scene name='BoatGame'/>"),
            ("games/art/boat/LostGame.xml", "<Scene name='LostGame'/>"));
        Assert.Equal(
            [
                "boat 1: BoatGame has no title",
                "boat 1: BoatGame has no picture banner",
                "boat 1: BoatGame has no picture icon",
                "fish 2: FishGame says finds= without trains=: that counts for nothing",
                "fish 2: Nobody else knows Fishpond",
                "fish 3: FishGame is there twice",
                "fish 4: There is no scene GoneGame",
                "fish 4: There is no section skil, but art, skill, room, film, book, inner, section",
                "fish 6: FishTank is part of FishGam, which is in no catalogue.tsv",
                .. new[] { 7, 8 }.Select(line => $"fish {line}: A line is: scene, section, title, order, with tabs between, and then what else there is to say, such as house=Photo, of version, house, thing, trains, medals, finds, practises, report, ends"),
                "boat 1: LostGame has no line in a catalogue.tsv beside it",
            ],
            Catalogue.Problems().Select(problem => $"{problem.File.Split('/')[3]} {problem.Line}: {problem.Text}"));
        // BoatGame stays in the list although it has no title or pictures; the lines that can't be
        // used and the inner scenes don't get in.
        Assert.Equal("BoatGame FishGame", string.Join(' ', Catalogue.All.Select(game => game.nameScene)));
        // An inner scene leads to its game, and so does the name of a game with Exit behind it.
        Assert.Equal("FishGame FishGame BoatGame", string.Join(' ', ((string[])["FishGame", "FishPond", "BoatGameExit"]).Select(Catalogue.ResolveSceneName)));
    }

    /// <summary>On a card, Zumi would stand on nothing.</summary>
    [Fact]
    public void The_ground_of_each_banner_goes_down_to_its_edge()
    {
        Content.Open();
        foreach (var game in Catalogue.All)
        {
            using var banner = SKBitmap.FromImage(game.imagepanel!.Image);
            // For a banner of 600 by 300, side is 12 and low is 250.
            var (side, low) = (banner.Width / 50, banner.Height * 5 / 6);
            // The middle is tested four pixels above the lower edge, the two sides only at five
            // sixths of the height, so the ground may curve up towards the corners.
            foreach (var (x, y) in ((int, int)[])[(banner.Width / 2, banner.Height - 4), (side, low), (banner.Width - side, low)])
            {
                Assert.True(banner.GetPixel(x, y).Alpha > 200, $"{game.nameScene} has a card that ends too early");
            }
        }
    }

    [Fact]
    public void A_new_section_is_a_folder_and_has_its_row_at_home()
    {
        // The other folders of the real content are taken over, but not its games, so drum is the
        // only game there is.
        using var content = new TestContent(
            Directory.EnumerateDirectories(Content.Root).Select(folder => Path.GetFileName(folder)).Where(name => name is not ("games" or "bin" or "obj")),
            ("games/music/catalogue.tsv", "music	section	موسیقی"),
            ("games/music/drum/catalogue.tsv", "DrumGame	music	طبل	10"),
            ("games/music/drum/DrumGame.xml", "<Scene name='DrumGame'><Use template='GameFrame' /></Scene>"));
        using var play = new Play();
        Store.Set("FirstCategoryEntered", 1);
        play.Open("Category");
        play.Tap(Find.Named("TabGames")!);
        play.Run(1);
        // The row is named after the folder music, while its title comes from the section line.
        Assert.Equal("موسیقی", Find.Named("musicRow")!.Child("textTitle")!.Need<Label>().Text);
        play.Tap(Find.Named("MiniGameButton_music_0_DrumGame")!);
        play.RunUntil(() => Scenes.Active.Name == "DrumGame", "the game");
    }
}
