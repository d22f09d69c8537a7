namespace Velundra.Library;

/// <summary>Small life on a picture, such as snow or a firefly: there while the book lies open at that place, gone before the leaf lifts.</summary>
public sealed class OnOpening : Component
{
    /// <summary>0 is the title, then come the pictures, and behind the last one the end.</summary>
    public int[] numbers = [];

    private PageBook? book;

    protected override void OnStart()
    {
        book = Find.First<PageBook>();
        Show();
    }

    protected override void OnFrame() => Show();

    private void Show()
    {
        var isThere = book is { IsTurning: false } && numbers.Contains(book.PaperCount - book.CurrentPaper);
        foreach (var thing in Object.Children)
        {
            if (thing.ActiveSelf != isThere)
            {
                thing.ActiveSelf = isThere;
            }
        }
    }
}
