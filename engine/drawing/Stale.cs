namespace Velundra.Engine;

/// <summary>
/// The parts of the window that no longer look right: a few rectangles, so that two small things far apart don't cost
/// all that lies between them.
/// </summary>
internal sealed class Stale
{
    /// <summary>Each part costs a graphics card more than the pixels between them.</summary>
    private const int MostOnCard = 16;
    public const int Most = 64;

    private readonly List<SKRectI> areas = new(Most);

    /// <summary>A plain list: walking through any other kind would leave garbage in every frame.</summary>
    public List<SKRectI> Areas => areas;

    public bool IsOnCard { get; set; }

    public void Clear() => areas.Clear();

    public void AddAll(List<SKRectI> areas)
    {
        foreach (var area in areas)
        {
            Add(area);
        }
    }

    public void Add(SKRectI area)
    {
        if (area.IsEmpty)
        {
            return;
        }
        var (nearest, least) = (-1, long.MaxValue);
        for (var i = 0; i < areas.Count; i++)
        {
            var more = Size(SKRectI.Union(areas[i], area)) - Size(areas[i]) - Size(area);
            (nearest, least) = more < least ? (i, more) : (nearest, least);
        }
        if (least > 0 && areas.Count < (IsOnCard ? MostOnCard : Most))
        {
            areas.Add(area);
            return;
        }
        // Both together are hardly more than each alone, or there are too many; what they have become may reach others.
        var both = SKRectI.Union(areas[nearest], area);
        areas.RemoveAt(nearest);
        Add(both);
    }

    private static long Size(SKRectI area) => (long)area.Width * area.Height;
}
