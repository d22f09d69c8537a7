/*
 * Each late frame the hen looks for a newly dropped car, flies to it in an arc and then keeps to
 * the top of its collider, until the end of the game sends it up and away.
 */
namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>A hen that wants to sit higher than everybody: it flutters onto each car that is let down, and rides it.</summary>
public sealed class TowerHen : Component
{
    private const float Flight = 0.45f, Height = 0.9f;

    public CarStacking_BlockSpawner tower = null!;
    public SoundClip? flutter;

    private SceneObject? seat;
    private Vector2 from;
    private float flown;
    private bool isGone;

    protected override void OnStart()
    {
        Need<Puppet>().HasShadow = false;
        Object.ActiveSelf = Plays.Bring(2);
    }

    protected override void OnLateFrame()
    {
        if (isGone)
        {
            return;
        }
        if (tower.gameOver)
        {
            // From here on the tween alone moves the hen.
            isGone = true;
            Need<Animal>().Answer();
            Object.MoveBy(new Vector2(5, 9), 2.4f).Ease(Ease.InQuad);
            return;
        }
        if (tower.CurrentCar is { } car && car != seat && car.Need<CarStacking_DragAndDrop>().hasDropped)
        {
            (seat, from, flown) = (car, Position, 0);
            Sounds.PlayAt(flutter, Position, 0.5f);
            Need<Animal>().Cheer();
        }
        if (seat.Exists())
        {
            // Stays at 1 after landing, where the arc adds nothing, so the same lines carry the
            // ride.
            flown = Math.Min(1, flown + Clock.Delta / Flight);
            var top = new Vector2(seat.Position.X, seat.Need<Collider>().Bounds.Max.Y);
            // Highest halfway: at 0.5 the arc adds 4 * 0.9 * 0.5 * 0.5 = 0.9.
            Position = Vector2.Lerp(from, top, flown) + new Vector2(0, 4 * Height * flown * (1 - flown));
        }
    }
}
