namespace Velundra.Kit;

/// <summary>The last three photos of the booth, the oldest first. They lie in the app's own folder and nowhere else, until the family deletes them.</summary>
public static class KeptPhotos
{
    public const int Most = 3;

    private const string Key = "LastPhoto_";

    /// <summary>Those that can be read.</summary>
    public static IEnumerable<SKBitmap> All => Enumerable.Range(0, Most)
        .Where(photo => Store.Has(Key + photo)).Select(photo => PictureSaving.Read(FileOf(photo))).OfType<SKBitmap>();

    /// <param name="photos">Not to be changed any more.</param>
    public static void Keep(IReadOnlyList<SKBitmap> photos)
    {
        for (var i = 0; i < photos.Count; i++)
        {
            Store.Set(Key + i, FileOf(i));
            PictureSaving.Begin(photos[i], FileOf(i)).WarnIfItFails("A photo is not kept");
        }
    }

    /// <returns>Whether all are gone.</returns>
    public static bool Clear()
    {
        var isGone = true;
        for (var i = 0; i < Most; i++)
        {
            try
            {
                PictureSaving.Delete(FileOf(i));
                Store.Delete(Key + i);
                Log.Info($"{FileOf(i)} is deleted");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"{FileOf(i)} can't be deleted: {fault.Message}");
                isGone = false;
            }
        }
        return isGone;
    }

    private static string FileOf(int number) => Folders.DataFile("photo_booth", $"photo_{number}.png");
}
