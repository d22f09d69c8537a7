namespace Velundra.Tests.Services;

public sealed class CatalogueTests
{
    [Fact]
    public void The_check_finds_what_a_child_would_miss()
    {
        using var content = new TestContent(
            ["kit/look"],
            ("games/fish/catalogue.tsv", """
                # scene	section	title	order	version
                FishGame	skill	ماهی	20
                FishGame	skill	ماهی
                GoneGame	skil	رفته
                FishPond	inner
                Crooked line
                """),
            ("games/fish/FishGame.xml", "<Scene name='FishGame'/>"),
            ("games/fish/FishPond.xml", "<Scene name='FishPond'/>"),
            ("games/fish/FishTank.xml", "<Part><Object/></Part>"),
            ("games/fish/pictures/banner.webp", ""),
            ("games/fish/pictures/icon.webp", ""),
            ("games/boat/catalogue.tsv", "BoatGame	art		10"),
            ("games/boat/BoatGame.xml", "<Scene name='BoatGame'/>"),
            ("games/boat/LostGame.xml", "<Scene name='LostGame'/>"));
        Assert.Equal(
            [
                "boat 1: BoatGame has no title",
                "boat 1: BoatGame has no picture banner",
                "boat 1: BoatGame has no picture icon",
                "fish 3: FishGame is there twice",
                "fish 4: There is no scene GoneGame",
                "fish 4: There is no section skil, but skill, cooking, vehicles, science, art, daily, room, film, book, inner",
                "fish 6: A line is: scene, section, title, order, and the version where it is downloaded, with tabs between",
                "boat 1: LostGame has no line in a catalogue.tsv beside it",
            ],
            Catalogue.Problems().Select(problem => $"{problem.File.Split('/')[2]} {problem.Line}: {problem.Text}"));
        Assert.Equal("BoatGame FishGame", string.Join(' ', Catalogue.All.Select(game => game.nameScene)));
    }
}
