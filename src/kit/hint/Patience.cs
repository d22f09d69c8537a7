namespace Velundra.Kit;

/// <summary>
/// How long to wait for a child before speaking again. Every pause is longer than the last, since the app may lie open on
/// a table; a touch makes it short again.
/// </summary>
/// <param name="first">Seconds without a touch or a word before the first time.</param>
public sealed class Patience(float first)
{
    private const float Growth = 1.6f;

    private float longer = 1;
    private float quiet;

    /// <summary>It belongs to what <see cref="Covers"/> the scene. All others rest meanwhile.</summary>
    public bool IsAbove { get; init; }

    /// <summary>Ask once a frame. True when it is time to speak.</summary>
    /// <param name="isBusy">Something is going on by itself.</param>
    public bool IsOver(bool isBusy = false)
    {
        if (!Touches.AreAtRest)
        {
            (longer, quiet) = (1, 0);
        }
        quiet = isBusy || Sounds.Said is not null ? 0 : quiet + Clock.Delta;
        if (quiet < first * longer)
        {
            return false;
        }
        if (!IsAbove && Covers.Scene)
        {
            quiet = 0;
            return false;
        }
        (longer, quiet) = (longer * Growth, 0);
        return true;
    }
}
