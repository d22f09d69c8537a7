namespace Velundra.Kit;

/// <summary>
/// The finger that holds a thing: where it took it, where the thing belongs meanwhile, and whether it only tapped.
/// <code>
/// OnPress(touch):   if (grip.Take(touch, Position)) { … }
/// OnDrag(touch):    if (grip.Drag(touch, out var place)) { Position = place; }
/// OnRelease(touch): if (grip.Release(touch, out var isTap)) { … }
/// </code>
/// </summary>
/// <param name="fingers">So many may hold it at once. A thing goes with one; what is rubbed, painted or kneaded feels all ten.</param>
public sealed class Grip(int fingers = 1)
{
    public const int AllFingers = 10;

    /// <summary>Who lets go nearer to where it took hold, in units of the world, has tapped.</summary>
    private const float Tap = 0.3f;

    /// <summary>So far, within so many seconds, nobody has carried anything.</summary>
    private const float Slip = 1, Quick = 0.4f;

    private readonly Dictionary<long, Hold> held = [];

    /// <summary>
    /// A small hand slides while it taps, and that is a tap all the same. For what is carried to a place; what is turned, rubbed or
    /// aimed feels the smallest way.
    /// </summary>
    public bool MaySlip { get; init; }

    /// <summary>What was touched may be gone by now and tells nobody that its finger went up: a finger that isn't there holds nothing.</summary>
    public bool IsHeld
    {
        get
        {
            foreach (var id in held.Keys)
            {
                if (Touches.WithId(id) is null)
                {
                    held.Remove(id);
                }
            }
            return held.Count > 0;
        }
    }

    /// <summary>One of the fingers that hold it.</summary>
    public Touch? Finger
    {
        get
        {
            foreach (var id in held.Keys)
            {
                if (Touches.WithId(id) is { } touch)
                {
                    return touch;
                }
            }
            return null;
        }
    }

    /// <param name="touch">A finger that has just come down.</param>
    /// <param name="thing">The thing's place, which it keeps from the finger.</param>
    /// <returns>Whether that one holds it now; no while others do. A hand that only rests on it makes way.</returns>
    public bool Take(Touch touch, Vector2 thing = default)
    {
        if (IsHeld && held.Count >= fingers)
        {
            if (Finger is not { } other || !Touches.IsAtRest(other.Id))
            {
                return false;
            }
            held.Remove(other.Id);
        }
        held[touch.Id] = new Hold(touch.World, touch.World, thing - touch.World, Clock.Now);
        return true;
    }

    public bool Holds(Touch touch) => held.ContainsKey(touch.Id);

    /// <summary>Whether this finger holds it and means more than a tap, so far.</summary>
    public bool HasMoved(Touch touch) => held.TryGetValue(touch.Id, out var finger) && !IsNear(touch, finger);

    /// <param name="touch">Any finger.</param>
    /// <param name="place">Where the thing belongs now.</param>
    /// <returns>Whether it is this finger that holds it.</returns>
    public bool Drag(Touch touch, out Vector2 place)
    {
        var holds = held.TryGetValue(touch.Id, out var finger);
        place = touch.World + finger.Offset;
        return holds;
    }

    /// <summary>For what a finger draws or rubs: the way since the last stroke, which ends where the finger is now.</summary>
    /// <param name="touch">Any finger.</param>
    /// <param name="from">Where the stroke begins.</param>
    /// <param name="least">A shorter way is none yet; it adds up.</param>
    public bool Stroke(Touch touch, out Vector2 from, float least = 0.001f)
    {
        var holds = held.TryGetValue(touch.Id, out var finger);
        from = finger.Last;
        if (!holds || Vector2.Distance(from, touch.World) < least)
        {
            return false;
        }
        held[touch.Id] = finger with { Last = touch.World };
        return true;
    }

    /// <param name="touch">Any finger.</param>
    /// <param name="isTap">It has carried the thing nowhere.</param>
    /// <returns>Whether it is this finger that held it.</returns>
    public bool Release(Touch touch, out bool isTap)
    {
        var held = this.held.Remove(touch.Id, out var finger);
        isTap = held && touch.Phase == TouchPhase.Ended && (IsNear(touch, finger) || (MaySlip && HasSlipped(touch, finger)));
        return held;
    }

    /// <summary>Whoever holds it holds it no more.</summary>
    public void LetGo() => held.Clear();

    private static bool IsNear(Touch touch, Hold finger) => Vector2.Distance(touch.World, finger.Start) < Tap;

    private static bool HasSlipped(Touch touch, Hold finger) =>
        Clock.Now - finger.Since < Quick && Vector2.Distance(touch.World, finger.Start) < Slip;

    private readonly record struct Hold(Vector2 Start, Vector2 Last, Vector2 Offset, double Since);
}
