namespace Velundra.Spare;

/// <summary>Moves a list with the arrow keys as well, softly.</summary>
public sealed class SmoothScrollRect : Component
{
    /// <summary>The same object's, unless the scene names another.</summary>
    public ScrollView? scrollRect;

    /// <summary>Pixels for each frame in which a key is held.</summary>
    public float scrollSpeed = 10;

    /// <summary>About how many seconds the list follows behind.</summary>
    public float damping = 0.1f;

    private Vector2 targetPosition;
    private Vector2 currentVelocity;

    protected override void OnStart()
    {
        scrollRect ??= Get<ScrollView>();
        if (scrollRect?.Content is { } content)
        {
            targetPosition = content.AnchoredPosition;
        }
    }

    protected override void OnFrame()
    {
        if (scrollRect?.Content is not { } content || !content.Exists() || Clock.Delta <= 0)
        {
            return;
        }
        var axis = (Typing.IsHeld(EditKey.Up) ? 1 : 0) - (Typing.IsHeld(EditKey.Down) ? 1 : 0);
        // Fingers and the wheel move it, too, and the keys go on from there; so they do at its ends.
        if (axis == 0 && (scrollRect.IsDragged || scrollRect.Velocity != Vector2.Zero || scrollRect.VerticalPosition is < 0 or > 1))
        {
            targetPosition = content.AnchoredPosition;
            currentVelocity = Vector2.Zero;
            return;
        }
        if (axis != 0)
        {
            scrollRect.Velocity = Vector2.Zero;
            targetPosition.Y += axis * scrollSpeed;
        }
        if (content.AnchoredPosition != targetPosition)
        {
            content.AnchoredPosition = Smooth.Damp(content.AnchoredPosition, targetPosition, ref currentVelocity, damping, Clock.Delta);
            if (scrollRect.VerticalPosition is < 0 or > 1)
            {
                scrollRect.VerticalPosition = Math.Clamp(scrollRect.VerticalPosition, 0, 1);
                targetPosition = content.AnchoredPosition;
            }
        }
    }
}
