namespace Velundra.Kit;

/// <summary>Lies over a thing, as ice or a crate does, until a touch breaks it away; a finger may wipe over several.</summary>
[InBundles]
public sealed class Cover : Component
{
    public ParticleSystem? shards;
    public SoundClip? sound;

    /// <summary>Can't be seen at all until then, where the cover is too small for it.</summary>
    public SpriteRenderer? hidden;

    private readonly Strokes wipes = new(0.2f);

    public void Break()
    {
        if (!Object.IsActive)
        {
            return;
        }
        shards?.Object.Position = Position;
        shards?.Play();
        GameSounds.Effects?.PlayOneShot(sound);
        hidden?.Enabled = true;
        Object.ActiveSelf = false;
    }

    protected override void OnStart() => hidden?.Enabled = false;

    protected override void OnFrame()
    {
        if (wipes.Over(Object))
        {
            BeTouched();
        }
    }

    protected override void OnPress(Touch touch) => BeTouched();

    private void BeTouched()
    {
        Break();
        if (Object.Parent?.Get<Carried>() is null)
        {
            HandTutorial.Here?.Succeed();
        }
    }
}
