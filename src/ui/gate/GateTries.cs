using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// Who guesses at a gate soon has to wait, each time twice as long, in whatever scene and over a restart. A child that taps
/// years for ten minutes gets eight tries at 66 of 10,000: one of 19 such children passes, where without a rest more than half would.
/// </summary>
public static class GateTries
{
    private const int Free = 3, FirstRest = 30, LongestRest = 240, Forgotten = 3600;
    private const string MissesKey = "GateMisses";
    private const string RestKey = "GateRestsUntil";

    /// <summary>Seconds until the next try; 0 if it may be now.</summary>
    public static int Rest
    {
        get
        {
            // Who turns the clock back doesn't lock himself out.
            var left = Until - Now;
            return left is > 0 and <= LongestRest ? (int)left : 0;
        }
    }

    private static long Until => long.TryParse(Store.Text(RestKey), CultureInfo.InvariantCulture, out var until) ? until : 0;

    private static long Now => new DateTimeOffset(Clock.Time.ToUniversalTime()).ToUnixTimeSeconds();

    /// <param name="weight">A gate that is easier to guess counts a miss as several.</param>
    public static void Miss(int weight = 1)
    {
        // An hour later it is somebody else.
        var misses = Store.Has(RestKey) && Now - Until > Forgotten ? weight : Store.Int(MissesKey) + weight;
        Store.Set(MissesKey, misses);
        if (misses >= Free)
        {
            var rest = Math.Min(LongestRest, FirstRest << Math.Min(misses - Free, 10));
            Store.Set(RestKey, (Now + rest).ToString(CultureInfo.InvariantCulture));
        }
    }

    public static void Pass()
    {
        Store.Delete(MissesKey);
        Store.Delete(RestKey);
    }
}
