using Velundra.App;

namespace Velundra.Tests.App;

public sealed class CatalogueTests
{
    [Fact]
    public void The_check_finds_what_a_child_would_miss()
    {
        const string games = """
            # scene	section	title	version
            FishGame	skill	ماهی
            FishGame	skill	ماهی
            GoneGame	skill	رفته
            BoatGame	skill
            FishPond	inner
            Crooked line
            """;
        using var content = new TestContent(
            ["kit/look"],
            ("app/catalogue/games.tsv", games),
            ("app/catalogue/pictures/FishGame.webp", ""),
            ("app/catalogue/pictures/FishGame-icon.webp", ""),
            ("games/fish/FishGame.xml", "<Scene name='FishGame'/>"),
            ("games/fish/FishPond.xml", "<Scene name='FishPond'/>"),
            ("games/fish/FishTank.xml", "<Part><Object/></Part>"),
            ("games/boat/BoatGame.xml", "<Scene name='BoatGame'/>"),
            ("games/boat/LostGame.xml", "<Scene name='LostGame'/>"));
        Assert.Equal(
            [
                "3: FishGame is there twice",
                "4: There is no scene GoneGame",
                "4: There is no picture catalogue/GoneGame",
                "4: There is no picture catalogue/GoneGame-icon",
                "5: BoatGame has no title",
                "5: There is no picture catalogue/BoatGame",
                "5: There is no picture catalogue/BoatGame-icon",
                "7: A line is: scene, section, title, and the version where it is downloaded, with tabs between",
                "1: LostGame has no line in src/app/catalogue/games.tsv",
            ],
            Catalogue.Problems().Select(problem => $"{problem.Line}: {problem.Text}"));
        Assert.Equal("FishGame GoneGame BoatGame", string.Join(' ', Catalogue.All.Select(game => game.nameScene)));
    }
}
