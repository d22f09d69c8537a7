namespace Velundra.Engine;

/// <summary>
/// Neighbours in the drawing order that stand still between moving things, painted together once on clear ground: the
/// hills before a drifting cloud and behind a walking figure. A part of the window that is drawn anew then takes one
/// picture for all of them.
/// </summary>
internal sealed class Plates
{
    private const int Most = 4;

    /// <summary>Fewer pixels than that are drawn sooner than kept.</summary>
    private const long Least = 60_000;

    /// <summary>To paint a plate takes as long as to draw what is on it so often: where nothing else moves, none is needed.</summary>
    private const int FewDrawings = 10;

    private readonly List<Plate> plates = [];

    public void Drop()
    {
        foreach (var plate in plates)
        {
            plate.Picture?.Dispose();
        }
        plates.Clear();
    }

    /// <summary>The plate that begins with this renderer.</summary>
    public Plate? At(Renderer renderer)
    {
        foreach (var plate in plates)
        {
            if (plate.Members[0] == renderer)
            {
                return plate;
            }
        }
        return null;
    }

    /// <summary>Lets go of what has moved, and finds at most one new group, which is then to be painted: so no frame takes long.</summary>
    /// <param name="renderers">All in front of the backdrop.</param>
    /// <param name="isCalm">Whether it has been at rest for some time.</param>
    /// <param name="mayAdd">Whether there is time for a new one.</param>
    public SKRectI Find(ReadOnlySpan<Renderer> renderers, Func<Renderer, bool> isCalm, bool mayAdd, out Renderer[] members)
    {
        for (var i = plates.Count - 1; i >= 0; i--)
        {
            if (!IsWhole(plates[i], renderers, isCalm))
            {
                plates[i].Picture?.Dispose();
                plates.RemoveAt(i);
            }
        }
        for (var first = 0; mayAdd && first < renderers.Length && plates.Count < Most;)
        {
            if (At(renderers[first]) is { } known)
            {
                first += known.Members.Length;
                continue;
            }
            var (end, seen, pixels, area) = (first, 0, 0L, SKRectI.Empty);
            var (best, bestArea) = (first, SKRectI.Empty);
            while (end < renderers.Length && isCalm(renderers[end]) && At(renderers[end]) is null)
            {
                var own = renderers[end].Trace.Area;
                seen += own.IsEmpty ? 0 : 1;
                pixels += renderers[end].Redrawn < FewDrawings ? 0 : (long)own.Width * own.Height;
                end++;
                area = area.IsEmpty ? own : own.IsEmpty ? area : SKRectI.Union(area, own);
                // Little things far apart leave most of what lies between them clear.
                if (seen > 1 && pixels >= Least && pixels * 4 > (long)area.Width * area.Height * 3)
                {
                    (best, bestArea) = (end, area);
                }
            }
            if (best > first)
            {
                members = renderers[first..best].ToArray();
                return bestArea;
            }
            first++;
        }
        members = [];
        return SKRectI.Empty;
    }

    public void Add(Plate plate) => plates.Add(plate);

    private static bool IsWhole(Plate plate, ReadOnlySpan<Renderer> renderers, Func<Renderer, bool> isCalm)
    {
        var first = renderers.IndexOf(plate.Members[0]);
        if (first < 0 || first + plate.Members.Length > renderers.Length
            || !renderers.Slice(first, plate.Members.Length).SequenceEqual(plate.Members))
        {
            return false;
        }
        foreach (var member in plate.Members)
        {
            if (!isCalm(member))
            {
                return false;
            }
        }
        return true;
    }
}

/// <param name="Members">From the back to the front.</param>
/// <param name="Picture">Null where nothing of them shows.</param>
/// <param name="Area">Where that lies in the window.</param>
internal sealed record Plate(Renderer[] Members, SKImage? Picture, SKRectI Area);
