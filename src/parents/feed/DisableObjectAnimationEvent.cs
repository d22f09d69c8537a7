namespace Velundra.Parents.Feed;

/// <summary>On the sign that comes when the feed is pulled down; its animation asks for the news and puts it away.</summary>
public sealed class DisableObjectAnimationEvent : Component
{
    public GetHomeContents ms = null!;

    public void Refresh()
    {
        if (ms.hasInternet)
        {
            ms.Refresh();
        }
    }

    public void DisableObj() => Object.ActiveSelf = false;
}
