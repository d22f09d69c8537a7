namespace Velundra.Parents.Feed;

/// <summary>The page with all articles: the makers learn that one of them was opened here.</summary>
public sealed class Magazine : Component
{
    public GetHomeContents feed = null!;

    public void OpenArticle(MagazineArticle articleData)
    {
        DesignEvents.Send("PP_Click_Magazine");
        feed.OpenArticle(articleData);
    }
}
