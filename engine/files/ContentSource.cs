using System.IO.Enumeration;

namespace Velundra.Engine;

/// <summary>Where content comes from: a folder, or an archive mounted on top of it.</summary>
internal abstract class ContentSource
{
    /// <summary>So that thousands of pictures don't come with a larger table again and again.</summary>
    private const int Room = 4096;

    // Names are told apart as Windows does it, so that a scene that works here works everywhere.
    private readonly Dictionary<string, ContentFile>[] files =
        [.. Enum.GetValues<ContentKind>().Select(_ => new Dictionary<string, ContentFile>(Room, StringComparer.OrdinalIgnoreCase))];

    public abstract string Name { get; }

    public virtual bool IsDownloaded => false;

    public abstract Stream Open(ContentFile file);

    public virtual string? PlaceOnDisk(ContentFile file) => null;

    /// <summary>The first of that name; the others follow as its namesakes.</summary>
    public ContentFile? Find(ContentKind kind, string name) => files[(int)kind].GetValueOrDefault(name);

    public IEnumerable<ContentFile> All(ContentKind kind) => files[(int)kind].Values.SelectMany(WithNamesakes);

    public static IEnumerable<ContentFile> WithNamesakes(ContentFile? file)
    {
        for (; file is not null; file = file.Namesake)
        {
            yield return file;
        }
    }

    /// <param name="path">Where it lies.</param>
    /// <param name="earlier">An older index of the same place: what it had loaded stays, so that whoever holds a picture sees it change.</param>
    protected void Add(string path, ContentSource? earlier = null)
    {
        if (ContentNames.Of(path) is not var (kind, name))
        {
            return;
        }
        var file = (earlier is null ? null : Known(earlier, kind, name, path)) ?? new ContentFile(this, kind, name, path);
        if (!files[(int)kind].TryAdd(name, file))
        {
            file.Namesake = files[(int)kind][name];
            files[(int)kind][name] = file;
        }
    }

    private static ContentFile? Known(ContentSource earlier, ContentKind kind, string name, string path) =>
        WithNamesakes(earlier.Find(kind, name)).FirstOrDefault(known => known.Path == path);
}

internal sealed class FolderSource : ContentSource
{
    private readonly string root;
    private readonly PackedFiles? packed;

    public FolderSource(string root, FolderSource? earlier = null)
    {
        this.root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));
        Name = Path.GetFileName(this.root);
        if (!Directory.Exists(this.root))
        {
            Log.Error($"The program's pictures, sounds and scenes are missing: {this.root}");
            return;
        }
        packed = PackedFiles.In(this.root);
        foreach (var path in packed is null ? Paths() : Paths().Where(PackedFiles.LiesBeside).Concat(packed.Paths))
        {
            Add(path, earlier);
        }
    }

    public override string Name { get; }

    public override string? PlaceOnDisk(ContentFile file) => Path.Combine(root, file.Path) is var place && File.Exists(place) ? place : null;

    // Whoever writes pictures anew while the program runs must not be kept out.
    public override Stream Open(ContentFile file) =>
        packed?.Open(file.Path) ?? new FileStream(Path.Combine(root, file.Path), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 4096);

    public string? FirstDamaged(string[] features) => packed?.FirstDamaged(features);

    private FileSystemEnumerable<string> Paths()
    {
        var start = root.Length + 1;
        return new FileSystemEnumerable<string>(
            root,
            (ref FileSystemEntry entry) => Path.Join(entry.Directory.Length < start ? "" : entry.Directory[start..], entry.FileName).Replace('\\', '/'),
            new EnumerationOptions { RecurseSubdirectories = true })
        {
            ShouldIncludePredicate = (ref FileSystemEntry entry) => !entry.IsDirectory && !entry.FileName.EndsWith(".cs"),
            ShouldRecursePredicate = (ref FileSystemEntry entry) => !(entry.FileName is "bin" or "obj"),
        };
    }
}
