using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Velundra.Engine;

/// <summary>Hangs its object's body on another one, or on the air, so that it can swing.</summary>
public sealed class Hinge : Component
{
    private RevoluteJoint? joint;

    /// <summary>Nothing: a nail in the world.</summary>
    public Body? To { get; set; }

    /// <summary>Where the nail is, in its object's own space.</summary>
    public Vector2 Anchor { get; set; }

    internal override void Enter() => Simulation.Add(this);

    internal override void Leave() => Simulation.Remove(this);

    internal void Close(World world)
    {
        if (joint is not null || Get<Body>() is not { IsRunning: true } own || To is { IsRunning: false })
        {
            return;
        }
        var nail = Object.ToWorld(Anchor).ToSimulation();
        var other = To?.Rigid ?? world.CreateBody(nail);
        joint = new RevoluteJoint(other, own.Rigid, nail, useWorldCoordinates: true);
        world.Add(joint);
    }

    /// <summary>Lets go if it holds this body, or whatever it holds.</summary>
    internal void Open(Body? body)
    {
        if (joint is null || (body is not null && joint.BodyA != body.Rigid && joint.BodyB != body.Rigid))
        {
            return;
        }
        joint.BodyA.World?.Remove(joint);
        if (To is null)
        {
            joint.BodyA.World?.Remove(joint.BodyA);
        }
        joint = null;
    }
}
