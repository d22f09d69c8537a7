namespace Velundra.Engine;

/// <summary>
/// Pixels of which pictures are shown without making a copy. A worker may still draw such a picture when their owner has gone, so
/// they are given up only with the last one.
/// </summary>
internal sealed class LentPixels : IDisposable
{
    private readonly Action giveUp;
    private readonly SKImageRasterReleaseDelegate handBack;
    private int users = 1;

    public LentPixels(Action giveUp) => (this.giveUp, handBack) = (giveUp, (_, _) => Dispose());

    public SKImage Show(SKPixmap pixels)
    {
        Interlocked.Increment(ref users);
        return SKImage.FromPixels(pixels, handBack, null);
    }

    /// <summary>For the owner, once.</summary>
    public void Dispose()
    {
        if (Interlocked.Decrement(ref users) == 0)
        {
            giveUp();
        }
    }
}
