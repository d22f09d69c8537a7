using Velundra.Kit;
using Velundra.Library;

namespace Velundra.Tests.Library;

public sealed class BookTests : IDisposable
{
    private readonly Play play = new();

    private static AudioButtonFumctions Reader => Find.First<AudioButtonFumctions>()!;

    private static PageBook Book => Reader.book;

    /// <summary>What is heard, and where the book lies open: 0 is the title.</summary>
    private static (int Heard, int Open) Place => (Reader.currentClipIndex, Book.PaperCount - Book.CurrentPaper);

    public void Dispose() => play.Dispose();

    [Fact]
    public void Every_book_reads_itself_to_its_end_and_then_begins_anew()
    {
        var books = Catalogue.Section("book").ToArray();
        Assert.NotEmpty(books);
        foreach (var book in books)
        {
            play.Open(book.nameScene);
            Assert.Equal(Book.PaperCount + 1, Reader.audioClips.Length);
            play.Run(1.5f);
            for (var page = 0; page < Book.PaperCount; page++)
            {
                Assert.Equal((page, page), Place);
                Assert.True(Reader.audioSource.IsPlaying);
                // The rest of each page is enough.
                Reader.audioSource.Time = Reader.audioSource.Clip!.Length - 0.4f;
                play.Run(1.6f);
            }
            play.Tap(Find.Named("Again")!);
            play.Run(0.2f);
            Assert.Equal((0, 0), Place);
        }
    }

    [Fact]
    public void Who_waits_at_the_end_is_asked_for_another_one_and_shown_where()
    {
        play.Open("bookPool");
        play.Run(1.5f);
        for (var page = 0; page <= Book.PaperCount; page++)
        {
            Reader.audioSource.Time = Reader.audioSource.Clip!.Length - 0.4f;
            play.Run(1.6f);
        }
        play.RunUntil(() => Sounds.Said?.Name == "library/another", "the question for another book", 15);
        Assert.True(HandTutorial.Here!.IsShowing);

        // The bar still finds a place on the last page.
        play.Tap(Find.Named("ReadingBar")!);
        play.Run(0.2f);
        Assert.Equal("pool/8", Sounds.Said?.Name);
        Assert.Equal(Reader.audioSource.Clip!.Length / 2, Reader.audioSource.Time, 0.5f);

        // Whoever halts the story after its end hears that page again when it goes on.
        play.RunUntil(() => Sounds.Said is null, "the end of the page", 10);
        play.Run(1.2f);
        play.Tap(Find.Named("Hush")!);
        play.Run(1);
        play.Tap(Find.Named("GoOn")!);
        play.Run(0.2f);
        Assert.Equal("pool/8", Sounds.Said?.Name);
    }

    [Fact]
    public void The_voice_follows_the_finger_that_turns_the_page()
    {
        play.Open("bookNightingale");
        play.Run(2);
        play.Drag(new Vector2(-6, 0), new Vector2(6, 0));
        play.Run(1.2f);
        play.Tap(Find.Named("Next")!);
        play.Run(1.2f);
        Assert.Equal((2, 2), Place);
        play.Tap(new Vector2(7, -3.5f));
        play.Run(1.2f);
        Assert.Equal((1, 1), Place);

        // Whoever touches the picture itself doesn't leaf on.
        play.Tap(new Vector2(-2, 1));
        play.Run(1.2f);
        Assert.Equal((1, 1), Place);

        // A clip that ends while a leaf is held waits for it.
        var finger = play.Press(new Vector2(-6, 0));
        play.Move(finger, new Vector2(-4, 0));
        Reader.audioSource.Time = Reader.audioSource.Clip!.Length - 0.1f;
        play.Run(1.5f);
        Assert.Equal((1, 1), Place);
        play.Move(finger, new Vector2(-6, 0));
        play.Move(finger, new Vector2(-6.8f, 0));
        play.Release(finger, new Vector2(-6.8f, 0));
        play.Run(3);
        Assert.Equal((2, 2), Place);
    }

    [Fact]
    public void What_lives_on_a_picture_hops_under_the_finger_and_the_page_stays()
    {
        Store.Set("BookPage_bookPool", 5);
        play.Open("bookPool");
        play.Run(2);
        var frog = Find.Named("thing-5-1")!;
        var still = frog.Scale;
        play.Tap(frog);
        Assert.NotEqual(still, frog.Scale);
        play.Run(1.5f);
        Assert.Equal(still, frog.Scale);
        Assert.Equal((5, 5), Place);
        play.Tap(Find.Named("Next")!);
        play.Run(0.1f);
        Assert.Null(Find.Named("thing-5-1"));
    }

    [Fact]
    public void The_bar_finds_a_place_on_the_page_and_turns_one_page_at_its_end()
    {
        play.Open("bookNightingale");
        play.Run(2);
        play.Tap(Find.Named("Hush")!);
        var held = Reader.audioSource.Time;
        play.Run(1);
        Assert.Equal(held, Reader.audioSource.Time);
        play.Tap(Find.Named("GoOn")!);
        play.Run(0.2f);
        Assert.True(Reader.audioSource.Time > held);

        var bar = Find.Named("ReadingBar")!.Position;
        var finger = play.Press(bar);
        Assert.Equal(Reader.audioSource.Clip!.Length / 2, Reader.audioSource.Time, 0.2f);
        Assert.False(Reader.audioSource.IsPlaying);
        play.Move(finger, bar - new Vector2(8, 0));
        play.Run(1.5f);
        play.Release(finger, bar - new Vector2(8, 0));
        play.Run(0.2f);
        Assert.Equal((1, 1), Place);
        Assert.True(Reader.audioSource.IsPlaying);
    }

    [Theory]
    [InlineData("Category")]
    [InlineData("_CategoryORS")]
    public void From_the_shelf_at_home_into_a_book_and_back_to_the_same_page(string home)
    {
        Store.Set("FirstCategoryEntered", 1);
        play.Open(home);
        play.Tap(Find.Named("TabBooks")!);
        play.Run(1);
        play.Tap(Find.Named("MiniGameButton_books_0_bookNightingale")!);
        play.RunUntil(() => Scenes.Active.Name == "bookNightingale", "the book");
        play.Run(1.5f);
        play.Tap(Find.Named("Next")!);
        play.Run(1.2f);
        play.Tap(Find.Named("Next")!);
        play.Run(1.2f);
        play.Tap(Find.Named("Leave")!);
        play.Run(1);
        Assert.Equal(home, Scenes.Active.Name);
        play.Tap(Find.Named("MiniGameButton_books_0_bookNightingale")!);
        play.RunUntil(() => Scenes.Active.Name == "bookNightingale", "the book again");
        play.Run(1.5f);
        Assert.Equal((2, 2), Place);
    }
}
