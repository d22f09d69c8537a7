namespace Velundra.Games.Vehicles.RoadWorld;

/// <summary>What stands beside the road in a land. No chunk follows itself on its side, where there are others.</summary>
public sealed class RoadTheme : Component
{
    private const int Picks = 11;

    public List<RoadChunk> chunks = [];

    private RoadChunk? lastLeft;
    private RoadChunk? lastRight;

    public RoadChunk? PickChunk(ChunkSide side)
    {
        var fitting = chunks.FindAll(chunk => chunk.side == side);
        if (fitting.Count == 0)
        {
            return null;
        }
        var last = side == ChunkSide.Left ? lastLeft : lastRight;
        var picked = Chance.Pick(fitting);
        for (var i = 1; i < Picks && fitting.Count > 1 && picked == last; i++)
        {
            picked = Chance.Pick(fitting);
        }
        if (side == ChunkSide.Left)
        {
            lastLeft = picked;
        }
        else
        {
            lastRight = picked;
        }
        return picked;
    }
}
