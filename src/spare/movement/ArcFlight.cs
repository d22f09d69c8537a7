/*
 * Flies Star along an arc from startPos to targetPos, repeatCount times, then hides it.
 * StartMoving reads both ends and resets the counters, and OnFrame moves the star on while
 * isMoving is set. The subclasses decide through PlaceOf and Put whether places are counted in the
 * world or within a parent.
 */
namespace Velundra.Spare;

/// <summary>A reward that flies in a bow from one place to another, a few times, and then disappears.</summary>
public abstract class ArcFlight : Component
{
    public SceneObject? startPos;
    public SceneObject? targetPos;
    public float duration = 1;
    public int repeatCount = 3;
    public SceneObject? Star;

    private Vector2 releasePosition;
    private Vector2 firstPos;
    private float elapsedTime;
    private bool isMoving;
    private int currentRepeat;

    public void StartMoving()
    {
        if (startPos is null || targetPos is null || Star is null)
        {
            return;
        }
        Star.ActiveSelf = true;
        // Both ends are read once for all flights, so an object that moves later does not bend the
        // arc.
        releasePosition = PlaceOf(startPos);
        firstPos = PlaceOf(targetPos);
        elapsedTime = 0;
        currentRepeat = 0;
        isMoving = true;
    }

    protected abstract Vector2 PlaceOf(SceneObject thing);

    protected abstract void Put(SceneObject star, Vector2 place);

    protected override void OnFrame()
    {
        if (isMoving)
        {
            PerformReturnMovement(Star!);
        }
    }

    private void PerformReturnMovement(SceneObject star)
    {
        elapsedTime += Clock.Delta;
        // With a duration of 2, half a second gives 0.25. It isn't capped, so a flight's last
        // frame may pass slightly more than 1.
        var progress = elapsedTime / duration;
        Put(star, Arc.Between(releasePosition, firstPos, progress));
        if (progress < 1)
        {
            return;
        }
        currentRepeat++;
        // Checked only after a landing: 3 ends with the third arrival, and 0 still gives one
        // flight.
        if (currentRepeat >= repeatCount)
        {
            isMoving = false;
            star.ActiveSelf = false;
        }
        else
        {
            Put(star, PlaceOf(startPos!));
            elapsedTime = 0;
        }
    }
}

/// <summary>Flies through the world.</summary>
[InBundles]
public sealed class MoveInArc : ArcFlight
{
    protected override Vector2 PlaceOf(SceneObject thing) => thing.Position;

    protected override void Put(SceneObject star, Vector2 place) => star.Position = place;
}

/// <summary>Flies within one panel of the interface.</summary>
[InBundles]
public sealed class MoveInArcUI : ArcFlight
{
    /// <summary>
    /// Local places only match if the star and both ends have the same parent.
    /// </summary>
    protected override Vector2 PlaceOf(SceneObject thing) => thing.LocalPosition;

    protected override void Put(SceneObject star, Vector2 place) => star.LocalPosition = place;
}
