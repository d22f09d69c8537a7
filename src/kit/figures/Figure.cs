namespace Velundra.Kit;

/// <summary>
/// Somebody alive. Its animator plays what it does; this gives it life between and over that: breath, blinks, looks, a
/// mouth that moves with its voice wherever that is played. It watches what the child touches.
/// </summary>
public abstract class Figure : Component, IAnimated
{
    /// <summary>So long another movement may interrupt a walk.</summary>
    private const float Stumbles = 0.3f;

    private readonly FigureFace face = new();
    private readonly FigureBody body = new();
    private Puppet puppet = null!;
    private Animator animator = null!;
    private AudioSource? voice;
    private Vector2 aim;
    private Routine? walk;
    private string? onArrival;

    /// <summary>How awake it is: asleep, it neither blinks nor looks around, and breathes deeply.</summary>
    public float Awake { get; set; } = 1;

    /// <summary>How deeply it breathes. 0 where only its face counts: then chest, paws and tail rest, and nothing is drawn for what hardly anyone sees.</summary>
    [NotInScene]
    public float Breath { get; set; } = 1;

    /// <summary>How much an arm reaches for the place that it points at.</summary>
    public float Aiming { get; set; }

    /// <summary>Where an animation turns the face, in drawing units: x up to 20, y up to 8.</summary>
    public Vector2 Face { get; set; }

    /// <summary>Where an animation turns the eyes.</summary>
    public Vector2 Glance { get; set; }

    public bool IsTalking => face.IsTalking;

    /// <summary>Says a line; wait for it with <c>yield return mother.Say(clip)</c>.</summary>
    public Wait Say(SoundClip? clip)
    {
        voice ??= Get<AudioSource>() ?? Object.Add<AudioSource>();
        voice.Play(clip);
        return Wait.Until(() => !voice.Exists() || !voice.IsPlaying);
    }

    /// <summary>Says one of these in turn to whoever tickles it. Who does so without end hears whole words all the same.</summary>
    public void Giggle(IReadOnlyList<SoundClip> lines)
    {
        if (Sounds.Said is null)
        {
            Say(Deck.Draw(lines));
        }
    }

    public void Wave() => Do("Hi");

    /// <summary>Jumps for joy.</summary>
    public void Cheer() => Do("Happy");

    public void Clap() => Do("Clap");

    public void Think() => Do("Think");

    /// <summary>Does what its animations call so: <c>Do("Hi")</c>. Whoever walks goes on walking, and does it on arrival.</summary>
    public void Do(string state)
    {
        if (IsWalking)
        {
            onArrival = state;
        }
        else
        {
            animator.FadeTo(state, 0.12f);
        }
    }

    /// <summary>Back to standing, from sleep as well.</summary>
    public void Rest()
    {
        onArrival = null;
        if (!IsWalking)
        {
            Stand();
        }
    }

    /// <summary>Turns to where it is going; no direction is towards the child.</summary>
    public void Turn(Vector2 direction)
    {
        puppet.FacesLeft = direction.X < 0;
        var slant = direction == Vector2.Zero ? -90 : MathF.Atan2(direction.Y, Math.Abs(direction.X)) * 180 / MathF.PI;
        puppet.View = slant switch
        {
            < -67 => "front",
            < -22 => "three-quarter",
            < 22 => "side",
            < 67 => "three-quarter-back",
            _ => "back",
        };
    }

    /// <summary>Goes there on its feet and turns to the child again; wait for it with <c>yield return</c>.</summary>
    public Routine WalkTo(Vector2 place, bool runs = false) => WalkAlong([place], runs);

    /// <summary>Goes from place to place, such as a way that <see cref="Ways"/> has found.</summary>
    public Routine WalkAlong(IReadOnlyList<Vector2> way, bool runs = false)
    {
        Stop(walk);
        onArrival = null;
        return walk = Run(Walk(way, runs ? "Run" : "Walk"));
    }

    /// <summary>Points at a place of the world, with the arm on that side, and looks there.</summary>
    public void Point(Vector2 at)
    {
        aim = at;
        LookAt(at, 2);
        Do(at.X < Position.X ? "PointLeft" : "PointRight");
    }

    public void Point(SceneObject at) => Point(at.Position);

    /// <summary>Keeps its eyes on a place for a while.</summary>
    public void LookAt(Vector2 place, float seconds = 1.5f) => face.LookAt(place, seconds);

    public AnimatedValue? Animated(string name) => name switch
    {
        "face" => AnimatedValue.Of(() => Face, value => Face = value),
        "glance" => AnimatedValue.Of(() => Glance, value => Glance = value),
        _ => null,
    };

    protected override void OnCreate()
    {
        puppet = Need<Puppet>();
        animator = Need<Animator>();
        voice = Get<AudioSource>();
        face.Wear(puppet);
        body.Wear(puppet);
    }

    protected override void OnLateFrame()
    {
        if (Touches.First is { IsOver: false } touch)
        {
            face.LookAt(touch.World, 0.8f);
        }
        var loudness = Math.Max(voice?.Loudness ?? 0, Sounds.Loudness(Says));
        face.Live(Clock.Delta, Awake, loudness, Face, Glance);
        body.Live(Clock.Delta, Awake, Breath, face);
        if (Aiming > 0)
        {
            body.Aim(aim, Aiming);
        }
    }

    private bool IsWalking => walk is { IsDone: false };

    private void Stand() => animator.FadeTo("Idle", animator.State.Name == "Sleep" ? 0.6f : 0.2f);

    private IEnumerator<Wait> Walk(IReadOnlyList<Vector2> way, string gait)
    {
        animator.FadeTo(gait, 0.15f);
        var (speed, off) = (0f, 0f);
        foreach (var place in way)
        {
            Turn(place - Position);
            while (Position != place)
            {
                yield return Wait.Frame;
                // A feeling or a trigger of the scene may have taken its feet off the way.
                off = animator.State.Name == gait ? 0 : off + Clock.Delta;
                if (off > Stumbles)
                {
                    animator.FadeTo(gait, 0.15f);
                    off = 0;
                }
                speed = puppet.WalkSpeed > 0 ? puppet.WalkSpeed : speed;
                var left = place - Position;
                var step = speed * Clock.Delta;
                Position = left.Length() <= step ? place : Position + Vector2.Normalize(left) * step;
            }
        }
        Turn(Vector2.Zero);
        if (onArrival is { } state)
        {
            animator.FadeTo(state, 0.12f);
        }
        else
        {
            Stand();
        }
    }

    /// <summary>Whether a line is its own, also when somebody else plays it.</summary>
    protected abstract bool Says(SoundClip clip);
}
