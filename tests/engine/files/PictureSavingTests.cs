/*
 * Saves small pictures through PictureSaving and checks what is on the disk when a write fails,
 * and in which order a good one happens. The saving goes on after Begin, so a test waits for it
 * with IsDone or Finish.
 */
namespace Velundra.Tests.Engine.Files;

public sealed class PictureSavingTests
{
    [Fact]
    public void A_file_that_cannot_be_written_leaves_nothing_behind_and_keeps_no_other_from_its_place()
    {
        using var home = new TestHome();
        // A folder of that name makes it impossible to write the file.
        home.Folder.CreateSubdirectory("taken.png");
        var good = Path.Combine(home.Folder.FullName, "good.png");
        using var pixels = new SKBitmap(4, 4);
        var saving = PictureSaving.Begin(pixels, Path.Combine(home.Folder.FullName, "taken.png"), good);
        Eventually.True(() => saving.IsDone);
        Assert.NotNull(saving.Error);
        Assert.Equal([good], Directory.GetFiles(home.Folder.FullName));
    }

    /// <summary>The other way round, a power cut leaves a name with an empty file under it.</summary>
    [Fact]
    public void The_disk_has_a_picture_before_it_takes_the_place_of_the_old_one()
    {
        using var home = new TestHome();
        var (file, steps) = (Path.Combine(home.Folder.FullName, "sheep.png"), new List<string>());
        File.WriteAllText(file, "old");
        // Notes at each flush whether the old picture is still in its place and whether the
        // flushed file has more than 60 bytes, which counts as whole here. The hook is static, so
        // the finally block has to put the usual flush back.
        WholeFile.Flush = handle =>
        {
            var isOld = File.ReadAllText(file) == "old";
            steps.Add($"{(isOld ? "old" : "new")} picture there, {(RandomAccess.GetLength(handle) > 60 ? "whole" : "part")} one flushed");
            RandomAccess.FlushToDisk(handle);
        };
        try
        {
            using var pixels = new SKBitmap(4, 4);
            PictureSaving.Begin(pixels, file);
            PictureSaving.Finish(file);
        }
        finally
        {
            WholeFile.Flush = RandomAccess.FlushToDisk;
        }
        Assert.Equal(["old picture there, whole one flushed", "new picture there, whole one flushed"], steps);
    }
}
