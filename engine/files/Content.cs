namespace Velundra.Engine;

/// <param name="File">As shown in messages.</param>
/// <param name="Folder">The feature's folder below the content root, such as "games/skill/keys".</param>
/// <param name="IsDownloaded">From a bundle: it may do less than the app's own.</param>
public sealed record SceneText(string File, string Folder, string Text, bool IsDownloaded = false);

/// <summary>
/// All pictures, sounds, scenes and texts by name. They lie beside the code of their feature; a published program has
/// them in its folder "content". Archives can be mounted beside them: they add, and never replace what is there.
/// </summary>
public static class Content
{
    private static readonly List<ContentSource> mounted = [];
    private static readonly Dictionary<string, Picture> missingPictures = [];
    private static readonly Dictionary<string, SoundClip> missingSounds = [];

    /// <summary>Several threads may ask at once; all wait for the one that looks through it.</summary>
    private static Lazy<FolderSource> folder = Read(FindRoot());
    private static ContentWatch? watch;
    private static FolderLayers? layers;

    /// <summary>After files were edited while the program runs, with their places below the root. Only while watching.</summary>
    public static event Action<IReadOnlyCollection<string>>? Changed;

    /// <summary>The folder of all content: the checkout's own, so that edits show at once, or the one beside a published program.</summary>
    public static string Root { get; private set; } = FindRoot();

    internal static FolderLayers Layers => layers ??= new FolderLayers(ReadLayers());

    /// <summary>Looks through the folder on another thread; only the first use waits for it.</summary>
    public static void Open(string? root = null)
    {
        Root = root ?? FindRoot();
        folder = Read(Root);
        layers = null;
        Damaged = null;
        watch?.Dispose();
        watch = null;
        missingPictures.Clear();
        missingSounds.Clear();
        Task.Run(Folder);
    }

    /// <param name="name">Its feature and its own, such as "keys/workshop".</param>
    /// <param name="from">The folder whose things are meant; that of the present scene if none is given.</param>
    public static bool HasPicture(string name, string? from = null) => Find(ContentKind.Picture, name, from) is not null;

    /// <summary>The picture of that name. Where it is missing the log says so, and a soft neutral shape stands in for it.</summary>
    public static Picture Picture(string name, string? from = null)
    {
        var picture = PictureToCopy(name, from);
        if (Pictures.AreComing)
        {
            picture.DecodeAhead();
        }
        return picture;
    }

