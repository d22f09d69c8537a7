namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// Zumi as his own slingshot: the child pulls away from him and lets go, and he flies to the other side. Who nearly aims at a
/// letter hits it, and after vain shots a current carries him; who can't aim yet keeps it. A tap pushes him off gently, to whoever floats there.
/// </summary>
public sealed class SlingshotLauncher : Component
{
    private const int VainShots = 2;

    /// <summary>So many of them bring as much help as one that was aimed.</summary>
    private const int WildForOne = 2;

    /// <summary>So many in a play, and it is clear that this hand is still too small to aim.</summary>
    private const int Clumsy = 4;

    /// <summary>Seconds in which his head turns after he has met a wall, or a stranger, and in which he turns for joy.</summary>
    private const float Tumbling = 1.3f, Somersaults = 3;

    /// <summary>What is left of a knock after the one before.</summary>
    private const float Tiring = 0.75f;

    /// <summary>Slower than this he is as good as at rest.</summary>
    private const float Still = 1.1f;

    /// <summary>So near a letter, who can't aim yet paddles the rest of the way, with so many strokes at the most.</summary>
    private const float Reach = 4;
    private const int Strokes = 3;

    public float launchForce = 15;

    /// <summary>Speed of a push by a tap.</summary>
    public float push = 2;

    public SpaceStation_Manager game = null!;
    public LetterFlock letters = null!;
    public ShotHint hint = null!;
    public SpaceStation_Voice voice = null!;
    public SlingshotAim aim = null!;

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
    private Body rb = null!;
    private Tween? brakeTween;
    private Vector2 currentAimWorldPos;
    private WorldLetterCard? meant;
    private int vain;
    private int knocks;
    private int strokes;
    private bool isShot;
    private bool isWild;
    private bool isActive;
    private double clearHead;

    public bool isInputActive => isActive && Clock.Now >= clearHead;

    /// <summary>Shots that were aimed at no letter, and met none.</summary>
    [NotInScene]
    public int WildShots { get; private set; }

