/*
 * Turns the place of a thumb into a direction and moves the handle along with it. Press and drag
 * both go through Push, and either way of letting go sets both back to zero.
 */
namespace Velundra.Map;

/// <summary>A stick on the screen that a thumb pushes in any direction.</summary>
public sealed class SimpleJoystick : Component, IDragMoved, IDragEnded
{
    public Element background = null!;
    public Element handle = null!;
    public float handleLimit = 1;

    /// <summary>Of length 1 at most.</summary>
    [NotInScene]
    public Vector2 Direction { get; private set; }

    public void OnDragMoved(PointerEvent pointer) => Push(pointer.World);

    public void OnDragEnded(PointerEvent pointer) => Release();

    protected override void OnPress(Touch touch) => Push(touch.World);

    protected override void OnRelease(Touch touch) => Release();

    private void Push(Vector2 world)
    {
        var half = background.Size / 2;
        var way = background.Object.ToLocal(world) / half;
        // Short pushes keep their strength, longer ones are cut to 1: with a half size of 100, a
        // thumb 300 to the right gives (1, 0).
        Direction = way.Length() > 1 ? Vector2.Normalize(way) : way;
        handle.AnchoredPosition = Direction * half * handleLimit;
    }

    private void Release() => Direction = handle.AnchoredPosition = Vector2.Zero;
}
