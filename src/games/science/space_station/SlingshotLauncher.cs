namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// Zumi as his own slingshot: the child pulls away from him and lets go, and he flies to the other side. Dots show the way he
/// will take. Who nearly aims at a letter hits it, and after vain shots a current carries him. A tap pushes him off gently.
/// </summary>
public sealed class SlingshotLauncher : Component
{
    /// <summary>By so many degrees a shot may miss, and by how many more after each vain one.</summary>
    private const float Help = 11, MoreHelp = 7;

    private const int VainShots = 2;

    /// <summary>A shot so far beside the way to every letter, in degrees, was not aimed at any.</summary>
    private const float Wild = 38;

    /// <summary>So many of them bring as much help as one that was aimed.</summary>
    private const int WildForOne = 2;

    /// <summary>Seconds in which his head turns after he has met a wall instead.</summary>
    private const float Tumbling = 1.3f;

    /// <summary>Slower than this he is as good as at rest.</summary>
    private const float Still = 1.1f;

    /// <summary>Of a body that loses 1.2 of its speed in a second, the way is this share of it.</summary>
    private const float WayOfSpeed = 1 / 1.2f;

    public float touchDetectionRadius = 1.6f;
    public float launchForce = 15;
    public float minDragDistance = 0.2f;
    public float maxDragDistance = 2.5f;
    public float powerMultiplierExponent = 1;

    /// <summary>Speed of a push by a tap.</summary>
    public float push = 2;

    /// <summary>The dots of his way, the arrow at their end, and the rubber between him and the finger.</summary>
    public LineRenderer dots = null!;
    public SceneObject arrowRoot = null!;
    public LineRenderer rubber = null!;

    public Zumi zumi = null!;

    /// <summary>Carries him, apart from the body: he leans towards the finger and tilts at a wall.</summary>
    public SceneObject look = null!;

    public ParticleSystem? hitParticle;
    public float minHitVelocityForParticle = 0.5f;
    public float maxHitTiltAngle = 18;
    public float tiltTime = 0.08f;
    public float returnToZeroDuration = 0.35f;

    public SoundClip? stretch;
    public SoundClip? shoot;
    public SoundClip? wall;

    private readonly Grip grip = new();
    private SpaceStation_Manager game = null!;
    private Body rb = null!;
    private Tween? brakeTween;
    private Vector2 currentAimWorldPos;
    private int vain;
    private bool isShot;
    private bool isWild;
    private bool isActive;
    private float clearHead;

    public bool isInputActive => isActive && Clock.Now >= clearHead;

    /// <summary>Shots that were aimed at no letter, and met none.</summary>
    [NotInScene]
    public int WildShots { get; private set; }

    public bool IsDragging => grip.IsHeld;

    public bool IsAtRest => rb.Velocity.Length() < Still;

    /// <summary>He came by way of a wall.</summary>
    [NotInScene]
    public bool HasBounced { get; private set; }

    public void SetInputActive(bool active)
    {
        isActive = active;
        if (!active)
        {
            grip.LetGo();
            HideArrow();
        }
    }

    /// <summary>He has met a letter: the next shots are his own again.</summary>
    public void Succeed() => (vain, isShot) = (0, false);

    public void DampenVelocity(float duration, float targetSpeedRatio)
    {
        brakeTween?.Stop();
        var speed = rb.Velocity;
        brakeTween = this.Change(1, 0, duration, left => rb.Velocity = speed * (targetSpeedRatio + left * (1 - targetSpeedRatio))).Ease(Ease.OutQuad);
    }

    /// <summary>Where a finger has to pull to, for a shot that hits.</summary>
    public Vector2 PullFor(Vector2 direction, float way)
    {
        var whole = Whole(-direction);
        var speed = way / WayOfSpeed;
        var power = Math.Clamp(speed * rb.Mass / (launchForce * maxDragDistance), 0.15f, 1);
        return Position - direction * Math.Max(whole * power, minDragDistance + 0.15f);
    }

