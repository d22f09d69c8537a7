/*
 * Checks how a tile map finds its cells, how ways are searched on it, and in which order things on
 * the ground are drawn. Rows are written as text from top to bottom with spaces between them,
 * while the y of a cell counts from the bottom. The map stands at (3, 2), so a result that forgets
 * the place of its object is wrong.
 */
namespace Velundra.Tests.Engine.Maps;

public sealed class WaysTests : IDisposable
{
    private readonly Play play = new();
    private readonly TileMap map = new SceneObject("Map") { LocalPosition = new Vector2(3, 2) }.Add<TileMap>();

    public void Dispose() => play.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlaceBelongsToTheCellThatIsDrawnThere(bool slanted)
    {
        (map.Rows, map.CellSize, map.Slanted) = ("abc d.f", new Vector2(2, 1), slanted);
        // The map lies around its object: three cells of width 2 reach from x 0 to 6, two rows
        // from y 1 to 3. The point (5, 2.5) is therefore in cell (2, 1), which is 'c'.
        Assert.Equal("abc d.f", map.Rows);
        Assert.Equal('a', map[map.CellAt(map.CenterOf(new Cell(0, 1)))]);
        // Seen from a corner the first letter stands at the top.
        Assert.Equal(slanted ? 'a' : 'c', map[map.CellAt(new Vector2(slanted ? 2.5f : 5, slanted ? 3 : 2.5f))]);
        Assert.False(map.Has(new Cell(1, 0)));
        Assert.False(map.Has(new Cell(3, 1)));
    }

    [Fact]
    public void RoadsAreFollowedFromCellToCell()
    {
        map.Rows = "rrrr r..r rr.r r..r";
        var ways = new Ways(map, map.Has);
        // The way holds both start and goal and has no diagonal steps. It must go round by the top
        // row, the only link between the two sides, so emptying (2, 3) leaves no way and gives
        // null.
        Assert.Equal([new(1, 1), new(0, 1), new(0, 2), new(0, 3), new(1, 3), new(2, 3), new(3, 3), new(3, 2)], ways.Along(new(1, 1), new(3, 2)));
        map[new Cell(2, 3)] = TileMap.Empty;
        Assert.Null(ways.Along(new(1, 1), new(3, 2)));
        // (1, 0) is a gap with an open neighbour, whereas no open cell lies within 2 of (9, 9).
        Assert.Equal(new Cell(0, 0), ways.OpenCellNear(map.CenterOf(new Cell(1, 0)), 5));
        Assert.Null(ways.OpenCellNear(map.CenterOf(new Cell(9, 9)), 2));
    }

    [Fact]
    public void OverOpenGroundOneWalksStraightAndAroundWhatIsInTheWay()
    {
        // Empty cells become 'g' so that they exist as ground. The walls form a ring around the
        // open cell (2, 2).
        map.Rows = ".....  .www.  .w.w.  .www.  .....".Replace('.', 'g');
        var ways = new Ways(map, cell => map[cell] == 'g');
        Vector2 At(int x, int y) => map.CenterOf(new Cell(x, y));

        // Across leaves out the start, so a straight walk is the goal alone. Below, the start is
        // put in front again to test each leg.
        Assert.Equal([At(4, 4)], ways.Across(At(0, 4), At(4, 4)));
        var around = ways.Across(At(0, 2), At(4, 2));
        Assert.Equal(At(4, 2), around[^1]);
        Assert.All(around.Prepend(At(0, 2)).Zip(around), leg => Assert.True(ways.IsStraight(leg.First, leg.Second)));
        Assert.InRange(around.Count, 3, 4);
        // The middle is walled in: he goes as near as he can.
        Assert.Equal(2, Vector2.Distance(ways.Across(At(0, 0), At(2, 2))[^1], At(2, 2)), 0.01f);
        // And whoever stands where nobody can stand gets out.
        Assert.Equal(At(0, 0), ways.Across(At(2, 3), At(0, 0))[^1]);
    }

    [Fact]
    public void WhoeverStandsLowerIsDrawnInFront()
    {
        var ground = new SceneObject("Ground");
        ground.Add<GroundOrder>();
        var (house, mascot) = (Thing("House"), Thing("Mascot"));
        mascot.Position = new Vector2(0, 1);
        // House was added first and stands at y 0, so only its lower place can put it last, which
        // means in front. No frame runs in between: the order must follow the positions at once.
        Assert.Equal(["Mascot", "House"], Seen());
        mascot.Position = new Vector2(0, -1);
        Assert.Equal(["House", "Mascot"], Seen());
        house.Position = new Vector2(0, -2);
        Assert.Equal(["Mascot", "House"], Seen());

        SceneObject Thing(string name)
        {
            var thing = new SceneObject(name, ground);
            thing.Add<SpriteRenderer>();
            return thing;
        }

        IEnumerable<string> Seen() => DrawOrder.Sorted.OfType<SpriteRenderer>().Select(shown => shown.Object.Name);
    }
}
