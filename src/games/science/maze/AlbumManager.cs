namespace Velundra.Games.Science.Maze;

/// <summary>A sight as the album knows it.</summary>
public sealed class PhotoEntry
{
    public string id = "";

    /// <summary>How it looks where nobody has photographed it.</summary>
    public Picture? sprite;
    public string displayName = "";
}

/// <summary>All sights with their names.</summary>
public sealed class PhotoDatabase : Component
{
    public List<PhotoEntry> photos = [];

    public PhotoEntry? GetEntry(string id)
    {
        var entry = photos.Find(photo => photo.id == id);
        if (entry is null)
        {
            Log.Warn($"Photo not found: {id}");
        }
        return entry;
    }
}

/// <summary>What the child has photographed on this journey, in that order, and the photos themselves.</summary>
public sealed class AlbumManager : Component
{
    private readonly List<string> collectedPhotos = [];
    private readonly Dictionary<string, Picture> taken = [];

    [NotInScene]
    public static AlbumManager? Instance => Find.First<AlbumManager>();

    public IReadOnlyList<string> Photos => collectedPhotos;

    public void AddPhoto(string photoId)
    {
        if (!collectedPhotos.Contains(photoId))
        {
            collectedPhotos.Add(photoId);
        }
    }

    /// <summary>The newest photo of a sight is the one that stays.</summary>
    public void Keep(string photoId, Picture photo) => taken[photoId] = photo;

    public Picture? PhotoOf(string photoId) => taken.GetValueOrDefault(photoId);
}
