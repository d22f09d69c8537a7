namespace Velundra.Games.Art.Runner;

/// <summary>
/// The runner's body: it pushes itself to the right, hops when the child touches the screen, slurps through puddles, lands on
/// planks from above, bumps its head under awnings, and is thrown back by whoever lives where it has fallen.
/// </summary>
public sealed class ZumiRunnerController : Component
{
    /// <summary>Below this speed, up or down, it stands.</summary>
    private const float Still = 0.05f;

    /// <summary>Seconds.</summary>
    private const float LongestHang = 0.4f;

    /// <summary>Above the feet begins the head.</summary>
    private const float Neck = 1.4f;

    private const float PlatformsNear = 25;

    /// <summary>Who taps so many seconds after the edge of a roof still hops.</summary>
    private const float Late = 0.12f;

    public Zumi zumi = null!;
    public ZumiRunnerManager ms = null!;

    /// <summary>Added to its speed in each step of physics.</summary>
    public float speed = 0.6f;
    public float speedLimit = 6;

    /// <summary>Its speed right after a hop.</summary>
    public float jumpForce = 10;

    /// <summary>A ground nearer than this carries it.</summary>
    public float groundY = 0.12f;

    /// <summary>What carries it: the layers of roofs and planks.</summary>
    public int playerMask = Layers.Mask(1, 2);

    /// <summary>Lower than this it has fallen off the roofs.</summary>
    public float lowest = -6;

    /// <summary>Stays on the roof when he hops.</summary>
    public SceneObject shadow = null!;

    public ParticleSystem? runSmoke;
    public ParticleSystem? landSmoke;
    public ParticleSystem? splash;
    public ParticleSystem? dizzy;

    public SoundClip? step;
    public SoundClip? hop;
    public SoundClip? land;
    public SoundClip? platformLand;
    public SoundClip? slurp;
    public SoundClip? bump;
    public SoundClip? thrown;

    /// <summary>Seconds between two footsteps.</summary>
    public float stride = 0.27f;

    private Body rigid = null!;
    private float speedLimitMult = 1;
    private float nextStep;
    private double lastOnGround;
    private float hanging;
    private bool inAir;
    private bool respawningPlayer;
    private string look = "";

    /// <summary>A puddle holds its shoes.</summary>
    [NotInScene]
    public bool inMud;

    /// <summary>He stands still until the child lets him hop.</summary>
    [NotInScene]
    public bool Waits { get; set; }

    public bool IsOnGround => !inAir && !respawningPlayer;

    public float Velocity => rigid.Velocity.X;

    public void Jump(float force)
    {
        if (!ms.isRunning)
        {
            // He can hardly wait.
            zumi.Object.Hop(0.08f);
        }
        else if (!respawningPlayer && (IsGrounded() is not null || Clock.Now - lastOnGround < Late))
        {
            // From the edge, too, it is a whole hop.
            rigid.Velocity = new Vector2(rigid.Velocity.X, force);
            (inAir, lastOnGround) = (true, 0);
            GameSounds.Effects?.PlayOneShot(hop, 0.8f);
        }
    }

    /// <summary>An awning: it sees stars, and whatever hung there is gone.</summary>
    public void Bump()
    {
        dizzy?.Play();
        GameSounds.Effects?.PlayOneShot(bump);
        zumi.Object.StopTweens();
        zumi.Object.PunchScale(new Vector2(0.14f, -0.2f), 0.5f, 4);
        ms.Chat("bump");
    }

    protected override void OnStart()
    {
        rigid = Need<Body>();
        zumi.Need<Puppet>().HasShadow = false;
    }

