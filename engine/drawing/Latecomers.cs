namespace Velundra.Engine;

/// <summary>
/// What comes into sight in the midst of a game and isn't decoded yet: an opened door, the next dish. No frame waits for it: for a
/// moment the window goes on showing what it did in that place.
/// </summary>
internal sealed class Latecomers
{
    /// <summary>Pictures after which it is decoded on the spot: the workers are too busy.</summary>
    private const int Patience = 12;

    private readonly List<Latecomer> all = [];

    public void Clear() => all.Clear();

    /// <param name="renderer">It looks different now.</param>
    /// <param name="before">Where it was seen.</param>
    /// <param name="drawn">Counts the pictures.</param>
    public void Note(Renderer renderer, SKRectI before, int drawn)
    {
        if (!Has(renderer) && renderer.Summon())
        {
            all.Add(new Latecomer(renderer, before, drawn));
        }
    }

    /// <summary>Once in each picture: has those drawn that are there by now.</summary>
    /// <param name="restless">When it has to have changed so as not to count as at rest.</param>
    public void Follow(Stale stale, int drawn, int restless)
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var (renderer, place, since) = all[i];
            place = Join(place, renderer.Trace.Area);
            place = since == drawn ? Spread(place, stale.Areas) : place;
            if (renderer.IsRunning && drawn - since < Patience && renderer.Summon())
            {
                all[i] = new Latecomer(renderer, place, since);
                renderer.ChangedAt = Math.Max(renderer.ChangedAt, restless);
            }
            else
            {
                all.RemoveAt(i);
                stale.Add(place);
            }
        }
    }

    public bool Has(Renderer renderer)
    {
        foreach (var one in all)
        {
            if (one.Renderer == renderer)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Their places stay as they are.</summary>
    public void CutFrom(SKRegion region)
    {
        foreach (var one in all)
        {
            region.Op(one.Place, SKRegionOperation.Difference);
        }
    }

    /// <summary>The same for what is drawn on a graphics card.</summary>
    public void CutFrom(SKCanvas canvas)
    {
        foreach (var one in all)
        {
            canvas.ClipRect(one.Place, SKClipOperation.Difference);
        }
    }

    /// <summary>What it takes the place of goes with it, not before, and so does whatever lies half over that.</summary>
    private static SKRectI Spread(SKRectI place, List<SKRectI> areas)
    {
        for (var last = SKRectI.Empty; last != place;)
        {
            last = place;
            foreach (var area in areas)
            {
                place = area.IntersectsWith(place) ? SKRectI.Union(place, area) : place;
            }
        }
        return place;
    }

    private static SKRectI Join(SKRectI one, SKRectI other) => one.IsEmpty ? other : other.IsEmpty ? one : SKRectI.Union(one, other);

    /// <param name="Place">All of the window that waits for it.</param>
    private readonly record struct Latecomer(Renderer Renderer, SKRectI Place, int Since);
}
