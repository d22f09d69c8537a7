namespace Velundra.Games.Skill.Common;

/// <summary>Lies over a thing, as ice or a crate does, until a touch breaks it away.</summary>
public sealed class Cover : Component
{
    public ParticleSystem? shards;
    public SoundClip? sound;

    public void Break()
    {
        if (!Object.IsActive)
        {
            return;
        }
        shards?.Object.Position = Position;
        shards?.Play();
        GameSounds.Effects?.PlayOneShot(sound);
        Object.ActiveSelf = false;
        HandTutorial.Here?.Succeed();
    }

    protected override void OnPress(Touch touch) => Break();
}
