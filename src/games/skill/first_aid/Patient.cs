namespace Velundra.Games.Skill.FirstAid;

/// <summary>A donkey with burrs in its coat. The child picks them out, and it stays to say thank you.</summary>
public sealed class Patient : Component
{
    /// <summary>"Pick them out!"</summary>
    public SoundClip? task;

    public List<SceneObject> burrs = [];

    public SceneObject? Next => Object.IsActive ? burrs.Find(burr => burr.IsActive) : null;

    public IEnumerator<Wait> Await()
    {
        GameSounds.Narrator.SayWhenQuiet(task, () => Next is null);
        yield return Wait.Until(() => Next is null);
        Need<Animal>().Answer();
        yield return Wait.Seconds(1);
    }
}
