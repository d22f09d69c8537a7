namespace Velundra.Games.Skill.Common;

/// <summary>What the child carries, and what somebody else may have until then: a cat in its mouth, an octopus in its arms.</summary>
public class RidingItem : ReturningItem
{
    private SceneObject? carrier;
    private Vector2 seat;
    private Vector2 home;

    public bool IsRiding => carrier.Exists();

    /// <summary>Goes along with somebody until a finger takes it; from then on it belongs to where it is now.</summary>
    /// <param name="on">Who has it.</param>
    /// <param name="at">Where, seen from there.</param>
    public void Ride(SceneObject on, Vector2 at)
    {
        home = IsRiding ? home : Position;
        (carrier, seat) = (on, at);
    }

    protected override void OnFrame()
    {
        if (carrier.Exists())
        {
            Position = carrier.ToWorld(seat);
        }
    }

    protected override void PickUp()
    {
        base.PickUp();
        if (IsRiding)
        {
            (carrier, StartPosition) = (null, home);
        }
    }
}
