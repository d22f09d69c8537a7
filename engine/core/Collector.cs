using System.Runtime;

namespace Velundra.Engine;

/// <summary>Chooses when .NET clears away what nobody needs any more: that holds up every thread.</summary>
public static class Collector
{
    /// <summary>Bytes: more than a start leaves behind.</summary>
    private const long Start = 48 << 20;

    /// <summary>From now until the first picture is seen there is nothing to win by it.</summary>
    public static void Wait() => GC.TryStartNoGCRegion(Start);

    /// <summary>
    /// As long as nothing moves, has the collector take a new scene's things to where they stay: it holds up everything meanwhile, and
    /// would else do so in the midst of a frame.
    /// </summary>
    internal static void SettleIn() => Task.Run(static () =>
    {
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
        {
            GC.EndNoGCRegion();
        }
        GC.Collect(0);
        GC.Collect(1);
    });
}
