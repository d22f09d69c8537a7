/*
 * Turns touches that begin on the interface into press, drag, drop, release and click calls on
 * scene objects. Press decides whether the interface claims a touch and stores a PointerEvent for
 * it; Follow updates that event for later touches with the same id, and End runs once the touch is
 * over. A drag starts in TryBegin, which asks DragTarget for a receiver. IsUsed on the event links
 * the two sides: once it is set, Press, Follow and End tell the pressed object nothing more.
 */
namespace Velundra.Engine;

/// <summary>
/// Follows each finger that came down on the interface. Press, release and click go to the first object upwards that
/// answers to a press, drags to the first that wants them; when somebody else begins to drag, the press is over.
/// </summary>
internal sealed class InterfaceTouches : IInterfaceTouches
{
    private readonly Dictionary<long, PointerEvent> pointers = [];

    public bool Press(Touch touch)
    {
        Canvas.FollowCamera();
        var hit = Hits.Meant(touch.World, out var isExact);
        // Stands before the return below, so a press on the world takes the focus away too.
        if (InputField.Focused is { } field && (hit is null || hit.Object.GetAbove<InputField>() != field))
        {
            field.Unfocus();
        }
        if (hit is null || IsBehindTheWorld(hit, touch.World, isExact))
        {
            return false;
        }
        var pressed = TouchHandlers.Above(hit.Object);
        // The touch counts as claimed here, but no pointer is stored, so Follow has nothing to do
        // for it later.
        if (!QuickTaps.Mean(touch, pressed, isInterface: true))
        {
            return true;
        }
        // Pressed may be null; a drag can still begin, because DragTarget climbs from Under.
        var pointer = new PointerEvent(touch) { Under = hit.Object, Pressed = pressed };
        pointers[touch.Id] = pointer;
        // The search goes on from the parent of the handler just found, so nested lists hear of it
        // one after the other, innermost first.
        for (var list = hit.Object; (list = Interface.HandlerOf<IDragExpected>(list)) is not null; list = list.Parent)
        {
            Interface.Give<IDragExpected>(list, pointer, static (handler, now) => handler.OnDragExpected(now));
        }
        // A handler may have called CancelClick in OnDragExpected; then the pressed object doesn't
        // even hear of the press.
        if (!pointer.IsUsed)
        {
            TouchHandlers.Tell(pointer.Pressed, TouchNews.Press, touch);
        }
        return true;
    }

    /// <summary>
    /// Runs the same hit test as Press, but neither takes the focus from a field nor stores a
    /// pointer.
    /// </summary>
    public bool Takes(Vector2 world)
    {
        Canvas.FollowCamera();
        return Hits.Meant(world, out var isExact) is { } hit && !IsBehindTheWorld(hit, world, isExact);
    }

    public void Follow(Touch touch)
    {
        if (!pointers.TryGetValue(touch.Id, out var pointer))
        {
            return;
        }
        // Kept because Position and Delta of the event read from Touch, which the next line
        // replaces.
        var before = pointer.Touch;
        pointer.Touch = touch;
        if (pointer.Dragged is null && touch.Phase == TouchPhase.Moved)
        {
            TryBegin(pointer);
        }
        else if (pointer.Dragged is null && touch.Phase == TouchPhase.Ended && touch.Delta != Vector2.Zero)
        {
            // A quick flick can begin and end between two frames.
            TryBegin(pointer, before);
        }
        else if (pointer.Dragged is not null && touch.Delta != Vector2.Zero)
        {
            Interface.Give<IDragMoved>(pointer.Dragged, pointer, static (handler, now) => handler.OnDragMoved(now));
        }
        if (!touch.IsOver)
        {
            // A drag on the pressed object itself leaves IsUsed unset, so that object gets Drag as
            // well as OnDragMoved.
            if (!pointer.IsUsed)
            {
                TouchHandlers.Tell(pointer.Pressed, TouchNews.Drag, touch);
            }
            return;
        }
        pointers.Remove(touch.Id);
        End(pointer, touch);
    }

