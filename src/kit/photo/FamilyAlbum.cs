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
        var file = Path.Combine(Folders.Album(album), name + Clock.Time.ToString(time, CultureInfo.InvariantCulture));
        var free = file;
        for (var more = 2; File.Exists($"{free}.png"); more++)
        {
            free = $"{file}_{more}";
        }
        return PictureSaving.Begin(picture, $"{free}.png");
    }
}