    /// <summary>Something knocks him away: a pillow, a whisk, a cat.</summary>
    public void Knock(Vector2 impulse)
    {
        brakeTween?.Stop();
        rb.Velocity = Vector2.Zero;
        rb.AddImpulse(impulse);
        HasBounced = true;
    }

    protected override void OnCreate()
    {
        rb = Need<Body>();
        HideArrow();
    }

    protected override void OnStart()
    {
        game = Find.First<SpaceStation_Manager>()!;
        zumi.Need<Puppet>().HasShadow = false;
    }

    protected override void OnPress(Touch touch)
    {
        if (!isInputActive || !grip.Take(touch))
        {
            look.Hop(0.08f);
            return;
        }
        look.StopTweens();
        (look.LocalAngle, currentAimWorldPos) = (0, touch.World);
        GameSounds.Effects?.PlayOneShot(stretch, 0.6f);
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Holds(touch))
        {
            currentAimWorldPos = touch.World;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        HideArrow();
        if (isTap)
        {
            Push(game.NearestLetter(Position)?.Position ?? Position + Vector2.UnitY);
        }
        else
        {
            Launch(touch.World);
        }
    }

    protected override void OnFrame()
    {
        if (IsDragging)
        {
            UpdateArrowVisual(currentAimWorldPos);
            return;
        }
        look.LocalPosition = Vector2.Lerp(look.LocalPosition, Vector2.Zero, Math.Min(1, 12 * Clock.Delta));
        foreach (var touch in Touches.All)
        {
            if (isInputActive && touch.Phase == TouchPhase.Began && Touches.HeldBy(touch.Id) is null && !Touches.IsOverInterface(touch.Id))
            {
                Push(touch.World);
                game.SayPushed();
            }
        }
    }

    protected override void OnStep()
    {
        if (isShot && IsAtRest && !game.IsCatching)
        {
            isShot = false;
            vain += isWild && WildShots % WildForOne != 0 ? 0 : 1;
            game.MissLetter(vain);
        }
        // The current: it bends his way to the letter that he can get to.
        if (vain >= VainShots && !IsAtRest && game.NearestLetter(Position) is { } letter && Course.IsFree(Position, letter.Position))
        {
            var speed = rb.Velocity.Length();
            var wanted = Vector2.Normalize(letter.Position - Position) * speed;
            rb.Velocity = Vector2.Lerp(rb.Velocity, wanted, 0.05f) + wanted * 0.012f;
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.IsTrigger || Contact.Now.Own.IsTrigger || Contact.Now.Speed < minHitVelocityForParticle)
        {
            return;
        }
        var tumbles = isShot && isWild && !HasBounced && !IsDragging;
        HasBounced = true;
        if (other.Object.Get<Bumper>() is null)
        {
            GameSounds.Effects?.PlayOneShot(wall, Math.Clamp(Contact.Now.Speed / 8, 0.2f, 1));
        }
        look.StopTweens();
        if (tumbles)
        {
            Tumble(Contact.Now.Normal.X > 0 ? -360 : 360);
            return;
        }
        var tilt = Contact.Now.Normal.X > 0 ? -maxHitTiltAngle : maxHitTiltAngle;
        look.TurnTo(tilt, tiltTime).Ease(Ease.OutQuad).Then(() => look.TurnTo(0, returnToZeroDuration).Ease(Ease.OutBack, 1.1f));
        hitParticle?.Position = Contact.Now.Point;
        hitParticle?.Play();
    }

    /// <summary>He sees stars, turns head over heels, and has to laugh first.</summary>
    private void Tumble(float turn)
    {
        WildShots++;
        clearHead = Clock.Now + Tumbling;
        look.LocalAngle = 0;
        look.TurnBy(turn, Tumbling).Ease(Ease.OutQuad).Then(() => look.LocalAngle = 0);
        hitParticle?.Position = Contact.Now.Point;
        hitParticle?.Play();
        game.MissLetter(0);
    }

