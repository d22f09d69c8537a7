/*
 * Opens a bundle's zip archive as a content source and refuses it unless manifest, paths,
 * checksums, pictures and scenes all hold. The constructor reads the manifest first, since Check
 * compares the other entries with it, and Check adds a file only once it has passed.
 * CheckAgainstOwn is a separate step: Bundle.Try takes it, Bundle.Pack does not, so a program can
 * pack scenes that it has itself. Open unpacks from the same archive later, so Dispose has to wait
 * until nobody reads from it.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;
using System.Xml;

namespace Velundra.Engine;

/// <summary>The content of a bundle. Whoever has one open can rely on every file in it: all are checked first.</summary>
internal sealed class BundleSource : ContentSource, IDisposable
{
    private const int MostFiles = 10_000;
    private const long LargestFile = 64 << 20, LargestSum = 512 << 20, LargestScene = 1 << 20;
    private const int MostElements = 20_000;

    public static readonly ContentKind[] Allowed = [ContentKind.Scene, ContentKind.Picture, ContentKind.Sound, ContentKind.Film, ContentKind.Text];

    // Stays open as long as anybody holds a picture or sound of it, mounted or not.
    private readonly ZipArchive archive;

    public BundleSource(string file)
    {
        // The archive owns the stream and closes it when disposed. Others may read, rename or
        // delete the file meanwhile, but not write to it.
        archive = new ZipArchive(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete));
        try
        {
            Manifest = ReadManifest();
            Name = Manifest.Name;
            Check();
        }
        catch
        {
            // A constructor that throws leaves its caller nothing to dispose, so the file is
            // closed here.
            archive.Dispose();
            throw;
        }
    }

    public override string Name { get; }

    public override bool IsDownloaded => true;

    public BundleManifest Manifest { get; }

    /// <summary>
    /// Unpacks the whole entry anew on each call, which gives the caller a seekable stream of its
    /// own.
    /// </summary>
    public override Stream Open(ContentFile file) => new MemoryStream(Read(archive.GetEntry(file.Path)!), writable: false);

    public void Dispose() => archive.Dispose();

    private BundleManifest ReadManifest()
    {
        var entry = archive.GetEntry(BundleManifest.FileName) ?? throw new InvalidDataException("it has no manifest");
        var manifest = JsonSerializer.Deserialize(Read(entry), BundleJson.Default.BundleManifest);
        // The pattern also fails for null, which is what a manifest of just "null" is read as.
        return manifest is { Format: BundleManifest.PresentFormat }
            ? manifest
            : throw new InvalidDataException("it was made for another version of the program");
    }

    /// <summary>Whoever takes it in keeps what the program has: a bundle brings new scenes and replaces none.</summary>
    public void CheckAgainstOwn()
    {
        if (Manifest.Version is < 0 or > Bundle.HighestVersion)
        {
            throw new InvalidDataException($"its version can't be right: {Manifest.Version}");
        }
        // IsTaken looks only at the program's own folder, so a scene in another mounted bundle is
        // no clash.
        if (All(ContentKind.Scene).FirstOrDefault(Content.IsTaken) is { } known)
        {
            throw new InvalidDataException($"the program has a scene {known.Name} of its own");
        }
    }

    private void Check()
    {
        // Each length is capped before it is added, so that enormous claims can't overflow the
        // sum: 10,000 entries come to 5.4 million million bytes at most, far within a long.
        if (archive.Entries.Count > MostFiles || archive.Entries.Sum(entry => Math.Min(entry.Length, LargestSum)) > LargestSum)
        {
            throw new InvalidDataException("it is too large");
        }
        // Paths the manifest names are struck off as their entries turn up; what remains after the
        // loop is missing.
        var left = Manifest.Files.Keys.ToHashSet();
        foreach (var entry in archive.Entries.Where(entry => entry.FullName != BundleManifest.FileName))
        {
            var path = entry.FullName;
            // Entries for folders are refused too: "games/keys/" splits into "games", "keys" and
            // an empty part.
            if (path.Contains('\\') || path.Contains(':') || path.Split('/').Any(part => part is "" or "." or ".."))
            {
                throw new InvalidDataException($"a file lies outside: {path}");
            }
            if (ContentNames.Of(path) is not var (kind, _) || !Allowed.Contains(kind))
            {
                throw new InvalidDataException($"it holds what is neither scene, picture, sound, film nor text: {path}");
            }
            var bytes = Read(entry);
            // Remove fails for a path that isn't in the manifest and for a second entry of the
            // same path. It comes first, so the lookup behind it finds its key.
            if (!left.Remove(path) || Sum(bytes) != Manifest.Files[path])
            {
                throw new InvalidDataException($"a file is damaged: {path}");
            }
            if (kind == ContentKind.Picture && !IsPicture(bytes))
            {
                throw new InvalidDataException($"a picture can't be shown: {path}");
            }
            if (kind == ContentKind.Scene && ProblemOf(bytes) is { } problem)
            {
                throw new InvalidDataException($"a scene can't be right: {path}: {problem}");
            }
            Add(path);
        }
        if (left.Count > 0)
        {
            throw new InvalidDataException($"a file is missing: {left.First()}");
        }
        // Find knows only what Add took in, so this must follow the loop.
        if (Manifest.Scenes.FirstOrDefault(scene => Find(ContentKind.Scene, scene) is null) is { } missing)
        {
            throw new InvalidDataException($"a scene is missing: {missing}");
        }
    }

    /// <summary>
    /// Lower-case hex, compared letter by letter in Check: a manifest with capitals would not
    /// match.
    /// </summary>
    public static string Sum(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    /// <summary>A few kilobytes can hold so many things within one another that nobody ever reads them to their end.</summary>
    private static string? ProblemOf(byte[] scene)
    {
        if (scene.Length > LargestScene)
        {
            return "it is too large";
        }
        try
        {
            // A DOCTYPE makes the reader throw an XmlException, which is returned below as the
            // problem.
            using var reader = XmlReader.Create(new MemoryStream(scene), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            for (var elements = 0; reader.Read();)
            {
                elements += reader.NodeType == XmlNodeType.Element ? 1 : 0;
                if (elements > MostElements || reader.Depth > SceneReader.Deepest)
                {
                    return "it holds too much";
                }
            }
            return null;
        }
        catch (XmlException fault)
        {
            return fault.Message;
        }
    }

    private static bool IsPicture(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        return Picture.IsSane(data);
    }

    /// <summary>
    /// The stated unpacked length is tested before anything is unpacked; exactly 64 MiB still
    /// passes.
    /// </summary>
    private static byte[] Read(ZipArchiveEntry entry) =>
        entry.Length > LargestFile ? throw new InvalidDataException($"a file is too large: {entry.FullName}") : entry.ReadAll();
}
