namespace Velundra.Games.Skill.FirstAid;

/// <summary>A sticker for the plaster on Zumi's knee.</summary>
public sealed class Painting : Carried
{
    /// <summary>Where it comes to stick.</summary>
    public SceneObject painted = null!;
    public SoundClip? sound;

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(sound);
        painted.ActiveSelf = true;
        Object.Destroy();
    }
}
