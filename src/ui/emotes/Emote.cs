namespace Velundra.Ui;

/// <summary>
/// A feeling that a figure shows as soon as anything on the screen is pressed. Its pictures are hidden until then; the
/// parts EmoteCrying, EmoteHearts and so on are ready to be put on a figure.
/// </summary>
public abstract class Emote : Component
{
    /// <summary>The figure shows it in its face as well.</summary>
    internal virtual bool IsFelt => Effect is { IsActive: true };

    /// <summary>No press brings it, but whoever knows that this very figure was touched, by <see cref="Feel"/>.</summary>
    [NotInScene]
    public bool IsTold { get; set; }

    protected abstract SceneObject? Effect { get; }

    public void Feel() => OnFire();

    protected override void OnStart() => Show(false);

    protected override void OnFrame()
    {
        var press = IsTold ? null : Touches.First;
        if (press is { Phase: TouchPhase.Began })
        {
            OnFire();
        }
        if (press is { IsOver: true })
        {
            OnCeaseFire();
        }
    }

    /// <summary>The first finger came down, wherever it was.</summary>
    protected abstract void OnFire();

    protected virtual void OnCeaseFire()
    {
    }

    protected void Show(bool isShown) => Effect.Switch(isShown);

    /// <summary>A second press doesn't lengthen the first.</summary>
    protected IEnumerator<Wait> ShowFor(float seconds)
    {
        Show(true);
        yield return Wait.Seconds(seconds);
        Show(false);
    }
}

/// <summary>Comes with a press and goes by itself. Hidden in the middle of it, the figure comes back without.</summary>
public abstract class PassingEmote : Emote
{
    protected override void OnDisable() => Show(false);
}

/// <summary>Goes on as long as the finger is down; then it grows quiet, but its pictures stay.</summary>
public abstract class HeldEmote : Emote
{
    internal override bool IsFelt => Particles is { IsPlaying: true };

    protected abstract ParticleSystem? Particles { get; }

    protected abstract AudioSource? Sound { get; }

    protected override void OnFire()
    {
        Show(true);
        if (Particles.Exists())
        {
            Particles.Play();
        }
        if (Sound.Exists())
        {
            Sound.Play();
        }
    }

    protected override void OnCeaseFire()
    {
        if (Particles.Exists())
        {
            Particles.Stop();
        }
        if (Sound.Exists())
        {
            Sound.Stop();
        }
    }
}
