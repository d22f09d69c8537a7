namespace Velundra.Engine;

/// <summary>
/// Without a graphics card, a picture as large as the window is drawn by several cores: one writes down what is to be
/// drawn, and each then does a strip of it.
/// </summary>
internal sealed class Strips : IDisposable
{
    /// <summary>For less of the window, or in a small one, it isn't worth waking the others.</summary>
    private const float Least = 0.12f;
    private const int LeastPixels = 250_000;

    private readonly List<Picture> undecoded = [];
    private readonly SKPictureRecorder recorder = new();

    /// <param name="pixels">So many have to be drawn.</param>
    public static bool Suit(SKCanvas canvas, long pixels, SKSizeI window) =>
        pixels >= LeastPixels && pixels >= Least * window.Width * window.Height
        && canvas.Context is null && Crew.Size > 1 && canvas.Surface is not null;

    /// <summary>Draw here, then call <see cref="End"/>.</summary>
    public SKCanvas Begin(SKRectI part)
    {
        undecoded.Clear();
        Pictures.Undecoded = undecoded;
        return recorder.BeginRecording(part);
    }

    public void End(SKCanvas canvas, SKRectI part)
    {
        Pictures.Undecoded = null;
        using var all = recorder.EndRecording();
        // Each strip would decode them for itself. The largest come first, so that nobody begins with one when the others are done.
        undecoded.Sort(static (one, other) => (other.Width * other.Height).CompareTo(one.Width * one.Height));
        Crew.Do(undecoded.Count, i => undecoded[i].DecodeNow());
        using var window = canvas.Surface!.PeekPixels();
        var (pixels, info, row) = (window.GetPixels(), window.Info, window.RowBytes);
        // Some take longer than others.
        var count = 2 * Crew.Size;
        Crew.Do(count, i =>
        {
            var (top, bottom) = (part.Top + part.Height * i / count, part.Top + part.Height * (i + 1) / count);
            // The whole window, cut to the strip: moved by a strip's height, some pixels would be rounded otherwise.
            using var strip = SKSurface.Create(info, pixels, row);
            strip.Canvas.ClipRect(new SKRect(part.Left, top, part.Right, bottom));
            strip.Canvas.DrawPicture(all);
        });
    }

    public void Dispose() => recorder.Dispose();
}
