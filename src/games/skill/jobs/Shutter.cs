namespace Velundra.Games.Skill.Jobs;

/// <summary>Early in the morning the shops are still shut. A touch sends their shutters up.</summary>
public sealed class Shutter : Component
{
    private const float RolledUp = 0.05f;

    public SoundClip? rattling;

    /// <summary>Runs until the child has opened it.</summary>
    public IEnumerator<Wait> Await()
    {
        Object.ActiveSelf = true;
        yield return Run(Need<FewTouches>().Await());
        GameSounds.Effects?.PlayOneShot(rattling);
        Need<Collider>().Enabled = false;
        yield return Object.ScaleTo(new Vector2(1, RolledUp), 0.6f).Ease(Ease.InOutSine);
        Object.ActiveSelf = false;
    }
}
