/*
 * Plays the jetty-turning game and checks its ways twice over: in a running scene through taps,
 * and as plain data through a search of its own. The scene tests start a Play, wait until the
 * child may act, tap jetties and read back which tiles are reached or held. The data test reads
 * the ways and lets Opens try out turns, while IsWhole decides whether start and goal are joined.
 * Opens and IsWhole share one dictionary of jetties, which Opens changes in place and puts back
 * before it returns.
 */
using Velundra.Games.Daily.Pipes;
using Direction = Velundra.Games.Daily.Pipes.Direction;

namespace Velundra.Tests.Games.Daily.Pipes;

public class PipeGameTests
{
    private const string Scene = "PipeGame";

    /// <summary>
    /// Looked up anew at each use, so it belongs to whichever play is running. Without an open
    /// scene it is null, and the use of it throws.
    /// </summary>
    private static GameManagerIknowT Game => Find.First<GameManagerIknowT>()!;

    [Fact]
    public void EveryChildReachesTheStar()
    {
        Children.WithMistakes(Scene);
        Children.OnlyTaps(Scene);
        Children.NeverStops(Scene, number: 3);
        Children.Listens(Scene, number: 5);
        Children.Guesses(Scene);
    }

    [Fact]
    public void ZumiTellsWhyHeIsUpSoEarly()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => Sounds.Said?.Name.StartsWith("pipes/start", StringComparison.Ordinal) == true, "his first words", 10);
    }

    /// <summary>By force, without the game's own search: all turns of all jetties, fewer taps first.</summary>
    [Fact]
    public void EveryWayCanBeOpenedWithAsManyTapsAsItSays()
    {
        using var play = new Play();
        var ways = Way.ReadAll();
        Assert.Equal(14, ways.Count);
        foreach (var way in ways)
        {
            var jetties = way.Jetties.ToDictionary(jetty => jetty.Place, jetty => (jetty.Shape, jetty.Facing));
            var taps = 0;
            // The number of taps grows from 0, so the first one that opens the way is the
            // smallest. If none up to 8 does, taps ends at 9 and is compared as such.
            while (taps < 9 && !Opens(way, jetties, [.. jetties.Keys], 0, taps))
            {
                taps++;
            }
            // The name stands on both sides only so that a failure tells which way it was.
            Assert.Equal((way.Name, way.Taps), (way.Name, taps));
        }
    }

    /// <summary>What is drawn is what can be walked: at each angle a deck leads where the jetty is open.</summary>
    [Fact]
    public void ADeckLeadsWhereItIsOpen()
    {
        using var play = new Play(Scene);
        // The angles are those at which the unturned picture of each shape has a deck; the tile's
        // own angle is added below.
        foreach (var (shape, drawn) in new[] { (PipeShape.Straight, new[] { 0, 180 }), (PipeShape.Corner, [0, 90]), (PipeShape.TJunction, [0, 180, 270]) })
        {
            var tile = Game.lagoon.jetties[(int)shape].Copy<PipeTile>();
            foreach (var facing in Directions.All)
            {
                tile.initialDirection = facing;
                tile.InitializeTile(true);
                // Turns a direction into an angle: value 0 gives 90, 1 gives 0, 2 gives 270.
                // Starting from 450 instead of 90 keeps the result from going negative.
                var open = Directions.All.Where(tile.HasConnection).Select(direction => (450 - 90 * (int)direction) % 360);
                // The 720 lifts negative sums above zero before the remainder is taken, and both
                // sides are sorted because only the set of angles matters.
                Assert.Equal(open.Order(), drawn.Select(angle => (int)MathF.Round(angle + tile.Object.Angle + 720) % 360).Order());
            }
            tile.Object.Destroy();
        }
    }

    [Fact]
    public void TheOpenPartOfTheWayShinesAndZumiWalksItOnceItIsWhole()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => Game.CanInteract, "the child's turn", 8);
        // Taken before the first tap, so that all later checks look at the same four tiles.
        var way = Game.TapsLeft()!.ConvertAll(tap => tap.Tile);
        Assert.Equal([true, false, false, false], way.ConvertAll(tile => tile.IsReached));

        // Four taps bring a jetty back to where it was.
        for (var taps = 0; taps < 4; taps++)
        {
            play.Tap(way[3].Object);
            play.Run(0.3f);
        }
        Assert.Equal([true, false, false, false], way.ConvertAll(tile => tile.IsReached));
        // One turn joins the second tile, but the light stops there, as the third still points
        // elsewhere. The next tap, on the third, must light the fourth too.
        play.Tap(way[1].Object);
        play.Run(0.3f);
        Assert.Equal([true, true, false, false], way.ConvertAll(tile => tile.IsReached));
        var zumi = Game.waiter.player.Position;
        play.Tap(way[2].Object);
        play.Run(0.3f);
        Assert.All(way, tile => Assert.True(tile.IsReached));

        // While he runs, no tap takes the way from under his feet.
        play.Tap(way[2].Object);
        play.RunUntil(() => Game.GetPlayerTile() == way[3], "Zumi at his friend's", 4);
        Assert.All(way, tile => Assert.True(tile.IsReached));
        Assert.True(Game.waiter.player.Position.X > zumi.X + 3);
        play.RunUntil(() => Find.First<GoalDiscoveryUI>()!.nextGoalIndex == 1, "a friend in the row", 5);
    }

    [Fact]
    public void WhoTapsOnWithoutLookingIsHelpedAndTheHelpStays()
    {
        using var play = new Play(Scene);
        play.RunUntil(() => Game.CanInteract, "the child's turn", 8);
        var way = Game.TapsLeft()!.ConvertAll(tap => tap.Tile);
        // Taps the last jetty over and over, half a second apart, until the game holds some tile
        // of the way fast; 30 taps without help make the Single below fail.
        for (var taps = 0; taps < 30 && !way.Exists(tile => tile.IsHeld); taps++)
        {
            play.Tap(way[3].Object);
            play.Run(0.5f);
        }
        var held = Assert.Single(way, tile => tile.IsHeld);
        play.RunUntil(() => Game.CanInteract, "the child's turn again", 3);
        var facing = held.CurrentDirection;
        // A held jetty must ignore the tap, so its direction stays as the help left it.
        play.Tap(held.Object);
        play.Run(0.5f);
        Assert.Equal(facing, held.CurrentDirection);
        Assert.NotNull(Game.TapsLeft());
    }

    /// <summary>
    /// Spends exactly the given taps on the jetties from index from onwards. With 2 taps, the first
    /// jetty tries 0, 1 and 2 turns and leaves 2, 1 and 0 to the rest.
    /// </summary>
    private static bool Opens(Way way, Dictionary<Cell, (PipeShape Shape, Direction Facing)> jetties, List<Cell> cells, int from, int taps)
    {
        if (taps == 0 || from == cells.Count)
        {
            return taps == 0 && IsWhole(way, jetties);
        }
        var (shape, facing) = jetties[cells[from]];
        var opens = false;
        // Four turns would bring a jetty back to where it was, so more than three are never worth
        // trying.
        for (var turns = 0; turns <= Math.Min(3, taps) && !opens; turns++)
        {
            jetties[cells[from]] = (shape, facing.Turned(turns));
            opens = Opens(way, jetties, cells, from + 1, taps - turns);
        }
        // Put back also after a success, since the caller goes on with the same dictionary.
        jetties[cells[from]] = (shape, facing);
        return opens;
    }

    /// <summary>
    /// Floods from the start over jetties that are open towards each other on both sides. The start
    /// has to be in the dictionary, or the lookup throws; neighbours outside it are passed over.
    /// </summary>
    private static bool IsWhole(Way way, Dictionary<Cell, (PipeShape Shape, Direction Facing)> jetties)
    {
        var seen = new HashSet<Cell> { way.Start };
        var left = new Stack<Cell>(seen);
        while (left.TryPop(out var cell))
        {
            foreach (var to in Directions.All)
            {
                var next = cell + to.GetOffset();
                // seen.Add comes last, so a cell reached from a closed side isn't marked and can
                // still be entered from another one.
                if (jetties[cell].Shape.IsOpen(jetties[cell].Facing, to) && jetties.TryGetValue(next, out var other)
                    && other.Shape.IsOpen(other.Facing, to.Opposite()) && seen.Add(next))
                {
                    left.Push(next);
                }
            }
        }
        return seen.Contains(way.Goal);
    }
}
