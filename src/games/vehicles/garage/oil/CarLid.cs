namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>
/// The bonnet: pushed up and to the left it opens, let go too early it claps shut. A tap lifts it halfway, a second one opens it.
/// </summary>
public sealed class CarLid : Component
{
    /// <summary>From here on it stays open, and so far it goes.</summary>
    private const float Open = 64, Widest = 96;

    /// <summary>What a tap lifts, and how long it stays there.</summary>
    private const float Lift = 36, Hovers = 1.6f;

    private static readonly Vector2 Way = Vector2.Normalize(new Vector2(-1, 1));

    private readonly Grip grip = new() { MaySlip = true };

    /// <summary>Turns about its corner.</summary>
    public SceneObject carLid = null!;

    /// <summary>Degrees for a pixel of the finger's way.</summary>
    public float opening = 0.34f;

    private float carLidPos;
    private float fell;
    private double hoversUntil;

    /// <summary>It fell once more.</summary>
    public event Action? Fell;

    [NotInScene]
    public bool IsOpen { get; private set; }

    public void Shut()
    {
        (IsOpen, Enabled) = (false, false);
        carLid.TurnTo(0, 0.35f).Ease(Ease.InQuad);
    }

    protected override void OnFrame()
    {
        if (!grip.IsHeld && Clock.Now > hoversUntil && !IsOpen)
        {
            if (carLidPos > 12 && fell == 0)
            {
                fell = 1;
                Fell?.Invoke();
            }
            carLidPos = 0;
        }
        carLid.LocalAngle += (carLidPos - carLid.LocalAngle) * Math.Clamp(12 * Clock.Delta, 0, 1);
    }

    protected override void OnPress(Touch touch)
    {
        fell = 0;
        grip.Take(touch);
    }

    protected override void OnDrag(Touch touch)
    {
        if (!grip.Holds(touch) || IsOpen)
        {
            return;
        }
        carLidPos = Math.Clamp(carLidPos + Vector2.Dot(touch.Delta, Way) * opening, 0, Widest);
        Check();
    }

    protected override void OnRelease(Touch touch)
    {
        if (grip.Release(touch, out var isTap) && isTap && !IsOpen)
        {
            carLidPos += Lift;
            hoversUntil = Clock.Now + Hovers;
            Check();
        }
    }

    private void Check()
    {
        if (carLidPos >= Open)
        {
            (IsOpen, carLidPos) = (true, Widest);
            Sounds.PlayAt(Content.Sound("oil/clank"), Position);
        }
    }
}
