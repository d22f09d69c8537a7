using System.Globalization;

namespace Velundra.Kit;

/// <summary>Pictures that are the family's to keep: in one folder among their own pictures, under names that tell day and hour.</summary>
public static class FamilyAlbum
{
    /// <param name="picture">Not to be changed until it is saved.</param>
    /// <param name="name">Before the day and the hour.</param>
    /// <param name="time">How these are written.</param>
    public static PictureSaving Save(SKBitmap picture, string name = "Screenshot_", string time = "yyyyMMddHHmmss") =>
        PictureSaving.Begin(picture, NewFile(name, time));

    /// <summary>A file that nothing else has. Two pictures of one second are two, also where a clock was put back.</summary>
    public static string NewFile(string name = "Screenshot_", string time = "yyyyMMddHHmmss")
    {
        var (album, full) = (Folders.Album, name + Clock.Time.ToString(time, CultureInfo.InvariantCulture));
        var free = Path.Combine(album, $"{full}.png");
        for (var more = 2; PictureSaving.IsTaken(free); more++)
        {
            free = Path.Combine(album, $"{full}_{more}.png");
        }
        return free;
    }
}
