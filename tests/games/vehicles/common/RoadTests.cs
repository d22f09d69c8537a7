/*
 * Runs the road and the ground through their changes of picture and reads the result from the mesh
 * itself. Rows takes four vertices and six indices per row, and finds the first part whose first
 * two indices for that row differ; equal ones mean that the part doesn't draw it. In these tests 0
 * is the old picture, 1 the band between and 2 the new one. Row 0 is the lowest, so a change
 * starts at the end of the array and moves to its front.
 */
using Velundra.Games.Vehicles.Common;

namespace Velundra.Tests.Games.Vehicles.Common;

public class RoadTests
{
    [Fact]
    public void AnotherSurfaceComesFromTheHorizonAndPasses()
    {
        using var play = new Play();
        var (road, mesh) = Road();
        // Paved at first; the dirt road comes after two seconds.
        play.Run(1.9f);
        Assert.All(Rows(mesh), row => Assert.Equal(0, row));
        play.Run(0.2f);
        var rows = Rows(mesh);
        // At 2.1 seconds the band has reached the farthest row while the lowest is still paved.
        Assert.Equal((0, 1), (rows[0], rows[^1]));
        Assert.Equal(PseudoRoad.Surface.Dirt, PseudoRoad.SurfaceAt(PseudoRoad.Distance + road.MaxDepth));
        Assert.Equal(PseudoRoad.Surface.Normal, PseudoRoad.SurfaceAt(PseudoRoad.Distance + 1));
        play.RunUntil(() => Rows(mesh)[0] == 2, "the dirt road below", 3);
        // A long run shows that the picture's place stays within 0 to 3 instead of growing with
        // the distance.
        play.Run(200);
        Assert.All(Rows(mesh), row => Assert.Equal(2, row));
        Assert.All(mesh.Uvs, place => Assert.InRange(place.Y, 0, 3));

        road.Object.Destroy();
        play.Run(0.1f);
        // The static queries must answer without a road too: height 0 and no perspective.
        Assert.Equal((0f, false), (PseudoRoad.YAt(0.5f), PseudoRoad.GetPerspective(1, out _, out _)));
    }

    /// <summary>Each surface passes as a band, also when the next ones are asked for meanwhile.</summary>
    [Fact]
    public void NoPartOfTheRoadChangesItsSurfaceAtABlow()
    {
        using var play = new Play();
        var (road, mesh) = Road();
        road.transitionLength = 0.8f;
        var (seen, blows) = (new List<int> { 0 }, 0);
        play.Seen += () =>
        {
            var rows = Rows(mesh);
            // Pairs each row with the one above it. Old beside new without a band between, (0, 2)
            // or (2, 0), is a hard cut.
            blows += rows.Zip(rows.Skip(1)).Count(pair => pair is (0, 2) or (2, 0));
            if (rows[0] != seen[^1])
            {
                seen.Add(rows[0]);
            }
        };
        play.Run(2.2f);
        // Asked for while the dirt is still on its way, so the two changes have to queue.
        road.SwitchSurface(PseudoRoad.Surface.Normal, 0);
        play.RunUntil(() => seen.Count > 3, "the paved road once more", 5);
        // Its band has only just passed.
        road.SwitchSurface(PseudoRoad.Surface.Dirt, 0);
        play.Run(5);
        Assert.Equal([0, 1, 2, 1, 0, 1, 2], seen);
        Assert.Equal(0, blows);
    }

    [Fact]
    public void ANewLandSweepsOverTheOldOneAndStays()
    {
        using var play = new Play();
        Road();
        var (old, next) = (Content.Picture("land/day/tree"), Content.Picture("land/day/bush"));
        var still = new SceneObject("Still").Add<SpriteRenderer>();
        still.Picture = old;
        var mesh = new SceneObject("Ground").Add<MeshRenderer>();
        var ground = (BiomeGround)mesh.Object.Add(new BiomeGround { still = still });
        play.Run(0.1f);
        ground.StartSweep(next, null, flipTransition: false);
        Assert.True(ground.IsBusy && mesh.Visible && !still.Visible);
        play.Run(0.6f);
        var rows = Rows(mesh);
        Assert.Equal((0, 2), (rows[0], rows[^1]));
        // Rows that are already in order mean old below, band between, new above, with nothing
        // mixed.
        Assert.Equal(rows.Order(), rows);
        play.RunUntil(() => !ground.IsBusy, "the new land", 4);
        Assert.Equal((next, true, false), (still.Picture, still.Visible, mesh.Visible));
    }

    private static (PseudoRoad Road, MeshRenderer Mesh) Road()
    {
        var mesh = new SceneObject("Road").Add<MeshRenderer>();
        return (mesh.Object.Add<PseudoRoad>(), mesh);
    }

    /// <summary>Which picture each row shows, from the lowest on.</summary>
    private static int[] Rows(MeshRenderer mesh) =>
        [.. Enumerable.Range(0, mesh.Vertices.Length / 4).Select(row => mesh.Parts.FindIndex(part => part.Triangles[row * 6] != part.Triangles[row * 6 + 1]))];
}
