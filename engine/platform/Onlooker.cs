namespace Velundra.Engine;

/// <summary>
/// Without a graphics card every picture is work for the processor. Who only watches sees thirty a second, as in a film; with
/// the first touch there are sixty again.
/// </summary>
internal sealed class Onlooker
{
    private double stirredAt;
    private long shownAt;

    /// <summary>A key was pressed, the mouse has moved, or something new is seen. <see cref="Touches"/> tell of fingers by themselves.</summary>
    public void Stir() => stirredAt = Clock.Now;

    public void Show() => shownAt = Clock.Frame;

    /// <summary>Whether nobody misses the picture of this frame.</summary>
    public bool CanSpare()
    {
        // The clock begins anew with another game.
        stirredAt = Math.Min(stirredAt, Clock.Now);
        return Touches.AreLongPast && Touches.IsLongPast(stirredAt) && Clock.Frame - shownAt == 1;
    }
}
