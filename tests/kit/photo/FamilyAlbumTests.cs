/*
 * With the clock held at one second, two photos are saved in a row and a third after the first two
 * are finished, so names must differ from waiting and from written ones.
 */
using Velundra.Kit;

namespace Velundra.Tests.Kit.Photo;

public sealed class FamilyAlbumTests
{
    [Fact]
    public void Two_photos_of_one_second_are_two()
    {
        using var home = new TestHome();
        Clock.WallClock = () => new DateTime(2026, 1, 1, 1, 1, 1);
        using var photo = new SKBitmap(4, 4);
        FamilyAlbum.Save(photo);
        FamilyAlbum.Save(photo);
        PictureSaving.Finish();
        FamilyAlbum.Save(photo);
        PictureSaving.Finish();
        Clock.WallClock = () => DateTime.Now;
        Assert.Equal(3, home.Folder.GetFiles("*.png", SearchOption.AllDirectories).Length);
    }
}