    /// <summary>Then the current stays, he paddles to whoever is near, and letters come sooner.</summary>
    public bool CantAim => WildShots >= Clumsy;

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
            // A word that is whole stays so, whoever floats on his way.
            isShot = false;
            grip.LetGo();
            aim.HideArrow();
        }
    }

    /// <summary>He has met a letter: the next shots are his own again, unless the child can't aim yet.</summary>
    public void Succeed()
    {
        (vain, isShot) = (CantAim ? VainShots : 0, false);
        hint.Succeed();
    }

    /// <summary>He flies to this one; who only lies on his way isn't meant.</summary>
    public bool Means(WorldLetterCard card) => isShot && meant == card;

    public void DampenVelocity(float duration, float targetSpeedRatio)
    {
        brakeTween?.Stop();
        var speed = rb.Velocity;
        brakeTween = this.Change(1, 0, duration, left => rb.Velocity = speed * (targetSpeedRatio + left * (1 - targetSpeedRatio))).Ease(Ease.OutQuad);
    }

    /// <summary>Something knocks him away: a pillow, a whisk, a cat. Each time less, or two of them would play with him for ever.</summary>
    public void Knock(Vector2 impulse)
    {
        brakeTween?.Stop();
        rb.Velocity = Vector2.Zero;
        rb.AddImpulse(impulse * MathF.Pow(Tiring, knocks++));
        HasBounced = true;
    }

    /// <summary>A stranger sends him off, laughing, head over heels.</summary>
    public void Whirl(Vector2 away, float force)
    {
        Knock((away.Length() > 0.01f ? Vector2.Normalize(away) : Vector2.UnitY) * force);
        isShot = false;
        Tumble(away.X > 0 ? -360 : 360);
    }

    protected override void OnCreate() => rb = Need<Body>();

    protected override void OnStart() => voice.zumi.Need<Puppet>().HasShadow = false;

    protected override void OnPress(Touch touch)
    {
        if (!isInputActive || !grip.Take(touch, Position))
        {
            look.Hop(0.08f);
            return;
        }
        look.StopTweens();
        (look.LocalAngle, currentAimWorldPos) = (0, Position);
        GameSounds.Effects?.PlayOneShot(stretch, 0.6f);
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place))
        {
            currentAimWorldPos = place;
        }
    }

    protected override void OnRelease(Touch touch)
    {
        grip.Drag(touch, out var place);
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        strokes = 0;
        aim.HideArrow();
        if (isTap)
        {
            // He can't read: he paddles to whoever is nearest, and has to stir for who floats just where he is.
            var nearest = LetterFlock.FindClosestLetter(letters.OpenCards, Position);
            Push(nearest is not null && !IsThere(nearest.Position) ? nearest.Position : Position + Vector2.UnitY, nearest);
        }
        else
        {
            Launch(place);
        }
    }

    protected override void OnFrame()
    {
        if (IsDragging)
        {
            var hand = aim.UpdateArrowVisual(currentAimWorldPos, vain);
            look.LocalPosition = Vector2.Lerp(look.LocalPosition, (hand - Position) * 0.28f, Math.Min(1, 14 * Clock.Delta));
            return;
        }
        look.LocalPosition = Vector2.Lerp(look.LocalPosition, Vector2.Zero, Math.Min(1, 12 * Clock.Delta));
        foreach (var touch in Touches.All)
        {
            if (isInputActive && touch.Phase == TouchPhase.Began && Touches.HeldBy(touch.Id) is null && !Touches.IsOverInterface(touch.Id))
            {
                Push(touch.World, null);
                voice.SayPushed();
            }
        }
    }

    protected override void OnStep()
    {
        if (isShot && IsAtRest && !letters.IsCatching)
        {
            isShot = false;
            if (CantAim && !IsDragging && strokes < Strokes && letters.FindClosestLetter() is { } near && Vector2.Distance(near.Position, Position) < Reach && Course.IsFree(Position, near.Position))
            {
                strokes++;
                Push(near.Position, near);
            }
            else
            {
                vain += isWild && WildShots % WildForOne != 0 ? 0 : 1;
                hint.CountMiss();
                letters.MissLetter(vain);
            }
        }
        // The current: it bends his way to whom he means, or to the letter that he can get to.
        if (vain >= VainShots && !IsAtRest && (meant.Exists() ? meant : letters.FindClosestLetter()) is { IsOpen: true } card && Course.IsFree(Position, card.Position))
        {
            var speed = rb.Velocity.Length();
            var wanted = Vector2.Normalize(card.Position - Position) * speed;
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
        hitParticle?.Position = Contact.Now.Point;
        hitParticle?.Play();
        var side = Contact.Now.Normal.X > 0 ? -1 : 1;
        if (tumbles)
        {
            WildShots++;
            Tumble(side * 360);
            hint.CountMiss();
            letters.MissLetter(0);
        }
        else if (Clock.Now >= clearHead)
        {
            look.StopTweens();
            look.TurnTo(side * maxHitTiltAngle, tiltTime).Ease(Ease.OutQuad).Then(() => look.TurnTo(0, returnToZeroDuration).Ease(Ease.OutBack, 1.1f));
        }
    }

    /// <summary>Weightless with joy: over and over into the middle of the room, and near enough to be seen by everybody.</summary>
    public void Celebrate()
    {
        brakeTween?.Stop();
        // So far the air lets him get.
        rb.Velocity = (Camera.Main.Position - Position) * rb.Damping;
        clearHead = Clock.Now + Somersaults;
        look.StopTweens();
        look.LocalAngle = 0;
        look.ScaleTo(1.8f, 1.4f).Ease(Ease.InOutSine);
        look.TurnBy(-720, Somersaults).Ease(Ease.InOutSine).Then(() => look.LocalAngle = 0);
    }

    /// <summary>He sees stars, turns head over heels, and has to laugh first.</summary>
    private void Tumble(float turn)
    {
        clearHead = Clock.Now + Tumbling;
        look.StopTweens();
        look.LocalAngle = 0;
        look.TurnBy(turn, Tumbling).Ease(Ease.OutQuad).Then(() => look.LocalAngle = 0);
    }

    private void Launch(Vector2 end)
    {
        var (direction, power, card) = aim.CalculateLaunchVector(end, vain);
        if (power == 0)
        {
            voice.SayWeak();
            return;
        }
        Go(direction * (launchForce * aim.maxDragDistance * power), card);
        isWild = card is null && !aim.IsAtLetter(direction);
        GameSounds.Effects?.PlayOneShot(shoot);
        voice.zumi.Do("Fly");
        game.TriggerLaunchCameraZoom();
    }

    private bool IsThere(Vector2 place) => Vector2.Distance(place, Position) <= 0.3f;

    /// <summary>He paddles that way.</summary>
    private void Push(Vector2 towards, WorldLetterCard? card)
    {
        if (!IsThere(towards))
        {
            var (direction, _, _) = Course.To(Position, towards, 6);
            Go(direction * (push * rb.Mass), card);
            GameSounds.Effects?.PlayOneShot(shoot, 0.4f);
        }
    }

    private void Go(Vector2 impulse, WorldLetterCard? goal)
    {
        brakeTween?.Stop();
        if (isShot && !IsAtRest && (!isWild || WildShots % WildForOne == 0))
        {
            vain++;
        }
        (isShot, isWild, HasBounced, meant, knocks) = (true, false, false, goal, 0);
        rb.Velocity = Vector2.Zero;
        rb.AddImpulse(impulse);
        // As long as he flies there is nothing to show.
        hint.Think();
    }
}
