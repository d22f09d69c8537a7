using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Room for many little pictures of one size, fetched for a dozen at once: in usual pages, to get it would take longer than to draw
/// on it. It goes when its owner and the last picture have gone, in whatever order.
/// </summary>
/// <param name="size">Bytes of a picture.</param>
internal sealed unsafe class TileMemory(int size) : IDisposable
{
    private const int Block = 2 << 20;

    private readonly List<nint> blocks = [];
    private readonly Stack<nint> free = [];
    private readonly Lock taking = new();
    private bool isOver;

    public nint Take()
    {
        lock (taking)
        {
            if (free.Count == 0)
            {
                var block = SystemMemory.AllocateLarge(Block);
                blocks.Add(block);
                for (var place = Block / size * size; place > 0;)
                {
                    free.Push(block + (place -= size));
                }
            }
            return free.Pop();
        }
    }

    public void GiveBack(nint memory)
    {
        lock (taking)
        {
            free.Push(memory);
            FreeAll();
        }
    }

    public bool IsClear(nint memory) => !new ReadOnlySpan<ulong>((void*)memory, size / sizeof(ulong)).ContainsAnyExcept(0ul);

    /// <summary>A picture of what lies there. Somebody may still draw it after it has been disposed of here: only then the memory is free again.</summary>
    public SKImage ImageOf(SKImageInfo format, nint memory)
    {
        using var pixels = new SKPixmap(format, memory, format.RowBytes);
        return SKImage.FromPixels(pixels, (place, _) => GiveBack(place), null);
    }

    public void Dispose()
    {
        lock (taking)
        {
            isOver = true;
            FreeAll();
        }
    }

    private void FreeAll()
    {
        if (isOver && free.Count == blocks.Count * (Block / size))
        {
            blocks.ForEach(static block => NativeMemory.AlignedFree((void*)block));
            blocks.Clear();
            free.Clear();
        }
    }
}
