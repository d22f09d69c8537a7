namespace Velundra.Spare;

/// <summary>Something outside of a list, such as a picture behind it, that moves with the list's content.</summary>
public sealed class FollowScrollContent : Component
{
    public ScrollView? scrollRect;
    public Element? targetToFollow;

    private Vector2 offset;

    private bool CanFollow => targetToFollow.Exists() && scrollRect.Exists() && scrollRect.Content.Exists();

    /// <summary>From now on it stays where it is now, seen from the content.</summary>
    public void FollowPos()
    {
        if (CanFollow)
        {
            offset = targetToFollow!.Position - scrollRect!.Content!.Position;
        }
    }

    protected override void OnCreate()
    {
        FollowPos();
        if (scrollRect.Exists())
        {
            // The list may move after this component's own late frame.
            scrollRect.Changed += _ => OnLateFrame();
        }
    }

    protected override void OnLateFrame()
    {
        if (CanFollow)
        {
            targetToFollow!.Position = scrollRect!.Content!.Position + offset;
        }
    }
}
