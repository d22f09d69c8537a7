using Velundra.Games.Science.Maze;
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.Maze;

public sealed class MazeGameTests
{
    private static readonly string[] Journeys = ["MazeGame1"];

    public static TheoryData<string> Scenes => [.. Journeys];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void EveryChildReachesTheStar(string scene)
    {
        Children.WithMistakes(scene);
        Children.OnlyTaps(scene);
        Children.NeverStops(scene);
        Children.Listens(scene);
    }

    /// <summary>Each maze as it is written, mirrored, upside down and both: who follows the arrow comes to every sight, and from there to the gate.</summary>
    [Theory]
    [MemberData(nameof(Scenes))]
    public void EveryMazeThatCanBeDealtIsSolved(string scene)
    {
        using var play = new Play(scene);
        var solved = 0;
        var finder = Find.First<StagePathfinder>()!;
        foreach (var written in Find.All<MazeLayout>(inactive: true))
        {
            for (var turn = 0; turn < 4; turn++)
            {
                var root = new SceneObject("Maze") { ActiveSelf = false };
                var layout = root.Add<MazeLayout>();
                (layout.rows, layout.mirrored, layout.upsideDown) = (written.rows, turn % 2 == 1, turn > 1);
                root.ActiveSelf = true;
                finder.AssignStage(layout.Ground, [.. root.GetBelow<TileMap>().Where(map => map != layout.Ground)]);
                Assert.True(layout.Places.Count > 2);
                foreach (var place in layout.Places)
                {
                    Follow(finder, layout, layout.Start, place);
                    Follow(finder, layout, place, layout.Exit);
                    solved++;
                }
            }
        }
        Assert.True(solved > 4 * 4 * 2);
    }

    private static void Follow(StagePathfinder finder, MazeLayout layout, Cell from, Cell to)
    {
        var (here, goal) = (layout.Ground.CenterOf(from), layout.Ground.CenterOf(to));
        for (var steps = 0; here != goal; steps++)
        {
            Assert.True(steps < 200, $"the arrow never leads from {from} to {to} in {layout.rows}");
            var next = finder.FindPath(here, goal)![0];
            Assert.Equal(1, Vector2.Distance(here, next), 0.001f);
            here = next;
        }
    }
}
