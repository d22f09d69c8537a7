namespace Velundra.Kit;

/// <summary>What shows in a face, and in how somebody stands.</summary>
public enum Feeling
{
    Calm,
    Glad,
    Sad,
    Angry,
    Afraid,
    Surprised,
    Sleepy,
}

/// <summary>Somebody of the town. A feeling stays until the next one, whatever else the person does meanwhile.</summary>
[InBundles]
public sealed class Person : Figure
{
    private const float Settles = 0.12f;

    public Feeling feeling;

    /// <summary>Whose lines move this mouth, as tables of lines name the speaker; what the person is told to say always does.</summary>
    public string voice = "";

    private Animator animator = null!;
    private PuppetJoint head = null!;
    private PuppetJoint[] arms = [];
    private PuppetJoint[] hands = [];
    private Posture now;

    public Feeling Feeling => feeling;

    public void Feel(Feeling felt)
    {
        feeling = felt;
        animator.FadeTo(felt.ToString(), 0.15f);
    }

    protected override bool Says(SoundClip clip) => voice != "" && Speakers.Of(clip) == voice;

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = Need<Animator>();
        var puppet = Need<Puppet>();
        head = puppet.Joint("head");
        arms = [puppet.Joint("arm-left"), puppet.Joint("arm-right")];
        hands = [puppet.Joint("hand-left"), puppet.Joint("hand-right")];
    }

    protected override void OnEnable()
    {
        if (feeling != Feeling.Calm)
        {
            animator.Play(feeling.ToString());
        }
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        // Whoever waves or walks has no hands free to show it.
        var wanted = animator.State.Name == "Idle" ? Posture.Of(feeling) : default;
        now = Posture.Between(now, wanted, Math.Min(1, Clock.Delta / Settles));
        var tremble = now.Tremble * (float)Math.Sin(Clock.Now * 70);
        head.MoreTurn += now.Head + tremble;
        head.MoreY = now.Sink;
        for (var side = 0; side < 2; side++)
        {
            var outwards = side == 0 ? 1 : -1;
            arms[side].MoreTurn += outwards * now.Arms + tremble;
            hands[side].MoreTurn += outwards * now.Hands + tremble;
        }
    }

    /// <summary>Degrees outwards for arms and hands.</summary>
    private readonly record struct Posture(float Head, float Sink, float Arms, float Hands, float Tremble)
    {
        public static Posture Of(Feeling feeling) => feeling switch
        {
            Feeling.Glad => new(-3, 0, 14, 26, 0),
            Feeling.Sad => new(7, 9, -5, -8, 0),
            Feeling.Angry => new(0, 4, 40, -104, 0),
            Feeling.Afraid => new(0, 8, 16, -138, 0.9f),
            Feeling.Surprised => new(0, -4, 34, 40, 0),
            Feeling.Sleepy => new(12, 7, -4, -4, 0),
            _ => default,
        };

        public static Posture Between(Posture a, Posture b, float share) => new(
            a.Head + (b.Head - a.Head) * share,
            a.Sink + (b.Sink - a.Sink) * share,
            a.Arms + (b.Arms - a.Arms) * share,
            a.Hands + (b.Hands - a.Hands) * share,
            a.Tremble + (b.Tremble - a.Tremble) * share);
    }
}
