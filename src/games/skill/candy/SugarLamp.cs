namespace Velundra.Games.Skill.Candy;

/// <summary>A glowing button on the machine: it lets sugar of its colour rain, and brings the light back.</summary>
public sealed class SugarLamp : Component
{
    public Color color;
    public SoundClip? sound;

    public event Action<SugarLamp>? Pressed;

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.16f);
        GameSounds.Effects?.PlayOneShot(sound);
        Pressed?.Invoke(this);
    }
}
