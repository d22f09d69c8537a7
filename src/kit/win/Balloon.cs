namespace Velundra.Kit;

/// <summary>Rises and sways; a touch pops it.</summary>
[InBundles]
public sealed class Balloon : Component
{
    /// <summary>Units a second.</summary>
    public float speed = 1.7f;
    public SoundClip? pop;

    /// <summary>Flies in pieces from where it was.</summary>
    public ParticleSystem? pieces;

    /// <summary>It turns in steps of so many degrees, and goes by whole pixels: then it looks the same for some frames, and need not be drawn anew.</summary>
    private const float Step = 0.75f;

    /// <summary>Seconds in which it makes up for beginning deeper.</summary>
    private const float CatchingUp = 4;

    private Vector2 start;

    // Who comes from below comes from the lower edge of a high window.
    private float deeper;
    private float phase;
    private float age;

    protected override void OnEnable()
    {
        start = LocalPosition;
        deeper = Position.Y < Camera.Main.Position.Y - Camera.Main.HalfHeight ? Camera.Main.Outside.Below : 0;
        phase = Chance.Range(0, 6f);
        speed *= Chance.Range(0.8f, 1.25f);
    }

    protected override void OnFrame()
    {
        age += Clock.Delta;
        var sway = MathF.Sin(age * 1.3f + phase);
        LocalPosition = start + new Vector2(0.3f * sway, speed * age);
        Position = Screen.OnPixels(Position - new Vector2(0, deeper * (1 - Ease.OutQuad.At(Math.Min(1, age / CatchingUp)))));
        Object.LocalAngle = MathF.Round(-5 * MathF.Cos(age * 1.3f + phase) / Step) * Step;
    }

    protected override void OnPress(Touch touch)
    {
        Sounds.PlayAt(pop, Position, pitch: Chance.Range(0.85f, 1.2f));
        if (pieces is not null)
        {
            pieces.Object.SetParent(Object.Parent);
            pieces.Play();
        }
        Object.Destroy();
    }
}
