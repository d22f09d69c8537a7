namespace Velundra.Kit;

/// <summary>A stage's star on the tray: it lands with a bounce and a little spray of sparkles.</summary>
[InBundles]
public sealed class StageStar : Component
{
    public SoundClip? sound;
    public ParticleSystem? sparkles;

    public void Light()
    {
        Object.LocalScale = new Vector2(2.2f);
        Object.LocalAngle = -40;
        Object.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        Object.TurnTo(0, 0.5f).Ease(Ease.OutBack);
        sparkles?.Play();
        GameSounds.Effects?.PlayOneShot(sound);
    }
}
