namespace Velundra.Games.Science.SpaceStation;

/// <summary>A pillow: whoever flies against it is thrown back. The cat is one, too; it floats away a little.</summary>
public sealed class Bumper : Component
{
    public float bounceForce = 24;
    public SoundClip? sound;

    /// <summary>What Zumi says, by turns.</summary>
    public SoundClip[] remarks = [];

    protected override void OnContactEnter(Collider other)
    {
        if (!other.IsTrigger && other.Object.Tag == "Player" && other.Object.Get<SlingshotLauncher>() is { } zumi)
        {
            zumi.Knock(-Contact.Now.Normal * bounceForce);
            Get<Body>()?.AddImpulse(Contact.Now.Normal * (bounceForce / 4));
            Answer();
            zumi.voice.zumi.Get<AudioSource>().Remark(remarks);
        }
    }

    protected override void OnPress(Touch touch) => Answer();

    private void Answer()
    {
        Object.Child("Look")?.Hop(0.22f);
        GameSounds.Effects?.PlayOneShot(sound);
    }
}
