namespace Velundra.Games.Skill.Feelings;

/// <summary>What the child does in the theatre besides the cards: it pulls the cord, beats the drum, breathes with the puppet.</summary>
public sealed class StageHand : Component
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
