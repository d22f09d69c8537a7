using System.Text;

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
    private bool? isScene;

    internal ContentFile(ContentSource source, ContentKind kind, string name, string path)
    {
        (this.source, Kind, Name, Path) = (source, kind, name, path);
    }

    public ContentKind Kind { get; }

    /// <summary>"keys/workshop" for games/skill/keys/pictures/workshop.webp; a scene's name is that of its file alone.</summary>
    public string Name { get; }

    /// <summary>Below the source's root, with "/".</summary>
    public string Path { get; }

    /// <summary>That of its feature, such as "games/skill/keys".</summary>
    public string Folder => field ??= ContentNames.FolderOf(Kind, Path);

    /// <summary>Another file of the same name; names belong to their games.</summary>
    internal ContentFile? Namesake { get; set; }

    /// <summary>Of the files that describe objects: whether it can be opened. Parts that scenes put in begin with another word.</summary>
    internal bool IsScene => isScene ??= Kind == ContentKind.Scene && BeginsAsScene(ReadText());

    /// <summary>For programs that need a real file, such as the film player; null for what lies in an archive.</summary>
    public string? PlaceOnDisk => source.PlaceOnDisk(this);

    /// <summary>It came with a bundle.</summary>
    public bool IsDownloaded => source.IsDownloaded;

    /// <summary>For messages to whoever edits the file.</summary>
    internal string Shown => source.Name + "/" + Path;

    internal Picture? Picture { get; set; }

    internal SoundClip? Sound { get; set; }

    internal Film? Film { get; set; }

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
        ReadOnlySpan<byte> bytes = ReadAll();
        var mark = Encoding.UTF8.Preamble;
        return Encoding.UTF8.GetString(bytes.StartsWith(mark) ? bytes[mark.Length..] : bytes);
    }

    /// <summary>It was edited.</summary>
    internal void ForgetText() => isScene = null;

    private static bool BeginsAsScene(string text)
    {
        var start = text.IndexOf("<Scene", StringComparison.Ordinal);
        return start >= 0 && (start == 0 || !text.AsSpan(0, start).Contains("<Part", StringComparison.Ordinal));
    }
}
