namespace Velundra.Games.Science.OceanAnimals;

/// <summary>
/// Zumi in the water: he swims after the finger that lies on it. A tap is a stroke towards it, after which he glides on;
/// without a finger he slows down and sinks. Stones push him off, friends make him glad, and nothing hurts.
/// </summary>
public sealed class UnderwaterPlayerMovement : Component
{
    /// <summary>A tap on him lets him swim so far by himself.</summary>
    private const float Himself = 1.1f;

    /// <summary>Then he takes his time, as a share of his speed.</summary>
    private const float Leisurely = 0.5f;
    private const float Glides = 0.8f;

    /// <summary>A finger so near to somebody means it.</summary>
    private const float Meant = 0.9f;

    /// <summary>What he is from his middle to his side.</summary>
    private const float Waist = 0.6f;

    /// <summary>Seconds that it takes him to dive a little and come up again.</summary>
    private const float Ducking = 1.4f;

    public SwimmerLook look = null!;
    public OceanAnimals_GameManager game = null!;
    public string platformTag = "Platform";
    public float hitKnockbackForce = 7;
    public float hitStunDuration = 0.45f;
    public ParticleSystem? Hit_Pa;
    public float swimUpSpeed = 5;
    public float swimDownSpeed = 4;
    public float tapUpwardImpulse = 6;
    public float idleSinkSpeed = 1.2f;
    public float idleDamping = 3;
    public float tapTimeThreshold = 0.2f;
    public float reachDistanceThreshold = 0.2f;
    public float horizontalFollowSpeed = 12;
    public float maxHorizontalSpeed = 8;
    public float endPauseDuration = 0.5f;
    public float endSinkDistance = 0.35f;
    public float endMoveDuration = 1.6f;
    public float happyDuration = 0.7f;
    public float surface = 4;
    public ParticleSystem? collectParticle;
    public SoundClip? stagger;
    public SoundClip? waterExit;

    private Routine? hit;
    private Routine? happy;
    private long? activeFingerId;
    private double touchBegan;
    private double gliding;
    private float pace = 1;
    private Vector2 target;
    private Vector2 pressed;
    private bool isOnHim;
    private bool isStunned;
    private bool isMovementEnabled = true;

    [NotInScene]
    public MovementState currentState { get; private set; }

    /// <summary>Nobody leads him: a tap on himself has sent him off, and he goes where he likes.</summary>
    public bool FollowsHisNose => pace < 1;

    /// <summary>The child has led him since this was last forgotten.</summary>
    [NotInScene]
    public bool WasLed { get; set; }

    /// <summary>Units a second.</summary>
    public float Speed => currentState == MovementState.Ending ? 2 : Body.Velocity.Length();

    public bool IsMovementLocked => !isMovementEnabled || isStunned || currentState is MovementState.Happy or MovementState.Ending;

    private Body Body => Need<Body>();

    private bool IsHolding => activeFingerId is not null || Clock.Now < gliding;

    /// <summary>That is where the child leads him.</summary>
    public bool SwimsTo(Vector2 place) => IsHolding && Vector2.Distance(target, place) < Meant;

    public void SetMovementActive(bool active)
    {
        isMovementEnabled = active;
        if (!active)
        {
            LetGo();
            Body.Velocity = Vector2.Zero;
        }
        else
        {
            FollowAgain();
        }
    }

    /// <summary>He is at the end of the way and swims into the cave.</summary>
    public void StartEndSequence(SceneObject targetPoint)
    {
        if (currentState == MovementState.Ending)
        {
            return;
        }
        Stop(hit);
        Stop(happy);
        LetGo();
        currentState = MovementState.Ending;
        isStunned = true;
        Body.Velocity = Vector2.Zero;
        Body.Kind = BodyKind.Kinematic;
        game.Arrive();
        Run(SwimIn(targetPoint));
    }

    protected override void OnEnable() => CollectableItem.OnItemCollected += HandleItemCollected;

    protected override void OnDisable() => CollectableItem.OnItemCollected -= HandleItemCollected;

    protected override void OnStart() => Run(DuckNowAndThen());

