using Velundra.Library;

namespace Velundra.Tests.Library;

public sealed class ShelfTests : IDisposable
{
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_book_slides_out_opens_comes_back_to_the_shelf_and_the_shelf_leads_home()
    {
        Store.Set("SavedScene", "Category");
        play.Open("HomeLibrery 1");
        play.Run(0.5f);
        Assert.Equal(10, Find.First<BuyBooksManager>()!.sceneDataList.Count);
        Assert.Equal(1, Store.Int("entered_library"));

        play.Tap(Find.Named("bookPool")!);
        play.Tap(Find.Named("bookHat")!); // One at a time.
        play.RunUntil(() => Scenes.Active.Name == "bookPool", "the book", atMost: 2);
        play.Run(1.5f);
        play.Tap(Find.Named("Leave")!);
        play.Run(0.5f);
        Assert.Equal("HomeLibrery 1", Scenes.Active.Name);
        play.Tap(Find.Named("bookHat")!);
        play.RunUntil(() => Scenes.Active.Name == "bookHat", "another book", atMost: 2);
        Assert.Equal("bookPool|bookHat|", Store.Text("VureRovad"));

        play.Run(1);
        play.Tap(Find.Named("Shelf")!);
        play.Run(0.5f);
        play.Tap(Find.Named("Leave")!);
        play.Run(0.1f);
        Assert.Equal("Category", Scenes.Active.Name);

        // Taken from the shelf at home, a book counts for the medal as well.
        play.Open("bookEcho");
        Assert.Equal("bookPool|bookHat|bookEcho|", Store.Text("VureRovad"));
    }
}
