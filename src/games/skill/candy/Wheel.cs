namespace Velundra.Games.Skill.Candy;

/// <summary>Turns for ever. Whoever gives it a push sees it spin, and the machine may do something with it.</summary>
public sealed class Wheel : Component
{
    private const float Push = 12;

    /// <summary>For one turn; below 0 it turns the other way.</summary>
    public float seconds = 8;

    public SoundClip? sound;

    public event Action? Pushed;

    private float haste = 1;

    protected override void OnFrame()
    {
        Object.LocalAngle -= 360 / seconds * haste * Clock.Delta;
        haste += (1 - haste) * Math.Min(1, Clock.Delta * 1.5f);
    }

    protected override void OnPress(Touch touch)
    {
        haste = Push;
        GameSounds.Effects?.PlayOneShot(sound);
        Pushed?.Invoke();
    }
}
