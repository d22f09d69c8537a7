namespace Velundra.Kit;

/// <summary>Lives by itself, and answers a finger as soon as it comes down.</summary>
public abstract class Lively : Component
{
    private double touched = -1000;

    public SoundClip? sound;

    /// <summary>Seconds since the last finger came; very many before the first.</summary>
    protected float Since => (float)(Clock.Now - touched);

    protected override void OnPress(Touch touch)
    {
        touched = Clock.Now;
        Sounds.PlayAt(sound, touch.World);
    }

    /// <summary>Swings out from 0 to about 1 and back, and comes to rest within two seconds.</summary>
    protected float Swing(float speed) => Since > 2 ? 0 : MathF.Sin(Since * speed) * MathF.Exp(-3 * Since);
}

/// <summary>What nothing else stands on: something sparkles under the finger.</summary>
[InBundles]
public sealed class Ground : Lively
{
    public ParticleSystem sparkles = null!;

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        sparkles.Object.Position = touch.World;
        sparkles.Play();
    }
}

/// <summary>Sun or moon: a finger wakes it, and for a while it shows its face.</summary>
[InBundles]
public sealed class Waking : Lively
{
    private const float Time = 2.8f;

    protected override void OnFrame()
    {
        Need<SpriteRenderer>().Alpha = Math.Clamp(Math.Min(Since / 0.06f, (Time - Since) / 0.4f), 0, 1);
        Object.LocalScale = new Vector2(1 + 0.3f * Swing(12));
        Object.LocalAngle = 9 * MathF.Sin(Since * 5) * Math.Clamp(Time - Since, 0, 1);
    }
}
