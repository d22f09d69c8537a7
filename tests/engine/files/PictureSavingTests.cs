namespace Velundra.Tests.Engine.Files;

public sealed class PictureSavingTests
{
    [Fact]
    public void A_file_that_cannot_be_written_leaves_nothing_behind_and_keeps_no_other_from_its_place()
    {
        using var home = new TestHome();
        home.Folder.CreateSubdirectory("taken.png");
        var good = Path.Combine(home.Folder.FullName, "good.png");
        using var pixels = new SKBitmap(4, 4);
        var saving = PictureSaving.Begin(pixels, Path.Combine(home.Folder.FullName, "taken.png"), good);
        Assert.True(SpinWait.SpinUntil(() => saving.IsDone, 10_000));
        Assert.NotNull(saving.Error);
        Assert.Equal([good], Directory.GetFiles(home.Folder.FullName));
    }
}