    protected override void OnFrame()
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id))
            {
                Jump(jumpForce);
            }
        }
        speedLimitMult = inMud && !inAir ? 0.5f : 1;
        LetThroughFromBelow();
        var ground = IsGrounded();
        if (ground is null)
        {
            inAir = true;
        }
        else if (!inAir)
        {
            lastOnGround = Clock.Now;
        }
        else if (inAir && Math.Abs(rigid.Velocity.Y) < Still)
        {
            inAir = false;
            Land(ground);
        }
        // Who hangs on the edge behind an alley, neither in it nor on the roof, is thrown up as well.
        hanging = ground is null && rigid.Velocity.Length() < Still ? hanging + Clock.Delta : 0;
        if ((Position.Y < lowest || hanging > LongestHang) && !respawningPlayer)
        {
            Run(RespawnPlayer());
        }
        runSmoke?.Emits = !inAir && Velocity > 1 && !inMud;
        UpdateAnimations();
    }

    protected override void OnLateFrame()
    {
        var place = zumi.Position;
        var below = Physics.Ray(place + new Vector2(0, 0.3f), -Vector2.UnitY, 9, playerMask);
        shadow.ActiveSelf = below is not null;
        if (below is { } hit)
        {
            shadow.Position = hit.Point;
            shadow.LocalScale = new Vector2(1 - 0.12f * Math.Min(4, hit.Distance - 0.3f));
        }
    }

    protected override void OnStep()
    {
        if (!respawningPlayer)
        {
            rigid.Velocity = new Vector2(Math.Clamp(rigid.Velocity.X + speed, 0, ms.isRunning && !Waits ? speedLimit * speedLimitMult : 0), rigid.Velocity.Y);
        }
    }

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Awning" && inAir && other.Bounds.Min.Y > Position.Y + Neck)
        {
            Bump();
            other.Object.GetAbove<ZumiRunnerChunk>()?.LoseLetter();
        }
    }

    /// <summary>The ground right under the feet.</summary>
    private Collider? IsGrounded() =>
        Physics.Ray(Position + new Vector2(0, 0.3f), -Vector2.UnitY, 1.5f, playerMask) is { } hit && !hit.Collider.IsTrigger && hit.Distance < 0.3f + groundY ? hit.Collider : null;

    private void Land(Collider ground)
    {
        if (inMud)
        {
            splash?.Play();
            GameSounds.Effects?.PlayOneShot(slurp);
        }
        else if (ground.Object.Get<ZumiRunnerPlatform>() is { } plank)
        {
            GameSounds.Effects?.PlayOneShot(platformLand);
            plank.Spring();
            landSmoke?.Play();
        }
        else
        {
            GameSounds.Effects?.PlayOneShot(land, 0.7f);
            landSmoke?.Play();
        }
    }

    /// <summary>A plank is there only for who comes from above.</summary>
    private void LetThroughFromBelow()
    {
        foreach (var plank in Find.All<ZumiRunnerPlatform>())
        {
            if (Math.Abs(plank.Position.X - Position.X) < PlatformsNear)
            {
                plank.Surface.IsTrigger = plank.Top > Position.Y + Still;
            }
        }
    }

    /// <summary>Somebody in the alley catches him in a basket of washing and throws him up again.</summary>
    private IEnumerator<Wait> RespawnPlayer()
    {
        respawningPlayer = true;
        rigid.Velocity = Vector2.Zero;
        rigid.Kind = BodyKind.Kinematic;
        ms.Chat("fall");
        yield return Wait.Seconds(0.6f);
        GameSounds.Effects?.PlayOneShot(thrown);
        // Wherever he fell, he comes down on the roof behind the gap.
        yield return Object.JumpTo(new Vector2(Position.X + 5, 0.2f), 5, 0.9f);
        rigid.Kind = BodyKind.Dynamic;
        rigid.Velocity = Vector2.Zero;
        respawningPlayer = false;
        inAir = true;
    }

    private void UpdateAnimations()
    {
        var next = respawningPlayer ? "Tumble" : inAir ? rigid.Velocity.Y > 0.5f ? "Jump" : "Fall" : Velocity > 0.3f ? inMud ? "Wade" : "Dash" : "";
        if (next != look && ms.isRunning)
        {
            look = next;
            if (next != "")
            {
                zumi.Do(next);
            }
        }
        if (next is "Dash" or "Wade" && (nextStep -= Clock.Delta) < 0)
        {
            nextStep = inMud ? stride * 2 : stride;
            GameSounds.Effects?.PlayOneShot(inMud ? slurp : step, 0.5f);
            if (inMud)
            {
                splash?.Play();
            }
        }
    }
}
