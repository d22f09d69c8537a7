namespace Velundra.Games.Art.Wizard;

/// <summary>
/// A piece of paper that lies folded on its foot. Pulled by its golden corner, to whichever side, or tapped, it stands; pulled too
/// little, it flaps back twice. <code>&lt;Fold paper="Paper" grip="Tab" top="Top" height="3" /&gt;</code>
/// </summary>
public sealed class Fold : Component
{
    private const float Enough = 0.4f;
    private const float Flat = 0.06f;

    /// <summary>Turns about its foot, which is its object's place.</summary>
    public SceneObject paper = null!;

    /// <summary>What the finger takes; it rides on the paper's edge.</summary>
    public SceneObject grip = null!;

    /// <summary>Where the grip is to be brought.</summary>
    public SceneObject top = null!;

    /// <summary>Of the standing paper.</summary>
    public float height = 3;

    public SoundClip? rustle;
    public SoundClip? unfold;

    private readonly Grip grasp = new();
    private readonly SmallHand hand = new();
    private float standing;

    /// <summary>It stands already, and somebody touches it.</summary>
    public event Action? Touched;

    [NotInScene]
    public bool IsUp { get; private set; }

    /// <summary>As if the child had pulled it.</summary>
    public void Rise()
    {
        if (IsUp)
        {
            return;
        }
        IsUp = true;
        grasp.LetGo();
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(unfold);
        grip.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => grip.ActiveSelf = false);
        this.Change(standing, 1, 0.5f, Stand).Ease(Ease.OutBack, 2.4f);
    }

    /// <summary>It stood there from the beginning.</summary>
    public void StandUp()
    {
        IsUp = true;
        grip.ActiveSelf = false;
        Stand(1);
    }

    protected override void OnStart()
    {
        if (!IsUp)
        {
            Stand(0);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (IsUp)
        {
            paper.Hop(0.06f);
            Touched?.Invoke();
        }
        else if (grasp.Take(touch))
        {
            this.StopTweens();
            GameSounds.Effects?.PlayOneShot(rustle);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grasp.Drag(touch, out var way))
        {
            Stand(Math.Min(way.Length() / Reach, 1));
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grasp.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap || standing >= Enough || hand.GetsThere())
        {
            Rise();
        }
        else
        {
            this.Change(standing, 0, 0.3f, Stand).Ease(Ease.OutBounce);
        }
    }

    private float Reach => height * Math.Abs(Object.Scale.Y);

    private void Stand(float share)
    {
        standing = share;
        paper.LocalScale = new Vector2(1, Flat + (1 - Flat) * share);
        grip.LocalPosition = new Vector2(0, height * (Flat + (1 - Flat) * share));
        top.LocalPosition = new Vector2(0, height);
    }
}
