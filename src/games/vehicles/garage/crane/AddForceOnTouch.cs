/*
 * A press pushes the body sideways with random strength, away from the side that was touched, and
 * plays a creak at its place.
 */
namespace Velundra.Games.Vehicles.Garage.Crane;

/// <summary>A hanging thing that a touch sets swinging.</summary>
public sealed class AddForceOnTouch : Component
{
    private const int Strongest = 5;

    public Body rigid = null!;
    public SoundClip? creak;

    protected override void OnPress(Touch touch)
    {
        rigid.AddImpulse(new Vector2(Chance.Range(2f, Strongest) * (touch.World.X < Position.X ? 1 : -1), 0));
        Sounds.PlayAt(creak, Position, 0.6f);
    }
}