    /// <summary>The longest pull in a direction: near the edge of the screen a short one is as strong.</summary>
    private float Whole(Vector2 pull)
    {
        var edge = new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight) - new Vector2(0.35f);
        var place = Position - Camera.Main.Position;
        var across = pull.X == 0 ? float.MaxValue : (edge.X * MathF.Sign(pull.X) - place.X) / pull.X;
        var up = pull.Y == 0 ? float.MaxValue : (edge.Y * MathF.Sign(pull.Y) - place.Y) / pull.Y;
        return Math.Clamp(Math.Min(across, up), 0.7f, maxDragDistance);
    }

    private (Vector2 Direction, float Power) CalculateLaunchVector(Vector2 aim)
    {
        var pull = aim - Position;
        var length = pull.Length();
        if (length <= minDragDistance)
        {
            return default;
        }
        var whole = Whole(pull / length);
        return (Aimed(-pull / length), MathF.Pow(Math.Min(length, whole) / whole, powerMultiplierExponent));
    }

    /// <summary>A shot that nearly hits a letter is bent to it.</summary>
    private Vector2 Aimed(Vector2 direction)
    {
        var (best, least) = (direction, Help + MoreHelp * vain);
        foreach (var letter in game.OpenLetters)
        {
            var way = Vector2.Normalize(letter.Position - Position);
            var apart = Apart(way, direction);
            if (apart < least && Course.IsFree(Position, letter.Position))
            {
                (best, least) = (way, apart);
            }
        }
        return best;
    }

    /// <summary>In degrees.</summary>
    private static float Apart(Vector2 one, Vector2 other) =>
        MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(one), Vector2.Normalize(other)), -1, 1)) * 180 / MathF.PI;

    private void UpdateArrowVisual(Vector2 finger)
    {
        var (direction, power) = CalculateLaunchVector(finger);
        arrowRoot.ActiveSelf = dots.Visible = rubber.Visible = power > 0;
        if (power == 0)
        {
            return;
        }
        var pull = finger - Position;
        var hand = Position + pull / pull.Length() * Math.Min(pull.Length(), maxDragDistance);
        look.LocalPosition = Vector2.Lerp(look.LocalPosition, (hand - Position) * 0.28f, Math.Min(1, 14 * Clock.Delta));
        rubber.Points = [look.Position, hand];
        var (from, corner, end) = Course.Of(Position, direction, 1 + 4 * power);
        dots.Points = corner == end ? [from, end] : [from, corner, end];
        arrowRoot.Position = end;
        var last = end - (corner == end ? from : corner);
        arrowRoot.Angle = MathF.Atan2(last.Y, last.X) * 180 / MathF.PI;
    }

    private void HideArrow() => arrowRoot.ActiveSelf = dots.Visible = rubber.Visible = false;

    private void Launch(Vector2 end)
    {
        var (direction, power) = CalculateLaunchVector(end);
        if (power == 0)
        {
            game.SayWeak();
            return;
        }
        var aimed = game.OpenLetters.Any(letter => Apart(direction, letter.Position - Position) < Wild && Course.IsFree(Position, letter.Position))
            || (game.NearestLetter(Position) is { } next && Apart(direction, Course.To(Position, next.Position, 9).Direction) < Wild);
        Go(direction * (launchForce * maxDragDistance * power));
        isWild = !aimed;
        GameSounds.Effects?.PlayOneShot(shoot);
        zumi.Do("Fly");
        game.TriggerLaunchCameraZoom();
    }

    /// <summary>He paddles that way.</summary>
    private void Push(Vector2 towards)
    {
        var way = towards - Position;
        if (way.Length() > 0.3f)
        {
            var (direction, _, _) = Course.To(Position, towards, 6);
            Go(direction * (push * rb.Mass));
            GameSounds.Effects?.PlayOneShot(shoot, 0.4f);
        }
    }

    private void Go(Vector2 impulse)
    {
        brakeTween?.Stop();
        if (isShot && !IsAtRest && (!isWild || WildShots % WildForOne == 0))
        {
            vain++;
        }
        (isShot, isWild, HasBounced) = (true, false, false);
        rb.Velocity = Vector2.Zero;
        rb.AddImpulse(impulse);
    }
}
