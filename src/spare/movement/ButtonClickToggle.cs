/*
 * A press shows targetObject and notes where the finger took hold, a drag changes only the
 * element's X, and a release hides targetObject and restores the place read in OnStart. Touching
 * something tagged "man" destroys the whole object, held or not.
 */
namespace Velundra.Spare;

/// <summary>Shows something while it is held and slides sideways with the finger; let go, it is back in its place.</summary>
public sealed class ButtonClickToggle : Component
{
    public SceneObject? targetObject;

    private Element rectTransform = null!;
    private Vector2 offset;
    private Vector2 initialPosition;
    private bool isDragging;

    protected override void OnStart()
    {
        // An object without an element gets one here, as drag and release use it unchecked.
        rectTransform = Get<Element>() ?? Object.Add<Element>();
        initialPosition = rectTransform.AnchoredPosition;
    }

    protected override void OnPress(Touch touch)
    {
        // A second press during a hold must not replace the offset, or the element would jump.
        if (!isDragging)
        {
            offset = PlaceOf(touch);
            isDragging = true;
            targetObject.Switch(true);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (isDragging && touch.Phase == TouchPhase.Moved)
        {
            rectTransform.AnchoredPosition = rectTransform.AnchoredPosition with { X = PlaceOf(touch).X - offset.X };
        }
    }

    protected override void OnRelease(Touch touch)
    {
        isDragging = false;
        targetObject.Switch(false);
        rectTransform.AnchoredPosition = initialPosition;
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "man")
        {
            Log.Info($"{Object.Name} was caught by {other.Object.Name}");
            Object.Destroy();
        }
    }

    /// <summary>
    /// Measured within the parent, so that its own sliding does not shift the measure; without a
    /// parent the world place serves.
    /// </summary>
    private Vector2 PlaceOf(Touch touch) => Object.Parent?.ToLocal(touch.World) ?? touch.World;
}
