/*
 * Turns a path with "/" below a source's root into a kind and name, or null, from its text alone,
 * without touching the disk. Of walks the folders from the left until one is in Kinds; if none is,
 * InFeature judges the file by its ending. FolderOf goes back from a known kind and path to the
 * feature's folder.
 */
namespace Velundra.Engine;

/// <summary>How a file's place makes its kind and name: the folder of its feature, then what stands below pictures/, sounds/ and so on.</summary>
internal static class ContentNames
{
    private static readonly (string Folder, ContentKind Kind, string[] Endings)[] Kinds =
    [
        ("pictures", ContentKind.Picture, [".webp", ".png", ".jpg"]),
        ("sounds", ContentKind.Sound, [".ogg"]),
        ("films", ContentKind.Film, [".webm", ".mp4"]),
        ("fonts", ContentKind.Font, [".ttf"]),
    ];

    private static readonly string[] Texts = [".tsv", ".json", ".txt"];

    /// <summary>Null for everything that is not content: code, drawings in their source, notes.</summary>
    public static (ContentKind Kind, string Name)? Of(string path)
    {
        var ending = System.IO.Path.GetExtension(path.AsSpan());
        var end = path.Length - ending.Length;
        var featureStart = 0;
        // For games/skill/keys/pictures/workshop.webp, featureStart stands at "keys" when
        // "pictures" is met, so the name is "keys" + "/workshop". The path's first folder is never
        // compared with Kinds.
        for (var slash = path.IndexOf('/'); slash >= 0;)
        {
            var next = path.IndexOf('/', slash + 1);
            if (next < 0)
            {
                return InFeature(path, featureStart, slash, end, ending);
            }
            var folder = path.AsSpan(slash + 1, next - slash - 1);
            foreach (var (name, kind, endings) in Kinds)
            {
                if (folder.SequenceEqual(name))
                {
                    // The first such folder decides: a wrong ending there gives null, and no
                    // deeper folder is tried.
                    return Has(endings, ending)
                        ? (kind, string.Concat(path.AsSpan(featureStart, slash - featureStart), path.AsSpan(next, end - next)))
                        : null;
                }
            }
            (featureStart, slash) = (slash + 1, next);
        }
        return null;
    }

    /// <summary>The feature's folder, without pictures/ and the like.</summary>
    public static string FolderOf(ContentKind kind, string path)
    {
        // Scenes and texts aren't in Kinds, so the default tuple's null folder sends them to the
        // last slash.
        var own = Kinds.FirstOrDefault(known => known.Kind == kind).Folder;
        var end = own is null ? path.LastIndexOf('/') : path.IndexOf($"/{own}/", StringComparison.Ordinal);
        // A file directly in the root has no slash; the -1 becomes 0 and the folder "".
        return path[..Math.Max(0, end)];
    }

    private static (ContentKind Kind, string Name)? InFeature(string path, int featureStart, int slash, int end, ReadOnlySpan<char> ending)
    {
        if (ending.SequenceEqual(".xml"))
        {
            return (ContentKind.Scene, path[(slash + 1)..end]);
        }
        return Has(Texts, ending) ? (ContentKind.Text, path[featureStart..end]) : null;
    }

    private static bool Has(string[] endings, ReadOnlySpan<char> ending)
    {
        foreach (var known in endings)
        {
            if (ending.Equals(known, StringComparison.OrdinalIgnoreCase))
            {
                return true;
            }
        }
        return false;
    }
}
