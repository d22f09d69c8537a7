namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>
/// Funnel, jug or can: the child carries it to its place, or taps it there. Only the one whose turn it is can be taken; the
/// others answer with a hop.
/// </summary>
public abstract class OilTool : Component
{
    private readonly Grip grip = new() { MaySlip = true };

    public OilChangeGameManager manager = null!;

    /// <summary>Its working place.</summary>
    public SceneObject target = null!;
    public float targetInitiateDist = 1.5f;
    public float moveSmoothness = 14;

    private double worksUntil;
    private int misses;

    /// <summary>A place grows with each miss: a small hand gets there, too.</summary>
    private float Reach => targetInitiateDist * (1 + 0.35f * misses);

    /// <summary>Where it is going.</summary>
    protected Vector2 pumpPos { get; set; }

    protected Vector2 initialPumpPos { get; private set; }

    protected bool Pressing => grip.IsHeld || Clock.Now < worksUntil;

    protected bool IsThere => Vector2.Distance(Position, target.Position) <= targetInitiateDist;

    /// <summary>Let go, it works on for so long; 0 where it is only put down.</summary>
    protected abstract float Afterwards { get; }

    /// <summary>A tap lets it do all of its work.</summary>
    protected abstract float SecondsOfTap { get; }

    /// <summary>Nothing holds it any more.</summary>
    protected void GoHome()
    {
        grip.LetGo();
        worksUntil = 0;
        pumpPos = initialPumpPos;
    }

    /// <summary>Let go at its place, or beside it.</summary>
    protected abstract void PutDown(bool isThere);

    protected override void OnStart() => pumpPos = initialPumpPos = Position;

    protected override void OnFrame()
    {
        Position = Vector2.Lerp(Position, pumpPos, Math.Clamp(moveSmoothness * Clock.Delta, 0, 1));
        // An impatient tap was enough: it stays until then.
        if (!Pressing && worksUntil > 0)
        {
            worksUntil = 0;
            PutDown(IsThere);
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (manager.Tool != this)
        {
            Object.Hop(0.08f);
        }
        else if (grip.Take(touch, Position))
        {
            worksUntil = 0;
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (grip.Drag(touch, out var place) && grip.HasMoved(touch))
        {
            pumpPos = place;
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
            pumpPos = target.Position;
            worksUntil = Clock.Now + SecondsOfTap;
        }
        else
        {
            var isThere = Vector2.Distance(pumpPos, target.Position) <= Reach;
            misses = isThere ? 0 : misses + 1;
            if (isThere && Afterwards > 0)
            {
                pumpPos = target.Position;
                worksUntil = Clock.Now + Afterwards;
            }
            else
            {
                PutDown(isThere);
            }
        }
    }
}
