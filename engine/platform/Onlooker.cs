namespace Velundra.Engine;

/// <summary>
/// Without a graphics card every picture is work for the processor. Who only watches sees thirty a second, as in a film; with
/// the first touch there are sixty again.
/// </summary>
internal sealed class Onlooker
{
    private const int FramesUntilQuiet = 240;

    private long heardAt, shownAt;

    /// <summary>A hand or a key was there, or something new is seen.</summary>
    public void Stir(long frame) => heardAt = frame;

    public void Show(long frame) => shownAt = frame;

    /// <summary>Whether nobody misses the picture of this frame.</summary>
    public bool CanSpare(long frame)
    {
        // Frames are counted anew when another game begins.
        heardAt = Math.Min(heardAt, frame);
        return frame - heardAt > FramesUntilQuiet && frame - shownAt == 1;
    }
}
