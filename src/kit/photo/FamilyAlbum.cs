using System.Globalization;

namespace Velundra.Kit;

/// <summary>Pictures that are the family's to keep: in the computer's own picture folder, under names that tell day and hour.</summary>
public static class FamilyAlbum
{
    /// <param name="picture">Not to be changed until it is saved.</param>
    /// <param name="album">The folder.</param>
    /// <param name="name">Before the day and the hour.</param>
    /// <param name="time">How these are written.</param>
    public static PictureSaving Save(SKBitmap picture, string album = "MyApp", string name = "Screenshot_", string time = "yyyyMMddHHmmss")
    {
        var folder = Folders.Album(album);
        return PictureSaving.Begin(picture, Path.Combine(folder, FreeName(name + Clock.Time.ToString(time, CultureInfo.InvariantCulture), folder)));
    }

    /// <summary>Two pictures of one second are two, also where a clock was put back.</summary>
    /// <param name="name">Without its ending.</param>
    /// <param name="album">Has no such file yet.</param>
    public static string FreeName(string name, string album)
    {
        var free = $"{name}.png";
        for (var more = 2; PictureSaving.IsTaken(Path.Combine(album, free)); more++)
        {
            free = $"{name}_{more}.png";
        }
        return free;
    }
}
