namespace Velundra.Games.Cooking.Common.Products;

/// <summary>
/// Makes an endless belt of a list: it slides upwards by itself, rests under a finger, and begins again as soon as its things
/// have gone by. The list holds them at least twice in a row.
/// </summary>
public sealed class AutoScroller : Component, IDragExpected, IDragBegun, IDragEnded
{
    /// <summary>Units of the world a second.</summary>
    public float _speed = 0.1f;

    private ScrollView scroll = null!;
    private SceneObject? obj1;
    private SceneObject? obj2;
    private float firstScopePos;
    private float yDif;
    private long finger = -1;

    /// <summary>A finger holds the list.</summary>
    [NotInScene]
    public bool isUserInteracting { get; private set; }

    /// <summary>Begins anew at the top of a list.</summary>
    /// <param name="first">Its first thing.</param>
    /// <param name="copy">The same thing one turn further down.</param>
    public void GetValues(SceneObject first, SceneObject copy)
    {
        (obj1, obj2) = (first, copy);
        scroll.Velocity = Vector2.Zero;
        scroll.VerticalPosition = 1;
        firstScopePos = first.Position.Y;
        yDif = first.Position.Y - copy.Position.Y;
    }

    public void OnDragExpected(PointerEvent pointer) => finger = pointer.Id;

    public void OnDragBegun(PointerEvent pointer) => isUserInteracting = true;

    public void OnDragEnded(PointerEvent pointer) => isUserInteracting = false;

    protected override void OnCreate() => scroll = Need<ScrollView>();

    protected override void OnFrame()
    {
        if (!obj1.Exists() || !obj2.Exists() || scroll.Content is not { } content || yDif <= 0)
        {
            return;
        }
        // A thing doesn't slip away from under the finger that chooses it.
        if (!isUserInteracting && Touches.WithId(finger) is null)
        {
            content.Object.Position += new Vector2(0, _speed * Clock.Delta);
        }
        var turn = yDif / content.Object.Parent!.Scale.Y;
        if (obj2.Position.Y > firstScopePos)
        {
            scroll.Shift(new Vector2(0, -turn));
        }
        else if (obj1.Position.Y < firstScopePos)
        {
            scroll.Shift(new Vector2(0, turn));
        }
    }
}