    private static void End(PointerEvent pointer, Touch touch)
    {
        var isLetGo = touch.Phase == TouchPhase.Ended;
        if (!pointer.IsUsed)
        {
            // Worked out before Release is told, since a release handler may switch the object off
            // or move it. A cancelled touch is no click; an object whose Layout is no Element
            // needs no hit at the end.
            var isClick = isLetGo && pointer.Pressed is { IsActive: true } pressed
                && (pressed.Layout is not Element element || element.Contains(touch.World, Interface.Margin));
            TouchHandlers.Tell(pointer.Pressed, TouchNews.Release, touch);
            if (isClick)
            {
                TouchHandlers.Tell(pointer.Pressed, TouchNews.Click, touch);
            }
        }
        if (pointer.Dragged is null)
        {
            return;
        }
        // Dragging a ScrollView is scrolling and drops nothing, nor does a cancelled touch. The
        // drop is told before OnDragEnded.
        if (isLetGo && pointer.Dragged.Exists() && pointer.Dragged.Get<ScrollView>() is null
            && Hits.At(touch.World, pointer.Dragged) is { } under)
        {
            Interface.Pass<IDropped>(under.Object, pointer, static (handler, now) => handler.OnDropped(now));
        }
        Interface.Give<IDragEnded>(pointer.Dragged, pointer, static (handler, now) => handler.OnDragEnded(now));
    }

    /// <param name="from">Where the drag begins if the finger is further already.</param>
    private static void TryBegin(PointerEvent pointer, Touch? from = null)
    {
        // Measured from the press, not from the last frame, so slow movement adds up. If no target
        // is found, the next move asks again.
        if (Vector2.Distance(pointer.Position, pointer.PressPosition) < Interface.DragThreshold
            || DragTarget(pointer) is not { } target)
        {
            return;
        }
        pointer.Dragged = target;
        if (target != pointer.Pressed && !pointer.IsUsed)
        {
            pointer.IsUsed = true;
            TouchHandlers.Tell(pointer.Pressed, TouchNews.Release, pointer.Touch with { Phase = TouchPhase.Cancelled });
        }
        var touch = pointer.Touch;
        // OnDragBegun sees the earlier touch, then OnDragMoved the real one: a flick from 100,100
        // to 180,100 begins at 100,100 and moves to 180,100.
        pointer.Touch = from ?? touch;
        Interface.Give<IDragBegun>(target, pointer, static (handler, now) => handler.OnDragBegun(now));
        pointer.Touch = touch;
        if (from is not null)
        {
            Interface.Give<IDragMoved>(target, pointer, static (handler, now) => handler.OnDragMoved(now));
        }
    }

    private static SceneObject? DragTarget(PointerEvent pointer)
    {
        for (var thing = pointer.Under; thing.Exists(); thing = thing.Parent)
        {
            var handles = false;
            foreach (var component in thing.Components)
            {
                if (component.Enabled && component is IDragBegun or IDragMoved)
                {
                    // One willing component is enough; a chooser speaks for itself, not for its
                    // neighbours on the same object.
                    handles |= component is not IDragChooser chooser || chooser.WantsDrag(pointer);
                }
            }
            if (handles)
            {
                return thing;
            }
            // A piece that follows the finger by itself is not taken away by the list it lies in.
            if (thing == pointer.Pressed && TouchHandlers.Has(thing, Callbacks.Drag))
            {
                return null;
            }
        }
        return null;
    }

    /// <summary>An object of the world can stand in front, and one that is hit comes before a button that is missed.</summary>
    private static bool IsBehindTheWorld(Graphic hit, Vector2 world, bool isExact) =>
        TouchTargets.FrontAt(world) is { } front && (!isExact || DrawOrder.Compare(front.Object, hit.Object) > 0);
}
