namespace Velundra.Games.Cooking.Icecream;

/// <summary>
/// Rolls back and forth above the cone. Whoever has missed gets a slower ride that lingers over it. When the rope stands still, the
/// child pulls him along, and the scoop falls where it lets go of him; a tap rolls him there.
/// </summary>
public sealed class ScopeMovement : Component
{
    /// <summary>Units a second.</summary>
    public float moveSpeed = 2.6f;

    /// <summary>How far it rolls from the cone to either side.</summary>
    public float reach = 3.1f;
    public SceneObject over = null!;

    /// <summary>By which he is pulled.</summary>
    public Collider handle = null!;

    private readonly Grip grip = new() { MaySlip = true };
    private Tween? rolling;
    private float dirX = -1;
    private int misses;
    private bool isGone;

    /// <summary>The child has let go of him, or he has arrived by himself.</summary>
    public event Action? LetGo;

    [NotInScene]
    public bool IsPulled { get; private set; }

    public void Help() => misses++;

    public void BePulled()
    {
        IsPulled = handle.Enabled = true;
        Object.Angle = 0;
        GoHome();
    }

    /// <summary>Back to the cart, where the next scoop is.</summary>
    public void GoHome()
    {
        if (IsPulled)
        {
            Object.StopTweens();
            Object.MoveXTo(over.Position.X + reach, 0.7f).Ease(Ease.InOutSine);
        }
    }

    public void RollOver()
    {
        if (rolling is null or { IsDone: true })
        {
            Object.StopTweens();
            // Who taps on and on doesn't hold it up for ever: what is left of the way takes less and less.
            rolling = Object.MoveXTo(over.Position.X, Math.Min(0.9f, 0.2f + 0.4f * Math.Abs(over.Position.X - Position.X))).Ease(Ease.InOutSine).Then(() => LetGo?.Invoke());
        }
    }

    public void Leave()
    {
        isGone = true;
        // Also out of a hand that plays on with him.
        grip.LetGo();
        Object.StopTweens();
        Object.MoveBy(new Vector2(0, 8), 0.6f).Ease(Ease.InCubic).Then(() => Object.ActiveSelf = false);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsPulled && !isGone)
        {
            grip.Take(touch, Position);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.HasMoved(touch) && grip.Drag(touch, out var place))
        {
            Object.StopTweens();
            rolling = null;
            Position = Position with { X = Math.Clamp(place.X, over.Position.X - reach, over.Position.X + reach) };
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap))
        {
            return;
        }
        if (isTap)
        {
            RollOver();
        }
        else
        {
            LetGo?.Invoke();
        }
    }

    protected override void OnFrame()
    {
        if (isGone || IsPulled)
        {
            return;
        }
        var away = Position.X - over.Position.X;
        if (Math.Abs(away) > reach)
        {
            dirX = -MathF.Sign(away);
        }
        var near = Math.Max(0, 1 - Math.Abs(away) / 1.1f);
        var speed = moveSpeed / (1 + 0.35f * misses) * (1 - near * Math.Min(0.85f, 0.3f + 0.25f * misses));
        Position += new Vector2(dirX * speed * Clock.Delta, 0);
        // It leans into its way.
        Object.Angle = -dirX * 2.5f * Math.Min(1, speed);
    }
}
