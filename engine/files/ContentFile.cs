namespace Velundra.Engine;

public enum ContentKind
{
    Scene,
    Picture,
    Sound,
    Film,
    Font,
    Text,
}

/// <summary>One file of the app's content, under the name by which scenes and code know it.</summary>
public sealed class ContentFile
{
    private readonly ContentSource source;

    internal ContentFile(ContentSource source, ContentKind kind, string name, string path)
    {
        (this.source, Kind, Name, Path) = (source, kind, name, path);
    }

    public ContentKind Kind { get; }

    /// <summary>"keys/workshop" for games/skill/keys/pictures/workshop.webp; a scene's name is that of its file alone.</summary>
    public string Name { get; }

    /// <summary>Below the source's root, with "/".</summary>
    public string Path { get; }

    /// <summary>For programs that need a real file, such as the film player; null for what lies in an archive.</summary>
    public string? PlaceOnDisk => source.PlaceOnDisk(this);

    /// <summary>For messages to whoever edits the file.</summary>
    internal string Shown => source.Name + "/" + Path;

    internal Picture? Picture { get; set; }

    internal SoundClip? Sound { get; set; }

    /// <summary>A stream that knows its length and can seek. Any thread may call this.</summary>
    public Stream Open() => source.Open(this);

    public byte[] ReadAll()
    {
        using var stream = Open();
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public string ReadText()
    {
        using var reader = new StreamReader(Open());
        return reader.ReadToEnd();
    }
}