    /// <summary>The same for whoever never draws it, but something made of it: nobody needs its pixels in their full size.</summary>
    internal static Picture PictureToCopy(string name, string? from = null)
    {
        if (Find(ContentKind.Picture, name, from) is { } file)
        {
            var picture = file.Picture ??= new Picture(file);
            picture.Use();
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

    public static bool HasSound(string name, string? from = null) => Find(ContentKind.Sound, name, from) is not null;

    /// <summary>The sound of that name. Where it is missing the log says so, and half a second of silence stands in for it.</summary>
    public static SoundClip Sound(string name, string? from = null)
    {
        if (Find(ContentKind.Sound, name, from) is { } file)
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

    public static bool HasFilm(string name, string? from = null) => Find(ContentKind.Film, name, from) is not null;

    /// <summary>The film of that name; null, and a line in the log, where it is missing.</summary>
    public static Film? Film(string name, string? from = null)
    {
        if (Find(ContentKind.Film, name, from) is { } file)
        {
            return file.Film ??= new Film(file);
        }
        Log.Error($"There is no film {name}");
        return null;
    }

    public static bool HasScene(string name) => Namesakes(ContentKind.Scene, name).Any();

    /// <summary>Whether the program has the scene without any bundle.</summary>
    public static bool HasOwnScene(string name) => Namesakes(ContentKind.Scene, name).Any(file => !file.IsDownloaded);

    /// <summary>A scene to be opened: those are for everybody. With a folder, a part that its scenes may use.</summary>
    public static SceneText? Scene(string name, string? from = null)
    {
        var file = from is null
            ? Namesakes(ContentKind.Scene, name).OrderByDescending(file => file.Namesake is null || file.IsScene).FirstOrDefault()
            : Find(ContentKind.Scene, name, from);
        return file is null ? null : new SceneText(file.Shown, file.Folder, file.ReadText(), file.IsDownloaded);
    }

    /// <summary>A table or text beside a feature's code: "keys/lines" is games/skill/keys/lines.tsv. Null if there is none or it can't be read.</summary>
    public static string? Text(string name) => Find(ContentKind.Text, name) is { } file ? TextOf(file) : null;

    /// <summary>The rows of such a table, each in its columns. What begins with # is for whoever edits it. Empty if there is none.</summary>
    public static IEnumerable<string[]> Table(string name) => (Text(name) ?? "").Split('\n')
        .Where(row => row.Trim() is { Length: > 0 } text && text[0] != '#').Select(row => row.Split('\t', StringSplitOptions.TrimEntries));

    /// <summary>Null where it can't be read.</summary>
    public static string? TextOf(ContentFile file) => Try(file.Shown, file.ReadText);

    /// <summary>The first file of scenes and texts that turned out to be damaged: who starts with one may lack what everything needs.</summary>
    public static string? Damaged { get; private set; }

    /// <summary>Reads all scenes and texts of some features, if they lie in an archive, which knows how each of its files should be.</summary>
    /// <param name="features">Folders below the root.</param>
    public static void Check(params string[] features)
    {
        if (Folder().FirstDamaged(features) is { } file)
        {
            TellDamaged(file, "it isn't as it was packed");
        }
    }

    /// <summary>Whether the scenes and classes of a folder find what lies in another.</summary>
    public static bool MayUse(string from, string other) => Layers.Depth(from, other) is not null;

    /// <summary>Without what a damaged text describes, everything else goes on.</summary>
    /// <param name="file">For the log.</param>
    /// <param name="read">Makes something of the text.</param>
    internal static T? Try<T>(string file, Func<T> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception fault)
        {
            TellDamaged(file, fault.Message);
            return null;
        }
    }

    internal static void TellDamaged(string file, string how)
    {
        Damaged ??= file;
        Log.Error($"{file} is damaged: {how}");
    }

    /// <summary>The nearest of that name: the folder's own, then what stands below it. Nothing is found anywhere else.</summary>
    public static ContentFile? Find(ContentKind kind, string name, string? from = null)
    {
        from ??= Scenes.Active.Folder ?? "";
        var (nearest, least) = ((ContentFile?)null, int.MaxValue);
        foreach (var file in Namesakes(kind, name))
        {
            // Bundles come last: they add, and never replace what is there.
            if (Layers.Depth(from, file.Folder) is { } depth && depth < least && (nearest is null || file.IsDownloaded == nearest.IsDownloaded))
            {
                (nearest, least) = (file, depth);
            }
        }
        return nearest;
    }

    /// <summary>Every file of a kind.</summary>
    public static IEnumerable<ContentFile> All(ContentKind kind) =>
        mounted.AsEnumerable().Reverse().Prepend(Folder()).SelectMany(source => source.All(kind))
            .DistinctBy(file => file.Path, StringComparer.OrdinalIgnoreCase);

    /// <summary>All that a folder's scenes may use.</summary>
    internal static IEnumerable<ContentFile> AllFor(ContentKind kind, string from) =>
        All(kind).Where(file => Layers.Depth(from, file.Folder) is not null);

    /// <summary>Anything of that name, whoever may use it.</summary>
    internal static ContentFile? Owner(ContentKind kind, string name) => Namesakes(kind, name).FirstOrDefault();

    /// <summary>Why a scene can't have what it names, for whoever wrote it.</summary>
    internal static string Missing(ContentKind kind, string name, string? from) =>
        Owner(kind, name) is { } other
            ? $"{name} belongs to {other.Folder}, which {from} may not use: see src/layers.txt"
            : $"There is no {kind.ToString().ToLowerInvariant()} {name}{Similar.To(name, AllFor(kind, from ?? "").Select(file => file.Name))}";

    /// <summary>Decodes pictures on worker threads, so that their first drawing does not hold up a frame.</summary>
    public static Preparation Prepare(IEnumerable<string> pictures) =>
        new([.. pictures.Where(name => HasPicture(name)).Distinct().Select(name => Picture(name))]);

    /// <summary>From now on edited files are noticed, and pictures change while they are shown.</summary>
    public static void Watch() => watch ??= new ContentWatch(Root);

    /// <summary>Whether the program itself has something that a bundle's file would stand in the way of.</summary>
    internal static bool IsTaken(ContentFile file) =>
        ContentSource.WithNamesakes(Folder().Find(file.Kind, file.Name)).Any(own => own.IsScene || Layers.ShareNames(own.Folder, file.Folder));

    internal static void Mount(ContentSource source)
    {
        SceneAhead.Drop();
        mounted.Remove(source);
        mounted.Add(source);
    }

    internal static void Unmount(ContentSource source)
    {
        SceneAhead.Drop();
        mounted.Remove(source);
    }

    internal static void BeginScene() => Pictures.BeginScene();

    internal static void Frame()
    {
        Pictures.Frame();
        if (watch?.TakeChanges() is { } changes)
        {
            SceneAhead.Drop();
            var edited = new FolderSource(Root, Folder());
            folder = new Lazy<FolderSource>(edited);
            missingPictures.Clear();
            missingSounds.Clear();
            foreach (var path in changes)
            {
                if (ContentNames.Of(path) is var (kind, name)
                    && ContentSource.WithNamesakes(edited.Find(kind, name)).FirstOrDefault(known => known.Path == path) is { } file)
                {
                    file.ForgetText();
                    file.Picture?.Forget();
                    file.Sound = null;
                    file.Film = null;
                }
            }
            Changed?.Invoke(changes);
        }
    }

    private static IEnumerable<ContentFile> Namesakes(ContentKind kind, string name)
    {
        var own = ContentSource.WithNamesakes(Folder().Find(kind, name));
        return mounted.Count == 0 ? own : own.Concat(mounted.AsEnumerable().Reverse().SelectMany(source => ContentSource.WithNamesakes(source.Find(kind, name))));
    }

    private static string ReadLayers()
    {
        var file = Path.Combine(Root, "layers.txt");
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }

    private static FolderSource Folder() => folder.Value;

    private static Lazy<FolderSource> Read(string root) => new(() => new FolderSource(root));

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
