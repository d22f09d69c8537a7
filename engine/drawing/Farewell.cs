namespace Velundra.Engine;

/// <summary>What was seen last of a scene that has gone: it fades over the next one.</summary>
/// <param name="picture">A <see cref="Sheet"/>, or on a graphics card an image.</param>
internal sealed class Farewell(IDisposable picture) : IDisposable
{
    private const float Seconds = 0.35f;

    private readonly double since = Clock.UnscaledNow;

    /// <returns>False when nothing is left of it.</returns>
    public bool Draw(SKCanvas canvas)
    {
        var left = 1 - (float)(Clock.UnscaledNow - since) / Seconds;
        if (left is <= 0 or > 1)
        {
            return false;
        }
        using var veil = new SKPaint { ColorF = new SKColorF(1, 1, 1, left * left * (3 - 2 * left)) };
        if (picture is Sheet sheet)
        {
            sheet.Draw(canvas, veil);
        }
        else
        {
            canvas.DrawImage((SKImage)picture, 0, 0, SKSamplingOptions.Default, veil);
        }
        return true;
    }

    public void Dispose() => picture.Dispose();
}
