namespace Velundra.Tests;

/// <summary>
/// Shows what a test plays: with FILM=FOLDER set, every play leaves a sheet of pictures there, one for each second.
/// </summary>
internal sealed class Film
{
    private const int Columns = 6;
    private static readonly string? Folder = Environment.GetEnvironmentVariable("FILM");
    private static int count;

    private readonly List<SKImage> pictures = [];
    private double next;

    public static Film? Begin() => Folder is null ? null : new Film();

    public void Frame()
    {
        if (Clock.Now < next)
        {
            return;
        }
        next = Clock.Now + 1;
        var (width, height) = Screen.Width > Screen.Height ? (480, 270) : (270, 480);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Game.Draw(surface.Canvas, width, height);
        pictures.Add(surface.Snapshot());
    }

    public void Save()
    {
        var (width, height) = (pictures.Max(one => one.Width), pictures.Max(one => one.Height));
        var rows = (pictures.Count + Columns - 1) / Columns;
        using var sheet = SKSurface.Create(new SKImageInfo(width * Columns, height * rows));
        for (var i = 0; i < pictures.Count; i++)
        {
            sheet.Canvas.DrawImage(pictures[i], i % Columns * width, i / Columns * height, SKSamplingOptions.Default);
        }
        using var picture = sheet.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Folder!);
        File.WriteAllBytes(Path.Combine(Folder!, $"{++count:00}-{Scenes.Active.Name}.png"), picture.ToArray());
    }
}
