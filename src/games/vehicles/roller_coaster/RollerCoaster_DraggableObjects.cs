namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>Something at the fair that a finger switches on and off, such as a lamp, or that does its trick, such as a popcorn machine.</summary>
public sealed class RollerCoaster_DraggableObjects : Component
{
    /// <summary>It has no "off": each touch lets it do its trick.</summary>
    public bool hasOneClip;

    /// <summary>A touch so soon after the last one doesn't count.</summary>
    public float clickCooldown = 0.3f;

    public SceneObject? off;
    public SceneObject? on;
    public ParticleSystem? trick;
    public SoundClip? SFXClip;

    private double lastClickTime = -9;

    [NotInScene]
    public bool isEnabled { get; private set; }

    protected override void OnPress(Touch touch)
    {
        if (Clock.Now < lastClickTime + clickCooldown)
        {
            return;
        }
        lastClickTime = Clock.Now;
        Object.Hop(0.08f);
        Sounds.PlayAt(SFXClip, Position);
        trick?.Play();
        if (!hasOneClip)
        {
            isEnabled = !isEnabled;
            on.Switch(isEnabled);
            off.Switch(!isEnabled);
        }
    }
}
