namespace Velundra.Engine;

/// <summary>
/// The files in which a painting waits for the next time. What was changed is written beside the game, a moment later; what was on the
/// sheet before it was cleared lies beside it.
/// </summary>
internal sealed class KeptPainting
{
    /// <summary>Seconds from one saving to the next while somebody paints: a power cut costs hardly more.</summary>
    private const float SaveEvery = 0.25f;

    /// <summary>On a full disk nobody writes four times a second.</summary>
    private const float RetryAfter = 2;

    private PictureSaving? saving;
    private SKBitmap? copy;
    private double due;
    private bool isSaved = true;

    /// <summary>Nothing keeps nothing.</summary>
    public string Name { get; set; } = "";

    public string File => FileOf(Name);

    public string Cleared => Path.ChangeExtension(File, ".cleared.png");

    /// <summary>Something has changed, and the last saving is done.</summary>
    public bool IsDue => !isSaved && Clock.Now >= due && saving is not { IsDone: false };

    public static bool Exists(string name) => name != "" && PictureSaving.IsTaken(FileOf(name));

    public static Task<SKBitmap?> Read(string name)
    {
        var file = FileOf(name);
        return Task.Run(() => PictureSaving.Read(file));
    }

    public void Change() => isSaved = false;

    /// <summary>Writes what has changed, if anything has.</summary>
    public void Save(SKBitmap pixels)
    {
        if (isSaved)
        {
            return;
        }
        isSaved = true;
        if (Name != "")
        {
            due = Clock.Now + (saving?.Error is null ? SaveEvery : RetryAfter);
            // The copy is the worker's until it is done; a new one for every time would fill the memory.
            copy = copy is null || saving is { IsDone: false } ? new SKBitmap(pixels.Info) : copy;
            pixels.GetPixelSpan().CopyTo(copy.GetPixelSpan());
            saving = PictureSaving.Keep(copy, File, Cleared);
        }
    }

    /// <param name="pixels">Nobody changes them any more.</param>
    public void KeepCleared(SKBitmap pixels) => PictureSaving.Keep(pixels, Cleared);

    public void Forget()
    {
        PictureSaving.Delete(File);
        PictureSaving.Delete(Cleared);
        Name = "";
    }

    private static string FileOf(string name) => Folders.DataFile("paintings", $"{Scenes.Active.Own(name)}.png");
}
