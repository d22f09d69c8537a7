using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// What may be undone: of each step only the tiles that it changed, as they were before. Going back puts the present ones
/// in their place, so that the same step leads forward again.
/// </summary>
internal sealed class PaintHistory(SKBitmap pixels)
{
    public const int Tile = 128;

    /// <summary>Bytes that all steps together may take; the oldest go first.</summary>
    private const long Most = 96 << 20;

    private readonly List<Dictionary<int, byte[]>> steps = [];
    private Dictionary<int, byte[]> present = [];

    // Steps before this one are done, those from it on are undone.
    private int now;
    private long size;

    public bool CanUndo => now > 0 || present.Count > 0;

    public bool CanRedo => now < steps.Count && present.Count == 0;

    public int Across { get; } = (pixels.Width + Tile - 1) / Tile;

    public int Down { get; } = (pixels.Height + Tile - 1) / Tile;

    /// <summary>To be called before something there changes.</summary>
    public void Expect(SKRectI area)
    {
        for (var y = area.Top / Tile; y * Tile < area.Bottom; y++)
        {
            for (var x = area.Left / Tile; x * Tile < area.Right; x++)
            {
                ref var tile = ref CollectionsMarshal.GetValueRefOrAddDefault(present, y * Across + x, out var isKnown);
                if (!isKnown)
                {
                    var place = PlaceOf(y * Across + x);
                    tile = new byte[place.Width * place.Height * 4];
                    Copy(place, tile, back: false);
                }
            }
        }
    }

    /// <summary>All that has changed since the last step is one step. Whether anything has.</summary>
    public bool EndStep()
    {
        if (present.Count == 0)
        {
            return false;
        }
        foreach (var undone in steps[now..])
        {
            size -= SizeOf(undone);
        }
        steps.RemoveRange(now, steps.Count - now);
        steps.Add(present);
        size += SizeOf(present);
        present = [];
        while (size > Most && steps.Count > 1)
        {
            size -= SizeOf(steps[0]);
            steps.RemoveAt(0);
        }
        now = steps.Count;
        return true;
    }

    /// <summary>Answers where the picture has changed.</summary>
    public SKRectI Undo()
    {
        EndStep();
        return now > 0 ? Exchange(steps[--now]) : SKRectI.Empty;
    }

    public SKRectI Redo() => CanRedo ? Exchange(steps[now++]) : SKRectI.Empty;

    public SKRectI PlaceOf(int tile)
    {
        var (x, y) = (tile % Across * Tile, tile / Across * Tile);
        return new SKRectI(x, y, Math.Min(x + Tile, pixels.Width), Math.Min(y + Tile, pixels.Height));
    }

    private SKRectI Exchange(Dictionary<int, byte[]> step)
    {
        var area = SKRectI.Empty;
        foreach (var (tile, before) in step)
        {
            var place = PlaceOf(tile);
            var after = new byte[before.Length];
            Copy(place, after, back: false);
            Copy(place, before, back: true);
            after.CopyTo(before, 0);
            area = area.IsEmpty ? place : SKRectI.Union(area, place);
        }
        return area;
    }

    private void Copy(SKRectI place, byte[] tile, bool back)
    {
        var row = place.Width * 4;
        for (var y = 0; y < place.Height; y++)
        {
            var there = pixels.GetPixelSpan().Slice((place.Top + y) * pixels.RowBytes + place.Left * 4, row);
            var here = tile.AsSpan(y * row, row);
            if (back)
            {
                here.CopyTo(there);
            }
            else
            {
                there.CopyTo(here);
            }
        }
    }

    private static long SizeOf(Dictionary<int, byte[]> step) => step.Values.Sum(tile => (long)tile.Length);
}
