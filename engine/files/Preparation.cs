namespace Velundra.Engine;

/// <summary>Pictures being decoded on worker threads.</summary>
public sealed class Preparation : IWaitable
{
    // The others keep the present scene moving.
    private static readonly int Workers = Math.Clamp(Environment.ProcessorCount - 2, 1, 3);

    private readonly int count;
    private int left;

    internal Preparation(IReadOnlyList<Picture> pictures)
    {
        count = left = pictures.Count;
        if (count > 0)
        {
            Task.Run(() => Parallel.ForEach(pictures, new ParallelOptions { MaxDegreeOfParallelism = Workers }, Decode));
        }
    }

    public bool IsDone => Volatile.Read(ref left) == 0;

    public float Progress => count == 0 ? 1 : 1 - (float)Volatile.Read(ref left) / count;

    private void Decode(Picture picture)
    {
        try
        {
            picture.Decode();
        }
        finally
        {
            Interlocked.Decrement(ref left);
        }
    }
}
