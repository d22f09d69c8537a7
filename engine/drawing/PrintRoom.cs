using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>
/// Memory for hundreds of prints that come and go. Fetching it from the system for each of them would take several times as long
/// as to draw them, so they share large blocks.
/// </summary>
internal static unsafe class PrintRoom
{
    private const int BlockSize = 2 << 20;

    /// <summary>Where a print may begin.</summary>
    private const int Step = 64;

    private static readonly List<Block> Blocks = [];

    public static nint Take(long bytes)
    {
        var size = (nint)((bytes + Step - 1) / Step * Step);
        foreach (var block in Blocks)
        {
            if (block.Take(size) is var place and not 0)
            {
                return place;
            }
        }
        Blocks.Add(new Block(Math.Max(size, BlockSize)));
        return Blocks[^1].Take(size);
    }

    public static void Give(nint place)
    {
        for (var i = 0; i < Blocks.Count; i++)
        {
            if (Blocks[i].Give(place))
            {
                if (Blocks[i].IsEmpty)
                {
                    Blocks[i].Free();
                    Blocks.RemoveAt(i);
                }
                return;
            }
        }
    }

    private sealed class Block(nint size)
    {
        private readonly nint memory = SystemMemory.AllocateLarge(size);

        /// <summary>What is taken, from the first to the last.</summary>
        private readonly List<(nint Begin, nint End)> taken = [];

        public bool IsEmpty => taken.Count == 0;

        /// <summary>The first gap that is large enough; 0 where there is none.</summary>
        public nint Take(nint wanted)
        {
            var begin = memory;
            for (var i = 0; i < taken.Count; i++)
            {
                if (taken[i].Begin - begin >= wanted)
                {
                    taken.Insert(i, (begin, begin + wanted));
                    return begin;
                }
                begin = taken[i].End;
            }
            if (memory + size - begin < wanted)
            {
                return 0;
            }
            taken.Add((begin, begin + wanted));
            return begin;
        }

        public bool Give(nint place)
        {
            for (var i = 0; i < taken.Count; i++)
            {
                if (taken[i].Begin == place)
                {
                    taken.RemoveAt(i);
                    return true;
                }
            }
            return false;
        }

        public void Free() => NativeMemory.AlignedFree((void*)memory);
    }
}
