using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// What may be undone: of each step only how the tiles that it changed differ from before, with equal differences counted
/// instead of written out. The same difference leads back and forth again.
/// </summary>
internal sealed class PaintHistory(SKBitmap pixels)
{
    public const int Tile = 128;

    /// <summary>Bytes that all steps together may take; the oldest go first.</summary>
    private const long Most = 32 << 20;

    /// <summary>Tiles that lie ready for the next stroke.</summary>
    private const int MostSpare = 32;

    /// <summary>So many equal differences in a row are worth a count of their own.</summary>
    private const int WorthCounting = 4;

    private readonly List<Step> steps = [];
    private readonly Dictionary<int, uint[]> present = [];
    private readonly Stack<uint[]> spare = new();
    private readonly uint[] difference = new uint[Tile * Tile];
    private readonly List<uint> packed = [];
    private readonly List<int> changed = [];

    // Steps before this one are done, those from it on are undone.
    private int now;
    private long size;

    public bool CanUndo => now > 0 || present.Count > 0;

    public bool CanRedo => now < steps.Count && present.Count == 0;

    public int Across { get; } = (pixels.Width + Tile - 1) / Tile;

    public int Down { get; } = (pixels.Height + Tile - 1) / Tile;

    private Span<uint> Pixels => MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());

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
                    tile = spare.TryPop(out var old) ? old : new uint[Tile * Tile];
                    var place = PlaceOf(y * Across + x);
                    for (var row = 0; row < place.Height; row++)
                    {
                        Row(place, row).CopyTo(tile.AsSpan(row * place.Width));
                    }
                }
            }
        }
    }

    /// <summary>All that has changed since the last step is one step. Whether anything has.</summary>
    public bool EndStep()
    {
        foreach (var (tile, before) in present)
        {
            if (Differs(tile, before) is { IsEmpty: false } found)
            {
                changed.Add(tile);
                Pack(found);
            }
            if (spare.Count < MostSpare)
            {
                spare.Push(before);
            }
        }
        present.Clear();
        if (changed.Count == 0)
        {
            return false;
        }
        foreach (var undone in steps[now..])
        {
            size -= undone.Size;
        }
        steps.RemoveRange(now, steps.Count - now);
        steps.Add(new Step([.. changed], [.. packed]));
        size += steps[^1].Size;
        changed.Clear();
        packed.Clear();
        while (size > Most && steps.Count > 1)
        {
            size -= steps[0].Size;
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

    private Span<uint> Row(SKRectI place, int row) => Pixels.Slice((place.Top + row) * pixels.Width + place.Left, place.Width);

    private ReadOnlySpan<uint> Differs(int tile, uint[] before)
    {
        var place = PlaceOf(tile);
        var found = difference.AsSpan(0, place.Width * place.Height);
        for (var row = 0; row < place.Height; row++)
        {
            var part = found.Slice(row * place.Width, place.Width);
            before.AsSpan(row * place.Width, place.Width).CopyTo(part);
            Exchange(part, Row(place, row));
        }
        return found.ContainsAnyExcept(0u) ? found : [];
    }

    /// <summary>Runs of equal values as twice their length and the value, others as twice their length plus one and each of them.</summary>
    private void Pack(ReadOnlySpan<uint> values)
    {
        var single = 0;
        for (var i = 0; i < values.Length;)
        {
            var next = values[i..].IndexOfAnyExcept(values[i]);
            var equal = next < 0 ? values.Length - i : next;
            if (equal >= WorthCounting)
            {
                PackSingle(values[single..i]);
                packed.Add((uint)equal << 1);
                packed.Add(values[i]);
                single = i + equal;
            }
            i += equal;
        }
        PackSingle(values[single..]);
    }

    private void PackSingle(ReadOnlySpan<uint> values)
    {
        if (values.Length > 0)
        {
            packed.Add((uint)values.Length << 1 | 1);
            packed.AddRange(values);
        }
    }

    private SKRectI Exchange(Step step)
    {
        var area = SKRectI.Empty;
        var from = step.Differences.AsSpan();
        foreach (var tile in step.Tiles)
        {
            var place = PlaceOf(tile);
            var found = difference.AsSpan(0, place.Width * place.Height);
            for (var i = 0; i < found.Length;)
            {
                var length = (int)(from[0] >> 1);
                var isSingle = (from[0] & 1) == 1;
                if (isSingle)
                {
                    from.Slice(1, length).CopyTo(found[i..]);
                }
                else
                {
                    found.Slice(i, length).Fill(from[1]);
                }
                from = from[(isSingle ? length + 1 : 2)..];
                i += length;
            }
            for (var row = 0; row < place.Height; row++)
            {
                Exchange(Row(place, row), found.Slice(row * place.Width, place.Width));
            }
            area = area.IsEmpty ? place : SKRectI.Union(area, place);
        }
        return area;
    }

    private static void Exchange(Span<uint> row, ReadOnlySpan<uint> difference)
    {
        for (var i = 0; i < row.Length; i++)
        {
            row[i] ^= difference[i];
        }
    }

    private sealed record Step(int[] Tiles, uint[] Differences)
    {
        public long Size => (Tiles.Length + Differences.Length) * 4L;
    }
}
