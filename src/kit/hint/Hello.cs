namespace Velundra.Kit;

/// <summary>Whoever comes is greeted, and not again when it has only been next door, though the scene opens anew each time.</summary>
public static class Hello
{
    /// <summary>Minutes.</summary>
    private const int Away = 60;

    /// <summary>Asked once at each visit.</summary>
    public static bool IsDue(string place)
    {
        var (key, now) = ($"{place}_LastVisit", (int)(Clock.Time.Ticks / TimeSpan.TicksPerMinute));
        var passed = now - Store.Int(key);
        Store.Set(key, now);
        // The machine's clock may have been set back.
        return passed is < 0 or >= Away;
    }
}
