namespace Velundra.Engine;

/// <param name="File">As shown in messages.</param>
/// <param name="Folder">The feature's folder below the content root, such as "games/skill/keys".</param>
public sealed record SceneText(string File, string Folder, string Text);

/// <summary>
/// All pictures, sounds, scenes and texts by name. They lie beside the code of their feature; a published program has
/// them in its folder "content". Archives can be mounted on top.
/// </summary>
public static class Content
{
    private static readonly List<ContentSource> mounted = [];
    private static readonly Dictionary<string, Picture> missingPictures = [];
    private static readonly Dictionary<string, SoundClip> missingSounds = [];
    private static Task<FolderSource>? opening;
    private static FolderSource? folder;
    private static ContentWatch? watch;

    /// <summary>After files were edited while the program runs, with their places below the root. Only while watching.</summary>
    public static event Action<IReadOnlyCollection<string>>? Changed;

    /// <summary>The folder of all content: the checkout's own, so that edits show at once, or the one beside a published program.</summary>
    public static string Root { get; private set; } = FindRoot();

    /// <summary>Looks through the folder on another thread; only the first use waits for it.</summary>
    public static void Open(string? root = null)
    {
        Root = root ?? FindRoot();
        folder = null;
        watch?.Dispose();
        watch = null;
        missingPictures.Clear();
        missingSounds.Clear();
        opening = Task.Run(() => new FolderSource(Root));
    }

    public static bool HasPicture(string name) => Find(ContentKind.Picture, name) is not null;

    /// <summary>The picture of that name. Where it is missing the log says so, and a soft neutral shape stands in for it.</summary>
    public static Picture Picture(string name)
    {
        if (Find(ContentKind.Picture, name) is { } file)
        {
            var picture = file.Picture ??= new Picture(file);
            picture.Use();
            if (Pictures.AreComing)
            {
                picture.DecodeAhead();
            }
            return picture;
        }
        if (!missingPictures.TryGetValue(name, out var standIn))
        {
            Log.Error($"There is no picture {name}");
            missingPictures[name] = standIn = new Picture(name, StandIn.Image);
        }
        return standIn;
    }

    /// <summary>A picture made at run time: a photo, a drawing, one from the web.</summary>
    public static Picture MakePicture(SKImage image, string name = "made") =>
        new(name, image, 4L * image.Width * image.Height);

    public static Picture MakePicture(SKBitmap bitmap, string name = "made") =>
        MakePicture(SKImage.FromBitmap(bitmap), name);

    public static bool HasSound(string name) => Find(ContentKind.Sound, name) is not null;

    /// <summary>The sound of that name. Where it is missing the log says so, and half a second of silence stands in for it.</summary>
    public static SoundClip Sound(string name)
    {
        if (Find(ContentKind.Sound, name) is { } file)
        {
            return file.Sound ??= SoundClip.FromOgg(name, file.Open);
        }
        if (!missingSounds.TryGetValue(name, out var standIn))
        {
            Log.Error($"There is no sound {name}");
            missingSounds[name] = standIn = SoundClip.FromSamples(name, new float[24000], 1, 48000);
        }
        return standIn;
    }

    public static bool HasScene(string name) => Find(ContentKind.Scene, name) is not null;

    public static SceneText? Scene(string name) => Find(ContentKind.Scene, name) is { } file
        ? new SceneText(file.Shown, Path.GetDirectoryName(file.Path)!.Replace('\\', '/'), file.ReadText())
        : null;

    /// <summary>A table or text beside a feature's code: "keys/lines" is games/skill/keys/lines.tsv. Null if there is none.</summary>
    public static string? Text(string name) => Find(ContentKind.Text, name)?.ReadText();

    public static ContentFile? Find(ContentKind kind, string name)
    {
        for (var i = mounted.Count - 1; i >= 0; i--)
        {
            if (mounted[i].Find(kind, name) is { } file)
            {
                return file;
            }
        }
        return Folder().Find(kind, name);
    }

    /// <summary>Every file of a kind; what is mounted on top hides what it replaces.</summary>
    public static IEnumerable<ContentFile> All(ContentKind kind) =>
        mounted.AsEnumerable().Reverse().Append(Folder()).SelectMany(source => source.All(kind))
            .DistinctBy(file => file.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Decodes pictures on worker threads, so that their first drawing does not hold up a frame.</summary>
    public static Preparation Prepare(IEnumerable<string> pictures) =>
        new([.. pictures.Where(HasPicture).Distinct().Select(Picture)]);

    /// <summary>From now on edited files are noticed, and pictures change while they are shown.</summary>
    public static void Watch() => watch ??= new ContentWatch(Root);

    internal static void Mount(ContentSource source)
    {
        mounted.Remove(source);
        mounted.Add(source);
    }

    internal static void Unmount(ContentSource source) => mounted.Remove(source);

    internal static void BeginScene() => Pictures.BeginScene();

    internal static void Frame()
    {
        Pictures.Frame();
        if (watch?.TakeChanges() is { } changes)
        {
            folder = new FolderSource(Root, Folder());
            missingPictures.Clear();
            missingSounds.Clear();
            foreach (var path in changes)
            {
                if (ContentNames.Of(path) is var (kind, name) && folder.Find(kind, name) is { } file)
                {
                    file.Picture?.Forget();
                    file.Sound = null;
                }
            }
            Changed?.Invoke(changes);
        }
    }

    private static FolderSource Folder()
    {
        if (folder is null)
        {
            folder = opening?.GetAwaiter().GetResult() ?? new FolderSource(Root);
            opening = null;
        }
        return folder;
    }

    private static string FindRoot()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
        {
            var source = Path.Combine(above.FullName, "src");
            if (Directory.Exists(source) && above.EnumerateFiles("*.slnx").Any())
            {
                return source;
            }
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