    protected override void OnFrame()
    {
        if (IsMovementLocked)
        {
            return;
        }
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id))
            {
                // The newest finger leads him.
                (activeFingerId, touchBegan, gliding, target, pace) = (touch.Id, Clock.Now, 0, touch.World, 1);
                (pressed, isOnHim) = (touch.World, Vector2.Distance(Position, touch.World) < Waist);
                WasLed = true;
                look.PlaySwimSFX();
            }
            else if (touch.Id == activeFingerId)
            {
                target = touch.World;
                if (touch.IsOver)
                {
                    activeFingerId = null;
                    // Small fingers stay long: on himself it is a tap all the same, since it leads him nowhere.
                    if (Clock.Now - touchBegan <= tapTimeThreshold || (isOnHim && Vector2.Distance(pressed, target) < Waist / 2))
                    {
                        Tap(target);
                    }
                }
            }
        }
        if (activeFingerId is { } finger && Touches.WithId(finger) is null)
        {
            activeFingerId = null;
        }
    }

    protected override void OnStep()
    {
        if (!isMovementEnabled || isStunned || currentState == MovementState.Ending)
        {
            return;
        }
        if (currentState == MovementState.Happy)
        {
            Body.Velocity = Vector2.Zero;
            look.Tilt(0);
        }
        else if (IsHolding)
        {
            Follow();
        }
        else
        {
            Sink();
        }
        StayInLane();
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag != platformTag || IsMovementLocked)
        {
            return;
        }
        var normal = Contact.Now.Normal;
        if (normal.Y <= 0.5f)
        {
            Stop(hit);
            hit = Run(BeHit(normal, other.Object));
        }
    }

    private void LetGo() => (activeFingerId, gliding) = (null, 0);

    /// <summary>A finger may have stayed down all the time, or have come meanwhile.</summary>
    private void FollowAgain()
    {
        foreach (var touch in Touches.All)
        {
            if (!touch.IsOver && !Touches.IsOverInterface(touch.Id))
            {
                (activeFingerId, touchBegan, target, pace) = (touch.Id, Clock.Now, touch.World, 1);
            }
        }
    }

    /// <summary>A stroke; then he glides on to where the finger was. On himself: he follows his nose.</summary>
    private void Tap(Vector2 place)
    {
        var way = place - Position;
        if (way.Length() < 1.1f)
        {
            target = game.Towards(Position, game.Nearest(Position));
            (gliding, pace) = (Clock.Now + Himself, Leisurely);
            return;
        }
        var direction = Vector2.Normalize(way);
        Body.Velocity = Vector2.Normalize(new Vector2(direction.X, Math.Max(direction.Y, 0.4f))) * tapUpwardImpulse * (direction.Y >= 0 ? 1 : 0.4f);
        gliding = Clock.Now + Glides;
        Change(MovementState.MovingUp);
        look.PlaySwimSFX();
    }

    private void Follow()
    {
        var way = target - Position;
        var wanted = new Vector2(
            Math.Clamp(way.X * horizontalFollowSpeed, -maxHorizontalSpeed, maxHorizontalSpeed),
            MathF.Abs(way.Y) <= reachDistanceThreshold ? 0 : way.Y > 0 ? swimUpSpeed : -swimDownSpeed);
        wanted = wanted * pace + game.Current(wanted);
        var speed = Body.Velocity;
        Body.Velocity = speed + (wanted - speed) * new Vector2(Share(10), Share(8));
        Change(MathF.Abs(way.Y) <= reachDistanceThreshold ? MovementState.Idle : way.Y > 0 ? MovementState.MovingUp : MovementState.MovingDown);
        look.Tilt(Math.Clamp(Body.Velocity.X / maxHorizontalSpeed, -1, 1));
        if (currentState == MovementState.MovingUp)
        {
            look.PlaySwimSFX(isNew: false);
        }
    }

    private void Sink()
    {
        var speed = Body.Velocity;
        Body.Velocity = speed + (new Vector2(0, -idleSinkSpeed) - speed) * Share(idleDamping);
        look.Tilt(0);
        Change(MovementState.Idle);
    }

    /// <summary>Left to himself he plays in the water.</summary>
    private IEnumerator<Wait> DuckNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(2f, 5f));
            if (currentState == MovementState.Idle && !IsMovementLocked)
            {
                look.zumi.Do("Duck");
                yield return Wait.Seconds(Ducking);
            }
        }
    }

    /// <summary>The reef at both sides and the surface are soft ends.</summary>
    private void StayInLane()
    {
        var (speed, side) = (Body.Velocity, Lane.Half - Waist);
        if (MathF.Abs(Position.X) > side && speed.X * Position.X > 0)
        {
            speed.X = -2 * (Position.X - MathF.CopySign(side, Position.X));
        }
        if (Position.Y > surface && speed.Y > 0)
        {
            speed.Y = 0;
        }
        Body.Velocity = speed;
    }

    private static float Share(float rate) => Math.Clamp(rate * Clock.FixedDelta, 0, 1);

    private void Change(MovementState state)
    {
        if (state == currentState)
        {
            return;
        }
        currentState = state;
        look.Show(state);
    }

    private IEnumerator<Wait> BeHit(Vector2 away, SceneObject stone)
    {
        LetGo();
        isStunned = true;
        Body.Velocity = away * hitKnockbackForce;
        Change(MovementState.Hit);
        Hit_Pa?.Play();
        GameSounds.Effects?.PlayOneShot(stagger);
        stone.Hop(0.07f);
        game.Bump();
        yield return Wait.Seconds(hitStunDuration);
        isStunned = false;
        if (currentState == MovementState.Hit)
        {
            Change(MovementState.Idle);
        }
        FollowAgain();
    }

    private void HandleItemCollected(CollectableItem item)
    {
        if (currentState != MovementState.Ending)
        {
            Stop(hit);
            Stop(happy);
            happy = Run(BeHappy());
        }
    }

    private IEnumerator<Wait> BeHappy()
    {
        isStunned = false;
        LetGo();
        Change(MovementState.Happy);
        collectParticle?.Play();
        yield return Wait.Seconds(happyDuration);
        Change(MovementState.Idle);
        FollowAgain();
    }

    private IEnumerator<Wait> SwimIn(SceneObject targetPoint)
    {
        look.zumi.Do("Float");
        look.visualRoot.TurnShortTo(0, 0.4f);
        yield return Object.MoveTo(Position - new Vector2(0, endSinkDistance), endPauseDuration).Ease(Ease.InOutSine);
        look.zumi.Do("Stroke");
        yield return Object.MoveTo(targetPoint.Position, endMoveDuration).Ease(Ease.InOutSine);
        GameSounds.Effects?.PlayOneShot(waterExit);
        look.zumi.Do("Float");
        game.TriggerEndLevel();
    }
}
