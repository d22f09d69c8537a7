namespace Velundra.Games.Skill.Common;

/// <summary>
/// Something that wants a few touches before the game goes on: a cord to pull, a gift to unwrap, a back to pat.
/// <code>yield return Run(cord.Await());</code>
/// </summary>
public sealed class FewTouches : Component
{
    /// <summary>So many touches.</summary>
    public int times = 1;

    /// <summary>"Pull the cord!"</summary>
    public SoundClip? task;

    /// <summary>Higher with every touch.</summary>
    public SoundClip? sound;

    /// <summary>What moves then, and how far it stretches, as a share of its size.</summary>
    public SceneObject moved = null!;
    public Vector2 stretch = new(0.08f);

    /// <summary>Where one takes hold, if not in its middle.</summary>
    public SceneObject? hand;

    private int left;

    public bool IsAwaited => left > 0;

    /// <summary>How far it is, up to 1.</summary>
    public float Done => 1 - left / (float)times;

    public SceneObject Hand => hand ?? Object;

    public IEnumerator<Wait> Await()
    {
        left = times;
        GameSounds.Narrator.SayWhenQuiet(task, () => left == 0);
        yield return Wait.Until(() => left == 0);
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsAwaited)
        {
            return;
        }
        left--;
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(sound, Position, 0.8f, 1 + (times - left) * 0.12f);
        moved.PunchScale(stretch, 0.5f, 2);
    }
}
