namespace Velundra.Games.Daily.Hands;

/// <summary>The thing in a box. It glides wherever it belongs: above its box, into it, and out for all to see.</summary>
public sealed class BoxSoundRItem : Component
{
    private const int InBox = 2, InTheAir = 45;

    /// <summary>Where it starts, and where it lies, both as its box sees them.</summary>
    public Vector2 initialPos;
    public Vector2 InBoxPos;
    public float moveSmoothness = 12;
    public SpriteRenderer sp = null!;
    public SceneObject glowEffect = null!;

    private SceneObject box = null!;

    /// <summary>Where it glides to.</summary>
    [NotInScene]
    public Vector2 pos { get; set; }

    /// <summary>It still belongs to its box.</summary>
    [NotInScene]
    public bool movelocally { get; private set; } = true;

    [NotInScene]
    public YaldaThing thing { get; private set; } = null!;

    /// <summary>A new thing hovers above its box.</summary>
    public void Become(YaldaThing thing)
    {
        Object.ActiveSelf = true;
        this.thing = thing;
        (sp.Picture, sp.Order, movelocally) = (thing.Picture, InBox, true);
        Object.SetParent(box);
        (Object.LocalPosition, Object.Angle) = (initialPos, 0);
        pos = initialPos;
        glowEffect.ActiveSelf = false;
        Object.ScaleTo(1, 0.3f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    public void DropIn() => pos = InBoxPos;

    /// <summary>Out of its box, to a place of the world.</summary>
    public void ComeOut(Vector2 place)
    {
        Object.SetParent(null);
        (Object.ActiveSelf, Object.LocalScale, movelocally, sp.Order) = (true, Vector2.One, false, InTheAir);
        pos = place;
    }

    protected override void OnCreate()
    {
        box = Object.Parent!;
        pos = initialPos;
    }

    protected override void OnFrame()
    {
        var step = FrameConsistentSmoothnes.Smoothness(moveSmoothness);
        if (movelocally)
        {
            Object.LocalPosition += (pos - Object.LocalPosition) * step;
        }
        else
        {
            Position += (pos - Position) * step;
        }
    }
}
