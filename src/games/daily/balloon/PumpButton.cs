namespace Velundra.Games.Daily.Balloon;

/// <summary>A button with a face. Awake it pumps, at once when a finger comes down; asleep it only honks.</summary>
public sealed class PumpButton : Component
{
    public ButtonManager manager = null!;

    /// <summary>Its place in its column.</summary>
    public int index;

    /// <summary>0 on the left, 1 on the right.</summary>
    public int side;

    public ImageView face = null!;
    public ImageView halo = null!;
    public ParticleSystem sparks = null!;
    public Picture awake = null!;
    public Picture asleep = null!;

    /// <summary>Whoever touches everything twice means the first time.</summary>
    private const float Twice = 0.7f;

    private double pumped = -Twice;

    [NotInScene]
    public bool Interactable { get; private set; }

    public void Light(bool on)
    {
        if (on && !Interactable)
        {
            face.Object.Hop(0.16f);
        }
        Interactable = on;
        face.Picture = on ? awake : asleep;
        halo.Alpha = on ? 0.9f : 0;
    }

    protected override void OnStart() => Light(Interactable);

    protected override void OnPress(Touch touch)
    {
        var buttons = manager.Need<PumpButtons>();
        if (buttons.IsLaughing || (!Interactable && Clock.Now < pumped + Twice))
        {
            face.Object.Hop(0.06f);
        }
        else if (Interactable)
        {
            pumped = Clock.Now;
            manager.ButtonOnClick(index, side);
            face.Object.Hop(-0.16f);
            sparks.Play();
        }
        else if (manager.IsOn)
        {
            buttons.Honk();
            face.Object.Refuse();
        }
    }
}
