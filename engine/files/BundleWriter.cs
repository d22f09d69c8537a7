/*
 * Packs the content files below the given feature folders into a new zip archive, with the
 * manifest as its first entry. Every file is read once into memory, and the same bytes are summed
 * and written, so an edit in between can't make them disagree. Bundle.Pack then opens the result
 * as a BundleSource to check it.
 */
using System.IO.Compression;
using System.Text.Json;

namespace Velundra.Engine;

internal static class BundleWriter
{
    // The same content makes the same bytes, whenever and wherever it is packed.
    private static readonly DateTimeOffset AnyTime = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Write(string place, string name, int version, string[] features)
    {
        // The slash at the end keeps "games/keys" from also taking in "games/keys2/a.tsv". Sorting
        // by ordinal gives the same order under any culture.
        var files = BundleSource.Allowed.SelectMany(Content.All)
            .Where(file => features.Any(feature => file.Path.StartsWith(feature.Trim('/') + "/", StringComparison.Ordinal)))
            .OrderBy(file => file.Path, StringComparer.Ordinal)
            .ToDictionary(file => file, file => file.ReadAll());
        // Thrown before the archive is created, so no file is left behind.
        if (files.Count == 0)
        {
            throw new InvalidDataException($"there is no content in {string.Join(", ", features)}");
        }
        var manifest = new BundleManifest(
            BundleManifest.PresentFormat,
            name,
            version,
            [.. files.Keys.Where(file => file.Kind == ContentKind.Scene).Select(file => file.Name)],
            new(files.ToDictionary(file => file.Key.Path, file => BundleSource.Sum(file.Value)), StringComparer.Ordinal));

        using var archive = ZipFile.Open(place, ZipArchiveMode.Create);
        Add(archive, BundleManifest.FileName, JsonSerializer.SerializeToUtf8Bytes(manifest, BundleJson.Default.BundleManifest), CompressionLevel.Optimal);
        foreach (var (file, bytes) in files)
        {
            // Pictures and sounds are as small as they get.
            Add(archive, file.Path, bytes, file.Kind is ContentKind.Scene or ContentKind.Text ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
        }
    }

    private static void Add(ZipArchive archive, string path, byte[] bytes, CompressionLevel level)
    {
        var entry = archive.CreateEntry(path, level);
        // Must be set before the entry is opened: an archive being created refuses it once writing
        // has begun.
        entry.LastWriteTime = AnyTime;
        using var stream = entry.Open();
        stream.Write(bytes);
    }
}
