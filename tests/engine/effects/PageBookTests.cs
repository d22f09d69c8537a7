/*
 * Plays a PageBook of six pages, which make three papers, and turns its leaves by code, by finger
 * and by tap. CurrentPaper starts at 3 and counts down to 0 as leaves go forward, so nothing turns
 * back at 3 and nothing forward at 0. The tests move time on with Play.Run and then look where the
 * leaf lies.
 */
namespace Velundra.Tests.Engine.Effects;

public sealed class PageBookTests : IDisposable
{
    private readonly Play play = new();
    private readonly PageBook book = (PageBook)new SceneObject("Book").Add(new PageBook { Pages = [.. Enumerable.Repeat(Content.Picture("book/page-1"), 6)] });

    public void Dispose() => play.Dispose();

    [Fact]
    public void TurnedByCodeItTellsWhenTheLeafLiesAndStopsAtTheEnds()
    {
        var told = 0;
        Assert.False(book.TurnBack());
        Assert.True(book.TurnForward(() => told++, 0.5f));
        // Refused, as the first leaf is still under way; a call of this callback would show as 100
        // in told.
        Assert.False(book.TurnForward(() => told += 100));
        play.Run(0.4f);
        Assert.Equal((3, 0), (book.CurrentPaper, told));
        play.Run(0.2f);
        Assert.Equal((2, 1, false), (book.CurrentPaper, told, book.IsTurning));

        book.CurrentPaper = 0;
        Assert.False(book.TurnForward());
        Assert.True(book.TurnBack());
        play.Run(1.2f);
        Assert.Equal(1, book.CurrentPaper);
    }

    [Theory]
    [InlineData(-6, 5, 2)]
    [InlineData(-6, -4, 3)]
    [InlineData(-3, -3, 2)]
    [InlineData(3, 3, 3)]
    public void AFingerTakesTheLeafAlongAndATapTurnsIt(float from, float to, int papers)
    {
        // Dragged from -6 to 5 the leaf goes over, to -4 it falls back; a tap at -3 turns it, one
        // at 3 changes nothing.
        play.Drag(new Vector2(from, -1), new Vector2(to, -1), 0.4f);
        play.Run(1.5f);
        Assert.Equal((papers, false), (book.CurrentPaper, book.IsTurning));
    }

    [Fact]
    public void A_leaf_that_is_only_touched_throws_no_shadow_where_the_last_one_lay()
    {
        book.TurnForward();
        play.Run(1.5f);
        using var before = Screen.Capture();
        play.Press(new Vector2(-6, -1));
        Assert.True(book.IsTurning);
        using var touched = Screen.Capture();
        for (var x = 1000; x < 1700; x += 50)
        {
            Assert.Equal(before.GetPixel(x, 540), touched.GetPixel(x, 540));
        }
    }
}
