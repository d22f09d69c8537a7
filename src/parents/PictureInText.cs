namespace Velundra.Parents;

/// <summary>A picture that a server's text names, or holds itself.</summary>
public static class PictureInText
{
    private const int MostPixels = 2048, LongestName = 100;

    /// <summary>The picture itself in Base64, or the name of one of the app's own. Null if it is neither.</summary>
    public static Picture? Read(string text)
    {
        if (text.Length < LongestName)
        {
            return Content.HasPicture(text) ? Content.Picture(text) : null;
        }
        var bytes = new byte[text.Length];
        if (!Convert.TryFromBase64String(text, bytes, out var length))
        {
            return null;
        }
        using var data = SKData.CreateCopy(bytes.AsSpan(0, length));
        using var codec = SKCodec.Create(data);
        return codec is { Info: { Width: <= MostPixels, Height: <= MostPixels } } && SKImage.FromEncodedData(data) is { } image
            ? Content.MakePicture(image, "answer")
            : null;
    }
}
