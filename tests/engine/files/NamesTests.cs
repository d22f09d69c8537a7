/*
 * Checks that names are looked up in a game's own surroundings, so two games may use the same
 * ones, and that Names.Problems tells of a reach into another game. Game makes a scene, a Wave
 * part and a wave sound for each of three games, two of them called pond, and a Shore part lies
 * once in each branch. The Boat and Rudder classes belong to those folders by their namespace,
 * which ends in Skill.Pond for games/skill/pond.
 */
namespace Velundra.Tests.Engine.Files
{
    /// <summary>Two people add a game at the same time, each in a folder of its own, and never hear of each other.</summary>
    public class NamesTests
    {
        private static readonly (string Place, string Text)[] Games =
        [
            .. Game("skill/pond", "PondGame"),
            .. Game("skill/lake", "LakeGame"),
            .. Game("vehicles/pond", "FerryGame"),
            ("games/skill/common/Shore.xml", "<Part><Object name='Shore of skills' /></Part>"),
            ("games/vehicles/common/Shore.xml", "<Part><Object name='Shore of vehicles' /></Part>"),
        ];

        [Fact]
        public void Equal_names_of_two_games_never_meet()
        {
            using var content = new TestContent(["kit"], Games);
            using var play = new Play("PondGame");
            Assert.Equal("games/skill/pond", Wave());
            Assert.IsType<Tests.Games.Skill.Pond.Boat>(Find.Named("Boat")!.Components.Single());
            Assert.NotNull(Find.Named("Shore of skills"));

            // The same Play goes on to the other pond, so anything still remembered from the first
            // under a name like pond/wave would show here.
            play.Open("FerryGame");
            Assert.Equal("games/vehicles/pond", Wave());
            Assert.IsType<Tests.Games.Vehicles.Pond.Boat>(Find.Named("Boat")!.Components.Single());
            Assert.NotNull(Find.Named("Shore of vehicles"));
            Assert.Empty(Names.Problems());

            // As code asks for it, and as the scene's part wrote it.
            static string Wave()
            {
                Assert.NotNull(Find.Named($"Wave of {Scenes.Active.Name}"));
                return Content.Find(ContentKind.Sound, "pond/wave")!.Folder;
            }
        }

        [Theory]
        [InlineData("<Object><AudioSource clip='lake/wave' /></Object>", "lake/wave belongs to games/skill/lake")]
        [InlineData("<Object><Rudder /></Object>", "Rudder belongs to games/vehicles/pond")]
        [InlineData("<Use template='Ferry' />", "Ferry belongs to games/vehicles/pond")]
        [InlineData("<Object /></Scene><!--", "PondGame is there twice", "games/daily/other/PondGame.xml")]
        [InlineData("<Object /></Scene><!--", "Wave is there twice", "games/skill/lake/more/Wave.xml")]
        public void What_belongs_to_another_game_is_an_error(string inside, string problem, string place = "games/cooking/cafe/Other.xml")
        {
            // Where inside has closed the Scene itself and begun a comment, only the comment's end
            // is added, otherwise the closing tag. Both give well-formed XML, so the one problem
            // found is about the name.
            using var content = new TestContent(
                ["kit"], [.. Games, ("games/vehicles/pond/Ferry.xml", "<Part />"), (place, $"<Scene>\n{inside}{(inside.EndsWith("<!--") ? "-->" : "</Scene>")}")]);
            using var play = new Play();
            // Scene names count across games, so PondGame in games/daily/other clashes; Wave may
            // be in several games and clashes only as a second one below games/skill/lake.
            Assert.StartsWith(problem, Assert.Single(Names.Problems()).Text);
        }

        private static IEnumerable<(string Place, string Text)> Game(string folder, string scene) =>
        [
            ($"games/{folder}/{scene}.xml", $"<Scene name='{scene}'><Use template='Wave' /><Use template='Shore' /><Object name='Boat'><Boat /></Object></Scene>"),
            ($"games/{folder}/Wave.xml", $"<Part><Object name='Wave of {scene}' /></Part>"),
            ($"games/{folder}/sounds/wave.ogg", ""),
        ];
    }
}

namespace Velundra.Tests.Games.Skill.Pond
{
    public sealed class Boat : Component;
}

namespace Velundra.Tests.Games.Skill.Lake
{
    public sealed class Boat : Component;
}

namespace Velundra.Tests.Games.Vehicles.Pond
{
    public sealed class Boat : Component;

    /// <summary>
    /// Only this namespace has one, so a scene in games/cooking/cafe that uses it reaches into
    /// games/vehicles/pond.
    /// </summary>
    public sealed class Rudder : Component;
}
