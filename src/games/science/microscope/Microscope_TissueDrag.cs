/*
 * Finger drags and self-started flights go through one mover, which wipes along the whole path and
 * only then sets the cloth down. A tap sends it to the nearest bubble, a release out of reach
 * sends it back in. Taking hold stops a running flight, and none starts while the cloth is held,
 * so the two don't pull against each other.
 */
namespace Velundra.Games.Science.Microscope;

/// <summary>The cloth. It wipes away what lies on its way, however fast it goes; tapped, it looks for the nearest bubble itself.</summary>
public sealed class Microscope_TissueDrag : Component
{
    private const float Flight = 0.28f;

    /// <summary>What it covers, from its middle.</summary>
    public float reach = 0.95f;

    private readonly Grip grip = new() { MaySlip = true };
    private Tween? flight;

    [NotInScene]
    public bool canDrag { get; private set; }

    public void SetDragEnabled(bool state)
    {
        canDrag = state;
        EndDrag();
    }

    public void EndDrag() => grip.LetGo();

    /// <summary>Flies there and wipes.</summary>
    public void GoTo(Vector2 place)
    {
        if (canDrag && !grip.IsHeld)
        {
            flight?.Stop();
            flight = this.Change(Position, place, Flight, MoveTo).Ease(Ease.InOutSine);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (canDrag && grip.Take(touch, Position))
        {
            flight?.Stop();
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (canDrag && grip.Drag(touch, out var place))
        {
            MoveTo(place);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap && Find.First<Microscope_CleaningStep>()?.Nearest(Position) is { } bubble)
        {
            GoTo(bubble.Position);
        }
        else if (!Object.IsInReach(Position))
        {
            GoTo(Object.InReach(Position));
        }
    }

    protected override void OnDisable() => EndDrag();

    private void MoveTo(Vector2 place)
    {
        var way = place - Position;
        // Neighbouring stops lie less than one reach apart, so a fast swipe doesn't jump over what
        // is between them. With reach 0.95 a way of 2 gives 3 + 1 = 4 steps of 0.5; a way of zero
        // still gives one, which wipes on the spot.
        var steps = (int)MathF.Ceiling(way.Length() / reach) + 1;
        for (var step = 1; step <= steps; step++)
        {
            foreach (var collider in Physics.InCircle(Position + way * step / steps, reach))
            {
                collider.Object.Get<Microscope_CleanableBubble>()?.Clean();
            }
        }
        // Set last, because the stops above are all counted from the old position.
        Position = place;
    }
}
