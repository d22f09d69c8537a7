namespace Velundra.Engine;

/// <summary>
/// Keeps sixty frames a second whatever the screen's rate. It sleeps until the next frame is due and says how many
/// are; after a hitch a few are caught up, the rest of the lost time is forgotten.
/// </summary>
/// <param name="now">Nanoseconds.</param>
internal sealed class Pacer(Func<long> now, Action<long> sleep)
{
    public const long Frame = 1_000_000_000 / 60;
    private const int MostAtOnce = 4;

    /// <summary>After so many hitches in a row it is a slow machine: it runs as many frames as it may, or the game would creep beside its voices.</summary>
    private const int MostHitches = 3;

    private long due = now();
    private int hitches;

    /// <summary>Sleeps if need be; returns the number of frames to run before the next picture, at least one.</summary>
    public int Next()
    {
        var early = due - now();
        if (early > 0)
        {
            sleep(early);
        }
        var frames = 1 + Math.Max(0, now() - due) / Frame;
        if (frames <= MostAtOnce)
        {
            hitches = 0;
            due += frames * Frame;
            return (int)frames;
        }
        Restart();
        due += Frame;
        return ++hitches > MostHitches ? MostAtOnce : 1;
    }

    /// <summary>Forgets the time that has passed: after a pause nothing is to be caught up.</summary>
    public void Restart() => due = now();
}
