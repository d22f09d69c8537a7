namespace Velundra.Tests;

/// <summary>What an action leaves behind on this thread every time it is done.</summary>
internal static class Garbage
{
    /// <returns>
    /// Bytes, the least of four times: what happens once, as a list that grows or code that is compiled anew, falls
    /// into one of them only.
    /// </returns>
    public static long Of(Action action) => Enumerable.Range(0, 4).Select(_ => Once(action)).Min();

    private static long Once(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
