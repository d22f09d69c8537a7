namespace Velundra.Games.Cooking.Juice;

/// <summary>Turns as the brook drives it, hurries when the press needs it, and under every finger.</summary>
public sealed class Waterwheel : Component
{
    private const float Slow = 18;
    private const float Fast = 260;

    public SoundClip? sound;

    /// <summary>What Zumi knows about it.</summary>
    public SoundClip? remark;

    private float speed = Slow;

    public void Hurry() => speed = Fast;

    protected override void OnPress(Touch touch)
    {
        Hurry();
        GameSounds.Effects?.PlayOneShot(sound);
        GameSounds.Narrator.Remark(remark);
    }

    protected override void OnFrame()
    {
        speed += (Slow - speed) * Math.Min(1, 1.2f * Clock.Delta);
        Object.LocalAngle -= speed * Clock.Delta;
    }
}
