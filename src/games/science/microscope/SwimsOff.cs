/*
 * Flee runs the whole escape: it sends the animal out to the edge, waits until it has stayed near
 * the middle long enough, then brings it home. Meanwhile drags and taps move the animal, and the
 * frame update measures how long it has been close. They share the caught time, the number of
 * pushes and IsOff, which lets touches count only during the escape.
 */
namespace Velundra.Games.Science.Microscope;

/// <summary>A slipper animal in the pond drop swims out of the picture: the child pushes the glass after it until it is in the middle again.</summary>
public sealed class SwimsOff : Component
{
    private const float Caught = 0.6f;
    private const float Edge = 2.3f;
    private const float Patience = 0.5f;

    /// <summary>So much wider is the middle after each push that ended beside it.</summary>
    private const float Wider = 0.35f;

    public SceneObject animal = null!;
    public SceneObject middle = null!;
    public float speed = 1.5f;

    private readonly Grip grip = new();
    private Vector2 way;
    private float caught;
    private int pushes;

    [NotInScene]
    public bool IsOff { get; private set; }

    public IEnumerator<Wait> Flee()
    {
        // The sideways part is 1 or -1, so there is always a length to normalise and the animal
        // leaves at most about 31 degrees off the horizontal.
        way = Vector2.Normalize(new Vector2(Chance.OneIn(2) ? 1 : -1, Chance.Range(-0.6f, 0.6f)));
        animal.ActiveSelf = true;
        animal.Position = middle.Position;
        (IsOff, caught, pushes) = (true, 0, 0);
        yield return animal.MoveTo(middle.Position + way * Edge, Edge / speed).Ease(Ease.InOutSine);
        yield return Wait.Until(() => caught > Patience);
        // Cleared before the last swim, so that a finger still dragging can't stop it.
        IsOff = false;
        grip.LetGo();
        yield return animal.MoveTo(middle.Position, 0.3f);
    }

    protected override void OnPress(Touch touch) => grip.Take(touch, animal.Position);

    protected override void OnDrag(Touch touch)
    {
        if (IsOff && grip.HasMoved(touch) && grip.Drag(touch, out var place))
        {
            animal.StopTweens();
            var off = place - middle.Position;
            animal.Position = middle.Position + (off.Length() > Edge ? Vector2.Normalize(off) * Edge : off);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || !IsOff)
        {
            return;
        }
        pushes++;
        if (isTap)
        {
            animal.StopTweens();
            // Each tap leaves 0.4 of the distance: from 2.3 to 0.92, then to 0.37, which is inside
            // the middle.
            animal.MoveTo(Vector2.Lerp(animal.Position, middle.Position, 0.6f), 0.3f);
        }
    }

    protected override void OnFrame()
    {
        if (animal.ActiveSelf)
        {
            animal.Angle = 8 * (float)Math.Sin(Clock.Now * 5);
            // Leaving the middle sets the time back to zero, so the swim outwards doesn't count.
            // The first push widens nothing: the radius is 0.6 after one, 0.95 after two, 1.3
            // after three.
            caught = Vector2.Distance(animal.Position, middle.Position) < Caught + Wider * Math.Max(0, pushes - 1) ? caught + Clock.Delta : 0;
        }
    }
}
