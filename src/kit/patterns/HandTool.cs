namespace Velundra.Kit;

/// <summary>
/// A tool in the child's hand. It follows the finger softly and works wherever its tip comes on the way. A finger that rests lets
/// it rub on the spot; a tap, on the tool or on what it is for, sends it to where most is to do.
/// </summary>
public abstract class HandTool : Component
{
    /// <summary>A finger that rests so long means: here.</summary>
    private const float Resting = 0.25f;

    /// <summary>A quick hand doesn't lose it.</summary>
    private const float FarthestBehind = 0.7f;

    /// <summary>Seconds of work that most hands need.</summary>
    private const float Usual = 9;

    private const int PlacesOfTap = 2;

    /// <summary>Who never brings it so near to its work has missed it.</summary>
    private const float Near = 1.3f;

    public float moveSmoothness = 20;

    /// <summary>From its middle to where it works.</summary>
    public Vector2 tip;

    /// <summary>Always where something is to do: for the hint hand.</summary>
    public SceneObject? spot;

    /// <summary>Let go, it goes home.</summary>
    public bool resetLocationOnrelease = true;

    private readonly Grip grip = new();
    private readonly SmallHand hand = new();
    private Routine? byItself;
    private Vector2 finger;
    private double restsSince;
    private double worksUntil;
    private float worked;

    /// <summary>To where a finger has called it from afar, however that one moves meanwhile.</summary>
    private float wayLeft;
    private bool isInHand;
    private bool hasMissed;

    /// <summary>Its work is over: no finger moves it any more.</summary>
    [NotInScene]
    public bool cannotMove { get; private set; }

    /// <summary>In a hand, or just let go.</summary>
    public bool Works => !cannotMove && (grip.IsHeld || Clock.Now < worksUntil);

    /// <summary>Where it works now.</summary>
    public Vector2 Tip => Position + tip;

    protected bool IsHeld => grip.IsHeld;

    /// <summary>Called from afar, it begins where the finger is and leaves the way there alone.</summary>
    private bool IsComing => wayLeft > 0.4f;

    protected Vector2 Home { get; private set; }

    protected Vector2 Target { get; set; }

    protected Vector2 Velocity { get; private set; }

    /// <summary>Seconds after a touch in which it finishes its way.</summary>
    protected virtual float Afterwards => 0.5f;

    /// <summary>How much farther it reaches: 1, and ever more for a hand that is still too small to aim.</summary>
    protected float Help => Math.Max(1, worked / Usual);

    /// <summary>Where most is to do; null when all is done.</summary>
    protected abstract Vector2? ToDo { get; }

    /// <summary>From above or from the side to where it waits for a hand.</summary>
    public void ComeFrom(Vector2 way)
    {
        Object.ActiveSelf = true;
        Target = Home = Position;
        Position += way;
        (cannotMove, Enabled) = (false, true);
    }

    public void GoHome()
    {
        Rest();
        Target = Home;
    }

    /// <summary>It leaves the hand and stays where it is.</summary>
    protected void Rest()
    {
        cannotMove = true;
        Stop(byItself);
        grip.LetGo();
        if (isInHand)
        {
            isInHand = false;
            PutDown();
        }
    }

    /// <summary>Also for a finger that came down on its picture on a tray, and goes on with it.</summary>
    public void Take(Touch touch)
    {
        if (Enabled && Object.IsActive && !cannotMove && grip.Take(touch, Position))
        {
            Stop(byItself);
            (finger, restsSince) = (touch.World, Clock.Now);
            Target = Aim(finger);
            wayLeft = Vector2.Distance(Position, Target) is > 1.5f and var way ? way : 0;
            isInHand = hasMissed = true;
            PickUp();
        }
    }

    public void Drag(Touch touch)
    {
        if (!grip.Drag(touch, out _))
        {
            return;
        }
        if (Vector2.Distance(finger, touch.World) > 0.12f)
        {
            (finger, restsSince) = (touch.World, Clock.Now);
        }
        var rubs = Clock.Now > restsSince + Resting;
        Target = Aim(rubs ? finger + Rub(Clock.Now) : touch.World);
    }

    public void Release(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        BeLetGo(isTap);
    }

    /// <summary>What it does on its way, in each frame in which it works.</summary>
    protected abstract void Work(Vector2 from, Vector2 to);

    /// <summary>The motion of a hand that rubs on the spot.</summary>
    protected virtual Vector2 Rub(double time) => new((float)Math.Cos(time * 9) * 0.7f, (float)Math.Sin(time * 13) * 0.4f);

    /// <summary>Where the tool has to be to work at a place.</summary>
    protected virtual Vector2 Aim(Vector2 place) => place - tip;

    protected virtual void PickUp()
    {
    }

    protected virtual void PutDown()
    {
    }

    /// <summary>The child got on: nobody has to help.</summary>
    protected void Succeed()
    {
        hasMissed = false;
        HandTutorial.Here?.Succeed();
    }

    protected override void OnCreate() => Target = Home = Position;

    protected override void OnPress(Touch touch) => Take(touch);

    protected override void OnDrag(Touch touch) => Drag(touch);

    protected override void OnRelease(Touch touch) => Release(touch);

    protected override void OnFrame()
    {
        FollowFinger();
        var before = Position;
        var stays = 1 - Math.Clamp(FrameConsistentSmoothnes.Smoothness(cannotMove ? moveSmoothness * 0.4f : moveSmoothness), 0, 1);
        var lag = (before - Target) * stays;
        wayLeft *= stays;
        Position = Target + (grip.IsHeld && !IsComing && lag.Length() > FarthestBehind ? Vector2.Normalize(lag) * FarthestBehind : lag);
        Velocity = Clock.Delta > 0 ? (Position - before) / Clock.Delta : default;
        if (Works && !IsComing)
        {
            worked += Clock.Delta;
            Work(before + tip, Tip);
        }
        if (!cannotMove && ToDo is { } place)
        {
            spot?.Position = place;
            hasMissed &= Vector2.Distance(Position, Aim(place)) > Near;
        }
    }

    private IEnumerator<Wait> WorkByItself()
    {
        for (var i = 0; i < PlacesOfTap && ToDo is { } place; i++)
        {
            for (var time = 0f; time < 0.45f && !cannotMove; time += Clock.Delta)
            {
                Target = Aim(place + Rub(Clock.Now) * 0.7f);
                worksUntil = Clock.Now + 0.1f;
                yield return Wait.Frame;
            }
        }
        yield return Run(GoHomeSoon());
    }

    private IEnumerator<Wait> GoHomeSoon()
    {
        yield return Wait.Seconds(Afterwards);
        if (resetLocationOnrelease || !Object.IsInReach(Target))
        {
            Target = Home;
        }
    }

    /// <summary>The finger may have come down on something that is gone by now, and that tells nobody what the finger does.</summary>
    private void FollowFinger()
    {
        if (!isInHand)
        {
            return;
        }
        if (grip.Finger is not { } touch)
        {
            grip.LetGo();
            BeLetGo(isTap: false);
        }
        else if (!touch.IsOver)
        {
            Drag(touch);
        }
    }

    private void BeLetGo(bool isTap)
    {
        isInHand = false;
        // A hand too small to aim gets there as well.
        isTap |= hasMissed && hand.GetsThere();
        worksUntil = Clock.Now + Afterwards;
        Target = isTap || Object.IsInReach(Target) ? Target : Home;
        Stop(byItself);
        byItself = Run(isTap ? WorkByItself() : GoHomeSoon());
        PutDown();
    }
}
