namespace Velundra.Kit;

/// <summary>
/// Something that wants a few touches before the game goes on: a cord to pull, a gift to unwrap, a back to pat. Who strokes it needn't
/// lift the finger.
/// <code>yield return Run(cord.Await());</code>
/// </summary>
[InBundles]
public class FewTouches : Component
{
    /// <summary>So many touches.</summary>
    public int times = 1;

    /// <summary>"Pull the cord!"</summary>
    public SoundClip? task;

    /// <summary>Higher with every touch.</summary>
    public SoundClip? sound;
    public ParticleSystem? particles;

    /// <summary>What moves then, if not the thing itself, and how far it stretches, as a share of its size.</summary>
    public SceneObject? moved;
    public Vector2 stretch = new(0.08f);

    /// <summary>Where one takes hold, if not in its middle.</summary>
    public SceneObject? hand;

    private readonly Strokes strokes = new();

    [NotInScene]
    public int Left { get; protected set; }

    public bool IsAwaited => Left > 0;

    /// <summary>How far it is, up to 1.</summary>
    public float Done => 1 - Left / (float)times;

    public SceneObject Hand => hand ?? Object;

    public IEnumerator<Wait> Await()
    {
        Begin();
        GameSounds.Narrator.SayWhenQuiet(task, () => !IsAwaited);
        yield return Wait.Until(() => !IsAwaited);
    }

    protected void Begin() => Left = times;

    /// <summary>That was one more.</summary>
    protected virtual void Answer() => (moved ?? Object).PunchScale(stretch, 0.5f, 2);

    /// <summary>A touch for which nothing waits.</summary>
    protected virtual void Greet()
    {
    }

    protected override void OnFrame()
    {
        if (IsAwaited && strokes.Over(Object))
        {
            Count();
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (IsAwaited)
        {
            Count();
        }
        else
        {
            Greet();
        }
    }

    private void Count()
    {
        Sounds.PlayAt(sound, Position, 0.8f, 1 + (times - Left) * 0.12f);
        Left--;
        HandTutorial.Here?.Succeed();
        particles?.Position = Position;
        particles?.Play();
        Answer();
    }
}
