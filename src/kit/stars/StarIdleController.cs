namespace Velundra.Kit;

public enum IdleMode
{
    Null,

    /// <summary>Grey, circling slowly: still to be won.</summary>
    Off,

    /// <summary>Bright, circling, pulsing and sparkling.</summary>
    On,
}

/// <summary>Keeps a star alive while it waits.</summary>
public sealed class StarIdleController : Component
{
    private const float PulseTime = 0.6f;

    /// <summary>The child that sparkles. The others are switched by their number.</summary>
    private const string Sparkles = "Idle";

    private static readonly Color Grey = new(180 / 255f, 180 / 255f, 180 / 255f);

    private Routine? currentRoutine;

    public IdleMode idleMode;

    /// <summary>In the star's own surroundings: pixels in an interface.</summary>
    public float radiusOff = 30;
    public float radiusOn = 15;

    /// <summary>Radians in a second.</summary>
    public float speed = 1;

    /// <summary>Where on its circle it begins, so that neighbours don't move alike.</summary>
    public float angleOffset;

    /// <summary>The size to which a star that is still to be won grows.</summary>
    public Vector2 initialScale = new(20);

    public void StartIdle(bool smoothScaleUp)
    {
        Stop(currentRoutine);
        currentRoutine = null;
        Get<Animator>()?.Enabled = false;
        if (idleMode == IdleMode.On)
        {
            currentRoutine = Run(IdleOn());
        }
        else if (idleMode == IdleMode.Off)
        {
            if (smoothScaleUp)
            {
                Object.ScaleTo(initialScale, 0.5f).From(Vector2.Zero).Ease(Ease.Linear);
            }
            currentRoutine = Run(IdleOff());
        }
    }

    private IEnumerator<Wait> IdleOff()
    {
        Part(0).Switch(false);
        Part(1).Switch(false);
        Get<ITintable>()?.Tint = Grey;
        var centre = Object.LocalPosition;
        for (var angle = angleOffset; ;)
        {
            yield return Wait.Frame;
            Circle(centre, radiusOff, ref angle);
        }
    }

    private IEnumerator<Wait> IdleOn()
    {
        Part(0).Switch(false);
        Object.Child(Sparkles)?.Get<ParticleSystem>()?.Play();
        var centre = Object.LocalPosition;
        var (scale, glow) = (Object.LocalScale, Part(1));
        var glowScale = glow?.LocalScale ?? Vector2.One;
        for (var angle = angleOffset; ;)
        {
            yield return Wait.Frame;
            Circle(centre, radiusOn, ref angle);
            // One clock for all: they pulse together.
            var pulse = 1 - Math.Abs((float)(Clock.Now / PulseTime % 2) - 1);
            Object.LocalScale = scale * (0.8f + 0.4f * pulse);
            glow?.LocalScale = glowScale * 1.5f * pulse;
        }
    }

    private SceneObject? Part(int index) => Object.Children.Where(part => part.Name != Sparkles).ElementAtOrDefault(index);

    private void Circle(Vector2 centre, float radius, ref float angle)
    {
        angle = (angle + Clock.Delta * speed) % MathF.Tau;
        var (sin, cos) = MathF.SinCos(angle);
        Object.LocalPosition = centre + new Vector2(cos, sin) * radius;
    }
}
