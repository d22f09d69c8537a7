namespace Velundra.Kit;

/// <summary>Shows that a book can be leafed through, until somebody does it.</summary>
[InBundles]
public sealed class TurnsByItself : Component
{
    public float every = 2.2f;

    private PageBook book = null!;

    protected override void OnStart()
    {
        book = Need<PageBook>();
        CallEvery(Turn, 0.4f, every);
    }

    protected override void OnFrame()
    {
        if (Touches.First is not null)
        {
            Destroy();
        }
    }

    private void Turn()
    {
        if (!book.TurnForward())
        {
            book.CurrentPaper = book.PaperCount;
        }
    }
}
