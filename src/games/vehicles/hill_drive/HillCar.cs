using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>
/// Drives the chosen car over hills: on the ground the pedals push and brake, in the air they tilt it. Whatever a child does,
/// it stands on its wheels again soon. Body and wheels take their measures from the car that is shown.
/// </summary>
public sealed class HillCar : Component
{
    public GroundManager ground = null!;

    /// <summary>The car that is seen; it hangs on this object.</summary>
    public SceneObject shown = null!;

    /// <summary>The back one and the front one.</summary>
    public List<Wheel> wheels = [];

    /// <summary>Units a second.</summary>
    public float maxSpeed = 14;

    /// <summary>How quickly it gains speed.</summary>
    public float motorPower = 16;

    /// <summary>Degrees a second that it turns in the air.</summary>
    public float RotateForce = 140;

    /// <summary>How strongly it levels itself in the air: it never tilts beyond the quotient of the two.</summary>
    public float levelling = 2;

    /// <summary>Seconds on its roof, or stuck in a hollow, until it hops up.</summary>
    public float patience = 0.7f;

    /// <summary>Its purring, higher the faster it goes.</summary>
    public AudioSource? EngineSoundS;

    private readonly Predicate<Wheel> isOnGround;
    private readonly float[] radii = new float[2];
    private readonly Vector2[] rests = new Vector2[2];
    private Body body = null!;
    private Car car = null!;
    private float lying;
    private float flying;
    private float fastestFall;
    private float parked = float.NaN;

    public HillCar() => isOnGround = wheel => ground.Above(wheel.Position) < radii[wheels.IndexOf(wheel)] + 0.12f;

    /// <summary>It comes down after a real flight: the seconds that it took, and how fast it fell.</summary>
    public event Action<float, float>? Landed;

    /// <summary>It lay on its roof, or was stuck, and helps itself up.</summary>
    public event Action? Fell;

    [NotInScene]
    public bool Drives { get; set; }

    [NotInScene]
    public bool Brakes { get; set; }

    public bool IsOnGround { get; private set; }

    public float Speed => body.Velocity.X;

    /// <summary>From -180 to 180.</summary>
    public float Tilt => MathF.IEEERemainder(Object.Angle, 360);

    /// <summary>For good: as soon as it has come down it stands, on a slope as well.</summary>
    public void Stop()
    {
        (body.Velocity, body.AngularVelocity, Drives, Brakes) = (Vector2.Zero, 0, false, false);
        foreach (var wheel in wheels)
        {
            wheel.Need<Body>().Velocity = Vector2.Zero;
        }
        parked = 0;
    }

    protected override void OnCreate() => body = Need<Body>();

    protected override void OnStart()
    {
        car = shown.Need<Car>();
        var feet = Object.ToLocal(car.Position).Y;
        string[] names = ["wheel-back", "wheel-front"];
        for (var i = 0; i < 2; i++)
        {
            rests[i] = Object.ToLocal(car.PlaceOf(names[i]));
            radii[i] = rests[i].Y - feet;
            wheels[i].Object.LocalPosition = rests[i];
            wheels[i].Need<CircleCollider>().Radius = radii[i];
        }
        // Between the wheels it has room for a hilltop.
        var (back, front) = (rests[0].X - radii[0] * 0.7f, rests[1].X + radii[1] * 0.9f);
        var chassis = Need<BoxCollider>();
        (chassis.Size, chassis.Offset) = (new Vector2(front - back, 0.6f), new Vector2((front + back) / 2, feet + 0.85f));
    }

    protected override void OnStep()
    {
        IsOnGround = wheels.Exists(isOnGround);
        // One that has stopped on its back wheel hasn't come down yet.
        var stands = float.IsNaN(parked) ? IsOnGround : wheels.TrueForAll(isOnGround);
        if (stands)
        {
            Push();
        }
        else
        {
            var wanted = (Drives ? RotateForce : Brakes ? -RotateForce : 0) - levelling * Tilt;
            body.AngularVelocity += (wanted - body.AngularVelocity) * 6 * Clock.FixedDelta;
        }
        Watch();
        Park(stands);
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < 2; i++)
        {
            car.Spring(i, Object.ToLocal(wheels[i].Position) - rests[i]);
        }
        if (EngineSoundS is not null)
        {
            EngineSoundS.Pitch = 0.8f + 0.6f * Math.Clamp(Math.Abs(Speed) / 14, 0, 1);
        }
    }

    /// <summary>Along the ground at its middle: a motor in the wheels would throw it on its back.</summary>
    private void Push()
    {
        var along = Vector2.Normalize(Vector2.TransformNormal(Vector2.UnitX, Object.World));
        var speed = Vector2.Dot(body.Velocity, along);
        var gain = Drives ? Math.Clamp((maxSpeed - speed) * 4, 0, motorPower)
            : Brakes ? Math.Clamp((-3 - speed) * 4, -motorPower, 0)
            : Math.Clamp(-speed, -1, 1);
        body.AddForce(along * (gain * body.Mass));
    }

    private void Park(bool stands)
    {
        const float Settling = 0.4f;
        parked += stands && Math.Abs(Tilt) < 60 ? Clock.FixedDelta : 0;
        if (parked > Settling && body.Kind != BodyKind.Fixed)
        {
            body.Kind = BodyKind.Fixed;
            foreach (var wheel in wheels)
            {
                wheel.Need<Body>().Kind = BodyKind.Fixed;
            }
        }
    }

    private void Watch()
    {
        if (!IsOnGround)
        {
            flying += Clock.FixedDelta;
            fastestFall = Math.Max(fastestFall, -body.Velocity.Y);
        }
        else if (flying > 0)
        {
            if (flying > 0.45f && Math.Abs(Tilt) < 75)
            {
                Landed?.Invoke(flying, fastestFall);
            }
            (flying, fastestFall) = (0, 0);
        }
        var speed = body.Velocity.Length();
        lying = (Math.Abs(Tilt) > 75 && speed < 3) || (Drives && speed < 0.5f) ? lying + Clock.FixedDelta : 0;
        if (lying > patience)
        {
            lying = 0;
            Fell?.Invoke();
            Run(HopUp());
        }
    }

    private IEnumerator<Wait> HopUp()
    {
        const float Flight = 0.9f;
        var turn = -Tilt / (Flight * 0.7f);
        body.Velocity = Physics.Gravity * (-Flight / 2) + new Vector2(3, 0);
        for (var time = 0f; time < Flight && Math.Abs(Tilt) > 8; time += Clock.FixedDelta)
        {
            body.AngularVelocity = turn;
            yield return Wait.Step;
        }
        body.AngularVelocity = 0;
    }
}
