using Velundra.Games.Cooking.Jelly;
using Velundra.Kit;

namespace Velundra.Tests.Kit;

public sealed class GalleryScreenshotTests
{
    /// <summary>A file stands where the album should be: the app's own copy is kept, and the game goes on to its end.</summary>
    [Fact]
    public void A_photo_that_finds_no_album_spoils_nothing()
    {
        using var home = new TestHome();
        home.Folder.CreateSubdirectory("Pictures");
        File.WriteAllText(Path.Combine(home.Folder.FullName, "Pictures", "Velundra"), "");
        using var play = new Play("JellyGame");
        play.Tap(Vector2.Zero);
        var step = Find.First<JellyGame_GameManager>()!.stepPrefabs[3].Copy();
        play.Run(0.1f);
        // A child presses twice and means one photo.
        step.Need<StepScript>().TakeScreenshot();
        step.Need<StepScript>().TakeScreenshot();
        play.Run(0.7f);
        Eventually.True(() => home.Folder.GetFiles("JellyGame_*.png", SearchOption.AllDirectories).Length == 1);
        Assert.False(step.Need<StepScript>().gameIsFinished);
        play.Run(3);
        Assert.True(step.Need<StepScript>().gameIsFinished);
        Assert.Single(home.Folder.GetFiles("JellyGame_*.png", SearchOption.AllDirectories));
        Assert.True(Find.Named("ExitePrefabs")!.IsActive);
        play.RunUntil(() => Store.Int("Coins") == 1, "the star", 5);
    }
}
