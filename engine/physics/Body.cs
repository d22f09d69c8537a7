using nkast.Aether.Physics2D.Dynamics;
using Rigid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Velundra.Engine;

public enum BodyKind
{
    /// <summary>Falls, bounces, is pushed.</summary>
    Dynamic,

    /// <summary>Moves as its velocity or its owner says and pushes others.</summary>
    Kinematic,

    /// <summary>Stands like the ground.</summary>
    Fixed,
}

/// <summary>
/// Gives an object weight. All solid colliders on it and below it move as one. Its place may be written at any time.
/// Objects with a solid collider but no body are ground.
/// </summary>
[InBundles]
public sealed class Body : Component
{
    private Vector2 place = new(float.NaN);
    private float angle;
    private Vector2? wantedPlace;
    private float? wantedAngle;
    private (Vector2 Velocity, float Spin) kept;
    private long followed;

    public BodyKind Kind
    {
        get;
        set
        {
            field = value;
            Rigid.BodyType = value switch
            {
                BodyKind.Dynamic => BodyType.Dynamic,
                BodyKind.Kinematic => BodyType.Kinematic,
                _ => BodyType.Static,
            };
            IsWeighed = false;
        }
    }

    public float Mass
    {
        get;
        set => (field, IsWeighed) = (Math.Max(value, 0.001f), false);
    } = 1;

    /// <summary>0 floats, less than 0 rises.</summary>
    public float GravityScale
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Rigid.Awake = true;
            }
        }
    } = 1;

    /// <summary>The part of its speed that it loses in a second.</summary>
    public float Damping
    {
        get => Rigid.LinearDamping;
        set => Rigid.LinearDamping = value;
    }

    public float AngularDamping
    {
        get => Rigid.AngularDamping;
        set => Rigid.AngularDamping = value;
    }

    public bool FreezeRotation
    {
        get => Rigid.FixedRotation;
        set => (Rigid.FixedRotation, IsWeighed) = (value, false);
    }

    /// <summary>0 lies where it falls, 1 bounces for ever. The livelier of two things that meet decides.</summary>
    public float Bounce
    {
        get;
        set => (field, IsWeighed) = (value, false);
    }

    public float Friction
    {
        get;
        set => (field, IsWeighed) = (value, false);
    } = Solid.GroundFriction;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity
    {
        get => Rigid.LinearVelocity.ToVector();
        set => Rigid.LinearVelocity = value.ToSimulation();
    }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float AngularVelocity
    {
        get => Rigid.AngularVelocity * 180 / MathF.PI;
        set => Rigid.AngularVelocity = value * MathF.PI / 180;
    }

    public bool IsAsleep => !Rigid.Awake;

    internal Rigid Rigid { get; } = new() { BodyType = BodyType.Dynamic };

    /// <summary>Cleared whenever its forms or its matter have changed.</summary>
    internal bool IsWeighed { get; set; }

    /// <summary>Pushes until the next step; call it in every step for a lasting push.</summary>
    public void AddForce(Vector2 force) => Rigid.ApplyForce(force.ToSimulation(), Rigid.WorldCenter);

    /// <summary>Pushes at a point of the world, which also turns it.</summary>
    public void AddForce(Vector2 force, Vector2 at) => Rigid.ApplyForce(force.ToSimulation(), at.ToSimulation());

    /// <summary>A single blow: the velocity changes at once by impulse ÷ mass.</summary>
    public void AddImpulse(Vector2 impulse)
    {
        if (Kind == BodyKind.Dynamic)
        {
            Velocity += impulse / Mass;
        }
    }

    /// <summary>Goes there within the next step, pushing what is in its way, instead of just being there.</summary>
    public void MoveTo(Vector2 position) => wantedPlace = position;

    public void TurnTo(float degrees) => wantedAngle = degrees;

    /// <summary>Stops and rests until something touches or moves it.</summary>
    public void Sleep() => Rigid.Awake = false;

    public void WakeUp() => Rigid.Awake = true;

    internal override void Enter()
    {
        place = new Vector2(float.NaN);
        Simulation.Add(this);
    }

    internal override void Leave()
    {
        Rigid.ResetDynamics();
        (wantedPlace, wantedAngle) = (null, null);
        Simulation.Remove(this);
    }

    /// <summary>Whoever wrote the object's place since the last step is right.</summary>
    internal void TakePlace()
    {
        if (Object.Position != place || Object.Angle != angle)
        {
            (place, angle) = (Object.Position, Object.Angle);
            Rigid.SetTransform(place.ToSimulation(), angle * MathF.PI / 180);
            Rigid.Awake = true;
            Rigid.WakeNeighbours();
        }
    }

    internal void Push()
    {
        if (!IsWeighed)
        {
            Weigh();
        }
        if (Kind == BodyKind.Dynamic && Rigid.Awake && GravityScale != 0)
        {
            AddForce(Simulation.Gravity * (GravityScale * Mass));
        }
        kept = (Velocity, AngularVelocity);
        if (wantedPlace is { } position)
        {
            Velocity = (position - place) / Clock.FixedDelta;
        }
        if (wantedAngle is { } degrees)
        {
            AngularVelocity = MathF.IEEERemainder(degrees - angle, 360) / Clock.FixedDelta;
        }
    }

    /// <summary>Brings the object where the body has got to; those above it first, since they take it along.</summary>
    internal void Follow(long step)
    {
        if (followed == step)
        {
            return;
        }
        followed = step;
        Object.Parent?.GetAbove<Body>()?.Follow(step);
        if (wantedPlace is not null)
        {
            Velocity = kept.Velocity;
        }
        if (wantedAngle is not null)
        {
            AngularVelocity = kept.Spin;
        }
        (wantedPlace, wantedAngle) = (null, null);
        var (position, degrees) = (Rigid.Position.ToVector(), Rigid.Rotation * 180 / MathF.PI);
        if (Rigid.Awake || Object.Position != place || Object.Angle != angle)
        {
            (Object.Position, Object.Angle) = (position, degrees);
            (place, angle) = (Object.Position, Object.Angle);
        }
    }

    private void Weigh()
    {
        IsWeighed = true;
        foreach (var fixture in Rigid.FixtureList)
        {
            (fixture.Friction, fixture.Restitution) = (Friction, Bounce);
        }
        if (Kind != BodyKind.Dynamic)
        {
            return;
        }
        Rigid.ResetMassData();
        var center = Rigid.LocalCenter.ToVector().LengthSquared();
        var inertia = (Rigid.Inertia - Rigid.Mass * center) / Rigid.Mass;
        Rigid.Mass = Mass;
        Rigid.Inertia = (inertia + center) * Mass;
    }
}
